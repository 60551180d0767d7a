/*
 * Pins down three orders on which generated stages depend: that of sets and maps after removals,
 * that of equal items after sorting, and that of permutations. The expected values are exact on
 * purpose, so a failure after a change of platform means that the same seed may give another
 * stage.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

/// <summary>
/// Tests the order of collections, which the platform doesn't guarantee. If it changed, the generated stages would differ from those of the
/// server.
/// </summary>
public class CollectionOrderTests
{
    [Fact]
    public void Sets_and_maps_fill_freed_places_last_freed_first()
    {
        HashSet<int> set = [1, 2, 3, 4, 5];
        var map = set.ToDictionary(item => item);
        // Freed places are reused like a stack: 2 goes before 4, so 6 takes the place of 4 and 7
        // that of 2. Then no place is free and 8 goes to the end.
        foreach (var item in (int[])[2, 4])
        {
            set.Remove(item);
            map.Remove(item);
        }

        foreach (var item in (int[])[6, 7, 8])
        {
            set.Add(item);
            map.Add(item, item);
        }

        Assert.Equal([1, 7, 3, 6, 5, 8], set);
        Assert.Equal([1, 7, 3, 6, 5, 8], map.Keys);
    }

    /// <summary>
    /// The sort isn't stable for three items: a1 and c0 are swapped as a pair, which leaves b1
    /// before a1. From four to sixteen items it inserts one after the other, and equals keep their
    /// order.
    /// </summary>
    [Theory]
    [InlineData("b2 a1", "a1 b2")]
    [InlineData("a1 b1 c0", "c0 b1 a1")]
    [InlineData("a2 b1 c2 d1 e0", "e0 b1 d1 a2 c2")]
    [InlineData("a1 b0 c1 d0 e1 f0 g1 h0 i1 j0 k1 l0 m1 n0 o1 p0", "b0 d0 f0 h0 j0 l0 n0 p0 a1 c1 e1 g1 i1 k1 m1 o1")]
    public void Up_to_sixteen_equals_keep_the_order_of_the_platforms_sort(string unsorted, string sorted)
    {
        List<string> items = [.. unsorted.Split(' ')];
        // Only the digit is compared. The letter tells equal items apart in the result.
        items.Sort((item, other) => item[1].CompareTo(other[1]));
        Assert.Equal(sorted, string.Join(' ', items));
    }

    [Fact]
    public void Permutations_come_in_a_fixed_order_and_leave_the_array_as_it_was()
    {
        int[] items = [0, 1, 2];
        var orders = new List<string>();
        // The order comes from swapping an item into place and back, so 210 precedes 201. Text is
        // made within the callback, so later swaps can't alter what was recorded.
        Permutations.Permutate(items, 0, order => orders.Add(string.Concat(order)));

        Assert.Equal(["012", "021", "102", "120", "210", "201"], orders);
        Assert.Equal([0, 1, 2], items);
    }
}
