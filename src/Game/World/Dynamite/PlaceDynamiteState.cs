/*
 * Runs the mode from loading the stick to lighting it. LoadDynamite picks a start and loads the
 * preview, StartPlaceMode subscribes to the input and the panel, and ExitPlaceMode undoes that.
 * The stick is moved through PutAt, which snaps it to a cell and stores that cell in _cell. When a
 * pointer move changes the cell, UpdateAfterDynamiteMovement refreshes the highlight, the panel
 * and _isValid, on which confirming depends.
 */
namespace Pallmere.Game.World;

/// <summary>The mode in which the player moves a stick of dynamite over the stage, sees what it would reach, and lights it.</summary>
public sealed partial class PlaceDynamiteState : AbstractCameraControlState
{
    private const Key DynamiteType = Key.DynamiteRegular;
    private const float NotificationTextTime = 2;
    private const float NotificationTextYOffset = 2;

    /// <summary>The greatest distance, in world units, from the middle of the view to a rock at which the stick is offered.</summary>
    private const float RockDistance = 10;

    private readonly PlacementPreview _preview = new();
    private Template? _arrowPrefab;
    /// <summary>
    /// The cell under the stick, written only by PutAt. The highlight, the validity and the final
    /// action are based on it, not on the transform.
    /// </summary>
    private Cell _cell;

    /// <summary>Whether the explosion would clear anything. If not, the stick would be wasted.</summary>
    private bool _isValid;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    public required UiViewType ConfirmationPanelViewType { get; init; }

    public required AssetReference ArrowPrefabReference { get; init; }

    public required ExplosionEffectConfig ExplosionEffectConfig { get; init; }

    /// <summary>
    /// Created on first use and then kept, so that showing and hiding go through the same instance.
    /// </summary>
    private BlastRange Range => field ??= new BlastRange(InfoService, WorldObjectHighlightService);

    private EntityId Stage => InfoService.Player.Stage.CurrentStage;

    /// <summary>
    /// To be read only once the preview has loaded, because the subject can be null before that.
    /// </summary>
    private WorldObjectComponent Dynamite => _preview.Subject!;

    private Vector2 PointerPosition => Flat(ActionPointerData.ScreenPosition);

    protected override void HandleActionPointerDown(PointerEvent pointerEvent)
    {
        // Only the first entries of the buffer, as many as the returned count, belong to this ray
        // cast, hence the Take below. The stick takes precedence over the terrain, and a press on
        // it counts even while player movement is disabled.
        var hits = RayCastService.RayCast(PointerPosition, RayCastService.ClickableLayerMask, RaycastHits);
        if (RaycastHits.Take(hits).Any(hit => hit.Collider?.SceneObject.GetInParents<WorldObjectComponent>() == Dynamite))
            StateMachine.Trigger(_downOnDynamiteEvent);
        else if (RayCast(PointerPosition, RayCastService.TerrainLayerMask) && !InputRestrictionService.IsPlayerMovementDisabled())
            StateMachine.Trigger(_downOnTerrainEvent);
    }

    private void LoadDynamite(IStateChartDoActivity activity)
    {
        // The arrow stays in its field, so a later load in the same state object skips this step.
        if (_arrowPrefab == null)
            AssetService.LoadAssetReference<Template>(ArrowPrefabReference, arrow => _arrowPrefab = arrow, activity.Split());
        // If the ray through the middle of the window misses the stage plane, the origin is used
        // instead.
        var middle = RayCastStagePlane(Window.Size / 2, Stage) ? RayCastHit.Point : Vector3.Zero;
        // A player who drags the stick chooses the place.
        var start = InputQueue.IsAnyHeld ? middle : FindGuidedPlace() ?? FindRockNear(middle) ?? middle;
        _preview.Load(AssetService, GameWorldReferenceService, DynamiteType, activity, _ =>
        {
            // The start was chosen before loading, but the stick can only be put there now that it
            // exists. The camera then looks at the snapped position, which can differ from the
            // start.
            PutAt(start);
            LookAt(Dynamite.Transform.Position);
        });
    }

    /// <summary>Returns the place of the rock to which the player is guided.</summary>
    private Vector3? FindGuidedPlace() =>
        GuidanceService.CurrentGuidance is { Response: GuidanceResponse.FoundInDynamite, TargetLocations: [var rock, ..] }
        && GuidedPlace.TryFind(InfoService, rock.EntityId, out var place)
            ? place.Position
            : null;

    /// <summary>Returns the place of the nearest rock in view, because the stick would be wasted on grass.</summary>
    private Vector3? FindRockNear(Vector3 middle)
    {
        var loot = InfoService.GameDesign.CollectableLoot;
        // Collectables whose loot includes stones count as rocks, and one at exactly RockDistance
        // is left out. The cast to a nullable vector makes an empty search return null; a plain
        // vector would give the origin, which would pass for a real place.
        return InfoService.Stage.EntityQuery.GetAll(Has.LocationState, Stage, ZoneArchetype.Collectable)
            .Where(obstacle => Array.Exists(
                loot.Get(InfoService.Stage.ZoneType.Get(obstacle)).Loot, static found => found.Resource == Key.Stones))
            .Select(rock => InfoService.Stage.Location.GetWorldPositionFromEntity(rock).ToVector3())
            .Where(rock => Vector3.Distance(rock, middle) < RockDistance)
            .OrderBy(rock => Vector3.Distance(rock, middle))
            .Select(static rock => (Vector3?)rock)
            .FirstOrDefault();
    }

    private void StartPlaceMode()
    {
        Dynamite.SceneObject.GetInChildren<LayerChangeComponent>()?.Enabled = true;
        ShowForPlacing(true);
        // The subscriptions name this object as their owner, so that ExitPlaceMode can drop them
        // together with UnsubscribeAll.
        MessageHub.Subscribe<BuildConfirmPanelTickEvent>(_ => OnPlacementConfirmed(), this);
        MessageHub.Subscribe<BuildConfirmPanelCancelEvent>(_ => StateMachine.Trigger(_buildingAbortEvent), this);
        // The start cell was set without an update, so the first highlight, validity and panel
        // come from this call.
        UpdateAfterDynamiteMovement();
        new SelectionArrows(_arrowPrefab!).Show(Dynamite.SceneObject, Dynamite.FootprintSize);
        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
    }

    private void ExitPlaceMode()
    {
        ShowForPlacing(false);
        UiService.CloseUi(ConfirmationPanelViewType);
        Range.Hide();
        ForgetPointers();
        MessageHub.UnsubscribeAll(this);
    }

    private void ShowForPlacing(bool isPlacing)
    {
        GameWorldReferenceService.GameCamera?.ActiveBuildingHighlightCamera(isPlacing);
        NavMeshBuilderService.SetNavMeshUpdatingEnabled(!isPlacing);
        WeatherEffectsService.SetParticleSystemVisibility(!isPlacing);
    }

    private void MoveGridObjectToActionPointer()
    {
        // A tap moves the stick only while no input restriction is active.
        if (!InputRestrictionService.HasActiveInputRestrictions())
            FollowPointer();
    }

    private void UpdateDragGridObject()
    {
        UpdateMoveModeDirection(ActionPointerData.ScreenPosition);
        FollowPointer();
    }

    private void FollowPointer()
    {
        // While the pointer is off the stage plane, the stick stays at its last cell.
        if (!RayCastStagePlane(PointerPosition, Stage))
            return;
        var before = _cell;
        PutAt(RayCastHit.Point);
        // Movement within a cell changes nothing, so the range search and the panel update are run
        // only when the cell changes.
        if (!_cell.Equals(before))
            UpdateAfterDynamiteMovement();
    }

    private void PutAt(Vector3 place)
    {
        var location = InfoService.Stage.Location;
        // Clamping keeps the cell on the stage, and FindGroundNear may then swap a covered cell
        // for an unveiled one nearby.
        _cell = FindGroundNear(location.GetCellFromWorldPosition(Stage, place.X, place.Z, clamp: true));
        Dynamite.Transform.Set(location.GetWorldPositionFromCell(Stage, _cell.X, _cell.Y).ToVector3(), Quaternion.Identity);
    }

    /// <summary>
    /// The ground under a rock at the edge of the fog is still covered. The stick is then placed beside the rock, close enough to reach it.
    /// </summary>
    private Cell FindGroundNear(Cell wanted)
    {
        var design = InfoService.GameDesign;
        var unveiled = InfoService.Stage.UnveilInfo;
        if (unveiled.IsCellUnveiled(Stage, wanted))
            return wanted;
        var radius = design.Dynamite.Get(DynamiteType).Radius;
        var stage = design.StageConfigs.Get(Stage);
        // With a radius of 4 the offsets run from -3 to 3. The offset (2, 3) gives 13, which is
        // below 16, and is kept; (3, 3) gives 18 and is dropped. The radius must be at least 1,
        // because Range throws on a negative count.
        var reach = Enumerable.Range(1 - radius, 2 * radius - 1).ToList();
        var around = from x in reach
                     from y in reach
                     where x * x + y * y < radius * radius
                     orderby x * x + y * y
                     select wanted.ApplyOffset(x, y);
        // The cells are sorted by distance, so First returns the nearest unveiled one on the
        // stage. If there is none, the covered cell itself is returned, and
        // UpdateAfterDynamiteMovement marks it as invalid.
        return around.Where(cell => cell.X >= 0 && cell.X < stage.Width && cell.Y >= 0 && cell.Y < stage.Height)
            .Where(cell => unveiled.IsCellUnveiled(Stage, cell)).DefaultIfEmpty(wanted).First();
    }

    /// <summary>A player who has dragged the stick out of its button is still holding it.</summary>
    private void CarryFromButton(float seconds)
    {
        // FollowPointer reads ActionPointerData, so the position from the input queue is copied
        // there on each tick while the stick is carried.
        ActionPointerData.ScreenPosition = new Vector3(InputQueue.PointerPosition, 0);
        if (InputQueue.IsAnyHeld)
            FollowPointer();
        else
            StateMachine.Trigger(ActionPointerUpEvent);
    }

    private void UpdateAfterDynamiteMovement()
    {
        var canGoOff = InfoService.Stage.UnveilInfo.IsCellUnveiled(Stage, _cell);
        if (!canGoOff)
            Range.ShowNothing();
        // On a covered cell the short circuit skips Show, which would otherwise replace the empty
        // highlight with the objects in range.
        _isValid = canGoOff && Range.Show(_cell, DynamiteType);
        UiService.OpenUi(
            ConfirmationPanelViewType, default(ConfirmPanelInitialData) with { ItemType = DynamiteType, ValidPosition = _isValid });
    }

    private void OnPlacementConfirmed()
    {
        // At an invalid place the mode goes on: a notice appears above the stick, and the player
        // can move it and confirm again.
        if (_isValid)
        {
            StateMachine.Trigger(_buildingConfirmedEvent);
            return;
        }

        MessageHub.Publish(new ShowNotificationTextEvent(
            Loca.GetText("ui.buildMode.invalidDynamiteSpace"), SpawnPositions.WorldSpacePosition,
            Dynamite.Transform.Position + new Vector3(0, NotificationTextYOffset, 0), DiscardDuplicates: true,
            FloatingTime: NotificationTextTime));
    }

    private void Explode()
    {
        var radius = InfoService.GameDesign.Dynamite.Get(DynamiteType).Radius;
        EffectUtils.PlayExplosionEffect(
            Dynamite.Transform.Position, radius, ExplosionEffectConfig, MessageHub, GameWorldReferenceService, AudioService);
        // The effect above is only for show. This action announces the explosion, with the cell as
        // its place.
        MessageHub.Publish(new ZoneDynamiteAction { DynamiteType = DynamiteType, StageId = Stage, Cell = _cell });
    }
}
