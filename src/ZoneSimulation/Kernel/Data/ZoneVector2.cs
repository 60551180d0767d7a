using System.Numerics;

namespace Modules.ZoneSimulation.Data;

/// <summary>A position on the ground plane: <see cref="Y"/> is the world's depth.</summary>
[JsonRecord]
public struct ZoneVector2
{
    public float X;
    public float Y;

    public ZoneVector2(float x, float y)
    {
        X = x;
        Y = y;
    }

    public static implicit operator ZoneVector2(Vector2 vector) => new(vector.X, vector.Y);

    public static implicit operator Vector2(ZoneVector2 vector) => new(vector.X, vector.Y);

    public readonly ZoneVector3 ToVector3() => new(X, 0, Y);

    public readonly override string ToString() => $"(X: {X}, Y: {Y})";
}
