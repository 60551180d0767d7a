namespace Pallmere.Engine.Tweens;

/// <summary>
/// Something that changes over time. Describe it, then <see cref="Play"/> it or put it into a <see cref="Sequence"/>:
/// <code>Tween.Value(0, 1, 0.5f, SetOpacity).With(Eases.OutBack).After(0.2f).For(door).Then(Close).Play();</code>
/// </summary>
public abstract class Tween
{
    public const int Endless = -1;

    private Action? _completed;
    private Action? _updated;
    private float _delay;
    private float _time;
    private int _loops = 1;
    private int _loop;

    /// <summary>The seconds of one loop.</summary>
    public float Duration { get; private protected set; }

    /// <summary>True from <see cref="Play"/> until the tween ends or is killed.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The share of all loops that has passed, without the delay. An endless tween counts only the current loop.</summary>
    public float Progress =>
        Duration <= 0 ? 1 : Math.Clamp(_loops < 0 ? LoopTime / Duration : (_time - _delay) / (Duration * _loops), 0, 1);

    internal object? Owner { get; private set; }

    /// <summary>Set by the runner, so that a tween that is played again in its own callback isn't stepped twice.</summary>
    internal bool IsListed { get; set; }

    internal bool HasLostOwner => Owner is EngineObject { IsDestroyed: true };

    /// <summary>The whole time of the tween, with its delay and loops.</summary>
    internal float Length => _loops < 0 ? float.PositiveInfinity : _delay + Duration * _loops;

    private protected Ease Ease { get; private set; } = Eases.OutQuad;

    private float LoopTime => _time - _delay - _loop * Duration;

    private bool IsLastLoop => _loops >= 0 && _loop >= _loops - 1;

    public static Tween Value(float from, float to, float seconds, Action<float> set) => Value(() => from, to, seconds, set);

    public static Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) => Value(() => from, to, seconds, set);

    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) => Value(() => from, to, seconds, set);

    public static Tween Value(Color from, Color to, float seconds, Action<Color> set) => Value(() => from, to, seconds, set);

    /// <summary>Creates a tween that reads its start value when it begins to move.</summary>
    public static Tween Value(Func<float> from, float to, float seconds, Action<float> set) =>
        new ValueTween<float>(from, to, seconds, set, float.Lerp);

    /// <inheritdoc cref="Value(Func{float}, float, float, Action{float})"/>
    public static Tween Value(Func<Vector2> from, Vector2 to, float seconds, Action<Vector2> set) =>
        new ValueTween<Vector2>(from, to, seconds, set, Vector2.Lerp);

    /// <inheritdoc cref="Value(Func{float}, float, float, Action{float})"/>
    public static Tween Value(Func<Vector3> from, Vector3 to, float seconds, Action<Vector3> set) =>
        new ValueTween<Vector3>(from, to, seconds, set, Vector3.Lerp);

    /// <inheritdoc cref="Value(Func{float}, float, float, Action{float})"/>
    public static Tween Value(Func<Color> from, Color to, float seconds, Action<Color> set) =>
        new ValueTween<Color>(from, to, seconds, set, Color.Lerp);

    /// <summary>Ends all active tweens of the owner.</summary>
    public static void KillAll(object owner, bool complete = false) => TweenRunner.KillAll(owner, complete);

    /// <summary>Sets the ease. The default is <see cref="Eases.OutQuad"/>.</summary>
    public Tween With(Ease ease)
    {
        Ease = ease;
        return this;
    }

    public Tween After(float seconds)
    {
        _delay = Math.Max(0, seconds);
        return this;
    }

    public Tween Loop(int times = Endless)
    {
        _loops = times;
        return this;
    }

    /// <summary>
    /// Sets the owner. The tween ends silently when this object is destroyed, and <see cref="KillAll"/> finds it by its owner.
    /// </summary>
    public Tween For(object owner)
    {
        Owner = owner;
        return this;
    }

    /// <summary>Called after every step.</summary>
    public Tween OnUpdate(Action call)
    {
        _updated += call;
        return this;
    }

    /// <summary>Adds a call at the end. It doesn't come if the tween is killed without completion.</summary>
    public Tween Then(Action call)
    {
        _completed += call;
        return this;
    }

    /// <summary>Plays from the start. A tween without duration acts and calls back before this returns.</summary>
    public Tween Play()
    {
        Reset();
        if (Length <= 0)
        {
            Complete();
            return this;
        }

        IsActive = true;
        TweenRunner.Add(this);
        return this;
    }

    /// <summary>Ends the tween. With completion, it jumps to its end and calls back.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive)
            return;
        IsActive = false;
        if (complete)
            Complete();
    }

    /// <summary>Returns to the start without calling back.</summary>
    public void Rewind()
    {
        Return();
        Reset();
    }

    internal void Step(float seconds) => MoveTo(_time + seconds);

    /// <summary>Returns whether it is over.</summary>
    internal bool MoveTo(float time)
    {
        if (time >= Length)
        {
            Complete();
            return true;
        }

        _time = time;
        if (time < _delay)
            return false;
        while (LoopTime >= Duration && Duration > 0 && !IsLastLoop)
        {
            Show(Duration);
            Return();
            _loop++;
        }

        Show(LoopTime);
        _updated?.Invoke();
        return false;
    }

    /// <summary>Shows a moment of a loop. Moments come in rising order.</summary>
    private protected abstract void Show(float time);

    /// <summary>Shows the start of the loop again, if it has moved on.</summary>
    private protected abstract void Return();

    /// <summary>Forgets the start value that was read.</summary>
    private protected virtual void Forget() { }

    private protected void DropCalls()
    {
        _completed = null;
        _updated = null;
    }

    internal void Reset()
    {
        _time = 0;
        _loop = 0;
        Forget();
    }

    private void Complete()
    {
        // The tween counts as over before the callback runs, so that the callback can play it again.
        IsActive = false;
        if (_loops >= 0)
            _time = Length;
        Show(Duration);
        _updated?.Invoke();
        _completed?.Invoke();
    }
}
