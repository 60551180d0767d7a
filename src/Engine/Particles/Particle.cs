namespace Pallmere.Engine.Particles;

/// <summary>Its place counts in the world, or from its system's object when that is local.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Degrees about each axis. A canvas looks at z only.</summary>
    public Vector3 Rotation;
    public Vector3 AngularVelocity;
    public float StartSize;
    public Color StartColor;
    public float StartLifetime;
    public float RemainingLifetime;

    /// <summary>The system never reads it, so a caller may mark particles with it.</summary>
    public uint RandomSeed;

    /// <summary>From 0 at its birth to 1 at its end.</summary>
    public readonly float Age => 1 - RemainingLifetime / StartLifetime;
}
