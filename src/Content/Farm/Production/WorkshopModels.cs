namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>
/// The models of the workshops. What is produced there is visible on the two sides that the camera sees, which are the front and the left.
/// </summary>
public static class WorkshopModels
{
    private static readonly Color[] Dyes = [Poppy, Corn, Teal, Lavender, Cornflower];

    public static ModelKit FeedMill { get; } = ModelKit.Built(8, 8, ShapeFeedMill).With(
        new("Millstone", new(-1.05f, 0.5f, -1.05f), static s => s
            .Paint(Stone, Cream).Disc(new(0, 0.38f, 0.27f), 0.38f, 0.2f).Disc(new(0, 0.38f, -0.27f), 0.38f, 0.2f)
            .Paint(Timber).Rod(new(0, 0.38f, -0.55f), new(0, 0.38f, 0.55f), 0.06f).Post(default, 0.08f, 0.08f, 0.85f, 6),
            new(Spin: new(0, 110, 0))),
        new("Fan", new(0.55f, 3.45f, 0.35f), static s => s.Times(8, static (t, i) => t.At(default, new(0, 0, i * 45), blade => blade
                .Paint(i % 2 == 0 ? Daisy : Poppy).Sheet(default, new(-0.17f, 0.62f, 0.05f), new(0.17f, 0.62f, -0.05f))))
            .Paint(Iron).Disc(default, 0.09f, 0.2f, 6), new(Spin: new(0, 0, -160))));

    /// <summary>The sawmill, which is a ruin at the beginning of the game.</summary>
    public static ModelKit Sawmill { get; } =
        ModelKit.InSteps(10, 8, BuildingSites.Steps, ShapeSawmill)
            .With(Saw(new(0.1f, 0.8f, -1.2f), 0.72f), SawLog(new(-1.25f, 0.98f, -1.2f)));

    public static ModelKit SawmillSmall { get; } = ModelKit.Built(6, 6, static () => SawBench(new Sculptor(), new(0, 0, -0.85f), 2.7f)
            .Shelter(new(0, 0, 0.55f), new(2.2f, 1.6f, 1.3f), Pine, Fern)
            .Logs(new(0, 0, 0.7f), 1.8f)
            .Lumber(new(0.9f, 0.75f, -0.85f), 0.8f, 2))
        .With(Saw(new(0.1f, 0.75f, -0.85f), 0.5f), SawLog(new(-0.75f, 0.95f, -0.85f), 0.9f));

    public static ModelKit Bakery { get; } = ModelKit.Built(9, 8, ShapeBakery)
        .With(new KitPart("Peel", new(-1.45f, 0.72f, -1.05f), static s => s
        .Paint(Palette.Plank).Box(default, new(0.4f, 0.04f, 0.45f)).Rod(default, new(0, 0, -0.75f), 0.03f).Loaf(new(0, 0.1f, 0), 0.2f),
        new(Slide: new(0, 0, 0.18f), Seconds: 2))).Smoking(new(-1.45f, 2.9f, 0.45f));

    public static ModelKit Dairy { get; } = ModelKit.Built(9, 8, ShapeDairy)
        .With(new KitPart("Plunger", new(-1.6f, 0.9f, -1.35f), static s => s
        .Paint(Palette.Plank).Post(new(0, -0.3f, 0), 0.04f, 0.04f, 0.95f, 5).Box(new(0, 0.65f, 0), new(0.4f, 0.07f, 0.07f)),
        new(Slide: new(0, 0.18f, 0), Seconds: 0.7f)));

    public static ModelKit Mason { get; } = ModelKit.Built(9, 8, ShapeMason)
        .With(new KitPart("Hammer", new(1.75f, 1.05f, -1.3f), static s => s
        .Paint(Timber).Box(new(-0.4f, 0, 0), new(1.3f, 0.11f, 0.11f)).Paint(Iron, Slate).Box(new(-1, 0, 0), new(0.3f, 0.42f, 0.3f), 0.03f),
        new(Swing: new(0, 0, 13), Seconds: 0.8f))).Smoking(new(-1.15f, 3.2f, 0.3f));

    public static ModelKit Loom { get; } = ModelKit.Built(8, 8, ShapeLoom).With(
        new("Wheel", new(1.35f, 0.85f, -1.35f), static s => s.Wheel(default, 0.48f, Brick), new(Spin: new(0, 0, -200))),
        new("Shuttle", new(-0.8f, 1.02f, -1.33f), static s => s.Paint(Amber).Blob(default, new(0.22f, 0.06f, 0.06f), 0, 1, 0),
            new(Slide: new(0.5f, 0, 0), Seconds: 0.9f)));

    public static ModelKit GlassBlower { get; } = ModelKit.Built(9, 8, ShapeGlassworks)
        .With(new KitPart("Pipe", new(-1.05f, 0.8f, -1.25f), static s => s
        .Paint(Iron).Rod(default, new(0, 0, -0.6f), 0.03f)
        .Glow(1)
        .Paint(Carrot, Lamp).Blob(new(0.02f, 0, 0.1f), new(0.2f, 0.16f, 0.24f), 0, 1),
        new(Spin: new(0, 0, 220), Slide: new(0, 0, 0.1f), Seconds: 2.4f))).Smoking(new(-1.05f, 3.7f, 0.2f));

    public static ModelKit CampStove { get; } = ModelKit.Built(4, 4, static () => new Sculptor()
            .Around(default, 9, static (s, i) => s.Paint(Granite, Stone).Blob(new(0, 0.1f, 0.58f), new(0.22f, 0.2f, 0.17f), 0.1f, i, 0))
            .Around(default, 3, static (s, _) => s.Paint(Bark, Timber).Rod(new(0, 0, 0.88f), new(0, 1.9f, -0.12f), 0.05f)
                .Rod(new(-0.35f, 0.08f, 0.1f), new(0.35f, 0.12f, 0.15f), 0.07f, 5)
                .Glow(1).Paint(Tomato, Corn).Post(new(0.1f, 0.1f, 0.15f), 0.2f, 0, 0.5f, 4).Glow(0)))
        .With(new KitPart("Pot", new(0, 1.65f, 0), static s => s.Paint(Iron).Rod(default, new(0, -0.45f, 0), 0.02f)
            .Hoop(new(0, -0.72f, 0), 0.33f, 0.03f, 0.03f, 5, 180)
            .Paint(Coal, Slate).Turned(new(0, -1.15f, 0), 10, (0, 0.2f), (0.18f, 0.38f), (0.38f, 0.31f), (0.44f, 0.36f))
            .Paint(Carrot).Post(new(0, -0.71f, 0), 0.29f, 0.29f, 0.01f, 10), new(Swing: new(0, 0, 5), Seconds: 1.6f)))
        .Smoking(new(0, 1.1f, 0));

    /// <summary>A tower with a hoist above four bins, one for each resource that it brings up.</summary>
    public static ModelKit ResourceFactory { get; } = ModelKit.Built(8, 8, ShapeFactory).With(
        new("Wheel", new(-0.95f, 3.15f, 0.6f), static s => s.Wheel(default, 0.6f, Poppy, 0.14f), new(Swing: new(0, 0, 120), Seconds: 4)),
        new("Bucket", new(-0.95f, 1.1f, 0.6f), static s => s.Keg(default, 0.85f).Lumps(new(0, 0.5f, 0), 0.12f, 3, 0.13f, Granite, Stone),
            new(Slide: new(0, 0.5f, 0), Seconds: 4)));

    public static ModelKit WaterWell { get; } = ModelKit.Built(4, 4, Buildings.Well)
        .With(new KitPart("Crank", new(-0.82f, 1.45f, 0), static s => s
        .Paint(Iron).Rope(0.03f, default, new(0, -0.28f, 0), new(-0.16f, -0.28f, 0)), new(Spin: new(140, 0, 0))));

    /// <summary>A house with the shape of a teapot.</summary>
    public static ModelKit TeaKitchen { get; } = ModelKit.Built(8, 7, ShapeTeaKitchen)
        .With(new KitPart("Lid", new(0, 2.3f, 0.3f), static s => s
        .Paint(Brick, Tile).Turned(default, 12, (0, 0.92f), (0.1f, 0.92f), (0.42f, 0.5f), (0.55f, 0.1f))
        .Paint(Gold).Ball(new(0, 0.68f, 0), 0.18f, 1),
        new(Swing: new(0, 0, 4), Slide: new(0, 0.03f, 0), Seconds: 0.35f))).Smoking(new(-1.85f, 2.2f, 0.3f));

    private static Sculptor ShapeFeedMill() => new Sculptor()
        .House(new(0.55f, 0, 0.6f), new(2.3f, 1.75f, 2.1f), Cream, Amber, Straw)
        .Door(new(0.85f, 0.2f, -0.47f), 0.7f, 1.2f, Fern).Pane(new(-0.62f, 2.05f, 0.6f), 0.36f, 0.36f, 90)
        .Paint(Timber).Rod(new(0.55f, 2.7f, 0.55f), new(0.55f, 3.5f, 0.5f), 0.06f)
        .Paint(Granite, Stone).Turned(new(-1.05f, 0, -1.05f), 12, (0, 0.72f), (0.35f, 0.72f), (0.5f, 0.85f))
        .Paint(Wheat).Post(new(-1.05f, 0.5f, -1.05f), 0.74f, 0.6f, 0.04f, 12)
        .Paint(Timber).Around(new(-1.3f, 0, 0.5f), 4, static (s, _) => s.Block(new(0.35f, 0, 0.35f), new(0.1f, 1.7f, 0.1f)))
        .Paint(Brick, Tile).Turned(new(-1.3f, 1.1f, 0.5f), 4, (0, 0.2f), (0.6f, 0.75f), (0.85f, 0.75f))
        .Paint(Wheat, Corn).Post(new(-1.3f, 1.95f, 0.5f), 0.5f, 0, 0.32f, 7)
        .Paint(Palette.Plank).Plank(new(-1.3f, 1.2f, 0.4f), new(-1.2f, 0.95f, -0.35f), 0.25f, 0.07f, VectorMaths.Up)
        .Sack(new(0.2f, 0, -1.5f), Corn).Sack(new(1.65f, 0, -0.95f), Wheat).Sack(new(1.45f, 0, -1.5f), Sprout);

    private static Sculptor ShapeSawmill(int step)
    {
        var mill = new Sculptor().Paint(Palette.Path, Straw).Block(new(0, 0, -0.1f), new(4.6f, 0.04f, 3.5f), top: 0.95f)
            .Shelter(new(-0.75f, 0, 0.7f), new(2.7f, 1.75f, 1.9f), Pine, Fern)
            .Facing(new(1.45f, 0, 0.55f), 90, static s => s.House(default, new(2.2f, 2.1f, 1.5f), Sand, Pine, Fern, 0.65f))
            .Door(new(1.45f, 0.2f, -0.57f), 0.62f, 1.25f, Brick).Pane(new(1.45f, 2.35f, -0.56f), 0.3f, 0.3f)
            .Boards(new(-2.1f, 0, 1.65f), new(0.6f, 0, 1.65f), 1.7f, Timber, Palette.Plank, 1, 0.45f);
        if (step == 0)
        {
            return mill.CutAbove(2.25f, 1.2f).Tear(new(-1.6f, 2, 0), 1.4f).Weathered(0.5f)
                .Paint(Rust).At(new(0.1f, 0.35f, -1.3f), new(35, 0, 0), static s => s.Star(default, 0.65f, 0.54f, 14))
                .Paint(Bark).Plank(new(-2, 0.05f, -1.3f), new(-0.9f, 1.2f, -0.2f), 0.25f, 0.07f, VectorMaths.Up)
                .Trunk(new(-1, 0.2f, 0.6f), 1.8f, 0.2f)
                .Lumps(new(-1.5f, 0, -1.1f), 0.6f, 4, 0.36f, Moss, Grass).Lumps(new(1.7f, 0, -1.1f), 0.5f, 4, 0.4f, Moss, Leaf);
        }

        SawBench(mill, new(-0.35f, 0, -1.2f), 3.6f);
        if (step < BuildingSites.Steps)
        {
            return BuildingSites.Scaffold(
                mill.Tear(new(-2, 2.4f, 0.3f), 3.1f - step * 0.9f).Weathered(0.45f - step * 0.2f), 2.38f, 1.88f, 2.3f);
        }

        return mill.Logs(new(-0.9f, 0, 0.8f), 2.2f).Lumber(new(1.95f, 0, -1.3f), 1.1f, 5, 90).Lumber(new(1, 0.75f, -1.2f), 0.8f, 2)
            .Paint(Straw).Post(new(0.1f, 0, -1.6f), 0.35f, 0, 0.28f, 7);
    }

    private static Sculptor SawBench(Sculptor mill, Vector3 foot, float length) => mill.Table(foot, new(length, 0.75f, 0.7f));

    private static KitPart Saw(Vector3 joint, float radius) => new("Saw", joint, s => s
        .Paint(Ice, Snow).Star(default, radius, radius * 0.82f, 14).Paint(Poppy).Disc(default, radius * 0.25f, 0.1f, 6),
            new(Spin: new(0, 0, -420)));

    private static KitPart SawLog(Vector3 joint, float length = 1.5f) =>
        new("Log", joint, s => s.Trunk(default, length, 0.24f), new(Slide: new(0.2f, 0, 0), Seconds: 3));

    private static Sculptor ShapeBakery() => new Sculptor()
        .House(new(0.7f, 0, 0.5f), new(2.5f, 2.05f, 2.3f), Blossom, Brick, Tile)
        .Door(new(1.4f, 0.2f, -0.67f), 0.6f, 1.25f, Teal)
        .Pane(new(0.2f, 1.15f, -0.66f), 0.95f, 0.65f)
        .Pane(new(-0.56f, 2.4f, 0.5f), 0.36f, 0.4f, 90)
        .Awning(new(0.7f, 1.85f, -0.7f), 2.5f, 0.7f, Poppy).Table(new(0.2f, 0, -1.35f), new(1.3f, 0.62f, 0.55f))
        .Times(3, static (s, i) => s.Facing(new(-0.2f + i * 0.4f, 0.71f, -1.35f), 70, static t => t.Loaf(default, 0.26f)))
        .Loaf(new(0.7f, 3.6f, 0.5f), 0.85f, 1)
        .Paint(Granite, Stone).Block(new(-1.4f, 0, 0), new(1.55f, 0.6f, 1.8f))
        .Paint(Brick, Tile).Turned(new(-1.4f, 0.6f, 0), 10, (0, 0.78f), (0.45f, 0.76f), (0.85f, 0.5f), (1.05f, 0))
        .FireMouth(new(-1.45f, 0.6f, -0.68f), 0.55f, 0.5f).Chimney(new(-1.45f, 1.1f, 0.45f), 1.55f).Sack(new(1.95f, 0, -1.35f), Daisy);

    private static Sculptor ShapeDairy() => new Sculptor()
        .House(new(0.6f, 0, 0.55f), new(2.7f, 1.85f, 2.2f), Daisy, Denim, Cornflower)
        .Door(new(0.1f, 0.2f, -0.57f), 0.7f, 1.25f, Denim).Window(new(1.25f, 1.15f, -0.57f), 0.55f, 0.55f, Cream, Cornflower)
        .Put(MilkCan(), new(-1.45f, 0, 0.5f), 0, 4).Paint(Cornflower).Post(new(-1.45f, 0.7f, 0.5f), 0.74f, 0.74f, 0.5f)
        .Put(MilkCan(), new(-0.7f, 0, -1.1f), 0, 1.1f).Put(MilkCan(), new(-0.45f, 0, -1.55f), 0, 1.1f)
        .Paint(Timber, Palette.Plank).Post(new(-1.6f, 0, -1.35f), 0.36f, 0.24f, 0.95f)
        .Paint(Iron).Post(new(-1.6f, 0.55f, -1.35f), 0.31f, 0.3f, 0.07f)
        .Table(new(1.3f, 0, -1.35f), new(1.4f, 0.55f, 0.65f)).Paint(Amber, Corn)
        .Post(new(0.95f, 0.55f, -1.35f), 0.3f, 0.3f, 0.2f, 10).Post(new(0.98f, 0.76f, -1.35f), 0.24f, 0.24f, 0.18f, 10)
        .Post(new(1.62f, 0.55f, -1.35f), 0.32f, 0.32f, 0.22f, 3);

    private static Sculptor MilkCan() =>
        new Sculptor().Paint(Ice, Snow).Turned(default, 8, (0, 0.18f), (0.4f, 0.18f), (0.52f, 0.1f), (0.6f, 0.1f))
        .Paint(Denim).Turned(new(0, 0.6f, 0), 8, (0, 0.135f), (0.04f, 0.135f), (0.08f, 0.03f))
        .Twice(static s => s.Rope(0.012f, new(0.11f, 0.54f, 0), new(0.19f, 0.52f, 0), new(0.175f, 0.4f, 0)));

    private static Sculptor ShapeMason() => new Sculptor()
        .House(new(0.9f, 0, 0.75f), new(2.1f, 1.7f, 1.8f), Stone, Slate, Stone).Door(new(0.5f, 0.2f, -0.17f), 0.62f, 1.15f, Rust)
        .Pane(new(1.4f, 1.1f, -0.16f), 0.4f, 0.4f)
        .Paint(Brick, Tile).Turned(new(-1.15f, 0, 0.3f), 10, (0, 1), (0.9f, 1.05f), (1.6f, 0.8f), (2.2f, 0.36f), (3, 0.3f))
        .Paint(Iron).Post(new(-1.15f, 0.95f, 0.3f), 1.06f, 1.03f, 0.09f, 10)
        .Paint(Stone).Post(new(-1.15f, 3, 0.3f), 0.38f, 0.38f, 0.14f, 10)
        .FireMouth(new(-1.15f, 0, -0.65f), 0.6f, 0.7f)
        .BrickStack(new(-1.7f, 0, -1.45f), Brick, Tile)
        .BrickStack(new(-0.55f, 0, -1.55f), Tile, Amber)
        .Paint(Stone, Chalk).Block(new(0.75f, 0, -1.3f), new(0.7f, 0.6f, 0.65f), 0.06f)
        .Paint(Bark, Timber).Block(new(1.75f, 0, -1.3f), new(0.2f, 1.15f, 0.3f));

    private static Sculptor ShapeLoom() => new Sculptor()
        .House(new(0.15f, 0, 0.65f), new(3, 1.9f, 2), Cream, Plum, Lavender).Door(new(0.55f, 0.2f, -0.37f), 0.65f, 1.25f, Plum)
        .Pane(new(-1.36f, 1.15f, 0.65f), 0.7f, 0.6f, 90).Pane(new(-1.36f, 2.2f, 0.65f), 0.3f, 0.3f, 90)
        .At(new(-0.8f, 0, -1.2f), static loom => loom.Paint(Bark, Timber)
            .Twice(static s => s.Block(new(0.72f, 0, 0.3f), new(0.11f, 1.75f, 0.11f)).Block(new(0.72f, 0, -0.5f), new(0.11f, 0.7f, 0.11f)))
            .Rod(new(-0.85f, 1.65f, 0.3f), new(0.85f, 1.65f, 0.3f), 0.08f, 6)
            .Rod(new(-0.85f, 0.62f, -0.5f), new(0.85f, 0.62f, -0.5f), 0.09f, 6)
            .Times(5, static (s, i) => s.At(new(i * 0.25f - 0.62f, 0, 0), strip => strip.Paint(Dyes[i])
                .Sheet(new(0, 0.7f, -0.56f), new(0, 1.15f, -0.05f), new(0.25f, 1.15f, -0.05f), new(0.25f, 0.7f, -0.56f))
                .Sheet(new(0, 0.2f, -0.62f), new(0, 0.7f, -0.6f), new(0.25f, 0.7f, -0.6f), new(0.25f, 0.2f, -0.62f))
                .Paint(Wool).Sheet(
                    new(0.07f, 1.15f, -0.05f), new(0.07f, 1.65f, 0.24f), new(0.18f, 1.65f, 0.24f), new(0.18f, 1.15f, -0.05f)))))
        .Paint(Timber).Block(new(1.35f, 0, -1.25f), new(0.1f, 0.9f, 0.08f)).Block(new(1.35f, 0, -1.35f), new(0.8f, 0.2f, 0.35f))
        .Times(3, static (s, i) => s.Paint(Dyes[i]).Ball(new(0.25f + i * 0.26f, 0.15f, -1.7f + i % 2 * 0.22f), 0.17f, 1))
        .Paint(Poppy, Blossom).Ball(new(0.15f, 3.35f, 0.65f), 0.42f, 1)
        .Paint(Straw).Twice(static s => s.Rod(new(-0.45f, 3.1f, 0.55f), new(0.75f, 3.85f, 0.55f), 0.03f));

    private static Sculptor ShapeGlassworks() => new Sculptor()
        .House(new(0.95f, 0, 0.6f), new(2, 1.8f, 2.1f), Sand, Teal, Shallows).Door(new(0.55f, 0.2f, -0.47f), 0.6f, 1.2f, Plum)
        .Glow(0.6f).Times(
            4, static (s, i) => s.Paint(Dyes[i]).Box(new(1.28f + i % 2 * 0.3f, 1 + i / 2 * 0.3f, -0.46f), new(0.26f, 0.26f, 0.06f))).Glow(0)
        .Paint(Granite, Stone).Turned(new(-1.05f, 0, 0.2f), 12, (0, 1.15f), (1.3f, 1.05f))
        .Glow(0.25f)
        .Paint(Deep, Shallows).Turned(new(-1.05f, 1.3f, 0.2f), 12, (0, 0.9f), (0.7f, 0.92f), (1.2f, 0.6f), (1.5f, 0.28f), (2.15f, 0.24f))
        .Paint(Ice).Post(new(-1.05f, 3.45f, 0.2f), 0.33f, 0.33f, 0.15f, 12).Glow(0).FireMouth(new(-1.05f, 0.4f, -0.85f), 0.62f, 0.7f)
        .Paint(Iron).Block(new(-1.05f, 0, -1.6f), new(0.07f, 0.77f, 0.07f)).Table(new(1.2f, 0, -1.35f), new(1.6f, 0.55f, 0.55f))
        .Glow(0.45f).Times(4, static (s, i) => s.Paint(Dyes[(i + 2) % 5])
            .Turned(new(0.62f + i * 0.38f, 0.55f, -1.35f), 6, (0, 0.1f), (0.16f, 0.17f), (0.3f + i % 2 * 0.1f, 0.05f),
                (0.5f + i % 2 * 0.1f, 0.06f)))
        .Glow(0);

    private static Sculptor ShapeFactory() => new Sculptor()
        .House(new(0.9f, 0, 0.75f), new(1.6f, 1.6f, 1.8f), Tile, Slate, Stone).Door(new(0.9f, 0.2f, -0.17f), 0.62f, 1.1f, Denim)
        .Around(new(-0.95f, 0, 0.6f), 4, static (s, _) => s.Paint(Bark, Timber).Rod(new(0.75f, 0, 0.75f), new(0.3f, 3.15f, 0.3f), 0.09f)
            .Paint(Palette.Plank)
            .Rope(0.05f, new(0.72f, 0.2f, 0.72f), new(-0.56f, 1.35f, 0.56f), new(0.56f, 1.35f, 0.56f), new(-0.4f, 2.45f, 0.4f),
                new(0.4f, 2.45f, 0.4f)))
        .Paint(Coal).Post(new(-0.95f, 0, 0.6f), 0.62f, 0.62f, 0.05f).Paint(Straw).Rod(new(-0.95f, 1, 0.6f), new(-0.95f, 3, 0.6f), 0.02f)
        .Paint(Timber, Palette.Plank).Block(new(1.42f, 0, -1.35f), new(0.75f, 0.35f, 0.85f), top: 1.12f)
        .Lumps(new(1.42f, 0.35f, -1.35f), 0.28f, 5, 0.22f, Granite, Stone)
        .Paint(Timber, Palette.Plank).Block(new(-0.9f, 0, -1.1f), new(1.7f, 0.2f, 1.6f))
        .Paint(Soil).Block(new(-0.9f, 0, -1.1f), new(1.5f, 0.23f, 1.4f));

    private static Sculptor ShapeTeaKitchen() => new Sculptor()
        .Paint(Granite, Stone).Post(new(0, 0, 0.3f), 1.25f, 1.2f, 0.2f, 12)
        .Paint(Shallows, Daisy).Turned(new(0, 0.2f, 0.3f), 12, (0, 1), (0.5f, 1.28f), (1.2f, 1.3f), (1.8f, 1.02f), (2.1f, 0.75f))
        .Paint(Teal).Post(new(0, 1.62f, 0.3f), 1.22f, 1.14f, 0.17f, 12)
        .Paint(Shallows, Daisy).Beam(new(-1.05f, 0.9f, 0.3f), new(-1.6f, 1.35f, 0.3f), 0.36f, 0.22f, 8)
        .Beam(new(-1.56f, 1.25f, 0.3f), new(-1.82f, 2.1f, 0.3f), 0.23f, 0.13f, 8)
        .Paint(Teal).Hoop(new(1.35f, 1.3f, 0.3f), 0.62f, 0.17f, 0.22f)
        .Paint(Cream).Arch(new(0, 0.1f, -0.85f), 0.88f, 1.38f, 0.4f).Paint(Brick, Poppy).Arch(new(0, 0.1f, -0.87f), 0.68f, 1.27f, 0.4f)
        .Paint(Gold).Ball(new(0.2f, 0.7f, -1.08f), 0.05f)
        .Pane(new(-0.87f, 1.1f, -0.6f), 0.36f, 0.42f, 45)
        .Pane(new(0.87f, 1.1f, -0.6f), 0.36f, 0.42f, -45)
        .Paint(Timber).Post(new(-1.35f, 0, -1.15f), 0.12f, 0.05f, 0.55f, 5)
        .Paint(Daisy).Post(new(-1.35f, 0.55f, -1.15f), 0.42f, 0.42f, 0.05f, 10)
        .Paint(Poppy).Post(new(-1.5f, 0.6f, -1.15f), 0.06f, 0.11f, 0.13f, 6).Post(new(-1.2f, 0.6f, -1.2f), 0.06f, 0.11f, 0.13f, 6)
        .Blooms(new(1.2f, 0, -1.05f), 0.35f, Blossom);
}
