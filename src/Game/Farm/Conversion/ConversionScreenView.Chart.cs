/*
 * Builds the two state charts that drive the conversion screen. The main chart waits in the closed
 * state, then splits the open screen into a ready part, where goods can be counted and converted,
 * and a cooldown part, where the same gestures end in a refusal. The animation chart runs beside
 * it and moves the bar when the fill amount of this building changes, so the player can act while
 * the bar is still filling. Both charts read the cooldown and _currentAmount, which the main chart
 * resets and clears.
 */
namespace Pallmere.Game.Farm;

public sealed partial class ConversionScreenView
{
    /// <summary>The seconds for which the full bar is visible before the cooldown replaces it.</summary>
    private const float ProgressBarMaxReachedDelay = 1;

    private readonly IStateChartEvent _screenOpenedEvent = StateChartFactory.CreateEvent("ScreenOpenedEvent");
    private readonly IStateChartEvent _progressBarCompleteEvent = StateChartFactory.CreateEvent("ActiveProgressBarCompleteEvent");
    /// <summary>
    /// OnLoaded creates this chart once, SetInitialData starts it for each opening, and OnClosed
    /// sends it the event that ends its state.
    /// </summary>
    private IStateChart _animationStatemachine = null!;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var closed = editor.State("ScreenClosedState");
        var screen = editor.State("ScreenState");
        editor.Initial().Transition().Target(closed);
        // SetInitialData triggers this event as its last step, so the entry effects of the screen
        // find the building and the tiles prepared.
        closed.Event(_screenOpenedEvent).Target(screen);

        screen.Entry(UpdateVideoAdsElements);
        screen.Entry(UpdateFriendReferralElement);
        screen.EventDelayed<ZoneLootCollectedEvent>().Effect(UpdateResourcePanel);
        screen.EventDelayed<ZoneStorageChangedEvent>().Effect(UpdateResourcePanel);
        screen.Event(ScreenClosedEvent).Target(closed);
        screen.Nest(SetupScreenStateChart);
        SetupVideoAdStates(editor, screen, closed);
    }

    private void SetupScreenStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("CooldownStateChoice");
        var ready = editor.State("IsBuildingReady");
        var resting = editor.State("IsBuildingOnCooldown");
        editor.Initial().Transition().Target(choice);

        // The conditional transition stands first, and the one without a condition is the fallback
        // when the building is not on cooldown.
        choice.Transition().Condition(IsOnCooldown).Target(resting);
        choice.Transition().Target(ready);

        ready.Nest(SetupReadyChart);
        // Without an event, this waits for the final state of the nested chart, which
        // SlotStateChoice reaches once the building is on cooldown.
        ready.Transition().Target(resting);

        resting.Nest(SetupCooldownChart);
        resting.EventDelayed<ConversionBuildingCooldownFinishedEvent>(end => end.EntityId == BuildingId).Target(choice);
    }

    private void SetupReadyChart(IStateChartEditor editor)
    {
        var (selectionChoice, selected) = SetupSelection(editor);
        var slotChoice = editor.Choice("SlotStateChoice");
        var picking = editor.State("PickItems");
        var dragging = editor.State("DraggingRecipe");
        var hasItems = editor.Choice("HasItemsChoice");
        var convert = editor.State("ConvertItems");
        var missing = editor.State("ShowMissingItemsMessage");
        editor.Initial().Transition().Target(slotChoice);

        // Each conversion comes back here, so the one that starts the cooldown leaves the ready
        // chart, while after any other the player can go on with the selected good.
        slotChoice.Transition().Condition(IsOnCooldown).Target(editor.Final());
        slotChoice.Transition().Target(selectionChoice);

        // The counter is reset before the preview, which multiplies it by the points of the good.
        // The drag label is hidden here because a released pointer leads back to this state.
        selected.Entry(ResetCounter);
        selected.Entry(UpdatePreview);
        selected.Entry(HideDragAmount);
        selected.Event(PointerDownEvent).Target(picking);

        // Counting is nested in this state, so a release, a drag or a double click also exits it
        // and removes the tick. A drag keeps the amount reached so far.
        picking.Nest(SetupCountingChart);
        picking.Event(PointerUpEvent).Target(selected);
        picking.Event(DraggingRecipeEvent).Target(dragging);
        // OnDoubleClick has set the amount before it triggers this event. The path avoids the
        // selected state, whose entry would reset it.
        picking.Event(DoubleClickEvent).Target(hasItems);

        dragging.Event(PointerUpEvent).Target(selected);
        dragging.Event(DroppedOnTargetAreaEvent).Target(hasItems);

        hasItems.Transition().Condition(() => InfoService.Player.Items.GetAmount(SelectedRecipe, Now) > 0).Target(convert);
        hasItems.Transition().Target(missing);

        convert.Entry(ConvertItems);
        convert.Entry(UpdateResourcePanel);
        convert.Exit(HideDragAmount);
        // The cooldown chart has no ResetCounter. Without this line, the preview that follows the
        // fill animation would add the converted items a second time on top of the new fill
        // amount.
        convert.Exit(() => _currentAmount = 0);
        convert.Transition().Target(slotChoice);

        missing.Entry(ShowMissingItemsMessage);
        missing.Transition().Target(selected);
    }

    private void SetupCountingChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("CanCountChoice");
        var counting = editor.State("Counting");
        editor.Initial().Transition().Target(choice);

        // This also keeps goods worth 0 points away from StartCounting, which divides by the
        // points. With a stock of 1 and an initial amount of 1, the maximum is reached at once and
        // no tick is subscribed.
        choice.Transition().Condition(IsMaximumReached).Target(editor.State("NotCounting"));
        choice.Transition().Target(counting);

        counting.Entry(StartCounting);
        counting.Exit(StopCounting);
    }

    private void SetupCooldownChart(IStateChartEditor editor)
    {
        var (selectionChoice, selected) = SetupSelection(editor);
        var pressed = editor.State("RecipePressed");
        var dragging = editor.State("DraggingRecipe");
        var refusal = editor.State("ShowSlotsFullMessage");
        editor.Initial().Transition().Target(selectionChoice);

        selected.Event(PointerDownEvent).Target(pressed);

        pressed.Event(PointerUpEvent).Target(selected);
        pressed.Event(DraggingRecipeEvent).Target(dragging);
        pressed.Event(DoubleClickEvent).Target(refusal);

        dragging.Event(PointerUpEvent).Target(selected);
        dragging.Event(DroppedOnTargetAreaEvent).Target(refusal);

        refusal.Entry(ShowAllSlotsOnCooldownMessage);
        refusal.Transition().Target(selected);
    }

    /// <summary>Adds the states for choosing a good, which are the same during the cooldown.</summary>
    private (IStateChartVertexEditor Choice, IStateChartStateEditor Selected) SetupSelection(IStateChartEditor editor)
    {
        var choice = editor.Choice("RecipeSelectedChoice");
        var nothing = editor.State("NothingSelected");
        var selected = editor.State("RecipeSelected");
        var switching = editor.State("SwitchRecipe");

        choice.Transition().Condition(HasRecipeSelected).Target(selected);
        choice.Transition().Target(nothing);

        foreach (var state in new[] { nothing, selected })
        {
            state.Entry(EnableRecipes);
            state.Exit(DisableRecipes);
            state.Event(ClickedOnOtherRecipeEvent).Target(switching);
        }

        selected.Entry(ShowTooltip);
        switching.Entry(SelectRecipe);
        // Passing through a state of its own enters the selected state anew when one good replaces
        // another, so the tooltip and, in the ready chart, the counter and preview follow the new
        // good.
        switching.Transition().Target(selected);
        return (choice, selected);
    }

    private void SetupAnimationStateChart(IStateChartEditor editor) =>
        editor.StateUntil("screenOpen", ScreenClosedEvent).Nest(SetupFillChart);

    private void SetupFillChart(IStateChartEditor editor)
    {
        var idle = editor.State("Idle");
        var filling = editor.State("FillProgressBar");
        var isFull = editor.Choice("ProgressFilledToMaxChoice");
        var waiting = editor.State("WaitForPanelSwitch");
        var filled = editor.State("ProgressBarFillCompleted");
        editor.Initial().Transition().Target(idle);

        // A quick player may drop more goods while the bar is still moving.
        foreach (var state in new[] { idle, filling })
            state.Event<ZoneConversionBuildingFillAmountChangedEvent>(change => change.BuildingId == BuildingId).Target(filling);

        filling.Entry(() => ProgressItem.UpdateFillAmount(instant: false));
        filling.Entry(() => ProgressItem.ProgressbarFillComplete += OnFillComplete);
        // A further fill change enters this state again. Removing the handler on exit keeps it
        // attached once, otherwise one finished animation would trigger the event several times.
        filling.Exit(() => ProgressItem.ProgressbarFillComplete -= OnFillComplete);
        filling.Event(_progressBarCompleteEvent).Target(isFull);

        // A fill that ends in a cooldown keeps the full bar for the delay before the panel is
        // updated, and any other fill updates it at once.
        isFull.Transition().Condition(IsOnCooldown).Target(waiting);
        isFull.Transition().Target(filled);
        waiting.TransitionDelayed(filled, ProgressBarMaxReachedDelay);

        filled.Entry(UpdateAfterFill);
        filled.Transition().Target(idle);
    }

    private void OnFillComplete() => _animationStatemachine.Trigger(_progressBarCompleteEvent);

    // The counter doesn't change, because the player may already be holding the next goods.
    private void UpdateAfterFill()
    {
        UpdatePreview();
        ProgressItem.UpdatePanel();
    }
}
