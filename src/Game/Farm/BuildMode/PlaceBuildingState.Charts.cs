/*
 * Builds the state chart for placing new buildings. After loading, it brings in a preview, lets
 * the player position and confirm it, checks the area, takes the payment and then either continues
 * with another building or ends. The outer levels deal with setup, cleanup and the panel, and the
 * innermost one with the pointer. Confirming, rotating and aborting are handled above the pointer
 * chart, so they work in whichever pointer state is active.
 */
namespace Pallmere.Game.Farm;

public sealed partial class PlaceBuildingState
{
    public override void SetupStateChart(IStateChartEditor editor)
    {
        var load = editor.State("LoadAssetsState");
        var buildMode = editor.State("BuildModeState");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(load);
        load.Do(LoadAssets);
        load.Transition().Target(buildMode);

        buildMode.Entry(StartPlacing);
        buildMode.Entry(StartBuildMode);
        buildMode.Entry(ActivateBuildingHighlightCamera);
        buildMode.Nest(SetupBuildModeState);
        buildMode.Exit(DeActivateBuildingHighlightCamera);
        buildMode.Exit(StopPlacing);
        buildMode.Exit(ExitBuildMode);
        // Comes last, when the exit actions above have already ended placing and the build mode.
        buildMode.Exit(LeadToObstaclesInTheWay);
        buildMode.Event(ExitBuildModeEvent).Target(final);
        buildMode.Transition().Target(final);
    }

    private void SetupBuildModeState(IStateChartEditor editor)
    {
        var prepare = editor.State("PrepareConstruction");
        var construction = editor.State("Construction State");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(prepare);
        // Input stays blocked while a preview loads, here and in the state for the next building,
        // until the construction state is entered.
        prepare.Entry(StartBlockInput);
        prepare.Do(LoadGridObjectAssetAtScreenCenter);
        _preview.AddWaitForView(prepare, construction, final);

        construction.Entry(StartConstructionMode);
        construction.Entry(OpenConfirmationPanel);
        construction.Nest(SetupConstructionState);
        construction.Exit(CloseConfirmationPanel);
        construction.Exit(StopConstructionMode);
        construction.Transition().Target(final);
    }

    private void SetupConstructionState(IStateChartEditor editor)
    {
        var construction = editor.State("Construction");
        var tryAccept = editor.Choice("TryAcceptConstructionChoice");
        var purchase = editor.State("StartPurchaseDelayed");
        var pay = editor.State("WaitForCurrency");
        var chain = editor.Choice("ChainBuildingChoice");
        var next = editor.State("Build next");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(construction);
        // Also runs when the player returns after a refused area or an aborted payment, so it can
        // be called without a new StartBlockInput before it.
        construction.Entry(StopBlockInput);
        construction.Nest(SetupInnerConstructionSiteState);
        // Leaving this state also leaves the pointer chart, which stops FollowMouse. The building
        // therefore keeps its place during the check and the payment.
        construction.Event(BuildingConfirmedEvent).Target(tryAccept);
        // Without a target the chart stays where it is, so turning the building doesn't interrupt
        // the current press or drag.
        construction.Event(BuildingRotateEvent).Effect(RotateBuilding);
        construction.Event(BuildingAbortEvent).Target(final);

        tryAccept.Transition().Condition(IsSelectedAreaValid).Target(purchase);
        tryAccept.Transition().ElseCondition().Target(editor.Step("InvalidArea", construction, ExplainRefusal));
        // Puts the deduction into a later step than the confirmation instead of running it in the
        // same one.
        purchase.TransitionDelayed(pay);
        pay.Entry(DeductRequiredCurrency);
        pay.Event(_currencyDeductionSuccessEvent).Target(editor.Step("Start Construction", chain, StartConstruction));
        // Only the payment is given up: the building stays in place and can be moved or confirmed
        // again. BuildingAbortEvent, in contrast, ends the mode.
        pay.Event(_currencyDeductionAbortEvent).Target(construction);

        chain.Transition().Condition(IsConsecutiveBuildingPossible).Target(next);
        chain.Transition().ElseCondition().Target(final);
        next.Entry(StartBlockInput);
        // The next building gets a new panel, which ignores a click that began on the previous one.
        next.Entry(CloseConfirmationPanel);
        next.Entry(CheckLastInventoryItemUsedWarning);
        next.Entry(ContinueConstructionMode);
        // Later buildings start from the last construction, whereas the first one appears at the
        // centre of the screen.
        next.Do(LoadGridObjectAssetAtLastConstruction);
        _preview.AddWaitForView(
            next, editor.Step("StartNextConstruction", construction, StartConstructionMode, OpenConfirmationPanel), final);
    }

    private void SetupInnerConstructionSiteState(IStateChartEditor editor)
    {
        var awaitInput = AddAwaitInput(editor);
        var onObject = editor.State("PointerOnGridObject");
        // One state serves for terrain and other objects, because only the new building can be
        // moved here. A release brings the building to the pointer, and a drag moves the camera.
        var beside = AddPressBesideObject(editor, "PointerNotOnGridObject", AddDragCamera(editor, awaitInput));
        var dragObject = editor.State("DragGridObject");
        var shouldLock = editor.Choice("ShouldLockChoice");
        var position = editor.Step("PositionGridObject", shouldLock, MoveGridObjectToActionPointer);
        var locked = editor.State("LockedState");

        editor.Initial("Initial").Transition().Target(awaitInput);
        // The building follows the mouse only while no press is being handled. Unsubscribing on
        // exit keeps FollowMouse from competing with a drag or a tap that sets the position.
        awaitInput.Entry(() => TickProvider.Subscribe(FollowMouse, SubscriptionOrigin.Zone));
        awaitInput.Exit(() => TickProvider.Unsubscribe(FollowMouse));
        awaitInput.Event(ActionPointerDownOnGridObjectEvent).Condition(IsInteractingWithSelectedObject).Target(onObject);
        awaitInput.Event(ActionPointerDownOnGridObjectEvent).NotCondition(IsInteractingWithSelectedObject).Target(beside);
        awaitInput.Event(ActionPointerDownOnTerrainEvent).Target(beside);

        onObject.Entry(ResetCameraInertia);
        onObject.Event(ActionPointerDragEvent).Target(dragObject);
        foreach (var pressed in new[] { onObject, beside })
        {
            pressed.Event(ActionPointerUpEvent).Target(position);
            // Each of the two pressed states gets a pinch state of its own, since the state itself
            // is passed in.
            pressed.Event(SecondPointerDownEvent).Target(AddPinchToZoom(editor, pressed, awaitInput));
        }

        dragObject.Entry(StartDragGridObject);
        dragObject.Nest(SetupDragGridObjectState);
        // Tested on each drag event, so the building can lock in the middle of a drag. After a
        // tap, ShouldLockChoice makes the same test.
        dragObject.Event(ActionPointerDragEvent).Condition(ShouldLock).Target(locked);
        dragObject.Transition().Target(awaitInput);

        shouldLock.Transition().Condition(ShouldLock).Target(locked);
        shouldLock.Transition().ElseCondition().Target(awaitInput);
        // Presses and drags have no effect in this state, so the building can't be moved. A
        // release ends it once ShouldLockOnValidPosition is false; until then the player can still
        // confirm, rotate or abort, which the outer chart handles.
        locked.Event(ActionPointerUpEvent).Condition(static () => !ShouldLockOnValidPosition).Target(awaitInput);
    }
}
