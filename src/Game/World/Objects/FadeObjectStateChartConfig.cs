/*
 * Holds the durations of fading in and out, each 1 by default.
 */
namespace Pallmere.Game.World;

public sealed class FadeObjectStateChartConfig : ConfiguredAsset
{
    public float FadeToFullyVisibleDuration { get; init; } = 1;

    public float FadeOutDuration { get; init; } = 1;
}
