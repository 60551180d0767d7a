namespace Pallmere.Engine.Terrain;

/// <summary>The surface of the land on the same object. Rays from below pass through.</summary>
public sealed class TerrainCollider : Collider
{
    private TerrainSurface? _surface;

    public TerrainSurface Surface =>
        _surface ??= Get<TerrainSurface>() ?? throw new InvalidOperationException($"\"{SceneObject.Name}\" has no terrain.");

    public override Bounds Bounds => Bounds.FromMinMax(Transform.Position, Transform.Position + Surface.Data.Size);

    // A slope may be nearer than the ground straight below. Half of that distance is safe for slopes of up to 60 degrees.
    protected override float SafeStep => 0.5f;

    /// <summary>The point of the ground straight below or above.</summary>
    public override Vector3 ClosestPoint(Vector3 point)
    {
        var low = Bounds.Min;
        var high = Bounds.Max;
        var x = Math.Clamp(point.X, low.X, high.X);
        var z = Math.Clamp(point.Z, low.Z, high.Z);
        return new Vector3(x, Surface.HeightAt(x, z), z);
    }

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var bounds = Bounds;
        // Space above the highest point lets a horizontal ray begin outside.
        bounds.Extents += new Vector3(0, 1, 0);
        if (!bounds.Contains(ray.Origin) && !bounds.Enter(ray.Origin, ray.Direction, out distance, out _))
            return false;
        if (GapAt(ray, distance) < 0)
            return false;

        var step = Surface.Data.Size.X / (Surface.Data.HeightResolution - 1) / 2;
        var end = distance + Surface.Data.Size.Length() + 2;
        while (distance < end)
        {
            var next = distance + step;
            if (GapAt(ray, next) <= 0)
                return Meet(ray, ref distance, next, bounds, out normal);
            distance = next;
        }

        return false;
    }

    private float GapAt(Ray ray, float distance)
    {
        var point = ray.At(distance);
        return point.Y - Surface.HeightAt(point.X, point.Z);
    }

    private bool Meet(Ray ray, ref float above, float below, in Bounds bounds, out Vector3 normal)
    {
        for (var i = 0; i < 16; i++)
        {
            var middle = (above + below) / 2;
            if (GapAt(ray, middle) > 0)
                above = middle;
            else
                below = middle;
        }

        var point = ray.At(above);
        var share = (point - Transform.Position) / Surface.Data.Size;
        normal = Surface.Data.NormalAt(share.X, share.Z);
        return bounds.Contains(point);
    }
}
