/*
 * Chooses its first tab from the current guidance and fills each tab when it is shown, always from
 * the active event. Stage selection receives the stages the player is led to, and the task board
 * receives a callback that leads either back to that selection or out of the window. Tab
 * notifications are recomputed from the player's state when rewards are claimed.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the event's stages, its task board and its ranking. It also opens when the player is led to another stage of the event.
/// </summary>
public sealed class MultiStageEventMainScreenView : EventTabWindow<MultiStageEventMainScreenView.TabType>
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [UiRef] public MultiStageEventStageSelectionView StageSelection = null!;
    [UiRef] public MultiStageEventAchievementsTabView EventAchievementsTabView = null!;
    [UiRef] public MilestoneRewardsView MilestoneRewardsView = null!;

    public enum TabType
    {
        StageSelection = 0,
        EventTaskBoard = 1,
        Ranking = 2,
    }

    private IZoneMultiStageEventInfo Info => Player.MultiStageEventInfo;

    private GuidanceResult Guidance => DeepLinkGuidanceService.CurrentGuidance;

    /// <summary>
    /// This response alone selects the stage tab, even if the guidance names no target stage.
    /// </summary>
    private bool IsGuidedHere => Guidance.Response == GuidanceResponse.FoundInMultiStageEventSceneScreen;

    protected override TabType ChooseTab(IUiData? data) =>
        IsGuidedHere || Guidance.FirstStageIn(Player).IsValid ? TabType.StageSelection : CurrentTab;

    protected override void OnOpeningView()
    {
        UpdateTabNotificationsOn<ZoneStageMilestoneQuestClaimedEvent>();
        UpdateTabNotificationsOn<ZoneMilestoneRewardClaimedEvent>();
        UpdateTabNotificationsOn<ZoneEventMilestonesFinalRewardClaimed>();
    }

    protected override void ShowTab(TabType tab)
    {
        // Without an active event there are no ids to fill a tab with, so it is left unchanged.
        if (Info.GetActiveEventInfo() is not { } active)
            return;
        switch (tab)
        {
            case TabType.StageSelection:
                StageSelection.Refresh(active.EventStages, Guidance.StagesIn(Player), CloseView);
                break;
            case TabType.EventTaskBoard:
                EventAchievementsTabView.Setup(active.EventTaskBoardId, FollowGuidance, Player.Stage.CurrentStage);
                MilestoneRewardsView.SetEventId(active.EventTaskBoardId);
                break;
            // Reports the ranking as seen only while its notification is up, so visiting the tab
            // again sends no further message.
            case TabType.Ranking when Info.IsRankingNotificationVisible():
                MessageHub.Publish(new ZoneMultiStageEventRankingNotificationSeenAction());
                break;
        }
    }

    /// <summary>
    /// The task board has news from two sources: milestones are looked up by the board's id, but
    /// quests and the final reward by the event's id. Without an active event it has none.
    /// </summary>
    protected override bool HasNews(TabType tab) => tab switch
    {
        TabType.Ranking => Info.IsRankingNotificationVisible(),
        TabType.EventTaskBoard => Info.GetActiveEventInfo() is { } active
            && (Player.MilestoneRewardsInfo.GetUnclaimedMilestones(active.EventTaskBoardId).Count > 0
                || Player.EventsAchievement.HasClaimableQuestsOnEvent(active.EventId)
                || Player.EventsAchievement.HasClaimableFinalReward(active.EventId)),
        _ => false,
    };

    /// <summary>
    /// Handed to the achievements tab as its callback. If the first target lies on a stage of the
    /// event, the player has to pick that stage here, so the window stays open; any other target
    /// needs it out of the way.
    /// </summary>
    private void FollowGuidance()
    {
        if (Guidance.FirstStageIn(Player).IsValid)
            OpenTab(TabType.StageSelection);
        else
            CloseView();
    }
}
