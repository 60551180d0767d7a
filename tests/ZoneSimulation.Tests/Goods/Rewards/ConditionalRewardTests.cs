/*
 * Checks that rewarded buildings are swapped for coins once the owned ones and the rewarded ones
 * together pass a limit, using the farm that Farmstead sets up.
 */
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Rewards;

public class ConditionalRewardTests : Farmstead
{
    /// <summary>
    /// With 2 owned and 4 rewarded, one still fits under the limit of 3 and the other three become
    /// 30 coins. Owning 5 converts only the one rewarded, not the surplus already standing.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0, 3)]
    [InlineData(2, 4, 30, 1)]
    [InlineData(3, 1, 10, 0)]
    [InlineData(5, 1, 10, 0)]
    public void Buildings_beyond_the_third_become_coins(int owned, int rewarded, int coins, int buildings)
    {
        for (var i = 0; i < owned; i++)
            Place(Key.Bakery);

        var rewards = Zone.ConditionalRewardLogic.GetRewardsOrConditionalRewards(
            [new(Key.Bakery, rewarded), new(Key.Milk, 1)],
            [new() { OriginalReward = Key.Bakery, ConditionValue = 3, ConditionalReward = Coins(10) }],
            Now);

        // The coins stand before the reward they replace, Milk passes unchanged, and entries with
        // an amount of 0 are left out.
        Assert.Equal(new[] { Coins(coins), new(Key.Bakery, buildings), new(Key.Milk, 1) }.Where(item => item.Value > 0), rewards);
    }
}
