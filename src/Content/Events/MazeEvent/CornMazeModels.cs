/*
 * Holds the models of the corn maze: walls, ripe corn, things to find, arches and the fair's cart
 * and garland. Most are kits, built from three shared helpers: Stalk plants one corn stalk of a
 * square, Gourd makes a pumpkin of any size, and Arch is the same for the way out and for the
 * plain arch.
 */
namespace Pallmere.Content.Events;

using static Palette;

/// <summary>The models of the Corn Maze. Green corn is a wall, and golden corn can be cut.</summary>
public static class CornMazeModels
{
    public const string Gate = "Gate";

    /// <summary>
    /// Sixteen stalks fill the square only because Stalk is told there are 4 in a row; the count
    /// must be the square of that number, as with 9 and 3 in RipeCorn.
    /// </summary>
    public static ModelKit GreenCorn { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Paint(Moss, Leaf).Block(default, new(1.6f, 0.45f, 1.6f), 0, 0.9f)
        .Times(16, static (s, i) => Stalk(s, i, 4, Leaf, Sprout, hasCob: false)));

    public static ModelKit RipeCorn { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Times(9, static (s, i) => Stalk(s, i, 3, Amber, Corn, hasCob: true)));

    public static ModelKit Pumpkin { get; } = ModelKit.Of(2, 2, static () => new Sculptor().At(default, static s => Gourd(s, 0.5f)));

    public static ModelKit MazeScarecrow { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Facing(default, 45, static model => model
        .Paint(Timber).Post(default, 0.05f, 0.05f, 1.5f, 5)
        .Paint(Denim).Block(new(0, 0.55f, 0), new(0.42f, 0.4f, 0.22f)).Paint(Poppy).Block(new(0, 0.95f, 0), new(0.46f, 0.45f, 0.25f))
        .Twice(static s => s.Paint(Poppy).Rod(new(0.2f, 1.3f, 0), new(0.58f, 1.34f, 0), 0.1f, 5)
            .Paint(Straw).Beam(new(0.56f, 1.34f, 0), new(0.76f, 1.3f, 0), 0.04f, 0.12f, 4)
            .Post(new(0.11f, 0.35f, 0), 0.12f, 0.05f, 0.22f, 4)
            .Paint(Coal).Ball(new(0.08f, 1.62f, -0.19f), 0.035f))
        .Paint(Sand, Cream).Ball(new(0, 1.58f, 0), 0.22f, 1)
        .Paint(Wheat, Straw).Turned(new(0, 1.72f, 0), 8, (0, 0.38f), (0.05f, 0.2f), (0.28f, 0.12f), (0.3f, 0))));

    /// <summary>
    /// The railing is a part of its own with its origin at one end, x = -0.6. It is 1.2 long, so it
    /// closes the opening evenly up to 0.6.
    /// </summary>
    public static ModelKit WayOut { get; } = ModelKit.Of(4, 4, Arch)
        .With(new KitPart(Gate, new(-0.6f, 0, 0), static s => s.Railing(default, new(1.2f, 0, 0), 0.8f, Cream)));

    public static ModelKit CornArch { get; } = ModelKit.Of(4, 4, Arch);

    /// <summary>
    /// The pumpkin sits on straw 0.25 high. The disc is at z = -0.78, just in front of the star at
    /// -0.74, so that it is not hidden.
    /// </summary>
    public static ModelKit PrizePumpkin { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Wheat, Straw).Block(default, new(1.35f, 0.25f, 1.35f), 0.05f).At(new(0, 0.25f, 0), static s => Gourd(s, 0.75f))
        .Paint(Cornflower).Star(new(0, 0.75f, -0.74f), 0.24f, 0.18f, 9).Paint(Gold).Disc(new(0, 0.75f, -0.78f), 0.1f, 0.03f));

    /// <summary>
    /// Seven stripes of 0.2 make a body 1.4 wide, and seven of 0.22 an awning of 1.54, which juts
    /// out 0.07 at each end.
    /// </summary>
    public static ModelKit PopcornCart { get; } = ModelKit.Of(4, 3, static () => new Sculptor()
        .Times(7, static (s, i) => s.Paint(i % 2 == 0 ? Poppy : Daisy).Block(new(i * 0.2f - 0.6f, 0.35f, 0), new(0.2f, 0.6f, 0.8f))
            .Block(new(i * 0.22f - 0.66f, 1.75f, 0), new(0.22f, 0.14f, 1)))
        .Lumps(new(0, 1, 0), 0.34f, 9, 0.17f, Straw, Daisy)
        .Twice(static s => s.Paint(Gold)
            .Post(new(0.65f, 0.95f, -0.35f), 0.03f, 0.03f, 0.8f, 4)
            .Post(new(0.65f, 0.95f, 0.35f), 0.03f, 0.03f, 0.8f, 4))
        .Wheel(new(0.3f, 0.38f, -0.46f), 0.38f, Gold).Wheel(new(0.3f, 0.38f, 0.46f), 0.38f, Gold)
        .Paint(Iron).Post(new(-0.6f, 0, 0), 0.04f, 0.04f, 0.36f, 4).Rod(new(-0.7f, 0.8f, 0), new(-0.98f, 0.9f, 0), 0.035f)
        .Paint(Corn).Star(new(0, 2.08f, 0), 0.22f, 0.1f));

    /// <summary>Two poles with a string of flags between them.</summary>
    public static Sculptor Garland() => new Sculptor()
        .Twice(static s => s.Pennant(new(2, 0, 0), 1.9f, Poppy)).Bunting(new(-2, 1.7f, 0), new(2, 1.7f, 0));

    /// <summary>
    /// The hoop starts at 1.7, where the side sheaves end. The cobs fan out from its centre at
    /// angles from -75 to 75 degrees in steps of 25, at a distance of 1.02, beyond the hoop's
    /// radius of 0.9.
    /// </summary>
    private static Sculptor Arch() => new Sculptor()
        .Twice(static s => s.Paint(Wheat, Straw).Turned(new(0.78f, 0, 0), 7, (0, 0.24f), (0.9f, 0.14f), (1.7f, 0.2f))
            .Paint(Poppy).Post(new(0.78f, 0.85f, 0), 0.17f, 0.17f, 0.12f, 7).At(new(0.75f, 0, -0.5f), static side => Gourd(side, 0.24f)))
        .Paint(Wheat, Straw).Hoop(new(0, 1.7f, 0), 0.9f, 0.26f, 0.3f, 8, 180)
        .Times(7, static (s, i) => s.At(new(0, 1.7f, -0.08f), new(0, 0, i * 25 - 75), static ray => ray
            .Paint(Amber, Corn).Blob(new(0, 1.02f, 0), new(0.1f, 0.24f, 0.1f), 0, 1, 0)));

    /// <summary>
    /// The number gives column and row, centred on the origin: with 4 across, the spacing is 1.85 /
    /// 4 = 0.4625 and the outer stalks are at about 0.69. Heights vary by up to 0.2 without chance,
    /// so ripe corn is 1.35 to 1.55 tall. The cob ends at a fixed 1.15, which suits only the tall
    /// stalks.
    /// </summary>
    private static void Stalk(Sculptor field, int number, int across, Color low, Color high, bool hasCob)
    {
        var place = new Vector3(number % across - (across - 1) / 2f, 0, number / across - (across - 1) / 2f) * (1.85f / across);
        var height = (hasCob ? 1.35f : 0.85f) + number * 7 % 5 * 0.05f;
        field.Facing(place, number * 67, stalk => stalk.Sway(0.04f).Paint(low, high).Post(default, 0.06f, 0.02f, height, 3)
            .Around(default, hasCob ? 5 : 4, (s, i) => s.At(new(0, height * (0.72f - i * 0.1f), 0), static leaf =>
                leaf.Sheet(default, new(-0.11f, 0.2f, 0.2f), new(0, 0.17f, 0.5f), new(0.11f, 0.2f, 0.2f))))
            .When(hasCob, s => s.Paint(Straw).Post(new(0, height - 0.05f, 0), 0.05f, 0, 0.25f, 3)
                .Paint(Corn).Beam(new(0.03f, 0.75f, 0), new(0.2f, 1.15f, 0), 0.13f, 0.09f, 4)));
    }

    /// <summary>
    /// The shape is drawn at unit size and then scaled from its base, so callers work out heights
    /// by multiplying. At size 0.75 the ribs are centred at 0.62 * 0.75 = 0.465 above the base.
    /// </summary>
    private static void Gourd(Sculptor model, float size) => model.At(default, default, new(size), static s => s
        .Paint(Rust, Carrot).Around(default, 7, static (rib, _) => rib.Blob(new(0, 0.62f, 0.45f), new(0.46f, 0.68f, 0.55f), 0, 1, 0))
        .Paint(Moss).Beam(new(0, 1, 0), new(0.12f, 1.5f, 0), 0.16f, 0.08f, 4));
}
