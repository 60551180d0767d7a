/*
 * Checks the shuffle bag through its draws and its cursor. Whole cycles are drawn by enumerating
 * the bag, single items by Next, whose flag decides whether the drawn item is removed. A fixed
 * random source stands in where a faulty one is needed.
 */
using SharpShuffleBag;

namespace Pallmere.ZoneSimulation.Tests.Randomness;

public class ShuffleBagTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(7)]
    public void Every_cycle_gives_each_item_once_and_none_twice_in_a_row(int size)
    {
        var items = Enumerable.Range(0, size).ToArray();
        var bag = new ShuffleBag<int>(items);

        var draws = new List<int>();
        for (var cycle = 0; cycle < 50; cycle++)
        {
            // One enumeration is one cycle, so the last size draws must be the full set and the
            // cursor must be back at 0.
            draws.AddRange(bag);
            Assert.Equal(items, draws[^size..].Order());
            Assert.Equal(0, bag.Cursor);
        }

        // The last item of a new bag counts as the one that was drawn last.
        if (size > 1)
            Assert.DoesNotContain(draws.Prepend(size - 1).Zip(draws), pair => pair.First == pair.Second);
    }

    [Fact]
    public void Used_items_do_not_come_back()
    {
        var bag = new ShuffleBag<char>("abc");
        Assert.Equal("abc", string.Concat(new[] { bag.Next(true), bag.Next(true), bag.Next(true) }.Order()));
        Assert.Throws<ArgumentOutOfRangeException>(() => bag.Next(true));
    }

    [Fact]
    public void A_source_that_leaves_its_range_is_found_out()
    {
        // The first draw from three items leaves out the last one, so its range is 0 to 2
        // exclusive and 2 lies just outside. The failed draw must not move the cursor.
        var bag = new ShuffleBag<char>("abc") { RandomSource = new Constant(2) };

        var error = Assert.Throws<ArgumentOutOfRangeException>(() => bag.Next(false));
        Assert.StartsWith("Constant returned 2. If min is less than max, the value must be between 0 (minInclusive) and 2", error.Message);
        Assert.Equal(0, bag.Cursor);
    }

    private sealed class Constant(int value) : IRandomRangeSource
    {
        public int Range(int minInclusive, int maxExclusive) => value;
    }
}
