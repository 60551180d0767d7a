/*
 * Keeps the player's rift season: which one was joined, its points, the completed rifts and the
 * ranks reached at its end. The season number follows from the time and the configured start and
 * duration, so nothing has to open a season; AddRiftPoints joins the running one through
 * ParticipateOnRunningSeason. Once it is over, SetRiftSeasonEndRanking or
 * SetFinalRiftSeasonEndRanking stores the ranks, and FinishActiveRiftSeason then grants the
 * rewards and clears the state. Until it is cleared, adding points is refused, so an ended season
 * blocks the next one.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The seasons of rifts. Rift points belong to a season, which the player joins with the first points. Index 0 means that there is no
/// season, so the points of the very first one aren't kept.
/// </summary>
public sealed partial class ZoneRiftLogic
{
    /// <summary>
    /// The index that SetDummyFinalRankingForActiveEvent stores. It differs from 0, so
    /// HasActiveRiftSeason still reports a season.
    /// </summary>
    private const int DummySeason = 20;
    private const string SeasonNotOver = "Cannot set final season ranking before it is over";

    private static readonly EntityId SeasonContainer = EntityIdConstants.RiftSeasonContainer;
    /// <summary>
    /// The rankings whose rewards are merged at the season's end. GetEndRanking needs a case for
    /// each type listed here, or the merge throws.
    /// </summary>
    private static readonly EventRankingType[] EndRankings = [EventRankingType.Normal, EventRankingType.Global, EventRankingType.Team];

    /// <summary>
    /// Assigning replaces the state with a copy that differs in the season, so a changed season has
    /// to be written back here to be kept.
    /// </summary>
    private ZoneRiftSeasonState Season { get => State.ActiveSeason; set => State = State with { ActiveSeason = value }; }

    public int GetRiftPoints() => Season.RiftPoints;

    /// <summary>
    /// The cast cuts off the fraction: with a duration of 28 days, day 27.9 gives 0, day 28 gives 1
    /// and day 60 gives 2.
    /// </summary>
    public int GetRunningRiftSeason(DateTime executionTime) =>
        (int)((executionTime - GetSeasonStartTime(0)).TotalDays / Config.SeasonDurationInDays);

    public DateTime GetRunningRiftSeasonStartTime(DateTime executionTime) => GetSeasonStartTime(GetRunningRiftSeason(executionTime));

    public DateTime GetRunningRiftSeasonEndTime(DateTime executionTime) => GetSeasonEndTime(GetRunningRiftSeason(executionTime));

    public bool HasActiveRiftSeason() => Season.SeasonIndex != 0;

    public int GetActiveRiftSeasonIndex() => Season.SeasonIndex;

    public bool TryGetActiveRiftSeasonStartTime(out DateTime startTime)
    {
        startTime = HasActiveRiftSeason() ? GetSeasonStartTime(Season.SeasonIndex) : default;
        return HasActiveRiftSeason();
    }

    public bool TryActiveRiftSeasonEndTime(out DateTime endTime)
    {
        endTime = HasActiveRiftSeason() ? GetSeasonEndTime(Season.SeasonIndex) : default;
        return HasActiveRiftSeason();
    }

    /// <summary>
    /// The comparison is strict, so at exactly the end time this is still false, although
    /// HasOldSeason already sees the next index as running.
    /// </summary>
    public bool HasActiveSeasonEnded(DateTime executionTime) => TryActiveRiftSeasonEndTime(out var end) && end < executionTime;

    /// <summary>
    /// Counts to the end of the joined season if there is one, otherwise of the running one. The
    /// difference is negative while an ended season waits for FinishActiveRiftSeason.
    /// </summary>
    public int GetSecondsUntilNextRiftSeason(DateTime executionTime) =>
        ((TryActiveRiftSeasonEndTime(out var end) ? end : GetRunningRiftSeasonEndTime(executionTime)) - executionTime).GetTotalSeconds();

    /// <summary>
    /// The season is checked first because the default state left by FinishActiveRiftSeason has no
    /// slot list to sum.
    /// </summary>
    public int GetActiveRiftSeasonCompletedRifts() =>
        HasActiveRiftSeason() ? Season.CompletedRiftsInSlot.Sum(slot => slot.CompletedRifts) : 0;

    /// <summary>
    /// Without points no ranking is awaited, so such a season can be finished with undetermined
    /// ranks. The normal rank stands for the others, as they are stored together.
    /// </summary>
    public bool IsMissingSeasonEndRanking() => Season is { RiftPoints: > 0, SeasonEndRank: RankingTable.NotDetermined };

    public bool IsParticipatingOnRanking(EventRankingType rankingType) =>
        EndRankings.Contains(rankingType) ? Season.RiftPoints > 0 : throw Refusal($"Invalid ranking type {rankingType}");

    public int GetEndRanking(EventRankingType rankingType) => rankingType switch
    {
        EventRankingType.Normal => Season.SeasonEndRank,
        EventRankingType.Global => Season.SeasonEndGlobalRank,
        EventRankingType.Team => Season.SeasonEndTeamRank,
        _ => throw new ArgumentOutOfRangeException(nameof(rankingType)),
    };

    /// <summary>
    /// The bracket size doesn't depend on the rewards, so the plain ones are passed and no time is
    /// needed to resolve conditions.
    /// </summary>
    public int GetRankingBracketSize(EventRankingType rankingType) => Rankings(range => range.Rewards).GetBracketSize(rankingType);

    public IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType, DateTime executionTime) =>
        RankingsAt(executionTime).GetRewards(rank, rankingType);

    public ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(
        int sectionIndex, EventRankingType rankingType, DateTime executionTime) => RankingsAt(executionTime)
            .GetSection(sectionIndex, rankingType);

    /// <summary>
    /// Reads the stored ranks, so it has to run before the season is cleared. Without points the
    /// ranks may be undetermined, hence the empty list.
    /// </summary>
    public IReadOnlyList<ZoneIntData> GetRiftSeasonEndRewards(DateTime executionTime) =>
        Season.RiftPoints > 0 ? Merge(EndRankings.SelectMany(type => GetRankingRewards(GetEndRanking(type), type, executionTime))) : [];

    /// <summary>
    /// Joining comes first because it may replace the season. While season 0 is running, nothing
    /// counts as joined, so each call starts again from zero: adding 5 and then 3 leaves 3.
    /// </summary>
    public void AddRiftPoints(int riftPoints)
    {
        ParticipateOnRunningSeason();
        Season = Season with { RiftPoints = Season.RiftPoints + riftPoints };
    }

    /// <summary>
    /// Points can reach 0 but not go below it through this method. A season at 0 points doesn't
    /// take part in the rankings and yields no end rewards.
    /// </summary>
    public void DeductRiftPoints(int riftPoints)
    {
        if (Season.RiftPoints < riftPoints)
            throw Refusal($"Can not deduct more rift points {riftPoints} than player currently has {Season.RiftPoints}");

        Season = Season with { RiftPoints = Season.RiftPoints - riftPoints };
    }

    public void SetRiftSeasonEndRanking(EntityId eventId, long? seasonStartTime, int rank, int globalRank, int teamRank)
    {
        EnsureInSeason();
        if (!HasActiveSeasonEnded(Now))
            throw Refusal(SeasonNotOver);
        if (seasonStartTime == null)
            throw Refusal("Missing Rift Season Start Time");
        if (seasonStartTime != GetSeasonStartTime(Season.SeasonIndex).Ticks)
            throw Refusal("Cannot set final season ranking for wrong season");
        if (eventId != SeasonContainer)
            throw Refusal($"Trying to end rift season with wrong id {NameOf(eventId)} - expected {NameOf(SeasonContainer)}");

        RankingTable.EnsureEndRanks(rank, globalRank, GetRankingBracketSize);
        // The first ranking stays: a repeated call goes through the same checks, then returns
        // without changing the ranks or publishing the event again.
        if (Season.SeasonEndRank >= 0)
            return;

        Season = Season with { SeasonEndRank = rank, SeasonEndGlobalRank = globalRank, SeasonEndTeamRank = teamRank };
        Publish(new ZoneRiftSeasonEndRankingDeterminedEvent());
    }

    /// <summary>
    /// Unlike SetRiftSeasonEndRanking, this passes over a negative rank, a ranking that is already
    /// stored and a season without points, without an exception. The season must still be joined
    /// and over, and the feature enabled.
    /// </summary>
    public void SetFinalRiftSeasonEndRanking(EntityId eventId, long? seasonStartTime, int rank, int globalRank, int teamRank, int day)
    {
        EnsureInSeason();
        if (!IsRiftsFeatureEnabled())
            throw Refusal("Cannot finish RiftSeason - featureflag is disabled");
        if (!HasActiveSeasonEnded(Now))
            throw Refusal(SeasonNotOver);

        if (rank >= 0 && IsMissingSeasonEndRanking())
            SetRiftSeasonEndRanking(eventId, seasonStartTime, rank, globalRank, teamRank);
    }

    public void SetDummyFinalRankingForActiveEvent()
    {
        if (!HasActiveRiftSeason())
            return;

        // The last rank of each bracket, such as 99 for a size of 100, makes the ranking count as
        // determined, and the single point makes GetRiftSeasonEndRewards look the ranks up.
        Season = Season with
        {
            SeasonIndex = DummySeason,
            RiftPoints = 1,
            SeasonEndRank = Config.RankingBracketSize - 1,
            SeasonEndGlobalRank = Config.GlobalRankingBracketSize - 1,
            SeasonEndTeamRank = Config.TeamRankingBracketSize - 1,
            CompletedRiftsInSlot = [],
        };
    }

    public void FinishActiveRiftSeason()
    {
        if (!HasActiveRiftSeason())
            throw Refusal("There is no active rift season");
        // Compares season indexes rather than the end time, so the dummy season passes too while a
        // season with another index is running.
        if (!HasOldSeason(Now))
            throw Refusal("Cannot finish active season before it ended");
        if (IsMissingSeasonEndRanking())
            throw Refusal("Cannot finish active season with missing end ranking");

        var points = Season.RiftPoints;
        var rewards = GetRiftSeasonEndRewards(Now);
        // Checked before the first change, so that a refusal leaves the season as it was.
        // Uncollected quest rewards count here as well as the ranking rewards.
        Locator.ItemLogic.EnsureGrantable([.. rewards, .. GetUncollectedQuestRewards(SeasonContainer)]);

        GrantLoot(EntityId.Invalid, rewards);
        if (points > 0)
            Locator.ItemLogic.Deduct(Key.RiftPoints, points, useHardCurrency: false);
        CleanUpQuests(SeasonContainer);
        if (Locator.IsStageContainerLoaded(SeasonContainer))
            Locator.RemoveStageContainer(SeasonContainer);
        // Cleared after the rewards and points were read from it. The default index 0 lets the
        // next points join a new season.
        Season = default;
        Publish(new ZoneFinishedActiveRiftSeasonEvent());
    }

    /// <summary>
    /// With a duration of 28 days, season 2 starts 56 days after the first start and ends on day
    /// 84, at the moment season 3 starts.
    /// </summary>
    private DateTime GetSeasonStartTime(int season) =>
        new DateTime(Config.FirstSeasonStartingTime).AddDays(season * Config.SeasonDurationInDays);

    private DateTime GetSeasonEndTime(int season) => GetSeasonStartTime(season + 1);

    private bool HasOldSeason(DateTime time) => HasActiveRiftSeason() && Season.SeasonIndex != GetRunningRiftSeason(time);

    private RankingTable RankingsAt(DateTime time) =>
        Rankings(range => Locator.ConditionalRewardLogic.GetRewardsOrConditionalRewards(range.Rewards, range.RewardFallbacks, time));

    /// <summary>
    /// rewardsOf picks the rewards of a range, so sizes and ranges are set up in one place for both
    /// plain and time-dependent rewards. The table is built again on each call.
    /// </summary>
    private RankingTable Rankings(Func<ZoneEventRankingRewardRangeConfig, List<ZoneIntData>> rewardsOf)
    {
        return new RankingTable("bracket")
            .With(EventRankingType.Normal, Config.RankingBracketSize, Config.RankingRewardRanges.Select(Range))
            .With(EventRankingType.Global, Config.GlobalRankingBracketSize, Config.GlobalRankingRewardRanges.Select(Range))
            .With(EventRankingType.Team, Config.TeamRankingBracketSize, Config.TeamRankingRewardRanges.Select(Range));

        (int, List<ZoneIntData>) Range(ZoneEventRankingRewardRangeConfig range) => (range.PlayerAmount, rewardsOf(range));
    }

    private void EnsureInSeason()
    {
        if (!HasActiveRiftSeason())
            throw Refusal("You are not participating on a RiftSeason");
    }

    private void EnsureNoOldSeason()
    {
        if (HasOldSeason(Now))
            throw Refusal("Cannot participate on season when there is still an old active Season");
    }

    private void ParticipateOnRunningSeason()
    {
        EnsureNoOldSeason();
        if (HasActiveRiftSeason())
            return;

        // The ranks must be set explicitly, since a default of 0 would pass for a stored rank in
        // SetRiftSeasonEndRanking.
        Season = new()
        {
            SeasonIndex = GetRunningRiftSeason(Now),
            SeasonEndRank = RankingTable.NotDetermined,
            SeasonEndGlobalRank = RankingTable.NotDetermined,
            SeasonEndTeamRank = RankingTable.NotDetermined,
            CompletedRiftsInSlot = [],
        };
    }
}
