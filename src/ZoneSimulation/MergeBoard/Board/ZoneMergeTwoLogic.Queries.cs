/*
 * Answers questions about boards and their items without changing them. Most queries go through
 * GetBoard, which refuses a board that hasn't been started. What may be done with an item rests on
 * two sources: the marks in its start state and whether it is in a bubble. IsUnmarked looks at the
 * marks alone, and IsInteractable adds the bubble. The merge, swap and destroy checks are built on
 * these.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMergeTwoLogic
{
    public bool IsBoardStarted(Key boardZoneType) => _boards.Contains(boardZoneType);

    /// <summary>
    /// Takes the first board in the list, or Key.None if none has been started.
    /// </summary>
    public Key GetCurrentlyActiveBoard() => _boards.GetList() is [var first, ..] ? first.ZoneType : Key.None;

    public ZoneMergeTwoBoardState GetBoard(Key boardZoneType) => _boards.TryGet(boardZoneType) ?? throw Refusal("Board not active");

    /// <summary>
    /// Keeps one entry per cell, empty cells included, so an index here matches the index in Cells.
    /// </summary>
    public List<Key> GetSlotItems(Key boardZoneType) => [.. GetBoard(boardZoneType).Cells.Select(TypeOf)];

    /// <summary>
    /// Runs lazily, so an inactive board is refused when the iteration starts and not at the call.
    /// </summary>
    public IEnumerable<BoardCell> IterateBoardCells(Key boardZoneType)
    {
        foreach (var cell in GetBoard(boardZoneType))
            yield return cell;
    }

    public BoardPosition GetEntityBoardPosition(Key boardZoneType, EntityId entityId) =>
        GetBoard(boardZoneType).GetEntityPosition(entityId);

    public bool TryGetEntityBoardPosition(Key boardZoneType, EntityId entityId, out BoardPosition position) =>
        GetBoard(boardZoneType).TryGetEntityPosition(entityId, out position);

    public EntityId GetBoardEntity(Key boardZoneType, BoardPosition position) => GetBoard(boardZoneType).GetEntity(position);

    public bool IsBoardFull(Key boardZoneType) => Array.IndexOf(GetBoard(boardZoneType).Cells, EntityId.Invalid) < 0;

    public bool IsCellHidden(Key boardZoneType, EntityId entityId) => MarksOf(entityId).IsHidden;

    public bool IsCellCovered(Key boardZoneType, EntityId entityId) => MarksOf(entityId).IsCovered;

    /// <summary>
    /// True as long as the mark exists, even if the player has reached the level. A negative level
    /// is reported as 0.
    /// </summary>
    public bool IsCellLocked(Key boardZoneType, EntityId entityId, out int unlockLevel)
    {
        unlockLevel = Math.Max(MarksOf(entityId).UnlockLevel, 0);
        return unlockLevel > 0;
    }

    public bool HasUnlockableSlots(Key boardZoneType) => IterateBoardCells(boardZoneType).Any(IsUnlockable);

    /// <summary>
    /// Of three matching items with one in a bubble, the result is 3 with includeNonInteractable
    /// and 2 without.
    /// </summary>
    public int GetAmountOfItemsOnBoard(Key boardZoneType, Key itemType, bool includeNonInteractable) =>
        GetBoard(boardZoneType).Cells.Count(item =>
            item != EntityId.Invalid && TypeOf(item) == itemType && (includeNonInteractable || IsInteractable(item)));

    /// <summary>
    /// Finding the position throws if the board isn't active or the item isn't on it, unlike the
    /// overload by position, which returns false for an inactive board.
    /// </summary>
    public bool CanInvoke(Key boardZoneType, EntityId boardEntityId, DateTime executionTime, out CouldNotInvokeReason reason) =>
        CanInvoke(GetEntityBoardPosition(boardZoneType, boardEntityId), boardZoneType, executionTime, out reason);

    public bool CanInvoke(BoardPosition position, Key boardZoneType, DateTime executionTime, out CouldNotInvokeReason reason)
    {
        reason = CouldNotInvokeReason.None;
        var item = _boards.TryGet(boardZoneType)?.GetEntity(position) ?? EntityId.Invalid;
        if (item == EntityId.Invalid)
            return false;

        // The type of item decides who answers. The reason comes from producers, so for other
        // items and empty cells it stays None even when the result is false.
        return Producers.IsProducer(item, out _)
            ? Producers.CanProduce(boardZoneType, item, executionTime, out reason)
            : Locator.MergeTwoCollectableLogic.CanCollect(boardZoneType, item);
    }

    public bool TryGetEntityCombinationResult(
        Key boardZoneType, EntityId moveEntityId, EntityId targetEntityId, out ZoneMergeTwoCombinationConfig combination)
    {
        combination = default;

        // The target may be hidden, because merging is how the player reveals it.
        var isTargetOpen = MarksOf(targetEntityId) is { IsCovered: false, HasUnlockLevel: false } && !IsInBubble(targetEntityId);
        // The first test stops an item dropped on its own cell from merging with itself. The moved
        // item has to be free of marks and bubbles, which is stricter than the rule for the
        // target.
        return moveEntityId != targetEntityId
            && IsInteractable(moveEntityId)
            && isTargetOpen
            && TryGetCombinationConfig(TypeOf(moveEntityId), TypeOf(targetEntityId), out combination);
    }

    public bool CanCellsSwapPositions(Key boardZoneType, EntityId moveEntity, EntityId targetEntity)
    {
        // Called just for its refusal if the board isn't active.
        _ = GetBoard(boardZoneType);
        // Bubbles aren't considered, so a bubbled item can change places with a free one.
        return IsUnmarked(moveEntity) && IsUnmarked(targetEntity);
    }

    public bool CanBeDestroyedByUser(Key boardZoneType, EntityId entityId)
    {
        // Hidden, covered, locked and bubbled items can't be destroyed by the player, whatever
        // their type.
        if (!IsInteractable(entityId))
            return false;

        var type = TypeOf(entityId);
        return !Design.MergeTwoCollectableConfigs.Contains(type)
            && !Design.MergeTwoProducerConfigs.Contains(type)
            && !ZoneKeyLookUp.IsInGroup(type, Group.MergeTwoVisualProgressionResource)
            && !ZoneKeyLookUp.IsInGroup(type, Group.MergeTwoProducerComponent);
    }

    /// <summary>Returns the obstacles of an item. There are none for an item that started free, and for an empty cell.</summary>
    private ZoneMergeTwoBoardItemStartState MarksOf(EntityId item) => _startStates.TryGet(item) ?? default;

    private bool IsUnmarked(EntityId item) => MarksOf(item) is { IsHidden: false, IsCovered: false, HasUnlockLevel: false };

    private bool IsInteractable(EntityId item) => IsUnmarked(item) && !IsInBubble(item);

    private bool IsInBubble(EntityId item) => Locator.MergeTwoItemBubbleLogic.IsInBubble(item);

    /// <summary>
    /// With player level 5, a mark of 5 qualifies and one of 6 doesn't. Empty cells and items
    /// without an unlock level don't count.
    /// </summary>
    private bool IsUnlockable(BoardCell cell) => MarksOf(cell.Entity) is { HasUnlockLevel: true } marks && marks.UnlockLevel <= PlayerLevel;
}
