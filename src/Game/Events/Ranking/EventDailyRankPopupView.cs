/*
 * Shows the settled daily rank with its rewards and collects them on closing. SetInitialData must
 * run before a button is clicked, because it stores the event type from which the handler finds
 * its RankingSource.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the player's place of the last day. Closing it in any way collects the rewards.</summary>
public sealed class EventDailyRankPopupView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IEventRankingService EventRankingService = null!;
    [UiRef] public Label DailyRankingText = null!;
    [UiRef] public LocalizedMeshText DescriptionText = null!;
    [UiRef] public EventRewardListView ClaimableRewardsPanel = null!;
    [UiRef] public Button ClaimRewardButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button[] CloseButtons = [];

    private Key _eventType;

    protected override void OnLoaded()
    {
        foreach (var button in CloseButtons.Append(ClaimRewardButton).Append(CloseButton))
            button.Clicked.Add(CloseScreenAndCollectReward);
    }

    public override void SetInitialData(IUiData? data)
    {
        // The data are required: null or another type throws here.
        _eventType = ((UiData)data!).EventType;
        var source = EventRankingService.SourceOf(_eventType);
        var rank = source.GetSettledRank(EventRankingType.Daily);
        var rewards = source.GetRankingRewards(rank, EventRankingType.Daily);
        // Ranks count from 0, so rank 0 is shown as "1".
        DailyRankingText.Text = $"{rank + 1}";
        ClaimableRewardsPanel.Show(rewards);
        // Exactly one of these two buttons is visible: claim if there are rewards, close if there
        // are none.
        ClaimRewardButton.SceneObject.ActiveSelf = rewards.Count > 0;
        CloseButton.SceneObject.ActiveSelf = rewards.Count == 0;
        EventLocaHelper.TryGetActiveEventName(InfoService, _eventType, out var name);
        DescriptionText.SetParameters(name);
    }

    private void CloseScreenAndCollectReward()
    {
        // The event may be gone by now; then only the view closes. The action must be set by the
        // source, as Tiles, Maze and Chests do in EventRankingService.
        if (InfoService.Player.Events.HasActiveEvent(_eventType))
            EventRankingService.SourceOf(_eventType).CollectDailyRankingRewards!();
        CloseView();
    }

    public readonly record struct UiData(Key EventType) : IUiData;
}
