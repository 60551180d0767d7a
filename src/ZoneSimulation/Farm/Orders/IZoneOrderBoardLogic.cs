/*
 * Separates the queries about an order board from the interface that also changes it, so code that
 * only displays orders can take `IZoneOrderBoardInfo` alone. Slots are addressed by a position
 * from 0, and orders by their entity id.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneOrderBoardInfo
{
    int GetOrderIndexWithItemTypeAsReward(Key zoneType);
    int FindGeneratedSlotIndex(EntityId orderId);
    EntityId GetGeneratedSlotEntityId(int slotIndex);
    bool IsOrderFulfillable(int slotIndex, DateTime executionTime);
    bool IsAnyOrderFulfilled(DateTime dateTime);
    bool IsTimerActive(int slotIndex, DateTime atTime);
    ZoneOrderBoardSlotState GetSlotData(int index);
    int GetSlotsAmount();
    Dictionary<Key, BoostData> GetBuildingBoostData(int slotIndex);
    OrderCategory GetOrderCategory(int slotIndex);
    bool IsVideoAdOrderSlot(int slotIndex);
    bool Exists(EntityId entityId);
    bool IsFeatureUnlocked();
}

public interface IZoneOrderBoardLogic : IZoneOrderBoardInfo
{
    void UnlockOrderSlotsForLevel(int newPlayerLevel);
    void CreateNewOrder(int slotIndex, int playerLevel, bool setCooldownActive);
    /// <summary>
    /// Leaves the order in its slot, so `CreateNewOrder` has to follow; `DeleteOrder` already calls
    /// it.
    /// </summary>
    void CompleteOrder(int slotIndex, bool forHardCurrency);
    void SkipTimer(int slotIndex, bool payHardCurrency);
    void UpdateOrderBoard(int playerLevel);
    void DeleteOrder(int slotIndex);
    IEnumerable<EntityId> GetAllOrders();
    void ReplaceNpcOrders();
}
