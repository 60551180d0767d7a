namespace Pallmere.Game.Ui;

public sealed class InputConfigConfiguredAsset : ConfiguredAsset
{
    /// <summary>Squared pixels.</summary>
    public float PinchDiffThreshold { get; init; } = 10;

    /// <summary>Plain pixels, whatever the name says.</summary>
    public float SquaredSwipeThreshold { get; init; } = 100;

    /// <summary>Seconds; a shorter touch is a tap.</summary>
    public float SwipeDurationThreshold { get; init; } = 0.1f;
}
