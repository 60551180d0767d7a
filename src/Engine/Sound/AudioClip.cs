namespace Pallmere.Engine.Sound;

/// <summary>A sound as samples from -1 to 1; stereo samples alternate, left first.</summary>
public sealed class AudioClip
{
    // Clips that are longer than this free their memory when nothing plays them.
    private const float KeptSeconds = 10;

    private readonly Func<short[]> _render;
    private readonly WeakReference<Task<short[]>?> _samples = new(null);
    private Task<short[]>? _kept;

    public AudioClip(string name, float[] samples, int rate = 44100, int channels = 1)
        : this(name, samples.Length / Math.Max(1, channels), () => [], rate, channels)
    {
        if (samples.Length % channels != 0)
            throw new ArgumentException($"Sound {name} has {samples.Length} samples for {channels} channels.");
        _samples.SetTarget(_kept = Task.FromResult(Array.ConvertAll(samples, Pack)));
    }

    /// <param name="count">The number of samples in each channel.</param>
    /// <param name="render">Computes the 16-bit samples on another thread when the clip is first played. The sound joins in as soon as they
    /// are ready.</param>
    public AudioClip(string name, int count, Func<short[]> render, int rate, int channels)
    {
        if (channels is not (1 or 2) || rate <= 0 || count < 0)
            throw new ArgumentException($"Sound {name} has {count} samples at {rate} Hz for {channels} channels.");
        Name = name;
        Count = count;
        _render = render;
        Rate = rate;
        Channels = channels;
    }

    public string Name { get; }

    public int Rate { get; }

    public int Channels { get; }

    /// <summary>The length in seconds at normal pitch.</summary>
    public float Length => (float)Count / Rate;

    internal int Count { get; }

    /// <summary>Loads the samples. The voice that plays the clip keeps the result alive.</summary>
    internal Task<short[]> Load()
    {
        if (_samples.TryGetTarget(out var samples))
            return samples;
        samples = BackgroundWork.Run(Render);
        _samples.SetTarget(samples);
        _kept = Length <= KeptSeconds ? samples : null;
        return samples;
    }

    private short[] Render()
    {
        try
        {
            var samples = _render();
            return samples.Length == Count * Channels
                ? samples
                : throw new InvalidDataException($"Sound {Name} has {samples.Length} samples instead of {Count} for {Channels} channels.");
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return new short[Count * Channels];
        }
    }

    internal static short Pack(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
