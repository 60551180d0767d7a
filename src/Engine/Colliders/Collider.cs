namespace Pallmere.Engine.Colliders;

/// <summary>A shape that casts can hit. The layer of its object decides which casts include it.</summary>
public abstract class Collider : Component
{
    /// <summary>
    /// Whether the collider tells the <see cref="ITriggerListener"/>s on its object which visitors enter and leave. Casts hit it like any
    /// other.
    /// </summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (IsRunning)
                Contacts.Remove(this);
            field = value;
            if (IsRunning)
                Contacts.Add(this);
        }
    }

    /// <summary>Whether triggers notice this collider. Only the few figures that walk about need it.</summary>
    public bool EntersTriggers { get; init; }

    /// <summary>The box around the shape in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>
    /// The point of the shape that is nearest to a world point. For a point inside a solid shape, this is the point itself.
    /// </summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>Casts a ray. A ray that begins inside the shape doesn't hit it.</summary>
    public bool Cast(Ray ray, float length, out RayHit hit)
    {
        hit = default;
        if (ray.Direction == Vector3.Zero || !Bounds.IsReachedBy(ray, length) || !Cast(ray, out var distance, out var normal)
            || distance > length)
        {
            return false;
        }

        hit = new RayHit { Collider = this, Distance = distance, Point = ray.At(distance), Normal = normal };
        return true;
    }

    /// <summary>Moves a sphere along the ray. A shape that the sphere touches at the start isn't hit.</summary>
    public bool CastSphere(Ray ray, float radius, float length, out RayHit hit)
    {
        hit = default;
        var bounds = Bounds;
        bounds.Extents += new Vector3(radius);
        return ray.Direction != Vector3.Zero && bounds.IsReachedBy(ray, length) && Sweep(ray, radius, length, out hit);
    }

    /// <summary>The share of the distance to its nearest point that a sphere can move without passing through the shape.</summary>
    protected virtual float SafeStep => 1;

    protected abstract bool Cast(Ray ray, out float distance, out Vector3 normal);

    protected override void OnEnabled()
    {
        Casts.Add(this, SceneObject.Layer);
        Contacts.Add(this);
    }

    protected override void OnDisabled()
    {
        Casts.Remove(this, SceneObject.Layer);
        Contacts.Remove(this);
    }

    /// <summary>Moves the sphere step by step, each time by its distance from the shape, until that distance is almost zero.</summary>
    private bool Sweep(Ray ray, float radius, float length, out RayHit hit)
    {
        const float Touch = 1e-3f;
        hit = default;
        for (float distance = 0, gap; distance <= length; distance += gap * SafeStep)
        {
            var center = ray.At(distance);
            var point = ClosestPoint(center);
            gap = Vector3.Distance(center, point) - radius;
            if (gap > Touch)
                continue;
            if (distance == 0)
                return false;
            hit = new RayHit { Collider = this, Distance = distance, Point = point, Normal = (center - point).Normalized() };
            return true;
        }

        return false;
    }
}
