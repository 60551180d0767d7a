/*
 * Two nested state charts decide when the balloon exists. The outer one follows the feature flag,
 * and the inner one moves between spawning, active, inactive and away. State.Spot links the steps:
 * the search sets it, SpawnWorldObject builds the balloon there, and ResetState clears it so that
 * the next choice may search again. Leaving the active state destroys the object but not the spot,
 * which is how the balloon can return to its old place.
 */
namespace Pallmere.Game.Shop;

/// <summary>
/// Lands a balloon near the farmer when there is a video to watch. It doesn't appear during cinematics or while the player is building.
/// </summary>
public sealed class VideoAdChestService : ChartService<VideoAdChestService.VideoAdChestState>, IVideoAdChestService
{
    /// <summary>
    /// Serves two tests: the block around the player that the search leaves free, and the sideways
    /// distance that the balloon must exceed to count as beside the farmer.
    /// </summary>
    private const int CellsToBlockAroundPlayer = 5;
    private const int MaxSearchDistanceToSpawnChest = 15;

    /// <summary>The number of cells behind the balloon that it hides.</summary>
    private const int DepthOfView = 14;

    /// <summary>The number of cells that the balloon hides on either side of its middle.</summary>
    private const int WidthOfView = 6;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ICharacterLocationService CharacterLocationService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IMainHudService MainHudService = null!;

    private static EntityId Balloon => EntityIdConstants.VideoAdBalloon;

    private IZonePlayerInfo Player => InfoService.Player;

    private EntityId CurrentStage => Player.Stage.CurrentStage;

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Searches the rings around the player from the inside, and returns the nearest free cell of the first ring that has one. Returns null
    /// if all rings are full.
    /// </summary>
    public static Cell? FindGridCellForChest(Cell player, int width, int depth, Func<Cell, bool> isFree)
    {
        const int Reach = MaxSearchDistanceToSpawnChest;
        // Gives -15 to 15 on each axis, so 31 by 31 offsets before the filter.
        var offsets = Enumerable.Range(-Reach, 2 * Reach + 1);
        // Sorts by ring first and by squared distance within the ring, so (6, 0) comes before (6,
        // 1), and both come before (7, 0). The cast to a nullable cell makes FirstOrDefault return
        // null when nothing is free, instead of a default cell that would look like a real place.
        return offsets.SelectMany(y => offsets.Select(x => (X: x, Y: y)))
            .Where(to => IsClear(to.X, width) || IsClear(to.Y, depth))
            .OrderBy(to => Math.Max(Math.Abs(to.X), Math.Abs(to.Y))).ThenBy(to => to.X * to.X + to.Y * to.Y)
            .Select(to => (Cell?)new Cell(player.X + to.X, player.Y + to.Y))
            .FirstOrDefault(cell => isFree(cell!.Value));

        // The footprint starts at the offset and extends towards higher values, so the lower side
        // must allow for its size. With size 3, offsets 6 and -8 are clear, but 5 and -7 aren't.
        // One clear axis is enough to keep the footprint out of the block.
        static bool IsClear(int from, int size) => from > CellsToBlockAroundPlayer || from + size <= -CellsToBlockAroundPlayer;
    }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("FeatureActiveChoice");
        var disabled = editor.State("VideoAdChestDisabled");
        var enabled = editor.State("VideoAdChestFeatureFlagEnabled");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsFeatureFlagEnabled).Target(enabled);
        choice.Transition().ElseCondition().Target(disabled);
        disabled.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(choice);
        enabled.Nest(SetupEnabled);
        // Leaves only if the flag is now off, so updates of other flags don't disturb the inner
        // chart.
        enabled.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>(_ => !IsFeatureFlagEnabled()).Target(disabled);
    }

    private void SetupEnabled(IStateChartEditor editor)
    {
        var isUnlocked = editor.Choice("FeatureUnlockedChoice");
        var locked = editor.State("FeatureLocked");
        var choice = editor.Choice("ShouldSpawnVideoAdChestChoice");
        var spawn = editor.State("SpawnVideoAdChestState");
        var active = editor.State("VideoAdChestActiveState");
        var inactive = editor.State("VideoAdChestInactiveState");
        var away = editor.State("IgnoreRespawnEventsState");
        // Clears the spot before the choice runs, so that a further available video gets a newly
        // searched place.
        var dismiss = editor.Step("DismissChestState", choice, ResetState);

        editor.Initial().Transition().Target(isUnlocked);
        isUnlocked.Transition().Condition(() => Player.VideoAdsPlacementInfo.IsVideoAdsFeatureUnlockedAndEnabled(Key.VideoAdChestFeature))
            .Target(choice);
        isUnlocked.Transition().ElseCondition().Target(locked);
        locked.Event<ZoneFeatureUnlockedEvent>().Target(isUnlocked);

        choice.Transition().NotCondition(() => Player.Stage.IsStagePlayable(CurrentStage, Now)).Target(inactive);
        choice.Transition().Condition(IsWorldBusy).Target(away);
        // A spot on this stage is reused without a search, and no spot at all leads to a search if
        // a video is available. A spot on another stage meets neither condition, so the chart
        // becomes inactive and keeps it.
        choice.Transition().Condition(() => State.Spot?.Stage == CurrentStage).Target(spawn);
        choice.Transition().Condition(() => State.Spot == null && Player.VideoAdsPlacementInfo.HasAvailableVideoAd(Balloon, Now))
            .Target(editor.Step("FindVideoAdChestPositionState", spawn, FindSpawnPositionInCurrentStage));
        choice.Transition().ElseCondition().Target(inactive);

        spawn.Do(activity =>
            AssetService.LoadAsset<Template>(Key.VideoAdBalloon, AssetCategory.StateChartPrefab, SpawnWorldObject, activity));
        spawn.Transition().Target(active);

        // Runs on every way out of the state. The balloon may be null, because SpawnWorldObject
        // can return without creating one.
        active.Exit(() => State.Balloon?.Destroy());
        active.EventDelayed<ZoneVideoAdChestDismissedEvent>().Target(dismiss);
        active.Event<ZoneVideoAdWatchedEvent>(watched => watched.EntityId == Balloon).Target(dismiss);
        active.Event<SwitchCameraEvent>(camera => camera.Mode == GameCamera.CameraMode.CustomCamera).Target(away);

        // Either timer of the placement can make a video available, whether it finishes or is
        // skipped.
        inactive.Event<ZoneProcessFinishedEvent>(finished => Player.VideoAdsInfo.IsTimerOf(Balloon, finished.ProcessId)).Target(choice);
        inactive.Event<ZoneProcessSkippedEvent>(skipped => Player.VideoAdsInfo.IsTimerOf(Balloon, skipped.ProcessId)).Target(choice);

        foreach (var state in new[] { active, inactive })
        {
            state.Event<ZoneCinematicScheduledEvent>().Target(away);
            state.Event<BuildModeActivatedEvent>().Target(away);
            state.Event<ZoneStageSwitchedEvent>().Target(away);
            // The kept spot may be on a stage other than the current one, so the inactive state
            // needs this transition too.
            state.Event<StageCompleteTimerExpiredEvent>(IsAdChestPlacementOnStage).Target(dismiss);
        }

        away.EventDelayed<MainHudStateEnteredEvent>().Target(choice);
        // These effects have no target: the chart stays away and only forgets the spot. The next
        // entry of the main HUD then leads to a choice without a spot.
        away.Event<ZoneConstructionStartedEvent>(_ => IsChestPositionOccupied()).Effect(ResetState);
        away.Event<ZoneBuildingMovedEvent>(_ => IsChestPositionOccupied()).Effect(ResetState);
        away.Event<StageCompleteTimerExpiredEvent>(IsAdChestPlacementOnStage).Effect(ResetState);
    }

    private bool IsFeatureFlagEnabled() => FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.VIDEO_ADS);

    // Returns whether the balloon has to wait. The service starts before there is a world.
    private bool IsWorldBusy() => !MainHudService.IsMainHudStateActive() || CinematicService.HasPendingCinematic()
        || CinematicService.IsCinematicPlaying() || GameWorldReferenceService.GameCamera?.Mode == GameCamera.CameraMode.CustomCamera;

    /// <summary>
    /// False when there is no spot.
    /// </summary>
    private bool IsAdChestPlacementOnStage(StageCompleteTimerExpiredEvent expired) => expired.StageId == State.Spot?.Stage;

    /// <summary>
    /// False without a spot, and only a spot on the home stage is tested.
    /// </summary>
    private bool IsChestPositionOccupied() =>
        State.Spot is var (stage, cell) && stage == EntityIdConstants.HomeStage && !IsFree(stage, cell);

    private bool IsFree(EntityId stage, Cell cell) => InfoService.Stage.Grid.IsPlacementValid(Key.VideoAdBalloon, stage, cell.X, cell.Y, 0);

    private void ResetState() => State.Spot = null;

    /// <summary>
    /// Looks for a place where the balloon hides neither the farmer nor any object, or at least only objects that can be cleared. If there
    /// is none, the balloon stays away until the player's next visit.
    /// </summary>
    private void FindSpawnPositionInCurrentStage()
    {
        var stage = CurrentStage;
        var footprint = InfoService.GameDesign.Footprints.Get(Key.VideoAdBalloon);
        var farmer = CharacterLocationService.GetCell(stage);
        // The camera's direction is flattened to the ground, with X along the grid's X and Z along
        // its Y. For a view of (0, 1), IsBeside compares the X distance alone: 6 cells pass and 5
        // don't.
        var view = (GameWorldReferenceService.GameCamera!.Camera.Transform.Forward with { Y = 0 }).Normalized();
        var things = InfoService.Stage.EntityQuery.GetAll(StageLoadingService.ObjectFilter, stage).Where(IsForUse)
            .Select(InfoService.Stage.Location.GetCellFromEntity).ToList();
        // The second search runs only if the strict one finds nothing, and it ignores collectables
        // and scenery. If both fail, the spot is null and the chart still goes on to active, but
        // SpawnWorldObject creates nothing.
        State.Spot = (Find(HidesNothing) ?? Find(cell => !things.Exists(thing => Hides(cell, thing)))) is { } found ? (stage, found) : null;

        Cell? Find(Func<Cell, bool> isSuitable) => FindGridCellForChest(
            farmer, footprint.GridSizeX, footprint.GridSizeY, cell => IsFree(stage, cell) && IsBeside(cell) && isSuitable(cell));

        // The balloon must be beside the farmer. In front it would hide the farmer, and behind it would be over the farmer's head.
        bool IsBeside(Cell cell) => Math.Abs((cell.X - farmer.X) * view.Z - (cell.Y - farmer.Y) * view.X) > CellsToBlockAroundPlayer;

        bool HidesNothing(Cell cell)
        {
            // Tests the balloon's own footprint at steps of its depth along the view. With a depth
            // of 4 the steps are 4, 8 and 12. The depth must be above zero for the loop to end.
            for (var way = footprint.GridSizeY; way <= DepthOfView; way += footprint.GridSizeY)
            {
                if (!IsFree(stage, new Cell(cell.X + (int)MathF.Round(view.X * way), cell.Y + (int)MathF.Round(view.Z * way))))
                    return false;
            }

            return true;
        }

        bool Hides(Cell cell, Cell thing)
        {
            var x = thing.X - cell.X;
            var y = thing.Y - cell.Y;
            // The first product is the distance along the view, the second the distance to the
            // side. For a view of (0, 1), a thing at (3, 10) from the cell is hidden, but (7, 10),
            // (3, 15) and (3, 0) aren't.
            return x * view.X + y * view.Z is > 0 and <= DepthOfView && Math.Abs(x * view.Z - y * view.X) <= WidthOfView;
        }
    }

    private bool IsForUse(EntityId thing) =>
        ZoneKeyLookUp.GetArchetype(InfoService.Stage.ZoneType.Get(thing)) is not (ZoneArchetype.Collectable or ZoneArchetype.Scenery);

    private void SpawnWorldObject(Template? template)
    {
        // The template arrives through a callback, so the service, the template and the spot are
        // checked at that moment.
        if (!IsActive || template == null || State.Spot is not var (stage, cell))
            return;
        var footprint = InfoService.GameDesign.Footprints.Get(Key.VideoAdBalloon);
        State.Balloon = template.Instantiate(GameWorldReferenceService.InteractableRoot.SceneObject);
        // The middle between the first and the last cell centres the balloon on its footprint. For
        // 4 by 2 cells these are (0, 0) and (3, 1).
        State.Balloon.Transform.Position = (PlaceOf(0, 0) + PlaceOf(footprint.GridSizeX - 1, footprint.GridSizeY - 1)) / 2;
        State.Balloon.Get<WorldObjectComponent>()!.EntityId = Balloon;

        Vector3 PlaceOf(int x, int y) => InfoService.Stage.Location.GetWorldPositionFromCell(stage, cell.X + x, cell.Y + y).ToVector3();
    }

    public sealed class VideoAdChestState : IServiceData
    {
        /// <summary>The place of the balloon. It is kept while the balloon is hidden, so that it returns to the same place.</summary>
        public (EntityId Stage, Cell Cell)? Spot { get; set; }

        public SceneObject? Balloon { get; set; }
    }
}
