namespace Pallmere.Shared.World;

/// <summary>A closed line on the ground, without heights. The game camera keeps its focus inside.</summary>
public sealed class PolygonBounds : ConfiguredAsset
{
    // Replaces the slope of edges that run along an axis. It moves the closest point a little, which callers tolerate.
    private const float AxisBias = 0.0001f;

    public List<Vector3> Bounds = [];

    public bool IsPointInside(Vector3 point) => IsPointInPolygon(point, Bounds);

    public Vector3 FindClosestPoint(Vector3 point) => FindClosestPoint(point, Bounds);

    /// <summary>Whether the point is inside. For a point on the line itself, the result can be either.</summary>
    public static bool IsPointInPolygon(Vector3 point, IReadOnlyList<Vector3> polygon)
    {
        var isInside = false;
        for (int i = 0, j = polygon.Count - 1; i < polygon.Count; j = i++)
        {
            var a = polygon[i];
            var b = polygon[j];
            if (point.Z < b.Z != point.Z < a.Z && point.X < a.X + (point.Z - a.Z) * (b.X - a.X) / (b.Z - a.Z))
                isInside = !isInside;
        }

        return isInside;
    }

    /// <summary>The closest point on the line, at height 0.</summary>
    public static Vector3 FindClosestPoint(Vector3 point, IReadOnlyList<Vector3> polygon)
    {
        if (polygon.Count == 0)
            throw new ArgumentException("A polygon without corners has no closest point.", nameof(polygon));
        var best = polygon[0];
        var bestDistance = GetFlattenedDistanceSqr(polygon[0], point);
        for (var i = 0; i < polygon.Count && polygon.Count > 1; i++)
        {
            var candidate = ClosestOnEdge(point, polygon[i], polygon[i == 0 ? polygon.Count - 1 : i - 1]);
            var distance = GetFlattenedDistanceSqr(candidate, point);
            if (distance < bestDistance)
            {
                best = candidate;
                bestDistance = distance;
            }
        }

        return best with { Y = 0 };
    }

    public static float GetFlattenedDistanceSqr(Vector3 a, Vector3 b) => (a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z);

    private static Vector3 ClosestOnEdge(Vector3 point, Vector3 a, Vector3 b)
    {
        var dx = b.X - a.X;
        var dz = b.Z - a.Z;
        if (dx * dx + dz * dz <= 0)
            return a;
        var slope = (dz == 0 ? AxisBias : -dz) / (dx == 0 ? AxisBias : dx);
        var share = (slope * (point.Z - a.Z) + (a.X - point.X)) / (dz * slope - dx);
        if (share is >= 0 and <= 1)
            return a + (b - a) * share;
        return GetFlattenedDistanceSqr(b, point) < GetFlattenedDistanceSqr(a, point) ? b : a;
    }
}
