/*
 * Defines the state chart that runs the table. The outer chart fills the shelf, handles input and
 * opens a pack, then starts over; input, payment and animation have nested charts of their own.
 * When a nested chart reaches its final state, the outer state is left through its transition
 * without an event. The states share _viewState, where PackToOpen decides whether input is
 * followed by an opening or by a refill of the shelf. The screen learns of the progress through
 * the table's events.
 */
namespace Pallmere.Game.People;

public sealed partial class NpcGachaPackOpeningPackInput : IStateChartSetup
{
    /// <summary>
    /// The events carry no data. Handlers find the pack concerned in DraggedPack or PackToOpen,
    /// which must be set before the event is raised.
    /// </summary>
    private static readonly IStateChartEvent InputDownEvent = StateChartFactory.CreateEvent("inputDown");
    private static readonly IStateChartEvent InputUpEvent = StateChartFactory.CreateEvent("inputUp");
    private static readonly IStateChartEvent PackPickupEvent = StateChartFactory.CreateEvent("packPickup");
    private static readonly IStateChartEvent PackInvalidPickupEvent = StateChartFactory.CreateEvent("packInvalidPickup");
    private static readonly IStateChartEvent BookAnimationFinishedEvent = StateChartFactory.CreateEvent("bookAnimationFinished");
    private static readonly IStateChartEvent OpenNextPack = StateChartFactory.CreateEvent("openNextPack");
    private static readonly IStateChartEvent RewardsCollectedEvent = StateChartFactory.CreateEvent("rewardsCollected");
    private static readonly IStateChartEvent ItemDeductionSuccessfulEvent = StateChartFactory.CreateEvent("ItemDeductionSuccessfulEvent");
    private static readonly IStateChartEvent ItemDeductionFailedEvent = StateChartFactory.CreateEvent("ItemDeductionFailedEvent");
    private static readonly IStateChartEvent InfoOpenedEvent = StateChartFactory.CreateEvent("InfoOpenedEvent");
    private static readonly IStateChartEvent InfoClosedEvent = StateChartFactory.CreateEvent("InfoClosedEvent");
    private static readonly IStateChartEvent OpenFeaturedAlbumPopupEvent = StateChartFactory.CreateEvent("OpenFeaturedAlbumPopupEvent");
    private static readonly IStateChartEvent FeaturedPackClosedEvent = StateChartFactory.CreateEvent("FeaturedPackClosedEvent");
    private static readonly IStateChartEvent DailyFreePackAvailableEvent = StateChartFactory.CreateEvent("DailyFreePackAvailable");
    private static readonly IStateChartEvent ApplicationLostFocusEvent = StateChartFactory.CreateEvent("applicationLostFocus");

    public void SetupStateChart(IStateChartEditor editor)
    {
        var loadPacks = editor.State("loadPacks");
        var afterLoad = editor.Choice("HasPackToOpenAfterLoadVisualsChoice");
        var processInput = editor.State("processInput");
        var afterInput = editor.Choice("HasPackToOpenChoice");
        var packOpening = editor.State("packOpening");

        editor.Initial().Transition().Target(loadPacks);
        loadPacks.Entry(() => ShowDropTargetHighlights(false));
        loadPacks.Do(UpdateAvailablePacks);
        loadPacks.Transition().Effect(UpdateHorizontalBoundsDelayed).Target(afterLoad);
        // The conditional branch comes first, and the one without a condition serves as the
        // "else". The other choices are built the same way.
        afterLoad.Transition().Condition(HasPackToOpenAfterUpdateVisuals).Target(packOpening);
        afterLoad.Transition().Target(processInput);

        processInput.Nest(SetupInputChart);
        processInput.Transition().Target(afterInput);
        // Within the input chart only DropOnBook sets PackToOpen. Every other way out of it leads
        // back to loadPacks and so refreshes the shelf.
        afterInput.Transition().Condition(() => _viewState.PackToOpen != null).Target(packOpening);
        afterInput.Transition().Target(loadPacks);

        packOpening.Entry(HideFeaturedAlbums);
        // The visual is unloaded by way of PackToOpen, so the field may be cleared only
        // afterwards.
        packOpening.Exit(() => UnloadAnimatedVisual(PackToOpen));
        packOpening.Exit(() => _viewState.PackToOpen = null);
        BlockScene(packOpening);
        packOpening.Nest(SetupOpeningChart);
        packOpening.Transition().Target(loadPacks);
    }

    /// <summary>
    /// Handles everything from a waiting shelf to a dropped pack. Going to wait keeps the shelf as
    /// it is, while going to final has it filled again.
    /// </summary>
    private void SetupInputChart(IStateChartEditor editor)
    {
        var wait = editor.State("waitForInput");
        var drag = editor.State("processDrag");
        var detail = editor.State("showPackDetail");
        var invalid = editor.State("dragInvalidPack");
        var carry = editor.State("dragSinglePack");
        var dropped = editor.Choice("packDroppedOverAreaChoice");
        var featured = editor.State("featuredPackPopupOpen");
        var final = editor.Final();

        // The popup may have opened while the shelf was being filled.
        var start = editor.Choice("IsFeaturedPopupOpenChoice");
        editor.Initial().Transition().Target(start);
        start.Transition().Condition(() => _viewState.IsFeaturedPopupOpen).Target(featured);
        start.Transition().Target(wait);

        wait.Entry(() => ShowPackUis(true));
        wait.Entry(() => OnShowFeaturedPacks?.Invoke(true));
        wait.Entry(ResetDrag);
        wait.Event(InfoOpenedEvent).Target(detail);
        wait.Event(OpenFeaturedAlbumPopupEvent).Target(featured);
        // A touch that begins outside the shelf is ignored here.
        wait.Event(InputDownEvent).Condition(() => _viewState.IsOverScrollArea).Target(drag);
        wait.Event(DailyFreePackAvailableEvent).Target(final);
        // Packs gained or spent while the table waits change the shelf, so it has to be filled
        // again.
        wait.EventDelayed<ZoneItemAddedOrRemovedEvent>(IsGachaPack).Target(final);

        detail.Entry(HidePackUis);
        detail.Entry(HideFeaturedAlbums);
        BlockScene(detail);
        EachFrame(detail, MovePackToInfoTarget);
        detail.Event(InfoClosedEvent).Effect(ResetDrag).Target(final);

        featured.Entry(HidePackUis);
        BlockScene(featured);
        featured.Event(FeaturedPackClosedEvent).Target(final);

        EachFrame(drag, UpdateDragOnPackShelf);
        // A press on an info button may already have counted as a touch on the shelf, so this
        // event is handled here and in invalid as well as in wait.
        drag.Event(InfoOpenedEvent).Target(detail);
        drag.Event(PackInvalidPickupEvent).Target(invalid);
        drag.Event(PackPickupEvent).Target(carry);
        drag.Event(InputUpEvent).Target(wait);

        // Sent on entry and not in the motion, so the player gets one message per attempt instead
        // of one per frame.
        invalid.Entry(() => MessageHub.Publish(ShowNotificationTextEvent.NotEnough(PriceOf(DraggedPack.PackKey))));
        invalid.Entry(() => _shakeTime = InvalidShakeDuration + InvalidShakeDelay);
        EachFrame(invalid, UpdateInvalidPackDrag);
        invalid.Event(DailyFreePackAvailableEvent).Effect(ResetDrag).Target(final);
        invalid.Event(InputUpEvent).Effect(SetPacksPositionToDragOffset).Target(wait);
        invalid.Event(InfoOpenedEvent).Target(detail);

        carry.Entry(PickUp);
        EachFrame(carry, UpdateDraggedPackPosition);
        carry.Exit(() => ShowDropTargetHighlights(false));
        carry.Event(InputUpEvent).Target(dropped);
        // Once the application has lost the focus, the end of the touch may never be reported, and
        // the pack would stay in the air.
        carry.Event(ApplicationLostFocusEvent).Effect(PutBack).Target(final);
        // Both branches end the chart. They differ in PackToOpen, which stays null when the pack
        // is put back.
        dropped.Transition().Condition(HasPackBeenDroppedAboveTarget).Effect(DropOnBook).Target(final);
        dropped.Transition().Effect(PutBack).Target(final);
    }

    /// <summary>
    /// Takes PackToOpen from payment to the end of its animation. Any early end goes to final, and
    /// the exits of packOpening then clean up.
    /// </summary>
    private void SetupOpeningChart(IStateChartEditor editor)
    {
        var validate = editor.Choice("ValidateDeduction");
        var hasEnough = editor.Choice("hasEnoughChoice");
        var deduction = editor.State("ItemDeduction");
        var detail = editor.State("showPackDetail");
        var load = editor.State("loadAnimatedPack");
        var open = editor.State("openPack");
        var final = editor.Final();

        editor.Initial().Transition().Target(validate);
        validate.Transition().Condition(RequiresItemDeduction).Target(hasEnough);
        // A pack that needs no payment skips the deduction state, so the dust effect has to be
        // played here.
        validate.Transition().Effect(PlayDropBookVFX).Target(load);
        hasEnough.Transition().Condition(CanPayPrice).Target(deduction);
        hasEnough.Transition().Target(final);

        deduction.Entry(SnapPackToOpenToTargetPosition);
        deduction.Entry(() => DraggedPack.SetCanvasVisibility(true));
        deduction.Entry(PlayDropBookVFX);
        // Comes last, when the pack already lies in place with its tag visible. Returning from the
        // detail view enters the state again, so the question is asked anew.
        deduction.Entry(DeductCostsWithPremiumConfirmation);
        deduction.Event(InfoOpenedEvent).Target(detail);
        deduction.Event(ItemDeductionSuccessfulEvent).Target(load);
        deduction.Event(ItemDeductionFailedEvent).Target(final);

        detail.Entry(HidePackUis);
        EachFrame(detail, MovePackToInfoTarget);
        detail.Event(InfoClosedEvent).Target(deduction);

        load.Entry(HidePackUis);
        // Needed here too, because a pack without payment never went through deduction.
        load.Entry(SnapPackToOpenToTargetPosition);
        // PickUp has already requested this visual without a callback, which gives the load a head
        // start for dragged packs. The state is left once the activity is done.
        load.Do(activity => LoadAnimatedVisual(PackToOpen.PackKey, SwitchToAnimatedVisual, activity));
        load.Transition().Target(open);

        // The model is hidden only now that its animated counterpart has loaded, and before
        // ResetDrag touches the drag state.
        open.Entry(() => DraggedPack.SceneObject.ActiveSelf = false);
        open.Entry(ResetDrag);
        // Cleared only when the whole state is left. If the player skips the first of several
        // packs, the following ones are skipped as well.
        open.Exit(() => _viewState.SkipPackOpeningAnimation = false);
        open.Exit(DestroyAnimatedBook);
        open.Nest(SetupAnimationChart);
        // Collecting the rewards ends the state at any point. The transition without an event is
        // taken when the nested chart ends by itself, as when the next pack can't be paid for.
        open.Event(RewardsCollectedEvent).Target(final);
        open.Transition().Target(final);
    }

    /// <summary>
    /// Runs one round per pack: start, play or skip, then wait in open. OpenNextPack begins another
    /// round with the same PackToOpen, after payment if that is required.
    /// </summary>
    private void SetupAnimationChart(IStateChartEditor editor)
    {
        var start = editor.State("startOpenPack");
        var play = editor.State("playOpeningAnimation");
        var open = editor.State("openPack");
        var validate = editor.Choice("ValidateDeduction");
        var hasEnough = editor.Choice("hasEnoughChoice");
        var deduction = editor.State("ItemDeduction");
        var skips = editor.Choice("SkipAnimationChoice");
        var final = editor.Final();

        editor.Initial("initial").Transition().Target(start);
        start.Entry(StartBookAnimation);
        start.Entry(() => PackDroppedForOpen?.Invoke(PackToOpen.PackKey));
        start.Transition().Target(skips);

        // Without a book there is no animation whose end could be reported.
        skips.Transition().Condition(() => _viewState.SkipPackOpeningAnimation || _bookAnimationObject == null)
            .Effect(FirePackOpenAnimationSkipped).Target(open);
        skips.Transition().Target(play);
        // Either a touch or the end of the animation leaves this state, so a round never reports
        // both skipped and finished.
        play.Event(InputDownEvent)
            .Effect(() => _viewState.SkipPackOpeningAnimation = true)
            .Effect(FirePackOpenAnimationSkipped)
            .Target(open);
        play.Event(BookAnimationFinishedEvent).Effect(() => PackOpenAnimationFinished?.Invoke(PackToOpen.PackKey)).Target(open);

        open.Event(OpenNextPack).Target(validate);
        validate.Transition().Condition(RequiresItemDeduction).Target(hasEnough);
        validate.Transition().Target(start);
        hasEnough.Transition().Condition(CanPayPrice).Target(deduction);
        hasEnough.Transition().Target(final);
        // Further packs are paid for through DeductCosts, not through the variant with the
        // confirmation that the first pack uses.
        deduction.Entry(DeductCosts);
        deduction.Event(ItemDeductionSuccessfulEvent).Target(start);
        deduction.Event(ItemDeductionFailedEvent).Target(final);
    }

    private static bool IsGachaPack(ZoneItemAddedOrRemovedEvent message) =>
        ZoneKeyLookUp.HasArchetypeType(message.ResourceType, ZoneArchetype.NpcGachaPack);

    /// <summary>
    /// Blocks aren't counted: leaving any such state lifts the block. Don't nest two of them. The
    /// detail state of the opening chart therefore relies on the block of packOpening.
    /// </summary>
    private void BlockScene(IStateChartStateEditor state)
    {
        state.Entry(() => Block(true));
        state.Exit(() => Block(false));

        // The same value goes to the input block, the property and the event. The property is set
        // before the event is raised, so handlers that read it see the new value.
        void Block(bool isBlocked) => OnBlockSceneTransition?.Invoke(BlockSceneTransitions = _viewState.BlockSceneInput = isBlocked);
    }

    /// <summary>
    /// There is a single slot for the motion. A state's exit runs before the next state's entry, so
    /// the new motion isn't wiped, but nested states mustn't both use this.
    /// </summary>
    private void EachFrame(IStateChartStateEditor state, Action motion)
    {
        state.Entry(() => _motion = motion);
        state.Exit(() => _motion = null);
    }

    private bool HasPackBeenDroppedAboveTarget() => _viewState is { IsOverTargetArea: true, DraggedPack: not null };

    private void PickUp()
    {
        HidePackUis();
        HideFeaturedAlbums();
        LiftSelectedPack();
        MessageHub.Publish(new NpcGachaPackPickupEvent(DraggedPack.PackKey));
        ShowDropTargetHighlights(true);
        // Starts loading early, while the pack is still being dragged. PutBack undoes this, or the
        // exit of packOpening if the pack is dropped on the target.
        LoadAnimatedVisual(DraggedPack.PackKey, null);
    }

    private void DropOnBook()
    {
        _viewState.PackToOpen = DraggedPack;
        MessageHub.Publish(new NpcGachaPackDroppedEvent(DraggedPack.PackKey));
    }

    private void PutBack()
    {
        MessageHub.Publish(new NpcGachaPackPutBackEvent(DraggedPack.PackKey));
        // Both this and the message need DraggedPack, so ResetDrag comes last.
        UnloadAnimatedVisual(DraggedPack);
        ResetDrag();
    }

    private void ShowPackUis(bool isShown)
    {
        foreach (var pack in Packs)
            pack.SetCanvasVisibility(isShown);
    }

    private void HidePackUis() => ShowPackUis(false);

    private void HideFeaturedAlbums() => OnShowFeaturedPacks?.Invoke(false);

    private void ShowDropTargetHighlights(bool isShown) => Array.ForEach(DropTargetHighlights, highlight => highlight.ActiveSelf = isShown);

    private void SnapPackToOpenToTargetPosition() =>
        PackToOpen.Transform.Set(AnimatedBookTransform.Position, AnimatedBookTransform.Rotation);

    private void PlayDropBookVFX() => BookDropDustVFX.Play(withChildren: true);

    private void FirePackOpenAnimationSkipped() => PackOpenAnimationSkipped?.Invoke(PackToOpen.PackKey);
}
