/*
 * Holds the geometry that sphere and capsule colliders share, with vector helpers that other
 * colliders use too. Enter treats a pill as two spheres and an open tube, and takes the nearest
 * entry into any of them. Each part reduces to a quadratic equation for Solve, where infinity
 * means a miss, so that Math.Min can combine the results.
 */
namespace Pallmere.Engine.Colliders;

/// <summary>Tests shapes that are a line with a radius. A sphere is one whose line is a point.</summary>
internal static class Round
{
    public static Vector3 ClosestOnLine(Vector3 a, Vector3 b, Vector3 point)
    {
        var line = b - a;
        var square = line.LengthSquared();
        // The share along the line is clamped to its ends: on a line of length 4, a point level
        // with 5 gives 20 / 16 = 1.25, so b. The first case avoids dividing by zero when both ends
        // coincide.
        return square < 1e-12f ? a : a + line * Math.Clamp(Vector3.Dot(point - a, line) / square, 0, 1);
    }

    public static Vector3 Shortened(this Vector3 vector, float limit)
    {
        var length = vector.Length();
        return length <= limit ? vector : vector * (limit / length);
    }

    public static float Largest(this Vector3 vector) => Math.Max(vector.X, Math.Max(vector.Y, vector.Z));

    /// <summary>Finds the point at which a ray from outside enters the shape.</summary>
    public static bool Enter(Ray ray, Vector3 a, Vector3 b, float radius, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        // A start inside or on the shape is no hit.
        if (Vector3.DistanceSquared(ray.Origin, ClosestOnLine(a, b, ray.Origin)) <= radius * radius)
            return false;
        var nearest = Math.Min(EnterSphere(ray, a, radius), Math.Min(EnterSphere(ray, b, radius), EnterTube(ray, a, b, radius)));
        if (nearest == float.PositiveInfinity)
            return false;
        distance = nearest;
        var point = ray.At(distance);
        normal = (point - ClosestOnLine(a, b, point)).Normalized();
        return true;
    }

    private static float EnterSphere(Ray ray, Vector3 center, float radius)
    {
        var way = ray.Origin - center;
        // The leading 1 is the squared length of the direction, which must therefore have length
        // 1. From 10 away, straight at a sphere of radius 1, b is -10 and c is 99, so the root is
        // 10 - 1 = 9.
        return Solve(1, Vector3.Dot(way, ray.Direction), way.LengthSquared() - radius * radius);
    }

    private static float EnterTube(Ray ray, Vector3 a, Vector3 b, float radius)
    {
        var axis = (b - a).Normalized();
        if (axis == Vector3.Zero)
            return float.PositiveInfinity;
        // Without their parts along the axis, the tube is a circle around a.
        var way = VectorMaths.ProjectOnPlane(ray.Origin - a, axis);
        var direction = VectorMaths.ProjectOnPlane(ray.Direction, axis);
        var distance = Solve(direction.LengthSquared(), Vector3.Dot(way, direction), way.LengthSquared() - radius * radius);
        // Only hits between the two ends count, as the spheres close the tube there.
        var height = Vector3.Dot(ray.At(distance) - a, axis);
        return height >= 0 && height <= Vector3.Distance(a, b) ? distance : float.PositiveInfinity;
    }

    /// <summary>Returns the smaller root of a t² + 2 b t + c, or infinity if it doesn't lie ahead.</summary>
    private static float Solve(float a, float b, float c)
    {
        var discriminant = b * b - a * c;
        // For a tube, a is almost zero when the ray runs along the axis; only the end spheres can
        // be hit then.
        if (a < 1e-12f || discriminant < 0)
            return float.PositiveInfinity;
        var root = (-b - MathF.Sqrt(discriminant)) / a;
        return root >= 0 ? root : float.PositiveInfinity;
    }
}
