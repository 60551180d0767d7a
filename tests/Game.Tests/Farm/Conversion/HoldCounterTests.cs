/*
 * Checks the pace of HoldCounter by feeding it equal frames and counting the due steps of the last
 * second. Thirty items end at 15 a second, while four keep the starting 5 rather than drop to 2.
 */
namespace Pallmere.Game.Tests;

public sealed class HoldCounterTests
{
    [Theory]
    [InlineData(30, 0, 5)]
    [InlineData(30, 3, 15)]
    [InlineData(4, 3, 5)]
    public void Counting_speeds_up_to_a_bar_in_two_seconds_and_never_slows_down(int itemsOfFullBar, int afterSeconds, int stepsInNextSecond)
    {
        // A power of two makes 1 / 128 exact in a float, so the frame times add up without
        // rounding errors.
        const int Frames = 128;
        var counter = new HoldCounter();
        counter.Start(itemsOfFullBar);

        var steps = Enumerable.Range(0, (afterSeconds + 1) * Frames).Select(_ => counter.Advance(1f / Frames)).ToList();

        Assert.Equal(stepsInNextSecond, steps.TakeLast(Frames).Count(isDue => isDue));
    }
}
