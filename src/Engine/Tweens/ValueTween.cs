/*
 * Mixes a start and a goal by the eased time and hands the result to a setter, reading the start
 * only at the first Show after a Forget.
 */
namespace Pallmere.Engine.Tweens;

internal sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _from;
    private readonly T _to;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _mix;
    private T _start = default!;
    private bool _hasStart;

    public ValueTween(Func<T> from, T to, float seconds, Action<T> set, Func<T, T, float, T> mix)
    {
        _from = from;
        _to = to;
        _set = set;
        _mix = mix;
        Duration = Math.Max(0, seconds);
    }

    private protected override void Show(float time)
    {
        if (!_hasStart)
            _start = _from();
        _hasStart = true;
        // Without a duration the ease gets 1, which avoids 0 / 0.
        _set(_mix(_start, _to, Ease(Duration > 0 ? time / Duration : 1)));
    }

    /// <summary>
    /// Keeps the start, so the next loop begins from the same value.
    /// </summary>
    private protected override void Return()
    {
        if (_hasStart)
            _set(_start);
    }

    private protected override void Forget() => _hasStart = false;
}
