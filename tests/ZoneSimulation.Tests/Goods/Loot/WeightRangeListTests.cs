/*
 * Checks that removing a key from a WeightRangeList drops its last range, here the weight 2 and
 * not the 1, lowers the total from 7 to 5, and throws for a key without a range.
 */
using Xunit;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class WeightRangeListTests
{
    [Fact]
    public void Removing_an_item_takes_its_last_range_and_that_weight()
    {
        var list = new ZoneWeightTableLogic.WeightRangeList
        {
            Ranges =
            [
                new() { Key = Key.Energy, Weight = 1 },
                new() { Key = Key.Energy, Weight = 2 },
                new() { Key = Key.RiftEnergy, Weight = 4 },
            ],
            TotalWeight = 7,
        };

        Assert.Equal(2ul, list.Remove(Key.Energy).Weight);
        Assert.Equal(5ul, list.TotalWeight);
        Assert.Throws<ZoneSimulationException>(() => list.Remove(Key.SoftCurrency));
    }
}
