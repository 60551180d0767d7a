/*
 * Splits access to the market challenge into queries and commands, so that a reader can be given
 * IZoneMarketChallengeInfo alone. A challenge goes through ParticipateOnEvent, AddProgress, a rank
 * after its end and FinishActiveEvent, which also pays what is still unclaimed.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMarketChallengeInfo
{
    EntityId GetEventContainerId();
    bool IsFeatureFlagEnabled();
    bool IsFeatureUnlocked();
    ZoneMarketChallengeLogic.MilestonesInfo GetMilestonesInfo();
    ZoneMarketChallengeLogic.GrandPrizeInfo GetGrandPrizeInfo();
    List<ZoneIntData> GetMilestoneRewards(EntityId milestoneId);
    bool HasActiveEvent();
    bool IsActiveEventOver(DateTime executionTime);
    DateTime GetEventStartTime();
    DateTime GetEventEndTime();
    /// <summary>
    /// False without progress, since such a player gets no ranking reward and can finish without a
    /// rank.
    /// </summary>
    bool IsMissingEventEndRanking();
    int GetRankingBracketSize(EventRankingType rankingType);
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType);
    int GetEventEndRanking(EventRankingType rankingType);
    int GetEventProgress();
    List<ZoneIntData> GetEventEndRewards();
}

public interface IZoneMarketChallengeLogic : IZoneMarketChallengeInfo
{
    void ClaimUnclaimedMilestones();
    void AddProgress(int amount);
    void ClaimGrandPrize();
    void ParticipateOnEvent(long eventId, DateTime startTime, DateTime endTime);
    void FinishActiveEvent();
    void UpdateEvenTimes(DateTime start, DateTime end);
    /// <summary>
    /// Skips a negative rank, where SetEventEndRanking passes it on to the range check.
    /// </summary>
    void SetFinalEventRanking(int rank);
    void SetEventEndRanking(int rank);
    void SetDummyFinalRankingForActiveEvent();
}
