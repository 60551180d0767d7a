/*
 * Shares what both halves of the trader's screen need: the switch between content and placeholder,
 * the countdown, the price check and the purchase confirmation. Subclasses call ShowContent and
 * StartTimer when they refresh, and CanPay lets a caller choose between Confirm and
 * OpenGuidancePopup. Closing stops the timer and drops the subscriptions made for this panel.
 */
namespace Pallmere.Game.Events;

/// <summary>One half of the trader's screen. It shows a placeholder while its event isn't running.</summary>
public abstract class EventMerchantPanel : SubPresenter
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IMainHudService MainHudService = null!;

    [UiRef] public SceneObject ContentRoot = null!;
    [UiRef] public SceneObject PlaceholderRoot = null!;
    [UiRef] public TimerWithColor Timer = null!;

    /// <summary>Called when the player can't pay.</summary>
    public Action? OpenGuidancePopup { get; set; }

    /// <summary>Asks the player to confirm a purchase with a second click.</summary>
    public void Confirm(CostButtonWidget button, Action buy) => MainHudService.OpenConfirmationPopUp(new ConfirmUiData
    {
        ButtonPosition = Vector3.Transform(new Vector3(button.CostButton.Rectangle.Rect.Center, 0), button.Transform.ToWorld),
        ButtonSize = button.CostButton.Rectangle.Size,
        Price = button.Cost,
        ConfirmAction = buy,
    });

    /// <summary>
    /// An amount equal to the price is enough: 50 pays a price of 50, but 49 doesn't.
    /// </summary>
    public bool CanPay(ZoneIntData price) =>
        InfoService.Player.Items.GetAmount(price.ZoneType, TimeService.GetDateTimeNow()) >= price.Value;

    protected void ShowContent(bool hasEvent)
    {
        ContentRoot.ActiveSelf = hasEvent;
        PlaceholderRoot.ActiveSelf = !hasEvent;
    }

    protected void StartTimer<TConfig>(IZoneEventAdapterInfo<TConfig> offers)
    {
        Timer.StopTimerUpdate();
        Timer.StartTimerUpdate(
            () => offers.HasActiveEvent() ? offers.GetTimeUntilActiveEventEnd(TimeService.GetDateTimeNow()) : TimeSpan.Zero);
    }

    /// <summary>
    /// An override has to call this as well, or the panel's subscriptions stay and the next opening
    /// adds them a second time.
    /// </summary>
    protected override void OnClosed()
    {
        Timer.StopTimerUpdate();
        MessageHub.Forget(this);
    }
}
