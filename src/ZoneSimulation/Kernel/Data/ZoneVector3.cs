/*
 * Converts between the stored form of a vector and the types of System.Numerics, field by field
 * for positions and through radians for rotations.
 */
using System.Numerics;

namespace Modules.ZoneSimulation.Data;

/// <summary>A position, a scale, or a rotation as Euler angles in degrees.</summary>
[JsonRecord]
public struct ZoneVector3
{
    public float X;
    public float Y;
    public float Z;

    public ZoneVector3(float x, float y, float z)
    {
        X = x;
        Y = y;
        Z = z;
    }

    public static implicit operator ZoneVector3(Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    public static implicit operator Vector3(ZoneVector3 vector) => new(vector.X, vector.Y, vector.Z);

    /// <summary>
    /// The factory method expects yaw, pitch and roll in that order, so Y is passed before X.
    /// </summary>
    public static explicit operator Quaternion(ZoneVector3 angles) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(angles.Y),
        float.DegreesToRadians(angles.X),
        float.DegreesToRadians(angles.Z));

    /// <summary>
    /// Drops the height: (1, 2, 3) becomes (1, 3). ZoneVector2.ToVector3 puts 0 in its place, so a
    /// round trip loses it.
    /// </summary>
    public readonly ZoneVector2 ToVector2() => new(X, Z);

    public readonly override string ToString() => $"ZoneVector3 x: {X}, y: {Y}, z: {Z}";
}
