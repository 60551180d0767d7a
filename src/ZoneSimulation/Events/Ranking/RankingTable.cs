namespace Modules.ZoneSimulation.Logic;

/// <summary>The rankings of one event, with the number of places and the rewards of each. Places are counted from 0.</summary>
/// <param name="bracketName">The name of the bracket in error messages.</param>
public sealed class RankingTable(string bracketName)
{
    public const int NotDetermined = -1;
    public const int OutsideBracket = -2;

    private readonly Dictionary<EventRankingType, Bracket> _brackets = [];

    public static void EnsureRank(int rank, int bracketSize)
    {
        if (rank < 0 || rank >= bracketSize)
            throw new ZoneSimulationException($"Invalid rank {rank} must be 0 - {bracketSize - 1}");
    }

    public static void EnsureEndRanks(int rank, int globalRank, Func<EventRankingType, int> bracketSize)
    {
        EnsureRank(rank, bracketSize(EventRankingType.Normal));
        var globalSize = bracketSize(EventRankingType.Global);
        if (globalRank == NotDetermined || globalRank >= globalSize)
            throw new ZoneSimulationException($"Invalid global rank {globalRank} must be -2 or 0 - {globalSize - 1}");
    }

    /// <param name="ranges">The rewards for ranges of places, which follow one another from the first place on.</param>
    public RankingTable With(EventRankingType type, int bracketSize, List<(int PlayerAmount, List<ZoneIntData> Rewards)> ranges)
    {
        _brackets.Add(type, new(bracketSize, ranges));
        return this;
    }

    public RankingTable With(EventRankingType type, int bracketSize, List<ZoneEventRankingRewardRangeConfig>? ranges) =>
        With(type, bracketSize, ranges.Select(range => (range.PlayerAmount, range.Rewards)));

    public int GetBracketSize(EventRankingType type) => BracketOf(type).Size;

    public int GetLastPlace(EventRankingType type) => GetBracketSize(type) - 1;

    public bool HasRewards(EventRankingType type) => BracketOf(type).Ranges.Count > 0;

    /// <summary>
    /// Returns the rewards for a place. Places beyond the bracket have none; refusing them would keep the player in the event for ever.
    /// </summary>
    public List<ZoneIntData> GetRewards(int rank, EventRankingType type)
    {
        var (size, ranges) = BracketOf(type);
        if (rank < 0 && type is EventRankingType.Normal or EventRankingType.Daily)
            throw new ZoneSimulationException($"Rank {rank} is out of {bracketName} bounds {size}");
        if (rank < 0 || rank >= size)
            return [];

        var end = 0;
        return ranges.Find(range => rank < (end += range.PlayerAmount)).Rewards ?? [];
    }

    /// <summary>Returns one section for each range, and a last one for the places without a reward.</summary>
    public ZoneEventRankingLogic.EventRankingSectionInfo GetSection(int index, EventRankingType type)
    {
        var (size, ranges) = _brackets.GetValueOrDefault(type) ?? throw new ZoneSimulationException($"Invalid Ranking Type {type}");
        if (index < 0 || index > ranges.Count)
            throw new ZoneSimulationException($"Section {index} is out of defined range {ranges.Count}");

        var start = ranges.Take(index).Sum(range => range.PlayerAmount);
        var (players, rewards) = index < ranges.Count ? ranges[index] : (size - start, []);
        return new() { SectionIndex = index, StartRank = start, PlayerAmount = players, Rewards = rewards };
    }

    private Bracket BracketOf(EventRankingType type) =>
        _brackets.GetValueOrDefault(type) ?? throw new ZoneSimulationException($"Invalid ranking type {type}");

    private sealed record Bracket(int Size, List<(int PlayerAmount, List<ZoneIntData> Rewards)> Ranges);
}
