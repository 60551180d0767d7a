/*
 * Turns pointer input on the board into actions for the simulation and feedback for the player. A
 * first click selects a piece, and a click on the selected piece invokes it or delivers it to an
 * order. A drag runs from OnItemDragBegin, which enlarges the drop areas of mergeable slots,
 * through the hover and drop calls of the slots, to OnItemDragStop, which undoes that setup. A
 * drop publishes an action without moving anything. At the end of the frame the piece goes back to
 * its slot if nothing took it.
 */
namespace Pallmere.Game.MergeBoard;

// This part handles clicks, drags and drops.
public sealed partial class MergeTwoGameView
{
    /// <summary>
    /// Slots whose drop area is enlarged during the current drag. The set tells a growing slot
    /// which neighbours grow too, and afterwards which slots to reset.
    /// </summary>
    private readonly HashSet<BoardPosition> _dragTargetIncreasedSlotPositions = [];
    /// <summary>
    /// The dragged piece and the one it would merge with, while they are lit. RemoveItem takes a
    /// removed piece out, so that a later clear doesn't touch a view that is already back in the
    /// pool.
    /// </summary>
    private readonly List<MergeTwoBoardItemView> _hoverHighlights = [];
    private MergeTwoBoardItemView? _currentlyDraggedItem;

    /// <summary>Handles a click. The first one selects the item, and further clicks use it.</summary>
    public void OnItemClick(MergeTwoBoardItemView piece)
    {
        if (piece.IsHidden)
            NotifyOverCell(Loca.GetText("ui.merge.hidden"), PositionOf(piece.Entity));

        if (piece != SelectionInfoView.SelectedItemView)
        {
            SetSelectedItemView(piece);
        }
        else if (piece.IsAtRest)
        {
            // Kept in a local because the invocation can use the item up. Its view may then be
            // back in the pool, so the entity is looked up again before a delivery is tried.
            var entity = piece.Entity;
            TryInvokeBoardItem(entity);
            if (PieceOf(entity) != null && !piece.IsHidden && !Bubbles.IsInBubble(entity))
                TrySubmitForOrder(piece);
        }
    }

    /// <summary>Returns a text about how long a producer still has to rest, or null if the item isn't resting.</summary>
    public string? DescribeRest(EntityId entity)
    {
        // The checks run from left to right: the entity needs a known type, must be a producer and
        // must be on cooldown. If one fails, the result is null and no text is built.
        var producers = InfoService.Player.MergeTwoProducerInfo;
        return InfoService.Stage.ZoneType.TryGet(entity, out _) && producers.IsProducer(entity, out _)
            && producers.IsOnCooldown(entity, Now, out var end, out _)
                ? Loca.GetText("ui.merge.resting", StringViewFormatter.TimeToString(TimerView.WholeSeconds(end - Now)).TrimEnd())
                : null;
    }

    public void ShowNotificationOnItem(MergeTwoBoardItemView piece)
    {
        // A locked cell is reported first, so a cell that is both locked and covered shows just
        // the level that unlocks it.
        if (Board.IsCellLocked(BoardZoneType, piece.Entity, out var unlockLevel))
            NotifyOverCell(Loca.GetText("ui.merge.locked", unlockLevel), PositionOf(piece.Entity));
        else if (Board.IsCellCovered(BoardZoneType, piece.Entity))
            NotifyOverCell(Loca.GetText("ui.merge.covered"), PositionOf(piece.Entity));
    }

    public void OnItemDragBegin(MergeTwoBoardItemView piece)
    {
        // Dragging clears the selection, which also hides the frame on the slot the piece is
        // leaving. ReturnUnlessTaken selects the piece again if it comes back.
        SetSelectedItemView(null);
        _currentlyDraggedItem = piece;
        BlockHints(true);
        IncreaseDropTargetAreas(piece);
    }

    public void OnItemDragStop(MergeTwoBoardItemView piece)
    {
        // IncreaseDropTargetAreas switched this off for the length of the drag. Without it the
        // pieces would stay deaf to clicks.
        foreach (var other in BoardItemViews.Values)
            other.CatchesPointer = true;
        ResetIncreasedDragTargets();
        BlockHints(false);
        ClearHoverHighlights();
        _currentlyDraggedItem = null;
        // A view that isn't running can't wait for the end of the frame, so the return is skipped
        // then.
        if (IsRunning)
            StartRoutine(ReturnUnlessTaken(piece.Entity));
    }

    public void OnHoveredOverTarget(MergeTwoBoardItemView piece, MergeTwoBoardSlotView slot)
    {
        var target = Board.GetBoardEntity(BoardZoneType, slot.Position);
        // Light marks a merge alone. An empty cell or a possible swap accepts the drop in
        // OnDroppedOnTarget but isn't lit here.
        if (piece != _currentlyDraggedItem
            || !InputRestrictionService.IsValidMergeboardDropTarget(slot.Position)
            || !Combines(piece, target))
        {
            return;
        }

        _hoverHighlights.AddRange(piece, BoardItemViews[target]);
        _hoverHighlights.ForEach(static lit => lit.Highlight(true));
    }

    public void ClearHoverHighlights()
    {
        _hoverHighlights.ForEach(static lit => lit.Highlight(false));
        _hoverHighlights.Clear();
    }

    /// <summary>Sends the drop to the simulation, which decides whether the piece is moved, swapped or merged.</summary>
    public void OnDroppedOnTarget(MergeTwoBoardItemView piece, MergeTwoBoardSlotView slot)
    {
        var start = PositionOf(piece.Entity);
        var target = Board.GetBoardEntity(BoardZoneType, slot.Position);
        // Dropping on the piece's own slot is refused, as is a slot the input restrictions
        // exclude. Otherwise an empty cell, a possible merge or a possible swap is enough.
        var isAccepted = start != slot.Position && InputRestrictionService.IsValidMergeboardDropTarget(slot.Position)
            && (!target.IsValid || Combines(piece, target) || Board.CanCellsSwapPositions(BoardZoneType, piece.Entity, target));
        if (isAccepted)
        {
            // The view stays unchanged here. OnItemMoved or OnItemMerged updates it when the
            // simulation reports the result.
            MessageHub.Publish(
                new ZoneMergeTwoMoveItemAction { StartPosition = start, TargetPosition = slot.Position, BoardZoneType = BoardZoneType });
        }
        else
        {
            AudioService.PlayAudioByName("DragItemFail", 0, AudioChannel.Effects);
        }
    }

    /// <summary>
    /// The piece's own entity is excluded, because its cell still holds it during the drag.
    /// </summary>
    private bool Combines(MergeTwoBoardItemView piece, EntityId target) =>
        target.IsValid && target != piece.Entity && Board.TryGetEntityCombinationResult(BoardZoneType, piece.Entity, target, out _);

    /// <summary>
    /// Returns the piece to its slot, unless something accepts it first. Slots, cards and the inventory accept their drops in the late
    /// update.
    /// </summary>
    private IEnumerator ReturnUnlessTaken(EntityId entity)
    {
        yield return new WaitForEndOfFrame();
        // A missing view means the piece was merged, delivered or stored, and one that isn't at
        // rest is already moving. Both are left alone.
        if (PieceOf(entity) is not { IsAtRest: true } piece)
            yield break;

        SetSelectedItemView(piece);
        piece.MoveToCurrentSlot();
    }

    private void CancelDrag()
    {
        // Without a running drag this does nothing, so closing the view, a lifecycle change or a
        // removal can call it at once.
        if (_currentlyDraggedItem?.DraggableView is not { } draggable)
            return;

        // Without this, releasing the pointer afterwards would count as a drop.
        draggable.LastPointerEventData?.Dragged = null;
        draggable.ResetDrag();
    }

    private void BlockHints(bool isBlocked)
    {
        NudgeHelper.SetBlock(isBlocked);
        HintFingerHelper.SetBlock(isBlocked);
    }

    /// <summary>
    /// Works in two passes, because the outline of a slot depends on the complete set of growing
    /// slots. With the default margin of 50 and mergeable pieces at (2, 3) and (3, 3), the left
    /// area grows by 50 to the left, up and down but by 0 to the right, so the two don't overlap.
    /// </summary>
    private void IncreaseDropTargetAreas(MergeTwoBoardItemView dragged)
    {
        foreach (var (entity, piece) in BoardItemViews)
        {
            piece.CatchesPointer = false;
            if (Board.TryGetEntityBoardPosition(BoardZoneType, entity, out var position) && Combines(dragged, entity))
                _dragTargetIncreasedSlotPositions.Add(position);
        }

        foreach (var position in _dragTargetIncreasedSlotPositions)
            BoardSlotViews[position].IncreaseDropTargetArea(_dragTargetIncreasedSlotPositions, SlotDropTargetAreaIncrease);
    }

    /// <summary>
    /// IncreaseDropTargetArea appends corners to the outline, so a slot has to be reset before it
    /// can grow again.
    /// </summary>
    private void ResetIncreasedDragTargets()
    {
        foreach (var position in _dragTargetIncreasedSlotPositions)
            BoardSlotViews[position].ResetDropTargetArea();
        _dragTargetIncreasedSlotPositions.Clear();
    }

    /// <summary>
    /// The new selection is set before expired bubbles are popped, because AutoPopItemBubble spares
    /// the selected piece. A bubble that expired while selected pops when another piece is
    /// selected.
    /// </summary>
    private void SetSelectedItemView(MergeTwoBoardItemView? piece)
    {
        ShowSelection(piece);
        if (piece != null)
            AutoPopExpiredItemBubbles();
    }

    private void ShowSelection(MergeTwoBoardItemView? piece)
    {
        // The feature lock hides the frame but not the selection itself, which the info panel
        // still shows.
        CurrentSelectionFrame.ActiveSelf = piece != null && InfoService.Player.Unlocks.IsTypeUnlocked(Key.MergeTwoSelectionFrameFeature);
        if (piece == null)
        {
            SelectionInfoView.ClearSelectedItemView();
            return;
        }

        // As a child of the slot, the frame stays in its place when the size of the window changes.
        CurrentSelectionFrame.SetParent(SlotOf(piece.Entity).SceneObject, keepWorldPlacement: false);
        SelectionInfoView.SetSelectedItemView(piece);
    }

    private void TryInvokeBoardItem(EntityId entity)
    {
        if (Board.CanInvoke(BoardZoneType, entity, Now, out var reason))
        {
            MessageHub.Publish(new ZoneMergeTwoInvokeItemAction { BoardItemEntityId = entity, BoardZoneType = BoardZoneType });
        }
        else if (reason == CouldNotInvokeReason.NotEnoughEnergy)
        {
            MergeTwoPopupService.OpenOutOfEnergyPopup(Key.MergeTwoEnergy);
        }
        else if (reason is CouldNotInvokeReason.BoardIsFull or CouldNotInvokeReason.OnCooldown)
        {
            var isFull = reason == CouldNotInvokeReason.BoardIsFull;
            // A resting producer shows its remaining time. A full board, or a null from
            // DescribeRest, shows the text about the full board.
            NotifyOverCell((isFull ? null : DescribeRest(entity)) ?? Loca.GetText("ui.merge.boardFull"), PositionOf(entity));
            AudioService.PlayAudioByName("ProducerBoardFull", 0, AudioChannel.Effects);
        }
    }

    private void TrySubmitForOrder(MergeTwoBoardItemView piece)
    {
        // If several deliverable orders ask for this piece, the first one in the list gets it.
        // PreferItemId names the clicked piece, since another piece of the same type could serve
        // as well.
        if (Tasks.GetAllDeliverableTasks(BoardZoneType).FindAll(piece.IsAskedFor) is [var task, ..])
        {
            MessageHub.Publish(
                new ZoneMergeTwoDeliverTaskAction { BoardZoneType = BoardZoneType, TaskId = task.TaskId, PreferItemId = piece.Entity });
        }
    }
}
