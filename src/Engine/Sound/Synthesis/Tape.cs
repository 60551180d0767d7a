namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>
/// Collects the notes of a sound. In a loop, what exceeds the end continues at the beginning, so that there is no seam; otherwise it is cut
/// off.
/// </summary>
internal sealed class Tape(int count, int channels, bool isLoop)
{
    private readonly float[][] _channels = [.. Enumerable.Range(0, channels).Select(_ => new float[count])];

    public int Count => count;

    /// <summary>The length in seconds.</summary>
    public float Length => (float)count / Synthesiser.Rate;

    public bool IsLoop => isLoop;

    public ReadOnlySpan<float[]> Channels => _channels;

    /// <param name="side">The position between left (-1) and right (1).</param>
    public void Add(ReadOnlySpan<float> sound, int start, float volume, float side = 0)
    {
        if (isLoop)
            start = (start % count + count) % count;
        if (channels == 1)
        {
            Add(_channels[0], sound, start, volume);
            return;
        }

        var (right, left) = MathF.SinCos((side + 1) * MathF.PI / 4);
        Add(_channels[0], sound, start, volume * left * MathF.Sqrt(2));
        Add(_channels[1], sound, start, volume * right * MathF.Sqrt(2));
    }

    public float Peak => _channels.Max(static channel => channel.Max(MathF.Abs));

    /// <summary>Fades the end to silence, whatever is still sounding.</summary>
    public void FadeOut()
    {
        const int length = Synthesiser.Rate / 50;
        foreach (var channel in _channels)
        {
            for (var i = 1; i <= Math.Min(length, count); i++)
                channel[^i] *= (i - 1f) / length;
        }
    }

    public void Amplify(float gain)
    {
        foreach (var channel in _channels)
        {
            foreach (ref var sample in channel.AsSpan())
                sample *= gain;
        }
    }

    /// <summary>The samples of both channels in turn, left first.</summary>
    public short[] Weave()
    {
        var woven = new short[count * channels];
        for (var channel = 0; channel < channels; channel++)
        {
            for (var i = 0; i < count; i++)
                woven[i * channels + channel] = AudioClip.Pack(_channels[channel][i]);
        }

        return woven;
    }

    private void Add(float[] channel, ReadOnlySpan<float> sound, int start, float volume)
    {
        while (sound.Length > 0 && start < count)
        {
            var fitting = Math.Min(sound.Length, count - start);
            Mix(channel.AsSpan(start, fitting), sound[..fitting], volume);
            sound = isLoop ? sound[fitting..] : [];
            start = 0;
        }
    }

    private static void Mix(Span<float> target, ReadOnlySpan<float> sound, float volume)
    {
        var i = 0;
        for (; i <= target.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(target[i..]) + new Vector<float>(sound[i..]) * volume).CopyTo(target[i..]);
        for (; i < target.Length; i++)
            target[i] += sound[i] * volume;
    }
}
