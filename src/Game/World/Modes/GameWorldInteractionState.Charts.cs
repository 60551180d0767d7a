/*
 * Defines the chart of the normal mode in three nested levels. The outer state lasts as long as
 * the mode, switches its services on and off, and handles requests for panels. Inside it, a second
 * chart sorts each press into a click, a camera drag or a zoom. A third chart runs while a movable
 * object is held, and either clicks it or lifts it and asks for the move mode. That last chart
 * relies on the object that the press handler stored before it triggered the event.
 */
namespace Pallmere.Game.World;

using OverlayType = GameWorldOverlayService.GameWorldOverlayType;

public partial class GameWorldInteractionState
{
    // The delay is also counted in frames, at this rate. On a slow device, the time alone would lift an object that was only clicked.
    private const int LiftFramesPerSecond = 30;

    private static readonly Vector3 LiftUpArrowOffset = new(0, 2, 0);

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var exploring = editor.State("GameWorldExploring");
        editor.Initial("Initial").Transition().Target(exploring);

        // What the entry actions switch on, the exit actions switch off again. An action added to
        // one side usually needs its counterpart on the other.
        exploring.Entry(() => DeepLinkGuidanceService.ResetAutoGuidance());
        exploring.Entry(() => NavMeshBuilderService.SetNavMeshUpdatingEnabled(true));
        exploring.Entry(StartWalkAround);
        exploring.Entry(() => MessageHub.Publish(new AdjustCameraLayerMaskEvent(WorldSpriteLayer, Show: true)));
        exploring.Entry(() => NotificationService.EnableSlideNotifications());
        exploring.Nest(SetupGameWorldExploringWalkState);
        exploring.Exit(ClosePanel);
        exploring.Exit(() => MessageHub.Publish(new AdjustCameraLayerMaskEvent(WorldSpriteLayer, Show: false)));
        exploring.Exit(() => NotificationService.DisableSlideNotifications());
        exploring.Exit(() => NavMeshBuilderService.SetNavMeshUpdatingEnabled(false));
        exploring.Exit(StopWalkAround);

        // These aren't events of the chart, because the request for a panel can come from a click, and the chart is still handling that
        // click.
        exploring.EventEffect<UiHudStateEvents.OpenUiCommand>(OpenPanel);
        exploring.EventEffect<UiHudStateEvents.CloseUiCommand>(command =>
        {
            // A command for a panel that isn't open must not close the current one.
            if (!CanClosePanel(command))
                return;
            ClosePanel();
            // If panel B has panel A as its origin, closing B opens A, and closing A, which has no
            // origin, leaves none open. An origin must itself be listed in ViewTypes, or OpenPanel
            // ignores it.
            if (Origins.TryGetValue(command.ViewType, out var origin))
                OpenPanel(new(origin));
        });
    }

    private void SetupGameWorldExploringWalkState(IStateChartEditor editor)
    {
        var awaitInput = editor.State("AwaitInput");
        var pointerDown = editor.State("ActionPointerDown");
        var onMovable = editor.State("ActionPointerDownOnMovableObject");
        var drag = editor.State("DragCamera");
        var pinch = editor.State("SecondPointerDown");
        var isPressed = editor.Choice("ActionPointerPressedChoice");

        editor.Initial("Initial").Transition().Target(awaitInput);
        awaitInput.Entry(ActivateCameraForces);
        awaitInput.Exit(DeactivateCameraForces);
        // A press on the world also closes the open panel, whichever kind of press it turns out to
        // be.
        awaitInput.Exit(DispatchCloseEvent);
        awaitInput.Event(_actionPointerDownEvent).Target(pointerDown);
        awaitInput.Event(_actionPointerDownOnGridObjectEvent).Target(onMovable);

        // Both kinds of press can still become a drag or a zoom. For the movable object this also
        // holds while it is being lifted, and leaving the state then ends the nested chart.
        foreach (var pressed in new[] { pointerDown, onMovable })
        {
            pressed.Entry(ResetCameraInertia);
            pressed.Entry(PreparePotentialCameraDrag);
            pressed.Event(ActionPointerDragEvent).Target(drag);
            pressed.Event(SecondPointerDownEvent).Target(pinch);
        }

        // The click happens on release, so a press that has become a drag or a zoom doesn't click
        // anything.
        pointerDown.Event(ActionPointerUpEvent).Effect(ClickOnObjectOrTerrain).Target(awaitInput);
        onMovable.Nest(SetupActionPointerDownOnGridObjectState);
        onMovable.Transition().Target(awaitInput);

        drag.Entry(() => GameCamera.LookOverRoofs(false));
        drag.Nest(SetupDragCameraState);
        drag.Transition().Target(awaitInput);
        pinch.Entry(StartPinchToZoom);
        pinch.Nest(SetupPinchToZoomState);
        pinch.Transition().Target(isPressed);
        // The remaining finger goes on to drag and not back to a pressed state, so lifting it
        // after a zoom isn't taken for a click.
        isPressed.Transition().Condition(IsActionPointerPressed).Target(drag);
        isPressed.Transition().NotCondition(IsActionPointerPressed).Target(awaitInput);
    }

    private void SetupActionPointerDownOnGridObjectState(IStateChartEditor editor)
    {
        var pointerDown = editor.State("PointerDown");
        var pickUp = editor.State("StartPickup");
        var enterMoveMode = editor.State("EnterMoveMode");
        var final = editor.Final();

        editor.Initial().Transition().Target(pointerDown);
        // Both limits must be met. The default of 0.2 seconds gives 6 frames, so at 10 frames per
        // second the object begins to lift after about 0.6 seconds.
        pointerDown.TransitionDelayed(pickUp, LiftBuildingDelay, minFrames: (int)(LiftBuildingDelay * LiftFramesPerSecond));
        pointerDown.Event(ActionPointerUpEvent).Effect(ClickOnObjectOrTerrain).Target(final);

        pickUp.Entry(ShowLiftUpArrowOverlay);
        pickUp.Exit(HideLiftUpArrowOverlay);
        pickUp.TransitionDelayed(enterMoveMode, LiftBuildingPickUpDuration);
        // Letting go before the lift is complete still counts as a click. With the defaults, that
        // is possible for about 0.95 seconds after the press.
        pickUp.Event(ActionPointerUpEvent).Effect(ClickOnObjectOrTerrain).Target(final);

        enterMoveMode.Entry(PublishEnterMoveModeAction);
        // If nothing accepts the object, the mode must continue to handle clicks.
        enterMoveMode.Event(ActionPointerUpEvent).Target(final);
    }

    private void ShowLiftUpArrowOverlay() => GameWorldOverlayService.RegisterOverlay(
        _mouseOverGridObject.EntityId, _mouseOverGridObject.Transform, OverlayType.LiftUpArrow, LiftUpArrowOffset, null);

    /// <summary>
    /// Must use the same object and overlay type as the registration. The exit action calls it
    /// however the lift ends, so the arrow doesn't stay behind.
    /// </summary>
    private void HideLiftUpArrowOverlay() =>
        GameWorldOverlayService.UnregisterOverlay(_mouseOverGridObject.EntityId, OverlayType.LiftUpArrow);

    /// <summary>
    /// Deferred, so that the request to change the mode isn't handled while the chart is still
    /// entering this state. It passes the pointer's data along, because the finger is still down
    /// and the new mode gets no press event for it.
    /// </summary>
    private void PublishEnterMoveModeAction() =>
        MessageHub.PublishDeferred(new MoveBuildingState.EnterMoveModeForEntityAction(_mouseOverGridObject, ActionPointerData));
}
