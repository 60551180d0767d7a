namespace Pallmere.Game.Events;

/// <summary>Provides the rankings of all kinds of events to screens. Asking for a ranking that a kind doesn't have is an error.</summary>
public interface IEventRankingService : IBaseService
{
    RankingSource SourceOf(Key eventType);

    /// <summary>Returns the points that each member has scored for the player's guild.</summary>
    IReadOnlyList<EventRankingEntryInfo> GetEventTeamRankingContribution(Key eventType);

    /// <summary>Returns the player's place among the members, counted from 0, or -1.</summary>
    int GetPlayerTeamContributionRank(Key eventType);

    bool IsTeamRankingContributionDataAvailable(Key eventType);

    void RequestTeamContributionRanking(Key eventType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail);

    IReadOnlyList<ZoneIntData> GetRankingRewards(Key eventType, int rank, EventRankingType rankingType);

    /// <summary>Returns the number of places in a ranking.</summary>
    int GetRankingBracketSize(Key eventType, EventRankingType rankingType);

    /// <summary>Returns the times of the event in which the player takes part.</summary>
    (DateTime Start, DateTime End) GetTimes(Key eventType);

    /// <summary>Returns the player's points as the game itself has counted them.</summary>
    int GetOwnPoints(Key eventType, EventRankingType rankingType);

    EntityId GetEventCurrentActiveEventId(Key eventType);
}
