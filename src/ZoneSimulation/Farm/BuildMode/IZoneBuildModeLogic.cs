/*
 * Declares how buildings are placed and how the player's own are tracked. PurchaseBuilding checks
 * the unlock and takes payment, while PlaceBuilding does neither.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneBuildModeInfo
{
    bool IsBuildByPlayer(EntityId entityId);
    IEnumerable<EntityId> GetAllBuildByPlayer(EntityId stageId);
    int GetFreeAmount(Key zoneType);
    int GetEntityLevel(bool placedFromRewards, Key buildingToBuild);
}

public interface IZoneBuildModeLogic : IZoneBuildModeInfo
{
    void PurchaseBuilding(
        Key zoneType,
        EntityId stageId,
        int cellX,
        int cellY,
        int footprintRotation,
        bool useHardCurrency,
        bool buildingIsRewards);
    void PrepareNewEntity(EntityId entityId, Key zoneType);
    EntityId PlaceBuilding(
        Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation, bool buildingIsReward);
    /// <summary>
    /// Returns false for a pre-placed entity, which isn't tracked as the player's, and true
    /// otherwise.
    /// </summary>
    bool OnBuildingRemoved(EntityId entityId);
    void OnBuildingAdded(EntityId entityId, EntityId stageId);
    void PermanentlyRemoveWorldObject(EntityId entityId);
}
