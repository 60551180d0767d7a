namespace Pallmere.Game.World;

public sealed class ColliderDefinitionConfig : ConfiguredAsset
{
    /// <summary>For the preview of click colliders.</summary>
    public Color Color { get; init; } = new(1, 0, 0);

    public ColliderDefinition[] ColliderDefinitions { get; init; } = [];
}

public sealed class FadeObjectStateChartConfig : ConfiguredAsset
{
    public float FadeToFullyVisibleDuration { get; init; } = 1;

    public float FadeOutDuration { get; init; } = 1;
}

/// <summary>Where a character may stand to work on an object, in the object's space.</summary>
public sealed class InteractPositionConfig : ConfiguredAsset
{
    /// <param name="Radius">The character has arrived when it is this near.</param>
    /// <param name="Rotation">Euler angles by which it looks past the object.</param>
    public readonly record struct InteractPosition(Vector3 Position, float Radius, bool UseRotation = false, Vector3 Rotation = default);

    public InteractPosition[] InteractPositions { get; init; } = [];
}
