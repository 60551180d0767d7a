/*
 * Sorts each sampled second into one of three frame rate classes and counts it for its quality
 * level, until EndMinute hands out the totals and resets them.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Counts the seconds of a minute by their frame rate and their quality level.</summary>
public sealed class FpsSampler(int levelCount)
{
    private const int LowFps = 20;
    private const int MidFps = 25;

    private readonly int[] _fpsMode = new int[3];
    private readonly int[] _performanceLevel = new int[levelCount];
    private (int Min, int Max) _fps = (int.MaxValue, 0);

    public void CountSecond(double fps, int level)
    {
        // A limit belongs to the lower class: 20 counts as low, 20.5 and 25 as middle, and 25.1 as
        // high.
        _fpsMode[fps <= LowFps ? 0 : fps <= MidFps ? 1 : 2]++;
        var rounded = (int)Math.Round(fps);
        _fps = (Math.Min(_fps.Min, rounded), Math.Max(_fps.Max, rounded));
        // The level is -1 until one has been applied, and such a second has no counter.
        if (level >= 0)
            _performanceLevel[level]++;
    }

    /// <summary>Returns the counts and starts again.</summary>
    public FpsStatisticSampledEvent EndMinute(double averageFps)
    {
        // The level counts are copied into a new array, because the Clear below would otherwise
        // empty the event's array too.
        var minute = new FpsStatisticSampledEvent(
            _fpsMode[0], _fpsMode[1], _fpsMode[2], _fps.Min, _fps.Max, (int)Math.Round(averageFps), [.. _performanceLevel]);
        Array.Clear(_fpsMode);
        Array.Clear(_performanceLevel);
        _fps = (int.MaxValue, 0);
        return minute;
    }
}
