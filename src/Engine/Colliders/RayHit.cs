namespace Pallmere.Engine.Colliders;

public struct RayHit
{
    public Vector3 Point;

    /// <summary>The direction out of the surface, with length 1.</summary>
    public Vector3 Normal;

    /// <summary>The distance that the ray, or the sphere's centre, had covered.</summary>
    public float Distance;

    public Collider? Collider;
}
