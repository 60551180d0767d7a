/*
 * Builds low-detail farm props by chaining calls on a Sculptor. Each public method starts a new
 * Sculptor, adds shapes in local coordinates with y pointing up, and returns it, so two models
 * share no state. Settings such as Paint, Glow and Thin hold for the shapes that follow, which
 * makes the order of a chain matter. FencePost and Wheel add their parts to a Sculptor that the
 * caller passes in, while Hull and Arrow only compute outlines for Skin. Irregular shapes get
 * their variation from fixed numbers or a seed parameter.
 */
namespace Pallmere.Content.Art;

/// <summary>Models of things around a farm.</summary>
public static class Yard
{
    /// <summary>
    /// The distance from one post to the next, which Fence and StoneWall read. Gate has its own
    /// literal positions that end at x = 1.85, so a new value here needs new numbers there.
    /// </summary>
    public const float FenceLength = 2;

    /// <summary>A piece of fence that runs from its post at the origin along +x to the place of the next post.</summary>
    public static Sculptor Fence(int seed = 1)
    {
        // A seeded generator gives the same fence for the same seed. Draws are taken in order, so
        // an extra one before the loop would change both rails.
        var random = new Random(seed);
        var fence = FencePost(new Sculptor());
        fence.Paint(Palette.Plank, Palette.Straw);
        foreach (var height in new[] { 0.36f, 0.68f })
        {
            // Each end gets its own offset, so a rail slopes by at most 0.06. The lower rail stays
            // below 0.39 and the upper one above 0.65, so they cannot cross.
            fence.Plank(
                new Vector3(0, height + random.Range(-0.03f, 0.03f), -0.05f),
                new Vector3(FenceLength, height + random.Range(-0.03f, 0.03f), -0.05f), 0.05f, 0.13f, VectorMaths.Up);
        }

        return fence;
    }

    /// <summary>
    /// A single post, which can close a row, because Fence puts a post only at its start.
    /// </summary>
    public static Sculptor FencePost() => FencePost(new Sculptor());

    /// <summary>
    /// A gate with one post at the origin. The leaf runs from 0.13 to 1.85, which leaves a gap to
    /// its own post, whose side is at 0.075, and to a next post at x = 2.
    /// </summary>
    public static Sculptor Gate()
    {
        var gate = FencePost(new Sculptor());
        gate.Paint(Palette.Plank, Palette.Straw);
        foreach (var height in new[] { 0.22f, 0.5f, 0.78f })
            gate.Plank(new Vector3(0.14f, height, 0), new Vector3(1.85f, height, 0), 0.05f, 0.11f, VectorMaths.Up);
        // The brace rises from the height of the lowest bar to that of the highest, so it must
        // follow when those heights change. Its z of -0.04 puts it in front of the bars.
        gate.Plank(new Vector3(0.16f, 0.22f, -0.04f), new Vector3(1.82f, 0.78f, -0.04f), 0.05f, 0.09f, VectorMaths.Up)
            .Box(new Vector3(0.18f, 0.5f, 0), new Vector3(0.1f, 0.72f, 0.08f))
            .Box(new Vector3(1.8f, 0.5f, 0), new Vector3(0.1f, 0.72f, 0.08f));
        return gate;
    }

    /// <summary>
    /// Lays three rows of stones along +x, beginning at the origin like a fence piece. The seed
    /// controls the colour, position and tilt of the stones and is also passed on to the moss.
    /// </summary>
    public static Sculptor StoneWall(int seed = 1)
    {
        var random = new Random(seed);
        var wall = new Sculptor();
        for (var row = 0; row < 3; row++)
        {
            // The middle row starts 0.2 later, about half a step, so its joints do not line up
            // with those above and below. The condition tests where a stone starts, not where it
            // ends: row 0 places stones at 0, 0.42, 0.84, 1.26 and 1.68.
            for (var x = row % 2 * 0.2f; x < FenceLength; x += 0.42f)
            {
                // A stone is 0.02 longer and higher than the steps of 0.42 and 0.22, so neighbours
                // overlap and small tilts open few gaps. The depth shrinks from 0.4 to 0.34
                // towards the top. The box is made at the origin because At moves and turns it.
                wall.Paint(Color.Lerp(Palette.Granite, Palette.Stone, random.NextSingle()))
                    .At(new Vector3(x + 0.2f, 0.13f + row * 0.22f, random.Range(-0.02f, 0.02f)),
                    new Vector3(0, random.Range(-6, 6), random.Range(-4, 4)),
                    s => s.Box(default, new Vector3(0.44f, 0.24f, 0.4f - row * 0.03f), 0.05f));
            }
        }

        // The top row reaches 0.13 + 0.44 + 0.12 = 0.69, so moss centred at 0.7 lies on the
        // stones. More rows or another row height would need a new value here.
        return wall.Paint(Palette.Moss, Palette.Grass).Blob(new Vector3(0.6f, 0.7f, 0), new Vector3(0.35f, 0.08f, 0.19f), 0.1f, seed);
    }

    /// <summary>
    /// All beams share one axis. Each narrower one is slightly longer (0.45, 0.47, 0.485), so it
    /// shows as a ring on the end faces instead of vanishing inside. The two bands are 0.01 wider
    /// than the bale for the same reason.
    /// </summary>
    public static Sculptor HayBale() => new Sculptor().Paint(Palette.Wheat, Palette.Straw)
        .Beam(new Vector3(-0.45f, 0.55f, 0), new Vector3(0.45f, 0.55f, 0), 0.55f, 0.55f, 14)
        .Paint(Palette.Wheat).Beam(new Vector3(-0.47f, 0.55f, 0), new Vector3(0.47f, 0.55f, 0), 0.38f, 0.38f, 12)
        .Paint(Palette.Amber).Beam(new Vector3(-0.485f, 0.55f, 0), new Vector3(0.485f, 0.55f, 0), 0.18f, 0.18f, 10)
        .Paint(Palette.Rust).Beam(new Vector3(-0.24f, 0.55f, 0), new Vector3(-0.2f, 0.55f, 0), 0.56f, 0.56f, 14)
        .Beam(new Vector3(0.2f, 0.55f, 0), new Vector3(0.24f, 0.55f, 0), 0.56f, 0.56f, 14);

    /// <summary>
    /// Each pair is a height and a radius. The pole starts at 1.6, inside the stack, and shows only
    /// above the top at 1.85.
    /// </summary>
    public static Sculptor Haystack() => new Sculptor().Paint(Palette.Amber, Palette.Straw)
        .Turned(default, 11, (0, 1.05f), (0.25f, 1.15f), (0.9f, 0.95f), (1.5f, 0.5f), (1.85f, 0.08f))
        .Paint(Palette.Timber).Beam(new Vector3(0, 1.6f, 0), new Vector3(0.04f, 2.15f, 0), 0.035f, 0.025f, 5);

    /// <summary>
    /// Makes a slatted crate, which stays empty when fill is null. Otherwise twelve round pieces in
    /// that colour are laid near the rim.
    /// </summary>
    public static Sculptor Crate(Color? fill = null)
    {
        var crate = new Sculptor().Paint(Palette.Timber).Box(new Vector3(0, 0.04f, 0), new Vector3(0.66f, 0.06f, 0.52f));
        foreach (
            var (x, z, width, depth) in new[] {
            (0f, -0.26f, 0.7f, 0.04f), (0f, 0.26f, 0.7f, 0.04f), (-0.33f, 0f, 0.04f, 0.5f), (0.33f, 0f, 0.04f, 0.5f) })
        {
            // Two slats per side, 0.14 high and centred 0.17 apart, leave a gap of 0.03 between
            // them.
            foreach (var y in new[] { 0.11f, 0.28f })
                crate.Paint(Palette.Plank, Palette.Straw).Box(new Vector3(x, y, z), new Vector3(width, 0.14f, depth));
        }

        // The pattern both tests for a colour and unwraps it, so a null fill ends the loop before
        // its first pass.
        for (var i = 0; fill is { } color && i < 12; i++)
        {
            // Four columns by three rows, with i % 3 varying the height. For i = 5 the centre is x
            // = -0.065, y = 0.34, z = 0. There is one layer only, and the space between it and the
            // floor stays empty.
            crate.Paint(color)
                .Blob(new Vector3(-0.2f + i % 4 * 0.135f, 0.3f + i % 3 * 0.02f, -0.14f + i / 4 * 0.14f), new Vector3(0.085f), 0.06f, i, 0);
        }

        return crate;
    }

    /// <summary>
    /// The hoops taper with the staves and stay just outside them: at height 0.16 the wood has a
    /// radius of about 0.31 and the hoop 0.325. A new barrel profile needs new hoops. The water
    /// ends at 0.89, just above the rim at 0.88.
    /// </summary>
    public static Sculptor Barrel() => new Sculptor().Paint(Palette.Timber, Palette.Plank)
        .Turned(default, 12, (0, 0.26f), (0.2f, 0.32f), (0.45f, 0.34f), (0.7f, 0.32f), (0.88f, 0.26f))
        .Paint(Palette.Iron).Turned(new Vector3(0, 0.16f, 0), 12, (0, 0.325f), (0.07f, 0.335f))
        .Turned(new Vector3(0, 0.66f, 0), 12, (0, 0.34f), (0.07f, 0.325f))
        .Paint(Palette.Deep, Palette.Shallows).Turned(new Vector3(0, 0.87f, 0), 12, (0, 0.22f), (0.02f, 0.22f));

    public static Sculptor Cart()
    {
        // Boards close both long sides and the end at z = 0.95. The end at z = -0.95 stays open,
        // and the shafts leave from there.
        var cart = new Sculptor().Paint(Palette.Timber, Palette.Plank).Box(new Vector3(0, 0.62f, 0), new Vector3(1.2f, 0.09f, 1.9f))
            .Boards(new Vector3(-0.6f, 0.62f, 0.95f), new Vector3(-0.6f, 0.62f, -0.95f), 0.42f, Palette.Timber, Palette.Plank, 1, 0.38f)
            .Boards(new Vector3(0.6f, 0.62f, -0.95f), new Vector3(0.6f, 0.62f, 0.95f), 0.42f, Palette.Timber, Palette.Plank, 2, 0.38f)
            .Boards(new Vector3(0.6f, 0.62f, 0.95f), new Vector3(-0.6f, 0.62f, 0.95f), 0.42f, Palette.Timber, Palette.Plank, 3, 0.3f);
        foreach (var side in new[] { -1, 1 })
        {
            // The height of the centre equals the radius, so the wheel touches the ground at y =
            // 0.
            Wheel(cart, new Vector3(side * 0.74f, 0.48f, 0.15f), 0.48f);
            cart.Paint(Palette.Timber)
                .Beam(new Vector3(side * 0.45f, 0.6f, -0.9f), new Vector3(side * 0.4f, 0.42f, -2.1f), 0.045f, 0.035f, 5);
        }

        cart.Paint(Palette.Wheat, Palette.Straw).Blob(new Vector3(0, 0.95f, 0.15f), new Vector3(0.55f, 0.38f, 0.8f), 0.14f, 5, 2);
        return cart;
    }

    public static Sculptor Wheelbarrow()
    {
        // The tray is a skin between a small lower outline and a wider upper one. Both list their
        // four corners in the same order, which keeps the sides from twisting.
        var barrow = new Sculptor().Paint(Palette.Denim, Palette.Cornflower).Skin(
        [
            [new(-0.2f, 0.34f, -0.3f), new(-0.2f, 0.34f, 0.32f), new(0.2f, 0.34f, 0.32f), new(0.2f, 0.34f, -0.3f)],
            [new(-0.34f, 0.66f, -0.55f), new(-0.34f, 0.66f, 0.42f), new(0.34f, 0.66f, 0.42f), new(0.34f, 0.66f, -0.55f)],
        ]);
        foreach (var side in new[] { -1, 1 })
        {
            // The first beam runs from beside the wheel to the raised handle. The second is a leg
            // that ends at y = 0, so the barrow rests on the wheel and two legs.
            barrow.Paint(Palette.Timber)
                .Beam(new Vector3(side * 0.1f, 0.24f, -0.72f), new Vector3(side * 0.32f, 0.58f, 1.02f), 0.03f, 0.03f, 5)
                .Beam(new Vector3(side * 0.24f, 0.42f, 0.35f), new Vector3(side * 0.26f, 0, 0.42f), 0.028f, 0.028f, 5);
        }

        Wheel(barrow, new Vector3(0, 0.22f, -0.7f), 0.22f);
        return barrow.Paint(Palette.Furrow, Palette.Soil).Blob(new Vector3(0, 0.64f, -0.05f), new Vector3(0.28f, 0.14f, 0.4f), 0.12f, 2);
    }

    /// <summary>
    /// The face looks along -z. The eyes lie on the surface of the head, so they and the mouth must
    /// move with it. Straw at the cuffs and hem starts inside the cloth or overlaps it, which hides
    /// the joints.
    /// </summary>
    public static Sculptor Scarecrow() => new Sculptor().Sway(0.01f)
        .Paint(Palette.Timber).Beam(default, new Vector3(0, 1.75f, 0), 0.045f, 0.04f, 5)
        .Beam(new Vector3(-0.72f, 1.28f, 0), new Vector3(0.72f, 1.32f, 0), 0.035f, 0.035f, 5)
        .Paint(Palette.Denim, Palette.Cornflower).Turned(new Vector3(0, 0.62f, 0), 8, (0, 0.27f), (0.45f, 0.22f), (0.74f, 0.15f))
        .Beam(new Vector3(0.1f, 1.28f, 0), new Vector3(0.6f, 1.29f, 0), 0.12f, 0.1f, 7)
        .Beam(new Vector3(-0.1f, 1.28f, 0), new Vector3(-0.6f, 1.26f, 0), 0.12f, 0.1f, 7)
        .Paint(Palette.Wheat, Palette.Straw).Beam(new Vector3(0.58f, 1.29f, 0), new Vector3(0.82f, 1.27f, 0), 0.09f, 0.13f, 6)
        .Beam(new Vector3(-0.58f, 1.27f, 0), new Vector3(-0.82f, 1.24f, 0), 0.09f, 0.13f, 6)
        .Turned(new Vector3(0, 0.5f, 0), 8, (0, 0.33f), (0.16f, 0.25f)).Paint(Palette.Straw)
        .Blob(new Vector3(0, 1.6f, 0), new Vector3(0.21f, 0.22f, 0.2f), 0.05f, 1)
        .Paint(Palette.Coal).Blob(new Vector3(-0.075f, 1.63f, -0.185f), new Vector3(0.028f), 0, 1, 0)
        .Blob(new Vector3(0.075f, 1.63f, -0.185f), new Vector3(0.028f), 0, 1, 0)
        .Plank(new Vector3(-0.06f, 1.54f, -0.2f), new Vector3(0.06f, 1.54f, -0.2f), 0.02f, 0.02f, VectorMaths.Up)
        .Paint(Palette.Bark, Palette.Timber)
        .Turned(new Vector3(0, 1.73f, 0), 10, (0, 0.37f), (0.03f, 0.37f), (0.05f, 0.21f), (0.26f, 0.15f), (0.29f, 0.02f));

    /// <summary>
    /// Both boards use the same arrow shape. The second is turned by 180 degrees around y, so it
    /// points along -x.
    /// </summary>
    public static Sculptor Signpost() =>
        new Sculptor().Paint(Palette.Bark, Palette.Timber).Beam(default, new Vector3(0.02f, 1.5f, 0), 0.065f, 0.055f, 6)
        .Paint(Palette.Plank, Palette.Straw).At(new Vector3(0.12f, 1.28f, -0.05f), new Vector3(0, 0, 3), s => s.Skin(Arrow(0.42f)))
        .At(new Vector3(-0.1f, 0.95f, -0.05f), new Vector3(0, 180, -2), s => s.Skin(Arrow(0.36f)));

    /// <summary>
    /// The parts are stacked: the post ends at 1.85, where the glass starts, and the glass ends at
    /// 1.85 + 0.26 = 2.11, where the roof starts. Glow is set back to 0 after the glass, or the
    /// roof would glow too.
    /// </summary>
    public static Sculptor LampPost() =>
        new Sculptor().Paint(Palette.Iron)
        .Turned(default, 8, (0, 0.16f), (0.12f, 0.14f), (0.2f, 0.06f), (1.75f, 0.045f), (1.8f, 0.1f), (1.85f, 0.1f))
        .Glow(1).Paint(Palette.Lamp).Turned(new Vector3(0, 1.85f, 0), 6, (0, 0.1f), (0.26f, 0.15f)).Glow(0)
        .Paint(Palette.Iron).Turned(new Vector3(0, 2.11f, 0), 6, (0, 0.21f), (0.13f, 0.06f), (0.2f, 0.015f));

    public static Sculptor Bench()
    {
        var bench = new Sculptor();
        foreach (var side in new[] { -0.62f, 0.62f })
        {
            // The rear support is nearly upright, so Plank gets Forward as its reference
            // direction. Up would be almost parallel to the plank.
            bench.Paint(Palette.Bark).Box(new Vector3(side, 0.2f, -0.16f), new Vector3(0.1f, 0.4f, 0.1f))
                .Plank(new Vector3(side, 0, 0.2f), new Vector3(side, 0.86f, 0.3f), 0.1f, 0.09f, VectorMaths.Forward);
        }

        bench.Paint(Palette.Plank, Palette.Straw);
        foreach (var z in new[] { -0.17f, -0.02f, 0.13f })
            bench.Box(new Vector3(0, 0.43f, z), new Vector3(1.5f, 0.055f, 0.13f));
        // The upper board sits 0.02 further back than the lower one, which follows the lean of the
        // rear supports.
        return bench.Box(new Vector3(0, 0.64f, 0.24f), new Vector3(1.5f, 0.12f, 0.05f))
            .Box(new Vector3(0, 0.8f, 0.26f), new Vector3(1.5f, 0.12f, 0.05f));
    }

    /// <summary>
    /// The water is a box whose top, at 0.35, stays below the end walls at 0.5. It is 1.55 long and
    /// the walls are 1.51 apart, so its ends are hidden in them.
    /// </summary>
    public static Sculptor Trough() => new Sculptor().Paint(Palette.Timber, Palette.Plank)
        .Boards(new Vector3(-0.8f, 0.08f, -0.26f), new Vector3(0.8f, 0.08f, -0.26f), 0.36f, Palette.Timber, Palette.Plank, 1, 0.4f)
        .Boards(new Vector3(0.8f, 0.08f, 0.26f), new Vector3(-0.8f, 0.08f, 0.26f), 0.36f, Palette.Timber, Palette.Plank, 2, 0.4f)
        .Paint(Palette.Timber).Box(new Vector3(-0.8f, 0.25f, 0), new Vector3(0.09f, 0.5f, 0.62f))
        .Box(new Vector3(0.8f, 0.25f, 0), new Vector3(0.09f, 0.5f, 0.62f))
        .Paint(Palette.Deep, Palette.Shallows).Box(new Vector3(0, 0.3f, 0), new Vector3(1.55f, 0.1f, 0.48f));

    public static Sculptor Woodpile()
    {
        var pile = new Sculptor();
        for (var i = 0; i < 15; i++)
        {
            // The rows hold 5, 4, 3, 2 and 1 logs. The limits here, the first indices below and
            // the count of 15 describe the same pile and must change together.
            var row = i < 5 ? 0 : i < 9 ? 1 : i < 12 ? 2 : i < 14 ? 3 : 4;
            var first = new[] { 0, 5, 9, 12, 14 }[row];
            // Centres each row on x = 0. For i = 10, row is 2 and first is 9, so x = (1 - 1) *
            // 0.27 = 0 and y = 0.58. Logs in adjacent rows are about 0.262 apart, just over two
            // radii, so they rest on each other without cutting in.
            var place = new Vector3((i - first - (4 - row) / 2f) * 0.27f, 0.13f + row * 0.225f, 0);
            // The inner beam is thinner but 0.01 longer at each end, so it shows as pale cut wood
            // inside the bark.
            pile.Paint(Palette.Bark).Beam(place - new Vector3(0, 0, 0.5f), place + new Vector3(0, 0, 0.5f), 0.13f, 0.13f, 8)
                .Paint(Color.Lerp(Palette.Plank, Palette.Straw, i % 3 * 0.3f))
                .Beam(place - new Vector3(0, 0, 0.51f), place + new Vector3(0, 0, 0.51f), 0.1f, 0.1f, 8);
        }

        return pile;
    }

    /// <summary>A landing stage at the end of a path, which reaches into the water along z.</summary>
    public static Sculptor Landing() => new Sculptor().Deck(new(0, 0.5f, 0), 1.1f, 2.6f).Paint(Palette.Bark, Palette.Timber)
        .Twice(static s => s.Post(new(0.6f, -0.9f, -1.2f), 0.09f, 0.08f, 1.9f, 6).Post(new(0.6f, -0.9f, 0.9f), 0.09f, 0.08f, 1.5f, 6));

    /// <summary>
    /// The second skin goes up the outside, across the top and down the inside to form the rim. The
    /// third is a dark surface just above the top of the hull, so the inside is only about 0.03
    /// deep. The oar has its axis at 0.47 and so rests on the seats, whose top is at 0.445.
    /// </summary>
    public static Sculptor Rowboat() => new Sculptor()
        .Paint(Palette.Brick, Palette.Poppy).Skin([Hull(0, 0.3f, 0.85f), Hull(0.2f, 0.5f, 1.15f), Hull(0.38f, 0.56f, 1.25f)])
        .Paint(Palette.Straw)
        .Skin([Hull(0.36f, 0.58f, 1.28f), Hull(0.42f, 0.58f, 1.28f), Hull(0.42f, 0.5f, 1.16f), Hull(0.385f, 0.5f, 1.16f)])
        .Paint(Palette.Bark).Skin([Hull(0.386f, 0.5f, 1.16f), Hull(0.39f, 0.48f, 1.12f)])
        .Paint(Palette.Plank).Box(new Vector3(0, 0.42f, 0.4f), new Vector3(0.9f, 0.05f, 0.2f))
        .Box(new Vector3(0, 0.42f, -0.4f), new Vector3(0.9f, 0.05f, 0.2f))
        .Beam(new Vector3(-0.2f, 0.47f, -0.8f), new Vector3(0.1f, 0.47f, 0.8f), 0.025f, 0.025f, 5)
        .Plank(new Vector3(0.09f, 0.47f, 0.75f), new Vector3(0.15f, 0.47f, 1.05f), 0.12f, 0.02f, VectorMaths.Up);

    public static Sculptor Laundry()
    {
        var line = new Sculptor().Paint(Palette.Timber);
        foreach (var side in new[] { -1.4f, 1.4f })
        {
            line.Beam(new Vector3(side, 0, 0), new Vector3(side, 1.6f, 0), 0.05f, 0.045f, 6)
                .Beam(new Vector3(side, 1.5f, -0.25f), new Vector3(side, 1.5f, 0.25f), 0.03f, 0.03f, 5);
        }

        // Thin stays on for the rope and all the cloths, until the return statement turns it off.
        line.Paint(Palette.Cream).Beam(new Vector3(-1.4f, 1.5f, 0), new Vector3(1.4f, 1.5f, 0), 0.01f, 0.01f, 4).Thin();
        // Here x is the left edge of a cloth. Each one ends before the next begins, for example
        // -1.15 + 0.6 = -0.55 before -0.4, and the longest still hangs 0.68 above the ground.
        foreach (
            var (x, width, length, color) in new[] {
            (-1.15f, 0.6f, 0.75f, Palette.Daisy), (-0.4f, 0.42f, 0.5f, Palette.Poppy), (0.15f, 0.55f, 0.82f, Palette.Cornflower),
            (0.82f, 0.4f, 0.55f, Palette.Corn) })
        {
            // The cloth is attached at the top, so the wind moves its lower edge most.
            line.Sway(0).Paint(Color.Lerp(color, Palette.Granite, 0.12f), color)
                .Polygon(
                    new Vector3(x, 1.5f, 0), new Vector3(x + width, 1.5f, 0), new Vector3(x + width, 1.5f - length, 0.1f),
                    new Vector3(x, 1.5f - length, 0.07f));
        }

        return line.Thin(false);
    }

    /// <summary>Returns the outline of a boat at a height. It is pointed at the front and flat at the back.</summary>
    private static Vector3[] Hull(float height, float halfWidth, float halfLength) =>
    [
        new(-halfWidth * 0.6f, height, -halfLength),
        new(-halfWidth, height, -halfLength * 0.35f),
        new(-halfWidth, height, halfLength * 0.25f),
        new(-halfWidth * 0.62f, height, halfLength * 0.72f),
        new(0, height, halfLength),
        new(halfWidth * 0.62f, height, halfLength * 0.72f),
        new(halfWidth, height, halfLength * 0.25f),
        new(halfWidth, height, -halfLength * 0.35f),
        new(halfWidth * 0.6f, height, -halfLength),
    ];

    /// <summary>
    /// Adds a post to the given Sculptor and returns that same chain. The cap has four sides and
    /// ends at radius 0, which makes a pyramid. The paint is left on Straw, so callers set their
    /// own colours afterwards.
    /// </summary>
    private static Sculptor FencePost(Sculptor fence) =>
        fence.Paint(Palette.Timber, Palette.Plank).Box(new Vector3(0, 0.46f, 0), new Vector3(0.15f, 0.92f, 0.15f), 0.025f)
        .Paint(Palette.Straw).Turned(new Vector3(0, 0.92f, 0), 4, (0, 0.13f), (0.07f, 0));

    /// <summary>
    /// Draws the wheel lying flat around the local y axis. At then turns it by 90 degrees around z,
    /// so the axle points along x.
    /// </summary>
    private static void Wheel(Sculptor cart, Vector3 center, float radius) => cart.At(center, new Vector3(0, 0, 90), s =>
    {
        s.Paint(Palette.Bark);
        for (var i = 0; i < 10; i++)
        {
            // Ten straight beams join neighbouring points of the circle. The first goes from angle
            // 0 to 36 degrees, and the last ends at a full turn, which closes the rim.
            var ((sin, cos), (nextSin, nextCos)) = (MathF.SinCos(i * MathF.Tau / 10), MathF.SinCos((i + 1) * MathF.Tau / 10));
            s.Beam(new Vector3(sin, 0, cos) * radius, new Vector3(nextSin, 0, nextCos) * radius, radius * 0.11f, radius * 0.11f, 4);
        }

        s.Paint(Palette.Plank);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            // Each beam crosses the centre to the opposite point, so four beams at steps of 45
            // degrees look like eight spokes.
            s.Beam(new Vector3(sin, 0, cos) * radius, new Vector3(-sin, 0, -cos) * radius, radius * 0.06f, radius * 0.06f, 4);
        }

        // Starting at -0.16 and rising by 0.32 of the radius centres the hub on the wheel.
        s.Paint(Palette.Iron).Turned(new Vector3(0, -radius * 0.16f, 0), 6, (0, radius * 0.17f), (radius * 0.32f, radius * 0.17f));
    });

    /// <summary>
    /// Returns the front and back outlines of a board 0.06 thick. It reaches from -length / 2 to
    /// the tip at length, and the point starts at 0.6 of length. For 0.42 these are -0.21, 0.42 and
    /// 0.252. The height stays 0.2 for any length.
    /// </summary>
    private static Vector3[][] Arrow(float length)
    {
        Vector3[] At(float z) =>
            [new(-length * 0.5f, -0.1f, z), new(-length * 0.5f, 0.1f, z), new(length * 0.6f, 0.1f, z), new(length, 0, z),
            new(length * 0.6f, -0.1f, z)];
        return [At(0.03f), At(-0.03f)];
    }
}
