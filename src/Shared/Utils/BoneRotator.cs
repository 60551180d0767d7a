namespace Pallmere.Shared.Utils;

/// <summary>Rotates a part continuously, in addition to its animation.</summary>
public sealed class BoneRotator : Component, ILateUpdate
{
    public required Transform Bone { get; init; }

    /// <summary>Degrees a second about the bone's own axes.</summary>
    public required Vector3 Speed { get; init; }

    public void LateUpdate() => Bone.LocalRotation = Quaternion.Normalize(Bone.LocalRotation * Rotation.Euler(Speed * Time.Delta));
}
