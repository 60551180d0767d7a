namespace Pallmere.Engine.Particles;

/// <summary>When and how particles are born. Each pair is a range that every particle draws from.</summary>
public sealed record Emission
{
    /// <summary>At the start of each round.</summary>
    public int Burst { get; init; }

    public float PerSecond { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (1, 1);

    public (float Min, float Max) Speed { get; init; }

    public (float Min, float Max) Size { get; init; } = (1, 1);

    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    public Vector3 Direction { get; init; } = VectorMaths.Up;

    /// <summary>Degrees away from the direction: up to 180 goes everywhere, exactly 90 makes a ring.</summary>
    public (float Min, float Max) Spread { get; init; }

    /// <summary>The size of the box around the object that they begin in.</summary>
    public Vector3 Area { get; init; }

    /// <summary>The most degrees a second about each axis. About these axes they also begin turned at random.</summary>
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

    /// <summary>Drawing the height, not the angle, spreads them evenly.</summary>
    private Vector3 Heading(Random random)
    {
        var height = random.Range(float.CosPi(Spread.Max / 180), float.CosPi(Spread.Min / 180));
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        var width = MathF.Sqrt(Math.Max(1 - height * height, 0));
        return Rotation.FromTo(VectorMaths.Up, Direction).Rotate(new Vector3(sin * width, height, cos * width));
    }
}
