namespace Pallmere.Engine.Colliders;

public sealed class BoxCollider : Collider
{
    /// <summary>The centre in the object's space.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    public override Bounds Bounds => Box.Transform(Transform.ToWorld);

    private Bounds Box => new(Center, Vector3.Abs(Size));

    public override Vector3 ClosestPoint(Vector3 point)
    {
        // The search runs in turned but unscaled space, where distances are the same as in the world.
        var center = Transform.ToWorldPoint(Center);
        var scale = Vector3.Abs(Transform.Scale * Size) / 2;
        var local = Transform.ToLocalDirection(point - center);
        return center + Transform.ToWorldDirection(Vector3.Clamp(local, -scale, scale));
    }

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal)
    {
        var toLocal = Transform.ToLocal;
        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        var hits = Box.Enter(origin, direction, out distance, out normal);
        normal = Vector3.TransformNormal(normal, Matrix4x4.Transpose(toLocal)).Normalized();
        return hits;
    }
}
