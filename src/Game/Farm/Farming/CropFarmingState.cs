/*
 * Keeps the object for which the tool panel is open, derives the mode from that object's state and
 * decides which other objects the same tool may touch. SetupData stores the first object,
 * StartCropFarming then subscribes to the pointer, scroll and swipe messages, and StopCropFarming
 * takes this back. A click is stored in _interactionObject before an event is triggered, so that
 * IsValidCropFarmingTarget can check it and SetInitialTargetToInteractionTarget can make it the
 * new first object. Listeners follow the session through the started, mode changed and ended
 * messages.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// The mode in which the player drags a seed, the sickle or feed out of a panel and over the farm. It only finds the objects under the
/// tool, each of which sends its own action.
/// </summary>
public sealed partial class CropFarmingState : AbstractCameraControlState
{
    private readonly IStateChartEvent _actionPointerDownOnTerrainEvent = StateChartFactory.CreateEvent("evActionPointerDownOnTerrain");
    private readonly IStateChartEvent _actionPointerDownOnGridObjectEvent =
        StateChartFactory.CreateEvent("evActionPointerDownOnGridObject");
    private readonly IStateChartEvent _onMissingBuildingsPopUpClosed = StateChartFactory.CreateEvent("evOnMissingBuildingsPopUpClosed");

    /// <summary>
    /// The object whose tools the panel shows. Its type and mode are stored next to it by
    /// SetInitialEntity, so the three must change together.
    /// </summary>
    private EntityId _initialEntity;
    private Key _initialType;
    private CropFarmingMode _mode;
    /// <summary>
    /// The clicked object, or the trough when its hungry animal was clicked. It becomes
    /// _initialEntity only in SetInitialTargetToInteractionTarget.
    /// </summary>
    private EntityId _interactionObject;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    public enum CropFarmingMode
    {
        /// <summary>
        /// Means that none of the tools fits the object. SetupData also uses it to mark that there
        /// is no earlier mode.
        /// </summary>
        Invalid = 0,
        Seeding = 1,
        Harvesting = 2,
        Feeding = 3,
    }

    public readonly record struct StartCropFarmingAction(EntityId InitialEntity) : IMessage;

    public required UiViewType FarmingActionPanelViewType { get; init; }

    public required UiViewType SoftCurrencyShopViewType { get; init; }

    public required UiViewType AnimalFeederFillViewType { get; init; }

    public bool Active { get; private set; }

    /// <summary>
    /// The seed or feed, or None for the sickle. It is kept after the mode has ended, because the last objects act a frame later.
    /// </summary>
    public Key SelectedRecipe { get; private set; }

    /// <summary>The price for one object.</summary>
    public ZoneIntData SelectedRecipeCost { get; private set; }

    /// <summary>
    /// The mode follows from what the object needs at the given time: an Empty plot gives Seeding,
    /// a Completed one Harvesting, and a Producing one Invalid, because there is nothing to drag
    /// onto it.
    /// </summary>
    public static CropFarmingMode GetModeForEntity(IInfoService info, DateTime now, EntityId entity) =>
        ZoneKeyLookUp.GetArchetype(info.Stage.ZoneType.Get(entity)) switch
        {
            ZoneArchetype.FarmPlotType => info.Stage.FarmPlot.GetInfo(entity, now).State switch
            {
                FarmPlotState.Empty => CropFarmingMode.Seeding,
                FarmPlotState.Completed => CropFarmingMode.Harvesting,
                _ => CropFarmingMode.Invalid,
            },
            ZoneArchetype.FeedingSlot when !info.Stage.AnimalFeed.ShouldFeedingSlotBeStocked(entity, now) => CropFarmingMode.Feeding,
            _ => CropFarmingMode.Invalid,
        };

    /// <summary>Whether both types are equal, or there is a good that can be made at both.</summary>
    public static bool AreTypesCompatible(IInfoService info, Key a, Key b) => a == b
        || info.GameDesign.Recipes.GetRecipesAtLocation(b)
            .Any(recipe => recipe.ProductionLocations.Contains(a)
                || info.GameDesign.Recipes.GetProductionLocations(recipe.ProducedGood).Contains(a));

    /// <summary>
    /// Reads the clock on each call, so a plot that ripens while the panel is open changes its mode
    /// without any message.
    /// </summary>
    public CropFarmingMode GetModeForEntity(EntityId entity) => GetModeForEntity(InfoService, TimeService.GetDateTimeNow(), entity);

    /// <summary>Sets the first object. Call this before the mode is entered.</summary>
    public void SetupData(EntityId initialEntity)
    {
        // Without this reset, a mode left from the last session would make SetInitialEntity
        // publish a mode change before the new session has started.
        _mode = CropFarmingMode.Invalid;
        SetInitialEntity(initialEntity);
    }

    /// <summary>Whether the tool can be used on the object. The sickle takes everything that is ripe.</summary>
    public bool IsValidSwipeTarget(EntityId entity) => GetModeForEntity(entity) == _mode
        && (_mode == CropFarmingMode.Harvesting || AreTypesCompatible(InfoService, _initialType, TypeOf(entity)));

    protected override void HandleActionPointerDown(PointerEvent pointerEvent)
    {
        // Clickable objects are tried before the terrain, since the ground lies under them as
        // well. A hit that belongs to no world object falls through to the terrain check.
        var position = Flat(ActionPointerData.ScreenPosition);
        if (RayCast(position, RayCastService.ClickableLayerMask)
            && RayCastHit.Collider!.SceneObject.GetInParents<WorldObjectComponent>() is { } hit)
        {
            // Must be set before the trigger, because the methods that check and take over the
            // clicked object read this field.
            _interactionObject = IsOfferedFeed(hit) ? _initialEntity : hit.EntityId;
            StateMachine.Trigger(_actionPointerDownOnGridObjectEvent);
        }
        else if (RayCast(position, RayCastService.TerrainLayerMask))
        {
            StateMachine.Trigger(_actionPointerDownOnTerrainEvent);
        }
    }

    /// <summary>
    /// Returns whether the panel offers the feed of this hungry animal. A click on the animal then counts as one on its trough, so the
    /// second click of a double click doesn't close the panel that the first one has opened.
    /// </summary>
    private bool IsOfferedFeed(WorldObjectComponent clicked) => InfoService.GameDesign.Animal.TryGet(clicked.ZoneType, out var animal)
        && animal.FeedingArea == _initialType
        && InfoService.Stage.Animal.GetInfo(clicked.EntityId, TimeService.GetDateTimeNow()).State == ZoneAnimalInfo.AnimalState.NoFeed;

    private Key TypeOf(EntityId entity) => InfoService.Stage.ZoneType.Get(entity);

    private void StartCropFarming()
    {
        // Set before the started message goes out, so that its listeners already find the mode
        // active and the subscriptions in place.
        Active = true;
        // A position left from an earlier drag must not count as the start of the first swipe.
        _lastSwipePosition = null;
        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
        MessageHub.Subscribe<FarmingSwipeActionDragEvent>(SwipeEventReceived, this);
        MessageHub.Subscribe<FarmingSwipeActionStoppedEvent>(_ => PutToolDown(), this);
        MessageHub.Publish(new CropFarmingStateStartedEvent(_initialType));
    }

    private void StopCropFarming()
    {
        // Active is cleared first and the ended message is sent last, so listeners of that message
        // see a session that is fully closed.
        Active = false;
        ActionPointerData.Pressed = false;
        SecondPointerData.Pressed = false;
        PutToolDown();
        MarkInitialEntity(false);
        // Undoes the subscriptions made in StartCropFarming. If they stayed, the next start would
        // add a second set and handle each message twice.
        MessageHub.UnsubscribeAll(this);
        MessageHub.Publish(new CropFarmingStateEndedEvent());
    }

    /// <summary>
    /// The view data is built from the current mode and type, so the first object has to be set
    /// before the panel opens.
    /// </summary>
    private void OpenActionPanel() =>
        UiService.OpenUi(FarmingActionPanelViewType, new FarmingActionPanelView.ViewData(_mode, _initialType));

    private void CloseActionPanel() => UiService.CloseUi(FarmingActionPanelViewType);

    /// <summary>Marks the object for which the panel shows its tools.</summary>
    private void MarkInitialEntity(bool isMarked)
    {
        // The highlight is removed only while the service is active, so that a stop during
        // shutdown doesn't call a service that has already ended.
        if (isMarked)
            WorldObjectHighlightService.HighlightWorldObject(_initialEntity);
        else if (WorldObjectHighlightService.IsActive)
            WorldObjectHighlightService.RemoveHighlight(_initialEntity);
    }

    private void SetInitialEntity(EntityId entity)
    {
        // Remembered before the fields are overwritten. Going from Seeding to Harvesting publishes
        // the change, while going from Invalid to Seeding doesn't, as that is the first object of
        // a session.
        var oldMode = _mode;
        _initialEntity = entity;
        _initialType = TypeOf(entity);
        _mode = GetModeForEntity(entity);
        if (oldMode != CropFarmingMode.Invalid && oldMode != _mode)
            MessageHub.Publish(new CropFarmingStateModeChangedEvent(_mode, _initialType));
    }

    private void SetInitialTargetToInteractionTarget()
    {
        var oldType = _initialType;
        // The old mark has to go before SetInitialEntity runs, because MarkInitialEntity works on
        // _initialEntity and would otherwise look for the mark on the new object.
        MarkInitialEntity(false);
        SetInitialEntity(_interactionObject);
        MarkInitialEntity(true);
        WorldObjectSelectionService.SelectGameWorldObject(_interactionObject, alignInScreen: true);
        GetInteractable<SwipeableObject>(_interactionObject)?.TriggerWobble();
        // Covers a new type within the same mode, such as another kind of empty plot, for which
        // the panel has to offer other seeds.
        if (_mode != CropFarmingMode.Invalid && _initialType != oldType)
            MessageHub.Publish(new CropFarmingStateModeChangedEvent(_mode, _initialType));
    }

    /// <summary>
    /// The checks run from left to right. The id is tested first because the later ones look the
    /// object up by it, and the click counts as a tap, not as a swipe, for the input restrictions.
    /// </summary>
    private bool IsValidCropFarmingTarget() => _interactionObject.IsValid
        && GetInteractable<IInteractable>(_interactionObject) is { } target
        && InputRestrictionService.Allows(target, isSwipingInteraction: false)
        && GetModeForEntity(_interactionObject) != CropFarmingMode.Invalid
        && InfoService.Player.Unlocks.IsEntityUnlocked(_interactionObject);

    /// <summary>
    /// Searches the object and its children for the first active component of the kind. If there is
    /// none, the number found is logged and null returned, so callers must handle null.
    /// </summary>
    private T? GetInteractable<T>(EntityId entity)
        where T : class, IInteractable
    {
        var worldObject = GameWorldReferenceService.GetWorldReference(entity);
        var found = worldObject.SceneObject.GetAllInChildren<T>().ToList();
        if (found.Find(static interactable => interactable.Active) is { } active)
            return active;
        CrashtrackingLogService.Log(
            $"{nameof(CropFarmingState)}.GetActiveSwipeable(): Found {found.Count} 'SwipeableObject' on entity with ID: {entity}."
            + $" Returning null. World object is '{worldObject}'");
        return null;
    }

    private bool CanConvertResourceToHardCurrency() => InfoService.Player.HardCurrency.CanBeConvertedToHardCurrency(SelectedRecipe, false);

    /// <summary>
    /// Missing feed leads to the fill view for the clicked trough, while in the other modes soft
    /// currency is what is short, so the shop opens.
    /// </summary>
    private void ShowMissingResourcesScreen() => MessageHub.PublishDeferred(_mode == CropFarmingMode.Feeding
        ? new UiHudStateEvents.OpenUiCommand(AnimalFeederFillViewType, new FeedData(_interactionObject, SelectedRecipe))
        : new UiHudStateEvents.OpenUiCommand(SoftCurrencyShopViewType));

    private void ShowTextMessage()
    {
        // The text speaks of soft currency, so it is left out for feeding, where the feed itself
        // is missing.
        if (_mode != CropFarmingMode.Feeding)
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("General.NotEnoughSoftCurrency"), SpawnPositions.Center));
    }

    private void OpenMissingBuildingScreen()
    {
        // Falls back to Key.None if no building is reported. The local is shared with ShowMe, so
        // the guidance leads to the same building that the pop-up names.
        var building = InfoService.Stage.Production.GetMissingProductionBuildingFor(SelectedRecipe) ?? Key.None;
        MainHudService.OpenMissingBuildingPopUp(
            new MissingBuildingViewData
            {
                Building = building,
                Resource = SelectedRecipe,
                CallbackOnCancel = Answered,
                CallbackOnShowMe = ShowMe,
            });

        void ShowMe()
        {
            DeepLinkGuidanceService.GuideMeTo(building, null);
            Answered();
        }

        // Both callbacks end here, so the state chart can go on whichever answer the player gives.
        void Answered() => StateMachine.Trigger(_onMissingBuildingsPopUpClosed);
    }
}

public readonly record struct CropFarmingStateStartedEvent(Key ZoneType) : IMessage;

/// <summary>Published when the player has clicked another object during the mode.</summary>
public readonly record struct CropFarmingStateModeChangedEvent(CropFarmingState.CropFarmingMode Mode, Key ZoneType)
    : IMessage;

public readonly record struct CropFarmingStateEndedEvent : IMessage;
