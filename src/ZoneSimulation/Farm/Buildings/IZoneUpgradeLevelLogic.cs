namespace Modules.ZoneSimulation.Logic;

public interface IZoneUpgradeLevelInfo
{
    int GetCurrentUpgradeLevel(EntityId entityId);
    bool HasUpgradeLevel(EntityId entityId);

    /// <summary>A negative level means the current one.</summary>
    ZoneIntData GetUpgradeCost(EntityId entityId, int level);

    ZoneUpgradeCostConfig? GetUpgradeCostConfig(ZoneTypeNames.Key zoneType);
    int GetMaxLevel(ZoneTypeNames.Key zoneType);
    bool HasReachedMaxLevel(EntityId entityId);
    bool CanAffordUpgrade(EntityId entityId, int level);
    bool CanBeUpgraded(ZoneTypeNames.Key type);
    int GetAmountOfPossibleUpgrades(EntityId entityId, DateTime executionTime);
    bool IsUpgradeItem(ZoneTypeNames.Key type);
    List<ZoneTypeNames.Key> GetExistingBuildingsWithUpgradeCosts(ZoneTypeNames.Key itemType);
}

public interface IZoneUpgradeLevelLogic : IZoneUpgradeLevelInfo
{
    void Upgrade(EntityId entityId);
    void ResetLevel(EntityId entityId, int level);
    void RemoveIfPresent(EntityId entityId);
    void Add(EntityId entityId, int level);
}
