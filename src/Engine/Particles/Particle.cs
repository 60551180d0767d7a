namespace Pallmere.Engine.Particles;

/// <summary>A particle. Its position is in the world or, in a local system, relative to the system's object.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Degrees about each axis. On a canvas only z counts.</summary>
    public Vector3 Rotation;
    public Vector3 AngularVelocity;
    public float StartSize;
    public Color StartColor;
    public float StartLifetime;
    public float RemainingLifetime;

    /// <summary>A free value by which callers may recognise a particle. The system never reads it.</summary>
    public uint RandomSeed;

    /// <summary>From 0 at its birth to 1 at its end.</summary>
    public readonly float Age => 1 - RemainingLifetime / StartLifetime;
}
