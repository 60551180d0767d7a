/*
 * SetInitialData builds the quest list, publishes claim actions for what is claimable, and then
 * fills the bar, the stars, the threshold markers and the portrait. The events subscribed in
 * OnOpenedView later repeat only the update of the bar and the stars. Progress isn't stored here
 * but read from the milestones each time.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Shows the milestones and the stars of the stage. Opening the screen claims everything that is complete, except the quest that completes
/// a landmark.
/// </summary>
public sealed class StageStarRatingMainScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public StageMilestoneMarkers MilestoneRewardViews = null!;
    [UiRef] public UiPooledItemsHandler StageMilestoneQuests = null!;
    [UiRef] public ProgressBarSizeDeltaView OverallMilestoneProgress = null!;
    [UiRef] public SceneObject[] StarFills = [];
    [UiRef] public ZoneTypeImage CharacterPortrait = null!;

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    private IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    private EntityId Stage => InfoService.Player.Stage.CurrentStage;

    public override void SetInitialData(IUiData? data)
    {
        // Comes first, so that the bar and the markers are filled after the claims have been
        // published.
        ShowQuestsAndClaimRewards();
        UpdateProgress();
        MilestoneRewardViews.Show();
        CharacterPortrait.ZoneType = Buildings.GetProgressionBuildingCharacter(Stage);
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ZoneStageMilestoneQuestClaimedEvent>(_ => UpdateProgress(), this);
        MessageHub.Subscribe<ZoneStageMilestoneRewardClaimedEvent>(_ => UpdateProgress(), this);
        MessageHub.Subscribe<ZoneQuestCompletedEvent>(_ => UpdateProgress(), this);
    }

    private void UpdateProgress()
    {
        // The cast keeps the fraction: 3 of 12 points give 0.25. A total of 0 is replaced by 1.
        OverallMilestoneProgress.SetPercentageInstantly(
            (float)Milestones.GetCurrentPoints(Stage) / Math.Max(1, Milestones.GetTotalPoints(Stage)));
        // With a star progress of 2, the fills at 0 and 1 are on and the others off.
        foreach (var (i, star) in StarFills.Index())
            star.ActiveSelf = i < Milestones.GetStarProgress(Stage);
    }

    private void ShowQuestsAndClaimRewards()
    {
        // EntityId.Invalid on a stage without a landmark, in which case no quest is held back.
        var required = InfoService.GetLandmarkQuest();
        StageMilestoneQuests.DespawnAll();
        foreach (var quest in Milestones.GetAllQuests(Stage))
        {
            StageMilestoneQuests.Spawn<StageMilestoneItem>().SetInitialData(quest, (UiViewType)UiDefinition);
            if (quest.QuestId != required && Milestones.IsQuestClaimable(quest.QuestId))
                MessageHub.Publish(new ZoneStageMilestoneClaimPointAction { QuestId = quest.QuestId });
        }

        // Runs after the quest claims, since the points they bring can make a further threshold
        // claimable.
        for (var i = 0; i < Milestones.GetThresholds(Stage).Length; i++)
        {
            if (Milestones.IsMilestoneClaimable(Stage, i))
                MessageHub.Publish(new ZoneStageMilestoneClaimMilestoneAction { Index = i, StageId = Stage });
        }
    }
}
