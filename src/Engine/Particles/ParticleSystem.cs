namespace Pallmere.Engine.Particles;

/// <summary>
/// Emits and moves particles, whether they are visible or not. A <see cref="ParticleRenderer"/> or a <see cref="ParticleGraphic"/> on the
/// same object draws them. A system that is switched off loses its particles.
/// </summary>
public sealed class ParticleSystem : Component
{
    private static readonly UpdateList<ParticleSystem> Running = new(static system => system.Advance(Time.Delta));

    private readonly List<ParticleSystem> _family = [];
    private Random? _random;
    private Particle[] _particles = [];
    private float _time;
    private float _owed;

    /// <summary>
    /// Raised when the system has stopped emitting and its last particle is gone, as are those of the child systems that were started with
    /// it.
    /// </summary>
    public event Action? Finished;

    /// <summary>How particles are emitted. Without it, they only come from <see cref="SetParticles"/>.</summary>
    public Emission? Emission { get; set; }

    /// <summary>The seconds of one round of emission.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    public bool PlaysOnEnable { get; set; } = true;

    public int MaxParticles { get; set; } = 1000;

    /// <summary>Whether the particles move with the object. Otherwise they stay behind in the world.</summary>
    public bool IsLocal { get; init; }

    /// <summary>The acceleration downwards, in units a second squared. It is negative for smoke.</summary>
    public float Gravity { get; init; }

    /// <summary>How strongly the air slows particles down. At 1, a third of the speed is left after a second.</summary>
    public float Drag { get; init; }

    /// <summary>A factor for the size over a particle's age, which runs from 0 to 1.</summary>
    public KeyCurve? SizeOverLife { get; init; }

    /// <inheritdoc cref="SizeOverLife"/>
    public KeyCurve? OpacityOverLife { get; init; }

    /// <summary>Whether the particles stand still and don't age.</summary>
    public bool IsPaused { get; set; }

    public bool IsPlaying { get; private set; }

    public bool IsEmitting { get; private set; }

    public int ParticleCount { get; private set; }

    /// <summary>The living particles. The span is valid until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => _particles.AsSpan(0, ParticleCount);

    /// <summary>A counter that rises whenever the particles change.</summary>
    internal int Changes { get; private set; }

    /// <summary>Starts to emit. A system that is emitting already continues as it was.</summary>
    public void Play(bool withChildren = true)
    {
        Begin();
        _family.Clear();
        if (withChildren)
            SceneObject.GetAllInChildren(_family);
        _family.ForEach(static system => system.Begin());
    }

    /// <summary>Stops emitting. Living particles stay until their time is over.</summary>
    public void Stop(bool withChildren = true) => ForAll(withChildren, static system => system.IsEmitting = false);

    public void Clear(bool withChildren = true) => ForAll(withChildren, static system => system.SetParticles([]));

    public void Restart(bool withChildren = true)
    {
        Stop(withChildren);
        Clear(withChildren);
        Play(withChildren);
    }

    /// <summary>Copies as many particles as fit into the buffer and returns their number.</summary>
    public int GetParticles(Span<Particle> buffer)
    {
        var count = Math.Min(buffer.Length, ParticleCount);
        Particles[..count].CopyTo(buffer);
        return count;
    }

    /// <summary>
    /// Replaces all particles. Their remaining time is capped at the start lifetime, so a shorter start lifetime makes a particle fade, and
    /// 0 ends it at once.
    /// </summary>
    public void SetParticles(ReadOnlySpan<Particle> particles)
    {
        ParticleCount = 0;
        Changes++;
        foreach (var particle in particles)
            Add(particle with { RemainingLifetime = Math.Min(particle.RemainingLifetime, particle.StartLifetime) });
    }

    public float SizeOf(in Particle particle) => particle.StartSize * (SizeOverLife?.At(particle.Age) ?? 1);

    public Color ColorOf(in Particle particle) =>
        particle.StartColor.WithAlpha(particle.StartColor.A * (OpacityOverLife?.At(particle.Age) ?? 1));

    /// <summary>Moves the particles on. The engine does this in each frame; previews call it themselves.</summary>
    public void Advance(float seconds)
    {
        if (!IsPlaying || IsPaused)
            return;
        Move(seconds);
        if (IsEmitting)
            Emit(seconds);
        if (!IsSpent || _family.Exists(static system => !system.IsSpent))
            return;
        IsPlaying = false;
        Finished?.Invoke();
    }

    internal static void StepAll() => Running.Run();

    protected override void OnEnabled()
    {
        Running.Add(this);
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        IsPlaying = false;
        IsEmitting = false;
        SetParticles([]);
    }

    private bool IsSpent => !IsEmitting && ParticleCount == 0;

    private void Begin()
    {
        if (!IsEmitting)
        {
            IsPlaying = true;
            IsEmitting = true;
            _time = 0;
            _owed = Emission?.Burst ?? 0;
        }
    }

    private void ForAll(bool withChildren, Action<ParticleSystem> action)
    {
        if (withChildren)
            SceneObject.GetAllInChildren<ParticleSystem>(includeInactive: true).ForEach(action);
        else
            action(this);
    }

    private void Move(float seconds)
    {
        if (ParticleCount == 0)
            return;
        var fall = Gravity * seconds * (IsLocal ? 1 : Math.Abs(Transform.Scale.Y));
        var kept = 0;
        var braking = MathF.Exp(-Drag * seconds);
        foreach (ref var particle in _particles.AsSpan(0, ParticleCount))
        {
            particle.RemainingLifetime -= seconds;
            particle.Velocity = particle.Velocity * braking - Vector3.UnitY * fall;
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.AngularVelocity * seconds;
            if (particle.RemainingLifetime > 0)
                _particles[kept++] = particle;
        }

        ParticleCount = kept;
        Changes++;
    }

    private void Emit(float seconds)
    {
        if (Emission is { } emission)
        {
            for (_owed += emission.PerSecond * seconds; _owed >= 1; _owed--)
                Add(Place(emission.Draw(_random ??= new Random(InstanceId))));
        }

        _time += seconds;
        if (_time < Duration)
            return;
        IsEmitting = Loops;
        _time = 0;
        _owed += Emission?.Burst ?? 0;
    }

    private Particle Place(Particle particle) => IsLocal ? particle : particle with
    {
        Position = Transform.ToWorldPoint(particle.Position),
        Velocity = Vector3.TransformNormal(particle.Velocity, Transform.ToWorld),
        StartSize = particle.StartSize * Vector3.Abs(Transform.Scale).Largest(),
    };

    private void Add(in Particle particle)
    {
        if (ParticleCount >= MaxParticles || particle.RemainingLifetime <= 0)
            return;
        if (ParticleCount == _particles.Length)
            Array.Resize(ref _particles, Math.Max(16, 2 * ParticleCount));
        _particles[ParticleCount++] = particle;
        Changes++;
    }
}
