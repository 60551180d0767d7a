namespace Pallmere.Game.World;

public sealed class ColliderDefinitionConfig : ConfiguredAsset
{
    /// <summary>The colour in the preview of click colliders.</summary>
    public Color Color { get; init; } = new(1, 0, 0);

    public ColliderDefinition[] ColliderDefinitions { get; init; } = [];
}

public sealed class FadeObjectStateChartConfig : ConfiguredAsset
{
    public float FadeToFullyVisibleDuration { get; init; } = 1;

    public float FadeOutDuration { get; init; } = 1;
}

/// <summary>The positions where a character can stand to work on an object, relative to the object.</summary>
public sealed class InteractPositionConfig : ConfiguredAsset
{
    /// <param name="Radius">The distance at which the character has arrived.</param>
    /// <param name="Rotation">The Euler angles by which the character's direction differs from the direction to the object.</param>
    public readonly record struct InteractPosition(Vector3 Position, float Radius, bool UseRotation = false, Vector3 Rotation = default);

    public InteractPosition[] InteractPositions { get; init; } = [];
}
