namespace Pallmere.Game.Story;

/// <summary>The milestones of the stage, with their thresholds and the final reward. Another screen can hold it as a tab.</summary>
public sealed class StageMilestonesMainScreen : BaseProgressionMainScreen<IStageMilestoneQuestInfo, StageMilestoneItem>
{
    [Install] public ITimeProvider TimeService = null!;

    private UiViewType? _mainViewTypeOverride;

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        List.Markers?.Show();
    }

    /// <summary>For a screen that holds this one, when it is loaded.</summary>
    public void OnLoadedManual() => OnLoaded();

    /// <inheritdoc cref="OnLoadedManual"/>
    public void OverrideMainViewType(UiViewType mainViewType) => _mainViewTypeOverride = mainViewType;

    /// <summary>The subscriptions end when this is switched off.</summary>
    public void SubscribeToEvents()
    {
        MessageHub.UnsubscribeAll(this);
        RefreshOn<ZoneStageMilestoneQuestClaimedEvent>(animated: true);
        RefreshOn<ZoneStageMilestoneRewardClaimedEvent>();
        MessageHub.Subscribe<ZoneQuestStartedEvent>(OnQuestStarted, this);
    }

    protected override void OnOpenedView() => SubscribeToEvents();

    protected override IEnumerable<IStageMilestoneQuestInfo> GetDataList() => Milestones.GetAllQuests(Stage);

    protected override (bool IsClaimed, int Current, int Total) GetProgressOf(IStageMilestoneQuestInfo entry) =>
        (Milestones.IsQuestClaimed(entry.QuestId), Milestones.GetProgress(entry, TimeService.GetDateTimeNow()), entry.RequiredAmount);

    protected override (bool IsClaimed, int Current, int Total) GetProgressInfo() =>
        (Milestones.IsFinalRewardClaimed(Stage), Milestones.GetCurrentPoints(Stage), Milestones.GetTotalPoints(Stage));

    protected override IReadOnlyList<ZoneIntData> GetFinalReward() => Milestones.GetFinalRewards(Stage);

    protected override void ClaimFinalReward() => MessageHub.Publish(new ZoneStageMilestonesClaimFinalRewardAction { StageId = Stage });

    protected override UiViewType GetMainUiViewType() => _mainViewTypeOverride ?? base.GetMainUiViewType();

    private void OnQuestStarted(ZoneQuestStartedEvent started)
    {
        if (Milestones.ContainsQuest(started.QuestId))
            AddNewItem(Milestones.GetQuestInfo(started.QuestId));
    }
}

/// <summary>A stage needn't have a record of rewards, and a claimed milestone no longer has a count.</summary>
public static class StageMilestoneRewards
{
    /// <summary>
    /// The quest of the current stage that finishes a landmark, if there is one. Only its reward screen may claim it: that screen
    /// schedules the last step, and comes only while the quest is unclaimed.
    /// </summary>
    public static EntityId GetLandmarkQuest(this IInfoService info)
    {
        var buildings = info.Stage.VisualProgressionBuildingInfo;
        var building = buildings.GetProgressionBuilding(info.Player.Stage.CurrentStage);
        return building == Key.None ? EntityId.Invalid : buildings.GetExplorationQuestRequirement(building);
    }

    public static int GetProgress(this IZoneStageMilestonesInfo milestones, IStageMilestoneQuestInfo quest, DateTime now) =>
        milestones.IsQuestClaimed(quest.QuestId) ? quest.RequiredAmount : milestones.GetConditionCurrentAmount(quest.QuestId, now);

    public static IReadOnlyList<ZoneIntData> GetFinalRewards(this IZoneStageMilestonesInfo milestones, EntityId stage) =>
        milestones.HasRewardConfig(stage) ? milestones.GetRewardConfig(stage).FinalRewards ?? [] : [];

    public static StageMilestonePointRewardsConfig[] GetThresholds(this IZoneStageMilestonesInfo milestones, EntityId stage) =>
        milestones.HasRewardConfig(stage) ? milestones.GetRewardConfig(stage).PointRewards ?? [] : [];
}
