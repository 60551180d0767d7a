namespace Modules.ZoneSimulation.Logic;

public interface IZoneBuildingInventoryDataProvider
{
    int GetHighestLevelOfBuilding(Key zoneType);
    int GetGiftedObjectsInZone(Key zoneType);
    bool IsBuildingInventoryArchetype(ZoneArchetype archetype);
    ItemDeductionInfo CanRemoveFromInventory(ZoneIntData amount, bool throwException);
}

public interface IZoneZoneBuildingInventoryLogic : IZoneBuildingInventoryDataProvider
{
    int GetInventoryAmount(Key zoneType);
    void AddToInventory(EntityId entityId, bool asGift);

    /// <summary>Refuses unless this many are stored at the highest stored level, from which they would be taken.</summary>
    void EnsureStored(ZoneIntData building);

    void RemoveFromInventory(ZoneIntData building);
    void IncreaseGiftedAmount(Key zoneType, int level);
}
