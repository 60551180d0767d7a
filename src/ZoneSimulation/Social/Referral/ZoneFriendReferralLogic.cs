/*
 * Keeps a player's referral progress and pays the rewards that follow from it. On the invited
 * side, SaveReferredByPlayer records who sent the invitation, and OnPlayerLevelUp later pays the
 * base reward. On the inviting side, FriendReferralSuccess raises the counter and pays the same
 * reward, and ClaimMilestoneReward pays for reaching a required count. Both success paths end in
 * Succeed, which also queues an unseen entry. The state is a struct, so changes to a copy count
 * once it is assigned back to State.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Rewards for invited friends. Both players get one when the friend reaches a certain level, and the inviting player also reaches
/// milestones.
/// </summary>
public sealed class ZoneFriendReferralLogic(IZoneLocator locator, IFriendReferralDataResolver referrals)
    : ZoneLogic(locator), IZoneFriendReferralLogic
{
    private ZoneFriendReferralState State
    {
        get => referrals.FriendReferralState;
        set => referrals.FriendReferralState = value;
    }

    private ZoneFriendReferralConfig Config => Design.ZoneFriendReferralConfig;

    public bool IsFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.FRIEND_REFERRAL);

    public IReadOnlyList<ZoneFriendReferralMilestoneConfig> GetActiveReferralMilestones() => Config.MilestoneRewards ?? [];

    public IReadOnlyList<ZoneIntData> GetBaseReferralReward() => Config.BaseReferralReward ?? [];

    public int GetReferralConditionPlayerLevel() => Config.ReferralConditionPlayerLevel;

    public TimeSpan GetTimeBetweenReminders() => TimeSpan.FromDays(Config.DaysBetweenReminders);

    public int GetSuccessfulReferralsAmount() => State.SuccessfulReferralsAmount;

    /// <summary>
    /// Hands out the list held in the state, not a copy, so callers should treat it as read-only.
    /// It throws while the feature flag is off.
    /// </summary>
    public List<EntityId> GetClaimedReferralMilestones() =>
        StateOrRefusal("Cannot get claimed FriendReferral milestones - feature flag is disabled").ClaimedRewardMilestones ?? [];

    /// <summary>
    /// Keeps milestones whose requirement is met and that haven't been claimed. With requirements
    /// of 1, 3 and 5, three referrals and the first one claimed, the result holds just the
    /// milestone for 3.
    /// </summary>
    public List<ZoneFriendReferralMilestoneConfig> GetUnclaimedRewardMilestones()
    {
        var state = StateOrRefusal("Cannot get unclaimed FriendReferral milestones - feature flag is disabled");
        return GetActiveReferralMilestones().ReadOnlyFindAll(milestone =>
            milestone.RequiredReferralsAmount <= state.SuccessfulReferralsAmount && !IsClaimed(milestone.EntityId));
    }

    public List<ZoneFriendReferralSuccess> GetSuccessfulUnseenReferrals() =>
        StateOrRefusal("Cannot retrieve unseen FriendReferral info - feature flag is disabled").UnseenFriendReferrals ?? [];

    public DateTime GetLastReminderTime() =>
        StateOrRefusal("Cannot get last FriendReferral reminder time because FeatureFlag is disabled").LastSeenReminder;

    /// <summary>
    /// Stores the inviter without checking the feature flag; a later call replaces the earlier
    /// inviter.
    /// </summary>
    public void SaveReferredByPlayer(int referredByAccountId)
    {
        State = State with { ReferredByPlayerId = referredByAccountId };
        Publish(new ZoneFriendReferralInfoChangedEvent(referredByAccountId));
    }

    public void OnPlayerLevelUp(int newLevel)
    {
        // The level must match exactly, so later level-ups don't pay again. With a condition of
        // 10, reaching 10 pays and reaching 11 does nothing.
        if (!IsFeatureFlagEnabled() || State.ReferredByPlayerId == 0 || newLevel != Config.ReferralConditionPlayerLevel)
            return;

        Succeed(State, State.ReferredByPlayerId, ZoneFriendReferralSuccessType.Referred, ItemCollectContext.Undefined);
        Publish(new ZoneFriendReferralConditionReachedEvent());
    }

    public void FriendReferralSuccess(int referredAccountId)
    {
        var state = StateOrRefusal("Cannot succeed FriendReferral - feature flag is disabled");
        // Raises the local copy. The new count is stored in Succeed, after its reward check has
        // passed; going from 2 to 3 makes a milestone that requires 3 claimable.
        state.SuccessfulReferralsAmount++;
        Succeed(state, referredAccountId, ZoneFriendReferralSuccessType.Initiator, ItemCollectContext.FriendReferral);
    }

    /// <summary>
    /// Refuses in turn a disabled feature, a milestone already claimed, an unknown id and too few
    /// referrals. Nothing is granted or stored before these checks have passed.
    /// </summary>
    public void ClaimMilestoneReward(EntityId milestoneId)
    {
        var state = StateOrRefusal("Cannot claim FriendReferral milestone - feature flag is disabled");
        if (IsClaimed(milestoneId))
            throw Refusal($"FriendReferral Reward already claimed for id: {milestoneId}");

        if (GetActiveReferralMilestones().ReadOnlyFindAll(entry => entry.EntityId == milestoneId) is not [var milestone, ..])
            throw Refusal($"FriendReferral milestone with EntityId: {milestoneId} not found");

        if (state.SuccessfulReferralsAmount < milestone.RequiredReferralsAmount)
        {
            throw Refusal(
                $"FriendReferral - not enough referrals completed: {milestone.RequiredReferralsAmount} are needed "
                + $"but only {state.SuccessfulReferralsAmount} are completed");
        }

        // Granting comes before recording the claim, so a grant that throws leaves the milestone
        // unclaimed. Null rewards grant nothing, yet the milestone still counts as claimed.
        GrantAll(milestone.Rewards ?? [], ItemCollectContext.FriendReferral);
        State = state with { ClaimedRewardMilestones = [.. state.ClaimedRewardMilestones ?? [], milestoneId] };
    }

    /// <summary>
    /// Drops the oldest unseen entry, so showing three referrals takes three calls. A null or empty
    /// list is left alone, and the flag isn't checked.
    /// </summary>
    public void MarkFriendReferralSuccessAsSeen()
    {
        if (State.UnseenFriendReferrals is [_, ..] unseen)
            unseen.RemoveAt(0);
    }

    public void MarkReminderAsSeen(DateTime executionTime) =>
        State = StateOrRefusal("Cannot mark FriendReferral reminder as seen because FeatureFlag is disabled") with
        {
            LastSeenReminder = executionTime,
        };

    /// <summary>
    /// Shared end of both success paths. The caller passes the state with its own changes already
    /// made, and the id of the player on the other side.
    /// </summary>
    private void Succeed(ZoneFriendReferralState state, int otherAccountId, ZoneFriendReferralSuccessType side, ItemCollectContext context)
    {
        // Runs before the first change to the stored state, so if it throws, neither the counter
        // nor the unseen list is affected.
        Locator.ItemLogic.EnsureGrantable(GetBaseReferralReward());

        (state.UnseenFriendReferrals ??= []).Add(new() { AccountId = otherAccountId, SuccessType = side });
        // Needed even though the entry is already in the list: a raised counter and a list created
        // just above exist only in this copy until now.
        State = state;
        GrantAll(GetBaseReferralReward(), context);
        Publish(new ZoneFriendReferralSuccessHandled(otherAccountId));
    }

    private bool IsClaimed(EntityId milestoneId) => State.ClaimedRewardMilestones?.Contains(milestoneId) ?? false;

    /// <summary>
    /// Gives the methods that must not run without the feature their state, or throws with the text
    /// of the caller.
    /// </summary>
    private ZoneFriendReferralState StateOrRefusal(string textWhileOff) => IsFeatureFlagEnabled() ? State : throw Refusal(textWhileOff);
}
