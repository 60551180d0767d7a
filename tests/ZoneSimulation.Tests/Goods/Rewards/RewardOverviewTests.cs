/*
 * Checks the list of rewards that wait for the player in RewardOverviewItems. AddReward adds one
 * reward of a type and level, and the tests then mark, accept or place them through actions or
 * direct calls. Buildings follow their own path: accepting them like other rewards is refused, and
 * RemovePlacedBuildingReward takes them out.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Rewards;

public class RewardOverviewTests
{
    private readonly World _world = new();

    /// <summary>
    /// Rewards of the same type and level share one entry, so the third one raises its Amount to 3.
    /// That also makes the entry unseen again, although it was marked as seen at 2.
    /// </summary>
    [Fact]
    public void A_reward_that_grows_is_new_again()
    {
        Add(Key.DynamiteRegular, level: 0);
        Add(Key.DynamiteRegular, level: 0);
        _world.Execute(new ZoneMarkAllRewardsAsSeenAction());
        Assert.False(Overview.HasUnseenItems());

        Add(Key.DynamiteRegular, level: 0);

        Assert.True(Overview.HasUnseenItems());
        Assert.Equal(3, Assert.Single(_world.Player.RewardOverviewItems).Amount);
    }

    /// <summary>
    /// The action names no level. Of the levels 1, 3 and 3 it takes the two 3s, leaving one reward
    /// of level 1, and reports them as a single loot entry of 2.
    /// </summary>
    [Fact]
    public void Rewards_are_accepted_from_the_highest_level_first()
    {
        foreach (var level in (int[])[1, 3, 3])
            Add(Key.DynamiteRegular, level);

        _world.Execute(new ZoneAcceptedRewardAction { ZoneType = Key.DynamiteRegular, Amount = 2 });

        Assert.Equal((1, 1), (Overview.GetAmount(Key.DynamiteRegular), Overview.GetHighestLevelOfReward(Key.DynamiteRegular)));
        Assert.Equal([new ZoneIntData(Key.DynamiteRegular, 2)], Assert.Single(_world.Published<ZoneLootCollectedEvent>()).LootList);
    }

    [Fact]
    public void Nobody_accepts_more_than_there_is()
    {
        Add(Key.DynamiteRegular, level: 1);

        _world.Refuses(
            new ZoneAcceptedRewardAction { ZoneType = Key.DynamiteRegular, Amount = 2 },
            "Cannot remove: 2 DynamiteRegular with level 1 from RewardOverview, because you only have: 1");
    }

    /// <summary>
    /// The three refused calls must leave the saved state as it was, which the snapshots compare.
    /// The valid removal then takes the level 2 entry first, so level 1 remains, and the
    /// restriction increase for Bakery is 1 afterwards.
    /// </summary>
    [Fact]
    public void Buildings_leave_only_by_being_placed()
    {
        Add(Key.Bakery, level: 1);
        Add(Key.Bakery, level: 2);
        var before = _world.Snapshot();

        Assert.Throws<InvalidOperationException>(() => Overview.CollectReward(Key.Bakery, 1, 1));
        Assert.Throws<InvalidOperationException>(() => Overview.RemoveRewardEntries(Key.Bakery, 1));
        Assert.Throws<ZoneSimulationException>(() => Overview.RemovePlacedBuildingReward(Key.Bakery, 2, 1));
        Assert.Equal(before, _world.Snapshot());

        Overview.RemovePlacedBuildingReward(Key.Bakery, 1, 0);
        Assert.Equal(1, Assert.Single(_world.Player.RewardOverviewItems).RewardLevel);
        Assert.Equal(1, _world.Simulation.RestrictionLogic.GetRestrictionIncrease(Key.Bakery));
    }

    private IZoneRewardOverviewLogic Overview => _world.Simulation.RewardOverviewLogic;

    private void Add(Key type, int level) => Overview.AddReward(type, level);
}
