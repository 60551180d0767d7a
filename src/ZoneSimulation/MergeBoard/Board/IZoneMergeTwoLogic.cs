/*
 * Declares the central access to merge boards, with the queries in the first interface and the
 * commands added by the second. Most members take the type of the board first and then name an
 * item by its entity or by its position. Board actions reach the commands through the locator,
 * while code that only reads can make do with the queries.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoInfo
{
    bool IsBoardStarted(Key boardZoneType);
    Key GetCurrentlyActiveBoard();
    List<Key> GetSlotItems(Key boardZoneType);
    /// <summary>
    /// Can be asked by position or, in the overload below, by entity; both report through the
    /// reason why the answer is no.
    /// </summary>
    bool CanInvoke(BoardPosition position, Key boardZoneType, DateTime executionTime, out CouldNotInvokeReason reason);
    bool CanInvoke(Key boardZoneType, EntityId boardEntityId, DateTime executionTime, out CouldNotInvokeReason reason);
    /// <summary>
    /// Looks up a combination by item types alone, so no board is needed. Both arguments have the
    /// same type, so the compiler won't notice if they are swapped.
    /// </summary>
    bool TryGetCombinationConfig(Key moveType, Key targetType, out ZoneMergeTwoCombinationConfig combination);
    /// <summary>
    /// Asks the same for two concrete items on a board, the moved one first.
    /// </summary>
    bool TryGetEntityCombinationResult(
        Key boardZoneType, EntityId moveEntityId, EntityId targetEntityId, out ZoneMergeTwoCombinationConfig combination);
    bool TryGetBaseItem(Key itemType, out Key baseItemType);
    IEnumerable<BoardCell> IterateBoardCells(Key boardZoneType);
    BoardPosition GetEntityBoardPosition(Key boardZoneType, EntityId entityId);
    /// <summary>
    /// The variant for an entity that may not be on the board: the bool tells whether the position
    /// can be used.
    /// </summary>
    bool TryGetEntityBoardPosition(Key boardZoneType, EntityId entityId, out BoardPosition position);
    EntityId GetBoardEntity(Key boardZoneType, BoardPosition position);
    bool IsCellHidden(Key boardZoneType, EntityId entityId);
    bool IsCellCovered(Key boardZoneType, EntityId entityId);
    bool IsCellLocked(Key boardZoneType, EntityId entityId, out int unlockLevel);
    bool IsBoardFull(Key boardZoneType);
    ZoneMergeTwoBoardState GetBoard(Key boardZoneType);
    List<(Key Item, ZoneMergeTwoCollectionsState.ItemState State)> GetMergeChain(Key itemType);
    bool CanCellsSwapPositions(Key boardZoneType, EntityId moveEntity, EntityId targetEntity);
    bool HasUnlockableSlots(Key boardZoneType);
    /// <summary>
    /// The flag decides whether items that can't be interacted with are counted too.
    /// </summary>
    int GetAmountOfItemsOnBoard(Key boardZoneType, Key itemType, bool includeNonInteractable);
    bool CanBeDestroyedByUser(Key boardZoneType, EntityId entityId);
}

public interface IZoneMergeTwoLogic : IZoneMergeTwoInfo
{
    IZoneListWriteAccess<ZoneMergeTwoBoardItemStartState, EntityId> BoardStartStates { get; }
    void StartBoard(Key boardZoneType);
    /// <summary>
    /// Start and target have the same type, so keep their order: swapped arguments still compile.
    /// </summary>
    void MoveBoardItem(BoardPosition startCell, BoardPosition targetCell, Key boardZoneType);
    void Invoke(EntityId boardItemEntity, Key boardZoneType);
    /// <summary>
    /// Can be called by position or, in the overload below, by entity. The caller has to decide
    /// whether the item's entity states go with it, which matters when the entity lives on
    /// elsewhere.
    /// </summary>
    void RemoveBoardItem(
        Key boardZoneType, BoardPosition position, MergeTwoBoardItemRemoved.RemoveContext context, bool destroyEntityStates);
    void RemoveBoardItem(
        Key boardZoneType, EntityId itemEntityId, MergeTwoBoardItemRemoved.RemoveContext context, bool destroyEntityStates);
    /// <summary>
    /// Takes an item type and returns the entity of the item. Both locations are optional hints and
    /// may be null.
    /// </summary>
    EntityId AddBoardItem(
        Key boardZoneType,
        Key itemType,
        BoardPosition? spawnLocationHint,
        MergeTwoBoardItemAdded.Context context,
        bool sendEvent,
        BoardPosition? originLocationHint);
    void UnlockTilesViaPlayerLevel(Key boardZoneType);
    /// <summary>
    /// The delete action passes true for validate; other callers have to choose for themselves.
    /// </summary>
    void Destroy(EntityId boardItemEntityId, Key boardZoneType, bool validate);
    void DuplicateBoardEntity(Key boardZoneType, EntityId boardEntityId);
    void UpgradeBoardEntity(Key boardZoneType, EntityId boardEntityId);
    void DowngradeBoardEntity(Key boardZoneType, EntityId boardEntityId);
    /// <summary>
    /// Places an entity that the caller already has, so unlike the overload above it returns none.
    /// </summary>
    void AddBoardItem(
        Key boardZoneType, EntityId boardItem, BoardPosition? spawnLocationHint, MergeTwoBoardItemAdded.Context context);

    /// <summary>
    /// Adds an item that replaces another one. If an automatic producer has filled the last free cell meanwhile, the item waits among the
    /// gifts.
    /// </summary>
    void AddBoardItemOrGift(
        Key boardZoneType, Key itemType, BoardPosition spawnLocationHint,
        MergeTwoBoardItemAdded.Context context);
}
