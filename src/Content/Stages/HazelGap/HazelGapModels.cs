/*
 * Builds the models that are particular to one stage, each as a ModelKit whose lambda starts from
 * a new Sculptor. The calls are chained, and settings such as Paint and Sway apply to the shapes
 * after them, so the order within a chain matters. Pergola's lambda also receives a building step,
 * which selects its parts and the size of its saplings.
 */
namespace Pallmere.Content.Stages;

using static Palette;

public static class HazelGapModels
{
    /// <summary>
    /// Sway is switched on for the leaves and back to 0 at the end of each round, or the next stem
    /// would sway too. The odd stems carry their leaves 0.3 higher, at 2.05 instead of 1.75.
    /// </summary>
    public static ModelKit Hazel { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Around(default, 5, static (s, i) => s.Paint(Bark, Palette.Plank).Beam(new(0, 0, 0.12f), new(0, 1.7f, 0.6f), 0.07f, 0.04f, 4)
            .Sway(0.05f).Paint(Leaf, Sprout).Blob(new(0, 1.75f + i % 2 * 0.3f, 0.65f), new(0.62f, 0.55f, 0.62f), 0.1f, i, 0).Sway(0))
        .Sway(0.05f)
        .Blob(new(0, 2.45f, 0), new(0.7f), 0.1f, 3)
        .Paint(Rust, Amber).Stud(14, 1.3f, 1, static s => s.Turned(default, 5, (0, 0.1f), (0.1f, 0.09f), (0.19f, 0))));

    /// <summary>
    /// Distance repeats every 2 stalks (0.08, 0.22) and scale every 3 (1, 0.85, 0.7), so the six
    /// stalks all differ.
    /// </summary>
    public static ModelKit Bluebells { get; } =
        ModelKit.Of(2, 2, static () => new Sculptor().Sway(0.25f).Around(default, 6, static (s, i) => s
        .At(new(0, 0, 0.08f + i % 2 * 0.14f), default, new Vector3(1 - i % 3 * 0.15f), static stalk => stalk
            .Paint(Leaf, Sprout).Rope(0.014f, default, new(0, 0.45f, 0.05f), new(0, 0.58f, 0.22f))
            .Sheet(default, new(0.06f, 0.2f, 0.15f), new(0.2f, 0.2f, 0.3f), new(0.15f, 0.15f, 0.1f))
            .Paint(Cornflower, Lavender).Post(new(0, 0.43f, 0.22f), 0.09f, 0.03f, 0.14f, 5)
            .Post(new(0, 0.3f, 0.12f), 0.08f, 0.03f, 0.13f, 5))));

    /// <summary>
    /// The dark arch is smaller and 0.02 further out than the one around it, so that their faces
    /// don't coincide. The stump starts at 0.85, below the mound's surface of about 1 there, so no
    /// gap shows under it.
    /// </summary>
    public static ModelKit FoxDen { get; } = ModelKit.Of(5, 4, static () => new Sculptor()
        .Paint(Soil, Grass).Turned(default, 9, (0, 1.1f), (0.55f, 0.95f), (0.95f, 0.55f), (1.1f, 0))
        .Paint(Furrow).Arch(new(0, 0, -0.8f), 0.85f, 0.75f, 0.45f)
        .Paint(Coal).Arch(new(0, 0, -0.82f), 0.6f, 0.6f, 0.45f)
        .Put(Plants.Mushrooms(), new(-0.85f, 0, -0.7f), 0, 1.5f)
        .Put(Trees.Stump(), new(0.3f, 0.85f, 0.1f), 0, 0.7f)
        .Lumps(new(0.9f, 0, -0.6f), 0.2f, 2, 0.22f, Granite, Stone));

    /// <summary>
    /// The beams and hanging flowers are placed relative to this, so they follow the posts when it
    /// changes: the long beams are at 3.35 and the cross beams at 3.49.
    /// </summary>
    private const float Height = 3.3f;

    /// <summary>
    /// The hazel nursery, which is first shaded by the windmill's sails. They are replaced by a pergola, of which the posts and beams are
    /// built first.
    /// </summary>
    public static ModelKit Pergola { get; } = ModelKit.InSteps(9, 7, 3, static step => new Sculptor()
        .Paint(Furrow, Soil).Block(default, new(3.5f, 0.1f, 2.5f), top: 0.94f)
        .Times(8, (s, i) => s.Put(Sapling(),
            new(i / 2 * 0.8f - 1.2f, 0.1f, i % 2 * 1.1f - 0.6f), i * 40, 0.8f + step * 0.15f))
        .When(step < 3, static s => s.Paint(Bark)
            .Rod(default, new(0, 1.6f, 0), 0.07f)
            .At(new(0, 1.6f, 0), new(78, 20, 0), static t => t.Put(Buildings.WindmillSails(), default, 0, 0.8f)))
        .When(step > 0, static s => s.Paint(Cream, Daisy)
            .Twice(static t => t.Block(new(1.9f, 0, 1.4f), new(0.2f, Height, 0.2f)).Block(new(1.9f, 0, -1.4f), new(0.2f, Height, 0.2f))))
        .When(step > 1,
            static s => s.Paint(Daisy).Box(new(0, Height + 0.05f, 1.4f), new(4.4f, 0.18f, 0.14f))
                .Box(new(0, Height + 0.05f, -1.4f), new(4.4f, 0.18f, 0.14f)))
        .When(step > 2, static s => s.Times(8, static (t, i) => t
                .Paint(Daisy).Box(new(i * 0.54f - 1.9f, Height + 0.19f, 0), new(0.1f, 0.12f, 3.4f))
                .Blooms(new(i * 0.52f - 1.85f, Height + 0.15f, i * 5 % 3 * 1.3f - 1.3f), 0.55f, i % 3 == 0 ? Lavender : Blossom))
            // Flowers hang down the posts.
            .Times(8, static (t, i) => t.Blooms(
                new(i % 2 * 3.8f - 1.9f, Height - 0.35f - i / 4 * 0.75f, i / 2 % 2 * 2.8f - 1.4f), 0.36f, i % 3 == 1 ? Lavender : Blossom))));

    /// <summary>
    /// The crown reaches down to about 0.33, which hides the top of the 0.45 post. Pergola scales
    /// this from 0.8 at step 0 to 1.25 at step 3.
    /// </summary>
    private static Sculptor Sapling() => new Sculptor().Paint(Timber).Post(default, 0.035f, 0.025f, 0.45f, 4)
        .Paint(Leaf, Sprout).Blob(new(0, 0.6f, 0), new(0.27f), 0.12f, 1, 0);
}
