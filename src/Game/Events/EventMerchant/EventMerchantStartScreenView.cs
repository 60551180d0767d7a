namespace Pallmere.Game.Events;

/// <summary>Tells the player that the trader has arrived. Closing it in any way joins his events.</summary>
public sealed class EventMerchantStartScreenView : AbstractEventStartScreenView
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public Button[] CloseButtons = [];

    protected override Key EventType => Key.EventMerchantCategoryOfferEvent;

    /// <summary>Joins each of the two events that is running and that the player hasn't joined yet.</summary>
    public static void ParticipateInEvent(IInfoService infoService, IMessageHubService messageHub, DateTime executionTime)
    {
        if (IsOpenFor(Key.EventMerchantCategoryOfferEvent))
            messageHub.Publish(new EventMerchantCategoryOfferService.ParticipateOnEventAction());
        if (IsOpenFor(Key.EventMerchantSpotlightOfferEvent))
            messageHub.Publish(new EventMerchantSpotlightOfferService.ParticipateOnEventAction());

        bool IsOpenFor(Key type) =>
            !infoService.Player.Events.HasActiveEvent(type) && infoService.Player.Events.TryGetRunningEvent(type, executionTime, out _);
    }

    protected override void OnLoaded()
    {
        Array.ForEach(CloseButtons, button => button.Clicked.Add(() => Leave(showsTheWay: false)));
        GuidanceButton.Clicked.Add(() => Leave(showsTheWay: true));
    }

    private void Leave(bool showsTheWay)
    {
        ParticipateInEvent(InfoService, MessageHub, Now);
        if (showsTheWay)
            GuidanceService.GuideMeTo(Key.EventMerchant);
        CloseView();
    }
}
