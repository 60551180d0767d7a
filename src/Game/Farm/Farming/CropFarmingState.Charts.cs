/*
 * Describes the farming mode as a chart, from opening the action panel to leaving the mode.
 * Picking up a tool runs InitRecipe and waits for the first object; crossed objects gather in
 * _swipedObjects, are validated, checked for payment and then handled in steps by
 * TriggerSwipedObjects. While the tool is held, the chart returns to swiping after each step, and
 * after its release it works through the rest of the list before it ends. Taps, camera drags and
 * zooming are handled in a nested chart as long as no tool is in use.
 */
namespace Pallmere.Game.Farm;

public sealed partial class CropFarmingState
{
    // After this many frames, the objects of the last step have acted and paid, and the HUD has been told if a screen should open.
    private const int FramesToSettle = 2;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var farming = editor.State("CropFarmingState");
        editor.Initial("Initial").Transition().Target(farming);
        farming.Entry(StartCropFarming);
        farming.Entry(OpenActionPanel);
        farming.Entry(() => MarkInitialEntity(true));
        farming.Nest(SetupActionPanelStateChart);
        farming.Exit(CloseActionPanel);
        farming.Exit(Deselect);
        farming.Exit(StopCropFarming);
        // Taken when the nested chart reaches its final state, which then runs the three exit
        // effects above.
        farming.Transition().Target(editor.Final("Final"));
    }

    private void SetupActionPanelStateChart(IStateChartEditor editor)
    {
        var input = editor.State("InputState");
        var apply = editor.State("ApplyActionState");
        var isHeld = editor.Choice("IsToolHeldChoice");
        var close = editor.State("CloseAfterAction");
        var anyLeft = editor.Choice("AnyObjectLeftChoice");
        var swiping = editor.State("ContinueSwipingState");
        var cinematic = editor.Choice("CinematicChoice");
        var playCinematic = editor.State("PlayCinematicState");
        var canPay = editor.Choice("HasEnoughResourcesChoice");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(input);
        // The apply state is handed in because the first valid swipe jumps from inside the input
        // chart straight to it.
        SetupInputStateChart(input.Nest(), apply);
        // The input chart ends when the player taps the terrain or closes the pop-up about a
        // missing building.
        input.Transition().Target(final);

        apply.Entry(TriggerSwipedObjects);
        // The objects pay a frame after they are triggered, so the delay lets the price be
        // deducted before the next payment check.
        apply.TransitionDelayed(isHeld);
        isHeld.Transition().Condition(() => _isToolHeld).Target(swiping);
        isHeld.Transition().Target(close);
        close.TransitionDelayed(anyLeft, 0, minFrames: FramesToSettle);
        // The validation also removes objects that can't be used any more and picks the next one.
        // If 10 valid and affordable objects were crossed in one sweep and the tool was released,
        // the steps take 4, 4 and 2, and then the list is empty and the mode ends.
        anyLeft.Transition().Condition(ValidateSwipeTarget).Target(canPay);
        anyLeft.Transition().Target(final);

        swiping.Entry(ActivateMoveModeCamera);
        // Objects left over from the last step are announced again on entry. Otherwise they would
        // wait until the pointer moves.
        swiping.Entry(AnnounceSwipedObjects);
        swiping.Exit(DeactivateMoveModeCamera);
        swiping.Event(_swipedOverObjectEvent).Condition(ValidateSwipeTarget).Target(canPay);
        swiping.On<FarmingSwipeActionStoppedEvent>().Target(close);
        swiping.EventDelayed<ZoneCinematicScheduledEvent>(message => CinematicService.IsForCurrentStage(message.Cinematic))
            .Target(cinematic);
        swiping.EventDelayed<ZoneCinematicFinishedEvent>().Target(cinematic);
        // A finished cinematic leads here as well, so several pending ones are played one after
        // the other. Each return to swiping announces the waiting objects again.
        cinematic.Transition().Condition(() => CinematicService.HasPendingCinematic()).Target(playCinematic);
        cinematic.Transition().Target(swiping);
        playCinematic.Entry(() => CinematicService.ActivateCinematic());
        playCinematic.Transition().Target(swiping);

        canPay.Transition().Condition(HasRequiredResources).Target(apply);
        // Once an object has been handled, a lack of resources ends the mode after the notice,
        // unlike the first attempt, which returns to the input.
        canPay.Transition().Target(AddMissingResources(editor, final));
    }

    private void SetupInputStateChart(IStateChartEditor editor, IStateChartStateEditor apply)
    {
        var world = editor.State("InteractWithGameWorld");
        var waiting = editor.State("WaitingForSwipeState");
        var dropped = editor.Choice("CrossedAnyObjectChoice");
        var canPay = editor.Choice("HasEnoughResourcesChoice");
        var canBuy = editor.Choice("CanPurchaseResourceForHardCurrencyChoice");
        var missingBuilding = editor.State("ShowMissingProductionBuildingScreenState");
        var final = editor.Final();

        editor.Initial("Initial").Transition().Target(world);
        world.Nest(SetupInteractWithGameWorldState);
        // InitRecipe stands in the place of a condition but returns true in every case. It is used
        // for its effects: it stores the recipe and cost, remembers whether the player could pay
        // and clears the list of the previous swipe.
        world.Event<FarmingSwipeActionStartedEvent>(InitRecipe).Target(waiting);
        world.Transition().Target(final);

        waiting.Entry(ActivateMoveModeCamera);
        waiting.Exit(DeactivateMoveModeCamera);
        waiting.Event(_swipedOverObjectEvent).Condition(ValidateSwipeTarget).Target(canPay);
        // The swipe event is delayed, so the tool may be released before it arrives. The list is
        // therefore checked once more, and an empty one leads back to the world.
        waiting.On<FarmingSwipeActionStoppedEvent>().Target(dropped);
        dropped.Transition().Condition(ValidateSwipeTarget).Target(canPay);
        dropped.Transition().Target(world);

        canPay.Transition().Condition(HasRequiredResources).Target(apply);
        canPay.Transition().Target(canBuy);
        // The order decides what the player sees: paying from stock comes first, then the offer of
        // missing resources, and the missing building last.
        canBuy.Transition().Condition(CanConvertResourceToHardCurrency).Target(AddMissingResources(editor, world));
        canBuy.Transition().Target(missingBuilding);
        missingBuilding.Entry(OpenMissingBuildingScreen);
        // On this path the panel is closed here and once more when the farming state exits, so
        // CloseActionPanel has to bear a second call.
        missingBuilding.Entry(CloseActionPanel);
        missingBuilding.Exit(() => MainHudService.CloseMissingBuildingPopUp());
        missingBuilding.Event(_onMissingBuildingsPopUpClosed).Target(final);
    }

    /// <summary>
    /// If the player couldn't pay from the beginning, more energy or goods are offered. The HUD ends the mode for that; if it refuses, a
    /// notice is shown.
    /// </summary>
    private IStateChartVertexEditor AddMissingResources(IStateChartEditor editor, IStateChartVertexEditor afterNotice)
    {
        var choice = editor.Choice("ShowMissingResourcesScreenChoice");
        var screen = editor.State("ShowMissingResourcesScreen");
        var cancel = editor.State("CancelUserInteractionAndResetState");
        // Uses the state at the moment when the tool was picked up. A player who could pay then
        // and ran out while swiping gets the notice without the screen.
        choice.Transition().Condition(() => !_hadInitialResources).Target(screen);
        choice.Transition().Target(cancel);
        screen.Entry(ShowMissingResourcesScreen);
        // Waits 3 frames, one more than after a step. If the HUD ends the mode in that time, the
        // notice isn't reached.
        screen.TransitionDelayed(cancel, 0, minFrames: FramesToSettle + 1);
        cancel.Entry(ShowTextMessage);
        cancel.Transition().Target(afterNotice);
        return choice;
    }

    private void SetupInteractWithGameWorldState(IStateChartEditor editor)
    {
        var awaitInput = editor.State("AwaitInput");
        var isValid = editor.Choice("PointerOnValidObjectChoice");
        var onObject = editor.State("PointerOnValidObject");
        var changeTarget = editor.State("ChangeInteractionTarget");
        var onTerrain = editor.State("PointerOnTerrain");
        var pinch = editor.State("PinchToZoom");
        var drag = editor.State("DragCamera");

        editor.Initial("Initial").Transition().Target(awaitInput);
        awaitInput.Entry(ActivateCameraForces);
        // A press stops the camera's own movement, so it doesn't drift under the pointer while a
        // tap or drag is being recognised.
        awaitInput.Exit(DeactivateCameraForces);
        awaitInput.Exit(ResetCameraInertia);
        awaitInput.Event(_actionPointerDownOnGridObjectEvent).Target(isValid);
        awaitInput.Event(_actionPointerDownOnTerrainEvent).Target(onTerrain);
        isValid.Transition().Condition(IsValidCropFarmingTarget).Target(onObject);
        // An object that can't be farmed is treated like terrain, so a tap on it ends the mode
        // too.
        isValid.Transition().Target(onTerrain);

        // Both kinds of press can turn into a camera drag or a zoom, and they differ in what a
        // plain release does.
        foreach (var pressed in new[] { onObject, onTerrain })
        {
            pressed.Entry(PreparePotentialCameraDrag);
            pressed.Event(ActionPointerDragEvent).Target(drag);
            pressed.Event(SecondPointerDownEvent).Condition(() => !InputRestrictionService.IsCameraZoomDisabled()).Target(pinch);
        }

        onObject.Event(ActionPointerUpEvent).Target(changeTarget);
        changeTarget.Entry(SetInitialTargetToInteractionTarget);
        changeTarget.Transition().Target(awaitInput);
        // Releasing without a drag ends this chart and with it the farming mode. After a drag or a
        // zoom the chart returns to AwaitInput instead, so moving the camera keeps the mode open.
        onTerrain.Event(ActionPointerUpEvent).Target(editor.Final());

        pinch.Entry(StartPinchToZoom);
        pinch.Nest(SetupPinchToZoomState);
        pinch.Exit(StopPinchToZoom);
        pinch.Transition().Target(awaitInput);
        drag.Nest(SetupDragCameraState);
        drag.Transition().Target(awaitInput);
    }

    private void Deselect()
    {
        // The mode can end when the selection is no longer active, and then there is nothing to
        // deselect.
        if (WorldObjectSelectionService.IsActive)
            WorldObjectSelectionService.DeselectGameWorldObject();
    }
}
