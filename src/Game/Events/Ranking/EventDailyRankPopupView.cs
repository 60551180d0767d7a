namespace Pallmere.Game.Events;

/// <summary>The player's place of the last event day. Every way out collects its rewards.</summary>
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

    public ZoneTypeNames.Key EventType;

    protected override void OnLoaded()
    {
        foreach (var button in CloseButtons.Append(ClaimRewardButton).Append(CloseButton))
            button.Clicked.Add(CloseScreenAndCollectReward);
    }

    protected override void OnOpeningView()
    {
        var source = EventRankingService.SourceOf(EventType);
        var rank = source.GetSettledRank(EventRankingType.Daily);
        var rewards = source.GetRankingRewards(rank, EventRankingType.Daily);
        DailyRankingText.Text = $"{rank + 1}";
        ClaimableRewardsPanel.Show(rewards);
        (ClaimRewardButton.SceneObject.ActiveSelf, CloseButton.SceneObject.ActiveSelf) = (rewards.Count > 0, rewards.Count == 0);
        EventLocaHelper.TryGetActiveEventName(InfoService, EventType, out var name);
        DescriptionText.SetParameters(name);
    }

    private void CloseScreenAndCollectReward()
    {
        if (InfoService.Player.Events.HasActiveEvent(EventType))
            EventRankingService.SourceOf(EventType).CollectDailyRankingRewards!();
        CloseView();
    }
}
