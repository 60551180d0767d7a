/*
 * Answers questions about the market challenge without changing it, from the stored State, the
 * Config and the milestone Track. Milestones repeat in rounds: MilestonesInfo describes the place
 * within the current round, while the grand prize depends on the total progress.
 * GetEventEndRewards combines the ranking, milestone and grand prize rewards, and
 * FinishActiveEvent uses it to check that they can be granted before it pays them in separate
 * steps.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMarketChallengeLogic
{
    public enum GrandPrizeRewardStatus
    {
        Default = 0,
        Claimable = 1,
        Claimed = 2,
    }

    private RankingTable Rankings => new RankingTable("market challenge events bracket")
        .With(EventRankingType.Normal, Config.RankingBracketSize, Config.NormalRankingRewardRanges);

    public EntityId GetEventContainerId() => Config.EventContainerId;

    public bool IsFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.MARKET_CHALLENGE);

    public bool IsFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.MarketChallengeFeature);

    public bool HasActiveEvent() => State.ActiveEvent > 0;

    /// <summary>
    /// The end itself counts as over: at exactly EventEndTimeStamp this is already true.
    /// </summary>
    public bool IsActiveEventOver(DateTime executionTime) => HasActiveEvent() && State.EventEndTimeStamp <= executionTime;

    public DateTime GetEventStartTime() => State.EventStartTimeStamp;

    public DateTime GetEventEndTime() => State.EventEndTimeStamp;

    public int GetEventProgress() => State.EventProgress;

    public List<ZoneIntData> GetMilestoneRewards(EntityId milestoneId) => GetMilestone(milestoneId).Rewards;

    public MilestonesInfo GetMilestonesInfo()
    {
        var round = Config.MilestoneRewards;
        // The last requirement is the length of a round. With requirements of 10, 30 and 60 and a
        // progress of 75, the rest is 15, so the milestone at index 1 is next. It starts at 10,
        // which gives a progress of 5 out of 20.
        var length = Config.MilestoneRewards[^1].ProgressRequirement;
        var rest = length == 0 ? State.EventProgress : State.EventProgress % length;
        // With a positive length the rest is below the last requirement, so a next milestone is
        // found. The return here is for a length of zero, which has nothing left to reach.
        if (!round.TryFindIndex(milestone => rest < milestone.ProgressRequirement, out var next))
            return new((uint)round.Count, 0, 0, round[0].Rewards[0], State.UnclaimedMilestones);

        var start = next == 0 ? 0 : round[next - 1].ProgressRequirement;
        return new(
            (uint)next, (uint)(rest - start), (uint)(round[next].ProgressRequirement - start), round[next].Rewards[0],
            State.UnclaimedMilestones);
    }

    public GrandPrizeInfo GetGrandPrizeInfo()
    {
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot get MarketChallenge grand prize because FeatureFlag is disabled");

        // Claimed is tested first, because the milestone count stays reached after the claim.
        var status = State.GrandPrizeClaimed ? GrandPrizeRewardStatus.Claimed
            : Track.CountReached(State.EventProgress) >= Config.GrandPrizeMilestoneCount ? GrandPrizeRewardStatus.Claimable
            : GrandPrizeRewardStatus.Default;
        // BaseGrandPrizeClaimed changes only when an event finishes, so the prize shown stays the
        // same after it is claimed.
        return new(State.BaseGrandPrizeClaimed ? Config.RepeatedGrandPrize : Config.GrandPrize, status, Config.GrandPrizeMilestoneCount);
    }

    public bool IsMissingEventEndRanking() => State is { EventEndRank: RankingTable.NotDetermined, EventProgress: > 0 };

    public int GetRankingBracketSize(EventRankingType rankingType) => Rankings.GetBracketSize(OnlyNormal(rankingType));

    public ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType) =>
        Rankings.GetSection(sectionIndex, OnlyNormal(rankingType));

    public int GetEventEndRanking(EventRankingType rankingType)
    {
        // Called only for its exception on other types, as there is a single stored rank.
        OnlyNormal(rankingType);
        return State.EventEndRank;
    }

    public List<ZoneIntData> GetEventEndRewards()
    {
        if (!HasActiveEvent())
            throw Refusal("You are not participating on a Market Challenge Event");

        // This also refuses when the feature flag is off.
        var (prize, status, _) = GetGrandPrizeInfo();
        // A milestone that was reached in two rounds is listed twice and counts twice here.
        return Merge(
            GetUncollectedRankingRewards(), UnclaimedIds.SelectMany(GetMilestoneRewards), status == GrandPrizeRewardStatus.Claimable
                ? [prize]
                : []);
    }

    private static EventRankingType OnlyNormal(EventRankingType type) =>
        type == EventRankingType.Normal ? type : throw new InvalidOperationException($"Invalid Ranking type {type}");

    private ZoneMilestoneEntryConfig GetMilestone(EntityId milestoneId) =>
        Track.Find(milestoneId) ?? throw Refusal($"MarketChallenge - milestone config not found for: {milestoneId}");

    private List<ZoneIntData> GetUncollectedRankingRewards() =>
        State.EventProgress > 0 ? Rankings.GetRewards(State.EventEndRank, EventRankingType.Normal) : [];

    /// <param name="GrandPrize">The grand prize, which is smaller for a player who has won before.</param>
    public readonly record struct GrandPrizeInfo(
        ZoneIntData GrandPrize, GrandPrizeRewardStatus RewardStatus, uint GrandPrizeMilestoneCount);

    /// <summary>The player's progress from the last milestone of this round to the next.</summary>
    public readonly record struct MilestonesInfo(
        uint CurrentLoopedMilestoneIndex,
        uint CurrentMilestoneProgress,
        uint CurrentMilestoneRequirement,
        ZoneIntData UpcomingMilestoneReward,
        List<ZoneMarketChallengeState.ZoneMarketChallengeEventUnclaimedMilestone>? UnclaimedMilestones);
}
