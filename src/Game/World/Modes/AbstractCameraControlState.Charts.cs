/*
 * Builds the charts for the camera gestures: dragging with one finger, zooming with two, and
 * carrying an object. The Add methods put one state into the caller's chart and wire where it
 * leads, while the Setup methods fill a nested chart that runs from its initial state to its final
 * one. Reaching the final state completes the surrounding state, whose transition without an event
 * is then taken. Dragging and carrying both contain the zoom, so a second finger can come and go
 * within one gesture. The charts only react to events that the pointer handlers trigger, after
 * those have stored the pointer's data.
 */
namespace Pallmere.Game.World;

/// <summary>This part holds the charts that the modes nest into their own states.</summary>
public abstract partial class AbstractCameraControlState
{
    /// <summary>
    /// Ends a running drag from outside the pointer input. The chart and the trigger must use this
    /// same instance.
    /// </summary>
    private readonly IStateChartEvent _stopCameraDragging = StateChartFactory.CreateEvent("StopCameraDragging");

    /// <summary>Adds the state in which no pointer is down. The camera glides on and reacts to the keys.</summary>
    protected IStateChartStateEditor AddAwaitInput(IStateChartEditor editor)
    {
        // The state gets no transitions here, so the caller must add the ones that lead out of it.
        var awaitInput = editor.State("AwaitInput");
        awaitInput.Entry(ActivateCameraForces);
        awaitInput.Exit(DeactivateCameraForces);
        return awaitInput;
    }

    protected IStateChartStateEditor AddDragCamera(IStateChartEditor editor, IStateChartVertexEditor released)
    {
        // The nested chart decides when the drag is over. It can finish at once if dragging is
        // disabled, and the camera then goes straight on to the released state.
        var drag = editor.State("DragCamera");
        drag.Nest(SetupDragCameraState);
        drag.Transition().Target(released);
        return drag;
    }

    /// <summary>Adds the state for zooming with two fingers. The next state depends on whether a finger is still down.</summary>
    protected IStateChartStateEditor AddPinchToZoom(
        IStateChartEditor editor, IStateChartVertexEditor pressed, IStateChartVertexEditor released)
    {
        var pinch = editor.State("PinchToZoom");
        // Asked only after the nested zoom has finished, when the stored pointer data tell whether
        // the acting finger is still down.
        var isPressed = editor.Choice("ActionPointerPressedChoice");
        pinch.Entry(StartPinchToZoom);
        pinch.Nest(SetupPinchToZoomState);
        pinch.Exit(StopPinchToZoom);
        pinch.Transition().Target(isPressed);
        isPressed.Transition().Condition(IsActionPointerPressed).Target(pressed);
        isPressed.Transition().ElseCondition().Target(released);
        return pinch;
    }

    /// <summary>Adds the states in which the player carries something, which pushes the camera at the edges of the window.</summary>
    protected void SetupDragObjectState(IStateChartEditor editor, StateChartEffectDelegate follow)
    {
        var drag = editor.State("DragGridObject");
        var zoomAllowed = editor.Choice("CameraZoomAllowed");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(drag);
        drag.Entry(ActivateMoveModeCamera);
        drag.Exit(DeactivateMoveModeCamera);
        drag.Event(ActionPointerDragEvent).Effect(follow);
        drag.Event(SecondPointerDownEvent).Target(zoomAllowed);
        drag.Event(ActionPointerUpEvent).Target(final);
        // With zooming disabled, a second finger leads back to the carrying state. That state has
        // been left by then, so its exit and entry actions run and the move mode camera is
        // switched off and on again.
        zoomAllowed.Transition().Condition(() => InputRestrictionService.IsCameraZoomDisabled()).Target(drag);
        zoomAllowed.Transition().ElseCondition().Target(AddPinchToZoom(editor, drag, final));
    }

    protected void SetupDragCameraState(IStateChartEditor editor)
    {
        // The choice comes first, so the drag state and its entry actions are never reached while
        // dragging is disabled.
        var initial = editor.Initial("Initial");
        var scrollAllowed = editor.Choice("CameraScrollAllowed");
        var drag = editor.State("DragCamera");
        var pinch = editor.State("PinchToZoom");
        var isPressed = editor.Choice("ActionPointerPressedChoice");
        var final = editor.Final("Final");

        initial.Transition().Target(scrollAllowed);
        scrollAllowed.Transition().Condition(() => !IsCameraDraggingDisabled()).Target(drag);
        scrollAllowed.Transition().Condition(IsCameraDraggingDisabled).Target(final);

        drag.Entry(UpdateDragCamera);
        // The subscription lasts only as long as the drag itself, not during a pinch. The exit
        // must name the same handler and subscriber to remove it.
        drag.Entry(() => MessageHub.Subscribe<StopCameraDraggingEvent>(OnStopCameraDragging, drag));
        drag.Exit(() => MessageHub.Unsubscribe<StopCameraDraggingEvent>(OnStopCameraDragging, drag));
        drag.Event(ActionPointerDragEvent).Effect(UpdateDragCamera);
        drag.Event(SecondPointerDownEvent).Target(pinch);
        drag.Event(ActionPointerUpEvent).Target(final);
        drag.Event(_stopCameraDragging).Target(final);

        SetupPinchToZoomState(pinch.Nest());
        pinch.Exit(StopPinchToZoom);
        pinch.Transition().Target(isPressed);
        // The finger that is left continues the drag without a new press. Entering the state again
        // also renews the subscription.
        isPressed.Transition().Condition(IsActionPointerPressed).Target(drag);
        isPressed.Transition().Condition(() => !IsActionPointerPressed()).Target(final);
    }

    /// <summary>
    /// Runs a zoom from the second finger's press until the remaining finger drags, is held or is
    /// lifted. Surrounding charts then check whether it is still pressed, so this chart needs only
    /// one final state.
    /// </summary>
    protected void SetupPinchToZoomState(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var zoomAllowed = editor.Choice("CameraZoomAllowed");
        var pinch = editor.State("PinchToZoom");
        var complete = editor.State("PinchZoomComplete");
        var final = editor.Final("Final");

        initial.Transition().Target(zoomAllowed);
        // The restriction is checked once, on entry. A second finger that returns during the
        // completed state goes back to zooming directly.
        zoomAllowed.Transition().Condition(() => !InputRestrictionService.IsCameraZoomDisabled()).Target(pinch);
        zoomAllowed.Transition().Condition(() => InputRestrictionService.IsCameraZoomDisabled()).Target(final);

        pinch.Entry(StartPinchToZoom);
        pinch.Event(ActionPointerDragEvent).Effect(UpdatePinchToZoom);
        pinch.Event(SecondPointerDragEvent).Effect(UpdatePinchToZoom);
        // The swap must happen before the next state is entered, because that state prepares a
        // drag from the acting pointer. If the first finger is lifted, the second one takes over
        // its role; if the second is lifted, the roles stay as they are.
        pinch.Event(ActionPointerUpEvent).Effect(AssignSecondPointerAsActionPointer).Target(complete);
        pinch.Event(SecondPointerUpEvent).Target(complete);

        // The remaining finger starts a new drag from its own position.
        complete.Entry(PreparePotentialCameraDrag);
        // Lets a finger that is held still end this state too: with the default delay, the press
        // event comes after about 0.25 seconds.
        complete.Entry(SubscribeToPointerPress);
        complete.Exit(UnsubscribeFromPointerPress);
        complete.Event(ActionPointerPressEvent).Target(final);
        complete.Event(ActionPointerDragEvent).Target(final);
        complete.Event(ActionPointerUpEvent).Target(final);
        complete.Event(SecondPointerDownEvent).Target(pinch);
    }

    private void OnStopCameraDragging(StopCameraDraggingEvent message) => StateMachine.Trigger(_stopCameraDragging);
}
