namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>The models of the ferry and its landing. For the ferry, the height 0 is the water; for the rest it is the shore.</summary>
public static class FerryModels
{
    /// <summary>The positions of the three crates on the ferry's deck.</summary>
    public static IReadOnlyList<Vector3> CratePlaces { get; } = [new(-1.9f, 0.62f, 0), new(-0.85f, 0.62f, 0), new(0.2f, 0.62f, 0)];

    /// <summary>A paddle steamer along x, whose front is towards -x.</summary>
    public static ModelKit Ferry { get; } = ModelKit.Of(14, 7, static () => new Sculptor()
            .Paint(Brick).Skin([Hull(-0.3f, 0.75f), Hull(0.12f, 0.9f)]).Paint(Denim, Cornflower).Skin([Hull(0.12f, 0.9f), Hull(0.5f, 1)])
            .Paint(Daisy).Skin([Hull(0.5f, 1.02f), Hull(0.6f, 1.02f)]).Paint(Palette.Plank).Skin([Hull(0.6f, 0.93f), Hull(0.62f, 0.93f)])
            .Paint(Cream, Daisy).Block(new(1.9f, 0.6f, 0), new(1.6f, 1.35f, 1.4f))
            .Paint(Brick, Poppy).Block(new(1.85f, 1.95f, 0), new(2, 0.18f, 1.7f), top: 0.85f)
            .Pane(new(1.09f, 1.45f, 0), 0.9f, 0.45f, 90).Pane(new(1.5f, 1.45f, -0.71f), 0.4f, 0.45f)
            .Paint(Poppy, Daisy).Hoop(new(2.25f, 1.35f, -0.75f), 0.27f, 0.11f, 0.09f, 8)
            .Paint(Amber, Corn).Post(new(2.1f, 2.1f, 0), 0.27f, 0.25f, 0.85f).Paint(Coal).Post(new(2.1f, 2.95f, 0), 0.28f, 0.3f, 0.2f)
            .Railing(new(-1.9f, 0.6f, 1), new(1, 0.6f, 1.05f), 0.5f, Daisy).Pennant(new(-2.85f, 0.6f, 0), 1.9f, Teal)
            .Bunting(new(-2.85f, 2.1f, 0), new(1.85f, 2.9f, 0)))
        .With(new KitPart("Paddles", new(1.2f, 0.35f, 0),
            static s => s.Times(2, static (t, side) => t.At(new(0, 0, side * 2.7f - 1.35f), static wheel => wheel
            .Wheel(default, 0.62f, Poppy, 0.3f)
            .Times(4, static (u, i) => u.At(default, new(0, 0, i * 45), static v => v.Box(default, new(1.5f, 0.05f, 0.26f)))))),
            new(Spin: new(0, 0, 120)))).Smoking(new(2.1f, 3.2f, 0)).OffTheGround();

    /// <summary>A jetty along z, with the water at its far end.</summary>
    public static ModelKit Jetty { get; } = ModelKit.Of(5, 10, static () => new Sculptor().Deck(new(0, 0.12f, 0), 2.2f, 5)
        .Twice(static s => s.Times(4, static (t, i) => t.Paint(Bark, Timber).Post(new(1.1f, -1.4f, i * 1.55f - 2.3f), 0.13f, 0.12f, 2, 6)
            .Paint(Straw).Post(new(1.1f, 0.35f, i * 1.55f - 2.3f), 0.145f, 0.145f, 0.1f, 6)))
        .LampOnPost(new(0.85f, 0.12f, 2.2f), 1.6f).Keg(new(0.7f, 0.12f, -1.6f))).OffTheGround();

    public static ModelKit Signboard { get; } = ModelKit.Of(4, 2, static () => new Sculptor()
            .Paint(Bark, Timber).Twice(static s => s.Block(new(0.65f, 0, 0), new(0.13f, 1.9f, 0.13f)))
            .Box(new(-0.15f, 1.9f, 0), new(1.9f, 0.11f, 0.15f))
            .Paint(Denim, Cornflower).Box(new(0, 1.2f, -0.04f), new(1.3f, 1.1f, 0.08f))
            .Glow(0.2f)
            .Paint(Daisy).Box(new(0, 1.18f, -0.1f), new(0.08f, 0.62f, 0.04f))
            .Box(new(0, 1.38f, -0.1f), new(0.36f, 0.07f, 0.035f))
            .Hoop(new(0, 1.56f, -0.1f), 0.11f, 0.05f, 0.04f, 6)
            .At(new(0, 1.15f, -0.1f), new(0, 0, 180), static s => s.Hoop(default, 0.36f, 0.08f, 0.035f, 6, 180)))
        .With(new KitPart("Bell", new(-0.98f, 1.85f, 0),
            static s => s.Paint(Amber, Gold).Turned(new(0, -0.4f, 0), 8, (0, 0.19f), (0.08f, 0.13f), (0.28f, 0.1f), (0.4f, 0)),
            new(Swing: new(25, 0, 0), Seconds: 0.55f)));

    public static ModelKit Crane { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
            .Paint(Granite, Stone).Post(default, 0.48f, 0.4f, 0.35f)
            .Paint(Bark, Timber).Post(default, 0.15f, 0.13f, 2.5f, 6)
            .Wheel(new(0, 0.9f, -0.2f), 0.3f, Iron))
        .With(new KitPart("Arm", new(0, 2.3f, 0), static s => s.Paint(Amber, Corn).Rod(new(0.5f, -0.1f, 0), new(-1.9f, 0.55f, 0), 0.1f)
            .Rod(new(0, -0.9f, 0), new(-1, 0.3f, 0), 0.06f).Paint(Granite, Stone).Box(new(0.55f, -0.2f, 0), new(0.42f), 0.04f)
            .Paint(Straw).Rod(new(-1.8f, 0.5f, 0), new(-1.8f, -0.6f, 0), 0.02f)
            .Paint(Iron).At(new(-1.68f, -0.6f, 0), new(0, 0, 130), static t => t.Hoop(default, 0.15f, 0.06f, 0.06f, 6, 230)),
                new(Swing: new(0, 50, 0), Seconds: 6)));

    /// <summary>A crate that is first empty and then packed.</summary>
    public static ModelKit Crate { get; } = ModelKit.InStates(2, 2, 1, static state => state == 0
        ? new Sculptor().Put(Yard.Crate(), default, 0, 1.3f)
        : new Sculptor()
            .Case(default, 0.82f)
            .Paint(Teal).Block(default, new(0.14f, 0.84f, 0.9f))
            .Paint(Daisy).Disc(new(0, 0.42f, -0.45f), 0.16f, 0.04f, 8));

    private static Vector3[] Hull(float y, float size) =>
    [
        .. new Vector2[] { new(-3.3f, 0), new(-2.7f, 0.75f), new(-1.6f, 1.15f), new(2.3f, 1.15f), new(3.1f, 0.7f), new(3.1f, -0.7f),
            new(2.3f, -1.15f), new(-1.6f, -1.15f), new(-2.7f, -0.75f) }
            .Select(point => new Vector3(point.X * size, y, point.Y * size)),
    ];
}
