/*
 * Checks the arithmetic that merge configs do by themselves, without a world or a board: weights
 * turned into bag entries and ranges, and rewards scaled by level.
 */
namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergeBoardConfigTests
{
    /// <summary>
    /// The clay has weight 0 to show how the two conversions differ: it gets no entry in the bag,
    /// but it does get a range.
    /// </summary>
    private static readonly ZoneMergeTwoProducerWeightedProductions Production = new()
    {
        Entries =
        [
            new() { ZoneType = Key.Eggs, ProbabilityWeight = 2 },
            new() { ZoneType = Key.Clay, ProbabilityWeight = 0 },
            new() { ZoneType = Key.Dough, ProbabilityWeight = 1 },
        ],
    };

    [Fact]
    public void A_producer_fills_its_bag_by_weight()
    {
        var producer = new ZoneMergeTwoProducerConfig { Production = Production };

        Assert.Equal([Key.Eggs, Key.Eggs, Key.Dough], producer.ShuffleBagEntries);
    }

    [Fact]
    public void Weight_ranges_keep_their_total()
    {
        var ranges = Production.ConvertToWeightRangeList();
        Assert.Equal((3, 3UL), (ranges.Ranges.Count, ranges.TotalWeight));

        // Taking out the eggs removes their weight of 2 from the total, 3 - 2 = 1. A second
        // removal finds no eggs and throws.
        ranges.Remove(Key.Eggs);
        Assert.Equal((2, 1UL), (ranges.Ranges.Count, ranges.TotalWeight));
        Assert.Throws<ZoneSimulationException>(() => ranges.Remove(Key.Eggs));
    }

    [Fact]
    public void Task_rewards_grow_with_the_level_without_changing_the_design()
    {
        var task = new ZoneMergeTwoTaskItem { Rewards = [new(Key.Eggs, 10)], MultiplyRewardsByLevel = true };

        Assert.Equal(70, task.GetLevelBasedRewards(7).Rewards[0].Value);
        // The scaled reward is 10 * 7 = 70, while the task's own list still says 10.
        Assert.Equal(10, task.Rewards[0].Value);
    }
}
