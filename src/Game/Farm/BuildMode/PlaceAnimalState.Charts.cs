/*
 * Builds the state chart for buying animals one after another. It first checks that there is a
 * place, then loads a preview, waits for the player to confirm or abort, and takes the payment.
 * After a purchase it either loops to the next place or ends. Pointer input runs in its own nested
 * chart, apart from the events of the panel and the payment.
 */
namespace Pallmere.Game.Farm;

public sealed partial class PlaceAnimalState
{
    public override void SetupStateChart(IStateChartEditor editor)
    {
        var isAvailable = editor.Choice("SpawnPointAvailableChoice");
        var buildMode = editor.State("BuildModeState");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(isAvailable);
        isAvailable.Transition().Condition(IsSpawnPointAvailable).Target(buildMode);
        // Reached if the place is missing or still veiled. A full pen ends the mode without a
        // message, and what remains is the veiled place, which gets the warning.
        isAvailable.Transition().Condition(IsPenFull).Target(final);
        isAvailable.Transition().ElseCondition().Target(editor.Step("SpawnPointMissing", final, ShowMeadowMissingWarning));

        buildMode.Entry(StartPlaceAnimalMode);
        // Must happen before the nested chart loads the animal, because loading turns the camera
        // to the animal's place.
        buildMode.Entry(StoreCameraPosition);
        buildMode.Nest(SetupAnimalPurchaseState);
        buildMode.Exit(StopPlaceAnimalMode);
        buildMode.Transition().Target(final);
    }

    private void SetupAnimalPurchaseState(IStateChartEditor editor)
    {
        var prepare = editor.State("PrepareConstruction");
        var construction = editor.State("Construction State");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(prepare);
        prepare.Do(LoadAnimalAtNextSpawnPoint);
        _preview.AddWaitForView(prepare, construction, final);

        construction.Entry(StartConstructionMode);
        construction.Entry(OpenConfirmationPanel);
        construction.Nest(SetupConstructionState);
        construction.Exit(CloseConfirmationPanel);
        construction.Transition().Target(final);
    }

    private void SetupConstructionState(IStateChartEditor editor)
    {
        var construction = editor.State("Construction");
        var pay = editor.State("WaitForCurrency");
        var chain = editor.Choice("ChainBuildingChoice");
        var next = editor.State("Build next");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(construction);
        construction.Nest(SetupInnerConstructionSiteState);
        construction.Event(_buildingConfirmedEvent).Target(pay);
        construction.Event(_buildingAbortEvent).Effect(MoveCameraToPreviousPosition).Target(final);

        pay.Entry(DeductRequiredCurrency);
        // Storing the position again makes the animal just bought the point to return to. Aborting
        // the second purchase thus leads back to the first animal, not to where the mode began.
        pay.Event(_currencyDeductionSuccessEvent).Target(editor.Step("Start Construction", chain, StoreCameraPosition, StartConstruction));
        // The preview and the panel are still there, so the player can confirm again.
        pay.Event(_currencyDeductionAbortEvent).Target(construction);

        chain.Transition().Condition(CanPlaceMoreAnimalsOfSameType).Target(next);
        chain.Transition().ElseCondition().Target(final);
        // The next animal gets a new panel, which ignores a click that began on the previous one.
        next.Entry(CloseConfirmationPanel);
        next.Do(LoadAnimalAtNextSpawnPoint);
        _preview.AddWaitForView(
            next, editor.Step("StartNextConstruction", construction, StartConstructionMode, OpenConfirmationPanel), final);
    }

    /// <summary>Neither the animal nor the camera can be dragged here; fingers can only zoom.</summary>
    private void SetupInnerConstructionSiteState(IStateChartEditor editor)
    {
        var awaitInput = editor.State("AwaitInput");
        var pressed = editor.State("PointerOnGridObject");

        editor.Initial("Initial").Transition().Target(awaitInput);
        // The target doesn't depend on what lies under the pointer, since a press only serves to
        // wait for a second finger or the release.
        awaitInput.Event(_actionPointerDownEvent).Target(pressed);
        pressed.Event(ActionPointerUpEvent).Target(awaitInput);
        pressed.Event(SecondPointerDownEvent).Target(AddPinchToZoom(editor, pressed, awaitInput));
    }
}
