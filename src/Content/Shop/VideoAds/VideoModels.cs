namespace Pallmere.Content.Shop;

using static Palette;

public static class VideoModels
{
    /// <summary>The angle in degrees between the open shutter of the wagon, as it is modelled, and the closed one.</summary>
    public const float ShutterAngle = 105;

    private static readonly Color[] Tonics = [Poppy, Teal, Corn, Plum, Sprout, Cornflower];

    private static readonly (float Height, float Radius)[] Envelope =
        [(1.45f, 0.26f), (1.85f, 0.62f), (2.35f, 1), (2.85f, 1.14f), (3.35f, 0.98f), (3.7f, 0.58f), (3.85f, 0.02f)];

    public static ModelKit Balloon { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Timber, Wheat).Turned(default, 8, (0, 0.36f), (0.15f, 0.46f), (0.6f, 0.5f))
        .Paint(Bark).Post(new(0, 0.55f, 0), 0.54f, 0.54f, 0.1f, 8)
        .Paint(Teal).Block(new(0, 0.6f, 0), new(0.5f, 0.36f, 0.5f))
        .Paint(Gold).Block(new(0, 0.6f, 0), new(0.53f, 0.38f, 0.12f)).Block(new(0, 0.6f, 0), new(0.12f, 0.38f, 0.53f))
        .Around(default, 4, static (s, _) => s.Paint(Straw).Rod(new(0.34f, 0.6f, 0.34f), new(0.2f, 1.5f, 0.2f), 0.02f)
            .Paint(Palette.Path, Cream).Blob(new(0, 0.32f, 0.55f), new(0.12f, 0.16f, 0.11f), 0.06f, 1, 0))
        .Around(default, 12, static (s, i) => Gore(s.Paint(i % 2 == 0 ? Poppy : Cream)))
        .Paint(Gold).Post(new(0, 1.4f, 0), 0.27f, 0.32f, 0.1f, 12)
        .Post(new(0, 3.8f, 0), 0.24f, 0.05f, 0.12f, 12)).OffTheGround();

    public static ModelKit Wagon { get; } = ModelKit.Of(6, 4, static () => new Sculptor()
        .Paint(Plum, Lavender).Block(new(0, 0.5f, 0), new(2.3f, 1.45f, 1.3f), 0.04f)
        .Paint(Teal, Shallows)
        .At(new(0, 1.9f, 0), new(0, 0, 90), new(0.55f, 1, 1), static s => s.Post(new(0, -1.3f, 0), 0.82f, 0.82f, 2.6f, 12))
        .Paint(Iron).Post(new(0.75f, 2.2f, 0.2f), 0.08f, 0.08f, 0.5f, 6).Post(new(0.75f, 2.7f, 0.2f), 0.16f, 0, 0.14f, 6)
        .Paint(Coal).Block(new(0, 1.05f, -0.64f), new(1.7f, 0.72f, 0.05f))
        .Paint(Palette.Plank).Block(new(0, 0.98f, -0.68f), new(1.9f, 0.07f, 0.26f))
        .Times(Tonics.Length, static (s, i) => s.Glow(0.25f).Paint(Tonics[i])
            .Turned(new(i * 0.28f - 0.7f, 1.05f, -0.69f), 6, (0, 0.08f), (0.18f + i % 2 * 0.08f, 0.09f), (0.28f + i % 2 * 0.08f, 0.03f),
                (0.42f, 0.03f))
            .Glow(0))
        .Twice(static s => s.Wheel(new(0.75f, 0.42f, -0.72f), 0.42f, Gold).Wheel(new(0.75f, 0.42f, 0.72f), 0.42f, Gold))
        .Paint(Timber).Block(new(-1.3f, 0.3f, 0), new(0.3f, 0.07f, 0.7f)).Paint(Gold).Star(new(0, 0.75f, -0.67f), 0.17f, 0.08f)
        .Keg(new(1.32f, 0, 0.5f), 0.7f))
        .With(new KitPart("Shutter", new(0, 1.8f, -0.84f), static s => s.At(default, new(ShutterAngle, 0, 0), static shutter => shutter
            .Times(7, static (t, i) => t.Paint(i % 2 == 0 ? Corn : Daisy)
                .Box(new(i * 0.27f - 0.81f, -0.38f, 0), new(0.27f, 0.76f, 0.04f))))));

    public static ModelKit CompostDrum { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Paint(Furrow, Soil).Blob(new(0.1f, 0, -0.45f), new(0.6f, 0.25f, 0.42f), 0.12f, 3)
        .Paint(Timber).Twice(static s => s
            .Beam(new(0.75f, 0, -0.55f), new(0.75f, 1.15f, 0), 0.06f, 0.06f, 4)
            .Beam(new(0.75f, 0, 0.55f), new(0.75f, 1.15f, 0), 0.06f, 0.06f, 4))
        .Sack(new(-0.65f, 0, -0.72f), Soil).Blooms(new(0.7f, 0, -0.75f), 0.22f, Corn))
        .With(new KitPart("Drum", new(0, 1.1f, 0), static s => s.At(default, new(0, 0, 90), static drum => drum
                .Paint(Moss, Leaf).Turned(default, 10, (-0.62f, 0.48f), (-0.25f, 0.58f), (0.25f, 0.58f), (0.62f, 0.48f))
                .Paint(Iron).Post(new(0, -0.45f, 0), 0.55f, 0.58f, 0.08f, 10).Post(new(0, 0.37f, 0), 0.58f, 0.55f, 0.08f, 10)
                .Rod(new(0, -0.9f, 0), new(0, 0.95f, 0), 0.04f).Rod(new(0, 0.93f, 0), new(0.3f, 0.93f, 0), 0.035f)
                .Paint(Palette.Plank).Box(new(0.1f, 0, -0.54f), new(0.36f, 0.5f, 0.1f))),
            new(Swing: new(25, 0, 0), Seconds: 1.2f)));

    /// <summary>Adds a twelfth of the balloon's envelope, from its opening to its top.</summary>
    private static void Gore(Sculptor balloon)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI / 12);
        foreach (var (lower, upper) in Envelope.Zip(Envelope.Skip(1)))
            balloon.Polygon(At(lower, 1), At(upper, 1), At(upper, -1), At(lower, -1));

        Vector3 At((float Height, float Radius) ring, int side) => new(side * sin * ring.Radius, ring.Height, cos * ring.Radius);
    }
}
