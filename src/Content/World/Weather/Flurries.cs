/*
 * Provides templates for what a weather adds to the world, and the keys of the slots where it can
 * be attached. Snow, petals and fireflies each pass their emission and a function for the shape of
 * one particle to New, which adds the area, the first burst and the fading. The scarf is an
 * ordinary object without particles.
 */
namespace Pallmere.Content.World;

/// <summary>The particles of each weather, such as snow.</summary>
internal static class Flurries
{
    /// <summary>
    /// The width and depth of the area in which particles appear.
    /// </summary>
    private const float Reach = 44;

    /// <summary>About how far the camera is from what it looks at.</summary>
    private const float UsualView = 20;

    /// <summary>
    /// Particles grow and shrink instead of popping in and out. With a lifetime of 5 seconds, one
    /// has its full size from 0.75 to 4.25 seconds.
    /// </summary>
    private static readonly KeyCurve ComingAndGoing = KeyCurve.Smooth((0, 0), (0.15f, 1), (0.85f, 1), (1, 0));

    /// <summary>The slot on the ground that the camera looks at.</summary>
    public static WeatherAttachmentSlotKey AroundTheView { get; } = new() { Name = "Around the view" };

    /// <summary>The slot on the chest of each character.</summary>
    public static WeatherAttachmentSlotKey AroundTheNeck { get; } = new() { Name = "Around the neck" };

    public static Template Scarf { get; } = new(static () => Kinds.Thing("Scarf", Accessories.Scarf, isOnGround: false));

    /// <summary>
    /// About 0.91 of the speed points downwards, so a flake falls between 5.5 and 12.1 units in its
    /// life, compared with a height of 11.
    /// </summary>
    public static Template Snow { get; } = new(static () => New("Snow", Flake, height: 11, new Emission
    {
        PerSecond = 110, Lifetime = (5, 7), Speed = (1.2f, 1.9f), Size = (0.05f, 0.1f), Direction = Vector3.Normalize(new(0.4f, -1, 0.2f)),
    }));

    public static Template Petals { get; } = new(static () => New("Petals", Petal, height: 6, new Emission
    {
        PerSecond = 14, Lifetime = (5, 7), Speed = (0.7f, 1.1f), Size = (0.08f, 0.12f), Direction = Vector3.Normalize(new(1, -0.6f, 0.4f)),
        Spin = new Vector3(160),
    }));

    public static Template Fireflies { get; } = new(static () => New("Fireflies", Firefly, height: 2.2f, new Emission
    {
        PerSecond = 30, Lifetime = (3, 5), Speed = (0.15f, 0.4f), Size = (0.05f, 0.08f), Spread = (60, 120),
    }));

    /// <summary>
    /// The shapes have unit size, and the Size of the emission scales them.
    /// </summary>
    private static Sculptor Flake() => new Sculptor().Glow(0.2f).Paint(Palette.Snow).Blob(default, Vector3.One, 0, 1, 0);

    private static Sculptor Petal() => new Sculptor().Glow(0.1f).Paint(Palette.Blossom).Blob(default, new Vector3(1, 0.2f, 0.7f), 0, 1, 0);

    private static Sculptor Firefly() => new Sculptor().Glow(1).Paint(Palette.Lamp).Blob(default, Vector3.One, 0, 1, 0);

    /// <summary>Half of the particles exist from the beginning.</summary>
    private static SceneObject New(string name, Func<Sculptor> speck, float height, Emission emission)
    {
        var flurry = new SceneObject(name);
        var source = new SceneObject("Source", flurry) { Transform = { LocalPosition = new Vector3(0, height * 0.6f, 0) } };
        // The burst uses the shortest lifetime: snow starts with 110 * 5 / 2 = 275 flakes, petals
        // with 35 and fireflies with 45. Without it, the air would be empty at first and fill only
        // over several seconds.
        source.Add(new ParticleSystem
        {
            Emission = emission with
            {
                Area = new Vector3(Reach, height, Reach),
                Burst = (int)(emission.PerSecond * emission.Lifetime.Min / 2),
            },
            Duration = float.PositiveInfinity,
            SizeOverLife = ComingAndGoing,
        });
        source.Add(new ParticleRenderer { Mesh = SharedMeshes.Get($"Flurry {name}", speck, isOnGround: false), Material = Materials.Solid, ShrinksFrom = UsualView });
        return flurry;
    }
}
