namespace Modules.ZoneSimulation.Logic;

public interface IZoneVideoAdsPlacementInfo
{
    List<ZoneIntData> GetNextVideoAdWatchRewards(EntityId entity, DateTime executionTime, bool usePeekRandom);
    IReadOnlyList<ZoneVideoAdRewardInfo> GetAllVideoAdRewardsOfPlacementInCycle(EntityId placementId);
    bool HasVideoAdPlacement(EntityId entityId);
    bool HasAvailableVideoAd(EntityId videoAdPlacementId, DateTime executionTime);
    bool IsVideoAdsFeatureUnlockedAndEnabled(Key featureFlagType);
    bool IsVideoAdsServerConfirmationEnabled();
    bool DoesAdSkipProductionBuildingTimer(EntityId productionBuildingId, EntityId videoAdId);
    ZoneOrderConfigData GetVideoAdOrderConfig(EntityId entityId, DateTime executionTime);
}

public interface IZoneVideoAdsPlacementLogic : IZoneVideoAdsPlacementInfo
{
    /// <summary>Counts a watched advertisement. productionBuildingId is the building whose timer it skips, if there is one.</summary>
    void AdWatched(EntityId entityId, EntityId productionBuildingId);

    void AdErrorOccured(EntityId entityId, int errorCode);
    void AdStarted(EntityId entityId);
    void DismissAd(EntityId entityId);
    void CreditConfirmedRewards(EntityId entityId, int adsWatchedInCycle);
}
