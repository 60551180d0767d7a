namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoInfo
{
    bool IsBoardStarted(ZoneTypeNames.Key boardZoneType);
    ZoneTypeNames.Key GetCurrentlyActiveBoard();
    List<ZoneTypeNames.Key> GetSlotItems(ZoneTypeNames.Key boardZoneType);
    bool CanInvoke(BoardPosition position, ZoneTypeNames.Key boardZoneType, DateTime executionTime, out CouldNotInvokeReason reason);
    bool CanInvoke(ZoneTypeNames.Key boardZoneType, EntityId boardEntityId, DateTime executionTime, out CouldNotInvokeReason reason);
    bool TryGetCombinationConfig(ZoneTypeNames.Key moveType, ZoneTypeNames.Key targetType, out ZoneMergeTwoCombinationConfig combination);
    bool TryGetEntityCombinationResult(
        ZoneTypeNames.Key boardZoneType, EntityId moveEntityId, EntityId targetEntityId, out ZoneMergeTwoCombinationConfig combination);
    bool TryGetBaseItem(ZoneTypeNames.Key itemType, out ZoneTypeNames.Key baseItemType);
    IEnumerable<BoardCell> IterateBoardCells(ZoneTypeNames.Key boardZoneType);
    BoardPosition GetEntityBoardPosition(ZoneTypeNames.Key boardZoneType, EntityId entityId);
    bool TryGetEntityBoardPosition(ZoneTypeNames.Key boardZoneType, EntityId entityId, out BoardPosition position);
    EntityId GetBoardEntity(ZoneTypeNames.Key boardZoneType, BoardPosition position);
    bool IsCellHidden(ZoneTypeNames.Key boardZoneType, EntityId entityId);
    bool IsCellCovered(ZoneTypeNames.Key boardZoneType, EntityId entityId);
    bool IsCellLocked(ZoneTypeNames.Key boardZoneType, EntityId entityId, out int unlockLevel);
    bool IsBoardFull(ZoneTypeNames.Key boardZoneType);
    ZoneMergeTwoBoardState GetBoard(ZoneTypeNames.Key boardZoneType);
    List<(ZoneTypeNames.Key Item, ZoneMergeTwoCollectionsState.ItemState State)> GetMergeChain(ZoneTypeNames.Key itemType);
    bool CanCellsSwapPositions(ZoneTypeNames.Key boardZoneType, EntityId moveEntity, EntityId targetEntity);
    bool HasUnlockableSlots(ZoneTypeNames.Key boardZoneType);
    int GetAmountOfItemsOnBoard(ZoneTypeNames.Key boardZoneType, ZoneTypeNames.Key itemType, bool includeNonInteractable);
    bool CanBeDestroyedByUser(ZoneTypeNames.Key boardZoneType, EntityId entityId);
}

public interface IZoneMergeTwoLogic : IZoneMergeTwoInfo
{
    IZoneListWriteAccess<ZoneMergeTwoBoardItemStartState, EntityId> BoardStartStates { get; }
    void StartBoard(ZoneTypeNames.Key boardZoneType);
    void MoveBoardItem(BoardPosition startCell, BoardPosition targetCell, ZoneTypeNames.Key boardZoneType);
    void Invoke(EntityId boardItemEntity, ZoneTypeNames.Key boardZoneType);
    void RemoveBoardItem(
        ZoneTypeNames.Key boardZoneType, BoardPosition position, MergeTwoBoardItemRemoved.RemoveContext context, bool destroyEntityStates);
    void RemoveBoardItem(
        ZoneTypeNames.Key boardZoneType, EntityId itemEntityId, MergeTwoBoardItemRemoved.RemoveContext context, bool destroyEntityStates);
    EntityId AddBoardItem(
        ZoneTypeNames.Key boardZoneType,
        ZoneTypeNames.Key itemType,
        BoardPosition? spawnLocationHint,
        MergeTwoBoardItemAdded.Context context,
        bool sendEvent,
        BoardPosition? originLocationHint);
    void UnlockTilesViaPlayerLevel(ZoneTypeNames.Key boardZoneType);
    void Destroy(EntityId boardItemEntityId, ZoneTypeNames.Key boardZoneType, bool validate);
    void DuplicateBoardEntity(ZoneTypeNames.Key boardZoneType, EntityId boardEntityId);
    void UpgradeBoardEntity(ZoneTypeNames.Key boardZoneType, EntityId boardEntityId);
    void DowngradeBoardEntity(ZoneTypeNames.Key boardZoneType, EntityId boardEntityId);
    void AddBoardItem(
        ZoneTypeNames.Key boardZoneType, EntityId boardItem, BoardPosition? spawnLocationHint, MergeTwoBoardItemAdded.Context context);

    /// <summary>
    /// For an item that takes another one's place. An automatic producer may have filled the last free cell meanwhile: then the item
    /// waits among the gifts.
    /// </summary>
    void AddBoardItemOrGift(
        ZoneTypeNames.Key boardZoneType, ZoneTypeNames.Key itemType, BoardPosition spawnLocationHint,
        MergeTwoBoardItemAdded.Context context);
}
