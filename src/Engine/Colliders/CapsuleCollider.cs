namespace Pallmere.Engine.Colliders;

/// <summary>An upright pill along the object's y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>The centre in the object's space.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>The height from end to end, with both round caps.</summary>
    public float Height { get; set; } = 2;

    public override Bounds Bounds
    {
        get
        {
            var (a, b, radius) = Core;
            return Bounds.FromMinMax(Vector3.Min(a, b) - new Vector3(radius), Vector3.Max(a, b) + new Vector3(radius));
        }
    }

    /// <summary>The line inside the capsule and the capsule's radius around it.</summary>
    private (Vector3 From, Vector3 To, float Radius) Core
    {
        get
        {
            var scale = Vector3.Abs(Transform.Scale);
            var radius = Radius * Math.Max(scale.X, scale.Z);
            var middle = Transform.ToWorldPoint(Center);
            var half = Transform.Up * Math.Max(Height * scale.Y / 2 - radius, 0);
            return (middle - half, middle + half, radius);
        }
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        var (a, b, radius) = Core;
        var core = Round.ClosestOnLine(a, b, point);
        return core + (point - core).Shortened(radius);
    }

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal)
    {
        var (a, b, radius) = Core;
        return Round.Enter(ray, a, b, radius, out distance, out normal);
    }
}
