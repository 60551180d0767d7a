namespace Pallmere.Engine.Animations;

/// <summary>
/// Moves its object and those below it through named states. Code sets parameters, and the animator plays the first state whose conditions
/// hold. What a state doesn't move returns to how it rests. An animator that is switched off forgets its parameters.
/// </summary>
public sealed class Animator : Component
{
    private static readonly UpdateList<Animator> Running = new(static animator => animator.Advance(Time.Delta));

    // Views write this parameter's name in both ways.
    private static readonly int[] ForceInstantChange = [HashOf("ForceInstantChange"), HashOf("forceInstantChange")];

    private readonly Dictionary<int, float> _parameters = [];
    private readonly Dictionary<string, AnimationClip> _replacements = [];
    private readonly List<AnimatedChannel> _channels = [];
    private AnimationClip _clip = new();
    private float _fade;
    private float _sinceEntered;
    private float _layerTime;
    private bool _isChanged;
    private float _time;
    private int _nextEvent;
    private bool _isAtRest;

    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateLeft;

    /// <summary>Raised at the end of each round of a looping clip, and once at the end of any other clip.</summary>
    public event Action<AnimatorState>? RoundEnded;

    public required IReadOnlyList<AnimatorState> States { get; init; }

    /// <summary>Layers that play over the states. They are numbered from 1, because layer 0 is the states themselves.</summary>
    public IReadOnlyList<AnimatorLayer> Layers { get; init; } = [];

    public AnimatorState? Current { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>The time after which everything in the state has moved once.</summary>
    private float Length => _clip is { Loops: true, Length: > 0 } ? _clip.Length : Math.Max(_clip.Length, _fade);

    private bool HasEnded => Current == null || _time >= Length;

    private Pose Pose => field ??= new Pose(SceneObject);

    /// <summary>The parameters that decide which state plays.</summary>
    private HashSet<int> Selectors => field ??=
    [
        .. States.SelectMany(static state => state.Conditions).Select(static condition => condition.Parameter),
        .. States.Where(static state => state.Trigger != "").Select(static state => HashOf(state.Trigger)),
        .. ForceInstantChange,
    ];

    /// <summary>Returns the hash of a parameter's name. Code that sets a parameter often keeps its hash.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Whether a state's conditions use the parameter.</summary>
    public bool HasParameter(int hash) =>
        Selectors.Contains(hash) || States.Any(state => state.Blends.Any(blend => blend.Parameter == hash));

    /// <summary>The behaviours of this type on all states, in the states' order.</summary>
    public IEnumerable<T> GetBehaviours<T>() => States.SelectMany(static state => state.Behaviours).OfType<T>();

    public float GetLayerWeight(int layer) => layer == 0 ? 1 : Layers[layer - 1].Weight;

    /// <summary>The states' own layer always has its full weight.</summary>
    public void SetLayerWeight(int layer, float weight)
    {
        if (layer > 0)
            Layers[layer - 1].Weight = Math.Clamp(weight, 0, 1);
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
        _isChanged |= Selectors.Contains(hash);
    }

    /// <summary>Sets a parameter that stays set until a state has used it.</summary>
    public void SetTrigger(string name) => SetFloat(HashOf(name), 1);

    public void SetTrigger(int hash) => SetFloat(hash, 1);

    public void ResetTrigger(int hash) => _parameters.Remove(hash);

    public bool GetBool(int hash) => GetFloat(hash) != 0;

    public int GetInteger(int hash) => (int)GetFloat(hash);

    public float GetFloat(int hash) => _parameters.GetValueOrDefault(hash);

    /// <summary>Plays a state regardless of the parameters, until one that decides the state changes.</summary>
    public void Play(string state) => Play(HashOf(state), null);

    /// <inheritdoc cref="Play(string)"/>
    public void CrossFade(string state, float seconds) => Play(HashOf(state), seconds);

    /// <inheritdoc cref="Play(string)"/>
    public void CrossFade(int hash, float seconds) => Play(hash, seconds);

    public bool HasClip(string name) => States.Any(state => state.Clip.Name == name);

    /// <summary>Replaces the clip with this name in every state that is entered from now on; null restores it.</summary>
    public void ReplaceClip(string name, AnimationClip? replacement)
    {
        if (replacement == null)
        {
            _replacements.Remove(name);
            return;
        }

        _replacements[name] = replacement;
        AnimatedChannel.Collect(this, replacement, _channels);
    }

    /// <summary>Moves the animation on. The engine does this in each frame; tests and previews call it themselves.</summary>
    public void Advance(float seconds)
    {
        if (_isChanged)
            Choose();
        if (Current is not { } state || _isAtRest && Layers.Count == 0)
            return;
        seconds *= Speed;
        _time += seconds;
        _sinceEntered += seconds;
        _layerTime += seconds;
        for (var i = 0; i < state.Blends.Count; i++)
            state.Blends[i].Advance(GetFloat(state.Blends[i].Parameter), seconds);
        ShowPose(state);
        RaiseEvents(state);
        if (Current == state && HasEnded && !_isAtRest)
            EndRound(state);
    }

    internal static void StepAll() => Running.Run();

    protected override void OnEnabled()
    {
        foreach (var state in States)
            AnimatedChannel.Collect(this, state.Clip, _channels);
        Running.Add(this);
        Choose();
        // The first state is there from the start, so nothing fades into it.
        _sinceEntered = float.PositiveInfinity;
        if (Current != null)
            ShowPose(Current);
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        _parameters.Clear();
        Leave();
    }

    private void Play(int hash, float? fade)
    {
        var state = States.FirstOrDefault(known => HashOf(known.Name) == hash)
            ?? throw new ArgumentException(
                $"\"{SceneObject.Name}\" has no such state, only {string.Join(", ", States.Select(known => known.Name))}.");
        _isChanged = false;
        Enter(state, fade);
    }

    private void Choose()
    {
        _isChanged = false;
        var isForced = false;
        foreach (var trigger in ForceInstantChange)
            isForced |= _parameters.Remove(trigger);
        if (FindTriggered() is { } triggered)
        {
            _parameters.Remove(HashOf(triggered.Trigger));
            Enter(triggered, isForced ? 0 : null);
            return;
        }

        var isBusy = !isForced && Current is { } current && !HasEnded && (current.PlaysOut || current.Trigger != "");
        if (!isBusy && FindLasting() is { } lasting && lasting != Current)
            Enter(lasting, isForced ? 0 : null);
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

    private void Enter(AnimatorState state, float? fade)
    {
        Leave();
        Current = state;
        _clip = _replacements.GetValueOrDefault(state.Clip.Name, state.Clip);
        _fade = fade ?? state.Fade;
        _time = 0;
        _sinceEntered = 0;
        _nextEvent = 0;
        _isAtRest = false;
        foreach (var channel in _channels)
            channel.Begin(_clip);
        Pose.BeginFade();
        ShowPose(state);
        TellEnter(state);
        StateEntered?.Invoke(state);
    }

    private void Leave()
    {
        if (Current is not { } left)
            return;
        Current = null;
        TellExit(left);
        StateLeft?.Invoke(left);
    }

    private void TellEnter(AnimatorState state)
    {
        for (var i = 0; i < state.Behaviours.Count; i++)
            state.Behaviours[i].OnStateEnter(this);
    }

    private void TellExit(AnimatorState state)
    {
        for (var i = 0; i < state.Behaviours.Count; i++)
            state.Behaviours[i].OnStateExit(this);
    }

    private void ShowPose(AnimatorState state)
    {
        var share = _sinceEntered < _fade ? state.FadeEase(_sinceEntered / _fade) : 1;
        foreach (var channel in _channels)
            channel.Show(_time, share);
        Pose.Mix(_clip, _clip is { Loops: true, Length: > 0 } ? _time % _clip.Length : Math.Min(_time, _clip.Length), 1);
        for (var i = 0; i < state.Blends.Count; i++)
            state.Blends[i].MixInto(Pose);
        Pose.TakeAsState(share);
        for (var i = 0; i < Layers.Count; i++)
        {
            var clip = Layers[i].Clip;
            var weight = Layers[i].Weight;
            Pose.Mix(clip, clip.Length > 0 ? _layerTime % clip.Length : 0, weight > 0 ? 1 : 0);
            Pose.TakeAsLayer(weight);
        }

        Pose.Show();
    }

    private void RaiseEvents(AnimatorState state)
    {
        var events = _clip.Events;
        while (Current == state && _nextEvent < events.Count && events[_nextEvent].Time <= _time)
        {
            var moment = events[_nextEvent++];
            for (var i = 0; i < SceneObject.Components.Count; i++)
                (SceneObject.Components[i] as IAnimationListener)?.OnAnimationEvent(moment);
        }
    }

    /// <summary>Changes to a state that waited for the clip's end, or else begins the loop again.</summary>
    private void EndRound(AnimatorState state)
    {
        RoundEnded?.Invoke(state);
        if (state.Trigger != "" || _isChanged)
            Choose();
        if (Current != state || !HasEnded)
            return;
        _isAtRest = !_clip.Loops || Length <= 0;
        if (!_isAtRest)
        {
            _time %= Length;
            _nextEvent = 0;
        }

        TellExit(state);
        if (Current == state && _clip.Loops && !_isAtRest)
            TellEnter(state);
    }
}
