/*
 * Gives views one entry point to what they may know about stages, feature by feature. The property
 * types are info, provider and query interfaces instead of the logic interfaces that IZoneLocator
 * hands to features, so a view can't reach the operations through their declared types. Several of
 * these interfaces also appear in IZoneLocator, so a change to one of them affects features and
 * views alike.
 */
namespace Modules.ZoneSimulation;

/// <summary>The information about stages that views may read.</summary>
public interface IZoneStageDataProvider
{
    IZoneGridDataProvider Grid { get; }
    IZoneLocationInfo Location { get; }
    IZoneProcessDataProvider Process { get; }
    IZoneProductionDataProvider Production { get; }
    IZoneConvertZoneTypeInfo ConvertZoneTypeInfo { get; }
    IZoneImpostorInfo ImpostorInfo { get; }
    IZoneMultiCollectableInfo MultiCollectableInfo { get; }
    IIZoneBoostInfo Boost { get; }
    IZoneCollectInfo Collect { get; }
    IZoneProductionBuildingDataProvider ProductionBuilding { get; }
    IZoneVisualProgressionBuildingInfo VisualProgressionBuildingInfo { get; }
    IZoneProductionQueueInfo ProductionQueue { get; }
    IZoneAutoProductionDataProvider AutoProduction { get; }
    IZoneTypeDataProvider ZoneType { get; }
    IZoneFarmPlotDataProvider FarmPlot { get; }
    IZoneAnimalDataProvider Animal { get; }
    IZoneAnimalFeedInfo AnimalFeed { get; }
    IZoneBuildingDataProvider Building { get; }
    IZoneConstructionDataProvider Construction { get; }
    IZoneBuildModeInfo BuildMode { get; }
    /// <summary>
    /// Has the same type as the rift board below. A view that shows orders has to be told which of
    /// the two boards it belongs to, since the type doesn't say.
    /// </summary>
    IZoneOrderBoardInfo OrderBoard { get; }
    IZoneOrderBoardInfo RiftOrderBoard { get; }
    IZoneBoatInfo Boat { get; }
    IZoneMarketDataProvider Market { get; }
    IZonePricingDataProvider Pricing { get; }
    IZoneOneTimeRewardInfo OneTimeRewards { get; }
    IZoneStorageDataProvider Storage { get; }
    IZoneLevelDataProvider LevelData { get; }
    IZoneUnveilInfo UnveilInfo { get; }
    IZoneSkipTimerInfo SkipTimerInfo { get; }
    IZoneConversionBuildingDataProvider ConversionBuildings { get; }
    /// <summary>
    /// Only one energy is offered here, while IZoneLocator has three energy properties.
    /// </summary>
    IZoneEnergyProvider Energy { get; }
    IZoneDynamiteInfo DynamiteInfo { get; }
    IZoneRandomLootInfo RandomLoot { get; }
    IZoneItemShopInfo ItemShop { get; }
    IZoneResourceFactoryLogicInfo ResourceFactory { get; }
    IZoneAnimalEncounterDataProvider AnimalEncounter { get; }
    IZoneMerchantBuildingDataProvider MerchantBuilding { get; }
    IZoneGiftableTreasureInfo GiftableTreasureInfo { get; }
    IZoneNpcHomeInfo NpcHomeInfo { get; }
    IZoneWeatherInfo Weather { get; }
    IZoneStagePrefabsInfo StagePrefabs { get; }
    IZoneUpgradeLevelInfo UpgradeLevelData { get; }
    IZoneLockableTreasureInfo LockableTreasure { get; }
    IZoneQuestSystemsInfo QuestSystemsInfo { get; }
    IZoneLimitedProductionBuildingInfo LimitedProductionBuildings { get; }
    IZoneUpgradeableLimitedProductionBuildingInfo UpgradeableLimitedProductionBuildingInfo { get; }
    IZoneMultiProductionInfo MultiProductionInfo { get; }
    /// <summary>
    /// Milestones of stages and of events are separate features with separate progress, so neither
    /// can stand in for the other.
    /// </summary>
    IZoneStageMilestonesInfo StageMilestones { get; }
    IZoneEventMilestonesInfo EventMilestones { get; }
    IZoneStageChallengeInfo StageChallenge { get; }
    /// <summary>
    /// The very type that features use, not a reduced one for views.
    /// </summary>
    IZoneEntityQuery EntityQuery { get; }
    IZoneParentObjectInfo ParentObject { get; }
    IZoneWorldPuzzleInfo WorldPuzzle { get; }
    IZoneStageExitInfo StageExit { get; }
    IZoneStageInventoryInfo StageInventoryInfo { get; }
}
