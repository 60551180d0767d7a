/*
 * Keeps the price on a button up to date while the cost of skipping a process changes with time.
 * Show stores the process before the first update needs it; Close or the destruction of the
 * component ends the ticks.
 */
namespace Pallmere.Game.Goods;

/// <summary>Updates the price of a button that ends the cooldown of a character's home.</summary>
public sealed class PremiumButtonUpdateView : Component
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public PremiumButtonView PremiumButtonView = null!;

    private ProcessId _processId;

    public void Show(ProcessId processId)
    {
        _processId = processId;
        TickProvider.Subscribe(TimePriceUpdate, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
        // Shows the price at once instead of waiting for the first tick.
        TimePriceUpdate(0);
    }

    public void Close() => TickProvider.Unsubscribe(TimePriceUpdate, TriggerType.OncePerSecondRealTime);

    public int GetSkipTimerCosts() =>
        InfoService.Stage.NpcHomeInfo.GetNpcAssignmentSkipCosts(_processId, TimeService.GetDateTimeNow()).Value;

    protected override void OnDestroyed() => Close();

    private void TimePriceUpdate(float offset) => PremiumButtonView.PremiumPrice = GetSkipTimerCosts();
}
