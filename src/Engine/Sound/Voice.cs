namespace Pallmere.Engine.Sound;

/// <summary>A clip that is playing. The sound thread moves it on; the main thread only stops it.</summary>
internal sealed class Voice(AudioSource source, AudioClip clip, float scale, float delay)
{
    private Task<short[]>? _samples;
    private double _position;
    private double _delay = delay;
    private float _left;
    private float _right;
    private bool _hasStarted;
    private volatile bool _isStopped;

    public AudioSource Source => source;

    public bool IsDone { get; private set; }

    public void Stop() => _isStopped = true;

    /// <summary>Adds the sound to a block of stereo samples.</summary>
    public void Mix(Span<float> block, int rate)
    {
        var first = SkipDelay(block.Length / 2, rate);
        if (first * 2 >= block.Length)
            return;

        var isWaiting = source.IsPaused && !_isStopped;
        if (isWaiting && _left == 0 && _right == 0)
            return;

        // Changes of the volume are spread over a block, because sudden ones would click. A voice that is stopped or paused fades to
        // silence in the same way.
        var gain = _isStopped || isWaiting ? 0 : source.Volume * scale * (source.Group?.Gain ?? 1) * AudioListener.Volume;
        var left = gain * source.Left;
        var right = gain * source.Right;
        // A loop may start in its middle, where a sudden start would click.
        if (!_hasStarted && !source.Loop)
        {
            _left = left;
            _right = right;
        }

        _hasStarted = true;
        Add(block[(first * 2)..], left, right, Math.Max(source.Pitch, 0) * clip.Rate / rate);
        _left = left;
        _right = right;
        IsDone |= _isStopped;
    }

    /// <summary>Moves the voice on without mixing it, so that its samples don't have to be computed.</summary>
    public void Pass(double seconds)
    {
        var passed = source.IsPaused ? 0 : seconds;
        var waited = Math.Min(_delay, passed);
        _delay -= waited;
        _position += (passed - waited) * Math.Max(source.Pitch, 0) * clip.Rate;
        if (_position >= clip.Count)
            Wrap();
        IsDone |= _isStopped;
    }

    private int SkipDelay(int count, int rate)
    {
        if (_isStopped && !_hasStarted)
            IsDone = true;
        _samples ??= clip.Load();
        if (!_samples.IsCompleted)
            return count;
        var skipped = (int)Math.Min(_delay * rate, count);
        _delay = skipped == count ? _delay - (double)count / rate : 0;
        return IsDone ? count : skipped;
    }

    private void Add(Span<float> block, float left, float right, double step)
    {
        var samples = _samples!.Result;
        var count = block.Length / 2;
        var leftStep = (left - _left) / count;
        var rightStep = (right - _right) / count;
        for (var i = 0; i < count && !IsDone; i++)
        {
            block[i * 2] += Sample(samples, 0) * (_left + leftStep * i);
            block[i * 2 + 1] += Sample(samples, clip.Channels - 1) * (_right + rightStep * i);
            _position += step;
            if (_position >= clip.Count)
                Wrap();
        }
    }

    private void Wrap()
    {
        IsDone = !source.Loop;
        if (!IsDone)
            _position %= clip.Count;
    }

    private float Sample(short[] samples, int channel)
    {
        var index = (int)_position;
        var next = index + 1 < clip.Count ? index + 1 : source.Loop ? 0 : index;
        var a = samples[index * clip.Channels + channel];
        var b = samples[next * clip.Channels + channel];
        return (a + (b - a) * (float)(_position - index)) / short.MaxValue;
    }
}
