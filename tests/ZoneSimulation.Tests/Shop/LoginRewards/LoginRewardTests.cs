/*
 * Tests the calendar of daily login rewards and the milestone track that counts its claims.
 * Opening the calendar begins a run with the entries designed at that moment, and claims then pay
 * one entry per day. ClaimDays plays whole days at noon, from which the tests move the clock to
 * see what is offered next. Milestones have their own claim action and start over once the track
 * is done.
 */
using Modules.ZoneSimulation.Actions.LoginReward;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Shop;

public class LoginRewardTests : Farmstead
{
    private static readonly ZoneOpenLoginRewardAction Open = new();
    private static readonly ZoneLoginRewardClaimCurrentRewardAction Claim = new();

    /// <summary>The test begins at noon, and the third day costs diamonds.</summary>
    public LoginRewardTests()
    {
        Design.ZoneLoginRewardCalendarConfig.Entries =
            [new() { Reward = Coins(1) }, new() { Reward = Coins(2) }, new() { Reward = Coins(4), PremiumCost = 3 }];
        // The later milestone comes first, so Entries[1] is the one for a single day.
        Design.ZoneLoginRewardMilestoneConfig.Entries = [Milestone(3), Milestone(1)];
    }

    private ILoginRewardInfo Info => Zone.LoginRewardCalendarLogic.GetInfo(Now);

    /// <summary>
    /// Claims fall at noon, so 12 hours later is midnight, which still belongs to the claimed day.
    /// A free day waits without limit, as 200 hours show, but the paid third day lapses after its
    /// own day and the calendar returns to index 0. A finished run gives -1 until the next day.
    /// </summary>
    [Theory]
    [InlineData(1, 12, 0, true, false)]
    [InlineData(1, 12.01, 1, false, false)]
    [InlineData(1, 200, 1, false, false)]
    [InlineData(2, 36, 2, false, true)]
    [InlineData(2, 36.01, 0, false, false)]
    [InlineData(3, 1, -1, true, false)]
    [InlineData(3, 13, 0, false, false)]
    public void The_day_on_offer_follows_from_the_last_claim(int days, double hoursLater, int index, bool isClaimed, bool costsGems)
    {
        ClaimDays(days);
        World.Now = Now.AddHours(hoursLater);

        Assert.Equal((index, isClaimed, costsGems), (Info.CurrentRewardIndex, Info.IsCurrentRewardClaimed, Info.HasUnclaimedPremiumReward));
    }

    [Fact]
    public void A_run_pays_each_day_once_and_keeps_the_entries_that_it_began_with()
    {
        World.Refuses(Claim, "The login calendar has no reward for day 1");
        World.Execute(Open);
        // The run has begun, so removing the entry of 2 coins does not touch it, even though
        // ClaimDays opens the calendar again each day.
        Design.ZoneLoginRewardCalendarConfig.Entries.RemoveAt(1);

        ClaimDays(3);

        // The run pays 1 + 2 + 4 coins on top of 100 and takes 3 of 10 diamonds. Once it is
        // finished, Info shows the changed design with its 2 entries.
        Assert.Equal((107, 7, 2), (Owned(Key.SoftCurrency), Owned(Key.HardCurrency), Info.Entries!.Count));
        Assert.Equal([1, 2, 3], World.Published<ZoneLoginRewardCalendarClaimedEvent>().Select(claim => claim.RewardDay));
        World.Refuses(Claim, "Try to claim reward more than once in one day");
    }

    [Fact]
    public void A_paid_day_that_cannot_be_granted_costs_nothing()
    {
        // Has to come before ClaimDays, because a run keeps the entries that it began with.
        Design.ZoneLoginRewardCalendarConfig.Entries[2] = new() { Reward = Ungrantable, PremiumCost = 3 };
        ClaimDays(2);
        World.Now = Now.AddDays(1);

        World.Refuses(Claim, NotGrantable);
    }

    [Fact]
    public void The_track_starts_anew_when_all_of_it_is_reached_and_claimed()
    {
        var track = Zone.LoginRewardMilestonesLogic;
        ClaimDays(2);
        // Two claimed days do not reach the milestone of three.
        World.Refuses(ClaimMilestone(3), "Cannot find unclaimed login reward milestone with id EntityId: 3");
        World.Execute(ClaimMilestone(1));
        Assert.Equal(2, track.GetCurrentProgress());

        World.Execute(Claim with { ExecutionTime = Now.AddDays(1) });
        World.Execute(ClaimMilestone(3));
        // Claiming the last open milestone sets progress back to 0. The planks are 1 + 3, one
        // payment from each milestone.
        Assert.Equal((0, 4), (track.GetCurrentProgress(), Owned(Key.Plank)));

        World.Execute(Claim with { ExecutionTime = Now.AddDays(1) });
        // The next claimed day counts as the first of a new track, so milestone 1 can be claimed
        // again.
        Assert.Equal([new(1)], track.GetUnclaimedMilestones());
    }

    [Fact]
    public void A_milestone_pays_all_or_nothing()
    {
        // The milestone now holds planks, which could be paid, and a reward that can not; the
        // claim is refused as a whole.
        Design.ZoneLoginRewardMilestoneConfig.Entries[1].Rewards.Add(Ungrantable);
        ClaimDays(1);

        World.Refuses(ClaimMilestone(1), NotGrantable);
    }

    private void ClaimDays(int days)
    {
        for (var day = 0; day < days; day++)
        {
            // Seconds are counted from the start of the test and not from now, so a second call in
            // the same test would begin at day 0 again.
            WaitUntil(day * 24 * 3600);
            World.Execute(Open);
            World.Execute(Claim);
        }
    }

    private static ZoneLoginRewardMilestoneEntryConfig Milestone(int days) =>
        new() { EntityId = new(days), ProgressRequirement = days, Rewards = [new(Key.Plank, days)] };

    private static ZoneLoginRewardClaimMilestoneAction ClaimMilestone(int id) => new() { Id = new(id) };
}
