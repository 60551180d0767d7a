namespace Pallmere.Game.World;

public struct CircularArc : ICurve3D
{
    public Vector3 Center;

    /// <summary>From the centre to the start; as long as the radius.</summary>
    public Vector3 Right;

    /// <summary>Where the arc sets out to when its angle is positive; as long as the radius.</summary>
    public Vector3 Forward;

    /// <summary>Stands on the circle's plane. Its length means nothing.</summary>
    public Vector3 Up;

    /// <summary>In radians.</summary>
    public float Angle;

    public readonly float Radius() => Right.Length();

    /// <summary>The circle goes on beyond both ends.</summary>
    public readonly Vector3 Point(float coord)
    {
        var (sin, cos) = MathF.SinCos(Angle * coord);
        return Center + Right * cos + Forward * sin;
    }

    /// <summary>Not normalised.</summary>
    public readonly Vector3 Tangent(float coord) => Vector3.Cross(Point(coord) - Center, Up);

    /// <summary>Negative for a negative angle.</summary>
    public readonly float Length() => Radius() * Angle;

    public readonly ICurve3D OffsetCurve(float offset, Vector3 up) => new OffsetCurve(this, offset, up);
}
