/*
 * Contract for the quests and final reward of an event. The info interface holds the queries, and
 * the logic interface adds claiming, completing, resetting and cleaning up. Some methods take an
 * event id and others a quest id; both are EntityId, so the compiler doesn't notice a mix-up.
 */
namespace Modules.ZoneSimulation.Logic.EventMilestones;

public interface IZoneEventMilestonesInfo : IQuestSystemInfo
{
    bool HasQuests(EntityId eventId);
    IEnumerable<EntityId> GetAllQuestsForEvent(EntityId eventId);
    IEnumerable<ZoneEventMilestonesLogic.InfoData> GetAllQuestInfos(EntityId eventId);
    ZoneEventMilestonesLogic.InfoData GetQuestInfo(EntityId questId);
    List<ZoneIntData> GetGrandPrizeRewards(EntityId eventId);
    /// <summary>
    /// The caller supplies the time at which the amount is to be determined.
    /// </summary>
    int GetConditionCurrentAmount(EntityId questId, DateTime executionTime);
    bool IsQuestClaimed(EntityId questId);
    bool IsQuestClaimable(EntityId questId);
    bool IsQuestActive(EntityId questId);
    EntityId GetFirstQuestInQuestLine(EntityId questId);
    int GetRemainingQuestAmountInQuestLine(EntityId questId);
    int GetCompletedQuestAmountInQuestLine(EntityId questId);
    /// <summary>
    /// The caller must say whether the event is ending, as the answer may depend on it.
    /// </summary>
    bool IsFinalRewardClaimable(EntityId eventId, bool isEventEnding);
    bool IsFinalRewardClaimed(EntityId eventId);
    List<ZoneIntData> GetUncollectedRewardsFromFinishedQuests(EntityId eventId);
}

public interface IZoneEventMilestonesLogic : IZoneEventMilestonesInfo
{
    IZoneQuestUpdateLogic UpdateLogic { get; }
    void ClaimQuest(EntityId questId);
    void CompleteQuest(EntityId questId);
    void ClaimFinalRewards(EntityId eventId);
    void ResetCollectedFinalReward(EntityId eventId);
    void CleanupActiveQuestsAndCollectUncollectedRewards(EntityId eventId);
}
