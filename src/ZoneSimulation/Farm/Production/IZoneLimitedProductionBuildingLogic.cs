namespace Modules.ZoneSimulation.Logic;

public interface IZoneLimitedProductionBuildingInfo
{
    List<ZoneIntData> GetSummarizedRewards(EntityId entityId);
    List<ZoneIntData> GetSummarizedRewardsToLevel(ZoneTypeNames.Key zoneType, int level);
    bool HasFinishedProduction(EntityId entityId, DateTime atTime);
    int GetRemainingHarvestCycles(EntityId entityId);
    ZoneLimitedAutoProductionBuildingConfig GetLimitedProductionConfig(ZoneTypeNames.Key zoneType);
    ZoneMultiProductionConfig GetProductionConfig(ZoneTypeNames.Key zoneType);
    int GetMaxLevel(ZoneTypeNames.Key productionBuildingType);
    bool HasRunningProduction(EntityId entityId, DateTime atTime);
}

public interface IZoneLimitedProductionBuildingLogic : IZoneLimitedProductionBuildingInfo
{
    IZoneListWriteAccess<ZoneLimitedProductionBuildingState, EntityId> Data { get; }
    void Collect(EntityId entityId);
    void ConvertBuilding(EntityId entityId);
    TimeSpan GetTimeUntilProcessFinished(EntityId entityId, DateTime executionTime);
}
