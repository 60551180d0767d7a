/*
 * Counts down the harvests of a building and converts it when none are left. TakeHarvest checks
 * the timer and the count, grants the rewards, saves the lower count and starts the next process
 * if harvests remain. After the last harvest no process is started, and ConvertBuilding accepts
 * the building. Timers are kept by the process logic, while this class stores the remaining
 * harvests.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Buildings that give a limited number of harvests and then turn into something else, with a last gift. Their levels are counted from 1.
/// </summary>
public sealed class ZoneLimitedProductionBuildingLogic(
    IZoneLocator locator, IZoneListWriteAccess<ZoneLimitedProductionBuildingState, EntityId> data)
    : ZoneLogic(locator), IZoneLimitedProductionBuildingLogic
{
    private const float GiftExplosionDelay = 0.5f;

    /// <summary>
    /// One buffer for both summary methods: the list they return is overwritten by the next call,
    /// so callers must use it at once or copy it.
    /// </summary>
    private readonly List<ZoneIntData> _tempRewardsList = [];

    public IZoneListWriteAccess<ZoneLimitedProductionBuildingState, EntityId> Data => data;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public IReadOnlyList<ZoneIntData> GetSummarizedRewards(EntityId entityId) =>
        GetSummarizedRewardsToLevel(TypeOf(entityId), Locator.UpgradeLevelLogic.GetCurrentUpgradeLevel(entityId));

    public IReadOnlyList<ZoneIntData> GetSummarizedRewardsToLevel(Key zoneType, int level)
    {
        _tempRewardsList.Clear();
        // Level 2 takes the first two loot entries, and level 0 gives an empty list.
        ItemUtils.AddItemsToItemList(GetProductionConfig(zoneType).GetFirstLoot(level), _tempRewardsList);
        return _tempRewardsList;
    }

    public bool HasFinishedProduction(EntityId entityId, DateTime atTime) => Processes.IsFinished(Processes.GetProcessId(entityId), atTime);

    public bool HasRunningProduction(EntityId entityId, DateTime atTime) => Processes.IsRunning(Processes.GetProcessId(entityId), atTime);

    public TimeSpan GetTimeUntilProcessFinished(EntityId entityId, DateTime executionTime) =>
        Processes.GetTimeUntilProcessFinished(Processes.GetProcessId(entityId), executionTime);

    /// <summary>
    /// A building without saved state has 0 cycles left.
    /// </summary>
    public int GetRemainingHarvestCycles(EntityId entityId) => data.TryGet(entityId)?.RemainingHarvestCycles ?? 0;

    public ZoneLimitedAutoProductionBuildingConfig GetLimitedProductionConfig(Key zoneType) =>
        Design.LimitedAutoProductionBuildings.Get(zoneType);

    public ZoneMultiProductionConfig GetProductionConfig(Key zoneType) => Design.MultiProductions.Get(zoneType);

    public int GetMaxLevel(Key productionBuildingType) => GetProductionConfig(productionBuildingType).LootPerLevel?.Count ?? 0;

    /// <summary>
    /// The harvest runs while the event is being built, so a refusal there means that no event is
    /// published.
    /// </summary>
    public void Collect(EntityId entityId) =>
        Publish(new ZoneLimitedProductionBuildingCollectedEvent(entityId, TakeHarvest(entityId, Locator.MultiProductionLogic.Collect)));

    public int TakeHarvest(EntityId entityId, Action<EntityId> grantRewards)
    {
        var building = data.Get(entityId);
        if (!HasFinishedProduction(entityId, Now))
            throw Refusal($"Entity with ID: {entityId} cannot be collected because the process is not finished yet.");

        // The last harvest goes from 1 to 0 and is allowed; at 0 the result would be -1 and is
        // refused.
        var remaining = building.RemainingHarvestCycles - 1;
        if (remaining < 0)
            throw Refusal($"Entity with ID: {entityId} has negative remaining harvest cycles: {remaining}");

        // Runs before the new process starts, because the normal Collect callback itself requires
        // a finished process. If it throws, the saved count stays as it was.
        grantRewards(entityId);
        data.Set(building with { RemainingHarvestCycles = remaining });
        if (remaining > 0)
            Locator.MultiProductionLogic.StartProductionProcess(entityId);

        return remaining;
    }

    public void ConvertBuilding(EntityId entityId)
    {
        var remaining = data.Get(entityId).RemainingHarvestCycles;
        if (remaining != 0)
            throw Refusal($"Cannot convert Building. Entity with ID {entityId} has {remaining} harvest cycles left.");

        // Read while the entity still has its old type, since the gift belongs to the building
        // that is about to disappear.
        var gift = GetLimitedProductionConfig(TypeOf(entityId)).GiftExplosionReward ?? [];
        // Checked before the conversion, so that a gift that can't be granted leaves the building
        // unconverted.
        Locator.ItemLogic.EnsureGrantable(gift);

        Locator.ConvertZoneTypeLogic.ConvertEntity(entityId, selectAfterCreation: true);
        gift.ForEach(GrantItem);
        Publish(new ZoneGiftExplosionEvent(gift, GiftExplosionDelay, entityId));
    }
}
