namespace Modules.ZoneSimulation.Logic;

public interface IZoneBuildModeInfo
{
    bool IsBuildByPlayer(EntityId entityId);
    IEnumerable<EntityId> GetAllBuildByPlayer(EntityId stageId);
    int GetFreeAmount(ZoneTypeNames.Key zoneType);
    int GetEntityLevel(bool placedFromRewards, ZoneTypeNames.Key buildingToBuild);
}

public interface IZoneBuildModeLogic : IZoneBuildModeInfo
{
    void PurchaseBuilding(
        ZoneTypeNames.Key zoneType,
        EntityId stageId,
        int cellX,
        int cellY,
        int footprintRotation,
        bool useHardCurrency,
        bool buildingIsRewards);
    void PrepareNewEntity(EntityId entityId, ZoneTypeNames.Key zoneType);
    EntityId PlaceBuilding(
        ZoneTypeNames.Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation, bool buildingIsReward);
    bool OnBuildingRemoved(EntityId entityId);
    void OnBuildingAdded(EntityId entityId, EntityId stageId);
    void PermanentlyRemoveWorldObject(EntityId entityId);
}
