/*
 * Splits access to the golden pass event into questions and commands: IZoneGoldenPassEventInfo
 * offers the queries, while IZoneGoldenPassEventLogic adds the calls that change state and the
 * task updates of IUpdateTasks. Running refers to the event that the schedule has at a given time,
 * active to the one the player has joined, so the two can differ. Queries on the running event
 * therefore take a time.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneGoldenPassEventInfo
{
    bool IsEventFeatureFlagEnabled();
    bool IsEventFeatureUnlocked();
    bool TryGetNextEvent(DateTime executionTime, out ZoneGoldenPassEventInfo eventInfo);
    DateTime GetNextEventStartTime(DateTime executionTime);
    TimeSpan GetTimeToNextEvent(DateTime executionTime);
    bool TryGetRunningEvent(DateTime executionTime, out ZoneGoldenPassEventInfo eventInfo);
    DateTime GetRunningEventEndTime(DateTime executionTime);
    TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime);
    bool HasActiveEvent();
    EntityId GetActiveEventId();
    bool IsActiveEventOver(DateTime executionTime);
    TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime);
    int GetDayOfActiveEvent(DateTime executionTime);
    TimeSpan GetTimeUntilNextEventDay(DateTime executionTime);
    bool HasReachedFinalReward();
    /// <summary>
    /// Refuses when no event is active, so check HasActiveEvent first.
    /// </summary>
    bool IsPassUnlocked(ZoneGoldenPassPassType passType);
    bool IsEnergyPassUnlocked();
    bool IsGoldenPassUnlocked();
    Key GetActiveEventProgressType();
    int GetActiveEventProgress();
    IReadOnlyList<ZoneGoldenPassTaskInfo> GetCurrentDailyTasks();
    IReadOnlyList<ZoneGoldenPassTaskInfo> GetCurrentOngoingTasks();
    EntityId GetTaskId(EntityId entityId);
    ZoneGoldenPassTaskInfo GetOngoingTaskInfo(int stableIndex);
    ZoneGoldenPassTaskInfo? GetFinishedUnseenTaskInfo(EntityId taskEntityId);
    /// <summary>
    /// Null as long as no step has been reached.
    /// </summary>
    ZoneGoldenPassRewardInfo? GetLastUnlockedReward();
    /// <summary>
    /// Null once no milestone lies beyond the last unlocked step.
    /// </summary>
    ZoneGoldenPassRewardInfo? GetNextMilestoneReward();
    /// <summary>
    /// Refuses if the running event has fewer milestones than asked for, instead of returning a
    /// shorter list.
    /// </summary>
    List<ZoneGoldenPassRewardConfig> GetLastMilestones(int numberOfMilestones, DateTime executionTime);
    List<ZoneGoldenPassRewardConfig> GetFirstMilestones(int numberOfMilestones);
    int GetUnlockedMilestoneRewardCount();
    /// <summary>
    /// False for a step that isn't listed as unclaimed on the lane; an unknown id is refused
    /// instead.
    /// </summary>
    bool CanRewardBeClaimed(EntityId entityId, ZoneGoldenPassPassType passType);
    ZoneGoldenPassRewardInfo GetRewardInfo(int index);
    ZoneGoldenPassRewardInfo GetRewardInfo(EntityId rewardId);
    int GetRewardCount();
    int GetTotalMilestoneCount();
    /// <summary>
    /// Includes the step at rewardIndex itself, so -1 gives 0.
    /// </summary>
    int CountMilestonesUntilRewardIndex(int rewardIndex);
    /// <summary>
    /// Adds up the amounts of the rewards, not the number of steps; a null filter takes in all
    /// types.
    /// </summary>
    int GetRewardItemCount(ZoneGoldenPassPassType passType, Key? filter);
    bool IsRewardIndexValid(int rewardIndex);
    TimeSpan GetTimeUntilNextOngoingTasks(DateTime executionTime);
    bool HasUnclaimedRewards();
    int GetCompletedTasksCount();
    int GetMaxEventProgressRequirement();
    /// <summary>
    /// Boosts are left out, so an empty list doesn't mean that HasUnclaimedRewards is false.
    /// </summary>
    List<ZoneIntData> GetUnclaimedRewards();
    List<ZoneIntData> GetUnclaimedRewards(ZoneGoldenPassPassType passType);
    Key GetRunningEventProgressType(DateTime executionTime);
    GoldenPassSlotState GetProductionSlotState(EntityId buildingId, DateTime executionTime);
    bool HasProductionSlotReward();
    ZoneIntData? IsGoldRewardInCurrentEvent(Key reward, DateTime executionTime);
    bool HasEnergyBoost();
    bool HasActiveEventAndEnergyBoost();
    bool HasRunningEventAndEnergyBoost(DateTime executionTime);
    bool IsEnergyStorageCapIncreased(DateTime atTime);
    bool IsRegenTimeReduced(DateTime atTime);
    /// <summary>
    /// Gives 0 without an active event or a running boost.
    /// </summary>
    int GetEnergyCapBonus(DateTime atTime);
    int GetEnergyRegenTimeReduction(DateTime atTime);
    string GetEnergyPassShopOfferId();
    string GetGoldenPassShopOfferId();
    ZoneGoldenPassRewardInfo? GetLastClaimableMilestone(ZoneGoldenPassPassType passType);
    bool IsMilestonePopupUnseen();
    int GetTotalEnergyPassEnergyAmount();
}

public interface IZoneGoldenPassEventLogic : IZoneGoldenPassEventInfo, IUpdateTasks
{
    void ParticipateInRunningEvent(EntityId eventId);
    void FinishActiveEvent();
    /// <summary>
    /// May be called before an event is joined.
    /// </summary>
    void UnlockPass(ZoneGoldenPassPassType passType);
    void UpdateDailyTasks(DateTime executionTime);
    void ClaimReward(EntityId entityId, ZoneGoldenPassPassType passType);
    void AddEventProgress(int amount);
    void MarkCompletedTasksSeen();
    void MarkMilestonePopupAsSeen();

    /// <summary>Returns the number of tasks that this has finished.</summary>
    int ForceUpdateOngoingTasks();

    int ForceUpdateTasks();
}
