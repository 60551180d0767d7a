using Game.Utils;

namespace Pallmere.Game.Tests;

public class SortedArrayTests
{
    [Fact]
    public void The_smallest_always_comes_first()
    {
        var numbers = new SortedArray<int>(Comparer<int>.Default) { 5, 1, 3 };
        numbers.Insert(2, 0);
        Assert.Equal([0, 1, 3, 5], numbers);
        Assert.Equal((0, 1), (numbers.Pop(), numbers.First()));
        numbers[0] = 9;
        Assert.Equal([9, 3, 5], numbers);
        numbers.Clear();
        Assert.Equal(0, numbers.First());
        Assert.ThrowsAny<ArgumentException>(() => numbers.Pop());
    }
}
