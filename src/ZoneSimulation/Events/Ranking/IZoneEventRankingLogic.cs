namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventRankingInfo
{
    bool IsMissingEventLastDailyRanking(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool IsMissingEventDailyRanking(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool IsMissingEventEndRanking(ZoneTypeNames.Key eventType);
    bool DoesSupportTeamRanking(ZoneTypeNames.Key eventType);
}

public interface IZoneEventRankingLogic : IZoneEventRankingInfo
{
    void SetDailyRanking(EntityId eventId, int day, int rank, ZoneTypeNames.Key inGameEventType);
    void SetEventEndRanking(
        EntityId eventId, long? eventStartTime, int rank, int globalRank, int teamRank, ZoneTypeNames.Key inGameEventType);
    void SetFinalEventRanking(
        EntityId eventId,
        long? eventStartTime,
        int rank,
        int globalRank,
        int teamRank,
        int day,
        int dailyRank,
        ZoneTypeNames.Key inGameEventType);
    void AddRankingPoints(ZoneIntData rankingPoints);
    void SetDummyFinalRankingForActiveEvents();
}
