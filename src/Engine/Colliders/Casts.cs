/*
 * Keeps the enabled colliders in one list per layer and runs ray and sphere casts over the lists
 * that the mask includes. Colliders enter and leave the lists as they are enabled and disabled,
 * and Find lets each one test itself. Plane uses no list.
 */
namespace Pallmere.Engine.Colliders;

/// <summary>Finds colliders along a ray. Hits have no order; a buffer that is too small keeps the nearest ones.</summary>
public static class Casts
{
    private static readonly List<Collider>[] ByLayer = [.. Enumerable.Range(0, Layers.Count).Select(_ => new List<Collider>())];

    public static int Ray(Ray ray, float length, uint layers, Span<RayHit> hits) => Find(ray, 0, length, layers, hits);

    public static int Sphere(Ray ray, float radius, float length, uint layers, Span<RayHit> hits) =>
        Find(ray, radius, length, layers, hits);

    /// <summary>Returns false when the ray runs along the plane or away from it.</summary>
    public static bool Plane(Ray ray, Plane plane, out RayHit hit)
    {
        hit = default;
        var approach = Vector3.Dot(plane.Normal, ray.Direction);
        if (MathF.Abs(approach) < 8 * float.Epsilon)
            return false;
        // With normal (0, 1, 0), D 0, an origin at height 10 and a direction that falls by 0.5,
        // this is -10 / -0.5 = 20.
        var distance = -(Vector3.Dot(plane.Normal, ray.Origin) + plane.D) / approach;
        if (distance <= 0)
            return false;
        hit = new RayHit { Distance = distance, Point = ray.At(distance), Normal = plane.Normal };
        return true;
    }

    internal static void Add(Collider collider, int layer) => ByLayer[layer].Add(collider);

    internal static void Remove(Collider collider, int layer) => ByLayer[layer].Remove(collider);

    /// <summary>
    /// A disabled collider is removed from the list of its object's current layer, so a change of
    /// layer has to move it here, or the old list would keep it.
    /// </summary>
    internal static void Move(Collider collider, int from, int to)
    {
        Remove(collider, from);
        Add(collider, to);
    }

    private static int Find(Ray ray, float radius, float length, uint layers, Span<RayHit> hits)
    {
        // Farthest needs at least one hit to point at.
        if (hits.IsEmpty)
            return 0;
        var count = 0;
        for (var layer = 0; layer < Layers.Count; layer++)
        {
            if (!Layers.Contains(layers, layer))
                continue;
            foreach (var collider in ByLayer[layer])
            {
                if (!(radius > 0 ? collider.CastSphere(ray, radius, length, out var hit) : collider.Cast(ray, length, out hit)))
                    continue;
                // With 5 and 9 in a full buffer of two, a hit at 7 replaces the 9, and one at 12
                // is dropped.
                if (count < hits.Length)
                    hits[count++] = hit;
                else if (Farthest(hits) is var last && hit.Distance < hits[last].Distance)
                    hits[last] = hit;
            }
        }

        return count;
    }

    private static int Farthest(ReadOnlySpan<RayHit> hits)
    {
        var farthest = 0;
        for (var i = 1; i < hits.Length; i++)
        {
            if (hits[i].Distance > hits[farthest].Distance)
                farthest = i;
        }

        return farthest;
    }
}
