/*
 * Controls the production screen through four nested charts. The outermost lasts until the screen
 * is closed, and the next moves between producing, idle and collecting. Inside producing and idle,
 * a third tracks whether a recipe is selected, and the innermost handles pressing, dragging and
 * scheduling it. When an inner chart reaches its final state, the plain transition of the state
 * around it fires. A scheduled recipe thus leads all the way back to the choice that looks at the
 * building again.
 */
namespace Pallmere.Game.Farm;

public sealed partial class ProductionScreenView
{
    public override void SetupStateChart(IStateChartEditor editor)
    {
        var screen = editor.State("ScreenState");
        editor.Initial().Transition().Target(screen);

        screen.Entry(() => SetCloseButtonsInteractable(true));
        screen.Entry(DisableDropTarget);
        screen.Entry(UpdateSlots);
        OnGoodsChanged(screen, UpdateRecipeAmounts);
        screen.Event(ScreenClosedEvent).Target(editor.Final());
        screen.Nest(SetupScreenStateChart);
    }

    private static void OnGoodsChanged(IStateChartStateEditor state, StateChartEffectDelegate effect)
    {
        state.EventDelayed<ZoneLootCollectedEvent>().Effect(effect);
        state.EventDelayed<ZoneStorageChangedEvent>().Effect(effect);
    }

    private void SetupScreenStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("ProducionChoice");
        var energyChoice = editor.Choice("IsEnergyProductionChoice");
        var producing = editor.State("Producing");
        var idle = editor.State("Idle");
        var collectEnergy = editor.State("CollectEnergyProductionState");
        var collect = editor.State("CollectFinishedProduction");
        editor.Initial().Transition().Target(choice);

        // Finished goods go first: a building with one finished good and another in production
        // collects before it shows the timer.
        choice.Transition().Condition(HasFinishedProductions).Target(energyChoice);
        choice.Transition().Condition(IsProducing).Target(producing);
        choice.Transition().Target(idle);

        producing.Entry(StartUpdatingProductionTimer);
        producing.Entry(SetSkipProductionButton);
        producing.Exit(StopUpdatingProductionTimer);
        // The slots are updated when the main slot has animated the end of its good, so that the
        // next good does not appear too early.
        producing.On<AnimatorEvent>(moment => moment.Definition == ProductionMainSlotView.MainSlotDefinition).Effect(UpdateSlots);
        // Something has just finished, so the first choice is skipped and just the kind of
        // collection is decided.
        producing.On<ProductionFinishedEvent>(finished => finished.EntityId == BuildingId).Target(energyChoice);

        idle.Entry(UpdateSlots);

        energyChoice.Transition().Condition(IsEnergyProduction).Target(collectEnergy);
        energyChoice.Transition().Target(collect);
        collectEnergy.Entry(() => MainSlot.SetState(SlotState.EnergyFinish));

        foreach (var state in new[] { producing, idle })
        {
            state.Nest(SetupRecipeInteractionStateChart);
            // Fires when the nested recipe chart has ended, which happens after a production was
            // scheduled. An idle building then becomes a producing one.
            state.Transition().Target(choice);
        }

        foreach (var state in new[] { collectEnergy, collect })
        {
            state.Entry(PublishCollectAction);
            // The state waits for the loot of this building before it asks the choice again. Two
            // finished goods are therefore collected one after the other, with one action for
            // each.
            state.On<ZoneLootCollectedEvent>(loot => loot.EntityId == BuildingId)
                .Effect(() => MainSlot.SetState(SlotState.Empty))
                .Target(choice);
        }

        foreach (var state in new[] { producing, idle, collectEnergy, collect })
            state.On<GoldenPassEventService.GoldenPassEventEndedEvent>().Effect(UpdateSlots);
    }

    private void SetupRecipeInteractionStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("RecipeSelectedChoice");
        var nothing = editor.State("NothingSelected");
        var selected = editor.State("RecipeSelected");
        editor.Initial().Transition().Target(choice);

        // The selection outlives this chart, so a recipe chosen earlier is still selected when the
        // chart starts again after a collection.
        choice.Transition().Condition(HasRecipeSelected).Target(selected);
        choice.Transition().Target(nothing);

        nothing.Entry(EnableRecipes);
        nothing.Entry(HideSelectedRecipeBubble);
        // Runs on the way to the selected state too, where the inner chart enables the recipes
        // again.
        nothing.Exit(DisableRecipes);
        nothing.Event(ClickedOnOtherRecipeEvent).Effect(SelectRecipe).Target(selected);

        OnGoodsChanged(selected, ShowSelectedRecipeBubble);
        selected.Nest(SetupRecipeSelectedStateChart);
        selected.Transition().Target(editor.Final());
    }

    private void SetupRecipeSelectedStateChart(IStateChartEditor editor)
    {
        var begin = editor.Choice("IsCarryingRecipe");
        var selected = editor.State("RecipeSelected");
        var switching = editor.State("SwitchRecipe");
        var pressed = editor.State("PointerOnRecipe");
        var dragging = editor.State("DraggingRecipe");
        var hasSlots = editor.Choice("HasAvailableSlots");
        var hasResources = editor.Choice("HasEnoughResources");
        var schedule = editor.State("ScheduleProduction");

        // Collecting a good that was just finished must not interrupt the player, who may be dragging the next recipe.
        editor.Initial().Transition().Target(begin);
        begin.Transition().Condition(IsCarryingRecipe).Target(dragging);
        begin.Transition().ElseCondition().Target(selected);

        selected.Entry(EnableRecipes);
        selected.Entry(ShowSelectedRecipeBubble);
        selected.Exit(DisableRecipes);
        selected.Event(PointerDownEvent).Target(pressed);
        selected.Event(DraggingRecipeEvent).Target(dragging);
        selected.Event(ClickedOnOtherRecipeEvent).Target(switching);

        // A state of its own, so that the selected state is left and entered again, which shows
        // the bubble for the new recipe.
        switching.Entry(SelectRecipe);
        switching.Transition().Target(selected);

        pressed.Event(PointerUpEvent).Target(selected);
        pressed.Event(DraggingRecipeEvent).Target(dragging);
        // A double click takes the same path as a drop, so both pass the checks for slots and
        // resources.
        pressed.Event(DoubleClickEvent).Target(hasSlots);

        dragging.Entry(EnableDropTarget);
        dragging.Entry(ShowNextSlotPreview);
        // Leaving the state by a drop, a release or an interruption from outside removes the
        // preview and the drop target alike.
        dragging.Exit(HideNextSlotPreview);
        dragging.Exit(DisableDropTarget);
        dragging.Event(PointerUpEvent).Target(selected);
        dragging.Event(DroppedOnTargetAreaEvent).Target(hasSlots);

        // Slots are checked before resources. If both are missing, the player is told about the
        // slots, and the recipe stays selected.
        hasSlots.Transition().Condition(HasAvailableSlots).Target(hasResources);
        hasSlots.Transition().Effect(ShowMissingSlotsNotification).Target(selected);
        hasResources.Transition().Condition(HasEnoughResources).Target(schedule);
        hasResources.Transition().Effect(ShowMissingResourcesNotification).Target(selected);

        // Production starts first, because the limit and the slots are then refreshed to include
        // it.
        schedule.Entry(StartSelectedRecipeProduction);
        schedule.Entry(UpdateRecipeLimitReached);
        schedule.Entry(UpdateSlots);
        schedule.Transition().Target(editor.Final());
    }

    /// <summary>
    /// Needs a selected tile, which the surrounding chart ensures by entering here with a recipe
    /// selected. An active drag is not enough: the pointer must still be held, or the dragging
    /// state would wait for a release that has already happened.
    /// </summary>
    private bool IsCarryingRecipe() =>
        SelectedTile!.Draggable is { IsDragActive: true, LastPointerEventData: { } pointer } && InputQueue.IsHeld(pointer.Pointer);

    private bool HasFinishedProductions() => Building.FinishedProductions.Count > 0;

    private bool IsProducing() => Building.GoodInProduction.IsValid;

    /// <summary>
    /// The first production in the list decides. An empty list gives false and so leads to the
    /// ordinary collection.
    /// </summary>
    private bool IsEnergyProduction()
    {
        var production = InfoService.Stage.Production;
        return production.GetAllProductions(BuildingId) is [var first, ..]
            && ProductionTooltip.EnergyOf(production.GetTypeOfProduction(first)) != Key.None;
    }

    /// <summary>
    /// Deferred because it runs while a collecting state is being entered, and that same state has
    /// to receive the answer.
    /// </summary>
    private void PublishCollectAction() => MessageHub.PublishDeferred(new ZoneCollectAction { Id = BuildingId, ZoneType = BuildingType });

    /// <summary>
    /// Must be matched by StopUpdatingProductionTimer with the same trigger type; the entry and
    /// exit of the producing state see to that.
    /// </summary>
    private void StartUpdatingProductionTimer() =>
        TickProvider.Subscribe(UpdateProductionTimeAndPrice, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);

    private void StopUpdatingProductionTimer() => TickProvider.Unsubscribe(UpdateProductionTimeAndPrice, TriggerType.OncePerSecondRealTime);

    private void UpdateProductionTimeAndPrice(float deltaTime)
    {
        // Ticks that arrive while the slot is in another state, such as Waiting, are passed over.
        if (MainSlot.State == SlotState.Filled)
            MainSlot.UpdateProductionTimeAndPrice(BuildingId);
    }
}
