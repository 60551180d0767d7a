/*
 * Builds the nested state chart for moving objects on the grid. The outermost level loads assets
 * and runs the mode, the next one alternates between no selection and a selected object, and below
 * that one level handles the panel's buttons and another the pointer. A nested chart that reaches
 * its final state lets the state around it take its plain transition. The levels share
 * SelectedObject, SelectedArea and InteractionObject, so the order of entry and exit actions
 * matters.
 */
namespace Pallmere.Game.Farm;

public sealed partial class MoveBuildingState
{
    public override void SetupStateChart(IStateChartEditor editor)
    {
        AllowPutToInventory = true;
        var load = editor.State("LoadAssetsState");
        var moveMode = editor.State("MoveModeState");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(load);
        load.Do(LoadAssets);
        load.Transition().Target(moveMode);

        // Must come before the nested charts, which branch on the pointer: a finger lifted during
        // loading would otherwise still count as pressed.
        moveMode.Entry(CatchUpWithPointer);
        moveMode.Entry(StartBuildMode);
        moveMode.Entry(OpenConfirmationPanel);
        moveMode.Nest(SetupMoveModeState);
        moveMode.Exit(CloseConfirmationPanel);
        moveMode.Exit(ExitBuildMode);
        // Leaves the mode from whichever nested state is active, whereas the plain transition
        // below is taken when the nested chart ends by itself.
        moveMode.Event(ExitBuildModeEvent).Target(final);
        moveMode.Transition().Target(final);
    }

    private void SetupMoveModeState(IStateChartEditor editor)
    {
        var hasSelection = editor.Choice("HasInitialSelectionChoice");
        var awaitInput = AddAwaitInput(editor);
        var dragCamera = AddDragCamera(editor, awaitInput);
        var onObject = editor.State("PointerOnGridObject");
        var selected = editor.State("GridObjectSelected");
        var pinch = AddPinchToZoom(editor, onObject, awaitInput);
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(hasSelection);
        hasSelection.Transition().Condition(HasInteractionObject).Target(selected);
        hasSelection.Transition().ElseCondition().Target(awaitInput);

        awaitInput.Entry(UpdateConfirmationPanel);
        // With nothing selected, a press on the terrain can only mean the camera, so it goes there
        // at once. The chart for a selected object waits for the release instead, because a tap
        // there moves the object.
        awaitInput.Events(ActionPointerDownOnTerrainEvent, ActionPointerDragEvent).Target(dragCamera);
        awaitInput.Event(ActionPointerDownOnGridObjectEvent).Target(onObject);
        dragCamera.Entry(ResetCameraInertia);
        dragCamera.Entry(PreparePotentialCameraDrag);

        onObject.Entry(ResetCameraInertia);
        onObject.Event(ActionPointerDragEvent).Target(dragCamera);
        onObject.Event(ActionPointerUpEvent).Target(selected);
        onObject.Event(SecondPointerDownEvent).Target(pinch);
        // Nothing is selected in these states, so confirming and aborting both just end the mode.
        foreach (var unselected in new[] { awaitInput, onObject, pinch })
            unselected.Events(BuildingConfirmedEvent, BuildingAbortEvent).Target(final);

        selected.Entry(SelectGridObject);
        selected.Entry(UpdateConfirmationPanel);
        selected.Entry(ActivateBuildingHighlightCamera);
        selected.Nest(SetupGridObjectSelectedState);
        selected.Exit(DeActivateBuildingHighlightCamera);
        // Has to run before DeselectGridObject, which clears the object and area that it needs. It
        // also runs after an accepted move, when the location has already been changed, and does
        // nothing after storing, which sets SelectedArea to null.
        selected.Exit(FinishBuildingMovement);
        selected.Exit(DeselectGridObject);
        selected.Transition().Target(awaitInput);
    }

    private void SetupGridObjectSelectedState(IStateChartEditor editor)
    {
        var selected = editor.State("GridObjectSelected");
        var tryAccept = editor.Choice("TryAcceptMovement");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(selected);
        selected.Nest(SetupInnerGridObjectSelectedState);
        selected.Event(BuildingRotateEvent).Effect(RotateBuilding);
        // Ends the selection but not the mode, so the player can go on with another object. If
        // storing was refused, SelectedArea is still set and FinishBuildingMovement puts the
        // object back.
        selected.Event(BuildingRemoveEvent).Target(editor.Step("RemoveBuilding", final, MoveBuildingToInventory));
        selected.Event(BuildingConfirmedEvent).Target(tryAccept);
        selected.Event(BuildingAbortEvent).Effect(ExitInLateUpdate).Target(final);
        // The delayed exit event arrives after this chart has ended and the exit actions of the
        // selection have run. It then closes the whole mode.
        tryAccept.Transition()
            .Condition(IsSelectedAreaValid)
            .Target(editor.Step("AcceptMovement", final, AcceptBuildingMovement, ExitInLateUpdate));
        tryAccept.Transition().ElseCondition().Target(editor.Step("InvalidArea", selected, ShowInvalidBuildingSpaceError));
    }

    private void SetupInnerGridObjectSelectedState(IStateChartEditor editor)
    {
        var isPressed = editor.Choice("ActionPointerInitiallyPressedChoice");
        var awaitInput = AddAwaitInput(editor);
        var dragCamera = AddDragCamera(editor, awaitInput);
        var onTerrain = AddPressBesideObject(editor, "PointerOnTerrain", dragCamera);
        var onOther = AddPressBesideObject(editor, "PointerOnOtherGridObject", dragCamera);
        var onObject = editor.State("PointerOnGridObject");
        var dragObject = editor.State("DragGridObject");
        var setPosition = editor.Step("SetGridObjectPosition", awaitInput, MoveGridObjectToActionPointer);
        var tryAccept = editor.Choice("TryAcceptMovement");
        // Changes the selection without leaving the outer selected state, so that state's exit
        // actions don't run. DeselectGridObject comes first because it works on the old object,
        // which SelectGridObject replaces with the pressed one.
        var switchObject =
            editor.Step("SwitchSelectedGridObject", awaitInput, DeselectGridObject, SelectGridObject, UpdateConfirmationPanel);
        var pinch = AddPinchToZoom(editor, dragCamera, awaitInput);

        editor.Initial("Initial").Transition().Target(isPressed);
        // An object picked up by a long press is still held, so dragging starts without a new
        // press.
        isPressed.Transition().Condition(IsActionPointerPressed).Target(dragObject);
        isPressed.Transition().ElseCondition().Target(awaitInput);

        awaitInput.Event(ActionPointerDownOnTerrainEvent).Target(onTerrain);
        awaitInput.Event(ActionPointerDownOnGridObjectEvent).Condition(IsInteractingWithSelectedObject).Target(onObject);
        awaitInput.Event(ActionPointerDownOnGridObjectEvent).NotCondition(IsInteractingWithSelectedObject).Target(onOther);

        onObject.Entry(ResetCameraInertia);
        onObject.Event(ActionPointerDragEvent).Target(dragObject);
        onObject.Event(ActionPointerUpEvent).Target(setPosition);
        onTerrain.Event(ActionPointerUpEvent).Target(setPosition);
        onOther.Event(ActionPointerUpEvent).Target(tryAccept);
        foreach (var pressed in new[] { onTerrain, onObject, onOther })
            pressed.Event(SecondPointerDownEvent).Target(pinch);

        dragObject.Entry(StartDragGridObject);
        dragObject.Nest(SetupDragGridObjectState);
        dragObject.Transition().Target(awaitInput);

        // Settles the old object before the switch. If A is selected and B is tapped, A stays at
        // its new cells if they are valid. Otherwise it must be put back explicitly here, as
        // FinishBuildingMovement is not called on this path.
        tryAccept.Transition().Condition(IsSelectedAreaValid).Target(editor.Step("AcceptMovement", switchObject, AcceptBuildingMovement));
        tryAccept.Transition().ElseCondition()
            .Target(editor.Step("InvalidArea", switchObject, ShowInvalidBuildingSpaceError, AbortBuildingMovement));
    }
}
