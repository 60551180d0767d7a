/*
 * Declares what can be asked about and done with the tile event, a map event with tiles, tools,
 * missions, a star meter, shops and rankings. IZoneTileEventInfo holds the queries and
 * IZoneTileEventLogic adds the commands, so code that just displays the event can depend on the
 * first alone. The commands return nothing, so their effect has to be read back through the
 * queries. The two records at the end bundle what the mission and milestone queries return.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Several queries take executionTime from the caller. Pass the same time to those that are asked
/// together, so that their answers fit each other.
/// </summary>
public interface IZoneTileEventInfo : IZoneMapEventInfo
{
    bool HasActiveEvent();
    bool IsTileEventFeatureFlagEnabled();
    bool IsTileEventFeatureUnlocked();
    EntityId GetActiveEventId();
    EntityId GetActiveEventContainer();
    ZoneTileEventConfig GetActiveEventConfig();
    ZoneTileEventConfig GetEventConfig(EntityId eventId);
    ZoneTileEventConfig GetRunningEventConfig(DateTime executionTime);
    AssetVariation GetActiveTileEventAssetVariation();
    EntityId GetActiveEventPassEventId();
    (int Width, int Height) GetStageDimensions();
    /// <summary>
    /// UseTool, CollectReward and ActivateMission address a tile by one flat index, while
    /// TryGetTileInfo takes x and y. Convert with this method and GetTileCoordinatesFromFlatIndex
    /// rather than computing an index elsewhere, since the order of the tiles isn't fixed here.
    /// </summary>
    int GetTileFlatIndex(int x, int y);
    (int X, int Y) GetTileCoordinatesFromFlatIndex(int flatIndex);
    bool IsTileVisible(int flatIndex);
    bool IsTileEmpty(int flatIndex);
    bool TryGetTileInfo(int x, int y, out ZoneTileEventTileInfo tileInfo);
    bool TryGetToolConfig(Key toolKey, out ZoneTileEventTileToolConfig tool);
    List<Key> GetActiveEventToolTypes();
    bool HasEnoughToolsToUseOnTile(int flatIndex, Key tool, DateTime now);
    /// <summary>
    /// affectedTiles isn't an out parameter: the caller creates the set and gets the tiles back by
    /// their being added to it. Pass an empty set, as nothing here promises that old entries are
    /// removed.
    /// </summary>
    bool TryGetAffectedTilesForTool(int flatIndex, Key tool, HashSet<int> affectedTiles);
    bool HasOnlyEmptyTiles(HashSet<int> affectedTiles);
    bool HasClearedTileDuringEvent();
    ZoneTileEventMissionsInfo GetMissionsInfo(DateTime executionTime);
    int GetOpenMissionSlotsAmount(DateTime executionTime);
    bool IsMissionClaimable(EntityId missionId);
    List<ZoneIntData> GetUncollectedEndRewards(DateTime executionTime);
    IReadOnlyList<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime);
    bool IsActiveTileEventStageReadyToBeFinished();
    int GetStarRatingOnCurrentStage(bool includeNotClaimedStars);
    bool IsCurrentActiveTileStage(EntityReference stageId);
    EntityId GetActiveStage();
    int GetCompletedStageCount();
    EntityId GetActiveTileStageEntryQuest();
    ZoneTileEventMilestonesInfo GetActiveStarMeterMilestones();
    MazeEventGoalPrizeInfo GetTileEventQuestInfo();
    MainPrizeType GetMainPrizeTypeByIndex(int prizeIndex);
    IReadOnlyList<ZoneTileEventUnclaimedMilestone> GetUnclaimedStarMeterMilestones();
    List<ZoneTileEventShopOffer> GetActivePersistentShopOffers();
    int GetRankingBracketSize(EventRankingType rankingType);
    bool IsParticipatingOnRanking(EventRankingType rankingType);
    int GetEventEndRanking(EventRankingType rankingType);
    IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType);
    bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType);
    bool IsMissingEventDailyRanking(DateTime executionTime);
    bool IsMissingEventLastDailyRanking(DateTime executionTime);
    bool IsMissingEventEndRanking();
    bool HasDailyRankingReward();
    int GetDailyRankingDay();
    int GetDailyRankingFinishedStageAmount();
    int GetDailyRankingRewardRanking();
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType);
}

/// <summary>
/// Extends the queries, so whoever holds this can check and act on the same object, for example
/// with IsMissionClaimable before ClaimMission.
/// </summary>
public interface IZoneTileEventLogic : IZoneTileEventInfo
{
    void ParticipateOnScheduledEvent(EntityId eventId);
    void UseTool(Key tool, int flatIndex);
    void CollectReward(int flatIndex, EntityId placedObjectId);
    void ActivateMission(int flatIndex, EntityId missionId);
    void ClaimMission(EntityId missionId);
    void ClaimStarMeterMilestone(EntityId milestoneId);
    void PurchaseShopOffer(int offerIndex, DateTime executionTime);
    void PurchasePersistentShopOffer(int offerIndex);
    void ShopOfferEnded();
    void SkipActiveEventShopOfferIndex();
    void SetShopNotificationSeen();
    void SetRankingNotificationSeen();
    void CollectDailyRankingRewards();
    void StarCollectedOnStage(int amount);
    void FinishTileEventStage();
    void FinishActiveEvent();
    void SetTileEventDailyRanking(EntityId eventId, int day, int rank);
    void SetTileEventEndRanking(EntityId eventId, int rank, int globalRank, int teamRank);
    /// <summary>
    /// Takes the end ranks and one day's rank in a single call, which SetTileEventEndRanking and
    /// SetTileEventDailyRanking take separately.
    /// </summary>
    void SetFinalTileEventRanking(EntityId eventId, int rank, int globalRank, int teamRank, int day, int dailyRank);
    void SetDummyFinalRankingForActiveEvent();
}

/// <summary>The event's missions. The lists are those that are stored, so they must only be read.</summary>
public readonly record struct ZoneTileEventMissionsInfo(
    List<ZoneTileEventMissionState> ActiveMissions,
    int ClaimedMissionsAmount,
    int AvailableSlots,
    List<ZoneTileEventCollectableObjectState> ClearableMissions,
    List<ZoneTileEventCollectableObjectState> ActivatableMissions,
    List<ZoneTileEventMissionConfig> MissionConfigs);

/// <summary>
/// The lists are exposed as read-only, which doesn't make them copies. Equality of two values
/// compares ordinary lists by reference, not by content, and a default value holds null in place of
/// the lists.
/// </summary>
public readonly record struct ZoneTileEventMilestonesInfo(
    IReadOnlyList<ZoneMilestoneEntryConfig> NormalMilestones,
    IReadOnlyList<ZoneMilestoneEntryConfig> InfiniteMilestones,
    IReadOnlyList<ZoneIntData> FinishedStageStarsReward);
