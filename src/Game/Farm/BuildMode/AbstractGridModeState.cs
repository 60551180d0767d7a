namespace Pallmere.Game.Farm;

/// <summary>
/// The base class of the modes that put objects on the building grid. They try every place on a copy of the grid, so the simulation isn't
/// told of anything until the player confirms.
/// </summary>
public abstract partial class AbstractGridModeState : AbstractCameraControlState
{
    protected const float NotificationTextTime = 2;
    protected const float NotificationTextYOffset = 2;

    protected readonly IStateChartEvent ActionPointerDownOnTerrainEvent = StateChartFactory.CreateEvent("evActionPointerDownOnTerrain");
    protected readonly IStateChartEvent ActionPointerDownOnGridObjectEvent =
        StateChartFactory.CreateEvent("evActionPointerDownOnGridObject");
    protected readonly IStateChartEvent ExitBuildModeEvent = StateChartFactory.CreateEvent("evExitBuildMode");
    protected readonly IStateChartEvent BuildingConfirmedEvent = StateChartFactory.CreateEvent("evBuildingConfirmed");
    protected readonly IStateChartEvent BuildingAbortEvent = StateChartFactory.CreateEvent("evBuildingAborted");
    protected readonly IStateChartEvent BuildingRotateEvent = StateChartFactory.CreateEvent("evBuildingRotate");
    protected readonly IStateChartEvent BuildingRemoveEvent = StateChartFactory.CreateEvent("evBuildingRemove");
    protected readonly Dictionary<EntityId, BuildingGridView> GridViews = [];

    /// <summary>The object on which the pointer was pressed last.</summary>
    protected GridObjectComponent? InteractionObject;

    protected GridObjectComponent? SelectedObject;

    /// <summary>The area below the selected object, or null once the object was put down.</summary>
    protected ZoneGridAreaInfo? SelectedArea;

    protected PremiumButtonView? PremiumConfirmButton;
    protected ZoneGridModifier LocalGridModifier = null!;
    protected IZoneLocationLogic LocalLocationLogic = null!;
    protected bool PlaceFromRewards;
    protected bool AllowPutToInventory;

    private Template? _gridPrefab;
    private Template? _arrowPrefab;

    [Install] public IAssetService AssetService = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public IMicroVegetationService MicroVegetationService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;

    // Whether objects jump to free places. Lessons change this and the next two settings for a while.
    public static bool IsSnappingEnabled { get; set; } = true;

    /// <summary>Whether a new building can't be moved any more as soon as it has a free place.</summary>
    public static bool ShouldLockOnValidPosition { get; set; }

    /// <summary>The distance in cells over which objects jump to free places.</summary>
    public static int MaxSnappingDistance { get; set; } = 2;

    public required GridModeAssets Assets { get; init; }

    protected bool OnlyPreferredCells => GameWorldReferenceService.OnlyAllowPlacementOnPreferredGridCells;

    private Vector2 PointerPosition => Flat(ActionPointerData.ScreenPosition);

    protected void LoadAssets(IStateChartDoActivity activity)
    {
        if (_arrowPrefab == null)
            AssetService.LoadAssetReference<Template>(Assets.ArrowPrefab, arrow => _arrowPrefab = arrow, activity.Split());
        if (_gridPrefab == null)
            AssetService.LoadAssetReference<Template>(Assets.GridPrefabReference, grid => _gridPrefab = grid, activity.Split());
        activity.Complete();
    }

    protected void StartBuildMode()
    {
        (LocalLocationLogic, LocalGridModifier) = InfoService.Stage.Location.CreateReadOnlyGridModifier();
        MoveCameraIntoBounds();
        MessageHub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.BuildMode));
        ShowForBuilding(true);
        _arrows = new SelectionArrows(_arrowPrefab!);

        var stage = InfoService.Player.Stage.CurrentStage;
        GridViews[stage] = _gridPrefab!.Instantiate(GameWorldReferenceService.InteractableRoot.SceneObject).Get<BuildingGridView>()!;
        UpdateGridView(stage);

        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
        MessageHub.Subscribe<ExitBuildModeEvent>(_ => StateMachine.Trigger(ExitBuildModeEvent), this);
        MessageHub.Publish(new BuildModeActivatedEvent());
    }

    protected void ExitBuildMode()
    {
        LocalGridModifier.InvalidateCache();
        DestroyBuildingGrids();
        _arrows?.Destroy();
        InteractionObject = null;
        SelectedObject = null;
        ForgetPointers();
        ShowForBuilding(false);
        MessageHub.Publish(new SwitchToDefaultCameraEvent());
        MessageHub.UnsubscribeAll(this);
        MessageHub.Publish(new BuildModeDeactivatedEvent());
    }

    protected override void HandleActionPointerDown(PointerEvent pointerEvent)
    {
        var isOnTerrain = HandleClickOnTerrain();
        if (GetMouseOverGridObject(PointerPosition, SelectedObject) is { } movable
            && InputRestrictionService.Allows(movable, isSwipingInteraction: false)
            && (movable == SelectedObject || AreaOf(movable) != null))
        {
            InteractionObject = movable;
            StateMachine.Trigger(ActionPointerDownOnGridObjectEvent);
        }
        else if (isOnTerrain && !InputRestrictionService.IsPlayerMovementDisabled())
        {
            StateMachine.Trigger(ActionPointerDownOnTerrainEvent);
        }
    }

    protected bool IsInteractingWithSelectedObject() => InteractionObject == SelectedObject;

    protected bool IsSelectedAreaValid() => ZoneGridModifier.IsValidTargetArea(SelectedArea!, GridOf(SelectedArea!), OnlyPreferredCells);

    protected GridData GridOf(ZoneGridAreaInfo area) => LocalGridModifier.GetGrid(area.StageId);

    /// <summary>Returns the area on which the object stands in the copy of the grid.</summary>
    protected ZoneGridAreaInfo? AreaOf(GridObjectComponent subject) => subject.EntityId.IsValid
        ? LocalGridModifier.GetAreaForWorldObject(subject.EntityId, InfoService.Stage.Location.GetStageId(subject.EntityId))
        : null;

    protected void UpdateGridView(EntityId gridId) => GridViews[gridId].SetupGridView(LocalGridModifier.GetGrid(gridId));

    protected void OpenConfirmationPanel()
    {
        UpdateConfirmationPanel();
        MessageHub.Subscribe<BuildConfirmPanelTickEvent>(OnBuildConfirmPanelConfirmed, this);
        MessageHub.Subscribe<BuildConfirmPanelRotateEvent>(OnBuildConfirmPanelRotate, this);
        MessageHub.Subscribe<BuildConfirmPanelRemoveEvent>(OnBuildConfirmPanelRemove, this);
        MessageHub.Subscribe<BuildConfirmPanelCancelEvent>(OnBuildConfirmPanelCancel, this);
    }

    protected void CloseConfirmationPanel()
    {
        UiService.CloseUi(Assets.ConfirmationPanelViewType);
        MessageHub.Unsubscribe<BuildConfirmPanelTickEvent>(OnBuildConfirmPanelConfirmed, this);
        MessageHub.Unsubscribe<BuildConfirmPanelRotateEvent>(OnBuildConfirmPanelRotate, this);
        MessageHub.Unsubscribe<BuildConfirmPanelRemoveEvent>(OnBuildConfirmPanelRemove, this);
        MessageHub.Unsubscribe<BuildConfirmPanelCancelEvent>(OnBuildConfirmPanelCancel, this);
    }

    protected void UpdateConfirmationPanel()
    {
        var data = default(ConfirmPanelInitialData) with { PlaceAsReward = PlaceFromRewards };
        if (SelectedObject is { } subject && SelectedArea is { } area)
        {
            data = data with
            {
                Id = subject.EntityId,
                ItemType = area.Config.ZoneType,
                FootprintConfig = area.Config,
                ValidPosition = IsSelectedAreaValid(),
                ShowText = subject.EntityId.IsInvalid,
                AllowRemove = AllowPutToInventory && !ZoneKeyLookUp.HasArchetypeType(subject.ZoneType, ZoneArchetype.ImpostorTreasure),
            };
        }

        UiService.OpenUi(Assets.ConfirmationPanelViewType, data);
    }

    private bool HandleClickOnTerrain()
    {
        PreparePotentialCameraDrag();
        return RayCast(PointerPosition, RayCastService.TerrainLayerMask);
    }

    private void ShowForBuilding(bool isBuilding)
    {
        GameWorldReferenceService.GameCamera?.LookSteeply(isBuilding);
        NavMeshBuilderService.SetNavMeshUpdatingEnabled(!isBuilding);
        MicroVegetationService.SetMicroVegetationVisible(!isBuilding);
        WeatherEffectsService.SetParticleSystemVisibility(!isBuilding);
    }

    private void DestroyBuildingGrids()
    {
        foreach (var view in GridViews.Values)
            view.SceneObject.Destroy();
        GridViews.Clear();
    }

    private void OnBuildConfirmPanelConfirmed(BuildConfirmPanelTickEvent message)
    {
        PremiumConfirmButton = message.PremiumButton;
        StateMachine.Trigger(BuildingConfirmedEvent);
    }

    private void OnBuildConfirmPanelCancel(BuildConfirmPanelCancelEvent message) => StateMachine.Trigger(BuildingAbortEvent);

    private void OnBuildConfirmPanelRotate(BuildConfirmPanelRotateEvent message) => StateMachine.Trigger(BuildingRotateEvent);

    private void OnBuildConfirmPanelRemove(BuildConfirmPanelRemoveEvent message) => StateMachine.Trigger(BuildingRemoveEvent);
}
