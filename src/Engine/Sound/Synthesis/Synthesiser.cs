using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>
/// Makes sounds from text. A line has layers between slashes; a last one "room 0.2" lets it ring in a room. The text is read at once;
/// the sound is computed when it is first heard.
/// </summary>
public static class Synthesiser
{
    /// <summary>Wood and strings have little above half of this.</summary>
    internal const int Rate = 32000;

    private const float RoomRingsOn = 0.5f;

    // Leaves room for others: short clicks stay softer than asked for rather than peak above it.
    private const float HighestPeak = 0.5f;

    /// <param name="loudness">Of its loudest moment, in decibels below a full tone.</param>
    public static AudioClip Effect(string name, string line, float loudness)
    {
        var (layers, room) = Read(name, line);
        var length = layers.Max(static layer => layer.Length) + (room > 0 ? RoomRingsOn : 0);
        return Clip(name, length, channels: 1, isLoop: false, tape =>
        {
            Play(tape, layers, room);
            tape.FadeOut();
            tape.Amplify(Math.Min(ToGain(loudness - Loudness.OfMoment(tape)), HighestPeak / tape.Peak));
        });
    }

    /// <summary>A loop without a seam: layers go on all the time, or sound here and there when they say how many "times".</summary>
    public static AudioClip Bed(string name, string line, float seconds, float loudness)
    {
        var (layers, room) = Read(name, line);
        return Clip(name, seconds, channels: 2, isLoop: true, tape =>
        {
            Play(tape, layers, room);
            tape.Amplify(ToGain(loudness - Loudness.OfWhole(tape)));
        });
    }

    /// <summary>A piece that begins again without a seam. <see cref="Score"/> tells how it is written.</summary>
    public static AudioClip Music(string name, string text, float loudness)
    {
        var score = Checked(name, () => new Score(text));
        return Clip(name, score.Length * 60 / score.Tempo, channels: 2, isLoop: true, tape =>
        {
            new Band(score, tape).Play();
            tape.Amplify(ToGain(loudness - Loudness.OfWhole(tape)));
        });
    }

    internal static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);

    private static (Layer[] Layers, float Room) Read(string name, string line) => Checked(name, () =>
    {
        var parts = line.Split('/', StringSplitOptions.TrimEntries);
        var hasRoom = parts[^1].StartsWith("room ", StringComparison.Ordinal);
        return (parts[..^(hasRoom ? 1 : 0)].Select(static part => new Layer(part)).ToArray(),
            hasRoom ? float.Parse(parts[^1].AsSpan(5), CultureInfo.InvariantCulture) : 0);
    });

    private static T Checked<T>(string name, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException exception)
        {
            throw new FormatException($"Sound {name}: {exception.Message}", exception);
        }
    }

    private static void Play(Tape tape, Layer[] layers, float room)
    {
        // Always the same random numbers: a sound is the same each time the game runs.
        var random = new Random(1);
        foreach (var layer in layers)
            layer.Play(tape, random);
        if (room > 0)
            Room.Fill(tape, room);
    }

    private static AudioClip Clip(string name, float seconds, int channels, bool isLoop, Action<Tape> play)
    {
        var count = (int)(seconds * Rate);
        return new AudioClip(name, count, Render, Rate, channels);

        short[] Render()
        {
            var tape = new Tape(count, channels, isLoop);
            play(tape);
            return tape.Weave();
        }
    }
}
