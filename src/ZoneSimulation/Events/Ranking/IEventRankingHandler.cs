using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>By default a kind has no daily ranking, no team and no points that are items.</summary>
internal interface IEventRankingHandler
{
    /// <summary>The end and the last day in one. Only what is still missing is taken, and only once the event is over.</summary>
    void SetFinalRanking(EndRanking end, int day, int dailyRank);

    void SetEndRanking(EndRanking end);

    bool IsMissingEventEndNormalRanking();

    void SetDummyFinalRankingForActiveEvent();

    void SetDailyRanking(EntityId eventId, int day, int rank)
    {
    }

    bool IsMissingEventLastDailyRanking(DateTime executionTime) => false;

    bool IsMissingEventDailyRanking(DateTime executionTime) => false;

    bool ShouldShowInTeamContribution() => false;

    bool TryGetRankingTypesForZoneType(Key zoneType, out List<EventRankingType> rankingTypes)
    {
        rankingTypes = [];
        return false;
    }
}

internal readonly record struct EndRanking(EntityId EventId, long? EventStartTime, int Rank, int GlobalRank, int TeamRank);
