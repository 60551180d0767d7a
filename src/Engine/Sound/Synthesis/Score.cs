using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>A note of a piece. Times are in beats from the beginning of the piece.</summary>
internal readonly record struct ScoreNote(Instrument Instrument, float Pitch, float Start, float Length, Chord Chord);

/// <summary>
/// A piece of music as text:
/// <code>
/// tempo 90
/// beats 4
/// form A A B
///
/// lead   = kalimba side 0.2
/// chords = guitar from G3 loud -6
///
/// A harmony | G         | Em       |
/// A lead    | B4 - D5 - | E5 - - . |
/// A chords  | 1 2 3 4 3 2 3 2 |
/// </code>
/// The signs of a bar share its time evenly. A note is written with its octave, "-" holds it, "." is silence and "x" the instrument's
/// lowest pitch. From the harmony, "1", "2"... take the chord's tones upwards, "r" its bass, "f" the fifth above and "o" the octave;
/// those last until the chord ends. "+" joins what sounds together. A part may go on in another line; one that is shorter than the
/// harmony begins again. "A2" plays as A what it doesn't play differently.
/// </summary>
internal sealed class Score
{
    private const string Harmony = "harmony";

    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<(string Section, string Part), string[][]> _parts = [];
    private string[] _form = [];

    public Score(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Contains('|', StringComparison.Ordinal))
                ReadPart(line);
            else if (line.Split('=', StringSplitOptions.TrimEntries) is [var name, var instrument])
                _instruments.Add(name, new Instrument(instrument));
            else
                ReadSetting(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>The number of beats in a minute.</summary>
    public float Tempo { get; private set; } = 100;

    /// <summary>The number of beats in a bar.</summary>
    public int Beats { get; private set; } = 4;

    /// <summary>How late notes between the beats come, as a share of a beat.</summary>
    public float Swing { get; private set; }

    /// <summary>The strength of the room's echo.</summary>
    public float Room { get; private set; }

    /// <summary>The number of beats in the whole piece.</summary>
    public int Length => _form.Sum(section => Bars(section, Harmony).Length) * Beats;

    public IEnumerable<ScoreNote> Notes()
    {
        var start = 0;
        foreach (var section in _form)
        {
            var harmony = Bars(section, Harmony);
            for (var bar = 0; bar < harmony.Length; bar++, start += Beats)
            {
                var chords = Array.ConvertAll(harmony[bar], static sign => new Chord(sign));
                foreach (var (name, instrument) in _instruments)
                {
                    if (Find(section, name) is not { } bars)
                        continue;
                    foreach (var note in NotesOf(bars[bar % bars.Length], instrument, chords))
                        yield return note with { Start = start + note.Start };
                }
            }
        }
    }

    private string[][] Bars(string section, string part) =>
        Find(section, part) ?? throw new FormatException($"Section {section} has no {part}.");

    private string[][]? Find(string section, string part) =>
        _parts.GetValueOrDefault((section, part)) ?? _parts.GetValueOrDefault((section.TrimEnd('2', '3', '4'), part));

    private IEnumerable<ScoreNote> NotesOf(string[] signs, Instrument instrument, Chord[] chords)
    {
        var sign = (float)Beats / signs.Length;
        var chordLength = (float)Beats / chords.Length;
        for (var i = 0; i < signs.Length; i++)
        {
            if (signs[i] is "." or "-")
                continue;
            var chord = (int)(i * sign / chordLength);
            var held = signs.Skip(i + 1).TakeWhile(static next => next == "-").Count() + 1;
            foreach (var tone in signs[i].Split('+'))
            {
                var isWritten = Pitch.TryReadClass(tone, out _, out _);
                var length = isWritten ? held * sign : (chord + 1) * chordLength - i * sign;
                var pitch = isWritten ? Pitch.Parse(tone) : Find(tone, instrument, chords[chord]);
                yield return new ScoreNote(instrument, pitch, i * sign, length, chords[chord]);
            }
        }
    }

    private static float Find(string tone, Instrument instrument, Chord chord) => tone switch
    {
        "x" => instrument.Lowest,
        "r" => chord.Bass(instrument.Lowest),
        "f" => chord.Fifth(instrument.Lowest),
        "o" => chord.Bass(instrument.Lowest) + 12,
        [>= '1' and <= '9'] => chord.Tone(tone[0] - '0', instrument.Lowest),
        _ => throw new FormatException($"\"{tone}\" is no note."),
    };

    private void ReadPart(string line)
    {
        var bars = line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (bars[0].Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var section, var part])
            throw new FormatException($"\"{bars[0]}\" should be a section and a part.");
        if (part != Harmony && !_instruments.ContainsKey(part))
            throw new FormatException($"No instrument plays \"{part}\".");
        var before = _parts.GetValueOrDefault((section, part), []);
        _parts[(section, part)] = [.. before, .. bars[1..].Select(bar => ReadBar(section, part, bar))];
    }

    private string[] ReadBar(string section, string part, string bar)
    {
        var signs = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The shortest notes are sixteenths, so a bar with a missing or extra sign is detected here.
        return Beats * 4 % signs.Length == 0
            ? signs
            : throw new FormatException($"Section {section}, {part}: {signs.Length} signs don't share a bar of {Beats} beats: \"{bar}\".");
    }

    private void ReadSetting(string[] words)
    {
        switch (words[0])
        {
            case "tempo": Tempo = Number(words[1]); break;
            case "beats": Beats = (int)Number(words[1]); break;
            case "swing": Swing = Number(words[1]); break;
            case "room": Room = Number(words[1]); break;
            case "form": _form = words[1..]; break;
            default: throw new FormatException($"A score has no \"{words[0]}\".");
        }
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
