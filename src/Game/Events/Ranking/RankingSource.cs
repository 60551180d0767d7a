namespace Pallmere.Game.Events;

/// <summary>What the shared ranking screens need of one kind of event. Ranks count from 0.</summary>
/// <param name="SectionTexts">How the keys of its sections' headers begin.</param>
/// <param name="TitleTexts">The same for the rankings' titles, which some kinds borrow.</param>
public sealed record RankingSource(RankedEventKind Kind, EventModel Model, string SectionTexts, string TitleTexts)
{
    public required Func<EventRankingType, bool> IsParticipatingOnRanking { get; init; }

    public required Func<EventRankingType, int> GetRankingBracketSize { get; init; }

    public required Func<int, EventRankingType, ZoneEventRankingLogic.EventRankingSectionInfo> GetRankingSectionInfo { get; init; }

    public required Func<int, EventRankingType, IReadOnlyList<ZoneIntData>> GetRankingRewards { get; init; }

    public required Action<EventRankingType, IStateChartDoActivity, Action<PallmereErrorCode>> RequestEventRanking { get; init; }

    public required Func<int> GetRankingPointsForOutrankedPlayer { get; init; }

    /// <summary>The part of those points that the day's ranking counts; none for a kind without one.</summary>
    public Func<float>? GetShareOfTheDay { get; init; }

    /// <summary>The place that the simulation has stored: -1 while not known, -2 outside the bracket.</summary>
    public required Func<EventRankingType, int> GetSettledRank { get; init; }

    /// <summary>For a kind whose design says what is counted; the templates name the others' pictures.</summary>
    public Func<Key>? GetProgressKey { get; init; }

    /// <summary>None for a kind without a daily ranking.</summary>
    public Action? CollectDailyRankingRewards { get; init; }

    /// <summary>Says what scores.</summary>
    public string IntroductionKey => $"{SectionTexts}.Ranking.introduction";

    public bool Has(EventRankingType rankingType) => Kind.Rankings.Contains(rankingType);

    public int GetOwnPoints(EventRankingType rankingType) => rankingType == EventRankingType.Daily && GetShareOfTheDay != null
        ? (int)MathF.Round(GetRankingPointsForOutrankedPlayer() * GetShareOfTheDay())
        : GetRankingPointsForOutrankedPlayer();

    public string GetKeyForRankingName(EventRankingType rankingType) => $"{TitleTexts}.Ranking.{WordFor(rankingType)}RankingName";

    public string GetRankingSectionLocaKey(EventRankingType rankingType, int section) =>
        $"{SectionTexts}.Ranking.{WordFor(rankingType)}Section{section}";

    private static string WordFor(EventRankingType rankingType) => rankingType switch
    {
        EventRankingType.Normal => "Group",
        EventRankingType.Global or EventRankingType.Daily or EventRankingType.Team => rankingType.ToString(),
        _ => throw new ArgumentException($"Undefined ranking type {rankingType}"),
    };
}
