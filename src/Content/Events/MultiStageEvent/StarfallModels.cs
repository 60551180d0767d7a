namespace Pallmere.Content.Events;

using static Palette;

public static class StarfallModels
{
    private static readonly Color Violet = Color.Lerp(Lavender, Deep, 0.3f);

    public static ModelKit StarSpot { get; } = ModelKit.Of(2, 2, static () => Crater(radius: 0.4f).Put(Star(), new(0, 0.42f, 0), 30));

    public static ModelKit StarCrater { get; } = ModelKit.Of(3, 3, static () => Crater(radius: 0.66f)
        .Put(Star(), new(0.1f, 0.66f, 0.15f), 35, 1.4f).Put(Star(), new(-0.36f, 0.34f, 0.1f), 70, 0.75f)
        .Put(Star(), new(0.25f, 0.34f, -0.35f), 10, 0.75f));

    public static ModelKit MoonClam { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Facing(default, 35, static clam => clam
        .Paint(Lavender, Ice).Blob(new(0, 0.1f, 0), new(0.45f, 0.13f, 0.4f), 0.03f)
        .At(new(0, 0.15f, 0.34f), new(62, 0, 0), static lid => lid.Blob(new(0, 0, -0.36f), new(0.45f, 0.09f, 0.4f), 0.03f))
        .Glow(0.8f).Paint(Daisy).Ball(new(0, 0.3f, -0.08f), 0.15f, 1)));

    public static ModelKit SkyCrystal { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Slate, Stone).Blob(new(0, 0.05f, 0), new(0.45f, 0.18f, 0.45f))
        .Glow(0.55f).Paint(Teal, Ice).Turned(default, 5, (0, 0.14f), (0.85f, 0.2f), (1.15f, 0))
        .Paint(Lavender, Ice).Around(default, 3, static (s, i) => s.At(new(0, 0, 0.15f), new(24, 0, 0),
            shard => shard.Turned(default, 5, (0, 0.1f), (0.4f + i * 0.1f, 0.14f), (0.62f + i * 0.1f, 0)))));

    public static ModelKit Spyglass { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Granite, Stone).Post(default, 0.72f, 0.66f, 0.14f, 8)
        .Paint(Timber).Around(default, 3, static (s, _) => s.Rod(new(0, 0.1f, 0.52f), new(0, 1.15f, 0), 0.05f))
        .Paint(Amber, Gold).Beam(new(-0.5f, 1, 0.3f), new(0.55f, 1.7f, -0.3f), 0.08f, 0.2f, 8)
        .Paint(Violet).Beam(new(0.45f, 1.63f, -0.24f), new(0.62f, 1.75f, -0.34f), 0.23f, 0.23f, 8));

    /// <summary>First two broken pillars, and then the ring with the light in it.</summary>
    public static ModelKit StarGate { get; } = ModelKit.InSteps(7, 4, 1, static step => new Sculptor()
        .Paint(Slate, Stone).Block(default, new(3.4f, 0.16f, 1.8f), 0.05f)
        .Paint(Granite, Chalk).Block(new(-1.3f, 0.16f, 0), new(0.55f, 1.75f, 0.6f), 0.06f)
        .Block(new(1.3f, 0.16f, 0), new(0.55f, step == 0 ? 0.9f : 1.75f, 0.6f), 0.06f)
        .When(step == 0, static s => s.Lumps(new(0.2f, 0.25f, -0.2f), 0.6f, 6, 0.24f, Violet, Lavender))
        .When(step == 1, static s => s.Paint(Violet, Lavender).Hoop(new(0, 1.9f, 0), 1.55f, 0.5f, 0.5f, 9, 180)
            .Glow(0.6f).Paint(Deep, Violet).Arch(new(0, 0.16f, 0), 2.1f, 2.8f)
            .Put(Star(), new(0, 3.55f, -0.1f), 0, 1.3f).Put(Star(), new(-0.4f, 1.9f, -0.12f), 0, 0.6f)
            .Put(Star(), new(0.35f, 1.2f, -0.12f), 0, 0.45f)));

    /// <summary>A platform, to which the pillar, the frame and strings of light are added.</summary>
    public static ModelKit StarHarp { get; } = ModelKit.InSteps(6, 6, 3, static step => new Sculptor()
        .Paint(Slate, Stone).Post(default, 1.48f, 1.4f, 0.18f, 12).Paint(Violet, Lavender).Post(new(0, 0.18f, 0), 1.1f, 1.04f, 0.16f, 12)
        .When(step == 0, static s => s.Lumps(new(0, 0.4f, 0), 0.6f, 5, 0.2f, Granite, Chalk))
        .Facing(new(0, 0.34f, 0), 45, harp => harp.Paint(Amber, Gold)
            .When(step > 0, static s => s.Post(new(-0.7f, 0, 0), 0.17f, 0.12f, 2.9f).Block(new(-0.4f, 0, 0), new(1, 0.25f, 0.5f), 0.05f))
            .When(step > 1, static s => s.Beam(new(-0.3f, 0.1f, 0), new(1, 2.15f, 0), 0.24f, 0.13f)
                .Rope(0.12f, new(-0.7f, 2.85f, 0), new(-0.2f, 2.8f, 0), new(0.3f, 2.35f, 0), new(0.7f, 2.2f, 0), new(1, 2.2f, 0)))
            .When(step > 2, static s => s.Glow(1).Paint(Ice)
                .Times(5, static (t, i) =>
                    t.Rod(new(i * 0.25f - 0.4f, 0.1f + i * 0.36f, 0), new(i * 0.25f - 0.4f, 2.8f - i * 0.15f, 0), 0.02f))
                .Put(Star(), new(-0.7f, 3.25f, 0), 0, 1.2f))));

    public static ModelKit Orrery { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Slate, Stone).Post(default, 0.66f, 0.58f, 0.16f, 10)
        .Paint(Amber, Gold).Turned(new(0, 0.16f, 0), 8, (0, 0.34f), (0.2f, 0.1f), (1.1f, 0.06f))
        .Glow(1).Paint(Lamp).Ball(new(0, 1.45f, 0), 0.26f, 1))
        .With(Planet("Near", Teal, reach: 0.42f, speed: 50), Planet("Far", Poppy, reach: -0.66f, speed: 22)).AlwaysRunning();

    public static Sculptor Star() => new Sculptor().Glow(1).Paint(Gold, Lamp).Star(default, 0.36f, 0.17f, 5, 0.16f);

    public static Sculptor StandingStone(int seed) => new Sculptor()
        .Paint(Slate, Violet)
        .At(default, new(seed * 3, 0, 4 - seed * 3), static s => s.Block(new(0, -0.2f, 0), new(0.7f, 2, 0.5f), 0.08f, 0.7f));

    private static KitPart Planet(string name, Color color, float reach, float speed) => new(
        name, new(0, 0.9f + reach * 0.2f, 0),
        s => s.Paint(Gold).Rope(0.025f, default, new(reach, 0, 0), new(reach, 0.4f, 0)).Paint(color).Ball(new(reach, 0.48f, 0), 0.13f, 1),
        new(Spin: new(0, speed, 0)));

    private static Sculptor Crater(float radius) => new Sculptor()
        .Paint(Slate, Violet).Turned(default, 9, (0, radius + 0.1f), (0.18f, radius - 0.04f), (0.06f, radius - 0.18f), (0.06f, 0));
}
