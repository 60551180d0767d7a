/*
 * Tracks which reward steps are reached, open and claimed on the free, energy and golden lanes.
 * AddEventProgress appends the ids of newly reached steps to the unclaimed list of each open lane;
 * UnlockPass adds the earlier ones when a lane opens later, and ClaimReward grants a reward and
 * takes its id off the list. Queries combine those lists with the steps of the config, whose order
 * gives a step its index. Methods with a ref state work on a copy that the caller assigns back to
 * State.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneGoldenPassEventLogic
{
    /// <summary>
    /// Taken from the enum, so a new lane shows up in the loops here and needs its case in OfLane.
    /// </summary>
    private static readonly ZoneGoldenPassPassType[] Lanes = Enum.GetValues<ZoneGoldenPassPassType>();

    private List<ZoneGoldenPassRewardConfig> Steps => Config.Rewards;

    /// <summary>
    /// The private overload has no such check, which lets UnlockPass handle a payment between
    /// events.
    /// </summary>
    public bool IsPassUnlocked(ZoneGoldenPassPassType passType) =>
        HasActiveEvent() ? IsPassUnlocked(passType, State) : throw Refusal("You are not participating in a GoldenPass event");

    public bool IsEnergyPassUnlocked() => IsPassUnlocked(ZoneGoldenPassPassType.EnergyPass);

    public bool IsGoldenPassUnlocked() => IsPassUnlocked(ZoneGoldenPassPassType.GoldenPass);

    public int GetRewardCount() => Steps.Count;

    public bool IsRewardIndexValid(int rewardIndex) => rewardIndex >= 0 && rewardIndex < Steps.Count;

    /// <summary>
    /// Relies on at least one step and on ascending requirements.
    /// </summary>
    public int GetMaxEventProgressRequirement() => Steps[^1].ProgressRequirement;

    public bool HasReachedFinalReward() => State.LastUnlockedReward == Steps[^1].EntityId;

    public ZoneGoldenPassRewardInfo GetRewardInfo(int index)
    {
        if (!IsRewardIndexValid(index))
            throw Refusal($"Index {index} is out of bounds. Rewards count: {Steps.Count}");

        var step = Steps[index];
        return new()
        {
            RewardIndex = index,
            EntityId = step.EntityId,
            ProgressRequirement = step.ProgressRequirement,
            NormalReward = step.FreeReward,
            EnergyReward = step.EnergyReward,
            GoldReward = step.GoldReward,
            IsMilestoneReward = step.IsMilestoneReward,
        };
    }

    public ZoneGoldenPassRewardInfo GetRewardInfo(EntityId rewardId) =>
        InfoAt(Steps.FindIndex(step => step.EntityId == rewardId)) ?? throw Refusal($"Unable to find reward info for {rewardId}");

    /// <summary>
    /// Null means that nothing is unlocked yet. An id that is set but missing from the config is
    /// refused, so that it isn't mistaken for a fresh start.
    /// </summary>
    public ZoneGoldenPassRewardInfo? GetLastUnlockedReward()
    {
        var last = InfoAt(Steps.FindIndex(step => step.EntityId == State.LastUnlockedReward));
        return last != null || !State.LastUnlockedReward.IsValid
            ? last
            : throw Refusal($"Last unlocked reward {State.LastUnlockedReward} can't be found in GoldenPassEvent {State.ActiveEvent}");
    }

    /// <summary>
    /// Searches from the step after the last unlocked one: with index 2 from 3, with none from 0.
    /// After the final step the search starts at Count, which FindIndex permits, and the result is
    /// null.
    /// </summary>
    public ZoneGoldenPassRewardInfo? GetNextMilestoneReward() =>
        InfoAt(Steps.FindIndex((GetLastUnlockedReward()?.RewardIndex ?? -1) + 1, step => step.IsMilestoneReward));

    /// <summary>Returns the last milestones, the latest first.</summary>
    public List<ZoneGoldenPassRewardConfig> GetLastMilestones(int numberOfMilestones, DateTime executionTime) =>
        TakeMilestones(Enumerable.Reverse(GetRunningEventConfig(executionTime).Rewards), numberOfMilestones)
        ?? throw Refusal($"There are no {numberOfMilestones} milestones in the running event");

    public List<ZoneGoldenPassRewardConfig> GetFirstMilestones(int numberOfMilestones) =>
        TakeMilestones(Steps, numberOfMilestones) ?? throw Refusal($"There are no {numberOfMilestones} milestones in the active event");

    public int GetTotalMilestoneCount() => Steps.Count(step => step.IsMilestoneReward);

    /// <summary>
    /// Take needs one more than the index to include that step: index 4 looks at five steps, -1 at
    /// none.
    /// </summary>
    public int CountMilestonesUntilRewardIndex(int rewardIndex) => Steps.Take(rewardIndex + 1).Count(step => step.IsMilestoneReward);

    public int GetUnlockedMilestoneRewardCount() => CountMilestonesUntilRewardIndex(GetLastUnlockedReward()?.RewardIndex ?? -1);

    /// <summary>
    /// Searching from the end finds the highest milestone that is reached and still unclaimed on
    /// the lane.
    /// </summary>
    public ZoneGoldenPassRewardInfo? GetLastClaimableMilestone(ZoneGoldenPassPassType passType) =>
        InfoAt(Steps.FindLastIndex(step =>
            step.IsMilestoneReward && State.EventProgress >= step.ProgressRequirement && IsOwed(step.EntityId, passType)));

    /// <summary>
    /// Without a claimable milestone the comparison is with null and gives false. Last seen 4 and
    /// claimable 9 gives true.
    /// </summary>
    public bool IsMilestonePopupUnseen() =>
        State.LastSeenMilestoneIndexInPopupView < GetLastClaimableMilestone(ZoneGoldenPassPassType.FreePass)?.RewardIndex;

    public int GetRewardItemCount(ZoneGoldenPassPassType passType, Key? filter) =>
        Steps.Select(step => GetPassRewardFromConfig(step, passType))
            .Sum(reward => filter == null || reward.ZoneType == filter ? reward.Value : 0);

    public int GetTotalEnergyPassEnergyAmount() => GetRewardItemCount(ZoneGoldenPassPassType.EnergyPass, filter: null);

    public ZoneIntData? IsGoldRewardInCurrentEvent(Key reward, DateTime executionTime) =>
        GetRunningEventConfig(executionTime).Rewards.Where(step => step.GoldReward.ZoneType == reward) is [var first, ..]
            ? first.GoldReward
            : null;

    public bool CanRewardBeClaimed(EntityId entityId, ZoneGoldenPassPassType passType) =>
        GetRewardInfo(entityId).RewardIndex <= GetLastRewardIndex(State) && UnclaimedIn(passType, State).Contains(entityId);

    public bool HasUnclaimedRewards() => Array.Exists(Lanes, lane => UnclaimedIn(lane, State).Count > 0);

    public List<ZoneIntData> GetUnclaimedRewards() => Summarize(Lanes);

    /// <summary>
    /// Filtering Lanes gives an empty list for an undefined pass type, where OfLane would throw.
    /// </summary>
    public List<ZoneIntData> GetUnclaimedRewards(ZoneGoldenPassPassType passType) => Summarize(Lanes.Where(lane => lane == passType));

    /// <summary>
    /// Opens a lane. All rewards on it that the player has reached already can be claimed. If the payment arrives between two events, the
    /// lane is open from the start of the next one.
    /// </summary>
    public void UnlockPass(ZoneGoldenPassPassType passType)
    {
        // The free lane counts as open, so it ends here too. Stopping for an open lane also keeps
        // its rewards from being listed twice.
        if (IsPassUnlocked(passType, State))
            return;

        // Free has returned above and an undefined type has thrown in OfLane, so what isn't energy
        // is golden.
        var isEnergyPass = passType == ZoneGoldenPassPassType.EnergyPass;
        State = isEnergyPass ? State with { EnergyPassLaneUnlocked = true } : State with { GoldenPassLaneUnlocked = true };
        if (HasActiveEvent())
        {
            // The lane was closed while these steps were reached, so AddEventProgress left them
            // out. With last index 3, Take(4) adds steps 0 to 3; with -1 nothing is added.
            UnclaimedIn(passType, State).AddRange(Steps.Take(GetLastRewardIndex(State) + 1).Select(step => step.EntityId));
            Publish(new ZoneGoldenPassEventPassUnlockedEvent(passType));
        }
        else
        {
            Publish(new ZonePassPaidAheadEvent());
        }

        Publish(new GoldenPassShopOfferServerConfirmationEvent(isEnergyPass ? EnergyPassOffers : GoldenPassOffers));
    }

    public void ClaimReward(EntityId entityId, ZoneGoldenPassPassType passType)
    {
        // If the claim is refused, the assignment below is skipped and State keeps its old fields.
        var state = State;
        ClaimReward(entityId, passType, ref state, includeBoost: true);
        State = state;
    }

    public void MarkMilestonePopupAsSeen()
    {
        if (GetLastClaimableMilestone(ZoneGoldenPassPassType.FreePass) is { } milestone)
            State = State with { LastSeenMilestoneIndexInPopupView = milestone.RewardIndex };
    }

    private static T OfLane<T>(ZoneGoldenPassPassType passType, T free, T energy, T golden) => passType switch
    {
        ZoneGoldenPassPassType.FreePass => free,
        ZoneGoldenPassPassType.EnergyPass => energy,
        ZoneGoldenPassPassType.GoldenPass => golden,
        _ => throw new ArgumentOutOfRangeException(nameof(passType)),
    };

    private static bool IsPassUnlocked(ZoneGoldenPassPassType lane, ZoneGoldenPassEventState state) =>
        OfLane(lane, true, state.EnergyPassLaneUnlocked, state.GoldenPassLaneUnlocked);

    /// <summary>
    /// A null list reads as empty, but that fallback isn't stored, so adding to a lane needs the
    /// list to exist in the state.
    /// </summary>
    private static List<EntityId> UnclaimedIn(ZoneGoldenPassPassType lane, ZoneGoldenPassEventState state) =>
        OfLane(lane, state.UnclaimedFreeRewards, state.UnclaimedEnergyRewards, state.UnclaimedGoldenRewards) ?? [];

    private static ZoneIntData GetPassRewardFromConfig(ZoneGoldenPassRewardConfig step, ZoneGoldenPassPassType lane) =>
        OfLane(lane, step.FreeReward, step.EnergyReward, step.GoldReward);

    /// <summary>
    /// Returns null if there are fewer than count, which the callers turn into a refusal. The order
    /// of steps decides which end is taken.
    /// </summary>
    private static List<ZoneGoldenPassRewardConfig>? TakeMilestones(IEnumerable<ZoneGoldenPassRewardConfig> steps, int count) =>
        steps.Where(step => step.IsMilestoneReward).Take(count).ToList() is var milestones && milestones.Count == count ? milestones : null;

    /// <summary>
    /// A negative index means not found and gives null; one past the end is still refused by
    /// GetRewardInfo.
    /// </summary>
    private ZoneGoldenPassRewardInfo? InfoAt(int index) => index < 0 ? null : GetRewardInfo(index);

    /// <summary>
    /// Checking Lanes first gives false for an undefined lane instead of the exception from OfLane.
    /// </summary>
    private bool IsOwed(EntityId rewardId, ZoneGoldenPassPassType lane) =>
        Lanes.Contains(lane) && UnclaimedIn(lane, State).Contains(rewardId);

    /// <summary>
    /// Gives -1 when no step is unlocked, so that callers adding 1 take 0 steps.
    /// </summary>
    private int GetLastRewardIndex(ZoneGoldenPassEventState state) =>
        GetEventConfig(state.ActiveEvent).Rewards.FindIndex(step => step.EntityId == state.LastUnlockedReward);

    private ZoneIntData GetReward(EntityId rewardId, ZoneGoldenPassPassType lane) =>
        Steps.TryFindIndex(step => step.EntityId == rewardId, out var index)
            ? GetPassRewardFromConfig(Steps[index], lane)
            : throw Refusal($"Could not find reward {rewardId} in event {State.ActiveEvent}");

    private List<ZoneIntData> RewardsOwedIn(ZoneGoldenPassPassType lane) => UnclaimedIn(lane, State).Select(id => GetReward(id, lane));

    private List<ZoneIntData> Summarize(IEnumerable<ZoneGoldenPassPassType> lanes)
    {
        var items = new List<ZoneIntData>();
        var rewards = lanes.SelectMany(RewardsOwedIn);
        // Boosts aren't items, so they are kept out of the summary.
        ItemUtils.AddItemsToItemList(
            rewards.Where(reward => !ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.BoostType)), items);
        return items;
    }

    /// <summary>
    /// Handles several steps at once: at 5 with steps at 10, 20 and 30, an amount of 17 gives 22,
    /// so the first two are listed and the second becomes LastUnlockedReward.
    /// </summary>
    private void AddEventProgress(int amount, ref ZoneGoldenPassEventState state)
    {
        state.EventProgress += amount;
        var steps = GetEventConfig(state.ActiveEvent).Rewards;
        foreach (var step in RewardSteps.FindNewlyReached(steps, x => x.ProgressRequirement, state.LastUnlockedReward, state.EventProgress))
        {
            foreach (var lane in Lanes)
            {
                if (IsPassUnlocked(lane, state))
                    UnclaimedIn(lane, state).Add(step);
            }

            state.LastUnlockedReward = step;
        }
    }

    /// <summary>
    /// With includeBoost false, a boost is taken off the list and reported as collected, but not
    /// started.
    /// </summary>
    private void ClaimReward(EntityId entityId, ZoneGoldenPassPassType lane, ref ZoneGoldenPassEventState state, bool includeBoost)
    {
        EnsureEnabled("Cannot claim reward");
        if (!CanRewardBeClaimed(entityId, lane))
            throw Refusal($"Cannot claim reward - Reward {entityId} for {lane} is not listed as unclaimed");
        if (!IsPassUnlocked(lane, state))
            throw Refusal($"Cannot claim reward - TicketType {lane} can't be claimed without the corresponding pass being unlocked");

        var reward = GetReward(entityId, lane);
        GrantAll([reward]);

        // A boost can still be refused here, because granting one hasn't changed anything.
        if (includeBoost)
            UnlockBoostReward(reward.ZoneType, ref state);
        // Comes after the grant and the boost, so that a refusal in either leaves the reward
        // claimable.
        UnclaimedIn(lane, state).Remove(entityId);
        Publish(new ZoneCollectedGoldenPassRewardEvent(GetRewardInfo(entityId), lane, state.EventProgress));
    }
}
