/*
 * Holds the two triangle tests that MeshCollider repeats for each triangle of a mesh. Enter is
 * one-sided and works in whatever space its arguments share. ClosestPoint ignores the facing and
 * uses Round for the edges.
 */
namespace Pallmere.Engine.Colliders;

internal static class Triangles
{
    /// <summary>
    /// Finds where a ray hits the front of a triangle, whose corners run clockwise as the ray sees them. The distance is a multiple of the
    /// direction's length.
    /// </summary>
    public static bool Enter(Vector3 origin, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, out float distance)
    {
        distance = 0;
        var ab = b - a;
        var ac = c - a;
        var normal = Vector3.Cross(ab, ac);
        var facing = -Vector3.Dot(direction, normal);
        if (facing <= 0)
            return false;
        var way = origin - a;
        var turned = Vector3.Cross(way, direction);
        // These are the hit's shares of ab and ac, multiplied by facing, so they are compared with
        // facing instead of 1. With ab (1, 0, 0), ac (0, 1, 0), way (0.25, 0.5, 2) and direction
        // (0, 0, -1), facing is 1, v 0.25, w 0.5 and the distance 2.
        var v = Vector3.Dot(ac, turned);
        var w = -Vector3.Dot(ab, turned);
        distance = Vector3.Dot(way, normal) / facing;
        return v >= 0 && w >= 0 && v + w <= facing && distance >= 0;
    }

    public static Vector3 ClosestPoint(Vector3 a, Vector3 b, Vector3 c, Vector3 point)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var onPlane = point - VectorMaths.ProjectOnto(point - a, normal);
        // A triangle without area has a zero normal, with which each inside test would pass, so it
        // goes straight to its edges.
        if (normal != Vector3.Zero && IsInside(a, b, normal, onPlane) && IsInside(b, c, normal, onPlane) && IsInside(c, a, normal, onPlane))
            return onPlane;
        var ab = Round.ClosestOnLine(a, b, point);
        var bc = Round.ClosestOnLine(b, c, point);
        var ca = Round.ClosestOnLine(c, a, point);
        return Nearest(point, Nearest(point, ab, bc), ca);
    }

    private static bool IsInside(Vector3 from, Vector3 to, Vector3 normal, Vector3 point) =>
        Vector3.Dot(Vector3.Cross(to - from, point - from), normal) >= 0;

    private static Vector3 Nearest(Vector3 point, Vector3 a, Vector3 b) =>
        Vector3.DistanceSquared(point, a) <= Vector3.DistanceSquared(point, b) ? a : b;
}
