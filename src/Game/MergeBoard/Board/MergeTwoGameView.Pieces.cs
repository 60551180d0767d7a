/*
 * Keeps the piece views in step with the items of the simulation. RefreshBoardItems rebuilds them
 * when the board opens, and after that the message handlers spawn, move, refresh or remove single
 * views. Changes that can affect orders end in UpdateTaskFulfilledCache, which recomputes the
 * wanted types, announces orders that became ready and recolours the slots. BoardItemViews is the
 * shared index from entity to view, and a view leaves it before its exit animation plays.
 * Announcements go through a queue, so that they appear one after another.
 */
using AddContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemAdded.Context;
using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Pallmere.Game.MergeBoard;

// This part updates the pieces when the simulation changes them.
public sealed partial class MergeTwoGameView
{
    /// <summary>
    /// How long a text floats and also how long TellNews waits before the next one, so two queued
    /// texts take 3 seconds together.
    /// </summary>
    private const float NewsSeconds = 1.5f;

    /// <summary>
    /// A type can be in both sets, when one order that asks for it is ready and another isn't.
    /// UpdateProgressOverlay then lets this set win.
    /// </summary>
    private readonly HashSet<Key> _fullyFulfillingTypes = [];
    private readonly HashSet<Key> _partiallyFulfillingTypes = [];
    /// <summary>
    /// Orders whose readiness is known. An order leaves the set when it is delivered or no longer
    /// fulfilled, so it can be announced again.
    /// </summary>
    private readonly HashSet<EntityId> _alreadyShownBlimpTasks = [];
    /// <summary>
    /// The text on screen stays at the head until its time is over, so a count of 0 means that none
    /// of the queued texts is showing.
    /// </summary>
    private readonly Queue<ShowNotificationTextEvent> _news = [];

    private IZoneMergeTwoItemBubbleInfo Bubbles => InfoService.Player.MergeTwoItemBubbleInfo;

    private IZoneMergeTwoTaskInfo Tasks => InfoService.Player.MergeTwoTaskInfo;

    /// <summary>
    /// Gives the view back to the pool but doesn't take it out of BoardItemViews, which is up to
    /// the caller.
    /// </summary>
    public void DespawnBoardItem(MergeTwoBoardItemView piece) => _boardItemPool.Despawn(piece);

    private MergeTwoBoardItemView? PieceOf(EntityId entity) => BoardItemViews.GetValueOrDefault(entity);

    private void RefreshBoardItems()
    {
        // The entity is remembered instead of the view, because the views go back to the pool and
        // may come out for other items.
        var selected = SelectionInfoView.SelectedItemView?.Entity ?? EntityId.Invalid;
        foreach (var piece in BoardItemViews.Values)
            DespawnBoardItem(piece);
        BoardItemViews.Clear();

        foreach (var entity in Items)
            SpawnNewBoardItem(entity, instant: true);
        // Uses ShowSelection so that no bubble pops during the rebuild. If the selected item is
        // gone, this clears the selection.
        ShowSelection(PieceOf(selected));

        // Tasks that were ready before the board opened aren't announced.
        _alreadyShownBlimpTasks.UnionWith(Tasks.GetAllDeliverableTasks(BoardZoneType).Select(static task => task.TaskId));
        // Has to follow the line above, because an order already in the set isn't announced by
        // this call.
        UpdateTaskFulfilledCache();
        MessageHub.Publish(new MergeTwoBoardViewRefreshed());
    }

    /// <summary>
    /// The entity must not have a view yet, as the entry is overwritten. An instant spawn is a
    /// rebuild of the board, while the others count as newly added, which SetBubble is told as
    /// well.
    /// </summary>
    private MergeTwoBoardItemView SpawnNewBoardItem(EntityId entity, bool instant, Key previousItem = Key.None)
    {
        var piece = BoardItemViews[entity] = _boardItemPool.Spawn();
        piece.SetMediator(this);
        piece.SetPreviousItem(previousItem);
        piece.SetData(entity, instant);
        piece.SetBubble(Bubbles.IsInBubble(entity), hasJustBeenAdded: !instant);
        return piece;
    }

    private void RefreshPiece(EntityId entity)
    {
        PieceOf(entity)?.SetData(entity, instant: false);
        SelectionInfoView.Refresh();
    }

    /// <summary>
    /// With despawnImmediately set to false the view is left to the caller, who plays an animation
    /// with it. Such callers fetch the view beforehand, because PieceOf returns null for the entity
    /// afterwards.
    /// </summary>
    private void RemoveItem(EntityId entity, bool despawnImmediately)
    {
        if (PieceOf(entity) is not { } piece)
            return;

        // The drag ends while the view still belongs to the entity, so that a pooled view isn't
        // left attached to the pointer.
        if (piece == _currentlyDraggedItem)
            CancelDrag();
        BoardItemViews.Remove(entity);
        _hoverHighlights.Remove(piece);
        if (piece == SelectionInfoView.SelectedItemView)
            SetSelectedItemView(null);
        if (despawnImmediately)
            DespawnBoardItem(piece);
        UpdateTaskFulfilledCache();
    }

    private void OnItemAdded(EntityId entity, AddContext context, Key previousItem = Key.None, BoardPosition? origin = null)
    {
        var piece = SpawnNewBoardItem(entity, instant: false, previousItem);
        if (context == AddContext.PendingGift)
            piece.PlayArriveTween(PendingGiftsView.Transform.Position);
        else if (context is AddContext.Producer or AddContext.MergeExtraLoot && origin is { } cell)
            piece.PlayArriveTween(BoardSlotViews[cell].Transform.Position);

        UpdateTaskFulfilledCache();
        // Produced items don't take the selection, so further clicks on the producer keep invoking
        // it. Items from a bubble that popped by itself don't take it either.
        if (context is not (AddContext.Producer or AddContext.MergeItemBubbleAutoPop))
            SetSelectedItemView(piece);
    }

    private void OnItemMerged(MergeTwoBoardItemMerged merged)
    {
        RemoveItem(merged.OldItemEntityId, despawnImmediately: true);
        // The default context gives no arrival tween but selects the result. The old type is
        // handed on as the previous item of the new view.
        OnItemAdded(merged.ItemEntityId, AddContext.Default, merged.OldItemType);
        if (merged.WasTargetEntityHidden)
            BoardItemViews[merged.ItemEntityId].ShowHiddenOverlayResolveEffect();
    }

    private void OnItemMoved(MergeTwoBoardItemPositionChanged moved)
    {
        if (PieceOf(moved.BoardItemEntityId) is not { } piece)
            return;

        piece.MoveToCurrentSlot();
        // A move doesn't change which items exist, so two slots are recoloured instead of
        // recomputing the orders.
        UpdateProgressOverlay(moved.OldPosition);
        UpdateProgressOverlay(moved.NewPosition);
        SetSelectedItemView(piece);
    }

    private void OnItemFreed(EntityId entity)
    {
        RefreshPiece(entity);
        // A locked or hidden cell gets no progress colour, so freeing one can change the overlay.
        UpdateTaskFulfilledCache();
    }

    private void OnItemRemoved(MergeTwoBoardItemRemoved removed)
    {
        // Fetched before the removal, because RemoveItem drops the entry that PieceOf reads.
        var piece = PieceOf(removed.ItemEntityId);
        if (piece != null && piece == SelectionInfoView.SelectedItemView)
            SetSelectedItemView(null);

        // Delivered pieces fly to their card when the message about the whole delivery arrives.
        if (removed.Context == RemoveContext.DeliverOrder)
            return;

        var isCollected = removed.Context == RemoveContext.Collectable;
        // A collected piece stays out of the pool here, so that PlayDisappear can still run on it.
        RemoveItem(removed.ItemEntityId, despawnImmediately: !isCollected);
        if (isCollected)
            piece?.PlayDisappear();
    }

    private void OnOrderDelivered(MergeTwoTaskDelivered delivered)
    {
        // The index of a status is the index of the requirement on the card, so the piece for
        // status 0 flies to the first requirement.
        foreach (var (index, status) in delivered.RequirementStatuses.Index())
        {
            var piece = PieceOf(status.FullfillingEntity);
            RemoveItem(status.FullfillingEntity, despawnImmediately: false);
            piece?.MoveAndDespawn(TaskView.GetTaskRequirementPosition(delivered.TaskId, index));
        }

        _alreadyShownBlimpTasks.Remove(delivered.TaskId);
        UpdateTaskFulfilledCache();
    }

    private void OnItemCollected(MergeTwoBoardItemCollected collected)
    {
        // The resources start at the piece, so nothing flies if its view is already gone.
        if (PieceOf(collected.ItemEntityId) is { } piece)
            FlyingResourceUtilities.Spawn(collected.Loot, (Rectangle)piece.Transform, MessageHub);
    }

    /// <summary>Shows the text for a lucky item at once, or not at all if another text is visible.</summary>
    private void OnItemProduced(MergeTwoBoardItemProduced produced)
    {
        // Other texts wait in the queue, but this one is dropped when the queue isn't empty.
        if (produced.RarityLevel != RarityLevel.Normal && _news.Count == 0)
        {
            Tell(new ShowNotificationTextEvent(
                "", SpawnPositions.ScreenSpacePosition, GetNotificationPosition(produced.TargetPosition),
                RarityLevel: produced.RarityLevel, FloatingTime: NewsSeconds));
        }
    }

    private void OnStickerUnlocked(ZoneMergeTwoCollectionStickerUnlockedEvent sticker)
    {
        if (InfoService.Player.Unlocks.IsTypeUnlocked(Key.MergeTwoCollectionsFeature))
        {
            Tell(new ShowNotificationTextEvent(
                Loca.GetText("ui.merge.newSticker"), SpawnPositions.ScreenSpacePosition, GetNotificationPosition(sticker.BoardPosition),
                FloatingTime: NewsSeconds));
        }
    }

    /// <summary>Shows the texts one after the other. A single merge can cause two, which would otherwise overlap.</summary>
    private void Tell(ShowNotificationTextEvent news)
    {
        _news.Enqueue(news);
        // A count of 1 means the queue was empty and no routine is working on it. A second text
        // raises the count to 2 and is picked up by the running routine.
        if (_news.Count == 1)
            StartRoutine(TellNews());
    }

    private IEnumerator TellNews()
    {
        while (_news.TryPeek(out var news))
        {
            MessageHub.Publish(news);
            yield return new WaitForSeconds(news.FloatingTime);
            // Removed after the wait, because an earlier removal would let Tell start a second
            // routine beside this one. OnClosed may have emptied the queue meanwhile, which
            // TryDequeue tolerates.
            _news.TryDequeue(out _);
        }
    }

    private void OnBubblePurchased(MergeTwoBoardItemBubblePurchased purchased)
    {
        if (PieceOf(purchased.ItemEntityId) is not { } piece)
            return;

        // The piece counts for orders after its bubble has popped, so the overlay is updated in
        // the callback.
        piece.PopBubble(() =>
        {
            piece.SetBubble(isInBubble: false, hasJustBeenAdded: false);
            UpdateTaskFulfilledCache();
        });
        ShowSelection(piece);
    }

    private void OnProcessFinished(MergeTwoBoardItemProcessFinished finished)
    {
        // Bubbles and producers share this message. An expired bubble is popped, while another
        // finished process may allow an automatic producer to work again.
        if (Bubbles.IsBubbleExpired(finished.BoardItemEntityId, Now))
        {
            AutoPopItemBubble(finished.BoardItemEntityId);
            return;
        }

        RefreshPiece(finished.BoardItemEntityId);
        CheckAndInvokeAutoProducers();
    }

    private void AutoPopExpiredItemBubbles()
    {
        // Items is a fresh list, so changes to the board during the loop don't disturb it.
        foreach (var entity in Items.Where(entity => Bubbles.IsBubbleExpired(entity, Now)))
            AutoPopItemBubble(entity);
    }

    /// <summary>Pops the bubble, unless it is selected. The player can still buy a selected bubble.</summary>
    private void AutoPopItemBubble(EntityId entity)
    {
        if (PieceOf(entity) is not { } piece || piece == _currentlyDraggedItem || piece == SelectionInfoView.SelectedItemView)
            return;

        // The simulation hears of the pop when the animation calls back.
        piece.PopBubble(
            () => MessageHub.Publish(new ZoneMergeTwoAutoPopItemBubbleAction { BoardZoneType = BoardZoneType, BoardItemEntity = entity }));
    }

    private void CheckAndInvokeAutoProducers()
    {
        var producers = InfoService.Player.MergeTwoProducerInfo;
        foreach (var entity in Items)
        {
            if (producers.IsProducer(entity, out var config)
                && config.AutoProduce
                && producers.CanProduce(BoardZoneType, entity, Now, out _))
            {
                // Deferred, so that the checks for the remaining items run before the production
                // starts.
                MessageHub.PublishDeferred(
                    new ZoneMergeTwoInvokeAutoProducerAction { BoardZoneType = BoardZoneType, BoardItemEntity = entity });
            }
        }
    }

    private void UpdateTaskFulfilledCache()
    {
        _fullyFulfillingTypes.Clear();
        _partiallyFulfillingTypes.Clear();
        foreach (var task in Tasks.GetAllTasks().ToList())
        {
            var isFulfilled = Tasks.AreTaskRequirementsFulfilled(BoardZoneType, task, out _, EntityId.Invalid);
            // If a piece of a ready order is merged away, the order is forgotten here and
            // announced anew once it is ready again.
            if (!isFulfilled)
                _alreadyShownBlimpTasks.Remove(task.TaskId);
            else if (_alreadyShownBlimpTasks.Add(task.TaskId))
                Tell(new ShowNotificationTextEvent(Loca.GetText("ui.merge.orderReady"), SpawnPositions.Top, FloatingTime: NewsSeconds));

            (isFulfilled ? _fullyFulfillingTypes : _partiallyFulfillingTypes)
                .UnionWith(task.Requirements.Select(static item => item.ZoneType));
        }

        // Runs after the loop, because the colour of a slot depends on the types from all tasks.
        foreach (var position in BoardSlotViews.Keys)
            UpdateProgressOverlay(position);
        // A visible hint may point at pieces that have just changed, so both helpers are stopped.
        NudgeHelper.Deactivate();
        HintFingerHelper.Deactivate();
    }

    private void UpdateProgressOverlay(BoardPosition position)
    {
        var entity = Board.GetBoardEntity(BoardZoneType, position);
        // Hidden, locked and bubbled items can't serve an order yet. Their type becomes Key.None,
        // as for an empty cell, and the overlay goes off unless a requirement carries that key.
        var counts = entity.IsValid && !Board.IsCellHidden(BoardZoneType, entity) && !Board.IsCellLocked(BoardZoneType, entity, out _)
            && !Bubbles.IsInBubble(entity);
        var type = counts && InfoService.Stage.ZoneType.TryGet(entity, out var known) ? known : Key.None;
        if (_fullyFulfillingTypes.Contains(type) || _partiallyFulfillingTypes.Contains(type))
            BoardSlotViews[position].SetProgressOverlay(_fullyFulfillingTypes.Contains(type));
        else
            BoardSlotViews[position].ClearProgressOverlay();
    }
}
