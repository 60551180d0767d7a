namespace Pallmere.Game.Ui;

/// <summary>
/// Plays a tree of animations: this one and its slaves, each with its own delay and duration, forwards or mirrored backwards. All
/// animations of a tree end together. On the root of a screen, it can open and close the screen.
/// </summary>
public abstract class SimpleUiAnimationBase : Component, IUiPresenterAnimation
{
    [Install] public ITickProvider TickProvider = null!;
    public bool AutoStart;

    /// <summary>The element that is animated. If it is null, this is the component's own element.</summary>
    [UiRef(Optional = true)] public Rectangle? Target;
    [UiRef(Optional = true)] public SimpleUiAnimationBase[] SlaveAnimations = [];

    /// <summary>Whether the first moment of the animation is shown when the component is switched on.</summary>
    public bool SetOnStart = true;
    public bool Repeat;
    public bool OverrideRepeatOnSlaves = true;

    /// <summary>The duration of this animation without its slaves, in seconds.</summary>
    public float Duration = 1;

    /// <summary>The delay before this animation in seconds, in addition to the delays of its masters.</summary>
    public float Delay;

    /// <summary>An animation that is played forwards when this one would be played backwards.</summary>
    [UiRef(Optional = true)] public SimpleUiAnimationBase? BackwardsAnimation;

    /// <summary>Whether the animation opens and closes the screen on whose root it is.</summary>
    public bool SupportCoreViews;

    private float _currentTime;
    private bool _running;
    private bool _hideAfterPlay;
    private bool _onStartAnimateCalled;
    private bool _initAnimateDone;
    private bool _isMaster;
    private bool _isSlave;
    private bool _repeats;
    private float _completeDuration;
    private float _completeBackwardsDuration;
    private float _forwardsDelay;
    private float _backwardsDelay;

    public Action? OnAnimationFinished { get; set; }

    /// <summary>Called once, when the animation ends the next time.</summary>
    public Action? OnAnimationFinishedOnce { get; set; }

    public IStateChartDoActivity? OnAnimationFinishedActivity { get; set; }

    /// <summary>Completed once, when the animation ends the next time.</summary>
    public IStateChartDoActivity? OnAnimationFinishedOnceActivity { get; set; }

    public bool Backwards { get; private set; }

    public bool Playing => _running;

    protected virtual bool AnimationValid => true;

    private float TreeLength => Backwards ? _completeBackwardsDuration : _completeDuration;

    public void Play(bool backwards)
    {
        _onStartAnimateCalled = false;
        ComputeTimeline();
        StopAllAnimations(reset: true, recursive: true);
        StartRecursive(backwards, Repeat, isMaster: true);
    }

    public void Stop(bool reset)
    {
        Unsubscribe();
        StopAllAnimations(reset, recursive: _isMaster);
    }

    public void Rewind(bool toEnd)
    {
        StopAllAnimations(reset: true, recursive: true);
        SetPose(toEnd ? 1 : 0);
    }

    public void Show()
    {
        _hideAfterPlay = false;
        if (Target != null)
            Target.SceneObject.ActiveSelf = true;
        Play(false);
    }

    /// <summary>Switches the target off at the end of the animation, now and later, until <see cref="Show"/> is called.</summary>
    public void Hide()
    {
        _hideAfterPlay = true;
        Play(true);
    }

    public virtual void PlayOpenAnimation(Action animationCompleteCallback) => PlayForPresenter(false, animationCompleteCallback);

    public virtual void PlayCloseAnimation(Action animationCompleteCallback) => PlayForPresenter(true, animationCompleteCallback);

    public void PlayOpenAnimation(IStateChartDoActivity activity) => PlayForPresenter(false, () => activity.Complete());

    public void PlayCloseAnimation(IStateChartDoActivity activity) => PlayForPresenter(true, () => activity.Complete());

    /// <summary>Called once, before the animation is first played or stopped.</summary>
    protected virtual void OnInitAnimate() { }

    /// <summary>Called in each cycle when the delay is over.</summary>
    protected virtual void OnStartAnimate() { }

    protected virtual void OnAnimate(float normalizedTime) { }

    protected override void OnCreated() => Target ??= Transform as Rectangle;

    protected override void OnEnabled()
    {
        if (_isSlave)
            return;
        Stop(reset: true);
        if (SetOnStart)
        {
            StopAllAnimations(reset: false, recursive: _isMaster);
            SetPose(0);
        }

        if (AutoStart)
            Play(false);
    }

    protected override void OnDisabled()
    {
        if (!_isSlave)
            Stop(reset: true);
    }

    private void PlayForPresenter(bool backwards, Action complete)
    {
        if (!SupportCoreViews || !AnimationValid)
        {
            complete();
            return;
        }

        StopAllAnimations(reset: true, recursive: true);
        OnAnimationFinishedOnce = complete;
        Play(backwards);
    }

    private void ComputeTimeline()
    {
        var forwards = 0f;
        var backwards = 0f;
        Measure(0, ref forwards, ref backwards);
        SetLengths(forwards, backwards);
    }

    private void Measure(float delay, ref float forwards, ref float backwards)
    {
        _forwardsDelay = delay + Delay;
        forwards = Math.Max(forwards, _forwardsDelay + Duration);
        backwards = Math.Max(backwards, _forwardsDelay + (BackwardsAnimation?.MeasureForwards() ?? Duration));
        foreach (var slave in SlaveAnimations)
            slave.Measure(_forwardsDelay, ref forwards, ref backwards);
    }

    private float MeasureForwards()
    {
        var forwards = 0f;
        var backwards = 0f;
        Measure(0, ref forwards, ref backwards);
        return forwards;
    }

    /// <summary>
    /// Sets the lengths of both directions. Backwards, the order is mirrored: the animation that starts last forwards ends first.
    /// </summary>
    private void SetLengths(float forwards, float backwards)
    {
        _completeDuration = forwards;
        _completeBackwardsDuration = backwards;
        _backwardsDelay = backwards - _forwardsDelay - Duration;
        foreach (var slave in SlaveAnimations)
            slave.SetLengths(forwards, backwards);
    }

    private void StartRecursive(bool backwards, bool repeats, bool isMaster)
    {
        InitOnce();
        Backwards = backwards;
        _repeats = repeats;
        _isMaster = isMaster;
        _isSlave = !isMaster;
        _currentTime = 0;
        _running = true;
        _onStartAnimateCalled = false;
        TickProvider.Subscribe(OnTick, SubscriptionOrigin.System);
        if (backwards && BackwardsAnimation != null)
        {
            PlayInstead(BackwardsAnimation);
            return;
        }

        OnAnimate(backwards ? 1 : 0);
        foreach (var slave in SlaveAnimations)
            slave.StartRecursive(backwards, OverrideRepeatOnSlaves ? repeats : slave.Repeat, isMaster: false);
    }

    /// <summary>Plays another animation instead, whose end also counts as the end of this one.</summary>
    private void PlayInstead(SimpleUiAnimationBase other)
    {
        Unsubscribe();
        if (!other.AnimationValid)
        {
            Finish();
            return;
        }

        other.OnAnimationFinishedOnce = Finish;
        other.Play(false);
    }

    private void OnTick(float deltaTime)
    {
        if (!_running || !AnimationValid)
            return;
        _currentTime += deltaTime;
        var delay = Backwards ? _backwardsDelay : _forwardsDelay;
        if (_currentTime < delay)
            return;
        if (!_onStartAnimateCalled)
        {
            _onStartAnimateCalled = true;
            OnStartAnimate();
        }

        if (Duration <= 0)
        {
            Finish();
            return;
        }

        var progress = (_currentTime - delay) / Duration;
        OnAnimate(Math.Clamp(Backwards ? 1 - progress : progress, 0, 1));
        if (_currentTime >= TreeLength)
            EndCycle();
    }

    private void EndCycle()
    {
        if (!_repeats)
        {
            Finish();
            return;
        }

        _currentTime %= TreeLength;
        _onStartAnimateCalled = false;
        OnAnimate(Backwards ? 1 : 0);
    }

    private void Finish()
    {
        // The animation stops before the callbacks run, because they may play it again.
        Unsubscribe();
        _running = false;
        _onStartAnimateCalled = false;
        if (_hideAfterPlay && Target != null)
            Target.SceneObject.ActiveSelf = false;
        OnAnimationFinished?.Invoke();
        OnAnimationFinishedActivity?.Complete();
        var once = OnAnimationFinishedOnce;
        var activity = OnAnimationFinishedOnceActivity;
        OnAnimationFinishedOnce = null;
        OnAnimationFinishedOnceActivity = null;
        once?.Invoke();
        activity?.Complete();
    }

    private void StopAllAnimations(bool reset, bool recursive)
    {
        InitOnce();
        if (Backwards && BackwardsAnimation != null)
            BackwardsAnimation.Stop(reset);
        else if (reset)
            OnAnimate(0);
        _running = false;
        if (!recursive)
            return;
        foreach (var slave in SlaveAnimations)
            slave.StopAllAnimations(reset, recursive: true);
    }

    private void SetPose(float normalizedTime)
    {
        OnAnimate(normalizedTime);
        foreach (var slave in SlaveAnimations)
            slave.SetPose(normalizedTime);
    }

    private void InitOnce()
    {
        if (_initAnimateDone)
            return;
        _initAnimateDone = true;
        OnInitAnimate();
    }

    private void Unsubscribe() => TickProvider?.Unsubscribe(OnTick);
}
