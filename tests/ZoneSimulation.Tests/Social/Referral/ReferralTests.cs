/*
 * Checks both sides of a friend referral: the invited player's reward for reaching a level, and
 * the inviter's rewards for successful friends and milestones. The constructor turns the feature
 * on and configures 7 coins and a milk per referral, a plank for two referrals, and level 2 as the
 * condition. Tests run the referral actions and then read the player's items and the referral
 * logic.
 */
using Modules.ZoneSimulation.Actions.FriendReferral;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Social;

public class ReferralTests : Farmstead
{
    private static readonly ZoneFriendReferralClaimMilestoneRewardAction Claim = new() { Id = new(5) };

    public ReferralTests()
    {
        World.FeatureFlags["FRIEND_REFERRAL"] = true;
        Design.ZoneFriendReferralConfig = new()
        {
            BaseReferralReward = [Coins(7), new(Key.Milk, 1)],
            MilestoneRewards = [new() { EntityId = new(5), RequiredReferralsAmount = 2, Rewards = [new(Key.Plank, 1)] }],
            ReferralConditionPlayerLevel = 2,
        };
    }

    private IZoneFriendReferralLogic Referrals => Zone.FriendReferralLogic;

    /// <summary>
    /// Only an inviter id other than 0 with the feature on pays the 7 coins, from 100 to 107. The
    /// invited player's own count of successful referrals stays 0.
    /// </summary>
    [Theory]
    [InlineData(42, true, 107)]
    [InlineData(42, false, 100)]
    [InlineData(0, true, 100)]
    public void An_invited_player_is_paid_once_on_passing_the_level(int inviter, bool isOn, int coins)
    {
        World.FeatureFlags["FRIEND_REFERRAL"] = isOn;
        World.Execute(new ZoneFriendReferralSaveReferralInfoAction { ReferredByPlayerId = inviter });

        Give(Key.CharacterXp, 60);

        Assert.Equal((coins, 0), (Owned(Key.SoftCurrency), Referrals.GetSuccessfulReferralsAmount()));
    }

    [Fact]
    public void Friends_pay_the_inviter_wait_to_be_shown_and_fill_milestones()
    {
        World.Execute(Success(1));
        World.Refuses(Claim, "FriendReferral - not enough referrals completed: 2 are needed but only 1 are completed");
        World.Execute(Success(2));
        World.Execute(new ZoneFriendReferralSeenSuccessAction());
        // Marking as seen takes one friend, the earliest, off the list, so friend 2 is still
        // waiting.
        Assert.Equal(2, Assert.Single(Referrals.GetSuccessfulUnseenReferrals()).AccountId);
        Assert.Single(Referrals.GetUnclaimedRewardMilestones());

        World.Execute(Claim);

        // Two friends brought 7 coins each, and the milestone added only the plank.
        Assert.Equal((114, 1), (Owned(Key.SoftCurrency), Owned(Key.Plank)));
        Assert.Empty(Referrals.GetUnclaimedRewardMilestones());
        World.Refuses(Claim, "FriendReferral Reward already claimed for id: EntityId: 5");
    }

    [Fact]
    public void What_cannot_be_done_changes_nothing()
    {
        // Two referrals are already counted, so the claim gets past the amount check and fails on
        // its reward instead.
        World.Player.FriendReferralState =
            new() { SuccessfulReferralsAmount = 2, ClaimedRewardMilestones = [], UnseenFriendReferrals = [] };
        // The ungrantable item stands behind a grantable one, so paying one by one would have
        // handed out coins before failing.
        Design.ZoneFriendReferralConfig.BaseReferralReward[1] = Ungrantable;
        Design.ZoneFriendReferralConfig.MilestoneRewards[0].Rewards.Add(Ungrantable);
        World.Refuses(Success(1), NotGrantable);
        World.Refuses(Claim, NotGrantable);
        World.Refuses(Claim with { Id = new(6) }, "FriendReferral milestone with EntityId: EntityId: 6 not found");

        World.FeatureFlags.Clear();
        // The ungrantable rewards are still configured, so this message shows that the flag is
        // checked before them.
        World.Refuses(Success(1), "Cannot succeed FriendReferral - feature flag is disabled");
        World.Refuses(Claim, "Cannot claim FriendReferral milestone - feature flag is disabled");
    }

    private static ZoneFriendReferralSuccessAction Success(int friend) => new() { ReferringAccountId = friend };
}
