/*
 * Splits the event pass into queries and a logic interface that changes state. A host event can
 * check EnsureJoinable first, then joins with ParticipateOnEvent and names itself as host;
 * progress arrives through the AddEventProgress methods, and rewards are taken with ClaimReward.
 * The event id tells the passes apart, as several can be active at once.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventPassEventInfo
{
    bool IsEventPassActive(EntityId eventId);
    bool IsPassUnlocked(EntityId eventId);
    /// <summary>
    /// False as well when the pass isn't joined or is already unlocked.
    /// </summary>
    bool IsPassPurchaseAllowed(EntityId eventId, DateTime executionTime);
    bool HasReachedFinalReward(EntityId eventId);
    Key GetEventProgressType(EntityId eventId);
    int GetEventProgress(EntityId eventId);
    /// <summary>
    /// Reads the first active pass with this progress type and gives 0 if there is none.
    /// </summary>
    int GetEventProgress(Key eventProgress);
    int GetMaxEventProgressRequirement(EntityId eventId);
    bool HasUnclaimedRewards(EntityId eventId);
    List<ZoneIntData> GetUnclaimedRewards(EntityId eventId);
    /// <summary>
    /// Refuses when there are fewer milestones than asked for.
    /// </summary>
    List<ZoneEventPassRewardConfig> GetLastMilestones(EntityId eventId, int numberOfMilestones);
    bool CanRewardBeClaimed(EntityId eventId, EntityId rewardId, bool isFree);
    ZoneEventPassRewardInfo GetRewardInfo(EntityId eventId, int index);
    ZoneEventPassRewardInfo GetRewardInfo(EntityId eventId, EntityId rewardId);
    int GetRewardCount(EntityId eventId);
    /// <summary>
    /// Gives -1 until a first step is unlocked.
    /// </summary>
    int GetLastUnlockedIndex(EntityId eventId);
    string GetEventPassOfferId(EntityId eventId);
    DateTime GetActiveEventEndTime(EntityId eventId, DateTime executionTime);
    DateTime GetActiveEventStartTime(EntityId eventId, DateTime executionTime);
    /// <summary>
    /// Null when no unseen reminder is due yet.
    /// </summary>
    DateTime? GetEarliestUnseenBuyReminderTime(EntityId eventId, DateTime executionTime);
    List<EntityId> GetActiveEvents();
    ZoneEventPassHost GetActiveEventHost(EntityId eventId);
    EntityId FindActiveEventPassIdByOffer(Func<string, bool> offerFilter);
}

public interface IZoneEventPassEventLogic : IZoneEventPassEventInfo
{
    /// <summary>
    /// Refuses whenever <see cref="ParticipateOnEvent"/> would, so that the host event can check before it changes anything.
    /// </summary>
    void EnsureJoinable(EntityId eventId);
    void ParticipateOnEvent(EntityId eventId, ZoneEventPassHost host);
    void FinishActiveEvent(EntityId eventId);
    void UnlockPass(string offerId);
    void UnlockPass(EntityId eventId);
    void ClaimReward(EntityId eventId, EntityId rewardId, bool free);
    void AddEventProgressForEnergyInvestment(EntityId entityId, int investedEnergy, EntityId stageId);
    void AddEventProgressForChestEventCurrency(int spentEventCurrency);
    void AddEventProgressForTileEvent(int clearedObstacleEnergy);
    void AddEventProgressAsDirectReward(Key rewardType, int amount);
    void MarkBuyReminderAsSeen(EntityId eventId, int eventDay);
}
