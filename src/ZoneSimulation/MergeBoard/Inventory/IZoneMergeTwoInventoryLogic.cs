namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoInventoryInfo
{
    /// <summary>One entry a slot; the invalid id marks an empty one.</summary>
    List<EntityId> GetInventory(ZoneTypeNames.Key boardZoneType);

    bool IsInventoryFull(ZoneTypeNames.Key boardZoneType);
    ZoneIntData GetInventorySlotPrice(ZoneTypeNames.Key boardZoneType);
    bool HasPurchasedAllInventorySlots(ZoneTypeNames.Key boardZoneType);
}

public interface IZoneMergeTwoInventoryLogic : IZoneMergeTwoInventoryInfo
{
    void InitializeInventory(ZoneTypeNames.Key boardZoneType);
    void MoveBoardItemToInventory(BoardPosition cell, ZoneTypeNames.Key boardZoneType);
    void MoveBoardItemFromInventory(EntityId itemEntityId, int inventorySlotIndex, ZoneTypeNames.Key boardZoneType);
    void PurchaseInventorySlot(ZoneTypeNames.Key boardZoneType);
    int GetAmountOfItemsInInventory(ZoneTypeNames.Key boardZoneType, ZoneTypeNames.Key zoneType);
}
