namespace Pallmere.Content.Stages;

using static Palette;

public static class BellwetherTopModels
{
    public static ModelKit Cairn { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Times(5, static (s, i) => s.Paint(Slate, Stone)
            .Blob(new(i % 2 * 0.05f, 0.15f + i * 0.25f, 0), new(0.5f - i * 0.08f, 0.19f, 0.46f - i * 0.07f), 0.08f, i, 0))
        .Paint(Snow).Blob(new(0, 1.28f, 0), new(0.19f, 0.08f, 0.18f), 0.05f, 1, 0).Pennant(new(0, 1.2f, 0), 0.7f, Poppy));

    public static ModelKit Sledge { get; } = ModelKit.Of(2, 4, static () => new Sculptor().Deck(new(0, 0.35f, 0.1f), 0.8f, 1.4f)
        .Twice(static s => s.Paint(Brick, Poppy)
            .Rope(0.045f, new(0.36f, 0.04f, 0.9f), new(0.36f, 0.04f, -0.7f), new(0.36f, 0.25f, -0.98f), new(0.36f, 0.52f, -0.85f))
            .Block(new(0.36f, 0, 0.55f), new(0.06f, 0.3f, 0.08f)).Block(new(0.36f, 0, -0.35f), new(0.06f, 0.3f, 0.08f)))
        .Case(new(0, 0.35f, 0.45f), 0.52f).Sack(new(0, 0.35f, -0.2f), Wool));

    public static ModelKit Snowman { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Ice, Snow).Ball(new(0, 0.36f, 0), 0.45f, 1).Ball(new(0, 0.92f, 0), 0.32f, 1).Ball(new(0, 1.36f, 0), 0.24f, 1)
        .Paint(Poppy).Post(new(0, 1.13f, 0), 0.25f, 0.22f, 0.1f).Box(new(0.12f, 1, -0.29f), new(0.12f, 0.3f, 0.05f))
        .Paint(Carrot).Beam(new(0, 1.35f, -0.2f), new(0, 1.33f, -0.48f), 0.05f, 0, 5).Paint(Teal).Post(new(0, 1.52f, 0), 0.2f, 0.15f, 0.24f)
        .Twice(static s => s.Paint(Coal)
            .Ball(new(0.09f, 1.43f, -0.21f), 0.035f)
            .Paint(Bark).Rod(new(0.25f, 0.95f, 0), new(0.7f, 1.25f, 0), 0.025f)));

    public static ModelKit Tent { get; } =
        ModelKit.Of(6, 6, static () => Canvas(new Sculptor(), Amber, Corn).Keg(new(1.15f, 0, -1.15f), 0.9f));

    /// <summary>A bell tower. While its bell rings, the player gets more resources on the stage.</summary>
    public static ModelKit BellTower { get; } = ModelKit.Built(5, 5, static () => new Sculptor()
            .Paint(Slate, Stone).Block(default, new(2, 1, 2), 0.06f, 0.85f).Shelter(new(0, 1, 0), new(1.3f, 1.9f, 1.3f), Ice, Snow)
            .Paint(Bark).Rod(new(-0.7f, 2.55f, 0), new(0.7f, 2.55f, 0), 0.07f).Ladder(new(0, 0, -1.25f), new(0, 1.15f, -0.85f)))
        .With(new KitPart("Bell", new(0, 2.55f, 0), static s => s.Glow(0.2f)
            .Paint(Amber, Gold).Turned(new(0, -0.95f, 0), 10, (0, 0.5f), (0.2f, 0.34f), (0.7f, 0.26f), (0.92f, 0.05f))
            .Paint(Iron).Ball(new(0, -1, 0), 0.1f), new(Swing: new(24, 0, 0), Seconds: 1.3f)));

    /// <summary>
    /// A tent for lambs made from the ferry's sail. It is replaced by a fold, of which the wall and the frame are built first.
    /// </summary>
    public static ModelKit Fold { get; } = ModelKit.InSteps(10, 10, 3, static step => new Sculptor()
        .Paint(Wheat, Straw).Post(default, 2.1f, 2, 0.04f, 12)
        .When(step < 3, static s => s.At(new(0, 0, 0.2f), static t => Canvas(t, Poppy, Daisy)))
        .When(step > 0, static s => s.Around(default, 14, static (t, i) => t.When(i != 7, stone => stone
            .Paint(Slate, Stone).Block(new(0, 0, 2.2f), new(1.02f, 0.55f + i % 2 * 0.08f, 0.36f))
            .Paint(Snow).Block(new(0, 0.55f + i % 2 * 0.08f, 2.2f), new(1, 0.09f, 0.4f), top: 0.8f))))
        .When(step == 2, static s => BuildingSites.Scaffold(s, 1.5f, 1.4f, 2.2f))
        .When(step == 3,
            static s => s.Put(PenModels.SheepShed.Shape(BuildingSites.Steps), new(0, 0, 0.5f)).LampOnPost(new(-0.75f, 0, -2.2f), 1.3f)
            .Put(Yard.HayBale(), new(-1.1f, 0, -1.1f), 30, 0.6f).Bunting(new(-0.75f, 1.4f, -2.2f), new(1.4f, 1.5f, -0.5f))));

    private static Sculptor Canvas(Sculptor tent, Color stripe, Color light) => tent
        .Twice(s => s.Times(5, (t, i) => t.Paint(i % 2 == 0 ? stripe : light)
                .Sheet(new(1.25f, 0, i * 0.44f - 1), new(0, 1.7f, i * 0.44f - 1), new(0, 1.7f, i * 0.44f - 0.56f),
                    new(1.25f, 0, i * 0.44f - 0.56f)))
            .Paint(light).Sheet(new(1.25f, 0, -1), new(0, 1.7f, -1), new(0.55f, 0, -1.15f)))
        .Paint(Furrow).Sheet(new(-1.15f, 0, -0.8f), new(0, 1.6f, -0.8f), new(1.15f, 0, -0.8f))
        .Paint(Timber).Rod(new(0, 0, -1.05f), new(0, 1.95f, -1.05f), 0.045f).Rod(new(0, 1.72f, -1.2f), new(0, 1.72f, 1.35f), 0.045f);
}
