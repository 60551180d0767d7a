namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A scheduled event with a ranking for each day and three at its end. The server ranks the players; this class stores the places and pays
/// the rewards.
/// </summary>
public abstract class ZoneRankedEventLogic<TEventConfig>(IZoneLocator locator)
    : AbstractZoneEventAdapterLogic<TEventConfig>(locator), IZoneRankedEventLogic<TEventConfig>
    where TEventConfig : struct
{
    private static readonly EventRankingType[] EndRankings = [EventRankingType.Normal, EventRankingType.Global, EventRankingType.Team];

    public int DailyRankingDay => Standing.DailyDay;

    /// <summary>The fields of the event's own record that belong to the ranking.</summary>
    protected abstract EventStanding Standing { get; set; }

    /// <summary>The rankings of the active event.</summary>
    protected abstract RankingTable Rankings { get; }

    public int GetRankingBracketSize(EventRankingType rankingType) => Rankings.GetBracketSize(rankingType);

    public IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType) => Rankings.GetRewards(rank, rankingType);

    public ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType) =>
        Rankings.GetSection(sectionIndex, rankingType);

    public bool IsParticipatingOnRanking(EventRankingType rankingType) => rankingType switch
    {
        EventRankingType.Normal or EventRankingType.Global or EventRankingType.Team => Standing.Score > 0,
        EventRankingType.Daily => Standing.DailyScore > 0,
        _ => throw Refusal($"Invalid ranking type {rankingType}"),
    };

    public int GetEventRanking(EventRankingType rankingType) => rankingType switch
    {
        EventRankingType.Normal => Standing.Rank,
        EventRankingType.Global => Standing.GlobalRank,
        EventRankingType.Daily => Standing.DailyRank,
        EventRankingType.Team => Standing.TeamRank,
        _ => throw new ArgumentOutOfRangeException(nameof(rankingType)),
    };

    public bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType) =>
        GetEventRanking(rankingType) == RankingTable.OutsideBracket;

    public float GetShareOfTheDay() => Standing.Score > 0 ? (float)Standing.DailyScore / Standing.Score : 0;

    public bool IsRankingNotificationVisible() => Standing.ShowNotification;

    /// <summary>Whether a daily reward is waiting. Rank 0 alone doesn't prove that, because an empty record has it too.</summary>
    public bool HasDailyRankingReward() => Standing.DailyRank switch
    {
        RankingTable.NotDetermined => false,
        0 => HasActiveEvent() && Rankings.HasRewards(EventRankingType.Daily),
        _ => true,
    };

    public List<ZoneIntData> GetUncollectedRankingRewards() =>
        Standing.Score > 0 ? [.. EndRankings.SelectMany(type => GetRankingRewards(GetEventRanking(type), type))] : [];

    public void SetRankingNotificationSeen() => Standing = Standing with { ShowNotification = false };

    public void SetDailyRankState(int rank, int dayOfActiveEvent, int progress) =>
        Standing = Standing with { DailyRank = rank, DailyDay = dayOfActiveEvent, DailyScore = progress };

    public void SetEventEndRanks(int normalRank, int globalRank, int teamRank) =>
        Standing = Standing with { Rank = normalRank, GlobalRank = globalRank, TeamRank = teamRank };

    /// <summary>Puts the player last in every ranking, without a score. No ranking is then missing, and none pays a reward.</summary>
    public void SetDummyFinalRankingForActiveEvent()
    {
        if (!HasActiveEvent())
            return;

        var last = Array.ConvertAll(EndRankings, Rankings.GetLastPlace);
        SetEventEndRanks(last[0], last[1], last[2]);
        Standing = Standing with { Score = 0, DailyScore = 0, DailyRank = RankingTable.NotDetermined };
    }

    public virtual void CollectDailyRankingRewards()
    {
        EnsureJoinedAndEnabled($"Cannot collect {EventType} daily ranking rewards");
        if (!HasDailyRankingReward())
            throw Refusal("No daily ranking available to determine reward");

        GrantLoot(EntityId.Invalid, GetRankingRewards(Standing.DailyRank, EventRankingType.Daily));
        Standing = Standing with { DailyRank = RankingTable.NotDetermined };
    }

    protected void EnsureJoined(string cannot = "")
    {
        if (!HasActiveEvent())
            throw Refusal($"{cannot}You are not participating on a {EventType}");
    }

    protected void EnsureEnabled(string cannot)
    {
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"{cannot} - featureflag is disabled");
    }

    protected void EnsureJoinedAndEnabled(string cannot)
    {
        EnsureJoined();
        EnsureEnabled(cannot);
    }

    protected void EnsureEndRewardsDue(DateTime time)
    {
        EnsureJoined();
        if (!IsActiveEventOver(time))
            throw Refusal(NoEndRewardsYet);
    }

    /// <summary>Adds a point. While a day is waiting for its ranking, later points count for that day too.</summary>
    protected EventStanding WithOneMorePoint(int today) => Standing with
    {
        Score = Standing.Score + 1,
        DailyScore = Standing.DailyScore + 1,
        DailyDay = Standing.DailyScore == 0 ? Math.Max(today, Standing.DailyDay) : Standing.DailyDay,
    };
}
