namespace Pallmere.Engine.Sound;

/// <summary>A sound as samples from -1 to 1; stereo samples alternate, left first.</summary>
public sealed class AudioClip
{
    public AudioClip(string name, float[] samples, int rate = 44100, int channels = 1)
    {
        if (channels is not (1 or 2) || rate <= 0 || samples.Length % channels != 0)
            throw new ArgumentException($"Sound {name} has {samples.Length} samples at {rate} Hz for {channels} channels.");
        (Name, Samples, Rate, Channels) = (name, samples, rate, channels);
    }

    public string Name { get; }

    public int Rate { get; }

    public int Channels { get; }

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => (float)Count / Rate;

    internal float[] Samples { get; }

    internal int Count => Samples.Length / Channels;
}
