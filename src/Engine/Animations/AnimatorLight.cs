namespace Pallmere.Engine.Animations;

/// <summary>
/// Plays named states that code sets directly. Their clips play one after the other: a loop finishes its round first, and the last clip
/// holds its last pose. An <see cref="AnimatorState"/> serves as a clip, with its fade.
/// </summary>
public sealed class AnimatorLight : Component, IUpdate
{
    public const string NoneStateName = "None";

    private const float CrossFadeSeconds = 3;

    private readonly List<AnimatedChannel> _channels = [];
    private readonly List<Run> _queue = [];
    private string _animationState = NoneStateName;
    private float _time;
    private int _nextEvent;

    /// <summary>A clip that plays between two states.</summary>
    /// <param name="FromState">The state that is left.</param>
    /// <param name="ToState">The state that is entered.</param>
    /// <param name="AnimationClip">The clip, if the transition has one.</param>
    /// <param name="CrossFade">Whether the new state fades in instead of following a clip.</param>
    /// <param name="Immediate">Whether the transition interrupts what is playing.</param>
    /// <param name="Reversed">Whether the clip plays backwards.</param>
    public sealed record TransitionAnimation(
        string FromState, string ToState, AnimatorState? AnimationClip, bool CrossFade = false, bool Immediate = false, bool Reversed = false);

    public IReadOnlyList<AnimatorState> StateAnimations { get; init; } = [];

    public IReadOnlyList<TransitionAnimation> TransitionAnimations { get; init; } = [];

    /// <summary>The state to play. If it is set while the component is off, it plays as soon as the component is switched on.</summary>
    public string AnimationState
    {
        get => _animationState;
        set
        {
            var before = _animationState;
            _animationState = string.IsNullOrEmpty(value) ? NoneStateName : value;
            if (IsRunning && before != _animationState)
                Change(before);
        }
    }

    public void SetToNoneAnimationState() => AnimationState = NoneStateName;

    public void SetAnimationStateImmediately(string state)
    {
        AnimationState = state;
        if (IsRunning && Find(_animationState) != null)
            Restart();
    }

    /// <summary>The length of a state's clip in seconds; 0 for a state without a clip.</summary>
    public float GetAnimationLength(string stateName) => Find(stateName) is { } state ? Math.Max(state.Clip.Length, state.Fade) : 0;

    public void Update() => Advance(Time.Delta);

    public void Advance(float seconds)
    {
        _time += seconds;
        while (_queue is [var run, ..])
        {
            Show(run);
            if (_time < run.Length || _queue.FirstOrDefault() != run)
                return;
            _time -= run.Length;
            if (run.Loops && run.Length > 0)
            {
                run.Fade = 0;
                _nextEvent = 0;
                continue;
            }

            _queue.RemoveAt(0);
            Begin();
        }
    }

    protected override void OnEnabled()
    {
        var transitions = TransitionAnimations.Select(static transition => transition.AnimationClip).OfType<AnimatorState>();
        foreach (var clip in StateAnimations.Concat(transitions))
            AnimatedChannel.Collect(this, clip.Clip, _channels);
        _queue.Clear();
        Enqueue(Find(_animationState), fade: 0);
    }

    private AnimatorState? Find(string name) => StateAnimations.FirstOrDefault(state => state.Name == name);

    private void Restart()
    {
        _queue.Clear();
        Enqueue(Find(_animationState));
    }

    private void Change(string before)
    {
        _queue.ForEach(static run => run.Loops = false);
        var transition = TransitionAnimations.FirstOrDefault(known => known.FromState == before && known.ToState == _animationState);
        if (transition is { CrossFade: false })
        {
            if (transition.Immediate)
                SkipToEnd();
            Enqueue(transition.AnimationClip, isTransition: true, isReversed: transition.Reversed);
        }

        Enqueue(Find(_animationState), fade: transition is { CrossFade: true } ? CrossFadeSeconds : null);
    }

    private void SkipToEnd()
    {
        if (_queue is [.., var last])
            Pose(last, last.Length);
        _queue.Clear();
    }

    private void Enqueue(AnimatorState? clip, float? fade = null, bool isTransition = false, bool isReversed = false)
    {
        if (clip == null)
            return;
        _queue.Add(new Run(clip, isReversed) { Loops = clip.Clip.Loops && !isTransition, Fade = fade ?? clip.Fade });
        if (_queue.Count > 1)
            return;
        _time = 0;
        Begin();
        Pose(_queue[0], 0);
    }

    private void Begin()
    {
        _nextEvent = 0;
        if (_queue is [var run, ..])
            _channels.ForEach(channel => channel.Begin(run.State.Clip));
    }

    private void Show(Run run)
    {
        Pose(run, Math.Min(_time, run.Length));
        var events = run.State.Clip.Events;
        while (_queue.FirstOrDefault() == run && _nextEvent < events.Count && events[_nextEvent].Time <= _time)
        {
            var moment = events[_nextEvent++];
            for (var i = 0; i < SceneObject.Components.Count; i++)
                (SceneObject.Components[i] as IAnimationListener)?.OnAnimationEvent(moment);
        }
    }

    private void Pose(Run run, float time)
    {
        var length = run.State.Clip.Length;
        // A loop starts over while it is still fading in.
        var moment = run.State.Clip.Loops && time > length && length > 0 ? time % length : time;
        var share = time < run.Fade ? run.State.FadeEase(time / run.Fade) : 1;
        foreach (var channel in _channels)
            channel.Show(run.IsReversed ? length - moment : moment, share);
    }

    private sealed class Run(AnimatorState state, bool isReversed)
    {
        public AnimatorState State { get; } = state;

        public bool IsReversed { get; } = isReversed;

        public bool Loops { get; set; }

        public float Fade { get; set; }

        public float Length => Math.Max(State.Clip.Length, Fade);
    }
}
