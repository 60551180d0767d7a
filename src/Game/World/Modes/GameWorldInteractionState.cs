/*
 * Carries out what the player does in the normal mode: clicking objects, walking, asking about fog
 * and opening side panels. While the mode runs, pointer messages go to the base class, which
 * stores the pointer's data and calls HandleActionPointerDown. That method only chooses a chart
 * event; the chart later calls ClickOnObjectOrTerrain if the press ends as a click. Ray casts
 * share one buffer and one last hit, so a result must be read before the next cast replaces it.
 * StartWalkAround and StopWalkAround frame all this and must be called in pairs.
 */
namespace Pallmere.Game.World;

/// <summary>
/// Sent at most once per second of real time, and only if the character's position has changed
/// since the last message.
/// </summary>
public readonly record struct CharacterPositionUpdateEvent(Vector3 Position) : IMessage;

/// <summary>
/// The normal mode. The player looks around, clicks objects to use them, clicks the ground to walk there, and clicks fog to find the way
/// past it.
/// </summary>
public partial class GameWorldInteractionState : AbstractCameraControlState
{
    private const float TeleportDistance = 15;
    private const float TeleportTargetDistance = 5;

    private readonly IStateChartEvent _actionPointerDownEvent = StateChartFactory.CreateEvent("evActionPointerDown");
    private readonly IStateChartEvent _actionPointerDownOnGridObjectEvent =
        StateChartFactory.CreateEvent("evActionPointerDownOnGridObject");

    /// <summary>
    /// Kept when the mode ends, so a character that hasn't moved in the meantime isn't reported
    /// again on return.
    /// </summary>
    private Vector3 _lastPlayerPosition;
    /// <summary>
    /// Set by a press on a movable object, just before the chart is told. It is null until the
    /// first such press, so only the states that follow that event may read it.
    /// </summary>
    private GridObjectComponent _mouseOverGridObject = null!;
    /// <summary>
    /// Off at first. A change affects the next press, not one that is already being held.
    /// </summary>
    private bool _moveModeLongPressEnabled;

    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public INotificationService NotificationService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;

    /// <summary>The character doesn't walk to a click that is closer than this.</summary>
    public float MinMovementDistance { get; init; } = 0.3f;

    /// <summary>The seconds that an object must be held before it begins to lift.</summary>
    public float LiftBuildingDelay { get; init; } = 0.2f;

    /// <summary>
    /// The seconds that the lift itself takes, counted after LiftBuildingDelay. Only then is the
    /// move mode requested.
    /// </summary>
    public float LiftBuildingPickUpDuration { get; init; } = 0.75f;

    /// <summary>The mask of the layers that the camera only shows in this mode.</summary>
    public uint WorldSpriteLayer { get; init; }

    /// <summary>The side panels that open over the world without ending the mode.</summary>
    public List<UiViewType> ViewTypes { get; init; } = [];

    /// <summary>The panels that are opened from another panel, with the panel to return to.</summary>
    public Dictionary<UiViewType, UiViewType> Origins { get; init; } = [];

    /// <summary>
    /// The one side panel that is open, or null. OpenPanel and ClosePanel keep it in step with the
    /// UI service.
    /// </summary>
    protected UiViewType? OpenedPanel { get; private set; }

    private Vector2 PointerPosition => Flat(ActionPointerData.ScreenPosition);

    public void EnableMoveModeOnLongPress() => _moveModeLongPressEnabled = true;

    public void DisableMoveModeOnLongPress() => _moveModeLongPressEnabled = false;

    /// <summary>Closes the loading screen, unless a cinematic does so itself.</summary>
    public void CloseLoadingScreen() => TickProvider.TriggerDelayed(() =>
    {
        // Checked inside the delayed call, so a cinematic that starts in the meantime is also
        // respected.
        if (!CinematicService.IsCinematicPlaying())
            LoadingScreenService.CloseLoadingScreen();
    });

    protected override void HandleActionPointerDown(PointerEvent pointerEvent)
    {
        // The order matters: the search for a movable object stores its hit, whose distance is
        // then compared with that of the nearest clickable. If any condition fails, the press is
        // treated as an ordinary one, which can still click the object on release.
        if (_moveModeLongPressEnabled && InfoService.Player.Unlocks.IsFeatureUnlocked(Key.MoveModeFeature)
            && GetMouseOverGridObject(PointerPosition, null) is { } movable && !LiesBehindClickable(movable, RayCastHit.Distance)
            && InputRestrictionService.Allows(movable, isSwipingInteraction: false))
        {
            // Must be stored before the event is triggered, because the chart uses it for the
            // overlay and the move request.
            _mouseOverGridObject = movable;
            StateMachine.Trigger(_actionPointerDownOnGridObjectEvent);
        }
        else
        {
            StateMachine.Trigger(_actionPointerDownEvent);
        }
    }

    /// <summary>
    /// Returns whether something clickable is in front of the object. A press is then meant for that, however long it takes.
    /// </summary>
    private bool LiesBehindClickable(GridObjectComponent movable, float distance) =>
        GetMouseOverClickable(PointerPosition, out var nearest) is { } clickable
        && clickable.EntityId != movable.EntityId && nearest < distance;

    private void ClickOnObjectOrTerrain()
    {
        // The search uses the pointer's position at release. A clickable that is hit takes the
        // click even if it is refused, so the character doesn't walk to the ground behind it.
        if (GetMouseOverClickable(PointerPosition, out _) is not { } clickable)
        {
            HandleClickOnTerrain();
        }
        else if (InputRestrictionService.Allows(clickable, isSwipingInteraction: false))
        {
            clickable.OnPointerClick();
        }
        else
        {
            InputRestrictionService.Refuse();
        }
    }

    /// <summary>
    /// Only the part of the buffer that this cast has filled is searched. Entries beyond the count
    /// can still hold hits of an earlier, larger result.
    /// </summary>
    private ClickableObject? GetMouseOverClickable(Vector2 screenPosition, out float distance) => ClickableObject.FindNearest(
        RaycastHits.AsSpan(0, RayCastService.RayCast(screenPosition, RayCastService.ClickableLayerMask, RaycastHits)), out distance);

    private void HandleClickOnTerrain()
    {
        // Walking and asking about fog are restricted separately. The click is refused here only
        // if neither is allowed, as it isn't known yet whether it hits fog.
        var mayWalk = !InputRestrictionService.IsPlayerMovementDisabled();
        var mayAskFog = !InputRestrictionService.IsFogInteractionDisabled();
        if (!(mayWalk || mayAskFog))
            InputRestrictionService.Refuse();
        if (!(mayWalk || mayAskFog) || !RayCast(PointerPosition, RayCastService.TerrainLayerMask))
            return;
        var stage = InfoService.Player.Stage.CurrentStage;
        var point = RayCastHit.Point;
        WorldObjectSelectionService.DeselectGameWorldObject();
        // Without clamping, a point outside the grid isn't moved to a cell at the edge. The
        // message below is sent before the check, so its receivers must expect an invalid cell.
        var cell = InfoService.Stage.Location.GetCellFromWorldPosition(stage, point.X, point.Z, clamp: false);
        MessageHub.Publish(new ClickedOnGameWorldEvent(point, cell));
        if (cell == Cell.Invalid)
            return;
        // Fog decides what the click means: the character is only sent to unveiled cells, and a
        // click on a veiled one can only ask for guidance.
        if (!InfoService.Stage.UnveilInfo.IsCellUnveiled(stage, cell))
        {
            if (mayAskFog)
                StartUnveilGuidance(stage, cell);
        }
        else if (mayWalk && GameWorldReferenceService.PlayerCharacter is { } character
            && Vector3.Distance(character.Transform.Position, point) > MinMovementDistance)
        {
            // Reached only beyond the minimum distance. With the default of 0.3, a click 0.2 away
            // from the character still deselects and sends the message but starts no walk.
            StartMoveToPositionCommand(point);
        }
    }

    /// <summary>Starts a walk. The queue accepts the next interaction while the character is still walking.</summary>
    private void StartMoveToPositionCommand(Vector3 target) => InteractionQueueService.ScheduleInteraction(agent =>
    {
        agent.MoveToPosition(target, true, 1, TeleportDistance, TeleportTargetDistance);
        InteractionQueueService.NotifyInteractionComplete(agent);
    }, null, true);

    /// <summary>
    /// The stage and cell are those of the click, but the group is looked up when the delayed call
    /// runs.
    /// </summary>
    private void StartUnveilGuidance(EntityId stage, Cell cell) => TickProvider.TriggerDelayed(
        () => DeepLinkGuidanceService.GuideMeToClearUnveilGroup(InfoService.Stage.UnveilInfo.GetUnveilGroup(stage, cell), cell));

    private void StartWalkAround()
    {
        MoveCameraIntoBounds();
        MessageHub.Publish(new SwitchToDefaultCameraEvent());
        // Each subscription here has its counterpart in StopWalkAround, with the same handler and,
        // for the tick, the same trigger type.
        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
        TickProvider.Subscribe(SendUpdatePlayerPosition, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    private void StopWalkAround()
    {
        // If finger 3 still counted as pressed when the mode starts again, a new finger 5 would
        // become the second pointer and couldn't click anything.
        ForgetPointers();
        MessageHub.Unsubscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Unsubscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
        TickProvider.Unsubscribe(SendUpdatePlayerPosition, TriggerType.OncePerSecondRealTime);
    }

    private void SendUpdatePlayerPosition(float delta)
    {
        // Does nothing while there is no character.
        if (GameWorldReferenceService.PlayerCharacter?.Transform.Position is not { } position || position == _lastPlayerPosition)
            return;
        MessageHub.Publish(new CharacterPositionUpdateEvent(position));
        _lastPlayerPosition = position;
    }

    private void OpenPanel(UiHudStateEvents.OpenUiCommand command)
    {
        // A request for the panel that is already open is ignored along with its data. Types that
        // aren't listed are left to others.
        if (command.ViewType == OpenedPanel || !ViewTypes.Contains(command.ViewType))
            return;
        // Closes the old panel directly and not by a command, so the old panel's origin doesn't
        // open in between.
        ClosePanel();
        OpenedPanel = command.ViewType;
        UiService.OpenUi(command.ViewType, command.Data);
    }

    private bool CanClosePanel(UiHudStateEvents.CloseUiCommand command) => OpenedPanel != null && command.ViewType == OpenedPanel;

    private void ClosePanel()
    {
        // The property is cleared before the service is called, so a call that comes back here
        // during closing finds no panel and doesn't close it twice.
        var panel = OpenedPanel;
        OpenedPanel = null;
        if (panel != null)
            UiService.CloseUi(panel);
    }

    private void DispatchCloseEvent()
    {
        // Sent as a command, so the panel's origin is opened just as when the player closes it: a
        // press on the world leads from panel B back to A, and the next press closes A. If the
        // panel has gone before the command arrives, CanClosePanel rejects it.
        if (OpenedPanel != null)
            MessageHub.PublishDeferred(new UiHudStateEvents.CloseUiCommand(OpenedPanel));
    }
}
