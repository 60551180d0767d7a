/*
 * Prepares the map when it gets its data, and decides what a click on a stage does. SetInitialData
 * updates the event and rift locations, collects all locations, turns to a page and then fills in
 * what changes with time. Clicks go through OnLocationClicked, which closes the map, leaves the
 * rest to an event's invitation, gives a reason for refusing or calls TravelTo. An expired
 * completion timer runs UpdateDynamicContent again on the same collected locations.
 */
namespace Pallmere.Game.World;

/// <summary>Shows the stages in chapters, with one page for each chapter. A click on a stage starts the journey there.</summary>
public sealed class WorldMapScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [Install] public IMazeEventService MazeEventService = null!;
    [Install] public ITileEventService TileEventService = null!;

    [UiRef] public ScrollRectSnap ChapterScrollRect = null!;
    [UiRef] public WorldMapEventAnchor EventStageSpawnPoint = null!;
    [UiRef] public WorldMapLocationView RiftStageSpawnPoint = null!;
    public UiViewType CompleteStagePopup = null!;

    /// <summary>
    /// Collected in SetInitialData and used until its next call, so a location that is created in
    /// between is missing here.
    /// </summary>
    private List<WorldMapLocationView> _cachedLocationViews = [];

    public IReadOnlyList<WorldMapLocationView> Locations => _cachedLocationViews;

    private IZoneStageInfo Stages => InfoService.Player.Stage;

    public override void SetInitialData(IUiData? data)
    {
        var guided = GetDeepLinkGuidanceStages();
        var rifts = InfoService.Player.RiftInfo;
        // This may replace the event's location, so it has to run before the locations are
        // collected. Otherwise the list could hold a destroyed one and lack the new one.
        EventStageSpawnPoint.UpdateEventButton();
        RiftStageSpawnPoint.SceneObject.ActiveSelf = rifts.IsRiftsFeatureEnabledAndUnlocked() && rifts.HasActiveRiftSlot();
        _cachedLocationViews = [.. SceneObject.GetAllInChildren<WorldMapLocationView>()];
        foreach (var location in _cachedLocationViews)
        {
            location.GuidanceIndicator.ActiveSelf = guided.Contains(location.StageId);
            // The data can be set more than once on the same locations. Without clearing, one
            // click would then be handled several times.
            location.Button.Clicked.Clear();
            // The stage is read at the click and not now, so a location that gets another stage
            // later still leads to the right one.
            location.Button.Clicked.Add(() => OnLocationClicked(location.StageId));
        }

        // A stage that guidance points to comes first, then the current stage, then the one with
        // the most progress. If no page holds any of them, the result is null.
        var chapter = ChapterOf(guided.Contains) ?? ChapterOf(stage => stage == Stages.CurrentStage)
            ?? ChapterOf(stage => stage == Stages.MaxProgressionStage);
        // The pages need their positions before the map can turn to one of them.
        LayoutQueue.RebuildNow((Rectangle)Transform);
        ChapterScrollRect.ResetState();
        // Neither null nor 0 passes this check, so without a wanted page, or with the first one,
        // the map stays where ResetState puts it.
        if (chapter >= 1)
            ChapterScrollRect.Scroll(false, chapter.Value);
        // Ends the scrolling at once, so that the map opens on its page instead of travelling
        // there.
        ChapterScrollRect.FinishScrollAnimation();
        UpdateDynamicContent();
    }

    protected override void OnOpenedView() => MessageHub.Subscribe<StageCompleteTimerExpiredEvent>(_ => UpdateDynamicContent(), this);

    /// <summary>
    /// Returns the index of the page, counted from 0, or null if no location fits. If a stage is on
    /// several pages, the last one wins. Unknown land and locations that appear on all pages are
    /// passed over.
    /// </summary>
    private int? ChapterOf(Func<EntityId, bool> isWanted) => _cachedLocationViews
        .FindLast(location => location is { ShownInAllChapters: false, StageId.IsValid: true } && isWanted(location.StageId))
        ?.SceneObject.GetInParents<WorldMapChapterView>()!.SceneObject.SiblingIndex;

    /// <summary>
    /// The stages that get a guidance indicator. Something found in the build menu points to the
    /// home stage. No guidance, or another response, gives an empty set and so no indicator.
    /// </summary>
    private HashSet<EntityId> GetDeepLinkGuidanceStages() => GuidanceService.CurrentGuidance switch
    {
        {
            Response: GuidanceResponse.FoundOutsideStage or GuidanceResponse.FoundOutsideStageHidden or GuidanceResponse.FoundInWorldMap,
            TargetLocations: { } targets,
        } => [.. targets.Select(static target => target.StageId)],
        { Response: GuidanceResponse.FoundInBuildMenu } => [EntityIdConstants.HomeStage],
        _ => [],
    };

    private void UpdateDynamicContent()
    {
        // UpdateView comes first and covers every location; the characters are added afterwards,
        // for stages that have any and when their feature is unlocked.
        _cachedLocationViews.ForEach(static location => location.UpdateView());
        if (!InfoService.Player.Unlocks.IsFeatureUnlocked(Key.NpcGachaFeature))
            return;
        var cards = InfoService.Player.NpcGachaInfo.GetShardUnlocksInStages();
        foreach (var location in _cachedLocationViews.Where(location => cards.ContainsKey(location.StageId)))
            location.SetGachaShardUnlocks(cards[location.StageId]);
    }

    /// <summary>
    /// Asks the event that belongs to the type to invite the player. True means that the click is
    /// dealt with; false lets the usual checks go on, as it does for stages without an event.
    /// </summary>
    private bool InviteTo(ZoneStageType type) => type switch
    {
        ZoneStageType.TileEventStage => TileEventService.Invite(),
        ZoneStageType.MazeEventStage => MazeEventService.Invite(),
        ZoneStageType.TimedStage => TimedStageEventService.Invite(),
        _ => false,
    };

    private void OnLocationClicked(EntityId stage)
    {
        // Unknown land has no valid stage, and clicking it does nothing.
        if (!stage.IsValid)
            return;
        if (stage == Stages.CurrentStage)
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand((UiViewType)UiDefinition));
        else if (InviteTo(Stages.GetStageType(stage)))
            return;
        else if (!Stages.IsStageUnlocked(stage))
            Refuse(ReasonOfLock(stage));
        else if (Stages.IsStageClosed(stage, TimeService.GetDateTimeNow()))
            Refuse(Translate("ChapterMaps.Completed"));
        else
            TravelTo(stage);
    }

    private void Refuse(string reason) =>
        MessageHub.Publish(new ShowNotificationTextEvent(reason, SpawnPositions.Center, FloatingTime: 2));

    /// <summary>
    /// If a building opens the stage, the text names it. Key.None stands for no such building and
    /// gives the general text.
    /// </summary>
    private string ReasonOfLock(EntityId stage) => InfoService.Stage.VisualProgressionBuildingInfo.GetProgressionBuilding(stage) switch
    {
        Key.None => Translate("ChapterMaps.Locked"),
        var landmark => Loca.GetText("ui.map.mendFirst", UiLoca.NameOf(landmark)),
    };

    private void TravelTo(EntityId stage)
    {
        // Waiting interactions belong to the stage that the player is leaving. They are dropped
        // even if the popup opens and the player then declines.
        InteractionQueueService.CancelCurrentActionAndClearInteractionQueue();
        // Just a first visit that can lock the previous stage needs a confirmation. The popup then
        // sends the request for the switch itself, so none is published here.
        if (Stages.IsNew(stage) && Stages.CanPreviousStageBeLocked(stage))
        {
            var question = new CompleteStagePopupData(stage, Stages.GetPreviousStageId(stage));
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CompleteStagePopup, question));
        }
        else if (Stages.GetStageType(stage) == ZoneStageType.TileEventStage)
        {
            CloseView();
            TileEventService.EnterActiveTileEvent();
        }
        else
        {
            MessageHub.Publish(new ZoneState.RequestStageSwitchAction(stage));
            CloseView();
        }
    }
}
