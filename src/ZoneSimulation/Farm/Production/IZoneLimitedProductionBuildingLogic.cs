namespace Modules.ZoneSimulation.Logic;

public interface IZoneLimitedProductionBuildingInfo
{
    /// <inheritdoc cref="GetSummarizedRewardsToLevel"/>
    IReadOnlyList<ZoneIntData> GetSummarizedRewards(EntityId entityId);

    /// <summary>The contents of one harvest, added up by item. The list is reused by the next call, so copy it to keep it.</summary>
    IReadOnlyList<ZoneIntData> GetSummarizedRewardsToLevel(Key zoneType, int level);

    bool HasFinishedProduction(EntityId entityId, DateTime atTime);
    int GetRemainingHarvestCycles(EntityId entityId);
    ZoneLimitedAutoProductionBuildingConfig GetLimitedProductionConfig(Key zoneType);
    ZoneMultiProductionConfig GetProductionConfig(Key zoneType);
    int GetMaxLevel(Key productionBuildingType);
    bool HasRunningProduction(EntityId entityId, DateTime atTime);
}

public interface IZoneLimitedProductionBuildingLogic : IZoneLimitedProductionBuildingInfo
{
    IZoneListWriteAccess<ZoneLimitedProductionBuildingState, EntityId> Data { get; }
    void Collect(EntityId entityId);
    void ConvertBuilding(EntityId entityId);
    TimeSpan GetTimeUntilProcessFinished(EntityId entityId, DateTime executionTime);

    /// <summary>Takes the harvest that is ready and starts the next one. Returns how many are left.</summary>
    int TakeHarvest(EntityId entityId, Action<EntityId> grantRewards);
}
