/*
 * Covers buildings that make goods in slots: queries about their productions and slot prices, and
 * the changes a player can make.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneProductionBuildingDataProvider
{
    IZoneListReadAccess<ZoneProductionBuildingState, EntityId> Data { get; }
    /// <summary>
    /// Takes a time because the good in production depends on it. The timer skip charges for the
    /// GoodInProduction it returns.
    /// </summary>
    ZoneProductionInfo GetInfo(EntityId entityId, DateTime atTime);
    int GetSlotUnlockCost(Key buildingType, int slotIndex);
    bool HasFinishedProductions(EntityId entityId, DateTime atTime);
    bool HasGoodsInProduction(EntityId entityId, DateTime atTime);
    List<ProcessId> GetFinishedProductions(List<ProcessId> allProductions, DateTime atTime);
    int GetMaxSlotAmount(Key buildingType);
}

public interface IZoneProductionBuildingLogic : IZoneProductionBuildingDataProvider
{
    /// <summary>
    /// Writable version of the inherited read-only Data.
    /// </summary>
    new IZoneCompositeListWriteAccess<ZoneProductionBuildingState, EntityId, EntityId> Data { get; }
    void Create(EntityId entityId, Key itemToProduce, bool useHardCurrency);
    void SkipTimer(EntityId entityId);
    void Collect(EntityId entityId);
    void UnlockSlot(EntityId entityId);
}
