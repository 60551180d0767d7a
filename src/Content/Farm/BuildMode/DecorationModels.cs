namespace Pallmere.Content.Farm;

using static Palette;

public static class DecorationModels
{
    public static ModelKit FlowerPot { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Brick, Tile).Turned(default, 10, (0, 0.25f), (0.42f, 0.35f), (0.42f, 0.41f), (0.55f, 0.41f))
        .Sway(0.05f).Blooms(new(0, 0.5f, 0), 0.42f, Poppy).Blooms(new(0.05f, 0.78f, 0.05f), 0.26f, Blossom));

    public static ModelKit Flowerbed { get; } = ModelKit.Of(4, 2, static () => new Sculptor()
        .Paint(Timber, Palette.Plank).Block(default, new(1.9f, 0.22f, 0.9f))
        .Paint(Furrow).Block(default, new(1.74f, 0.24f, 0.74f))
        .Sway(0.08f)
        .Times(8, static (s, i) => s.Blooms(new(i / 2 * 0.44f - 0.66f, 0.2f, i % 2 * 0.36f - 0.18f), 0.24f + i % 2 * 0.07f,
            (i % 3) switch { 0 => Corn, 1 => Poppy, _ => Daisy })));

    public static ModelKit RoundFlowerbed { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Paint(Granite, Chalk).Post(default, 0.98f, 0.95f, 0.22f, 12).Post(default, 0.45f, 0.42f, 0.6f).Sway(0.05f)
        .Around(new(0, 0.2f, 0), 8, static (s, i) => s.Blooms(new(0, 0, 0.68f), 0.26f, i % 2 == 0 ? Lavender : Daisy))
        .Blooms(new(0, 0.55f, 0), 0.42f, Cornflower));

    public static ModelKit Scarecrow { get; } = ModelKit.Of(2, 2, Yard.Scarecrow);

    public static ModelKit Bench { get; } = ModelKit.Of(3, 2, Yard.Bench);

    public static ModelKit LampPost { get; } = ModelKit.Of(1, 1, Yard.LampPost);

    public static ModelKit Beehive { get; } = ModelKit.Of(2, 2, Buildings.Beehive);

    public static ModelKit BirdBath { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Stone, Chalk).Turned(default, 10, (0, 0.32f), (0.1f, 0.3f), (0.2f, 0.1f), (0.6f, 0.12f), (0.78f, 0.48f), (0.85f, 0.5f))
        .Paint(Shallows).Post(new(0, 0.85f, 0), 0.42f, 0.42f, 0.01f, 10)
        .Facing(new(0.3f, 0.86f, 0.2f), 70, static s => Bird(s, Cornflower, Carrot)));

    public static ModelKit RoseArch { get; } = ModelKit.Of(4, 2, static () => new Sculptor()
        .Paint(Daisy).Hoop(new(0, 1.5f, 0), 0.9f, 0.1f, 0.5f, 6, 180).Twice(static s => s.Paint(Daisy)
            .Block(new(0.85f, 0, -0.2f), new(0.1f, 1.5f, 0.1f)).Block(new(0.85f, 0, 0.2f), new(0.1f, 1.5f, 0.1f))
            .Times(4, static (t, i) => t.Box(new(0.85f, 0.3f + i * 0.33f, 0), new(0.05f, 0.05f, 0.4f)))
            .Blooms(new(0.8f, 0, -0.1f), 0.3f, Poppy).Blooms(new(0.88f, 1.15f, -0.1f), 0.24f, Blossom)
            .Blooms(new(0.72f, 1.8f, -0.05f), 0.3f, Poppy).Blooms(new(0.27f, 2.2f, -0.05f), 0.3f, Blossom)));

    public static ModelKit GoldenHen { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Stone, Chalk).Block(default, new(1.35f, 0.2f, 1.35f), 0.04f).Block(new(0, 0.2f, 0), new(0.95f, 0.6f, 0.95f), 0.04f)
        .Paint(Gold).Star(new(0, 0.5f, -0.49f), 0.2f, 0.09f, 5, 0.1f)
        .Put(Statue(Animals.Chicken()).Recolor(static (color, _) => Color.Lerp(Rust, Gold, color.G + 0.3f)), new(0, 0.8f, 0), 160, 2.2f));

    private static void Bird(Sculptor bird, Color back, Color breast) => bird
        .Paint(breast, back).Blob(new(0, 0.1f, 0), new(0.1f, 0.1f, 0.14f), 0, 1, 0).Paint(back).Ball(new(0, 0.22f, -0.09f), 0.075f)
        .Beam(new(0, 0.12f, 0.08f), new(0, 0.22f, 0.28f), 0.05f, 0.02f, 3)
        .Paint(Corn).Beam(new(0, 0.22f, -0.14f), new(0, 0.21f, -0.23f), 0.025f, 0, 3);

    private static Sculptor Statue(Figure figure)
    {
        var statue = new Sculptor();
        var joints = new Dictionary<string, Vector3>();
        foreach (var part in figure.Parts)
            statue.Put(part.Shape, joints[part.Name] = part.Joint + (part.Parent == null ? default : joints[part.Parent]));
        return statue;
    }
}
