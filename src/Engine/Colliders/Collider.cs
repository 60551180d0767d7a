namespace Pallmere.Engine.Colliders;

/// <summary>A shape that casts can hit. Its object's layer decides which casts look at it.</summary>
public abstract class Collider : Component
{
    /// <summary>Tells the <see cref="ITriggerListener"/>s beside it who comes and goes. Casts hit it like any other.</summary>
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

    /// <summary>Triggers notice it. For the few figures that walk about.</summary>
    public bool EntersTriggers { get; init; }

    /// <summary>The box around the shape in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The point of the shape that is nearest to a world point: the point itself inside a solid shape.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>A ray that begins inside the shape doesn't hit it.</summary>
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

    /// <summary>Sweeps a sphere along the ray. A shape that it touches at the start isn't hit.</summary>
    public bool CastSphere(Ray ray, float radius, float length, out RayHit hit)
    {
        hit = default;
        var bounds = Bounds;
        bounds.Extents += new Vector3(radius);
        return ray.Direction != Vector3.Zero && bounds.IsReachedBy(ray, length) && Sweep(ray, radius, length, out hit);
    }

    /// <summary>The share of the way to its nearest point that a sphere may go without passing through the shape.</summary>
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

    /// <summary>The sphere may always go as far as the nearest point is away; it has arrived when that is next to nothing.</summary>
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
