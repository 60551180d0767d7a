/*
 * Splits the timed stage event into queries and commands. A running event is one that the calendar
 * has on at the given time, while the active event is the one the player has joined; either can
 * exist without the other. The logic interface adds the calls that change state: join, then invest
 * energy or collect milestones, then finish.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneTimedStageEventInfo
{
    ZoneTimedStageEventInfo? GetRunningEvent(DateTime executionTime);
    DateTime GetRunningEventEndTime(DateTime executionTime);
    /// <summary>
    /// Without a later event, the result starts at DateTime.MaxValue instead of being null.
    /// </summary>
    ZoneTimedStageEventInfo GetNextEvent(DateTime executionTime);
    DateTime GetNextEventStartTime(DateTime executionTime);
    TimeSpan GetTimeToNextEvent(DateTime executionTime);
    ZoneTimedStageEventInfo? GetActiveEvent();
    bool IsActiveEventOver(DateTime executionTime);
    bool IsInTimedStageEventStage();
    DateTime GetActiveEventEndTime();
    TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime);
    TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime);
    bool IsEventFeatureFlagEnabled();
    bool IsUserJourneyFeatureFlagEnabled();
    bool IsTimedStageEventFeatureUnlocked();
    ZoneTimedStageEventConfig GetActiveEventConfig();
    ZoneTimedStageEventConfig GetEventConfig(EntityId eventStage);
    bool IsCurrentActiveTimedStage(EntityReference stageId);
    /// <summary>
    /// Refuses when no event is joined, so callers should ask HasActiveEvent first.
    /// </summary>
    List<EntityId> GetClaimedMilestones();
    bool HasActiveEvent();
    List<ZoneQuestMilestoneConfig> GetActiveEventQuestMilestones();
    List<ZoneQuestMilestoneConfig> GetUncollectedQuestMilestoneRewards();
    EntityId GetActiveEventStageId();
    List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime);
    EntityId GetAvailableUserJourneyTimedStage(DateTime executionTime);
    DateTime GetLastEventEndTime();
}

public interface IZoneTimedStageEventLogic : IZoneTimedStageEventInfo
{
    void ParticipateOnScheduledEvent(EntityId eventStage);
    void CollectQuestMilestoneReward(EntityId milestoneId);
    void FinishActiveEvent();
    void StartUserJourney();
    void OnEnergyInvested(EntityId stageId);
}
