namespace Pallmere.Engine.Colliders;

/// <summary>
/// A collider with the visible shape of a model, so that a tree's crown doesn't take the clicks beside its trunk. Rays pass through parts
/// that cast no shadow, such as smoke.
/// </summary>
public sealed class ModelCollider : Collider
{
    private static readonly List<Renderer> Parts = [];

    /// <summary>The model: everything that is drawn below this object at the time of a cast.</summary>
    public required SceneObject Model { get; init; }

    /// <summary>A solid box that is hit as well, in the collider's own space.</summary>
    public required Bounds Box { get; init; }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Box.Transform(Transform.ToWorld);
            foreach (var part in FindParts())
                bounds = bounds.Include(part.Bounds);
            return bounds;
        }
    }

    public override Vector3 ClosestPoint(Vector3 point) => Bounds.ClosestPoint(point);

    protected override bool Cast(Ray ray, out float distance, out Vector3 normal)
    {
        if (!Box.Transform(Transform.ToWorld).Enter(ray.Origin, ray.Direction, out distance, out normal))
            distance = float.PositiveInfinity;
        foreach (var part in FindParts())
        {
            if (Cast(part, ray, out var partDistance, out var partNormal) && partDistance < distance)
            {
                distance = partDistance;
                normal = partNormal;
            }
        }

        return distance < float.PositiveInfinity;
    }

    private static bool Cast(Renderer part, Ray ray, out float distance, out Vector3 normal) =>
        part.Bounds.Enter(ray.Origin, ray.Direction, out distance, out normal)
        && (part is not MeshRenderer { Mesh: { } mesh } || MeshCollider.Cast(mesh, part.Transform.ToLocal, ray, out distance, out normal));

    private List<Renderer> FindParts()
    {
        Parts.Clear();
        Model.GetAllInChildren(Parts);
        Parts.RemoveAll(static part => !part.Enabled || !part.CastsShadows);
        return Parts;
    }
}
