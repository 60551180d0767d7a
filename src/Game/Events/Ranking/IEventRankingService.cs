namespace Pallmere.Game.Events;

/// <summary>Answers for any kind of event what the screens of its rankings need. A kind without that ranking is an error.</summary>
public interface IEventRankingService : IBaseService
{
    RankingSource SourceOf(ZoneTypeNames.Key eventType);

    /// <summary>What each member has scored for the player's guild.</summary>
    IReadOnlyList<EventRankingEntryInfo> GetEventTeamRankingContribution(ZoneTypeNames.Key eventType);

    /// <summary>From 0; -1 for a player who isn't listed.</summary>
    int GetPlayerTeamContributionRank(ZoneTypeNames.Key eventType);

    bool IsTeamRankingContributionDataAvailable(ZoneTypeNames.Key eventType);

    void RequestTeamContributionRanking(ZoneTypeNames.Key eventType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail);

    IReadOnlyList<ZoneIntData> GetRankingRewards(ZoneTypeNames.Key eventType, int rank, EventRankingType rankingType);

    /// <summary>How many places a ranking has.</summary>
    int GetRankingBracketSize(ZoneTypeNames.Key eventType, EventRankingType rankingType);

    /// <summary>Of the edition that the player takes part in.</summary>
    (DateTime Start, DateTime End) GetTimes(ZoneTypeNames.Key eventType);

    /// <summary>What the player has scored, as the game itself has counted it.</summary>
    int GetOwnPoints(ZoneTypeNames.Key eventType, EventRankingType rankingType);

    EntityId GetEventCurrentActiveEventId(ZoneTypeNames.Key eventType);
}
