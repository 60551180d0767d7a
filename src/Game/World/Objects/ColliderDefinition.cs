/*
 * Describes a collider as plain data and applies it to a real one or compares the two.
 * ApplyConfigOnCollider keeps a collider of the right shape and sets its values, or replaces it
 * first; ValidateConfigOnCollider only checks. Both begin with IsDefined, which logs an error for
 * a type that can't be used.
 */
namespace Pallmere.Game.World;

public enum ColliderType
{
    None = 0,
    Box = 1,
    Sphere = 2,
    Capsule = 3,
}

/// <param name="Offset">The collider's centre.</param>
public readonly record struct ColliderDefinition(
    ColliderType Type, Vector3 BoxSize = default, Vector3 Offset = default, float Radius = 0, float Height = 0)
{
    /// <returns>Whether the collider had to be made, because it was missing or of another shape.</returns>
    public bool ApplyConfigOnCollider(ref Collider? collider, SceneObject subject)
    {
        if (!IsDefined())
            return false;
        // A missing collider and one of another kind, such as a mesh, both count as None, which
        // IsDefined has ruled out for Type, so they are replaced.
        var isNew = TypeOf(collider) != Type;
        if (isNew)
        {
            collider?.Destroy();
            collider = subject.Add<Collider>(Type switch
            {
                ColliderType.Box => new BoxCollider(),
                ColliderType.Sphere => new SphereCollider(),
                _ => new CapsuleCollider(),
            });
        }

        switch (collider)
        {
            case BoxCollider box:
                box.Center = Offset;
                box.Size = BoxSize;
                break;
            case SphereCollider sphere:
                sphere.Center = Offset;
                sphere.Radius = Radius;
                break;
            case CapsuleCollider capsule:
                capsule.Center = Offset;
                capsule.Radius = Radius;
                capsule.Height = Height;
                break;
        }

        return isNew;
    }

    /// <summary>
    /// Values are compared exactly, without a tolerance. Only the fields that the shape uses count:
    /// for a sphere, BoxSize and Height are ignored.
    /// </summary>
    public bool ValidateConfigOnCollider(Collider? collider) => IsDefined() && TypeOf(collider) == Type && collider switch
    {
        BoxCollider box => (box.Center, box.Size) == (Offset, BoxSize),
        SphereCollider sphere => (sphere.Center, sphere.Radius) == (Offset, Radius),
        CapsuleCollider capsule => (capsule.Center, capsule.Radius, capsule.Height) == (Offset, Radius, Height),
        _ => false,
    };

    private static ColliderType TypeOf(Collider? collider) => collider switch
    {
        BoxCollider => ColliderType.Box,
        SphereCollider => ColliderType.Sphere,
        CapsuleCollider => ColliderType.Capsule,
        _ => ColliderType.None,
    };

    private bool IsDefined()
    {
        // Since only these three pass, the default case in ApplyConfigOnCollider can stand for the
        // capsule.
        if (Type is ColliderType.Box or ColliderType.Sphere or ColliderType.Capsule)
            return true;
        Log.Error(Type == ColliderType.None ? "Collider Type is not defined" : "Unknown collider type");
        return false;
    }
}
