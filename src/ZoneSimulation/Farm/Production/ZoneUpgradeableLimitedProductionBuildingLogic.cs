/*
 * Combines the upgrade levels, the limited harvests and the configs of multi production for one
 * kind of building, mostly by passing calls on. Its own part is the link between level and reward:
 * GetAccumulatedRewards works out the loot from the level at the moment of the call. Collect hands
 * AddRewards to TakeHarvest, which takes it as a callback. Since a waiting harvest has no stored
 * reward here, Upgrade refuses until it was collected.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// An event's building with a limited number of harvests, which grow with the levels that the player buys. Its levels are counted from 0.
/// </summary>
public sealed class ZoneUpgradeableLimitedProductionBuildingLogic(IZoneLocator locator)
    : ZoneLogic(locator), IZoneUpgradeableLimitedProductionBuildingLogic
{
    public const int LevelsPerStar = 10;

    private IZoneUpgradeLevelLogic Levels => Locator.UpgradeLevelLogic;

    private IZoneLimitedProductionBuildingLogic Harvests => Locator.LimitedProductionBuildingLogic;

    public bool CanAffordUpgrade(EntityId entityId) => Levels.CanAffordUpgrade(entityId, ZoneUpgradeLevelLogic.CurrentLevel);

    public bool HasReachedMaxLevel(EntityId entityId) => Levels.HasReachedMaxLevel(entityId);

    public ZoneUpgradeCostConfig? GetUpgradeCostConfig(Key zoneType) => Levels.GetUpgradeCostConfig(zoneType);

    public int GetMaxLevel(Key zoneType) => Levels.GetMaxLevel(zoneType);

    public bool IsUpgradeItem(Key zoneType) => Levels.IsUpgradeItem(zoneType);

    public List<Key> GetExistingBuildingsWithUpgradeCosts(Key itemType) => Levels.GetExistingBuildingsWithUpgradeCosts(itemType);

    public int GetLevelsPerStar() => LevelsPerStar;

    /// <summary>
    /// The 1 makes up for levels that are counted from 0, and the division rounds down: level 8
    /// gives 0 stars, level 9 gives 1 and level 19 gives 2.
    /// </summary>
    public int GetCurrentStars(int upgradeLevel) => (upgradeLevel + 1) / LevelsPerStar;

    public ZoneMultiProductionConfig GetProductionConfig(EntityId entityId) => Locator.MultiProductionLogic.GetProductionConfig(entityId);

    /// <summary>
    /// Keeps the order of the accumulated rewards and drops their amounts.
    /// </summary>
    public List<Key> GetProductionRewards(EntityId entityId) => GetAccumulatedRewards(entityId).ConvertAll(reward => reward.ZoneType);

    public List<ZoneIntData> GetAccumulatedRewards(EntityId entityId) =>
        GetAccumulatedRewards(TypeOf(entityId), Levels.GetCurrentUpgradeLevel(entityId));

    /// <summary>
    /// Level 0 already has loot, so the number asked for is one higher than the level: 1 at level 0
    /// and 5 at level 4. The items are gathered in a new list, apart from the config's own.
    /// </summary>
    public List<ZoneIntData> GetAccumulatedRewards(Key buildingType, int currentLevel)
    {
        List<ZoneIntData> rewards = [];
        ItemUtils.AddItemsToItemList(
            Locator.MultiProductionLogic.GetProductionConfig(buildingType).GetFirstLoot(currentLevel + 1), rewards);
        return rewards;
    }

    public bool CanCollect(EntityId entityId, DateTime executionTime) => Harvests.HasFinishedProduction(entityId, executionTime);

    /// <summary>
    /// A building without a process counts as not running.
    /// </summary>
    public bool IsProductionRunning(EntityId entityId, DateTime atTime) =>
        Locator.ProcessLogic.TryGetProcessId(entityId, out var process) && Locator.ProcessLogic.IsRunning(process, atTime);

    public TimeSpan GetRemainingProductionTime(EntityId entityId, DateTime executionTime) =>
        Harvests.GetTimeUntilProcessFinished(entityId, executionTime);

    public void Upgrade(EntityId entityId)
    {
        // Upgrading first would pay the waiting harvest at the new level.
        if (CanCollect(entityId, Now))
            throw Refusal($"Entity with ID: {entityId} cannot be upgraded because production needs to be collected first.");

        var type = TypeOf(entityId);
        var chestEvent = Locator.ChestEventLogic.GetEventForBuildingType(type);

        Levels.Upgrade(entityId);
        // Level and rewards are read after the upgrade, so the event carries the new ones.
        Publish(new ZoneUpgradeableLimitedProductionBuildingUpgradedEvent(
            type, chestEvent, Levels.GetCurrentUpgradeLevel(entityId), GetAccumulatedRewards(entityId)));
    }

    public void Collect(EntityId entityId) => Harvests.TakeHarvest(entityId, AddRewards);

    public void Convert(EntityId entityId) => Harvests.ConvertBuilding(entityId);

    /// <summary>
    /// Uses the level that the building has when the harvest is taken.
    /// </summary>
    private void AddRewards(EntityId entityId) => GrantLoot(entityId, GetAccumulatedRewards(entityId));
}
