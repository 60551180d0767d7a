/*
 * Separates reading from changing: code that needs only the missing rankings can depend on the
 * info interface, while the full one also stores places and adds points. The event type argument
 * tells which kind of event is meant.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventRankingInfo
{
    bool IsMissingEventLastDailyRanking(Key eventType, DateTime executionTime);
    bool IsMissingEventDailyRanking(Key eventType, DateTime executionTime);
    bool IsMissingEventEndRanking(Key eventType);
    bool DoesSupportTeamRanking(Key eventType);
}

public interface IZoneEventRankingLogic : IZoneEventRankingInfo
{
    void SetDailyRanking(EntityId eventId, int day, int rank, Key inGameEventType);
    void SetEventEndRanking(
        EntityId eventId, long? eventStartTime, int rank, int globalRank, int teamRank, Key inGameEventType);
    void SetFinalEventRanking(
        EntityId eventId,
        long? eventStartTime,
        int rank,
        int globalRank,
        int teamRank,
        int day,
        int dailyRank,
        Key inGameEventType);
    /// <summary>
    /// The multi-stage logic calls this after adding the points to its own state.
    /// </summary>
    void AddRankingPoints(ZoneIntData rankingPoints);
    void SetDummyFinalRankingForActiveEvents();
}
