namespace Pallmere.Game.World;

/// <summary>A square of the fog that is drawn or culled as a whole. Each puff stores its unveil group in its random seed.</summary>
public sealed class FogPatch : Component
{
    public const int MaxInstancesPerDrawCall = 1023;

    /// <summary>A puff that hides more than this share of a discovered thing becomes thinner.</summary>
    private const float MostHidden = 0.2f;

    private const float ThinOpacity = 0.1f;
    private const float SecondsPerUnit = 0.3f;
    private const float SlowestSize = 1050;

    private Particle[] _particles = [];

    /// <summary>A particle system in local space that emits nothing by itself and fades a particle over its lifetime.</summary>
    public required ParticleSystem ParticleSystem { get; init; }

    public required PuffShape Puff { get; init; }

    /// <summary>The speed at which fading puffs drift away, in world units per second.</summary>
    public float RollSpeed { get; init; }

    public int ParticleCount => ParticleSystem.ParticleCount;

    public bool IsCleared() => ParticleCount == 0;

    public void Initialize(Particle[] particles)
    {
        _particles = particles;
        ParticleSystem.MaxParticles = particles.Length;
        ParticleSystem.SetParticles(particles);
        ParticleSystem.Play();
        // Fog that doesn't move then only costs the time to draw it.
        ParticleSystem.IsPaused = true;
        if (particles.Length > MaxInstancesPerDrawCall)
        {
            CoreLogger.Warning(
                $"Rendering more then {MaxInstancesPerDrawCall} particles in a fog patch. Please reduce PatchSize in the FogView.");
        }
    }

    /// <summary>Returns the world position of the nearest puff of the groups, or null if this patch has none.</summary>
    public Vector3? FindNearestParticlePositionToPlayer(IReadOnlySet<UnveilGroupId> groups, Vector3 playerPosition) => _particles
        .Where(particle => groups.Contains(GroupOf(particle)))
        .Select(particle => (Vector3?)Transform.ToWorldPoint(particle.Position))
        .MinBy(place => Vector3.DistanceSquared(place!.Value, playerPosition));

    /// <summary>Lets the puffs of the groups fade. Large puffs and those far from the start position last longer.</summary>
    public void UnveilGroups(IReadOnlySet<UnveilGroupId> unveiledGroups, Vector3 fadeOutStartPosition, bool immediately)
    {
        _particles = ParticleSystem.Particles.ToArray();
        foreach (ref var particle in _particles.AsSpan())
        {
            if (!unveiledGroups.Contains(GroupOf(particle)))
                continue;
            var away = Transform.ToWorldPoint(particle.Position) - fadeOutStartPosition;
            particle.StartLifetime = immediately ? 0 : away.Length() * SecondsPerUnit * Math.Clamp(particle.StartSize / SlowestSize, 0, 1);
            particle.Velocity = (away with { Y = 0 }).Normalized() * RollSpeed;
            ParticleSystem.IsPaused = false;
        }

        ParticleSystem.SetParticles(_particles);
    }

    /// <summary>
    /// Thins the puffs that would hide one of the things, since a puff is wider than its square. Fading puffs aren't changed.
    /// </summary>
    /// <param name="toEye">The direction to the camera's usual position.</param>
    public void GiveWayTo(IEnumerable<Vector3> things, Vector3 toEye)
    {
        var places = things.Select(Transform.ToLocalPoint).ToList();
        if (places.Count == 0)
            return;
        _particles = ParticleSystem.Particles.ToArray();
        foreach (ref var particle in _particles.AsSpan())
        {
            foreach (var place in places)
            {
                if (particle.StartLifetime == BaseFogView.Forever && HidingOf(particle, place, toEye) > MostHidden)
                    particle.StartColor = particle.StartColor.WithAlpha(ThinOpacity);
            }
        }

        ParticleSystem.SetParticles(_particles);
    }

    /// <summary>Returns the share of a point that is visible through the puffs, from 0 to 1.</summary>
    /// <param name="toEye">The direction to the camera, with a length of 1.</param>
    public float ClearnessOf(Vector3 point, Vector3 toEye)
    {
        var clearness = 1f;
        var local = Transform.ToLocalPoint(point);
        foreach (ref readonly var particle in ParticleSystem.Particles)
            clearness *= 1 - ParticleSystem.ColorOf(particle).A * HidingOf(particle, local, toEye);
        return clearness;
    }

    private float HidingOf(in Particle particle, Vector3 point, Vector3 toEye) =>
        Puff.HidingOf(point, particle.Position, particle.StartSize / BaseFogView.SingleCellParticleSize, toEye);

    private static UnveilGroupId GroupOf(in Particle particle) => new((int)particle.RandomSeed);
}
