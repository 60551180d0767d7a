namespace Pallmere.Content.People;

using static Palette;

/// <summary>The table on which packs are opened, and what lies on it.</summary>
public static class CardPackModels
{
    public const float TableHeight = 0.82f;

    public static ModelKit Table { get; } = ModelKit.Of(8, 5, static () => new Sculptor().Table(default, new(3.8f, 0.8f, 2.3f))
        .Paint(Teal).Block(new(0, 0.8f, 0), new(2.8f, 0.02f, 1.9f)).Paint(Gold).Block(new(0, 0.8f, 0), new(2.95f, 0.012f, 2.05f))
        .LampOnPost(new(1.62f, 0.8f, 0.85f), 0.25f).Put(DecorationModels.FlowerPot.Shape(0), new(-1.62f, 0.8f, 0.85f), 0, 0.5f)
        .Paint(Daisy).Post(new(1.65f, 0.8f, -0.6f), 0.1f, 0.15f, 0.18f).Paint(Bark).Post(new(1.65f, 0.98f, -0.6f), 0.12f, 0.12f, 0.005f));

    /// <summary>Its "Cover" turns about z to open.</summary>
    public static ModelKit Book { get; } = ModelKit.Of(2, 3, static () => new Sculptor()
            .Paint(Brick).Block(default, new(0.9f, 0.04f, 1.2f)).Rod(new(-0.45f, 0.11f, -0.6f), new(-0.45f, 0.11f, 0.6f), 0.12f, 6)
            .Paint(Straw, Daisy)
                .Block(new(0, 0.04f, 0), new(0.82f, 0.14f, 1.12f))
                .Paint(Teal)
                .Box(new(0.2f, 0.1f, -0.62f), new(0.1f, 0.01f, 0.2f)))
        .With(new KitPart("Cover", new(-0.45f, 0.2f, 0), static s => s.Paint(Brick).Box(new(0.45f, 0, 0), new(0.9f, 0.04f, 1.2f))
            .Paint(Gold).At(
                new(0.48f, 0.02f, 0), new(90, 0, 0), static t => t.Star(default, 0.22f, 0.1f).Hoop(default, 0.32f, 0.03f, 0.02f))));

    public static ModelKit TutorialPack { get; } = Pack(Leaf, nameof(TutorialPack));

    public static ModelKit DailyPack { get; } = Pack(Cornflower, nameof(DailyPack));

    public static ModelKit PremiumPack { get; } = Pack(Amber, nameof(PremiumPack));

    public static ModelKit FilmPack { get; } = Pack(Poppy, nameof(FilmPack));

    public static ModelKit FeaturedPack { get; } = Pack(Plum, nameof(FeaturedPack));

    /// <summary>Boards, as far as a camera above the table can see.</summary>
    internal static Sculptor Floor() => new Sculptor().Times(24, static (s, i) =>
        s.Paint(Color.Lerp(Bark, Furrow, i * 7 % 5 / 5f)).Block(new(i * 0.6f - 6.9f, -0.05f, 1), new(0.58f, 0.05f, 8)))
        .Paint(Coal).Block(new(0, -0.08f, 1), new(14.4f, 0.05f, 8));

    /// <summary>A glow around the book.</summary>
    internal static Sculptor DropTarget() => new Sculptor().Paint(Lamp).Glow(0.8f).Block(default, new(1.25f, 0.012f, 1.45f));

    /// <summary>Face down.</summary>
    internal static Sculptor Card() => new Sculptor().Paint(Daisy).Box(default, new(1.15f, 0.02f, 1.55f))
        .Paint(Teal).Box(new(0, 0.008f, 0), new(1, 0.02f, 1.4f))
        .Paint(Gold).At(new(0, 0.02f, 0), new(90, 0, 0), static s => s.Star(default, 0.32f, 0.14f));

    /// <summary>Stands upright. Its "Strip" is torn off to open it.</summary>
    private static ModelKit Pack(Color color, string name) => ModelKit.Of(2, 1, () => new Sculptor()
            .Paint(color, Color.Lerp(color, Daisy, 0.3f))
                .Block(new(0, 0.08f, 0), new(0.7f, 0.86f, 0.14f), 0.04f)
                .At(new(0, 0.05f, 0), Crimp)
            .Paint(Daisy).Disc(new(0, 0.52f, 0), 0.24f, 0.16f, 12).Paint(Gold).Star(new(0, 0.52f, -0.085f), 0.19f, 0.09f), name)
        .With(new KitPart("Strip", new(0, 0.98f, 0), Crimp));

    private static void Crimp(Sculptor pack) =>
        pack.Paint(Gold).Times(7, static (s, i) => s.Disc(new(i * 0.1f - 0.3f, 0, 0), 0.072f, 0.04f, 6));
}
