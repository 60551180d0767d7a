/*
 * Casts rays at a mesh and finds its nearest point, triangle by triangle. A cast takes the ray
 * into the mesh's space, while ClosestPoint takes the corners into the world, since scale would
 * distort distances in local space. The static Cast also serves ModelCollider, which passes the
 * meshes of its parts.
 */
namespace Pallmere.Engine.Colliders;

/// <summary>A collider whose triangles are hit only on their front. It tests every triangle, so it is meant for simple shapes.</summary>
public sealed class MeshCollider : Collider
{
    public required Mesh Mesh { get; set; }

    public override Bounds Bounds => Mesh.Bounds.Transform(Transform.ToWorld);

    public override Vector3 ClosestPoint(Vector3 point)
    {
        // A mesh without triangles gives back the point itself.
        var nearest = point;
        var least = float.PositiveInfinity;
        var toWorld = Transform.ToWorld;
        for (var i = 0; i < Mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = Mesh.TriangleAt(i);
            var candidate = Triangles.ClosestPoint(
                Vector3.Transform(a, toWorld), Vector3.Transform(b, toWorld), Vector3.Transform(c, toWorld), point);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < least)
            {
                nearest = candidate;
                least = distance;
            }
        }

        return nearest;
    }

    internal static bool Cast(Mesh mesh, in Matrix4x4 toLocal, Ray ray, out float distance, out Vector3 normal)
    {
        var origin = Vector3.Transform(ray.Origin, toLocal);
        // The direction isn't normalized, so distances still count along the world ray: at scale
        // 2, a surface 10 away is 5 away here, and 5 divided by the direction's length of 0.5 is
        // 10 again.
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        distance = float.PositiveInfinity;
        normal = default;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = mesh.TriangleAt(i);
            if (Triangles.Enter(origin, direction, a, b, c, out var candidate) && candidate < distance)
            {
                distance = candidate;
                normal = Vector3.Cross(b - a, c - a);
            }
        }

        // Transposing the inverse matrix keeps the normal perpendicular to the surface under
        // uneven scale.
        normal = Vector3.TransformNormal(normal, Matrix4x4.Transpose(toLocal)).Normalized();
        return distance < float.PositiveInfinity;
    }

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal) =>
        Cast(Mesh, Transform.ToLocal, ray, out distance, out normal);
}
