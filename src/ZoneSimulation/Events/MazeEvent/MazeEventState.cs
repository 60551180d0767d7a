/*
 * Holds the player's record of the maze event, apart from the design data. ZoneMazeEventLogic
 * changes it by assigning modified copies, and at the end of an event it resets everything except
 * LastEventEndTimeStamp, so the lists can be null between events.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneMazeEventState
{
    public EntityId ActiveEvent;
    public EntityId ActiveMazeStage;
    public int FinishedStageAmount;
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
    public bool SpentEnergyDuringEvent;
    public List<ZoneMazeEventUnclaimedMilestone> ZoneUnclaimedStarMeterMilestones;
    public int StarMeterTotalProgress;
    /// <summary>
    /// Baseline taken on joining; the shop goal counts as built only when the current count exceeds
    /// it.
    /// </summary>
    public int InitialShopGoalFragmentBuildingProgress;
}

[JsonRecord]
public struct ZoneMazeEventUnclaimedMilestone
{
    public int ContinuousRewardIndex;
    public EntityId MilestoneId;
}
