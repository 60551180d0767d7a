/*
 * Composes plants from trunks, lumps and single polygons, and returns the Sculptor before Build so
 * that more can be added. Larger trees pass the result of Trunk to Crown, which adds to the same
 * Sculptor, while the distant ones use FarTree with far fewer faces. Colour and sway stay set
 * until they are changed, so the order of the calls matters: wood comes first, then foliage, then
 * fruit, which Stud places only on faces that sway. Random numbers come from the seed in a fixed
 * order, so an additional draw changes what is built after it.
 */
namespace Pallmere.Content.Art;

/// <summary>Models of trees and shrubs. The seed determines the shape.</summary>
public static class Trees
{
    /// <summary>
    /// Sway is multiplied by the height of a corner and limited to 1, so a leaf at a height of 2.5
    /// gets 0.25, and the limit is reached at 10.
    /// </summary>
    private const float LeafSway = 0.1f;

    /// <summary>
    /// The crown is centred at 1 + 1.5 = 2.5 and its large lump begins near 1.4, so it covers the
    /// end of the trunk at 1.65.
    /// </summary>
    public static Sculptor Oak(int seed = 1) => Crown(Trunk(seed, 0.24f), seed, 1.5f, Palette.Moss, Palette.Grass);

    public static Sculptor Maple(int seed = 1) => Crown(Trunk(seed, 0.2f), seed, 1.3f, Palette.Rust, Palette.Amber);

    public static Sculptor Cherry(int seed = 1) =>
        Crown(Trunk(seed, 0.17f), seed, 1.15f, Color.Lerp(Palette.Blossom, Palette.Poppy, 0.2f), Palette.Blossom);

    /// <summary>A simple oak that is only seen from far away.</summary>
    public static Sculptor FarOak(int seed = 1) => FarTree(seed, Palette.Moss, Palette.Grass);

    /// <summary>A simple maple that is only seen from far away.</summary>
    public static Sculptor FarMaple(int seed = 1) => FarTree(seed, Palette.Rust, Palette.Amber);

    /// <summary>An apple tree with ripe apples on its sunny side.</summary>
    public static Sculptor Apple(int seed = 1) =>
        Crown(Trunk(seed, 0.17f), seed, 1.15f, Palette.Leaf, Palette.Sprout).Paint(Palette.Tomato, Palette.Poppy)
            .Stud(16, 1.7f, seed, static s => s.Blob(default, new Vector3(0.125f), 0, 1, 0));

    public static Sculptor Birch(int seed = 1)
    {
        var random = new Random(seed);
        // The position of the tip, used as the end of the trunk and as the line along which the
        // marks are placed.
        var lean = new Vector3(random.Range(-0.2f, 0.2f), 3.6f, random.Range(-0.2f, 0.2f));
        var tree = new Sculptor().Sway(0.02f).Paint(Palette.Cream).Beam(default, lean, 0.13f, 0.06f, 7);
        tree.Paint(Palette.Granite);
        for (var i = 0; i < 6; i++)
        {
            // The marks sit at 12 to 57 percent of the trunk. Their distance of 0.125 from its
            // middle is just more than its radius there, at most about 0.122, so the bark does not
            // cover them. They are added before the sway changes, so that they move with the
            // trunk.
            var spot = Vector3.Lerp(default, lean, 0.12f + i * 0.09f);
            tree.At(spot, new Vector3(0, i * 137, 0), s => s
                .Polygon(new(0.06f, -0.02f, 0.125f), new(0.06f, 0.02f, 0.125f), new(-0.06f, 0.02f, 0.125f), new(-0.06f, -0.02f, 0.125f)));
        }

        tree.Sway(LeafSway).Paint(Palette.Grass, Palette.Meadow);
        for (var i = 0; i < 6; i++)
        {
            // A step of 2.4 radians, about 137 degrees, keeps successive lumps from lining up.
            // They rise by 0.42 each and shrink from 0.75 to 0.4. Only the lowest and largest has
            // 80 faces, the others have 20.
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var size = 0.75f - i * 0.07f;
            tree.Blob(
                new Vector3(sin * 0.42f, 2 + i * 0.42f, cos * 0.42f) + lean * 0.05f, new Vector3(size, size * 0.85f, size), 0.14f,
                seed + i, i == 0 ? 1 : 0);
        }

        return tree;
    }

    /// <summary>
    /// The lump reaches from about 0.4 to 5, so it hides the end of the trunk at 0.9. Its detail of
    /// 2 gives 320 faces, because this one shape is the whole crown.
    /// </summary>
    public static Sculptor Poplar(int seed = 1) => new Sculptor().Sway(0.02f)
        .Paint(Palette.Bark).Post(default, 0.2f, 0.14f, 0.9f, 7)
        .Sway(0.03f).Paint(Palette.Moss, Palette.Grass)
        .Blob(new Vector3(0, 2.7f, 0), new Vector3(0.85f, 2.3f, 0.85f), 0.06f, seed, 2);

    /// <summary>A pine with layers of branches, which become smaller and brighter towards the top.</summary>
    public static Sculptor Pine(int seed = 1, int skirts = 5) => Pine(seed, skirts, snow: false);

    /// <summary>A pine with snow on every second layer of branches.</summary>
    public static Sculptor SnowyPine(int seed = 1, int skirts = 5) => Pine(seed, skirts, snow: true);

    private static Sculptor Pine(int seed, int skirts, bool snow)
    {
        var random = new Random(seed);
        // The sway is set after the post, so the trunk stands still.
        var tree = new Sculptor().Paint(Palette.Bark).Post(default, 0.2f, 0.12f, 1, 6).Sway(0.022f);
        for (var i = 0; i < skirts; i++)
        {
            // The share stays below 1: five layers have 0 to 0.8, and so radii from 1.45 to 0.65.
            // The first layer reaches from 0.65 to about 2.23 and the second begins at 1.43, so
            // they overlap and no trunk shows between them.
            var share = i / (float)skirts;
            var radius = float.Lerp(1.45f, 0.45f, share);
            var low = 0.65f + i * 0.78f;
            var high = 0.65f + i * 0.78f + radius * 0.85f + 0.35f;
            var lower = Color.Lerp(Palette.Pine, Palette.Fern, share * 0.5f);
            var upper = Color.Lerp(Palette.Pine, Palette.Fern, share * 0.6f + 0.4f);
            // Counting from the top makes the highest layer white for any number of layers. With
            // five, these are the layers 4, 2 and 0.
            var isWhite = snow && (skirts - i) % 2 == 1;
            tree.Paint(isWhite ? Color.Lerp(upper, Palette.Snow, 0.35f) : lower, isWhite ? Palette.Snow : upper);
            Skirt(tree, new Vector3(random.Range(-0.05f, 0.05f), low, random.Range(-0.05f, 0.05f)), radius, high - low, 9, random);
        }

        return tree;
    }

    public static Sculptor Willow(int seed = 1)
    {
        var tree = Crown(Trunk(seed, 0.28f), seed, 1.2f, Palette.Moss, Palette.Meadow);
        var random = new Random(seed);
        tree.Thin().Sway(0.07f);
        for (var i = 0; i < 66; i++)
        {
            // The strands form two rings of 33. The integer division i / 33 is 0 or 1, so the
            // second ring is turned by half a step and fills the gaps of the first, closer to the
            // trunk.
            var (sin, cos) = MathF.SinCos((i % 33 + i / 33 * 0.5f) * MathF.Tau / 33);
            // This direction is horizontal and at a right angle to the way outwards, so the strand
            // shows its broad side.
            var side = new Vector3(cos, 0, -sin) * random.Range(0.07f, 0.11f);
            var reach = i < 33 ? random.Range(1.42f, 1.66f) : random.Range(1, 1.3f);
            var top = new Vector3(sin * reach * 0.93f, 2.45f, cos * reach * 0.93f);
            var knee = new Vector3(sin * reach * 1.08f, random.Range(1.5f, 1.75f), cos * reach * 1.08f);
            var tip = new Vector3(sin * reach * 1.12f, random.Range(0.45f, 1.05f), cos * reach * 1.12f);
            // The four corners form a narrow kite that is widest at the knee. It is a single
            // surface, so it needs Thin, which is switched off again at the end so that later
            // shapes are not affected.
            tree.Paint(Palette.Moss, Color.Lerp(Palette.Grass, Palette.Meadow, random.NextSingle()))
                .Polygon(tip, knee - side, top, knee + side);
        }

        return tree.Thin(false);
    }

    public static Sculptor Bush(int seed = 1)
    {
        var bush = new Sculptor().Sway(0.05f).Paint(Palette.Moss, Palette.Grass)
            .Blob(new Vector3(0, 0.36f, 0), new Vector3(0.42f, 0.4f, 0.42f), 0.1f, seed);
        var random = new Random(seed);
        for (var i = 0; i < 5; i++)
        {
            // Adding the seed turns the whole ring, so that bushes differ in more than their
            // surface.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + seed);
            var size = random.Range(0.25f, 0.36f);
            // The centre is at three quarters of the radius, so the lump sinks a little into the
            // ground and leaves no gap below it.
            bush.Paint(Palette.Moss, Color.Lerp(Palette.Grass, Palette.Meadow, random.NextSingle()))
                .Blob(new Vector3(sin * 0.46f, size * 0.75f, cos * 0.42f), new Vector3(size), 0.1f, seed + i);
        }

        return bush;
    }

    public static Sculptor BerryBush(int seed = 1)
    {
        // Stud finds places because the bush has a sway of 0.05, and the berries inherit this sway
        // and move with the leaves.
        return Bush(seed).Paint(Palette.Tomato).Stud(16, 0.2f, seed, static s => s.Blob(default, new Vector3(0.06f), 0, 1, 0));
    }

    /// <summary>
    /// The two discs for the cut surface lie on top of each other. The inner one begins at 0.436,
    /// just above the outer one, which ends at 0.435, so their surfaces do not coincide.
    /// </summary>
    public static Sculptor Stump() => new Sculptor()
        .Paint(Palette.Bark).Turned(default, 9, (0, 0.42f), (0.1f, 0.32f), (0.42f, 0.29f))
        .Paint(Palette.Plank).Turned(new Vector3(0, 0.42f, 0), 9, (0, 0.25f), (0.015f, 0.25f))
        .Paint(Palette.Timber).Turned(new Vector3(0, 0.436f, 0), 9, (0, 0.13f), (0.01f, 0.13f))
        .Paint(Palette.Bark).Beam(new Vector3(0.2f, 0.1f, 0.1f), new Vector3(0.62f, 0, 0.25f), 0.11f, 0.04f)
        .Beam(new Vector3(-0.2f, 0.1f, 0.1f), new Vector3(-0.5f, 0, 0.42f), 0.1f, 0.04f)
        .Beam(new Vector3(0, 0.1f, -0.2f), new Vector3(-0.12f, 0, -0.62f), 0.1f, 0.04f);

    /// <summary>
    /// The pale discs stand out 0.015 beyond the ends and are 0.05 narrower than the log, so a rim
    /// of bark remains visible around them.
    /// </summary>
    public static Sculptor Log() => new Sculptor()
        .Paint(Palette.Bark).Beam(new Vector3(-1, 0.24f, 0), new Vector3(1, 0.24f, 0), 0.25f, 0.22f, 9)
        .Paint(Palette.Plank).Beam(new Vector3(-1.015f, 0.24f, 0), new Vector3(-0.98f, 0.24f, 0), 0.2f, 0.2f, 9)
        .Beam(new Vector3(0.98f, 0.24f, 0), new Vector3(1.015f, 0.24f, 0), 0.17f, 0.17f, 9)
        .Paint(Palette.Bark).Beam(new Vector3(0.3f, 0.35f, 0), new Vector3(0.45f, 0.7f, 0.15f), 0.08f, 0.05f)
        .Paint(Palette.Moss, Palette.Grass).Blob(new Vector3(-0.4f, 0.43f, 0), new Vector3(0.35f, 0.08f, 0.18f), 0.1f, 3);

    private static Sculptor FarTree(int seed, Color lower, Color upper)
    {
        // This lump has 80 faces and the five below have 20 each, so the foliage has 180 faces,
        // compared with 1120 for the 14 lumps of Crown.
        var tree = new Sculptor().Paint(Palette.Bark).Post(default, 0.27f, 0.17f, 1.5f, 5).Sway(LeafSway).Paint(lower, upper)
            .Blob(new Vector3(0, 2.45f, 0), new Vector3(1.2f, 1.15f, 1.2f), 0.1f, seed);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + seed);
            tree.Blob(new Vector3(sin * 0.92f, 1.95f + i % 2 * 0.5f, cos * 0.92f), new Vector3(0.72f, 0.6f, 0.72f), 0.1f, seed + i, 0);
        }

        return tree;
    }

    private static Sculptor Trunk(int seed, float radius)
    {
        const float Height = 1.65f;
        // Crown starts its own generator with the plain seed. The factor gives the trunk other
        // numbers, so that its bend is not tied to the crown, except for seed 0.
        var random = new Random(seed * 31);
        var bend = new Vector3(random.Range(-0.12f, 0.12f), Height * 0.55f, random.Range(-0.12f, 0.12f));
        var top = new Vector3(bend.X * 0.3f, Height, bend.Z * 0.3f);
        // No sway is set here, so the wood stays still and Stud ignores its faces. The first beam
        // begins at 0.25, inside the foot that ends at 0.3, and the following ones begin at the
        // bend, so the joints are covered.
        return new Sculptor().Paint(Palette.Bark, Palette.Timber)
            .Turned(default, 7, (0, radius * 1.7f), (0.16f, radius * 1.1f), (0.3f, radius))
            .Beam(new Vector3(0, 0.25f, 0), bend, radius, radius * 0.85f, 7)
            .Beam(bend, top, radius * 0.85f, radius * 0.7f, 7)
            .Beam(bend, bend + new Vector3(0.55f, 0.75f, 0.2f), radius * 0.5f, radius * 0.3f, 5)
            .Beam(bend, bend + new Vector3(-0.45f, 0.8f, -0.3f), radius * 0.5f, radius * 0.3f, 5);
    }

    /// <summary>Adds a large lump with smaller ones around it, like a summer cloud that is darker at the bottom.</summary>
    private static Sculptor Crown(Sculptor tree, int seed, float size, Color lower, Color upper)
    {
        var random = new Random(seed);
        var middle = new Vector3(0, 1 + size, 0);
        tree.Sway(LeafSway).Paint(lower, upper).Blob(middle, new Vector3(0.84f, 0.74f, 0.84f) * size, 0.08f, seed);
        for (var i = 0; i < 13; i++)
        {
            // There are seven lumps in the lower ring, five in the upper ring and one at the top.
            var (reach, height, turn) = i < 7 ? (0.72f, -0.2f, i * 360 / 7) : i < 12 ? (0.52f, 0.34f, i * 72 + 20) : (0.06f, 0.66f, 0);
            // Each lump strays by up to 9 degrees from its even place, and the seed turns the
            // whole crown by 50 degrees for each step.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn + random.Range(-9, 9) + seed * 50));
            var lump = size * random.Range(0.4f, 0.52f);
            var place = middle + new Vector3(sin * reach, height + random.Range(-0.09f, 0.09f), cos * reach) * size;
            var shade = random.Range(-0.14f, 0.1f);
            // The lower colour depends on the height of the lump: without the random shade, the
            // mix is 0 in the lower ring, 0.27 in the upper ring and 0.43 at the top. The upper
            // colour is almost the same for all lumps.
            tree.Paint(Color.Lerp(lower, upper, height * 0.5f + 0.1f + shade), Color.Lerp(lower, upper, 0.9f + shade))
                .Blob(place, new Vector3(lump, lump * 0.84f, lump), 0.1f, seed + i);
        }

        return tree;
    }

    /// <summary>
    /// Adds one layer of a pine as an open cone of triangles from a tip to a jagged rim. It draws
    /// from the generator of the caller, so a different number of points also changes the layers
    /// above.
    /// </summary>
    private static void Skirt(Sculptor tree, Vector3 foot, float radius, float height, int points, Random random)
    {
        var rim = new Vector3[points * 2];
        for (var i = 0; i < rim.Length; i++)
        {
            // Neighbours are one step apart and move by at most 0.15 of a step, so they cannot
            // change places and fold the rim.
            var (sin, cos) = MathF.SinCos((i + random.Range(-0.15f, 0.15f)) * MathF.Tau / rim.Length);
            // Even corners are points that reach far out and hang down by 0.1. Odd ones are
            // notches at 78 percent of the radius, slightly raised.
            var reach = i % 2 == 0 ? radius * random.Range(0.92f, 1.08f) : radius * 0.78f;
            rim[i] = foot + new Vector3(sin * reach, i % 2 == 0 ? -0.1f : 0.06f, cos * reach);
        }

        // There is no underside, because every camera looks down.
        for (var i = 0; i < rim.Length; i++)
            tree.Polygon(foot + new Vector3(0, height, 0), rim[i], rim[(i + 1) % rim.Length]);
    }
}
