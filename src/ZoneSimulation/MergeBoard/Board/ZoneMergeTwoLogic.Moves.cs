/*
 * Carries out a player's drag from one cell to another. MoveBoardItem checks that the item may be
 * moved and then picks the outcome by the target cell: empty means a move, a matching item a
 * merge, another free item a swap. Each outcome changes the shared cell array, stores the board,
 * publishes its events and then lets automatic producers react. A merge also uncovers neighbours,
 * may add loot or a bubble, and reports progress to challenges and quests.
 */
using AddContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemAdded.Context;
using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMergeTwoLogic
{
    /// <summary>Moves, merges or swaps items. Dropping an item on one that allows none of these does nothing.</summary>
    public void MoveBoardItem(BoardPosition startCell, BoardPosition targetCell, Key boardZoneType)
    {
        var board = GetBoard(boardZoneType);
        var moved = board.GetEntity(startCell);
        EnsureMovable(moved);

        var target = board.GetEntity(targetCell);
        // The order matters: two equal free items could also swap, but merging is tried first.
        if (target == EntityId.Invalid)
            Move(board, moved, startCell, targetCell);
        else if (TryGetEntityCombinationResult(boardZoneType, moved, target, out var combination))
            Merge(board, moved, target, combination);
        else if (CanCellsSwapPositions(boardZoneType, moved, target))
            Swap(board, startCell, targetCell);
    }

    /// <summary>
    /// An item in a bubble passes these checks. It can be moved and swapped, while
    /// TryGetEntityCombinationResult keeps it from merging.
    /// </summary>
    private void EnsureMovable(EntityId item)
    {
        if (item == EntityId.Invalid)
            throw Refusal("start cell empty");

        var marks = MarksOf(item);
        if (marks.IsHidden)
            throw Refusal($"Not allowed to move hidden object {item}");

        if (marks.IsCovered)
            throw Refusal($"Not allowed to move covered object {item}");

        // A player of level 5 may move an item with unlock level 5. Until that mark is removed,
        // though, the item can neither merge nor swap.
        if (PlayerLevel < marks.UnlockLevel)
            throw Refusal($"Not allowed to move locked entity. {item}");
    }

    private void Move(ZoneMergeTwoBoardState board, EntityId item, BoardPosition from, BoardPosition to)
    {
        board.SetCell(to, item);
        board.SetCell(from, EntityId.Invalid);
        _boards.Set(board);

        Publish(new MergeTwoBoardItemPositionChanged(board.ZoneType, item, from, to, WasPositionSwap: false));
        // A cell has become empty, so producers next to it are invoked as well as the moved item
        // itself. A swap empties no cell and skips this.
        Producers.InvokeNeighbourAutoProducers(board.ZoneType, from);
        Producers.InvokeAutoProductionIfNeeded(board.ZoneType, item);
    }

    private void Swap(ZoneMergeTwoBoardState board, BoardPosition from, BoardPosition to)
    {
        // Both ids are read before the first write, which would otherwise overwrite one of them.
        var moved = board.GetEntity(from);
        var target = board.GetEntity(to);
        board.SetCell(from, target);
        board.SetCell(to, moved);
        _boards.Set(board);

        // The target travels the opposite way, so its old position is the cell where the moved
        // item ends up.
        Publish(new MergeTwoBoardItemPositionChanged(board.ZoneType, target, to, from, WasPositionSwap: true));
        Publish(new MergeTwoBoardItemPositionChanged(board.ZoneType, moved, from, to, WasPositionSwap: true));
        Producers.InvokeAutoProductionIfNeeded(board.ZoneType, moved);
        Producers.InvokeAutoProductionIfNeeded(board.ZoneType, target);
    }

    private void Merge(ZoneMergeTwoBoardState board, EntityId moved, EntityId target, ZoneMergeTwoCombinationConfig combination)
    {
        // Types, position and hidden mark are read now, because both entities are gone before the
        // event is published.
        var movedType = TypeOf(moved);
        var targetType = TypeOf(target);
        var resultType = combination.Result;
        var position = board.GetEntityPosition(target);
        var wasHidden = MarksOf(target).IsHidden;
        var extraLoot = DrawExtraLoot(combination);

        // The target stays in its cell until the result replaces it, so that neither loot nor a bubble is placed there.
        UncoverNeighbours(board, position);
        // This comes before the loot and the bubble because it frees a cell. On a full board that
        // is the one free cell: if the loot takes it, SpawnItemBubble finds the board full and
        // creates nothing.
        RemoveBoardItem(board.ZoneType, moved, RemoveContext.Merge, destroyEntityStates: true);
        if (extraLoot != Key.None)
            AddBoardItemOrGift(board.ZoneType, extraLoot, position, AddContext.MergeExtraLoot);

        // The bubble holds a second item of the result type, in addition to the result created
        // below.
        Locator.MergeTwoItemBubbleLogic.SpawnItemBubble(board.ZoneType, resultType, Now);
        Locator.EntityManager.RemoveMergeTwoItem(target);
        var result = CreateItem(board, resultType, position, updateAutoOrders: true);
        UpdateCollections(resultType, position);
        _boards.Set(board);

        Publish(new MergeTwoBoardItemMerged(
            board.ZoneType, target, wasHidden, result, resultType, targetType, GetMergeChainDepth(resultType),
            IsLastItemOfMergeChain(resultType)));
        Producers.InvokeAutoProductionIfNeeded(board.ZoneType, result);
        Locator.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.MergeItems, 1, Key.None);
        TellQuests(Key.QuestActionMergeItem, movedType, 1);
        // Two equal items count once for their type, while two different items count once for each
        // type.
        if (targetType != movedType)
            TellQuests(Key.QuestActionMergeItem, targetType, 1);
    }

    private void UncoverNeighbours(ZoneMergeTwoBoardState board, BoardPosition position)
    {
        foreach (var cell in board.GetDirectNeighbourCells(position))
        {
            // An empty cell has no marks and is skipped. An item with an unlock level stays
            // covered, whatever the player's level.
            var marks = MarksOf(cell.Entity);
            if (!marks.IsCovered || marks.HasUnlockLevel)
                continue;

            // Just the cover is lifted. A hidden item stays hidden, and the flag is passed on to
            // the collections update.
            _startStates.Set(marks with { IsCovered = false });
            Publish(new MergeTwoBoardItemUncovered(board.ZoneType, cell.Entity));
            UpdateCollections(TypeOf(cell.Entity), cell.Position, marks.IsHidden);
        }
    }

    /// <summary>Draws additional loot. The seed is the action's time, so the zone's random numbers aren't used.</summary>
    private Key DrawExtraLoot(ZoneMergeTwoCombinationConfig combination)
    {
        if (combination.SpawnExtraLootTable == Key.None)
            return Key.None;

        var table = Design.MergeTwoWeightedLootTableConfigs.Get(combination.SpawnExtraLootTable);
        var random = new ZoneRandomNumberGenerator();
        // A new generator with the same seed repeats its draw, so running the action again with
        // the same time gives the same loot.
        random.Seed((ulong)Now.Ticks);
        return Locator.RandomLootLogic.GetLootFromFlatLootTable(random, table.Production.ConvertToWeightRangeList(), []).ZoneType;
    }
}
