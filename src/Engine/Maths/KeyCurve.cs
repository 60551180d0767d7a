namespace Pallmere.Engine.Maths;

/// <summary>A value that changes over time, defined by keys. Outside the keys it stays constant, or repeats.</summary>
public sealed class KeyCurve
{
    private readonly (float Time, float Value)[] _keys;
    private readonly bool _isSmooth;
    private bool _repeats;

    private KeyCurve((float Time, float Value)[] keys, bool isSmooth)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A curve needs at least one key.", nameof(keys));
        _keys = [.. keys.OrderBy(static key => key.Time)];
        _isSmooth = isSmooth;
    }

    /// <summary>The time of the last key.</summary>
    public float End => _keys[^1].Time;

    /// <summary>A curve with straight lines from key to key.</summary>
    public static KeyCurve Linear(params (float Time, float Value)[] keys) => new(keys, isSmooth: false);

    /// <summary>
    /// A curve that is rounded at the keys and level at peaks and ends, so that it never leaves the range of two neighbouring keys.
    /// </summary>
    public static KeyCurve Smooth(params (float Time, float Value)[] keys) => new(keys, isSmooth: true);

    /// <summary>The same curve, repeated for ever. Its last key should have the value of its first.</summary>
    public KeyCurve Repeated() => new(_keys, _isSmooth) { _repeats = End > _keys[0].Time };

    public float At(float time)
    {
        if (_repeats)
            time = Wrap(time);
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time)
            next++;
        if (next == 0 || next == _keys.Length)
            return _keys[Math.Max(0, next - 1)].Value;

        var from = _keys[next - 1];
        var to = _keys[next];
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        return _isSmooth
            ? Hermite(from.Value, Slope(next - 1) * length, to.Value, Slope(next) * length, t)
            : float.Lerp(from.Value, to.Value, t);
    }

    private float Wrap(float time)
    {
        var start = _keys[0].Time;
        var length = End - _keys[0].Time;
        return time - MathF.Floor((time - start) / length) * length;
    }

    private float Slope(int key)
    {
        if (key == 0 || key == _keys.Length - 1)
            return 0;
        var before = Rise(key - 1);
        var after = Rise(key);
        // A harmonic mean of the slopes keeps the curve between its keys.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    private float Rise(int key) => (_keys[key + 1].Value - _keys[key].Value) / Math.Max(1e-6f, _keys[key + 1].Time - _keys[key].Time);

    private static float Hermite(float from, float leaving, float to, float arriving, float t)
    {
        var rest = 1 - t;
        return from * rest * rest * (1 + 2 * t) + leaving * t * rest * rest + to * t * t * (3 - 2 * t) - arriving * t * t * rest;
    }
}
