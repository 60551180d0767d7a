namespace Pallmere.Game.Ui;

public sealed class InputConfigConfiguredAsset : ConfiguredAsset
{
    /// <summary>A threshold in squared pixels.</summary>
    public float PinchDiffThreshold { get; init; } = 10;

    /// <summary>A threshold in pixels, which aren't squared in spite of the name.</summary>
    public float SquaredSwipeThreshold { get; init; } = 100;

    /// <summary>A threshold in seconds. A shorter touch is a tap.</summary>
    public float SwipeDurationThreshold { get; init; } = 0.1f;
}
