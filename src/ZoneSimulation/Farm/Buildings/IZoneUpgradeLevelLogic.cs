/*
 * Splits the levels of single buildings into queries and changes, so that readers can't alter a
 * level. An entity needs a level from Add before Upgrade or ResetLevel can work on it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneUpgradeLevelInfo
{
    int GetCurrentUpgradeLevel(EntityId entityId);
    bool HasUpgradeLevel(EntityId entityId);

    /// <summary>Returns the price of the next level. A negative level stands for the current one.</summary>
    ZoneIntData GetUpgradeCost(EntityId entityId, int level);

    ZoneUpgradeCostConfig? GetUpgradeCostConfig(Key zoneType);
    int GetMaxLevel(Key zoneType);
    bool HasReachedMaxLevel(EntityId entityId);
    bool CanAffordUpgrade(EntityId entityId, int level);
    bool CanBeUpgraded(Key type);
    /// <summary>
    /// Counts consecutive upgrades that the stock covers together, not each price on its own.
    /// </summary>
    int GetAmountOfPossibleUpgrades(EntityId entityId, DateTime executionTime);
    bool IsUpgradeItem(Key type);
    List<Key> GetExistingBuildingsWithUpgradeCosts(Key itemType);
}

public interface IZoneUpgradeLevelLogic : IZoneUpgradeLevelInfo
{
    void Upgrade(EntityId entityId);
    void ResetLevel(EntityId entityId, int level);
    void RemoveIfPresent(EntityId entityId);
    void Add(EntityId entityId, int level);
}
