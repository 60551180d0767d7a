namespace Pallmere.Content.World;

using static Palette;

/// <summary>The models of things that open a path, which runs along z.</summary>
public static class CrossingModels
{
    /// <summary>A bridge whose posts, beams, planks and railings are built one after the other.</summary>
    public static ModelKit Footbridge { get; } = ModelKit.InSteps(4, 8, 3, static step => new Sculptor()
        .Twice(s => s.Paint(Bark, Timber).Times(2, static (t, i) => t.Post(new(0.85f, -0.8f, i * 3.6f - 1.8f), 0.12f, 0.1f, 1.75f, 6))
            .When(step > 0, static t => t.Rod(new(0.6f, 0, -2), new(0.6f, 0, 2), 0.12f, 6))
            .When(step > 2, static t => t.Railing(new(0.85f, 0.1f, -1.7f), new(0.85f, 0.1f, 1.7f), 0.75f)))
        .Deck(new(0, 0.2f, -1.65f), 1.7f, 0.66f).When(step < 3, s => s.Lumber(new(0, 0.2f, -1.65f), 1.2f, 4 - step))
        .When(step == 0, static s => s.Paint(Timber).Plank(new(0.3f, 0.15f, 1.9f), new(0.1f, -0.6f, 0.6f), 0.3f, 0.07f, VectorMaths.Up))
        .When(step > 1, s => s.Deck(new(0, 0.2f, step == 2 ? -0.5f : 0.33f), 1.7f, step == 2 ? 1.65f : 3.3f))).OffTheGround();

    /// <summary>A boardwalk that is under water in step 0 and raised in step 1.</summary>
    public static ModelKit Boardwalk { get; } = ModelKit.InSteps(3, 6, 1, static step => new Sculptor()
        .Twice(static s => s.Paint(Bark, Timber)
            .Times(3, static (t, i) => t.Post(new(0.68f, -0.8f, i * 1.3f - 1.3f), 0.09f, 0.08f, 1.3f, 5)))
        .When(step == 0, static s => s.At(new(0, -0.2f, -0.8f), new(25, 0, 12), static t => t.Deck(default, 1.2f, 1)).Weathered(0.4f))
        .When(step == 1, static s => s.Deck(new(0, 0.15f, 0), 1.3f, 3).Paint(Straw).Twice(static t => t
            .Rope(0.025f, new(0.68f, 0.45f, -1.3f), new(0.68f, 0.32f, -0.65f), new(0.68f, 0.45f, 0), new(0.68f, 0.32f, 0.65f),
                new(0.68f, 0.45f, 1.3f)))))
        .OffTheGround();

    /// <summary>A gate that is closed in state 0 and open in state 1.</summary>
    public static ModelKit Gate { get; } = ModelKit.InStates(6, 3, 1, static state => new Sculptor()
        .Twice(s => s.Paint(Granite, Stone)
            .Block(new(1.2f, 0, -0.3f), new(0.5f, 1.7f, 0.5f), 0.05f)
            .Paint(Chalk).Block(new(1.2f, 1.7f, -0.3f), new(0.62f, 0.12f, 0.62f))
            .Facing(new(0.97f, 0.1f, -0.3f), state * 85,
                static leaf => leaf.Boards(new(-0.95f, 0, 0), default, 1.35f, Teal, Shallows, 1, 0.24f)
                .Paint(Iron).Box(new(-0.45f, 0.3f, 0), new(0.9f, 0.09f, 0.13f)).Box(new(-0.45f, 1.05f, 0), new(0.9f, 0.09f, 0.13f))))
        .Paint(Timber, Palette.Plank).Hoop(new(0, 1.8f, -0.3f), 1.32f, 0.22f, 0.25f, 7, 180)
        .Glow(state * 0.7f).Paint(state == 0 ? Stone : Gold).Star(new(0, 3, -0.46f), 0.4f, 0.19f, 5, 0.2f));

    /// <summary>A signpost at the exit of a stage.</summary>
    public static ModelKit Waymark { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Put(Yard.Signpost(), default, 0, 1.35f)
        .Lumps(default, 0.28f, 4, 0.2f, Granite, Stone).Pennant(new(0.02f, 2, 0), 0.55f, Poppy));
}
