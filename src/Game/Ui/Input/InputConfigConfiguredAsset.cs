namespace Pallmere.Game.Ui;

public sealed class InputConfigConfiguredAsset : ConfiguredAsset
{
    /// <summary>The threshold for a pinch in squared pixels.</summary>
    public float PinchDiffThreshold { get; init; } = 10;

    /// <summary>The threshold for a swipe in pixels, which aren't squared in spite of the name.</summary>
    public float SquaredSwipeThreshold { get; init; } = 100;

    /// <summary>The threshold for a swipe in seconds. A shorter touch is a tap.</summary>
    public float SwipeDurationThreshold { get; init; } = 0.1f;
}
