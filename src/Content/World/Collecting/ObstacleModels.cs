/*
 * Builds the obstacle models from code, with a Sculptor that is given colors and shapes in a
 * chain. The public properties hold kits whose callbacks do the sculpting, and the private methods
 * at the end hold shapes that several sizes share. Order matters within a chain: a color or sway
 * applies to the shapes after it. Variation comes from the index i and not from random numbers, so
 * a model looks the same each time it is built.
 */
namespace Pallmere.Content.World;

using static Palette;

/// <summary>The models of obstacles. Each looks denser and wilder than the scenery, and shows what the player gets for it.</summary>
public static class ObstacleModels
{
    public static ModelKit GrassSmall { get; } = ModelKit.Of(2, 2, static () => Blades(22, 0.3f, 0.75f, Moss, Meadow));

    /// <summary>
    /// Five ears of grain stand among the blades. Their height alternates between 0.85 and 1, and
    /// their distance from the middle grows from 0.2 to 0.48, so they don't form a neat ring.
    /// </summary>
    public static ModelKit GrassLarge { get; } = ModelKit.Of(3, 3, static () => Blades(42, 0.5f, 1.05f, Moss, Meadow).Paint(Wheat, Straw)
        .Around(default, 5,
            static (s, i) => s.Turned(new(0, 0.85f + i % 2 * 0.15f, 0.2f + i * 0.07f), 3, (0, 0), (0.1f, 0.06f), (0.32f, 0))));

    /// <summary>
    /// The rod and the head above it use the same offset, 0.2 + i * 0.05, and must keep it to stay
    /// together. The head starts at 1.15, just below the rod's end at 1.2, so that no gap shows.
    /// </summary>
    public static ModelKit Reeds { get; } =
        ModelKit.Of(3, 3, static () => Blades(30, 0.48f, 1.3f, Pine, Grass).Around(default, 6, static (s, i) => s
        .Paint(Moss).Rod(new(0, 0, 0.2f), new(0, 1.2f, 0.2f + i * 0.05f), 0.018f, 3)
        .Paint(Bark, Chestnut).Post(new(0, 1.15f, 0.2f + i * 0.05f), 0.06f, 0.06f, 0.3f + i % 2 * 0.1f, 4)));

    /// <summary>
    /// Each twig lies 0.035 higher than the one before and is turned by another 53 degrees, so the
    /// pile crosses itself instead of lying in parallel. The second beam is a short side branch of
    /// the same twig.
    /// </summary>
    public static ModelKit Twigs { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Times(7, static (pile, i) => pile
        .Facing(new(0, i * 0.035f, 0), i * 53, s => s.Paint(Color.Lerp(Bark, Palette.Plank, i % 3 * 0.4f))
            .Beam(new(-0.45f, 0.03f, 0.1f), new(0.45f, 0.16f, 0.05f), 0.05f, 0.03f, 4)
            .Beam(new(0.1f, 0.1f, 0.07f), new(0.32f, 0.32f, 0.25f), 0.03f, 0.015f, 3))));

    public static ModelKit BushSmall { get; } = ModelKit.Of(2, 2, static () => Shrub(0.45f, 4));

    public static ModelKit BushMedium { get; } = ModelKit.Of(3, 3, static () => Shrub(0.68f, 6));

    /// <summary>
    /// The flowers are added after Shrub has closed its scaled part, so their measurements are
    /// final and don't shrink with the 0.92.
    /// </summary>
    public static ModelKit BushLarge { get; } = ModelKit.Of(4, 4, static () => Shrub(0.92f, 7).Paint(Daisy)
        .Stud(10, 0.4f, 2, static s => s.Post(default, 0.02f, 0.11f, 0.08f, 5)));

    /// <summary>
    /// The 22 spikes lean further out as i grows, from 15 to 73.8 degrees, and turn by the golden
    /// angle of 137.5 degrees, so they cover the bush without visible rows. Every third one,
    /// starting with the first, is a berry: 8 berries and 14 thorns.
    /// </summary>
    public static ModelKit Bramble { get; } = ModelKit.Of(4, 4, static () => new Sculptor().Sway(0.03f)
        .Paint(Pine, Moss).Blob(new(0, 0.3f, 0), new(0.72f, 0.6f, 0.72f), 0.14f, 3)
        .Around(default, 4, static (s, i) => s.Paint(Pine, Leaf).Blob(new(0, 0.2f, 0.6f), new(0.38f), 0.14f, i, 0))
        .Times(22, static (s, i) => s.At(new(0, 0.3f, 0), new(15 + i * 2.8f, i * 137.5f, 0), t => t
            .When(i % 3 > 0, static thorn => thorn.Paint(Bark, Palette.Plank).Post(new(0, 0.5f, 0), 0.08f, 0, 0.58f, 3))
            .When(i % 3 == 0, static berry => berry.Paint(Coal, Plum).Ball(new(0, 0.74f, 0), 0.13f)))));

    public static ModelKit TreeSmall { get; } = ModelKit.Of(2, 2, static () => Tree(0.55f, 3));

    public static ModelKit TreeMedium { get; } = ModelKit.Of(3, 3, static () => Tree(0.8f, 5));

    public static ModelKit TreeLarge { get; } = ModelKit.Of(4, 4, static () => Tree(1.1f, 7));

    public static ModelKit PineSmall { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Put(Trees.Pine(2, 4), default, 0, 0.4f));

    public static ModelKit PineLarge { get; } = ModelKit.Of(4, 4, static () => new Sculptor().Put(Trees.Pine(3), default, 0, 0.8f));

    public static ModelKit Stump { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Put(Trees.Stump(), default, 0, 0.9f));

    public static ModelKit FallenTree { get; } = ModelKit.Of(4, 2, Trees.Log);

    /// <summary>An oak that is cleared in three pieces: the top, the trunk and the stump.</summary>
    public static ModelKit OldOak { get; } = ModelKit.InStates(5, 5, 2, static state => new Sculptor()
        .Paint(Bark, Timber).Turned(default, 7, (0, 0.8f), (0.3f, 0.55f), (state == 2 ? 0.6f : 1.9f, 0.48f))
        .Around(default, 4, static (s, _) => s.Beam(new(0, 0.25f, 0.4f), new(0.2f, 0, 1.15f), 0.22f, 0.06f, 4))
        .Paint(Straw).Post(new(0, state == 2 ? 0.6f : 1.9f, 0), 0.39f, 0.39f, 0.02f, 7)
        .When(state < 2, static s => s.Paint(Coal).Arch(new(0, 0.7f, -0.47f), 0.3f, 0.5f, 0.14f).Paint(Bark, Timber)
            .Around(default, 3, static (t, _) => t.Beam(new(0, 1.4f, 0.2f), new(0, 2.4f, 0.95f), 0.24f, 0.13f, 4)))
        .When(state == 0, static s => s.Sway(0.03f)
            .Lumps(new(0, 2.4f, 0), 1.1f, 7, 0.95f, Moss, Leaf)
            .Lumps(new(0, 3.1f, 0), 0.5f, 2, 0.9f, Leaf, Grass)));

    public static ModelKit StoneSmall { get; } = ModelKit.Of(2, 2, static () => Rocks(0.4f, 2));

    public static ModelKit StoneMedium { get; } = ModelKit.Of(3, 3, static () => Rocks(0.62f, 3));

    /// <summary>
    /// The moss is placed after the scaled rock, in final units. If the size of 0.85 changes, its
    /// height of 1.1 must be adjusted by hand, or it sinks in or floats.
    /// </summary>
    public static ModelKit StoneLarge { get; } = ModelKit.Of(4, 4, static () => Rocks(0.85f, 4)
        .Paint(Moss, Grass).Blob(new(-0.05f, 1.1f, 0), new(0.5f, 0.2f, 0.45f), 0.08f, 2, 0));

    /// <summary>A rock that is cleared in four pieces.</summary>
    public static ModelKit GreatRock { get; } =
        ModelKit.InStates(6, 6, 3, static state => new Sculptor().Times(4 - state, static (s, i) => s
            .Paint(Granite, Stone).Facing(default, i * 115 + 200,
                crag => crag.Blob(new(0, 0.3f + i * 0.17f, i == 3 ? 0 : 0.6f), new(0.75f, 0.6f + i * 0.42f, 0.72f), 0.12f, i + 1)))
        .Around(default, 3 + state * 2,
            static (s, i) => s.Paint(Stone, Chalk).Blob(new(0, 0.08f, 1.2f - i % 3 * 0.2f), new(0.22f), 0.15f, i, 0)));

    /// <summary>A rock that only dynamite can clear. It is dark, square and cracked.</summary>
    public static ModelKit DenseRock { get; } = ModelKit.Of(4, 4, static () => new Sculptor().Times(4, static (s, i) => s
        .Paint(Iron, Slate).Facing(new(i % 2 * 0.85f - 0.42f, 0, i / 2 * 0.85f - 0.42f), i * 9 - 12, crag => crag
            .Block(default, new(0.92f, 0.8f + i * 0.28f, 0.92f), 0.1f, 0.8f)
            .Paint(Carrot).Rope(
                0.025f, new(-0.1f, 0.1f, -0.45f), new(0.1f, 0.35f, -0.43f), new(-0.08f, 0.5f, -0.42f), new(0.12f, 0.7f, -0.39f)))));

    /// <summary>
    /// The three heaps grow with i, from 0.42 to 0.7 in their vertical size. The twig's end rises
    /// too, from 0.85 to 1.05, so that it still sticks out of the highest heap.
    /// </summary>
    public static ModelKit Snowdrift { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Around(default, 3, static (s, i) => s.Paint(Color.Lerp(Ice, Cornflower, 0.25f), Snow)
            .Blob(new(0, 0.15f + i * 0.06f, 0.26f), new(0.55f, 0.42f + i * 0.14f, 0.48f), 0.1f, i + 1)
            .Paint(Bark).Beam(new(0.1f, 0.4f, 0.35f), new(0.2f, 0.85f + i * 0.1f, 0.55f), 0.03f, 0.012f, 3)));

    public static ModelKit ClaySmall { get; } = ModelKit.Of(2, 2, static () => Clay(0.48f, 2));

    public static ModelKit ClayLarge { get; } = ModelKit.Of(4, 4, static () => Clay(0.92f, 4));

    public static ModelKit SandSmall { get; } = ModelKit.Of(2, 2, static () => Dune(0.48f));

    /// <summary>
    /// The grass isn't scaled with the dune. Its foot at 0.1 is slightly above the ground because
    /// it grows on the slope.
    /// </summary>
    public static ModelKit SandLarge { get; } =
        ModelKit.Of(4, 4, static () => Dune(0.92f).Put(Blades(7, 0.1f, 0.6f, Fern, Meadow), new(0.55f, 0.1f, -0.4f)));

    /// <summary>
    /// A root's shoulder ends at 0.05 + 0.28 = 0.33, and its leaves start at 0.28, so they grow out
    /// of the neck and not from the air above it.
    /// </summary>
    public static ModelKit Roots { get; } =
        ModelKit.Of(2, 2, static () => new Sculptor().Paint(Furrow, Soil).Post(default, 0.5f, 0.35f, 0.1f, 7)
        .Around(default, 3,
            static (s, _) => s.Paint(Daisy, Plum).Turned(new(0, 0.05f, 0.23f), 6, (0, 0.12f), (0.13f, 0.18f), (0.28f, 0.05f))
            .Put(Blades(5, 0.03f, 0.42f, Leaf, Sprout), new(0, 0.28f, 0.23f))));

    /// <summary>
    /// Draws a tuft of bent blades. The blades stand in a spiral that starts in the middle, with
    /// the outer ones shorter. The feet stay within 0.75 of reach, but the tips lean out another
    /// 0.25 whatever the reach is, so even a narrow tuft spreads.
    /// </summary>
    private static Sculptor Blades(int count, float reach, float height, Color lower, Color upper) =>
        new Sculptor().Sway(0.2f).Times(count, (s, i) =>
    {
        // 2.4 radians is about 137.5 degrees, the golden angle. Successive blades never line up in
        // rows, whatever the count is.
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        var way = new Vector3(sin, 0, cos);
        // This is at right angles to the blade's direction, and makes the blade 0.14 wide at its
        // knee.
        var side = new Vector3(cos, 0, -sin) * 0.07f;
        // The square root spreads the feet evenly over the area; without it they would crowd in
        // the middle. The cast prevents an integer division, which would give 0 for every blade.
        // For i = 11 of 22 the share is 0.71, so with a reach of 0.3 the foot is 0.16 from the
        // middle.
        var share = MathF.Sqrt((float)i / count);
        var foot = way * reach * share * 0.75f;
        // The edge is up to 35% lower, and i % 3 adds 0, 6 or 12% so that neighbors differ. Near
        // the middle this can slightly exceed height: blade 2 of 22 gets about 1.01 times as much.
        var tall = height * (1 - share * 0.35f + i % 3 * 0.06f);
        var knee = foot + way * 0.08f + new Vector3(0, tall * 0.6f, 0);
        // The corners run around the outline: foot, one side of the knee, tip, other side. In
        // another order the sheet would cross itself.
        s.Paint(lower, upper).Sheet(foot, knee - side, foot + way * 0.25f + new Vector3(0, tall, 0), knee + side);
    });

    /// <summary>
    /// The shape is written for size 1 and scaled as a whole. The outer lumps alternate between
    /// heights of 0.35 and 0.5. With an odd number, the first and the last are neighbors and both
    /// low, which breaks the regular pattern.
    /// </summary>
    private static Sculptor Shrub(float size, int lumps) => new Sculptor().Sway(0.05f).At(default, default, new Vector3(size), bush => bush
        .Paint(Pine, Leaf).Blob(new(0, 0.7f, 0), new(0.72f, 0.8f, 0.72f), 0.12f, lumps)
        .Around(default, lumps,
            static (s, i) => s.Paint(Moss, i % 2 == 0 ? Leaf : Grass).Blob(new(0, 0.35f + i % 2 * 0.15f, 0.62f), new(0.48f), 0.1f, i, 0)));

    /// <summary>
    /// The trunk and the branch come before Sway, so only the crown moves in the wind. The
    /// measurements are for size 1: the trunk of 1.7 becomes 1.87 high at size 1.1. In Turned, a
    /// pair is a height and the radius there, so the trunk narrows from 0.42 at the ground to 0.17.
    /// </summary>
    private static Sculptor Tree(float size, int lumps) => new Sculptor().At(default, default, new Vector3(size), tree => tree
        .Paint(Bark, Timber).Turned(default, 6, (0, 0.42f), (0.25f, 0.24f), (1.7f, 0.17f))
        .Beam(new(0, 0.9f, 0), new(-0.55f, 1.7f, -0.2f), 0.12f, 0.07f, 4)
        .Sway(0.045f).Paint(Moss, Grass).Blob(new(0, 2.45f, 0), new(0.9f, 0.95f, 0.9f), 0.1f, lumps)
        .Around(default, lumps,
            static (s, i) => s.Paint(Moss, i % 2 == 0 ? Leaf : Meadow).Blob(new(0, 1.9f + i % 2 * 0.4f, 0.65f), new(0.6f), 0.1f, i, 0)));

    /// <summary>
    /// The chips keep the color of the main rock and shrink by 0.04 each: four chips measure 0.38,
    /// 0.34, 0.3 and 0.26. More than ten would give a negative size.
    /// </summary>
    private static Sculptor Rocks(float size, int chips) => new Sculptor().At(default, default, new Vector3(size), rock => rock
        .Paint(Granite, Stone).Blob(new(0, 0.5f, 0.05f), new(0.88f, 0.9f, 0.82f), 0.15f, chips)
        .Around(default, chips, static (s, i) => s.Blob(new(0.3f, 0.15f, -0.78f), new(0.38f - i * 0.04f), 0.15f, i, 0)));

    /// <summary>
    /// Stacks slabs that become narrower by 0.2 each. A slab is 0.28 high but the next starts 0.26
    /// above it, so they overlap a little and leave no gap. With four layers the top one has a
    /// radius of 0.4 at its foot. Five is the limit, where the upper edge shrinks to 0; a sixth
    /// would have negative radii.
    /// </summary>
    private static Sculptor Clay(float size, int layers) => new Sculptor().At(default, default, new Vector3(size), mound => mound
        .Times(layers,
            (s, i) => s.Paint(i % 2 == 0 ? Brick : Rust, Tile).Facing(new(i * 0.04f, i * 0.26f, i * 0.05f), i * 25, layer => layer
            .Turned(default, 7, (0, 1 - i * 0.2f), (0.2f, 0.95f - i * 0.2f), (0.28f, 0.8f - i * 0.2f))))
        .Lumps(new(-0.4f, 0.2f, -0.55f), 0.3f, 2, 0.25f, Rust, Tile));

    /// <summary>
    /// Two heaps overlap, and both profiles end with a radius of 0, which closes them at the top.
    /// The small cone sits at 0.1 because the large heap's slope is about that high there; if the
    /// profile changes, it must move too.
    /// </summary>
    private static Sculptor Dune(float size) => new Sculptor().At(default, default, new Vector3(size), static dune => dune
        .Paint(Palette.Path, Sand).Turned(new(0.1f, 0, 0.1f), 9, (0, 0.92f), (0.25f, 0.6f), (0.75f, 0.2f), (0.85f, 0))
        .Turned(new(-0.45f, 0, -0.4f), 7, (0, 0.55f), (0.35f, 0.15f), (0.42f, 0))
        .Paint(Blossom, Daisy).Post(new(0.3f, 0.1f, -0.68f), 0.17f, 0.03f, 0.13f, 5));
}
