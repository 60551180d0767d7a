/*
 * Splits access to the maze event into the queries of IZoneMazeEventInfo and the commands that
 * IZoneMazeEventLogic adds. The queries cover stages, star rating, star meter, shop and ranking.
 * Some take an executionTime, so the caller decides for which moment they are answered, while the
 * others take no time.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMazeEventInfo : IZoneEventAdapterInfo<ZoneMazeEventConfig>, IAbstractZoneEventRankingLogic, IZoneMapEventInfo
{
    int DailyRankingDay { get; }
    List<ZoneIntData> GetUncollectedRankingRewards();
    /// <summary>
    /// With excludeRankingRewards the caller can leave out the rewards that
    /// GetUncollectedRankingRewards lists separately.
    /// </summary>
    List<ZoneIntData> GetUncollectedEndRewards(DateTime executionTime, bool excludeRankingRewards);
    IReadOnlyList<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime, bool excludeRankingRewards);
    bool IsActiveMazeEventStageReadyToBeFinished();
    int GetStarRatingOnCurrentStage();
    int GetFinishedStarRatingTasksOnCurrentStage();
    IReadOnlyList<int> GetTasksRequiredForStarRating();
    int GetStarRatingTaskProgress(int taskIndex);
    int GetStarRatingTaskGoalAmount(int taskIndex);
    ZoneStageChallengeItemsConfig GetStarRatingTaskItems(int taskIndex);
    int GetCollectedItemStarRatingTaskIndex(Key collectedItem);
    Key GetCollectedItemStarRatingCategoryIcon(Key collectedItem);
    bool IsCurrentActiveMazeStage(EntityReference stageId);
    EntityId GetActiveEventMazeStage();
    EntityId GetActiveEventNextMazeStage();
    EntityId GetNextEventMazeStage(DateTime executionTime);
    EntityId GetRunningEventMazeStage(DateTime executionTime);
    EntityId GetActiveMazeStageEntryQuest();
    ZoneMazeEventMilestonesInfo GetActiveStarMeterMilestones();
    IReadOnlyList<ZoneMazeEventUnclaimedMilestone> GetUnclaimedStarMeterMilestones();
    List<ZoneMazeEventStarMeterMilestoneEntryConfig> GetSpecialStarMeterMilestones();
    int GetCompletedGoalsCount();
    bool IsActiveEventDailySpecialShopOfferPurchased(DateTime executionTime);
    bool IsActiveEventCurrentShopOfferPurchased(int offerIndex);
    /// <summary>
    /// Takes a config instead of using the active event, so it can be asked about another event's
    /// shop goal.
    /// </summary>
    bool TryGetShopGoalFragmentBuildingProgress(ZoneMazeEventConfig config, out int initialProgress);
    IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType);
    bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType);
    bool HasDailyRankingReward();
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType);
}

/// <summary>
/// Code that is given only IZoneMazeEventInfo can't call the commands declared here without a cast.
/// </summary>
public interface IZoneMazeEventLogic : IZoneMazeEventInfo, IZoneRankedEventLogic<ZoneMazeEventConfig>
{
    void OnEnergyInvested(EntityId stageId);
    void FinishMazeEventStage();
    /// <summary>
    /// The id doesn't tell rounds apart. ZoneMapEventLogic keeps one entry for each time a
    /// milestone is reached, and a claim removes one of them, so a milestone reached twice needs
    /// two calls.
    /// </summary>
    void ClaimStarMeterMilestone(EntityId milestoneId);
    void PurchaseShopOffer(int offerIndex, DateTime executionTime);
    void ShopOfferEnded();
    void SkipActiveEventShopOfferIndex();
    void SetShopNotificationSeen();
    void SetRankingNotificationSeen();
    void CollectDailyRankingRewards();
}

/// <summary>
/// Equality compares the two lists by reference, so two results with the same milestones in
/// different lists aren't equal.
/// </summary>
public readonly record struct ZoneMazeEventMilestonesInfo(
    List<ZoneMazeEventStarMeterMilestoneEntryConfig> NormalMilestones, List<ZoneMazeEventStarMeterMilestoneEntryConfig> InfiniteMilestones);
