namespace Pallmere.Game.World;

public struct CircularArc : ICurve3D
{
    public Vector3 Center;

    /// <summary>The vector from the centre to the start. Its length is the radius.</summary>
    public Vector3 Right;

    /// <summary>The direction in which the arc begins if its angle is positive. Its length is the radius.</summary>
    public Vector3 Forward;

    /// <summary>A vector at a right angle to the plane of the circle. Its length has no meaning.</summary>
    public Vector3 Up;

    /// <summary>The angle of the arc in radians.</summary>
    public float Angle;

    public readonly float Radius() => Right.Length();

    /// <summary>Returns the point at a coordinate. Coordinates outside 0 to 1 continue on the circle.</summary>
    public readonly Vector3 Point(float coord)
    {
        var (sin, cos) = MathF.SinCos(Angle * coord);
        return Center + Right * cos + Forward * sin;
    }

    /// <summary>Returns the direction at a coordinate. Its length isn't 1.</summary>
    public readonly Vector3 Tangent(float coord) => Vector3.Cross(Point(coord) - Center, Up);

    /// <summary>Returns the length, which is negative for a negative angle.</summary>
    public readonly float Length() => Radius() * Angle;

    public readonly ICurve3D OffsetCurve(float offset, Vector3 up) => new OffsetCurve(this, offset, up);
}
