namespace Pallmere.Engine.Animations;

/// <summary>
/// Moves its object and those below it through named states. Code sets parameters; the first state whose conditions hold is the one to
/// play. What a state doesn't move returns to how it rests. Switched off, it forgets its parameters.
/// </summary>
public sealed class Animator : Component
{
    private static readonly UpdateList<Animator> Running = new(static animator => animator.Advance(Time.Delta));

    private readonly Dictionary<int, float> _parameters = [];
    private AnimatedChannel[] _channels = [];
    private bool _isChanged;
    private float _time;
    private int _nextEvent;
    private bool _isAtRest;

    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateLeft;

    /// <summary>Each round of a loop counts, and the one end of all other clips.</summary>
    public event Action<AnimatorState>? RoundEnded;

    public required IReadOnlyList<AnimatorState> States { get; init; }

    public AnimatorState? Current { get; private set; }

    public float Speed { get; set; } = 1;

    private bool HasEnded => Current == null || _time >= Current.Length;

    /// <summary>For callers that set a parameter often.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Some state asks for it.</summary>
    public bool HasParameter(int hash)
    {
        foreach (var state in States)
        {
            if (state.Trigger != "" && HashOf(state.Trigger) == hash || state.Conditions.Any(condition => condition.Parameter == hash))
                return true;
        }

        return false;
    }

    public void SetBool(string name, bool value) => SetFloat(HashOf(name), value ? 1 : 0);

    public void SetBool(int hash, bool value) => SetFloat(hash, value ? 1 : 0);

    public void SetInteger(string name, int value) => SetFloat(HashOf(name), value);

    public void SetInteger(int hash, int value) => SetFloat(hash, value);

    public void SetFloat(string name, float value) => SetFloat(HashOf(name), value);

    public void SetFloat(int hash, float value)
    {
        if (GetFloat(hash) == value)
            return;
        _parameters[hash] = value;
        _isChanged = true;
    }

    /// <summary>Stays set until a state has taken it.</summary>
    public void SetTrigger(string name) => SetFloat(HashOf(name), 1);

    public void SetTrigger(int hash) => SetFloat(hash, 1);

    public void ResetTrigger(int hash) => _parameters.Remove(hash);

    public bool GetBool(int hash) => GetFloat(hash) != 0;

    public int GetInteger(int hash) => (int)GetFloat(hash);

    public float GetFloat(int hash) => _parameters.GetValueOrDefault(hash);

    /// <summary>Plays a state whatever the parameters say, until one of them changes.</summary>
    public void Play(string state)
    {
        _isChanged = false;
        Enter(States.First(known => known.Name == state));
    }

    /// <summary>Happens in each frame; tests and previews do it by hand.</summary>
    public void Advance(float seconds)
    {
        if (_isChanged)
            Choose();
        if (_isAtRest || Current is not { } state)
            return;
        _time += seconds * Speed;
        ShowPose(state);
        RaiseEvents(state);
        if (Current == state && HasEnded)
            EndRound(state);
    }

    internal static void StepAll() => Running.Run();

    protected override void OnEnabled()
    {
        if (_channels.Length == 0)
            _channels = AnimatedChannel.FindAll(this);
        Running.Add(this);
        Choose();
        // The first state is there from the start; nothing fades into it.
        foreach (var channel in _channels)
            channel.Jump(_time);
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        _parameters.Clear();
        Leave();
    }

    private void Choose()
    {
        _isChanged = false;
        if (FindTriggered() is { } triggered)
        {
            _parameters.Remove(HashOf(triggered.Trigger));
            Enter(triggered);
            return;
        }

        var isBusy = Current is { } current && !HasEnded && (current.PlaysOut || current.Trigger != "");
        if (!isBusy && FindLasting() is { } lasting && lasting != Current)
            Enter(lasting);
        else
            _isChanged = isBusy;
    }

    private AnimatorState? FindTriggered()
    {
        foreach (var state in States)
        {
            if (state.Trigger != "" && GetBool(HashOf(state.Trigger)) && Holds(state))
                return state;
        }

        return null;
    }

    private AnimatorState? FindLasting()
    {
        foreach (var state in States)
        {
            if (state.Trigger == "" && Holds(state))
                return state;
        }

        return null;
    }

    private bool Holds(AnimatorState state)
    {
        foreach (var condition in state.Conditions)
        {
            if (GetFloat(condition.Parameter) != condition.Value)
                return false;
        }

        return true;
    }

    private void Enter(AnimatorState state)
    {
        Leave();
        (Current, _time, _nextEvent, _isAtRest) = (state, 0, 0, false);
        foreach (var channel in _channels)
            channel.Begin(state.Clip);
        ShowPose(state);
        StateEntered?.Invoke(state);
    }

    private void Leave()
    {
        var left = Current;
        Current = null;
        if (left != null)
            StateLeft?.Invoke(left);
    }

    private void ShowPose(AnimatorState state)
    {
        var share = _time < state.Fade ? state.FadeEase(_time / state.Fade) : 1;
        foreach (var channel in _channels)
            channel.Show(_time, share);
    }

    private void RaiseEvents(AnimatorState state)
    {
        var events = state.Clip.Events;
        while (Current == state && _nextEvent < events.Count && events[_nextEvent].Time <= _time)
        {
            var moment = events[_nextEvent++];
            for (var i = 0; i < SceneObject.Components.Count; i++)
                (SceneObject.Components[i] as IAnimationListener)?.OnAnimationEvent(moment);
        }
    }

    /// <summary>Who waited for the end comes now; otherwise a loop goes on.</summary>
    private void EndRound(AnimatorState state)
    {
        RoundEnded?.Invoke(state);
        if (state.Trigger != "" || _isChanged)
            Choose();
        if (Current != state)
            return;
        _isAtRest = !state.Clip.Loops || state.Length <= 0;
        if (!_isAtRest)
            (_time, _nextEvent) = (_time % state.Length, 0);
    }
}
