namespace Pallmere.Engine.Maths;

public static class VectorMaths
{
    public static readonly Vector3 Forward = Vector3.UnitZ;
    public static readonly Vector3 Up = Vector3.UnitY;
    public static readonly Vector3 Right = Vector3.UnitX;

    public static bool IsZero(this Vector3 vector) => vector.LengthSquared() < 1e-10f;

    public static bool IsZero(this Vector2 vector) => vector.LengthSquared() < 1e-10f;

    /// <summary>The direction with length 1, or zero for a vector that is too short to have a direction.</summary>
    public static Vector3 Normalized(this Vector3 vector)
    {
        var length = vector.Length();
        return length > 1e-5f ? vector / length : Vector3.Zero;
    }

    /// <inheritdoc cref="Normalized(Vector3)"/>
    public static Vector2 Normalized(this Vector2 vector)
    {
        var length = vector.Length();
        return length > 1e-5f ? vector / length : Vector2.Zero;
    }

    /// <summary>Degrees between two directions, 0 to 180.</summary>
    public static float Angle(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)));
    }

    /// <summary>The part of a vector that runs along another.</summary>
    public static Vector3 ProjectOnto(Vector3 vector, Vector3 direction)
    {
        var square = direction.LengthSquared();
        return square == 0 ? Vector3.Zero : direction * (Vector3.Dot(vector, direction) / square);
    }

    public static Vector3 ProjectOnPlane(Vector3 vector, Vector3 normal) => vector - ProjectOnto(vector, normal);
}
