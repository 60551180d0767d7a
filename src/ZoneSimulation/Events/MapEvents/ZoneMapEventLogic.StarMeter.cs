/*
 * Keeps the star meter of a map event: progress adds up to a total, and each milestone it reaches
 * waits as unclaimed until its rewards are claimed. The data passes through the Stars view that
 * the subclass supplies, so a change takes effect only when a whole new state is assigned to it.
 * AddStarMeterProgress appends to the unclaimed list, ClaimStarMeterMilestone takes entries out,
 * and RewardsOf looks up their rewards.
 */
namespace Modules.ZoneSimulation.Logic;

public abstract partial class ZoneMapEventLogic<TEventConfig>
{
    private protected abstract StarMeterState Stars { get; set; }

    protected abstract MilestoneTrack StarMeter { get; }

    public int GetTotalStarMeterProgress()
    {
        EnsureJoinedAndEnabled($"Cannot get {EventType} star meter total progress");
        return Stars.Total;
    }

    public IReadOnlyList<ZoneIntData> GetUncollectedStarMeterRewards()
    {
        var track = StarMeter;
        return Stars.Unclaimed.SelectMany(milestone => RewardsOf(track, milestone.Id));
    }

    /// <summary>Claims a milestone. If it was reached in several rounds, the first one is claimed.</summary>
    public void ClaimStarMeterMilestone(EntityId milestoneId)
    {
        EnsureJoinedAndEnabled($"Cannot claim {EventType} star meter milestone rewards");
        var stars = Stars;
        if (!stars.Unclaimed.TryFindIndex(milestone => milestone.Id == milestoneId, out var index))
            throw Refusal($"Cannot find unclaimed star milestone with id {milestoneId}");

        // The lookup comes first, so a milestone without a config is refused while it is still
        // unclaimed.
        var rewards = RewardsOf(StarMeter, milestoneId);
        GrantAll(rewards);
        // Unclaimed is a copy, so the removal is lost unless Stars is assigned afterwards.
        stars.Unclaimed.RemoveAt(index);
        Stars = stars;
        OnStarMeterMilestoneClaimed(milestoneId, rewards);
    }

    protected abstract void OnStarMeterMilestoneClaimed(EntityId milestoneId, List<ZoneIntData> rewards);

    protected void AddStarMeterProgress<TChanged>(int amount)
        where TChanged : struct, IMessage
    {
        var (total, unclaimed) = Stars;
        // GetReached needs the total from before the gain. New entries go last to keep the order
        // of reaching.
        Stars = new(total + amount, [.. unclaimed, .. StarMeter.GetReached(total, amount)]);
        Publish(new TChanged());
    }

    private static List<ZoneIntData> RewardsOf(MilestoneTrack track, EntityId milestoneId) =>
        track.Find(milestoneId)?.Rewards ?? throw Refusal($"Could not find config for unclaimed starmeter milestone {milestoneId}");
}

/// <param name="Unclaimed">A copy of the unclaimed milestones, in the order in which they were reached.</param>
internal readonly record struct StarMeterState(int Total, List<(int Number, EntityId Id)> Unclaimed);
