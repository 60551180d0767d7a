namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Receives the places of one kind of event. By default, there is no daily ranking, no team, and no item that counts as points.
/// </summary>
internal interface IEventRankingHandler
{
    /// <summary>Sets the final ranking and that of the last day. Only missing ones are set, and only after the event has ended.</summary>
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
