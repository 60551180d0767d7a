/*
 * Covers limited production buildings that can be upgraded by level. Queries about cost, level,
 * rewards and timing are separate from upgrading, collecting and converting.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneUpgradeableLimitedProductionBuildingInfo
{
    bool CanAffordUpgrade(EntityId entityId);
    bool HasReachedMaxLevel(EntityId entityId);
    List<Key> GetProductionRewards(EntityId entityId);
    ZoneMultiProductionConfig GetProductionConfig(EntityId entityId);
    /// <summary>
    /// Can be null, so callers must handle a type without a cost configuration.
    /// </summary>
    ZoneUpgradeCostConfig? GetUpgradeCostConfig(Key zoneType);
    int GetMaxLevel(Key zoneType);
    List<ZoneIntData> GetAccumulatedRewards(EntityId entityId);
    int GetLevelsPerStar();
    bool CanCollect(EntityId entityId, DateTime executionTime);
    bool IsProductionRunning(EntityId entityId, DateTime atTime);
    TimeSpan GetRemainingProductionTime(EntityId entityId, DateTime executionTime);
    bool IsUpgradeItem(Key zoneType);
    List<Key> GetExistingBuildingsWithUpgradeCosts(Key itemType);
    /// <summary>
    /// Needs no entity, so rewards can be asked for at any level.
    /// </summary>
    List<ZoneIntData> GetAccumulatedRewards(Key buildingType, int currentLevel);
    /// <summary>
    /// Takes the level itself, not an entity.
    /// </summary>
    int GetCurrentStars(int upgradeLevel);
}

public interface IZoneUpgradeableLimitedProductionBuildingLogic : IZoneUpgradeableLimitedProductionBuildingInfo
{
    void Upgrade(EntityId entityId);
    void Collect(EntityId entityId);
    void Convert(EntityId entityId);
}
