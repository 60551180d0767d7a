/*
 * Splits the inventory into queries and operations that change slots, both addressed by the type
 * of the board.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoInventoryInfo
{
    /// <summary>Returns one entry for each slot. An invalid id is an empty slot.</summary>
    List<EntityId> GetInventory(Key boardZoneType);

    bool IsInventoryFull(Key boardZoneType);
    ZoneIntData GetInventorySlotPrice(Key boardZoneType);
    bool HasPurchasedAllInventorySlots(Key boardZoneType);
}

public interface IZoneMergeTwoInventoryLogic : IZoneMergeTwoInventoryInfo
{
    void InitializeInventory(Key boardZoneType);
    void MoveBoardItemToInventory(BoardPosition cell, Key boardZoneType);
    /// <summary>
    /// The slot index must be the one at which the item is stored, otherwise the move is refused.
    /// </summary>
    void MoveBoardItemFromInventory(EntityId itemEntityId, int inventorySlotIndex, Key boardZoneType);
    void PurchaseInventorySlot(Key boardZoneType);
    int GetAmountOfItemsInInventory(Key boardZoneType, Key zoneType);
}
