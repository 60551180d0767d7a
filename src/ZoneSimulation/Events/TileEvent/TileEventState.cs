/*
 * Stores a player's progress in the tile event, from the current board to shops, rankings and the
 * star meter. TileStageGenerator replaces the board's part for a new stage and keeps the rest,
 * while TileBoard changes the lists in place. Copying the record copies its numbers but shares its
 * lists.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneTileEventState
{
    public EntityId ActiveEvent;
    public EntityId ActiveTileStage;
    /// <summary>
    /// Part of the random seeds, so changing it during a stage changes the look of its tiles.
    /// </summary>
    public int FinishedStageAmount;
    public List<ZoneTileEventMissionState> ActiveMissions;
    public List<EntityId> ActiveStageSlices;
    public int ActiveStageExitFlatIndex;
    public int ActiveStageWidth;
    public int ActiveStageHeight;
    /// <summary>
    /// One entry for each x, holding the flags of all its tiles.
    /// </summary>
    public List<ZoneTileEventColumnState> ColumnStates;
    /// <summary>
    /// Uncovering a tile moves its entry from here to ClaimableRewards; missions move likewise.
    /// </summary>
    public List<ZoneTileEventCollectableObjectState> ClearableRewards;
    public List<ZoneTileEventCollectableObjectState> ClaimableRewards;
    public List<ZoneTileEventCollectableObjectState> ClearableMissions;
    public List<ZoneTileEventCollectableObjectState> ActivatableMissions;
    public int ClaimedMissionsAmount;
    public bool ShowRankingNotification;
    public List<int> CurrentShopOfferIndexes;
    public List<int> CurrentPurchasedShopOffers;
    public DateTime CurrentShopOfferInitTime;
    public int ShopOfferIndex;
    public List<int> PurchasedSpecialOffers;
    public int LastSeenShopIndex;
    public int EventEndRank;
    public int EventEndGlobalRank;
    public int EventEndTeamRank;
    public int DailyRankingDay;
    public int DailyRankingFinishedStageAmount;
    public int DailyRank;
    public DateTime LastEventEndTimeStamp;
    public bool ClearedTileDuringEvent;
    public List<ZoneTileEventUnclaimedMilestone> UnclaimedStarMeterMilestones;
    public int StarMeterTotalProgress;
    public int StarsCollectedOnCurrentStage;
}

[JsonRecord]
public struct ZoneTileEventMissionState
{
    public EntityId Mission;
    public List<ZoneIntData> ProgressValue;
}

[JsonRecord]
public struct ZoneTileEventCollectableObjectState
{
    /// <summary>
    /// Equals x + y * ActiveStageWidth.
    /// </summary>
    public int FlatGridPositionIndex;
    public EntityId PlacedObject;
}

[JsonRecord]
public struct ZoneTileEventUnclaimedMilestone
{
    public int ContinuousRewardIndex;
    public EntityId MilestoneId;
}
