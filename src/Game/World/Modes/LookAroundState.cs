/*
 * Builds the state chart for moving the camera and feeds it with input. Once Listen has subscribed
 * to pointer and wheel messages and opened the HUD, the chart waits in awaitInput. A press resets
 * the inertia, and a drag, a second pointer or a release then decides what follows. Each branch
 * leads back to waiting, and HideAll undoes what Listen set up.
 */
namespace Pallmere.Game.World;

/// <summary>The player looks at the world and does nothing else: drag, pinch, wheel and keys move the camera.</summary>
public sealed class LookAroundState : AbstractCameraControlState, IStageUiHudState
{
    [Install] public IUiServiceWrapper UiService = null!;

    private readonly IStateChartEvent _down = StateChartFactory.CreateEvent("evActionPointerDown");

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var awaitInput = editor.State("AwaitInput");
        var pointerDown = editor.State("ActionPointerDown");
        var drag = editor.State("DragCamera");
        var pinch = editor.State("PinchToZoom");

        initial.Transition().Effect(Listen).Target(awaitInput);

        awaitInput.Entry(ActivateCameraForces);
        awaitInput.Exit(DeactivateCameraForces);
        awaitInput.Event(_down).Target(pointerDown);

        pointerDown.Entry(ResetCameraInertia);
        pointerDown.Entry(PreparePotentialCameraDrag);
        pointerDown.Event(ActionPointerDragEvent).Target(drag);
        pointerDown.Event(SecondPointerDownEvent).Target(pinch);
        pointerDown.Event(ActionPointerUpEvent).Target(awaitInput);

        SetupDragCameraState(drag.Nest());
        drag.Transition().Target(awaitInput);
        SetupPinchToZoomState(pinch.Nest());
        pinch.Exit(StopPinchToZoom);
        // If a pointer is still pressed after the pinch, the gesture goes on as a drag without a
        // new press; otherwise the chart waits again.
        pinch.Transition().Condition(IsActionPointerPressed).Target(drag);
        pinch.Transition().Target(awaitInput);
    }

    public void PreloadUiWithActivity(IStateChartDoActivity activity) => activity.Complete();

    public void HideAll()
    {
        MessageHub.UnsubscribeAll(this);
        UiService.CloseUi(UiViewTypes.Get(nameof(PlayerControlsHudView)));
    }

    /// <summary>
    /// Of the states set up above, only awaitInput has a transition for this event.
    /// </summary>
    protected override void HandleActionPointerDown(PointerEvent pointerEvent) => StateMachine.Trigger(_down);

    private void Listen()
    {
        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
        UiService.OpenUi(UiViewTypes.Get(nameof(PlayerControlsHudView)));
    }
}
