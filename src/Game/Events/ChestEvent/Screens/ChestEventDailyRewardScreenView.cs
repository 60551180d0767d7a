/*
 * Lists the day's login gifts and collects them through any of the claim buttons. Opening fills
 * the item slots and subscribes to the end of the event. A click publishes the collect action,
 * lets the rewards fly from the clicked button and closes the view.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the gift for the current day of the event.</summary>
public sealed class ChestEventDailyRewardScreenView : EventScreenView
{
    [UiRef] public Button[] ClaimButtons = [];
    [UiRef] public ImageWithNumber[] ItemRewards = [];

    private List<ZoneIntData> Rewards => Player.ChestEvents.GetDailyLoginRewardByDay(Now).Rewards;

    protected override void OnLoaded() => Array.ForEach(ClaimButtons, button => button.Clicked.Add(() => OnClaim(button)));

    protected override void OnOpeningView()
    {
        // The event may end while the screen is loading.
        if (Player.ChestEvents.IsActiveEventOver(Now))
        {
            CloseView();
            return;
        }

        ItemRewards.ShowEach(Rewards, static (item, reward) => item.Set(reward));
        MessageHub.Subscribe<ChestEventService.EventEndedEvent>(_ => CloseView(), this);
    }

    private void OnClaim(Button button)
    {
        // Once the event is over, a click only closes the view and collects nothing.
        if (!Player.ChestEvents.IsActiveEventOver(Now))
        {
            MessageHub.Publish(new ZoneCollectDailyCurrencyRewardAction());
            FlyingResourceUtilities.Spawn(Rewards, (Rectangle)button.Transform, MessageHub);
        }

        CloseView();
    }
}
