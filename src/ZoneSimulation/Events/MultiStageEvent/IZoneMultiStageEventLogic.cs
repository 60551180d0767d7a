/*
 * Splits access to the multi-stage event in two: IZoneMultiStageEventInfo holds the queries, and
 * IZoneMultiStageEventLogic inherits them and adds the commands. Code that just displays the event
 * can thus depend on the first and never see a command. Where a query takes executionTime, the
 * caller supplies the moment to be judged.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMultiStageEventInfo
{
    EntityId GetActiveEventStage();
    EntityId GetActiveEventId();
    bool IsEventFeatureUnlocked();
    bool IsEventFeatureFlagEnabled();
    /// <summary>
    /// The nullable result makes callers handle the lack of an event; GetEventInfo has no such
    /// result, and TryGetEventInfo reports a miss through its bool.
    /// </summary>
    ZoneMultiStageEventInfo? GetActiveEventInfo();
    bool HasUnvisitedStages();
    ZoneMultiStageEventInfo? GetRunningEventInfo(DateTime executionTime);
    ZoneMultiStageEventInfo GetEventInfo(EntityId eventId);
    int GetCollectedStars(DateTime executionTime);
    int GetCollectedFallingStars();
    int GetGatesOpenedCount();
    int GetRankingPoints();
    int GetCompletedGoalsCount();
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType);
    bool IsRankingNotificationVisible();
    bool IsInMultiStageEventStage();
    bool IsEndlessSaleAvailable(DateTime executionTime);
    bool HasEndlessSaleConfig(EntityId eventId);
    bool IsParticipatingOnRanking(EventRankingType rankingType);
    bool IsMissingEventEndRanking();
    List<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType);
    int GetRankingBracketSize(EventRankingType rankingType);
    List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime);
    int GetEventEndRanking(EventRankingType rankingType);
    bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType);
    bool TryGetEventInfo(EntityId eventId, out ZoneMultiStageEventInfo eventInfo);
    int GetUnlockedStagesCount();
    int GetVisitedStagesCount();
    List<EntityId> GetCompletedStages(DateTime executionTime);
    bool HasActiveEvent();
}

public interface IZoneMultiStageEventLogic : IZoneMultiStageEventInfo
{
    void ParticipateOnScheduledEvent(EntityId eventId);
    void FinishActiveEvent();
    /// <summary>
    /// Names its event explicitly, unlike SetDummyFinalRankingForActiveEvent, which takes no id.
    /// </summary>
    void SetFinalEventRanking(EntityId eventId, int rank, int globalRank);
    void SetRankingNotificationSeen();
    /// <summary>
    /// The unsigned type rules out a negative amount; the int amounts of the other commands do not.
    /// </summary>
    void AddTaskBoardProgress(uint amount);
    void OnEnergyInvested(EntityId entityId, EntityId stageId, int energyInvested);
    void OnHardCurrencyInvested(int amount);
    void UpdateActiveSubStage(EntityId stageId);
    void SetDummyFinalRankingForActiveEvent();
    void AddFallenStarCollected(int amount);
    void AddGatesOpened(int amount);
}
