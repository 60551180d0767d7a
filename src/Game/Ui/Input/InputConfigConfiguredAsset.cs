namespace Pallmere.Game.Ui;

public sealed class InputConfigConfiguredAsset : ConfiguredAsset
{
    /// <summary>Squared pixels.</summary>
    public float PinchDiffThreshold { get; init; } = 4;

    /// <summary>Plain pixels, whatever the name says.</summary>
    public float SquaredSwipeThreshold { get; init; } = 60;

    /// <summary>Seconds; a shorter touch is a tap.</summary>
    public float SwipeDurationThreshold { get; init; } = 0.08f;
}
