namespace Pallmere.Game.World;

/// <summary>Connects points with arcs that join smoothly.</summary>
public static class CircularArcExtensions
{
    private const float Epsilon = 0.0001f;

    public static float Sign(float value) => value < 0 ? -1 : 1;

    public static float ComputeDenominator(float x) => (1 - x) * 2;

    /// <summary>
    /// Returns the arc that leaves the point along the unit tangent and ends at point + pointToMid, or a segment if the end is straight
    /// ahead.
    /// </summary>
    /// <param name="largeAngle">Whether the arc takes the longer way around the circle.</param>
    /// <param name="flip">Whether the arc runs from the end back to the point.</param>
    public static ICurve3D ComputeArcByTangent(Vector3 point, Vector3 tangent, Vector3 pointToMid, bool largeAngle, bool flip)
    {
        var normal = Vector3.Cross(pointToMid, tangent);
        var aside = Vector3.Cross(tangent, normal);
        var offset = Vector3.Dot(pointToMid, aside);
        if (MathF.Abs(2 * offset) < Epsilon)
            return flip ? new LineSegment3D(point + pointToMid, point) : new LineSegment3D(point, point + pointToMid);

        var toCenter = aside * (Vector3.Dot(pointToMid, pointToMid) / (2 * offset));
        var radius = toCenter.Length();
        var angle = AngleBetween(-toCenter, pointToMid, radius, offset);
        if (largeAngle)
            angle = angle >= 0 ? MathF.Tau - angle : -MathF.Tau - angle;
        var arc = new CircularArc
        {
            Center = point + toCenter, Right = -toCenter, Forward = tangent * radius, Up = normal, Angle = angle,
        };
        return flip ? Flip(arc) : arc;
    }

    /// <summary>Returns the same arc in the opposite direction.</summary>
    public static CircularArc Flip(CircularArc arc)
    {
        var right = arc.Point(1) - arc.Center;
        return arc with { Right = right, Up = -arc.Up, Forward = Vector3.Cross(arc.Up, right).Normalized() * arc.Radius() };
    }

    /// <summary>
    /// Returns two arcs that leave p1 along t1 and arrive at p2 along t2, which are unit vectors. A straight connection has no second arc.
    /// </summary>
    public static void ComputeBiArc(out ICurve3D arc1, out ICurve3D? arc2, Vector3 p1, Vector3 t1, Vector3 p2, Vector3 t2)
    {
        var v = p2 - p1;
        var denominator = ComputeDenominator(Vector3.Dot(t1, t2));
        float distance;
        if (Vector3.Dot(v, v) < Epsilon)
        {
            arc1 = new LineSegment3D(p1, p2);
            arc2 = null;
            return;
        }

        if (denominator < Epsilon)
        {
            var along = Vector3.Dot(v, t2);
            if (MathF.Abs(along) < Epsilon)
            {
                ComputeHalfCircles(out arc1, out arc2, p1, p2, t2);
                return;
            }

            // The chord isn't normalised here, so only a chord with a length of about 1 counts as straight.
            if (MathF.Abs(2 * (1 - Vector3.Dot(v, t1))) < Epsilon)
            {
                arc1 = new LineSegment3D(p1, p2);
                arc2 = null;
                return;
            }

            distance = Vector3.Dot(v, v) / (4 * along);
        }
        else
        {
            var along = Vector3.Dot(v, t1 + t2);
            distance = (MathF.Sqrt(along * along + denominator * Vector3.Dot(v, v)) - along) / denominator;
        }

        var middle = (p1 + p2 + distance * (t1 - t2)) / 2;
        arc1 = ComputeArcByTangent(p1, t1, middle - p1, distance < 0, false);
        arc2 = ComputeArcByTangent(p2, -t2, middle - p2, distance < 0, true);
    }

    private static float AngleBetween(Vector3 right, Vector3 pointToMid, float radius, float offset)
    {
        if (radius < Epsilon)
            return 0;
        // Rounding errors can push the cosine of a tiny angle above 1.
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(right / radius, (right + pointToMid) / radius), -1, 1));
        return offset < 0 ? -angle : angle;
    }

    /// <summary>Connects two points with the same direction whose chord is at a right angle to it.</summary>
    private static void ComputeHalfCircles(out ICurve3D arc1, out ICurve3D? arc2, Vector3 p1, Vector3 p2, Vector3 tangent)
    {
        var v = p2 - p1;
        var forward = Vector3.Cross(Vector3.Cross(v, tangent), v) / (4 * v.Length());
        var right = -v / 4;
        arc1 = HalfCircle(p1 + v / 4, right, forward);
        arc2 = HalfCircle(p2 - v / 4, right, -forward);
    }

    private static CircularArc HalfCircle(Vector3 center, Vector3 right, Vector3 forward) => new()
    {
        Center = center, Right = right, Forward = forward, Up = Vector3.Cross(forward, right).Normalized(), Angle = MathF.PI,
    };
}
