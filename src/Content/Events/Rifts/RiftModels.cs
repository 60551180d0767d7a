namespace Pallmere.Content.Events;

using static Palette;

public static class RiftModels
{
    /// <summary>An old well with a ladder and a light deep inside.</summary>
    public static ModelKit RiftWell { get; } = ModelKit.Built(7, 7, static () => new Sculptor()
            .Paint(Slate, Stone).Post(default, 1.7f, 1.62f, 0.12f, 12)
            .Times(2, static (well, row) => well.Facing(new(0, 0.12f + row * 0.31f, 0), row * 15, s => s.Around(default, 12, (t, i) => t
                .Paint(Color.Lerp(Slate, Stone, (i * 7 + row * 3) % 5 / 4f)).Block(new(0, 0, 1.1f), new(0.62f, 0.3f, 0.32f)))))
            .Glow(0.9f)
            .Paint(Teal).Post(new(0, 0.5f, 0), 1, 1, 0.02f, 12)
            .Paint(Ice).Post(new(0, 0.52f, 0), 0.55f, 0.55f, 0.01f, 12)
            .Glow(0)
            .Ladder(new(0.2f, 0.3f, 0.5f), new(0.3f, 1.7f, 1.05f))
            .Twice(static s => s.Paint(Slate, Stone)
                .Block(new(1.35f, 0, 0), new(0.4f, 1.7f, 0.45f))
                .Blooms(new(1.05f, 0.1f, -1.1f), 0.28f, Lavender))
            .Paint(Plum, Lavender).Hoop(new(0, 1.7f, 0), 1.55f, 0.36f, 0.4f, 7, 180)
            .Lumps(new(-1.1f, 2.55f, -0.05f), 0.3f, 3, 0.27f, Moss, Leaf)
            .Paint(Straw).Rod(new(0, 2.95f, 0), new(0, 2.3f, 0), 0.02f))
        .With(new KitPart("Key", new(0, 2.1f, 0), static s => s.Glow(0.4f).Paint(Gold).Hoop(default, 0.22f, 0.09f, 0.08f, 8)
            .Box(new(0, -0.5f, 0), new(0.09f, 0.62f, 0.08f)).Box(new(0.12f, -0.68f, 0), new(0.18f, 0.2f, 0.07f)),
                new(Spin: new(0, 50, 0)))).AlwaysRunning();

    /// <summary>A portal that appears in the arch of the well while a rift is open.</summary>
    public static ModelKit Portal { get; } = ModelKit.Of(7, 7, static () => new Sculptor()
            .Glow(1).Paint(Plum, Lavender).Disc(new(0, 1.85f, 0.12f), 1.15f, 0.04f, 14))
        .With(new KitPart("Whirl", new(0, 1.85f, 0.06f), static s => s.Glow(1)
            .Paint(Lavender).Star(default, 1.05f, 0.55f, 7).Paint(Ice).Star(new(0, 0, -0.03f), 0.6f, 0.3f, 5), new(Spin: new(0, 0, 120))))
        .AlwaysRunning().OffTheGround();

    public static ModelKit Crystal { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Lumps(default, 0.3f, 4, 0.2f, Slate, Stone)
        .Glow(0.55f).Paint(Plum, Lavender).Turned(default, 5, (0, 0.16f), (1.15f, 0.24f), (1.6f, 0))
        .Around(default, 4, static (s, i) => s.At(new(0, 0, 0.18f), new(24, 0, 0), new Vector3(0.65f - i * 0.08f), static shard => shard
            .Paint(Lavender, Ice).Turned(default, 5, (0, 0.16f), (1.1f, 0.24f), (1.5f, 0)))));

    /// <summary>A flask with rift energy in three sizes.</summary>
    public static ModelKit Flask { get; } = ModelKit.InSteps(2, 2, 2, static size => new Sculptor()
        .At(default, default, new Vector3(0.75f + 0.2f * size), static s => s
            .Glow(0.7f).Paint(Plum, Lavender).Turned(default, 9, (0, 0.22f), (0.2f, 0.38f), (0.45f, 0.34f), (0.62f, 0.13f)).Glow(0)
            .Paint(Ice).Post(new(0, 0.6f, 0), 0.12f, 0.15f, 0.22f).Paint(Timber).Post(new(0, 0.8f, 0), 0.1f, 0.12f, 0.14f)));

    public static ModelKit Fern { get; } = ModelKit.Of(1, 1, static () => new Sculptor().Put(Ferns(), default, 0, 0.6f));

    public static ModelKit Pebbles { get; } =
        ModelKit.Of(1, 1, static () => new Sculptor().Lumps(default, 0.14f, 3, 0.18f, Granite, Stone));

    public static ModelKit Sedge { get; } =
        ModelKit.Of(2, 2, static () => new Sculptor().Put(ObstacleModels.Reeds.Shape(0), default, 0, 0.72f));

    public static Sculptor Ferns() => new Sculptor().Paint(Palette.Fern, Sprout).Around(default, 7, static (s, i) => s
        .Sheet(default, new(-0.15f, 0.55f + i % 2 * 0.2f, 0.32f), new(0.15f, 0.55f + i % 2 * 0.2f, 0.32f))
        .Sheet(new(-0.15f, 0.55f + i % 2 * 0.2f, 0.32f), new(0, 0.5f + i % 2 * 0.3f, 0.8f), new(0.15f, 0.55f + i % 2 * 0.2f, 0.32f)));

    public static Sculptor Spire() => new Sculptor().Paint(Granite, Stone)
        .Turned(new(0, -0.4f, 0), 6, (0, 0.95f), (1.2f, 0.7f), (1.35f, 0.78f), (2.4f, 0.5f), (2.55f, 0.66f), (3.1f, 0.55f), (3.25f, 0));

    public static Sculptor BurntTree() => new Sculptor().Paint(Coal, Bark).Post(default, 0.24f, 0.06f, 2.8f, 5)
        .Around(default, 4,
            static (s, i) => s.Beam(new(0, 0.9f + i * 0.35f, 0), new(0, 1.7f + i * 0.35f, 0.85f - i * 0.1f), 0.09f, 0.02f, 4));

    public static Sculptor Embers() =>
        new Sculptor().Lumps(default, 0.35f, 5, 0.22f, Coal, Iron).Glow(1).Lumps(new(0, 0.1f, 0), 0.15f, 3, 0.16f, Tomato, Amber);

    public static Sculptor Ore() => new Sculptor().Lumps(default, 0.3f, 4, 0.3f, Granite, Stone).Glow(0.4f).Paint(Amber, Gold)
        .Around(new(0, 0.2f, 0), 3, static (s, i) => s.Beam(new(0, 0, 0.1f), new(0, 0.55f - i * 0.1f, 0.35f), 0.14f, 0.05f, 5));

    public static Sculptor ToadstoolHouse() => new Sculptor().Put(TruffleHuntModels.ToadstoolHouse.UsualShape(), default, 0, 1.8f);

    public static Sculptor HeathMill() => new Sculptor()
        .Paint(Granite, Stone).Turned(default, 9, (-0.3f, 1.25f), (0.5f, 1.15f))
        .Paint(Straw, Daisy).Turned(new(0, 0.5f, 0), 9, (0, 1.05f), (2.3f, 0.72f))
        .Paint(Plum, Lavender).Turned(new(0, 2.8f, 0), 9, (0, 0.86f), (0.75f, 0))
        .Door(new(0, 0.3f, -1.1f), 0.55f, 1.05f, Plum).Pane(new(0, 1.9f, -0.87f), 0.4f, 0.4f)
        .Put(Buildings.WindmillSails(), new(0, 2.75f, -1.1f), 0, 0.85f);

    public static Sculptor RockArch() => new Sculptor().Paint(Granite, Stone)
        .Twice(static s => s.Turned(new(1.45f, -0.4f, 0), 6, (0, 0.95f), (0.9f, 0.62f), (1.05f, 0.74f), (2.1f, 0.5f)))
        .Hoop(new(0, 1.6f, 0), 1.95f, 0.95f, 1, 7, 180).Lumps(new(0, 3.1f, 0), 0.5f, 3, 0.4f, Granite, Stone);

    public static Sculptor FireHill() => new Sculptor()
        .Paint(Granite, Stone).Turned(new(0, -0.4f, 0), 9, (0, 2), (1, 1.35f), (2.7f, 0.72f), (2.7f, 0.55f), (2.4f, 0.5f))
        .Glow(1).Paint(Tomato, Amber).Post(new(0, 2, 0), 0.55f, 0.55f, 0.12f, 9)
        .Around(default, 3, static (s, i) => s.Beam(new(0, 2.25f, 0.62f), new(0.1f, 1.1f - i * 0.3f, 1.25f + i * 0.15f), 0.16f, 0.07f, 5));

    /// <summary>The entrance to a mine, with rails that lead out of it towards -z.</summary>
    public static Sculptor MineMouth() => new Sculptor()
        .Lumps(new(0, 0.2f, 1.8f), 0.95f, 7, 1, Granite, Slate).Lumps(new(0, 1.5f, 1.5f), 0.6f, 4, 0.8f, Granite, Stone)
        .Paint(Coal).Block(new(0, 0, -0.15f), new(1.3f, 1.6f, 0.2f))
        .Paint(Bark, Timber).Twice(static s => s.Block(new(0.75f, -0.2f, -0.3f), new(0.24f, 2, 0.26f)))
        .Block(new(0, 1.72f, -0.3f), new(2.1f, 0.26f, 0.3f))
        .Times(6, static (s, i) => s.Block(new(0, 0, -0.5f - i * 0.45f), new(1, 0.05f, 0.16f)))
        .Paint(Iron).Twice(static s => s.Block(new(0.33f, 0.05f, -1.6f), new(0.07f, 0.07f, 2.7f)))
        .Glow(1).Paint(Lamp).Ball(new(0, 1.5f, -0.45f), 0.15f);

    public static Sculptor PitFrame() => new Sculptor().Paint(Bark, Timber)
        .Twice(static s => s.Block(new(0.7f, -0.3f, 0), new(0.22f, 2.1f, 0.22f)).Rod(new(0.7f, 1.2f, 0), new(0.2f, 1.8f, 0), 0.07f))
        .Block(new(0, 1.75f, 0), new(1.9f, 0.22f, 0.26f)).Glow(1).Paint(Lamp).Ball(new(0, 1.5f, 0), 0.13f);
}
