/*
 * Shows a picture's size, read anew at each use, and warns by its area: 1920 x 1080 counts as
 * 2073600.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class PixelSizeProfilerMetric(string name, Func<(int X, int Y)> read, int minValue, int maxValue)
    : ProfilerMetric(name, enabledByDefault: false)
{
    public override float GetWarningInterp() => Share(read().X * read().Y, minValue, maxValue);

    public override string ToString() => $"{Name}: {read().X}x{read().Y}px";
}
