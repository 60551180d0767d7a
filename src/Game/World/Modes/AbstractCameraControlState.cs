namespace Pallmere.Game.World;

/// <summary>
/// The base class of all modes in which the player interacts with the 3D world. It turns two pointers into chart events and lets the player
/// drag, zoom and push the camera. Concrete modes create the chart.
/// </summary>
public abstract partial class AbstractCameraControlState : GameState
{
    protected readonly IStateChartEvent ActionPointerDragEvent = StateChartFactory.CreateEvent("evActionPointerDrag");
    protected readonly IStateChartEvent ActionPointerUpEvent = StateChartFactory.CreateEvent("evActionPointerUp");
    protected readonly IStateChartEvent ActionPointerPressEvent = StateChartFactory.CreateEvent("evActionPointerPress");
    protected readonly IStateChartEvent SecondPointerDownEvent = StateChartFactory.CreateEvent("evSecondPointerDown");
    protected readonly IStateChartEvent SecondPointerDragEvent = StateChartFactory.CreateEvent("evSecondPointerDrag");
    protected readonly IStateChartEvent SecondPointerUpEvent = StateChartFactory.CreateEvent("evSecondPointerUp");

    protected PointerEvent.PointerData ActionPointerData;
    protected PointerEvent.PointerData SecondPointerData;

    private bool _dragActive;
    private float _timeToNextPress;

    [Install] public IInfoService InfoService = null!;
    [Install] public IWorldObjectHighlightService WorldObjectHighlightService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public IGameStateMachine StateMachine = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The distance in inches that the pointer must move before a drag begins.</summary>
    public float MinDragDistance { get; init; } = 0.1f;

    /// <summary>The seconds until a held pointer counts as pressed again, and the seconds between further repetitions.</summary>
    public float PressDelay { get; init; } = 0.25f;

    /// <inheritdoc cref="PressDelay"/>
    public float PressInterval { get; init; } = 0.15f;

    private protected GameCamera GameCamera => GameWorldReferenceService.GameCamera!;

    /// <summary>Handles a press. The pointer's data have already been stored.</summary>
    protected abstract void HandleActionPointerDown(PointerEvent pointerEvent);

    /// <summary>
    /// Handles an event of any pointer. The first finger acts, the second one is only used for zooming, and others are ignored.
    /// </summary>
    protected void PointerEventReceived(PointerEvent pointerEvent)
    {
        if (BelongsTo(ActionPointerData, pointerEvent))
            ActionPointerEventReceived(pointerEvent);
        else if (BelongsTo(SecondPointerData, pointerEvent))
            SecondPointerEventReceived(pointerEvent);
    }

    protected void ActionPointerEventReceived(PointerEvent pointerEvent)
    {
        ActionPointerData = pointerEvent.Data;
        switch (pointerEvent.Type)
        {
            case PointerEvent.EventType.Up:
                StateMachine.Trigger(ActionPointerUpEvent);
                break;
            case PointerEvent.EventType.Move when _dragActive || HasMovedFarEnough():
                _dragActive = true;
                StateMachine.Trigger(ActionPointerDragEvent);
                break;
            case PointerEvent.EventType.Down:
                _dragActive = false;
                _timeToNextPress = PressDelay;
                HandleActionPointerDown(pointerEvent);
                break;
        }
    }

    /// <summary>Handles the second pointer. Only a finger counts, not the right mouse button.</summary>
    protected void SecondPointerEventReceived(PointerEvent pointerEvent)
    {
        if (!InputQueue.HasTouch)
            return;
        SecondPointerData = pointerEvent.Data;
        switch (pointerEvent.Type)
        {
            case PointerEvent.EventType.Up:
                StateMachine.Trigger(SecondPointerUpEvent);
                break;
            case PointerEvent.EventType.Move:
                StateMachine.Trigger(SecondPointerDragEvent);
                break;
            case PointerEvent.EventType.Down:
                _dragActive = true;
                StateMachine.Trigger(SecondPointerDownEvent);
                break;
        }
    }

    /// <summary>Makes the remaining finger the acting one when the other is lifted.</summary>
    protected void AssignSecondPointerAsActionPointer()
    {
        (ActionPointerData, SecondPointerData) = (SecondPointerData, ActionPointerData);
        ActionPointerData.StartScreenPosition = ActionPointerData.ScreenPosition;
        _dragActive = false;
        _timeToNextPress = PressDelay;
    }

    protected bool IsActionPointerPressed() => ActionPointerData.Pressed;

    /// <summary>Forgets both pointers, because a mode that ends isn't told when they are released.</summary>
    protected void ForgetPointers()
    {
        ActionPointerData.Pressed = false;
        SecondPointerData.Pressed = false;
    }

    protected void SubscribeToPointerPress() => TickProvider.Subscribe(UpdatePointerPress, SubscriptionOrigin.Zone);

    protected void UnsubscribeFromPointerPress() => TickProvider.Unsubscribe(UpdatePointerPress);

    protected void UpdatePointerPress(float delta)
    {
        if (!ActionPointerData.Pressed)
            return;
        _timeToNextPress -= delta;
        if (_timeToNextPress > 0)
            return;
        _timeToNextPress += PressInterval;
        StateMachine.Trigger(ActionPointerPressEvent);
    }

    private protected static Vector2 Flat(Vector3 screenPosition) => new(screenPosition.X, screenPosition.Y);

    private static bool BelongsTo(in PointerEvent.PointerData role, PointerEvent pointerEvent) =>
        pointerEvent.Data.PointerId == role.PointerId || !role.Pressed && pointerEvent.Type == PointerEvent.EventType.Down;

    private bool HasMovedFarEnough() =>
        Vector3.Distance(ActionPointerData.StartScreenPosition, ActionPointerData.ScreenPosition) >= MinDragDistance * Window.DotsPerInch;
}
