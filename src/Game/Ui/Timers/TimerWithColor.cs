/*
 * Asks a function from the caller for the remaining time on each tick, and shows it with a prefix
 * and a colour that the icon shares. StartTimerUpdate stores the function and the trigger type
 * before the first tick, and StopTimerUpdate unsubscribes with that stored type. Reaching zero
 * doesn't end the ticks, so the owner has to stop them, or the destruction of the component does.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the time until an event or offer ends. The colour changes when the end is near.</summary>
public sealed class TimerWithColor : Component
{
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public Label NumberText = null!;
    [UiRef(Optional = true)] public Image? ClockIcon;
    public Color DefaultColor = Color.White;
    public Color ThresholdColor = Color.White;
    public int ThresholdInSeconds;
    public bool HideTextAfterExpired;

    private Func<TimeSpan>? _timeResolver;
    private TriggerType _triggerType;
    private bool _isSubscribed;
    private string _textPrefix = "";

    public void StartTimerUpdate(
        Func<TimeSpan> timeResolver, TriggerType triggerType = TriggerType.OncePerSecondRealTime, string textPrefix = "")
    {
        if (_isSubscribed)
        {
            PallmereCoreLogger.Error("Rescheduling timer that is already started", SceneObject);
            // Has to run before the fields below change, since it unsubscribes with the old
            // trigger type.
            StopTimerUpdate();
        }

        _timeResolver = timeResolver;
        _triggerType = triggerType;
        _textPrefix = textPrefix;
        _isSubscribed = true;
        OnTick(0);
        TickProvider.Subscribe(OnTick, SubscriptionOrigin.Zone, triggerType);
        LayoutQueue.RebuildNow((Rectangle)Transform);
    }

    public void StopTimerUpdate()
    {
        _isSubscribed = false;
        TickProvider.Unsubscribe(OnTick, _triggerType);
    }

    public bool IsTimerRunning() => _isSubscribed;

    public void SetTime(TimeSpan time)
    {
        if (!NumberText.IsAlive())
            return;
        // Rounds up and turns negative times into 0. With a threshold of 10, a time of 9.2 seconds
        // counts as 10 and keeps the default colour, while 9 seconds changes it.
        var seconds = Math.Max(0, TimerView.WholeSeconds(time));
        NumberText.Text = _textPrefix + StringViewFormatter.TimeToString(seconds);
        NumberText.Color = seconds < ThresholdInSeconds ? ThresholdColor : DefaultColor;
        ClockIcon?.Color = NumberText.Color;
        if (HideTextAfterExpired)
            NumberText.SceneObject.ActiveSelf = seconds > 0;
    }

    protected override void OnDestroyed() => StopTimerUpdate();

    private void OnTick(float deltaTime) => SetTime(_timeResolver!());
}
