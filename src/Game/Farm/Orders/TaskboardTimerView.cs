/*
 * Counts down to an end time by working out the remaining seconds from the clock on each tick.
 * Call SetData before StartTimer; the ticks go on after zero until StopTimerIfRunning or
 * OnDisabled removes them.
 */
namespace Pallmere.Game.Farm;

/// <summary>Counts down to the next order of a slot.</summary>
public abstract class TaskboardTimerView : Component
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Label TimerLabel = null!;

    protected DateTime CooldownEnd { get; private set; }

    public virtual void SetData(DateTime cooldownEnd)
    {
        CooldownEnd = cooldownEnd;
        UpdateTimerAndCost(0);
    }

    public void StartTimer() => TickProvider.Subscribe(UpdateTimerAndCost, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);

    public void StopTimerIfRunning() => TickProvider.Unsubscribe(UpdateTimerAndCost, TriggerType.OncePerSecondRealTime);

    protected virtual void Show(int secondsLeft) => TimerLabel.Text = StringViewFormatter.TimeToString(secondsLeft);

    protected override void OnDisabled() => StopTimerIfRunning();

    /// <summary>
    /// Fractions are cut off, so 59.9 seconds shows 59, and an end in the past shows 0.
    /// </summary>
    private void UpdateTimerAndCost(float timer) => Show(Math.Max(0, (int)(CooldownEnd - TimeService.GetDateTimeNow()).TotalSeconds));
}
