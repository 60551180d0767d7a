/*
 * Ties the popup for a single shop offer to the event pass that this offer unlocks. SetInitialData
 * looks up the pass, closes the popup at once if the pass can't be bought, and otherwise fills the
 * contents and starts a countdown and a check that runs every second. CloseIfUnavailable closes
 * the popup when that check fails, and OnClosingView stops both.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Sells the pass of an event and shows its best rewards and how much time is left. It closes when the pass can no longer be bought.
/// </summary>
public class BuyEventPassPopupView : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public EventPassOfferView Contents = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    protected EntityId EventPassId { get; private set; }

    protected IZoneEventPassEventInfo Passes => InfoService.Player.EventPassEvents;

    protected TimeSpan TimeLeft => Passes.GetActiveEventEndTime(EventPassId, TimeService.GetDateTimeNow()) - TimeService.GetDateTimeNow();

    public override void SetInitialData(IUiData? data)
    {
        // The id is set before the base method runs, because IsOfferAvailable depends on it. Data
        // that is null or of another type matches no offer.
        EventPassId =
            Passes.FindActiveEventPassIdByOffer(offerId => data is ISingleShopOfferUiData offer && offer.IsMatchingOffer(offerId));
        base.SetInitialData(data);
        if (!IsOfferAvailable())
        {
            CloseView();
            return;
        }

        Contents.Show(Passes, EventPassId);
        TimerText.StartTimerUpdate(() => TimeLeft);
        TickProvider.Subscribe(CloseIfUnavailable, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected override bool IsOfferAvailable() =>
        EventPassId.IsValid && Passes.IsPassPurchaseAllowed(EventPassId, TimeService.GetDateTimeNow());

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TimerText.StopTimerUpdate();
        // The named method yields an equal delegate here and in Subscribe, whereas two separate
        // lambdas would not match.
        TickProvider.Unsubscribe(CloseIfUnavailable, TriggerType.OncePerSecondRealTime);
    }

    private void CloseIfUnavailable(float deltaTime)
    {
        if (!IsOfferAvailable())
            CloseView();
    }
}
