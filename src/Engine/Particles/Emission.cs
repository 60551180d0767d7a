namespace Pallmere.Engine.Particles;

/// <summary>When and how particles are emitted. Each pair is a range from which every particle draws its own value.</summary>
public sealed record Emission
{
    /// <summary>The number of particles that are emitted at once when a round begins.</summary>
    public int Burst { get; init; }

    public float PerSecond { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (1, 1);

    public (float Min, float Max) Speed { get; init; }

    public (float Min, float Max) Size { get; init; } = (1, 1);

    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    public Vector3 Direction { get; init; } = VectorMaths.Up;

    /// <summary>Degrees by which particles may leave the direction. 180 sends them everywhere, exactly 90 makes a ring.</summary>
    public (float Min, float Max) Spread { get; init; }

    /// <summary>The size of the box around the object in which particles begin.</summary>
    public Vector3 Area { get; init; }

    /// <summary>
    /// The fastest rotation about each axis, in degrees a second. Particles also begin with a random turn about these axes.
    /// </summary>
    public Vector3 Spin { get; init; }

    internal Particle Draw(Random random)
    {
        var lifetime = random.Range(Lifetime.Min, Lifetime.Max);
        return new Particle
        {
            Position = Area * Scatter(random) / 2,
            Velocity = Heading(random) * random.Range(Speed.Min, Speed.Max),
            Rotation = Vector3.Min(Spin, Vector3.One) * Scatter(random) * 180,
            AngularVelocity = Spin * Scatter(random),
            StartSize = random.Range(Size.Min, Size.Max),
            StartColor = random.Pick(Colors),
            StartLifetime = lifetime,
            RemainingLifetime = lifetime,
            RandomSeed = (uint)random.Next(),
        };
    }

    private static Vector3 Scatter(Random random) => new(random.Range(-1, 1), random.Range(-1, 1), random.Range(-1, 1));

    /// <summary>Random heights, unlike random angles, spread the directions evenly.</summary>
    private Vector3 Heading(Random random)
    {
        var height = random.Range(float.CosPi(Spread.Max / 180), float.CosPi(Spread.Min / 180));
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        var width = MathF.Sqrt(Math.Max(1 - height * height, 0));
        return Rotation.FromTo(VectorMaths.Up, Direction).Rotate(new Vector3(sin * width, height, cos * width));
    }
}
