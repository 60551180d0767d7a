namespace Pallmere.Engine.Colliders;

public sealed class SphereCollider : Collider
{
    /// <summary>The centre in the object's space.</summary>
    public Vector3 Center { get; set; }

    /// <summary>The radius. It is scaled by the largest of the object's scales, so that the shape stays a sphere.</summary>
    public float Radius { get; set; } = 0.5f;

    public override Bounds Bounds => new(Middle, new Vector3(WorldRadius * 2));

    private Vector3 Middle => Transform.ToWorldPoint(Center);

    private float WorldRadius => Radius * Vector3.Abs(Transform.Scale).Largest();

    public override Vector3 ClosestPoint(Vector3 point) => Middle + (point - Middle).Shortened(WorldRadius);

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal) =>
        Round.Enter(ray, Middle, Middle, WorldRadius, out distance, out normal);
}
