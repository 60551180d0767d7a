/*
 * Wires up the placement mode as three nested levels. The outer one clears the interaction queue
 * on entry and discards the preview on exit. The middle one loads the stick, runs place mode and
 * ends after an explosion or an abort. The inner one turns pointer input into moves of the stick
 * or the camera. The events created here are triggered by the pointer and confirmation handlers of
 * the class.
 */
namespace Pallmere.Game.World;

public sealed partial class PlaceDynamiteState
{
    private readonly IStateChartEvent _buildingConfirmedEvent = StateChartFactory.CreateEvent("evBuildingConfirmed");
    private readonly IStateChartEvent _buildingAbortEvent = StateChartFactory.CreateEvent("evBuildingAborted");
    private readonly IStateChartEvent _downOnTerrainEvent = StateChartFactory.CreateEvent("evActionPointerDownOnTerrain");
    private readonly IStateChartEvent _downOnDynamiteEvent = StateChartFactory.CreateEvent("evActionPointerDownOnGridObject");

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var inHand = editor.State("DynamiteInHand");
        editor.Initial("Initial").Transition().Target(inHand);
        inHand.Entry(InteractionQueueService.CancelCurrentActionAndClearInteractionQueue);
        inHand.Nest(SetupInHand);
        // The player can leave the mode while the dynamite is still loading.
        inHand.Exit(_preview.Discard);
        // Exploding and aborting both end in the nested final state, so this one transition serves
        // both.
        inHand.Transition().Target(editor.Final("Final"));
    }

    private void SetupInHand(IStateChartEditor editor)
    {
        var load = editor.State("LoadDynamite");
        var place = editor.State("PlaceMode");
        var final = editor.Final("Final");
        editor.Initial("Initial").Transition().Target(load);
        load.Do(LoadDynamite);
        _preview.AddWaitForView(load, place, final);
        place.Entry(StartPlaceMode);
        place.Exit(ExitPlaceMode);
        place.Nest(SetupPlacing);
        // Unveiled ground can make the stick's cell usable and a spawned item can come into range,
        // so the result is computed again although the stick hasn't moved.
        place.EventEffect<UnveilGroupDiscoveredEvent>(_ => UpdateAfterDynamiteMovement());
        place.EventEffect<ZoneResourceFactoryItemSpawnedEvent>(_ => UpdateAfterDynamiteMovement());
        // Leaving place mode runs ExitPlaceMode before Explode, so the highlight and the panel are
        // gone by then. The preview lasts until DynamiteInHand is left, because Explode still
        // needs its position.
        place.Event(_buildingConfirmedEvent).Target(editor.Step("Explosion", final, Explode));
        place.Event(_buildingAbortEvent).Target(final);
    }

    private void SetupPlacing(IStateChartEditor editor)
    {
        var awaitInput = AddAwaitInput(editor);
        var onDynamite = editor.State("PointerOnGridObject");
        var besideDynamite = editor.State("PointerNotOnGridObject");
        var drag = editor.State("DragGridObject");
        // A press that is released without a drag ends here, whether it began on the stick or
        // beside it.
        var position = editor.Step("PositionGridObject", awaitInput, MoveGridObjectToActionPointer);
        var isCarried = editor.Choice("IsCarriedChoice");
        var carried = editor.State("CarriedFromButton");
        editor.Initial("Initial").Transition().Target(isCarried);
        // A pointer that is still held means that the stick is being dragged out of its button, so
        // it follows the pointer at once. After a click the chart waits for a new press.
        isCarried.Transition().Condition(() => InputQueue.IsAnyHeld).Target(carried);
        isCarried.Transition().ElseCondition().Target(awaitInput);
        carried.Entry(() => TickProvider.Subscribe(CarryFromButton, SubscriptionOrigin.Zone));
        carried.Exit(() => TickProvider.Unsubscribe(CarryFromButton));
        carried.Event(ActionPointerUpEvent).Target(awaitInput);
        awaitInput.Exit(ResetCameraInertia);
        awaitInput.Event(_downOnDynamiteEvent).Target(onDynamite);
        awaitInput.Event(_downOnTerrainEvent).Target(besideDynamite);

        onDynamite.Event(ActionPointerUpEvent).Target(position);
        onDynamite.Event(ActionPointerDragEvent).Target(drag);
        onDynamite.Event(SecondPointerDownEvent).Target(AddPinchToZoom(editor, onDynamite, awaitInput));
        SetupDragObjectState(drag.Nest(), UpdateDragGridObject);
        drag.Transition().Target(awaitInput);

        besideDynamite.Entry(PreparePotentialCameraDrag);
        besideDynamite.Event(ActionPointerDragEvent).Target(AddDragCamera(editor, awaitInput));
        besideDynamite.Event(SecondPointerDownEvent).Target(AddPinchToZoom(editor, besideDynamite, awaitInput));
        besideDynamite.Event(ActionPointerUpEvent).Target(position);
    }
}
