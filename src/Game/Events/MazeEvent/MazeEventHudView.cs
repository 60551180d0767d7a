/*
 * Keeps the maze's HUD in step with the player's progress. Opening subscribes to quest, loot and
 * discovery events, then draws the badges, stars and map mark once; later each event updates only
 * the part it concerns. Quest events lead to UpdateBadges, loot to the map checkmark, and events
 * that carry a world entity to CheckStarRatingTask, which decides whether that entity counts for a
 * star task.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The HUD inside a maze. It shows the stars, whether the map was found, the task that has just advanced, and whether something can be
/// claimed.
/// </summary>
public sealed class MazeEventHudView : EventScreenView
{
    [UiRef] public BadgeView NotificationBadge = null!;
    [UiRef] public SceneObject GiftBadge = null!;
    [UiRef] public SceneObject StarMeterGiftBadge = null!;
    [UiRef] public Button ShowStarRatingOverviewButton = null!;
    [UiRef] public StarRatingView Stars = null!;
    [UiRef] public CheckMarkView MapCheckmark = null!;
    [UiRef] public Animator StarRatingTaskAnimation = null!;
    [UiRef] public ProgressBarSizeDeltaView StarRatingTaskProgressBar = null!;
    [UiRef] public ZoneTypeImage StarRatingTaskUpdateIcon = null!;

    /// <summary>
    /// Set when a maze goal starts or has a condition met, and cleared only by opening the view
    /// again.
    /// </summary>
    private bool _hasGoalNotification;

    /// <summary>
    /// Created at first use, because the installed services aren't set yet while the object is
    /// constructed.
    /// </summary>
    private MazeEventSource Source => field ??= new MazeEventSource(InfoService, MessageHub);
    private IZoneMazeEventInfo Maze => Source.Info;

    protected override void OnLoaded() => ShowStarRatingOverviewButton.Clicked.Add(() => Source.OpenStarRatingOverview());

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<ZoneQuestStartedEvent>(started => OnQuestChanged(started.QuestId), this);
        MessageHub.Subscribe<ZoneQuestConditionCompletedEvent>(met => OnQuestChanged(met.QuestId), this);
        MessageHub.Subscribe<ZoneLootCollectedEvent>(_ => UpdateMapCheckmark(), this);
        MessageHub.Subscribe<ZoneTotemPoleCollectedEvent>(found => CheckStarRatingTask(found.EntityId), this);
        MessageHub.Subscribe<ZoneAnimalEncounterResearchedEvent>(met => CheckStarRatingTask(met.Animal), this);
        MessageHub.Subscribe<WorldObjectRemovedEvent>(removed => CheckStarRatingTask(removed.EntityId), this);
        MessageHub.Subscribe<ZoneLockableTreasureRewardsEvent>(opened => CheckStarRatingTask(opened.WorldObjectId), this);
        _hasGoalNotification = false;
        UpdateBadges();
        Stars.Show(Source.StarRating);
        UpdateMapCheckmark();
    }

    private void OnQuestChanged(EntityId questId)
    {
        _hasGoalNotification |= Player.IsMazeGoal(questId);
        UpdateBadges();
    }

    private void UpdateBadges()
    {
        // Set first, because the general badge stays hidden while the gift shows.
        GiftBadge.ActiveSelf = Source.HasPassRewards;
        NotificationBadge.Show(!GiftBadge.ActiveSelf
            && (Maze.IsRankingNotificationVisible()
                || Maze.HasNewShopOffers()
                || _hasGoalNotification
                || Player.HasMazeAchievementsToClaim()));
        StarMeterGiftBadge.ActiveSelf = Source.UnclaimedMilestones.Count > 0;
    }

    private void UpdateMapCheckmark()
    {
        var exits = InfoService.Stage.StageExit;
        // A stage without an exit leaves the mark off; otherwise owning at least one of the item
        // that the exit costs sets it.
        MapCheckmark.Show(exits.GetStageExitForStage(Player.Stage.CurrentStage) is not Key.None and var exit
            && Player.Items.GetAmount(exits.GetStageExitCosts(exit).ZoneType, Now) > 0);
    }

    private void CheckStarRatingTask(EntityId entity)
    {
        // Entities without a known type and types with a negative task index are ignored.
        if (!InfoService.Stage.ZoneType.TryGet(entity, out var type)
            || Maze.GetCollectedItemStarRatingTaskIndex(type) is not (>= 0 and var task))
        {
            return;
        }

        // The goal is at least 1, so the bar never gets a length of 0, and the progress is capped:
        // 5 of 3 shows as 3 of 3, and 0 of 0 as 0 of 1.
        var goal = Math.Max(Maze.GetStarRatingTaskGoalAmount(task), 1);
        StarRatingTaskProgressBar.Show(Math.Min(Maze.GetStarRatingTaskProgress(task), goal), goal);
        StarRatingTaskUpdateIcon.ZoneType = Maze.GetCollectedItemStarRatingCategoryIcon(type);
        StarRatingTaskAnimation.SetTrigger("Show");
        Stars.Show(Source.StarRating);
    }
}
