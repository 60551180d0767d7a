namespace Pallmere.Game.Events;

/// <summary>Answers for any kind of event what the screens of its rankings need. A kind without that ranking is an error.</summary>
public interface IEventRankingService : IBaseService
{
    RankingSource SourceOf(Key eventType);

    /// <summary>What each member has scored for the player's guild.</summary>
    IReadOnlyList<EventRankingEntryInfo> GetEventTeamRankingContribution(Key eventType);

    /// <summary>From 0; -1 for a player who isn't listed.</summary>
    int GetPlayerTeamContributionRank(Key eventType);

    bool IsTeamRankingContributionDataAvailable(Key eventType);

    void RequestTeamContributionRanking(Key eventType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail);

    IReadOnlyList<ZoneIntData> GetRankingRewards(Key eventType, int rank, EventRankingType rankingType);

    /// <summary>How many places a ranking has.</summary>
    int GetRankingBracketSize(Key eventType, EventRankingType rankingType);

    /// <summary>Of the edition that the player takes part in.</summary>
    (DateTime Start, DateTime End) GetTimes(Key eventType);

    /// <summary>What the player has scored, as the game itself has counted it.</summary>
    int GetOwnPoints(Key eventType, EventRankingType rankingType);

    EntityId GetEventCurrentActiveEventId(Key eventType);
}
