/*
 * Checks a reward bar that turns collected points into claimable milestones. The constructor
 * configures three milestones and joins the bar, which has to happen before points can be gained.
 * Tests add points through Gain, claim single milestones or clean up the bar, and compare the
 * unclaimed ids and the coins paid.
 */
using Modules.ZoneSimulation.Actions.MilestoneReward;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class MilestoneRewardTests : Farmstead
{
    private static readonly EntityId Bar = new(50);

    public MilestoneRewardTests()
    {
        Design.MilestoneRewardsConfigs =
            [new() { Id = Bar, MilestoneRewards = [Step(3, needs: 10), Step(1, needs: 0), Step(2, needs: 5)] }];
        Do(zone => zone.MilestoneRewardsLogic.Participate(Bar, Key.MultiStageEvent));
    }

    private IEnumerable<int> Unclaimed => Zone.MilestoneRewardsLogic.GetUnclaimedMilestones(Bar).Select(id => id.Key);

    /// <summary>
    /// Milestone 1 needs 0 points and is reached at once. 5 + 4 = 9 falls one short of the third.
    /// 3,000,000,000 does not fit into an int and must not turn negative when compared.
    /// </summary>
    [Theory]
    [InlineData(new uint[0], new[] { 1 })]
    [InlineData(new uint[] { 5, 4 }, new[] { 1, 2 })]
    [InlineData(new uint[] { 5, 4, 1 }, new[] { 1, 2, 3 })]
    [InlineData(new uint[] { 3_000_000_000 }, new[] { 1, 2, 3 })]
    public void Milestones_are_reached_in_the_order_of_their_requirements(uint[] gains, int[] reached)
    {
        Array.ForEach(gains, Gain);

        Assert.Equal(reached, Unclaimed);
    }

    [Fact]
    public void The_end_pays_what_was_not_claimed_and_frees_the_id()
    {
        var join = new Change(zone => zone.MilestoneRewardsLogic.Participate(Bar, Key.MultiStageEvent));
        World.Refuses(join, "Cannot participate on Milestone Reward System - there already is one active with id EntityId: 50");
        World.Execute(Claim(1));
        Gain(10);
        World.Refuses(Claim(1), "Cannot find unclaimed milestone reward with id EntityId: 1");

        Do(zone => zone.MilestoneRewardsLogic.CleanupAndCollectRewards(Bar));

        Assert.Equal([Coins(2), Coins(3)], LootOf(EntityId.Invalid));
        // The claim paid 1 coin and the cleanup 2 and 3, on top of 100.
        Assert.Equal(106, Owned(Key.SoftCurrency));
        World.Execute(join);
        // Joining again begins with no points, so only the milestone that needs none is reached.
        Assert.Equal([1], Unclaimed);
    }

    [Fact]
    public void A_milestone_pays_all_or_nothing()
    {
        // Index 0 is milestone 1, though it is second in the configuration, because this list
        // follows the requirements.
        Zone.MilestoneRewardsLogic.GetAllMilestones(Bar)[0].Rewards.Add(Ungrantable);

        World.Refuses(Claim(1), NotGrantable);
        World.Refuses(new Change(zone => zone.MilestoneRewardsLogic.CleanupAndCollectRewards(Bar)), NotGrantable);
    }

    private void Gain(uint points) => Do(zone => zone.MilestoneRewardsLogic.AddProgress(Bar, points));

    private static ZoneMilestoneEntryConfig Step(int id, int needs) =>
        new() { EntityId = new(id), ProgressRequirement = needs, Rewards = [Coins(id)] };

    private static ZoneClaimMilestoneRewardAction Claim(int id) => new() { SystemId = Bar, MilestoneId = new(id) };
}
