/*
 * Plays the merge board for the simulated player, with at most one action in a turn. Both ways in,
 * for a wanted reward or for any task, lead to WorkOnEasiest, which picks one task and passes it
 * to WorkOn. That delivers a finished task, or else tidies, merges, makes room or uses a producer,
 * in this order. The steps share _hasActed, so nothing more is done after the first action, and a
 * claim on the board that lasts until TakeTurn clears _claims.
 */
namespace Pallmere.Design.Tests;

// This part uses the merge board.
public sealed partial class SimulatedPlayer
{
    private const Key Board = MergeTwoTestBoard;

    private IZoneMergeTwoLogic Bench => game.MergeTwoLogic;

    /// <summary>
    /// Finds the chain and the effort for an item's key. An item may be in one chain only, because
    /// ToDictionary throws on a duplicate key.
    /// </summary>
    private static Dictionary<Key, (Chain Chain, int Effort)> MergeItems { get; } =
        Chains.All.SelectMany(chain => chain.Items, (chain, item) => (item.Key, Place: (chain, item.Effort)))
            .ToDictionary(x => x.Key, x => x.Place);

    /// <summary>
    /// Remembers the answers of CanMerge. The pair is ordered: the moved item comes first, then the
    /// target.
    /// </summary>
    private readonly Dictionary<(Key, Key), bool> _merges = [];

    /// <summary>Whether a task was already worked on in this turn. Otherwise two tasks could merge each other's items.</summary>
    private bool IsBenchBusy
    {
        // The claim is the mere presence of the key. The setter ignores its value, so any
        // assignment marks the board as busy.
        get => _claims.ContainsKey(Board);
        set => _claims[Board] = default;
    }

    /// <summary>
    /// False means that no current task has this item among its rewards.
    /// </summary>
    private bool WorkOnTaskThatPays(Key item) =>
        WorkOnEasiest(game.MergeTwoTaskLogic.GetAllTasks().Where(task => task.Rewards.Exists(reward => reward.ZoneType == item)));

    private void WorkOnEasiestTask() => WorkOnEasiest(game.MergeTwoTaskLogic.GetAllTasks());

    private bool WorkOnEasiest(IEnumerable<ZoneMergeTwoTaskItem> tasks)
    {
        // Ready tasks come first because true sorts last and the order is descending. The rest are
        // ordered by the summed effort of their items: 3 + 5 = 8 comes after a single item of 6,
        // but a ready task of 20 comes before both.
        if (tasks.OrderByDescending(IsReady).ThenBy(task => task.Requirements.Sum(item => MergeItems[item.ZoneType].Effort)).ToList()
            is not [var easiest, ..])
        {
            return false;
        }

        // The result is true even if the board was busy or the turn was over. It tells the caller
        // that a task exists, not that something was done.
        if (!_hasActed && !IsBenchBusy)
            WorkOn(easiest);
        IsBenchBusy = true;
        return true;
    }

    private bool IsReady(ZoneMergeTwoTaskItem task) =>
        game.MergeTwoTaskLogic.AreTaskRequirementsFulfilled(Board, task, out _, default);

    private void WorkOn(ZoneMergeTwoTaskItem task)
    {
        if (IsReady(task))
        {
            // No stage is passed to Act, so board actions never cause a trip.
            Act(new ZoneMergeTwoDeliverTaskAction { BoardZoneType = Board, TaskId = task.TaskId }, Errand);
            return;
        }

        // Hidden items stay in the list because another item can be merged into them. The later
        // steps skip them wherever an item must be moved, used or thrown away.
        var reachable = Bench.IterateBoardCells(Board)
            .Where(cell => cell.IsOccupied && !Bench.IsCellCovered(Board, cell.Entity) && !Bench.IsCellLocked(Board, cell.Entity, out _))
            .Select(cell => new Piece(cell, TypeOf(cell.Entity), Bench.IsCellHidden(Board, cell.Entity))).ToList();
        // Tidy has to see the bubbles, since it pops the expired ones. Only afterwards are they
        // taken out, so that they are neither merged nor deleted.
        Tidy(reachable);
        reachable.RemoveAll(piece => game.MergeTwoItemBubbleLogic.IsInBubble(piece.Cell.Entity));

        // Items that the task can already use aren't merged.
        var missing = task.Requirements.ConvertAll(item => item.ZoneType);
        // Each visible item strikes out one requirement of its type. If a task needs two of a type
        // and three are there, two are reserved and the third can be merged. What remains in
        // missing still has to be made.
        reachable.RemoveAll(piece => !piece.IsHidden && missing.Remove(piece.Type));
        MergeOnce(reachable);
        if (_hasActed)
            return;
        if (Bench.IsBoardFull(Board))
            MakeRoom(reachable, missing);
        else
            missing.ForEach(item => Rummage(reachable, MergeItems[item].Chain));
    }

    private void Tidy(List<Piece> pieces)
    {
        var bubbles = game.MergeTwoItemBubbleLogic;
        if (Bench.HasUnlockableSlots(Board))
            Act(new ZoneMergeTwoUnlockLevelTilesAction { BoardZoneType = Board }, Tap);
        else if (game.MergeTwoPendingGiftsLogic.GetPendingGiftAmount(Board) > 0 && !Bench.IsBoardFull(Board))
            Act(new ZoneMergeTwoConsumeNextPendingGiftAction { BoardZoneType = Board }, Tap);
        // TakeWhile checks before each item, so the loop ends with the first action, including one
        // from the lines above.
        foreach (var (cell, type, _) in pieces.Where(piece => !piece.IsHidden).TakeWhile(_ => !_hasActed))
        {
            if (bubbles.IsInBubble(cell.Entity) && bubbles.IsBubbleExpired(cell.Entity, Now))
                Act(new ZoneMergeTwoAutoPopItemBubbleAction { BoardZoneType = Board, BoardItemEntity = cell.Entity }, seconds: 0);
            else if (Design.MergeTwoCollectableConfigs.Contains(type) || type == Chains.Parcel[1].Key)
                Invoke(cell.Entity);
        }
    }

    private void MergeOnce(List<Piece> pieces)
    {
        foreach (var moved in pieces.Where(piece => !piece.IsHidden).TakeWhile(_ => !_hasActed))
        {
            // The records contain their cell, so two items of the same type still count as
            // different.
            if (pieces.Find(other => other != moved && CanMerge(moved.Type, other.Type)) is { } target)
            {
                Act(new ZoneMergeTwoMoveItemAction { BoardZoneType = Board, StartPosition = moved.Cell.Position,
                    TargetPosition = target.Cell.Position }, Tap);
            }
        }
    }

    private bool CanMerge(Key moved, Key target) =>
        _merges.TryGetValue((moved, target), out var result)
            ? result
            : _merges[(moved, target)] = Bench.TryGetCombinationConfig(moved, target, out _);

    private void Rummage(List<Piece> pieces, Chain chain)
    {
        // Looks for a visible item in a chain with number 0 that has the same producer as the
        // wanted chain.
        var producer =
            pieces.Find(piece => !piece.IsHidden && MergeItems[piece.Type].Chain is { Number: 0 } own && own.Producer == chain.Producer);
        // Need comes last, so energy is only asked for when a producer is there and the turn is
        // still open. Flowers skip that check.
        if (producer is not null && !_hasActed && (chain == Chains.Flowers || Need(1 * MergeTwoEnergy)))
            Invoke(producer.Cell.Entity);
    }

    private void Invoke(EntityId piece)
    {
        if (Bench.CanInvoke(Board, piece, Now, out _))
            Act(new ZoneMergeTwoInvokeItemAction { BoardZoneType = Board, BoardItemEntityId = piece }, seconds: 1);
    }

    /// <summary>Throws away the least valuable item, if possible from another chain.</summary>
    private void MakeRoom(List<Piece> pieces, List<Key> missing)
    {
        // False sorts first, so items that could still grow into a missing one go last. If an item
        // of effort 8 is missing, an item of effort 2 from its chain is kept and one of effort 4
        // from another chain is deleted. First requires at least one visible item that can be
        // destroyed.
        var spare = pieces.Where(piece => !piece.IsHidden && Bench.CanBeDestroyedByUser(Board, piece.Cell.Entity))
            .OrderBy(piece => missing.Exists(
                item => MergeItems[item].Chain == MergeItems[piece.Type].Chain && MergeItems[item].Effort > MergeItems[piece.Type].Effort))
            .ThenBy(piece => MergeItems[piece.Type].Effort).First();
        Act(new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = Board, BoardItemEntityId = spare.Cell.Entity }, Errand);
    }

    /// <summary>Returns the number of items on the board that are at the end of their chain.</summary>
    public int CountFinishedPieces() => Bench.IterateBoardCells(Board).Count(cell =>
        cell.IsOccupied && MergeItems[TypeOf(cell.Entity)] is { Chain.Number: > 0 } piece
        && piece.Chain.Items.Last().Key == TypeOf(cell.Entity));

    /// <summary>
    /// A snapshot from the start of WorkOn. It stays usable because the first action ends the work
    /// on it.
    /// </summary>
    private sealed record Piece(BoardCell Cell, Key Type, bool IsHidden);
}
