namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>
/// The models of the order boards. Each has a sheet for every slot, from "Note0" to "Note5", which is hidden while the slot has no order.
/// </summary>
public static class OrderBoardModels
{
    public static ModelKit OrderBoard { get; } = ModelKit.Of(5, 3, static () => Board(Brick, Tile)).With(Notes());

    /// <summary>The order board during the market challenge.</summary>
    public static ModelKit MarketOrderBoard { get; } = ModelKit.Of(5, 3, static () => Board(Teal, Shallows)
        .Bunting(new(-1.15f, 1.95f, -0.55f), new(1.15f, 1.95f, -0.55f)).Pennant(new(-1, 2.3f, 0), 0.75f, Poppy)
        .Paint(Gold).Star(new(0, 2.72f, 0), 0.32f, 0.15f, 5, 0.16f)).With(Notes());

    public static ModelKit RiftOrderBoard { get; } = ModelKit.Of(5, 3, static () => Board(Plum, Lavender)
        .Paint(Gold).Hoop(new(-0.35f, 2.65f, 0), 0.22f, 0.09f, 0.08f, 8).Box(new(0.2f, 2.65f, 0), new(0.7f, 0.09f, 0.08f))
        .Box(new(0.42f, 2.55f, 0), new(0.18f, 0.18f, 0.07f))).With(Notes());

    /// <summary>The mark on an order that can be delivered.</summary>
    public static Sculptor Tick() => new Sculptor().Glow(0.3f).Paint(Leaf)
        .Beam(new(-0.16f, 0, -0.06f), new(-0.03f, -0.16f, -0.06f), 0.055f, 0.055f)
        .Beam(new(-0.06f, -0.17f, -0.06f), new(0.2f, 0.18f, -0.06f), 0.055f, 0.055f);

    /// <summary>The hourglass that is shown until the next order arrives.</summary>
    public static Sculptor Hourglass() => new Sculptor().Glow(0.2f)
        .Paint(Corn, Daisy).Turned(new(0, -0.16f, -0.05f), 6, (0, 0.11f), (0.16f, 0.02f), (0.32f, 0.11f))
        .Paint(Bark).Box(new(0, -0.18f, -0.05f), new(0.28f, 0.05f, 0.24f)).Box(new(0, 0.18f, -0.05f), new(0.28f, 0.05f, 0.24f));

    internal static Sculptor Sheet(Sculptor note, Color paper) => note.Glow(0.15f).Paint(paper).Box(default, new(0.4f, 0.46f, 0.02f))
        .Paint(Granite).Times(3, static (t, line) => t.Box(new(0, 0.06f - line * 0.1f, -0.01f), new(0.26f, 0.03f, 0.01f)))
        .Paint(Poppy).Ball(new(0, 0.18f, -0.02f), 0.04f);

    private static Sculptor Board(Color roof, Color light) => new Sculptor()
        .Paint(Bark, Timber).Twice(static s => s.Block(new(0.92f, 0, 0), new(0.16f, 2.1f, 0.16f)))
        .Box(new(0, 0.66f, -0.05f), new(1.9f, 0.09f, 0.22f)).Boards(new(-0.85f, 0.7f, 0), new(0.85f, 0.7f, 0), 1.3f, Palette.Plank, Straw)
        .Gable(new(0, 2.02f, 0), 2.3f, 0.9f, 0.36f, roof, light, 2)
        .Case(new(0.6f, 0, -0.42f), 0.42f, 12)
        .Blooms(new(-0.9f, 0, -0.25f), 0.26f, Daisy);

    private static KitPart[] Notes() =>
    [
        .. Enumerable.Range(0, 6).Select(static i => new KitPart($"Note{i}", new(i % 3 * 0.54f - 0.54f, 1.62f - i / 3 * 0.55f, -0.07f),
            s => s.At(default, new(0, 0, i * 5 % 13 - 6), note => Sheet(note, i % 2 == 0 ? Daisy : Straw)))),
    ];
}
