namespace Modules.ZoneSimulation.Logic;

public interface IZoneUpgradeableLimitedProductionBuildingInfo
{
    bool CanAffordUpgrade(EntityId entityId);
    bool HasReachedMaxLevel(EntityId entityId);
    List<ZoneTypeNames.Key> GetProductionRewards(EntityId entityId);
    ZoneMultiProductionConfig GetProductionConfig(EntityId entityId);
    ZoneUpgradeCostConfig? GetUpgradeCostConfig(ZoneTypeNames.Key zoneType);
    int GetMaxLevel(ZoneTypeNames.Key zoneType);
    List<ZoneIntData> GetAccumulatedRewards(EntityId entityId);
    int GetLevelsPerStar();
    bool CanCollect(EntityId entityId, DateTime executionTime);
    bool IsProductionRunning(EntityId entityId, DateTime atTime);
    TimeSpan GetRemainingProductionTime(EntityId entityId, DateTime executionTime);
    bool IsUpgradeItem(ZoneTypeNames.Key zoneType);
    List<ZoneTypeNames.Key> GetExistingBuildingsWithUpgradeCosts(ZoneTypeNames.Key itemType);
    List<ZoneIntData> GetAccumulatedRewards(ZoneTypeNames.Key buildingType, int currentLevel);
    int GetCurrentStars(int upgradeLevel);
}

public interface IZoneUpgradeableLimitedProductionBuildingLogic : IZoneUpgradeableLimitedProductionBuildingInfo
{
    void Upgrade(EntityId entityId);
    void Collect(EntityId entityId);
    void Convert(EntityId entityId);
}
