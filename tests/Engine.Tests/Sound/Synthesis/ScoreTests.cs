/*
 * Checks how a score written as text becomes notes. A score names the form, the instruments of its
 * parts and, for each section, bars of harmony and signs; the constructor parses it, and Notes
 * lists the start, pitch and length in order. Pitches are numbers in semitones and times are
 * counted in beats. Chord is also tested alone, since the signs that name no pitch take theirs
 * from the current chord.
 */
using Pallmere.Engine.Sound.Synthesis;

namespace Pallmere.Engine.Tests.Sound.Synthesis;

public sealed class ScoreTests
{
    // The note C4 has the pitch 60.
    [Theory]
    [InlineData("C4 - . E4", new[] { 0f, 60, 2, 3, 64, 1 })]
    [InlineData("C4+G4 -", new[] { 0f, 60, 4, 0, 67, 4 })]
    [InlineData("r . f o", new[] { 0f, 52, 2, 2, 60, 2, 3, 65, 1 })]
    [InlineData("1 2 3 1", new[] { 0f, 52, 2, 1, 55, 1, 2, 60, 2, 3, 53, 1 })]
    [InlineData("x . . .", new[] { 0f, 52, 2 })]
    public void Signs_become_notes_with_start_pitch_and_length(string bar, float[] expected)
    {
        // The bar has four beats and two chords, so C/E holds for beats 0 and 1 and F for beats 2
        // and 3. Digits pick tones of the current chord from E3 (52) upwards and ring until that
        // chord ends: in "1 2 3 1" the first note lasts 2 beats and the last, now the F at 53,
        // lasts 1.
        var score = new Score($"""
            form A
            part = guitar from E3
            A harmony | C/E F |
            A part | {bar} |
            """);
        // Lays the notes out flat, three numbers to a note.
        Assert.Equal(expected, score.Notes().SelectMany(static note => new[] { note.Start, note.Pitch, note.Length }));
    }

    [Fact]
    public void A_variation_plays_what_it_does_not_change()
    {
        var score = new Score("""
            beats 3
            form A A2
            high = harp
            low = bass from C2
            A harmony | C | G |
            A high | C5 . . |
            A low | r . . |
            A2 high | D5 . . | . . . |
            """);
        // Two sections of two bars with three beats make 12.
        Assert.Equal(12, score.Length);
        // The single bar of the low part repeats under the second chord, giving 36 and then 43.
        // The second section changes only the high part, so the low notes return at 6 and 9, and
        // its empty last bar leaves 43 alone there.
        Assert.Equal(
            [(0, 72), (0, 36), (3, 72), (3, 43), (6, 74), (6, 36), (9, 43)],
            score.Notes().Select(static note => ((int)note.Start, (int)note.Pitch)));
    }

    // All chords begin at about the same lowest pitch, so that they change in small steps.
    [Theory]
    [InlineData("C", "60 64 67 72")]
    [InlineData("F", "60 65 69 72")]
    [InlineData("G", "62 67 71 74")]
    [InlineData("Am7", "60 64 67 69")]
    [InlineData("Bbmaj7", "62 65 69 70")]
    [InlineData("F#dim", "60 66 69 72")]
    public void Chords_lie_close_together(string sign, string tones)
    {
        var chord = new Chord(sign);
        // Tones are counted upwards from the first chord tone that isn't below 60. G therefore
        // begins with its D at 62, and the fourth tone of a triad is the first one an octave
        // higher.
        Assert.Equal(tones, string.Join(' ', Enumerable.Range(1, 4).Select(number => chord.Tone(number, 60))));
    }

    /// <summary>
    /// The line before defines the part, so only the given line is at fault. The constructor itself
    /// must throw, before notes are asked for, and the whole message is compared.
    /// </summary>
    [Theory]
    [InlineData("A part | C4 D4 E4 |", "Section A, part: 3 signs don't share a bar of 4 beats: \"C4 D4 E4\".")]
    [InlineData("A flute | C4 |", "No instrument plays \"flute\".")]
    [InlineData("speed 90", "A score has no \"speed\".")]
    public void A_wrong_score_says_what_is_wrong(string line, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => new Score("part = guitar\n" + line)).Message);
}
