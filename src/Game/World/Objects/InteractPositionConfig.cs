namespace Pallmere.Game.World;

/// <summary>The positions where a character can stand to work on an object, relative to the object.</summary>
public sealed class InteractPositionConfig : ConfiguredAsset
{
    /// <param name="Radius">The distance at which the character has arrived.</param>
    /// <param name="Rotation">The Euler angles by which the character's direction differs from the direction to the object.</param>
    public readonly record struct InteractPosition(Vector3 Position, float Radius, bool UseRotation = false, Vector3 Rotation = default);

    public InteractPosition[] InteractPositions { get; init; } = [];
}
