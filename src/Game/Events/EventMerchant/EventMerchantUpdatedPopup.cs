namespace Pallmere.Game.Events;

/// <summary>Tells the player about a new special offer. Closing it in any way joins the trader's events.</summary>
public sealed class EventMerchantUpdatedPopup : EventScreenView
{
    [UiRef] public Button[] CloseButtons = [];

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(() =>
    {
        EventMerchantStartScreenView.ParticipateInEvent(InfoService, MessageHub, Now);
        CloseView();
    }));
}
