namespace Pallmere.Game.World;

/// <summary>A square of the fog: drawn in one go, or culled as a whole. Each puff carries its unveil group in its random seed.</summary>
public sealed class FogPatch : Component
{
    public const int MaxInstancesPerDrawCall = 1023;

    /// <summary>A puff that hides more than this of a thing in the open grows thin.</summary>
    private const float MostHidden = 0.2f;

    private const float ThinOpacity = 0.1f;
    private const float SecondsPerUnit = 0.3f;
    private const float SlowestSize = 1050;

    private Particle[] _particles = [];

    /// <summary>Local, without emission. It fades a particle over its lifetime.</summary>
    public required ParticleSystem ParticleSystem { get; init; }

    public required PuffShape Puff { get; init; }

    /// <summary>World units a second at which fading puffs drift away.</summary>
    public float RollSpeed { get; init; }

    public int ParticleCount => ParticleSystem.ParticleCount;

    public bool IsCleared() => ParticleCount == 0;

    public void Initialize(Particle[] particles)
    {
        _particles = particles;
        ParticleSystem.MaxParticles = particles.Length;
        ParticleSystem.SetParticles(particles);
        ParticleSystem.Play();
        // Fog that lies still costs nothing but its drawing.
        ParticleSystem.IsPaused = true;
        if (particles.Length > MaxInstancesPerDrawCall)
        {
            CoreLogger.Warning(
                $"Rendering more then {MaxInstancesPerDrawCall} particles in a fog patch. Please reduce PatchSize in the FogView.");
        }
    }

    /// <summary>In the world. None if no puff here belongs to the groups.</summary>
    public Vector3? FindNearestParticlePositionToPlayer(IReadOnlySet<UnveilGroupId> groups, Vector3 playerPosition) => _particles
        .Where(particle => groups.Contains(GroupOf(particle)))
        .Select(particle => (Vector3?)Transform.ToWorldPoint(particle.Position))
        .MinBy(place => Vector3.DistanceSquared(place!.Value, playerPosition));

    /// <summary>The farther from the start and the larger a puff is, the longer it lasts.</summary>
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

    /// <summary>Thins the puffs that would hide a thing: they reach over their squares. Those that roll away are left alone.</summary>
    /// <param name="toEye">From where the player looks most of the time.</param>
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

    /// <summary>The share of a point that is seen through the puffs, from 0 to 1.</summary>
    /// <param name="toEye">The way there, of length 1.</param>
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
