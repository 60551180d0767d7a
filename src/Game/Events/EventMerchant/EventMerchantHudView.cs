/*
 * Decides whether the trader's button is visible and what it shows, by running Refresh on opening
 * and on each EventMerchantOffersChangedEvent. Refresh stops the timer and tests the visibility,
 * and only then sets the notifications, the currency, the image and the countdown. Closing the
 * view stops the countdown as well.
 */
namespace Pallmere.Game.Events;

/// <summary>The button of the event's trader. It is visible while both of his events are running.</summary>
public sealed class EventMerchantHudView : EventScreenView
{
    [UiRef] public SceneObject Root = null!;
    [UiRef] public ZoneTypeImage SpecialOfferImage = null!;
    [UiRef] public TimerWithColor SpecialOfferDuration = null!;
    [UiRef] public EventCurrencyView EventMerchantCurrencyPanelProgress = null!;
    [UiRef] public SimpleUiAnimation SpotlightOfferBuyableNotification = null!;
    [UiRef] public SimpleUiAnimation EventMerchantChangedNotification = null!;

    private IZoneEventMerchantSpotlightOfferInfo Spotlight => Player.EventMerchantSpotlightOffer;

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<EventMerchantOffersChangedEvent>(_ => Refresh(), this);
        Refresh();
    }

    protected override void OnClosed() => SpecialOfferDuration.StopTimerUpdate();

    private static void Show(SimpleUiAnimation bubble, bool isShown, bool moves)
    {
        bubble.SceneObject.ActiveSelf = isShown;
        if (isShown && moves)
            bubble.Play(backwards: false);
        else
            bubble.Stop(reset: true);
    }

    private void Refresh()
    {
        // Stopped before the early return, so that a hidden button keeps no running timer.
        SpecialOfferDuration.StopTimerUpdate();
        Root.ActiveSelf = Spotlight.IsEventFeatureFlagEnabled() && Spotlight.IsEventFeatureUnlocked()
            && Spotlight.IsEventRunning(Now) && Player.EventMerchantCategoryOffer.IsEventRunning(Now);
        if (!Root.ActiveSelf)
            return;

        var isBuyable = Spotlight.IsAnySpotlightOfferBuyable();
        var hasNews = !Player.EventMerchantCategoryOffer.HasSeenAnyCategory() || !Spotlight.HasSeenSpotlightOffer();
        Show(SpotlightOfferBuyableNotification, isBuyable, moves: true);
        // Both bubbles can be visible, but only one moves: with a buyable offer and an unseen
        // category, the buyable bubble plays and this one stands still.
        Show(EventMerchantChangedNotification, hasNews, moves: !isBuyable);
        EventMerchantCurrencyPanelProgress.Show(Key.EventMerchantCurrency);
        var offers = InfoService.GameDesign.EventMerchantSpotlightOffers;
        // The image stays as it was when the design has no entry or no items for the running
        // event.
        if (offers.TryGet(Spotlight.GetRunningEvent(Now).EventId) is { OfferItems: [var first, ..] })
            SpecialOfferImage.ZoneType = first.OfferReward.ZoneType;
        // The event may end between evaluations, so the callback checks again and gives zero once
        // it is over.
        SpecialOfferDuration.StartTimerUpdate(
            () => Spotlight.IsEventRunning(Now) ? Spotlight.GetTimeUntilRunningEventEnd(Now) : TimeSpan.Zero);
    }
}
