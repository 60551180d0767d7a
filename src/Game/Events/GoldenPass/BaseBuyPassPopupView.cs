/*
 * Holds what the popups for the lanes of the golden pass have in common; a derived class passes
 * its lane to the constructor. The offer is available while passes are buyable and this lane is
 * still locked. Opening the popup subscribes to the messages that end the sale and starts the
 * countdown, which closing stops.
 */
namespace Pallmere.Game.Events;

/// <summary>Sells one lane of the golden pass, until a few minutes before the end of the season.</summary>
public abstract class BaseBuyPassPopupView(ZoneGoldenPassPassType lane) : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IGoldenPassEventService GoldenPassService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    protected IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    protected override bool IsOfferAvailable() => GoldenPassService.ArePassesBuyable() && !Pass.IsPassUnlocked(lane);

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassEventEndedEvent>(_ => CloseView(), this);
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassEventDisabledEvent>(_ => CloseView(), this);
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassBuyingDisabledEvent>(_ => TriggerBuyingDisabledEvent(), this);
        // The time is computed anew at each call of the function. GetTimeLeft returns zero once
        // the season is over, so the countdown can outlast it for a moment.
        TimerText.StartTimerUpdate(() => Pass.GetTimeLeft(TimeService.GetDateTimeNow()));
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TimerText.StopTimerUpdate();
    }
}
