using System.Globalization;

namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>
/// Makes sounds from text. A line contains layers, separated by slashes; a last layer such as "room 0.2" adds the echo of a room. The text
/// is read at once, but the sound is computed when it is first heard.
/// </summary>
public static class Synthesiser
{
    /// <summary>The sample rate. Wooden and stringed instruments have few frequencies above half of it.</summary>
    internal const int Rate = 32000;

    private const float RoomRingsOn = 0.5f;

    // Up to the highest peak, the mixer doesn't limit a sound that plays alone. Short clicks that would exceed it are softer than asked for.
    private const float HighestPeak = 0.75f;

    /// <param name="loudness">The loudness of the loudest moment in decibels, where 0 is a full tone.</param>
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

    /// <summary>Makes a seamless loop. Its layers play all the time, or now and then if they say how many "times".</summary>
    public static AudioClip Bed(string name, string line, float seconds, float loudness)
    {
        var (layers, room) = Read(name, line);
        return Clip(name, seconds, channels: 2, isLoop: true, tape =>
        {
            Play(tape, layers, room);
            tape.Amplify(ToGain(loudness - Loudness.OfWhole(tape)));
        });
    }

    /// <summary>Makes a piece of music that repeats seamlessly. See <see cref="Score"/> for how to write one.</summary>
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
        // A fixed seed makes a sound the same each time the game runs.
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
