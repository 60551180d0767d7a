namespace Pallmere.Game.Ui;

/// <summary>
/// Plays a timeline over a tree of animations: this one and its slaves, each with its own delay and duration, forwards or mirrored
/// backwards. All of a tree end together. On a screen's root it can be the screen's way to come and go.
/// </summary>
public abstract class SimpleUiAnimationBase : Component, IUiPresenterAnimation
{
    [Install] public ITickProvider TickProvider = null!;
    public bool AutoStart;

    /// <summary>What moves; the own element when empty.</summary>
    [UiRef(Optional = true)] public Rectangle? Target;
    [UiRef(Optional = true)] public SimpleUiAnimationBase[] SlaveAnimations = [];

    /// <summary>Shows the first moment whenever it is switched on.</summary>
    public bool SetOnStart = true;
    public bool Repeat;
    public bool OverrideRepeatOnSlaves = true;

    /// <summary>Seconds of its own motion.</summary>
    public float Duration = 1;

    /// <summary>Seconds before it, on top of the masters' delays.</summary>
    public float Delay;

    /// <summary>Plays forwards in place of this one when this one would play backwards.</summary>
    [UiRef(Optional = true)] public SimpleUiAnimationBase? BackwardsAnimation;

    /// <summary>Opens and closes the screen on whose root it sits.</summary>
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

    /// <summary>Called at the next end, then forgotten.</summary>
    public Action? OnAnimationFinishedOnce { get; set; }

    public IStateChartDoActivity? OnAnimationFinishedActivity { get; set; }

    /// <summary>Completed at the next end, then forgotten.</summary>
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

    /// <summary>The target is switched off at the end of this and later plays, until <see cref="Show"/>.</summary>
    public void Hide()
    {
        _hideAfterPlay = true;
        Play(true);
    }

    public virtual void PlayOpenAnimation(Action animationCompleteCallback) => PlayForPresenter(false, animationCompleteCallback);

    public virtual void PlayCloseAnimation(Action animationCompleteCallback) => PlayForPresenter(true, animationCompleteCallback);

    public void PlayOpenAnimation(IStateChartDoActivity activity) => PlayForPresenter(false, () => activity.Complete());

    public void PlayCloseAnimation(IStateChartDoActivity activity) => PlayForPresenter(true, () => activity.Complete());

    /// <summary>Once, before the first play or stop.</summary>
    protected virtual void OnInitAnimate() { }

    /// <summary>In each cycle, when the delay is over.</summary>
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
        var (forwards, backwards) = (0f, 0f);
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
        var (forwards, backwards) = (0f, 0f);
        Measure(0, ref forwards, ref backwards);
        return forwards;
    }

    /// <summary>Backwards the tree mirrors its forward timeline: who starts last ends first.</summary>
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

    /// <summary>The other animation has its own clock; its end is this one's too.</summary>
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
        // Who plays it again in a callback finds it at rest.
        Unsubscribe();
        _running = false;
        _onStartAnimateCalled = false;
        if (_hideAfterPlay && Target != null)
            Target.SceneObject.ActiveSelf = false;
        OnAnimationFinished?.Invoke();
        OnAnimationFinishedActivity?.Complete();
        var (once, activity) = (OnAnimationFinishedOnce, OnAnimationFinishedOnceActivity);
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
