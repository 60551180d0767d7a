namespace Pallmere.Engine.Colliders;

public struct RayHit
{
    public Vector3 Point;

    /// <summary>Points out of the surface, length 1.</summary>
    public Vector3 Normal;

    /// <summary>How far the ray, or the sphere's middle, had come.</summary>
    public float Distance;

    public Collider? Collider;
}
