namespace Pallmere.Content.People;

/// <summary>The tools as a hand holds them. The hand is at the origin, the handle runs along y, and the edge faces z.</summary>
public static class HandTools
{
    /// <summary>
    /// The tools by their keys. Each has a child at its working end from which effects come. <see cref="TipOf"/> returns its name.
    /// </summary>
    public static IReadOnlyDictionary<Key, Template> All { get; } = new Dictionary<Key, Template>
    {
        [Key.Axe] = Tool(Key.Axe, Axe, new Vector3(0, 0.47f, 0.22f)),
        [Key.Pickaxe] = Tool(Key.Pickaxe, Pickaxe, new Vector3(0, 0.46f, 0.3f)),
        [Key.Scythe] = Tool(Key.Scythe, Scythe, new Vector3(0, 0.5f, 0.2f)),
        [Key.Shovel] = Tool(Key.Shovel, Shovel, new Vector3(0, 0.72f, 0)),
        [Key.Hammer] = Tool(Key.Hammer, Hammer, new Vector3(0, 0.3f, 0.12f)),
        [Key.Basket] = Tool(Key.Basket, Basket, default),
    };

    public static string TipOf(Key tool) => $"{tool} tip";

    public static Sculptor Axe() =>
        new Sculptor().At(new(0, -0.15f, 0), new(0, -90, 0), s => Handle(s, 0, 0.72f).Paint(Palette.Slate, Palette.Stone).Skin(
    [
        [new(-0.07f, 0.55f, -0.035f), new(-0.07f, 0.55f, 0.035f), new(0.06f, 0.54f, 0.03f), new(0.22f, 0.48f, 0),
            new(0.06f, 0.54f, -0.03f)],
        [new(-0.07f, 0.69f, -0.035f), new(-0.07f, 0.69f, 0.035f), new(0.06f, 0.7f, 0.03f), new(0.22f, 0.76f, 0), new(0.06f, 0.7f, -0.03f)],
    ]));

    public static Sculptor Pickaxe() => Handle(new Sculptor(), -0.15f, 0.6f).Paint(Palette.Iron, Palette.Stone)
        .Beam(new(0, 0.54f, -0.1f), new(0, 0.54f, 0.1f), 0.045f, 0.045f, 5)
        .Beam(new(0, 0.54f, 0.09f), new(0, 0.46f, 0.32f), 0.045f, 0.005f, 5)
        .Beam(new(0, 0.54f, -0.09f), new(0, 0.48f, -0.26f), 0.045f, 0.01f, 5);

    public static Sculptor Scythe() => Handle(new Sculptor(), -0.15f, 0.56f).Paint(Palette.Stone, Palette.Daisy)
        .Plank(new(0, 0.54f, -0.03f), new(0, 0.55f, 0.18f), 0.11f, 0.016f, VectorMaths.Right)
        .Plank(new(0, 0.555f, 0.16f), new(0, 0.48f, 0.34f), 0.085f, 0.014f, VectorMaths.Right)
        .Plank(new(0, 0.49f, 0.33f), new(0, 0.38f, 0.44f), 0.045f, 0.012f, VectorMaths.Right);

    public static Sculptor Shovel() =>
        Handle(new Sculptor(), -0.06f, 0.56f).Beam(new(-0.07f, -0.06f, 0), new(0.07f, -0.06f, 0), 0.024f, 0.024f, 5)
        .Paint(Palette.Slate, Palette.Stone).Box(new(0, 0.65f, 0), new(0.24f, 0.28f, 0.03f), 0.012f, 0.7f);

    public static Sculptor Hammer() => Handle(new Sculptor(), -0.08f, 0.36f)
        .Paint(Palette.Iron, Palette.Slate).Box(new(0, 0.3f, 0.01f), new(0.11f, 0.11f, 0.23f), 0.02f);

    /// <summary>A basket that hangs from the hand.</summary>
    public static Sculptor Basket() => new Sculptor().Paint(Palette.Timber, Palette.Wheat)
        .Turned(new(0, -0.3f, 0), 9, (0, 0.11f), (0.08f, 0.145f), (0.15f, 0.16f), (0.155f, 0.13f))
        .Paint(Palette.Plank).Beam(new(0, -0.16f, 0.15f), default, 0.014f, 0.014f, 4)
        .Beam(new(0, -0.16f, -0.15f), default, 0.014f, 0.014f, 4);

    private static Sculptor Handle(Sculptor s, float from, float to) =>
        s.Paint(Palette.Timber, Palette.Plank).Beam(new(0, from, 0), new(0, to, 0), 0.026f, 0.023f, 6);

    private static Template Tool(Key key, Func<Sculptor> model, Vector3 tip) => new(() =>
    {
        var tool = Kinds.Thing($"Held {key}", model, isOnGround: false);
        _ = new SceneObject(TipOf(key), tool) { Transform = { LocalPosition = tip } };
        return tool;
    });
}
