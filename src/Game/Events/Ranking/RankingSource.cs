namespace Pallmere.Game.Events;

/// <summary>What the shared ranking screens need to know about one kind of event. Ranks are counted from 0.</summary>
/// <param name="SectionTexts">The beginning of the text keys for the headings of sections.</param>
/// <param name="TitleTexts">The beginning of the text keys for the titles. Some kinds use those of another one.</param>
public sealed record RankingSource(RankedEventKind Kind, EventModel Model, string SectionTexts, string TitleTexts)
{
    public required Func<EventRankingType, bool> IsParticipatingOnRanking { get; init; }

    public required Func<EventRankingType, int> GetRankingBracketSize { get; init; }

    public required Func<int, EventRankingType, ZoneEventRankingLogic.EventRankingSectionInfo> GetRankingSectionInfo { get; init; }

    public required Func<int, EventRankingType, IReadOnlyList<ZoneIntData>> GetRankingRewards { get; init; }

    public required Action<EventRankingType, IStateChartDoActivity, Action<PallmereErrorCode>> RequestEventRanking { get; init; }

    public required Func<int> GetRankingPointsForOutrankedPlayer { get; init; }

    /// <summary>Returns which share of the points counts for the current day. It is null for kinds without a daily ranking.</summary>
    public Func<float>? GetShareOfTheDay { get; init; }

    /// <summary>Returns the place that the simulation has stored. It is -1 if unknown, and -2 outside the bracket.</summary>
    public required Func<EventRankingType, int> GetSettledRank { get; init; }

    /// <summary>Returns the type of the points, if it comes from the design. The templates contain the icons of all other kinds.</summary>
    public Func<Key>? GetProgressKey { get; init; }

    /// <summary>Collects the reward of a day, or is null for kinds without a daily ranking.</summary>
    public Action? CollectDailyRankingRewards { get; init; }

    /// <summary>The key of the text that tells how to score.</summary>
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
