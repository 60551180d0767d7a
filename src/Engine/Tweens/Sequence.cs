namespace Pallmere.Engine.Tweens;

/// <summary>Plays tweens, calls and waits one after the other or together. It can be cleared and filled again.</summary>
public sealed class Sequence : Tween
{
    private readonly List<Entry> _steps = [];

    private sealed class Entry(Tween tween, float start)
    {
        public readonly Tween Tween = tween;
        public readonly float Start = start;
        public bool IsOver;
    }

    /// <summary>Adds a tween that begins when everything before it is over.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Adds a tween that begins together with the last one.</summary>
    public Sequence Join(Tween tween) => Insert(_steps.Count > 0 ? _steps[^1].Start : 0, tween);

    /// <summary>Adds a tween that begins this many seconds after the start of the sequence.</summary>
    public Sequence Insert(float start, Tween tween)
    {
        if (float.IsInfinity(tween.Length))
            throw new ArgumentException("An endless tween would never let its sequence go on.", nameof(tween));
        _steps.Add(new Entry(tween, start));
        Duration = Math.Max(Duration, start + tween.Length);
        return this;
    }

    public Sequence Call(Action call) => Append(new Sequence().Then(call));

    public Sequence Wait(float seconds)
    {
        Duration += Math.Max(0, seconds);
        return this;
    }

    /// <summary>Stops at the current moment and removes all steps and calls.</summary>
    public void Clear()
    {
        Kill();
        _steps.Clear();
        Duration = 0;
        DropCalls();
    }

    private protected override void Show(float time)
    {
        // A call among the steps may clear the sequence.
        for (var i = 0; i < _steps.Count; i++)
        {
            var step = _steps[i];
            if (!step.IsOver && time >= step.Start)
                step.IsOver = step.Tween.MoveTo(time - step.Start);
        }
    }

    private protected override void Return()
    {
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            _steps[i].Tween.Rewind();
            _steps[i].IsOver = false;
        }
    }

    private protected override void Forget()
    {
        foreach (var step in _steps)
        {
            step.Tween.Reset();
            step.IsOver = false;
        }
    }
}
