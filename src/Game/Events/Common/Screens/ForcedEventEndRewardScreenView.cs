/*
 * Lists the rewards when the screen opens, and each close button sends them flying, publishes
 * their collection and closes the view.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the rewards of an event that the server has ended for the player.</summary>
public sealed class ForcedEventEndRewardScreenView : EventScreenView
{
    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public EventRewardListView ClaimableRewardsPanel = null!;

    private List<ZoneIntData> Rewards => Player.ForcedEventEndInfo.GetRewards() ?? [];

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(CloseScreenAndEndEvent));

    protected override void OnOpeningView() => ClaimableRewardsPanel.Show(Rewards);

    private void CloseScreenAndEndEvent()
    {
        // This comes before the action, because Rewards is read from the player's state, which the
        // action can change.
        FlyingResourceUtilities.Spawn(Rewards, (Rectangle)CloseButtons[0].Transform, MessageHub);
        MessageHub.Publish(new ZoneCollectForcedEventEndRewardsAction());
        CloseView();
    }
}
