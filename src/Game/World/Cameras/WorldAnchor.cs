namespace Pallmere.Game.World;

/// <summary>
/// Keeps its object at the same offset from its parent in the world's axes, so that a close-up doesn't turn with its building.
/// </summary>
public sealed class WorldAnchor : Component
{
    public required Vector3 Offset { get; init; }

    public required Quaternion Rotation { get; init; }

    protected override void OnEnabled() => Transform.Set(SceneObject.Parent!.Transform.Position + Offset, Rotation);
}
