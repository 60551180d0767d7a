namespace Pallmere.Game.World;

/// <summary>A particle effect and its position on the object for which it is shown.</summary>
public sealed class VisualEffectDefinition : ConfiguredAsset
{
    /// <summary>The template of the effect, which has a <see cref="VisualEffectView"/>.</summary>
    public required AssetReference ParticleEffectPrefab { get; init; }

    /// <summary>The position in the axes and scale of the reference.</summary>
    public Vector3 Position { get; init; }

    /// <summary>The rotation in degrees.</summary>
    public Vector3 Rotation { get; init; }

    public float Scale { get; init; } = 1;

    public bool PlayChildren { get; init; } = true;

    public bool UseRotation { get; init; } = true;

    public bool UseScale { get; init; } = true;

    public bool FollowParent { get; init; } = true;

    public bool PlaySounds { get; init; }

    /// <summary>Returns the request for this effect with its own offsets.</summary>
    public VisualEffectEvent On(Transform reference, int layer = Layers.Default) =>
        new(this, ParticleEffectPrefab, reference, Position, Rotation, Scale, layer, PlaySounds);

    /// <inheritdoc cref="On"/>
    public VisualEffectEvent At(Vector3 worldPosition, int layer = Layers.Default) =>
        new(this, ParticleEffectPrefab, null, worldPosition + Position, Rotation, Scale, layer, PlaySounds);
}

/// <summary>Requests an effect. Without a reference, the position offset is a position in the world.</summary>
public readonly record struct VisualEffectEvent(
    VisualEffectDefinition VisualEffectDefinition, AssetReference SelectedVisualEffectAsset, Transform? ReferenceTransform,
    Vector3 PositionOffset, Vector3 RotationOffset, float LocalScale, int Layer, bool PlaySounds) : IMessage;

/// <summary>The position of a reference at the time when its effect was requested.</summary>
public readonly record struct TransformFallback(Vector3 Position, Quaternion Rotation, Vector3 LocalScale, Matrix4x4 LocalToWorld)
{
    public static TransformFallback Of(Transform? reference) => reference == null
        ? new(Vector3.Zero, Quaternion.Identity, Vector3.One, Matrix4x4.Identity)
        : new(reference.Position, reference.Rotation, reference.LocalScale, reference.ToWorld);
}
