namespace Pallmere.Engine.Animations;

/// <summary>
/// Mixes looping clips by the value of a parameter: the two nearest to it play together. A blend follows one animator, so each animator
/// needs its own.
/// </summary>
/// <param name="parameter">The parameter's name, such as "Forward".</param>
/// <param name="points">The clips, sorted by the value at which each plays alone.</param>
public sealed class ClipBlend(string parameter, params (float Value, AnimationClip Clip)[] points)
{
    // When the parameter jumps, the mix follows over this many seconds.
    private const float Lag = 0.07f;

    private float _value;
    private float _time;
    private float _phase;

    /// <summary>
    /// Whether the parameter is a walking speed. Each clip then fits the ground at its own speed, and all clips keep step with one another
    /// and with the distance covered; a clip at speed 0 keeps its own time.
    /// </summary>
    public bool IsPaced { get; init; }

    internal int Parameter { get; } = Animator.HashOf(parameter);

    internal void Advance(float value, float seconds)
    {
        _value = float.Lerp(value, _value, MathF.Exp(-seconds / Lag));
        _time += seconds;
        if (!IsPaced)
            return;
        var (lower, share) = Between();
        var stride = points[lower].Value == 0 ? StrideOf(lower + 1) : float.Lerp(StrideOf(lower), StrideOf(lower + 1), share);
        _phase = (_phase + Math.Max(value, 0) * seconds / stride) % 1;
    }

    internal void MixInto(Pose pose)
    {
        var (lower, share) = Between();
        pose.Mix(points[lower].Clip, TimeOf(lower), 1 - share);
        pose.Mix(points[lower + 1].Clip, TimeOf(lower + 1), share);
    }

    private float StrideOf(int point) => points[point].Value * points[point].Clip.Length;

    private float TimeOf(int point) => points[point] switch
    {
        { Clip.Length: <= 0 } => 0,
        { Value: not 0, Clip: var clip } when IsPaced => _phase * clip.Length,
        { Clip: var clip } => _time % clip.Length,
    };

    private (int Lower, float Share) Between()
    {
        var lower = 0;
        while (lower < points.Length - 2 && points[lower + 1].Value < _value)
            lower++;
        return (lower, Math.Clamp((_value - points[lower].Value) / (points[lower + 1].Value - points[lower].Value), 0, 1));
    }
}
