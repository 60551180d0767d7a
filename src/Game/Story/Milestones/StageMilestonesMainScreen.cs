/*
 * Supplies the shared progression screen with the current stage's milestones: the overrides give
 * it the quests, the progress of each, the overall points and the final reward. Messages refresh
 * the list on claims and add a quest that starts in the meantime. Opened as a view, the screen
 * subscribes in OnOpenedView; a screen that contains it can use the public methods to load it, set
 * its view type and subscribe.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows the milestones of the stage with their thresholds and the final reward. Another screen can contain it as a tab.</summary>
public sealed class StageMilestonesMainScreen : BaseProgressionMainScreen<IStageMilestoneQuestInfo, StageMilestoneItem>
{
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>
    /// Null unless a containing screen sets it, in which case it replaces the base class's view
    /// type.
    /// </summary>
    private UiViewType? _mainViewTypeOverride;

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        List.Markers?.Show();
    }

    /// <summary>Called by the screen that contains this one when it is loaded.</summary>
    public void OnLoadedManual() => OnLoaded();

    /// <inheritdoc cref="OnLoadedManual"/>
    public void OverrideMainViewType(UiViewType mainViewType) => _mainViewTypeOverride = mainViewType;

    /// <summary>Subscribes to messages until the object is deactivated.</summary>
    public void SubscribeToEvents()
    {
        // Dropping the old subscriptions first lets this method be called repeatedly without a
        // message being handled twice.
        MessageHub.UnsubscribeAll(this);
        RefreshOn<ZoneStageMilestoneQuestClaimedEvent>(animated: true);
        RefreshOn<ZoneStageMilestoneRewardClaimedEvent>();
        MessageHub.Subscribe<ZoneQuestStartedEvent>(OnQuestStarted, this);
    }

    protected override void OnOpenedView() => SubscribeToEvents();

    protected override IEnumerable<IStageMilestoneQuestInfo> GetDataList() => Milestones.GetAllQuests(Stage);

    /// <summary>
    /// GetProgress gives the full amount for a claimed quest, so one that needs 5 yields (true, 5,
    /// 5).
    /// </summary>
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
