namespace Pallmere.Game.Player;

/// <summary>Defines how the camera shows a building that a level has unlocked.</summary>
public sealed class NewBuildingReveal : ConfiguredAsset
{
    public required VisualEffectDefinition RevealBuildingEffect { get; init; }

    public required float EffectScale { get; init; }

    public required AudioContainer RevealBuildingSound { get; init; }

    public required float FocusNewBuildingZoomDistance { get; init; }

    public float FocusNewBuildingDuration { get; init; } = 1;
}
