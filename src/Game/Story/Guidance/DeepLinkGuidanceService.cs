/*
 * Turns a request into an errand, has the search write an answer into State.CurrentGuidance, and
 * acts on that answer by sorting targets or by opening a screen, a map or a tooltip. A request
 * normally passes through TryBegin, which resets the flags of the previous one and searches, and
 * then through StartActiveGuidance or Refuse, which both trigger the state chart. The errand stays
 * in State, where the leading code asks it again for the next target and for whether it is done.
 * StartService has to run before any request, because it creates the searches and the chart.
 */
using static Pallmere.Game.Story.GuidanceResponse;

namespace Pallmere.Game.Story;

/// <summary>
/// Leads the player to a target. <see cref="GuidanceSearch"/> finds the answer to a request, and this service opens a screen, or moves the
/// camera and adds markers. Between requests it points at what the player should do next.
/// </summary>
public sealed partial class DeepLinkGuidanceService : BaseService<GuidanceState>, IDeepLinkGuidanceService
{
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private IInfoService _infoService = null!;
    [Install] private ITimeProvider _timeService = null!;
    [Install] private ITickProvider _tickProvider = null!;
    [Install] private IGameWorldReferenceService _gameWorldReferenceService = null!;
    [Install] private IRayCastService _rayCastService = null!;
    [Install] private IPlainSight _plainSight = null!;
    [Install] private IWorldObjectHighlightService _highlightService = null!;
    [Install] private IUIHighlightService _uiHighlightService = null!;
    [Install] private IEnergyBubbleService _energyBubbleService = null!;
    [Install] private IInteractionQueueService _interactionQueueService = null!;
    [Install] private ICharacterLocationService _characterLocationService = null!;
    [Install] private IFeatureFlagService _featureFlagService = null!;
    [Install] private ICinematicService _cinematicService = null!;
    [Install] private IInterruptionService _interruptionService = null!;
    [Install] private IChestEncounterService _chestEncounterService = null!;
    [Install] private IShopServiceWrapper _shopServiceWrapper = null!;
    [Install] private IVisualProgressionUpgradeService _visualProgressionUpgradeService = null!;
    [Install] private ITileEventService _tileEventService = null!;

    private GuidanceSearch _search = null!;
    private AutoGuidanceSearch _autoSearch = null!;

    public required GuidanceViewTypes Views { get; init; }

    /// <summary>The maximum number of markers in the fog at the same time.</summary>
    public int HiddenGuidanceCap { get; init; } = 5;

    public int StateChartLogLevel { get; init; }

    /// <summary>
    /// The result is a struct, but its target list is shared. Sorting in ActOnAnswer and clearing
    /// in LeadOn change the list that a caller has got from here.
    /// </summary>
    public GuidanceResult CurrentGuidance => State.CurrentGuidance;

    /// <summary>
    /// Keeps its value after a refused request, because Refuse clears only the guidance.
    /// ResetLastSearch is what empties it.
    /// </summary>
    public Key LastSearch => State.SearchedObject;

    public EntityId LastSearchEntity => State.SearchedObjectId;

    private IZoneStageDataProvider Stage => _infoService.Stage;

    private EntityId CurrentStage => _infoService.Player.Stage.CurrentStage;

    /// <summary>
    /// The stock is counted when the errand is created. For a kept good with 4 in stock, an amount
    /// of 10 leaves 6 to find, while the default of 0 leaves Math.Max(1, 0 - 4) = 1. For other
    /// types the errand is done once a target that isn't just an obstacle on the way has been used.
    /// </summary>
    public bool GuideMeTo(Key zoneType, Rectangle? buttonTransformForTooltip, int amount = 0)
    {
        State.SearchedObject = zoneType;
        return Guide(Get(zoneType, amount), zoneType, buttonTransformForTooltip);
    }

    public bool GuideMeTo(EntityId entityId, Rectangle? buttonTransformForTooltip)
    {
        State.SearchedObject = Stage.ZoneType.Get(entityId);
        return Guide(Reach(() => _search.TryAssignEntity(entityId)), State.SearchedObject, buttonTransformForTooltip);
    }

    public bool GuideMeToQuestCondition(EntityId conditionId, EntityId questId, Rectangle? buttonTransformForTooltip)
    {
        State.SearchedObject = Stage.QuestSystemsInfo.GetConditionInfo(questId, conditionId).GetGuidanceZoneType(conditionId);
        return Guide(Fulfil(conditionId, questId), State.SearchedObject, buttonTransformForTooltip);
    }

    public bool GuideMeToStageChallenge(Key challengeKey, Rectangle? buttonTransformForTooltip)
    {
        // The items are looked up once, but CurrentStage is read inside the errand, so a search
        // after a journey starts from the stage that the player is on by then.
        var items = _infoService.GameDesign.StageChallengeItems.Get(challengeKey).Items;
        var challenges = Stage.StageChallenge;
        return Guide(
            new Errand(
                () => _search.TryAssignWorldObject(items, CurrentStage),
                () => challenges.GetCollectedItemCount(challengeKey) >= challenges.GetTotalItemCount(challengeKey)),
            challengeKey, buttonTransformForTooltip);
    }

    public bool GuideMeToQuest(EntityId questId, Rectangle? buttonTransformForTooltip)
    {
        // Doesn't go through Guide, because a failure needs its own tooltip with a fixed text
        // instead of the generic one about a type.
        if (TryBegin(Reach(() => _search.TryAssignQuest(questId))))
            return StartActiveGuidance(buttonTransformForTooltip);
        HandleGuidanceFailedTooltip(
            Views.QuestNotAvailableTooltip, buttonTransformForTooltip, Key.None, new TranslationKey(LocaKeys.Quests.blockedPopupText));
        return Refuse();
    }

    public bool GuideMeToClearUnveilGroup(UnveilGroupId unveilGroupId, Cell? targetCell)
    {
        // The search first looks for a way to clear the group directly, and only then for a quest
        // that unveils it. The errand is done as soon as the group is unveiled, whichever way led
        // there.
        var errand = new Errand(
            () => _search.TryAssignUnveilGroup(unveilGroupId, targetCell) || _search.TryAssignQuestThatUnveils(unveilGroupId),
            () => Stage.UnveilInfo.IsGroupUnveiled(unveilGroupId));
        // Who clicks the fog beside the obstacle on the way still wants to find what lies behind.
        if (State is { ActiveGuidance: true, IsTargetOnTheWay: true })
        {
            // Skips TryBegin on purpose: State.Errand remains the earlier errand, so the arrow
            // leads on to what the player wanted before the click on the fog.
            if (LeadsToShownTarget(errand))
                return StartActiveGuidance(null);
            // The arrow comes back when the farmer has cleared the last obstacle.
            if (CurrentGuidance.TargetLocations is []
                && _search.FindObstaclesBefore(unveilGroupId).Exists(_energyBubbleService.HasQueuedInteractionWith))
            {
                // LeadOn has emptied the list while the farmer works. Beginning a new errand here
                // would replace the one that is still running, so the request counts as met and
                // nothing changes.
                return true;
            }
        }

        if (TryBegin(errand))
            return StartActiveGuidance(null);
        // Without such a level, the request is refused without a message.
        if (_search.FindLevelThatUnveils(unveilGroupId) is { } level)
        {
            _messageHub.Publish(new ShowNotificationTextEvent(
                Loca.GetText("ui.guidance.landOpensAtLevel", level), SpawnPositions.Center, DiscardDuplicates: true, FloatingTime: 2));
        }

        return Refuse();
    }

    /// <summary>
    /// Guide replaces the running errand, so it is reached only if a requested guidance is active
    /// and has nothing to show in the stage. Otherwise this returns false and leaves the state
    /// alone. An empty collection counts as done at once, because All holds for it.
    /// </summary>
    public bool LeadOnToClear(IReadOnlyCollection<EntityId> obstacles) =>
        State.ActiveGuidance && !HasGuidanceInStage() && Guide(
            new Errand(() => _search.TryAssignEntities(obstacles), () => obstacles.All(Stage.UnveilInfo.IsEntityRemoved)), Key.None,
            button: null);

    public void FinishActiveGuidance() => State.Statemachine.Trigger(_finishActiveGuidance);

    /// <summary>
    /// The default result reads as NotFound and has a null target list, which the pattern []
    /// doesn't match. An emptied list therefore still means a running errand, and a null one
    /// doesn't.
    /// </summary>
    public void ResetCurrentGuidance() => State.CurrentGuidance = default;

    public void ResetLastSearch()
    {
        State.SearchedObject = Key.None;
        State.SearchedObjectId = EntityId.Invalid;
    }

    public void ResetAutoGuidance() => State.Statemachine.TriggerDelayed(_resetAutoGuidance);

    /// <summary>
    /// The exclusions are a set and aren't counted: after two registrations of the same entity, a
    /// single UnregisterAutoGuidanceExclusion lifts the exclusion.
    /// </summary>
    public void RegisterAutoGuidanceExclusion(EntityId entityId)
    {
        State.AutoGuidanceExclusion.Add(entityId);
        ResetAutoGuidance();
    }

    public void UnregisterAutoGuidanceExclusion(EntityId entityId)
    {
        State.AutoGuidanceExclusion.Remove(entityId);
        ResetAutoGuidance();
    }

    protected override void StartService()
    {
        // Both searches get the same State object, which is how their answers reach this service.
        // This one comes first because the automatic search uses it.
        _search = new GuidanceSearch(
            State, _infoService, _timeService, _energyBubbleService, _characterLocationService, _shopServiceWrapper);
        _autoSearch = new AutoGuidanceSearch(
            State, _search, _infoService, _timeService, _featureFlagService, _chestEncounterService, _visualProgressionUpgradeService);
        State.Statemachine = StateChartFactory.Create(SetupStateChart);
        State.Statemachine.LogLevel = StateChartLogLevel;
        State.Statemachine.Start();
    }

    protected override void StopService()
    {
        State.AutoGuidanceExclusion.Clear();
        State.Statemachine.Trigger(_stopServiceEvent);
    }

    private bool Guide(Errand errand, Key subject, Rectangle? button)
    {
        if (TryBegin(errand))
            return StartActiveGuidance(button);
        HandleGuidanceFailedTooltip(Views.GenericTooltip, button, subject);
        return Refuse();
    }

    /// <summary>
    /// Asks whether an errand would lead to something that already has an arrow. If A and B are
    /// shown and the errand finds B and C, the answer is yes. A failed search or an answer without
    /// targets gives no.
    /// </summary>
    private bool LeadsToShownTarget(Errand errand)
    {
        var shown = CurrentGuidance;
        var targets = errand.TryAssign() ? CurrentGuidance.TargetLocations : null;
        // The search has overwritten the current guidance. It must be restored before the
        // comparison, or the new targets would be compared with themselves.
        State.CurrentGuidance = shown;
        return targets?.Exists(target => IsGuidanceTarget(target.EntityId)) == true;
    }

    /// <summary>
    /// Leaves ActiveGuidance as it was, so the caller has to go on to StartActiveGuidance or
    /// Refuse. The errand is stored even if its search fails.
    /// </summary>
    private bool TryBegin(Errand errand)
    {
        // The highlights belong to the old targets, so they are hidden before the search replaces
        // the list.
        SetTargetHighlightsVisible(false);
        State.Errand = errand;
        // The flags are reset before the search, which may set them anew. A leftover IsTargetUsed
        // would make an errand from Reach count as done before the player has touched the new
        // target.
        State.IsTargetUsed = false;
        State.IsTargetOnTheWay = false;
        State.ContinuesElsewhere = false;
        State.HasClosedMap = false;
        return errand.TryAssign();
    }

    private bool StartActiveGuidance(Rectangle? button)
    {
        // Set before the answer is acted on, because the case of the tile event board clears it
        // again.
        State.ActiveGuidance = true;
        if (!ActOnAnswer(button))
            return Refuse();
        State.Statemachine.Trigger(_activeGuidanceEvent);
        // An invitation would cover what has just been shown.
        _interruptionService.KeepQuiet();
        return true;
    }

    private void ResetActiveGuidance()
    {
        State.ActiveGuidance = false;
        ResetCurrentGuidance();
    }

    /// <summary>Refuses a request. The request has removed the previous arrows, and the chart shows those of the quests again.</summary>
    private bool Refuse()
    {
        ResetActiveGuidance();
        // The trigger is the same as for a started guidance and carries no outcome, so the state
        // has to be cleared before it.
        State.Statemachine.Trigger(_activeGuidanceEvent);
        return false;
    }

    /// <summary>
    /// Returns false only if an answer outside the stage ends in a construction tooltip instead of
    /// a map, or if its map can't be opened. StartActiveGuidance then refuses the request.
    /// </summary>
    private bool ActOnAnswer(Rectangle? button)
    {
        var answer = CurrentGuidance;
        switch (answer.Response)
        {
            case FoundInStage or FoundInStageHidden:
                // Sorts the list in place, so State.CurrentGuidance has the new order too. Answers
                // in the stage must come with both a list and a comparison.
                answer.TargetLocations!.Sort(answer.Sort!);
                return true;
            case FoundOutsideStage or FoundOutsideStageHidden or FoundInWorldMap or FoundInMultiStageEventSceneScreen:
                // The tooltip is tried for all four answers, but it replaces the map only for
                // FoundOutsideStage. With a button and only building sites as targets,
                // FoundOutsideStageHidden shows the tooltip and still opens the map.
                return !(ShowConstructionGuidanceTooltip(button) && answer.Response == FoundOutsideStage)
                    && OpenMapOf(answer.TargetLocations![0].StageId);
            // The build menu is of use only on a buildable stage, so elsewhere the player gets the
            // map. On a buildable stage this guard fails and the default case opens the menu.
            case FoundInBuildMenu when _search.CurrentStageType != ZoneStageType.Buildable:
                Open(Views.WorldMapViewType);
                return true;
            case FoundInQuestShortcuts:
                _messageHub.PublishDeferred(new UiHudStateEvents.ReturnToMainHudScreenCommand());
                return true;
            case NotFound or FoundInMergeOrder or FoundInDynamite:
                // There is nothing to open, but the answer counts as handled and the guidance
                // stays active.
                return true;
            case FoundInTileEventBoard when _tileEventService.GetSceneView() is not { IsVisible: true }:
                // Entering the event ends the requested guidance, although the request succeeds.
                // If the board is already visible, the default case opens an explanation instead.
                State.ActiveGuidance = false;
                _tileEventService.EnterActiveTileEvent();
                return true;
            default:
                var (view, data) = ScreenOf(answer.Response);
                Open(view, data);
                // ScreenOf has already put the offer into the data of the shop. It is cleared so
                // that a later visit doesn't focus on it again.
                State.SearchedOffer = null;
                return true;
        }
    }

    /// <summary>
    /// Needs an arm for each response that ActOnAnswer leaves to its default case; a new response
    /// without one throws at run time. Several arms read the last search or the searched offer from
    /// State, so these must be set before the call.
    /// </summary>
    private (UiViewType View, IUiData? Data) ScreenOf(GuidanceResponse response) => response switch
    {
        FoundInBuildMenu => (Views.BuildMenuViewType, null),
        FoundInCollections => (Views.CollectionsViewType, null),
        FoundInQuestScreen => (Views.QuestScreenViewType, new EntityViewData(LastSearchEntity)),
        FoundInStorage => (Views.StorageViewType, null),
        FoundInRenameScreen => (Views.RenameScreenViewType, null),
        FoundInHardCurrencyShop => (Views.CashShopViewType, new CashShopData(OfferType.Packs)),
        FoundInHardCurrencyShopOffers => (Views.CashShopViewType, new CashShopData(OfferType.None, ShopOfferToFocus: State.SearchedOffer)),
        FoundInRewardOverview => (Views.RewardOverviewViewType, new RewardOverviewScreenView.Config(LastSearch)),
        FoundInMazeEventShop =>
            (Views.MazeEventScreenViewType, new MazeEventMainScreenView.UiData(MazeEventMainScreenView.TabTypes.EventShop)),
        FoundInTileEventShop =>
            (Views.TileEventWindowViewType, new TileEventMainScreenView.UiData(TileEventMainScreenView.TabTypes.EventShop)),
        FoundInTileEventBoard => ExplainBoard(LastSearch),
        FoundInGoldenPassScreen =>
            (Views.GoldenPassScreenViewType, new GoldenPassScreenPresenter.GoldenPassViewData(GoldenPassTabType.Rewards, LastSearch)),
        FoundInNpcGachaPackOpeningScreen => (Views.NpcGachaScreenViewType, null),
        FoundInRiftsMainScreen => (Views.RiftsMainScreenViewType, null),
        _ => throw new ArgumentOutOfRangeException(nameof(response), response, "This answer names no screen."),
    };

    /// <summary>
    /// Returns the screen that explains what a goal of the tile event wants. The player can do it on the board behind it.
    /// </summary>
    private (UiViewType View, IUiData? Data) ExplainBoard(Key goal) => goal switch
    {
        Key.QuestActionTileEventClearObstacles => (Views.TileEventTutorialViewType, new TileEventTutorialScreenView.UiData(Page: 0)),
        Key.QuestActionTileEventFindTools or Key.QuestActionTileEventUseTools =>
            (Views.TileEventTutorialViewType, new TileEventTutorialScreenView.UiData(Page: 1)),
        Key.QuestActionFinishMissions =>
            (Views.TileEventWindowViewType, new TileEventMainScreenView.UiData(TileEventMainScreenView.TabTypes.Missions)),
        _ => (Views.TileEventStageExitViewType, null),
    };

    /// <summary>
    /// An event stage can be reached only while its event is active. Otherwise nothing opens, and
    /// false makes the request fail.
    /// </summary>
    private bool OpenMapOf(EntityId stage)
    {
        var isOfEvent = _infoService.Player.Stage.GetStageType(stage) == ZoneStageType.MultiStageEventStage;
        if (isOfEvent && !_infoService.Player.Events.HasActiveEvent(Key.MultiStageEvent))
            return false;
        Open(isOfEvent ? Views.MultiStageEventStageViewType : Views.WorldMapViewType);
        return true;
    }

    /// <summary>
    /// Opens a screen. The message is deferred, because the screen that sent the request returns to the HUD directly afterwards, which
    /// would close the new screen as well.
    /// </summary>
    private void Open(UiViewType view, IUiData? data = null) => _messageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(view, data));

    /// <summary>Opens a tooltip about the building site with the most progress, if all targets are building sites.</summary>
    private bool ShowConstructionGuidanceTooltip(Rectangle? button)
    {
        var sites = CurrentGuidance.TargetLocations!.ConvertAll(static target => target.EntityId);
        // The count is checked because TrueForAll also holds for an empty list. One target that
        // isn't a building site is enough to prevent the tooltip.
        if (button == null || sites.Count == 0 || !sites.TrueForAll(Stage.Construction.IsUnderConstruction))
            return false;
        // With sites at steps 1, 3 and 2, the second is shown. If several are equally far, the
        // first of them wins.
        var site = sites.MaxBy(Stage.Construction.GetConstructionStep);
        ShowTooltip(Views.ConstructionGuidanceTooltip, new TooltipData(site, Stage.ZoneType.Get(site), button));
        return true;
    }

    private void HandleGuidanceFailedTooltip(UiViewType tooltip, Rectangle? button, Key type, object? additionalData = null)
    {
        // A tooltip needs a living button to point at. If the button is null or its object is
        // gone, the request fails silently.
        if (button?.SceneObject.IsAlive() == true)
            ShowTooltip(tooltip, new TooltipData(EntityId.Invalid, type, button, ToolTipAdditionalData: additionalData));
    }

    /// <summary>
    /// Sets PointerId and Persistent for every tooltip of this service, whatever the caller has put
    /// into the data.
    /// </summary>
    private void ShowTooltip(UiViewType tooltip, TooltipData data) =>
        _messageHub.Publish(new ShowTooltipAction(tooltip, data with { PointerId = 0, Persistent = true }));
}
