using Pallmere.Engine.Sound;
using Pallmere.Engine.Sound.Synthesis;
using Pallmere.Shared.Audio;

namespace Pallmere.Content.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly GameSounds _sounds = new(null!);

    public void Dispose() => GameHost.Clear();

    [Fact]
    public void Every_sound_can_be_heard_and_none_crackles()
    {
        var takes = _sounds.Shelf.Containers.Values.SelectMany(static sound => ((RandomAudioContainer)sound).Clips);
        var clips = takes.Select(Recording.Clip).ToList();
        Assert.Empty(clips.AsParallel().Select(Fault).Where(static fault => fault != null));
    }

    // A tone that isn't part of the chord is fine if the next tone is directly beside it. Otherwise it is probably a mistake in the notes.
    [Fact]
    public void Tunes_agree_with_their_harmony()
    {
        var slips = new List<string>();
        foreach (var (name, text) in _sounds.Shelf.Scores)
        {
            var score = new Score(text);
            foreach (var tune in score.Notes().Where(static note => note.Instrument.Timbre is Body).GroupBy(static note => note.Instrument))
            {
                var notes = tune.ToList();
                slips.AddRange(notes
                    .Where((note, i) => note.Length >= 1 && note.Pitch > note.Instrument.Lowest && !note.Chord.Has(note.Pitch)
                        && Math.Abs(notes[(i + 1) % notes.Count].Pitch - note.Pitch) > 2)
                    .Select(note => $"{name}, bar {(int)note.Start / score.Beats + 1}, beat {note.Start % score.Beats + 1}: {note.Pitch}"));
            }
        }

        Assert.Empty(slips);
    }

    private static string? Fault(AudioClip clip)
    {
        var samples = clip.Load().GetAwaiter().GetResult();
        var peak = samples.Max(static sample => Math.Abs((int)sample));
        if (peak is < 1000 or > 31000)
            return $"{clip.Name} has a peak of {peak}.";
        // Only background sounds and songs have two channels. They are repeated, so they don't have to end in silence.
        return clip.Channels == 1 && Math.Abs((int)samples[^1]) > 50 ? $"{clip.Name} ends with a click." : null;
    }
}
