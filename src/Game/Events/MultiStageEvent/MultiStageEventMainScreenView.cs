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

    private bool IsGuidedHere => Guidance.Response == GuidanceResponse.FoundInMultiStageEventSceneScreen;

    protected override TabType ChooseTab(IUiData? data) =>
        IsGuidedHere || Guidance.FirstStageIn(Player).IsValid ? TabType.StageSelection : CurrentTab;

    protected override void OnOpeningView()
    {
        UpdateTabNotificationsOn<ZoneStageMilestoneQuestClaimedEvent>();
        UpdateTabNotificationsOn<ZoneMilestoneRewardClaimedEvent>();
        UpdateTabNotificationsOn<ZoneEventMilestonesFinalRewardClaimed>();
    }

    protected override void OnClosingView()
    {
        if (IsGuidedHere)
            DeepLinkGuidanceService.FinishActiveGuidance();
    }

    protected override void ShowTab(TabType tab)
    {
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
            case TabType.Ranking when Info.IsRankingNotificationVisible():
                MessageHub.Publish(new ZoneMultiStageEventRankingNotificationSeenAction());
                break;
        }
    }

    protected override bool HasNews(TabType tab) => tab switch
    {
        TabType.Ranking => Info.IsRankingNotificationVisible(),
        TabType.EventTaskBoard => Info.GetActiveEventInfo() is { } active
            && (Player.MilestoneRewardsInfo.GetUnclaimedMilestones(active.EventTaskBoardId).Count > 0
                || Player.EventsAchievement.HasClaimableQuestsOnEvent(active.EventId)
                || Player.EventsAchievement.HasClaimableFinalReward(active.EventId)),
        _ => false,
    };

    private void FollowGuidance()
    {
        if (Guidance.FirstStageIn(Player).IsValid)
            OpenTab(TabType.StageSelection);
        else
            CloseView();
    }
}

/// <summary>Shows a small map of the event's stages.</summary>
public sealed class MultiStageEventStageSelectionView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The elements of the stages, in the order of the event.</summary>
    [UiRef] public WorldMapLocationView[] Stages = [];

    private Action? _closeParentView;

    private IZoneStageInfo Stage => InfoService.Player.Stage;

    public void Refresh(List<EntityId> stages, HashSet<EntityId> guided, Action closeParentView)
    {
        _closeParentView = closeParentView;
        Stages.ShowEach(stages, (location, stage) =>
        {
            location.InitializeEvent(stage, Stage.IsStageUnlocked(stage));
            location.UpdateView();
            location.GuidanceIndicator.ActiveSelf = guided.Contains(stage);
        });
    }

    protected override void OnCreated() => Array.ForEach(Stages, location => location.Button.Clicked.Add(() => OnClick(location.StageId)));

    private void OnClick(EntityId stageId)
    {
        if (!stageId.IsValid)
            return;
        if (stageId != Stage.CurrentStage && !Stage.IsStageUnlocked(stageId))
        {
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("ChapterMaps.Locked"), SpawnPositions.Center, FloatingTime: 1));
            return;
        }

        if (stageId != Stage.CurrentStage)
            MessageHub.Publish(new ZoneState.RequestStageSwitchAction(stageId));
        _closeParentView?.Invoke();
    }
}

/// <summary>Shows the achievements of all the event's stages in one list. Those that are nearest to their reward come first.</summary>
public sealed class MultiStageEventAchievementsTabView : EventAchievementsTabView
{
    [Install] public ITimeProvider TimeService = null!;

    private readonly StandingOrder _order = new();

    protected override bool ShowsGoalSlots => false;

    private IZoneEventMilestonesInfo Milestones => InfoService.Stage.EventMilestones;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _order.Clear();
    }

    // Equally near achievements stay in the order of the stages and of the design.
    protected override List<EventAchievementInfo> GetAchievements() => _order.Arrange(
        (InfoService.Player.MultiStageEventInfo.GetActiveEventInfo()?.EventStages ?? [])
            .SelectMany(stage => Achievements.GetCurrentAchievements(stage).Select(line => (Stage: stage, Line: line)))
            .OrderBy(entry => Milestones.IsQuestClaimed(entry.Line.QuestId))
            .ThenByDescending(entry => Milestones.IsQuestClaimable(entry.Line.QuestId))
            .ThenByDescending(entry => ProgressOf(entry.Line))
            .ThenByDescending(entry => entry.Stage == AchievementsListId)
            .Select(static entry => entry.Line),
        line => Milestones.GetFirstQuestInQuestLine(line.QuestId));

    private float ProgressOf(EventAchievementInfo line) => Milestones.IsQuestActive(line.QuestId)
        ? (float)Milestones.GetConditionCurrentAmount(line.QuestId, TimeService.GetDateTimeNow()) / line.RequiredAmount
        : 0;
}
