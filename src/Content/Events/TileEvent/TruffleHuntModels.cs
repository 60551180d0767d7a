/*
 * Describes the shapes of the Truffle Hunt as chains of calls on a Sculptor, most of them wrapped
 * in a ModelKit. Obstacles and prizes use ModelKit.Of, while things to find go through Find, which
 * adds the half-hidden form. Toadstool, Hog and Fallen are shared building blocks, so a change to
 * one shows in several models. Paint and glow stay in force for the shapes that follow, which
 * makes the order of the calls matter.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Content.Events;

using static Palette;

/// <summary>The models of the Truffle Hunt: the obstacles on the tiles, the things below them, and the two prizes.</summary>
public static class TruffleHuntModels
{
    /// <summary>
    /// Static fields are set in the order of the text, so the colors stand above the kits whose
    /// leaves read them.
    /// </summary>
    private static readonly Color[] Autumn = [Rust, Amber, Carrot, Corn, Brick];

    /// <summary>Leaves that lie flat on the ground.</summary>
    public static Sculptor Litter() => new Sculptor().Times(14, static (s, i) => s.Facing(default, i * 137.5f, around => around
        .Facing(new(0, 0.04f, 0.36f * MathF.Sqrt(i)), i * 50, leaf => leaf.Paint(Autumn[i % Autumn.Length])
            .Sheet(new(0, 0, -0.2f), new(-0.13f, 0.03f, 0), new(0, 0.01f, 0.22f), new(0.13f, 0.03f, 0)))));

    /// <summary>
    /// Two toadstools of unequal size, which TruffleWood scatters in the wood and also shows on its
    /// islet.
    /// </summary>
    public static Sculptor Toadstools() => new Sculptor()
        .At(default, static s => Toadstool(s, 0.42f)).At(new(0.5f, 0, -0.2f), static s => Toadstool(s, 0.26f));

    /// <summary>
    /// The leaves follow a spiral with steps of 137.5 degrees, which keeps them from lining up. The
    /// square root spreads them evenly over the area, and the added half keeps the share between
    /// 0.09 and 0.996, so it stays below 1 as Fallen needs.
    /// </summary>
    public static ModelKit LeafPile { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Paint(Rust, Amber).Blob(new(0, 0.05f, 0), new(0.84f, 0.52f, 0.84f), 0.1f, 3)
        .Times(64, static (s, i) => s.Facing(default, i * 137.5f, leaf => Fallen(leaf, i, MathF.Sqrt((i + 0.5f) / 64)))));

    /// <summary>
    /// The profile pairs a height with a radius: 0.66 wide at the ground and 0.46 at the top, 0.68
    /// high. The two thin discs start where the bark ends, at 0.68 and 0.7, and form the cut face.
    /// </summary>
    public static ModelKit WoodStump { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        .Paint(Bark, Timber).Turned(default, 8, (0, 0.66f), (0.2f, 0.52f), (0.68f, 0.46f))
        .Around(default, 5, static (s, _) => s.Beam(new(0, 0.2f, 0.35f), new(0.12f, 0, 0.9f), 0.17f, 0.05f, 4))
        .Paint(Straw).Post(new(0, 0.68f, 0), 0.39f, 0.39f, 0.02f).Paint(Palette.Plank).Post(new(0, 0.7f, 0), 0.2f, 0.2f, 0.01f)
        .At(new(0.55f, 0, -0.5f), static s => Toadstool(s, 0.22f)));

    /// <summary>
    /// Borrows the first shape of the large stone, so a change to that obstacle is seen here too.
    /// </summary>
    public static ModelKit WoodBoulder { get; } = ModelKit.Of(4, 4, static () => ObstacleModels.StoneLarge.Shape(0));

    /// <summary>A low oak, which hides little of the tile behind it.</summary>
    public static ModelKit WoodOak { get; } =
        ModelKit.Of(4, 4, static () => new Sculptor().Put(ObstacleModels.OldOak.Shape(0), default, 0, 0.5f));

    /// <summary>
    /// The posts stand at 0.78 on both sides, as Twice repeats a shape on the other side. The glow
    /// is set back to 0 after the lamps, or the boards would shine as well. The five boards rise
    /// toward the middle, with heights of 0.99, 1.12, 1.25, 1.12 and 0.99.
    /// </summary>
    public static ModelKit WoodGate { get; } = ModelKit.Of(4, 4, static () => new Sculptor().Facing(default, 45, static gate => gate
        .Twice(static s => s.Paint(Granite, Stone).Block(new(0.78f, 0, 0), new(0.36f, 1.5f, 0.36f), 0.04f)
            .Paint(Lamp).Glow(0.8f).Ball(new(0.78f, 1.64f, 0), 0.16f).Glow(0))
        .Paint(Cream, Daisy)
        .Times(5, static (s, i) => s.Block(new(i * 0.24f - 0.48f, 0.1f, 0), new(0.15f, 1.25f - MathF.Abs(i - 2) * 0.13f, 0.06f)))
        .Paint(Teal).Box(new(0, 0.35f, -0.05f), new(1.2f, 0.12f, 0.05f)).Box(new(0, 0.85f, -0.05f), new(1.2f, 0.12f, 0.05f))
        .Bunting(new(-0.78f, 1.85f, 0), new(0.78f, 1.85f, 0))));

    /// <summary>
    /// The glow needs no reset here, because the star is the last shape of its sculptor.
    /// </summary>
    public static ModelKit Star { get; } = Find(static s => s.Paint(Amber, Gold).Glow(0.15f).Star(new(0, 0.6f, 0), 0.6f, 0.28f, 5, 0.2f));

    /// <summary>Three chestnuts in an open, prickly shell.</summary>
    public static ModelKit Chestnuts { get; } = Find(static s => s
        .Paint(Leaf, Sprout).Turned(default, 9, (0, 0.3f), (0.18f, 0.54f), (0.36f, 0.56f))
        .Times(40, static (husk, i) => husk.Facing(default, i * 137.5f, prickle => prickle
            .Beam(new(0, 0.05f + i * 0.0075f, 0.45f), new(0, 0.06f + i * 0.0125f, 0.74f), 0.05f, 0, 4)))
        .Around(default, 3, static (t, _) => t.At(new(0, 0.24f, 0.25f), new(16, 0, 0), static nut => nut
            .Paint(Brick, Soil).Turned(default, 9, (0, 0.12f), (0.16f, 0.27f), (0.34f, 0.23f), (0.46f, 0.08f))
            .Paint(Straw).Turned(new(0, 0.45f, 0), 5, (0, 0.08f), (0.1f, 0)))));

    /// <summary>
    /// The blade ends at 0.5, where the handle starts, and the handle ends at 1.25 inside the grip.
    /// The tool leans 14 degrees to one side and the rake as much to the other.
    /// </summary>
    public static ModelKit Spade { get; } = Find(static s => s.At(default, new(0, 0, -14), static tool => tool
        .Paint(Slate, Ice).Block(default, new(0.45f, 0.5f, 0.07f))
        .Paint(Palette.Plank).Post(new(0, 0.5f, 0), 0.05f, 0.05f, 0.75f, 5).Paint(Poppy).Box(new(0, 1.27f, 0), new(0.36f, 0.1f, 0.1f))));

    /// <summary>
    /// The head is at the top, so the rake stands on the end of its handle. The five tines are
    /// centered on it, from -0.32 to 0.32.
    /// </summary>
    public static ModelKit Rake { get; } = Find(static s => s.At(default, new(0, 0, 14), static tool => tool
        .Paint(Palette.Plank).Post(default, 0.05f, 0.05f, 1.05f, 5).Paint(Teal).Box(new(0, 1.05f, 0), new(0.75f, 0.1f, 0.1f))
        .Times(5, static (t, i) => t.Post(new(i * 0.16f - 0.32f, 1.1f, 0), 0.04f, 0.02f, 0.26f, 4))));

    public static ModelKit Pig { get; } = Find(static s => Hog(s, Piglet, Blossom));

    public static ModelKit Errand { get; } =
        Find(static s => s.Paint(Timber).Post(default, 0.06f, 0.05f, 0.6f, 5).At(new(0, 0.8f, -0.05f), new(25, 0, 5),
        static note => note.Paint(Cream, Daisy).Box(default, new(0.8f, 0.6f, 0.05f)).Paint(Poppy).Ball(new(0, -0.03f, -0.03f), 0.1f)
            .Paint(Timber).Twice(static side => side.Rod(new(0.38f, 0.28f, -0.03f), new(0, -0.03f, -0.03f), 0.015f))));

    /// <summary>
    /// The pig is raised by 0.35, the height of the block, so that its feet meet the top. Hog
    /// returns the sculptor, and the golden ball is therefore placed in the turned and scaled space
    /// of the pig, at its chest.
    /// </summary>
    public static ModelKit StonePig { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Granite, Stone).Block(default, new(1.25f, 0.35f, 1.25f), 0.06f)
        .At(new(0, 0.35f, 0), new(0, 35, 0), new(1.15f), static s => Hog(s, Stone, Chalk).Paint(Gold).Ball(new(0, 0.1f, -0.55f), 0.12f)));

    /// <summary>
    /// The door and the window lie at distances of 0.47 and 0.42 from the axis, close to the
    /// surface of a stem that is about 0.5 wide at the foot. A different size of the toadstool
    /// would require moving both.
    /// </summary>
    public static ModelKit ToadstoolHouse { get; } =
        ModelKit.Of(4, 4, static () => new Sculptor().At(default, static s => Toadstool(s, 1.05f))
        .Door(new(0, 0, -0.47f), 0.36f, 0.66f, Teal).Facing(default, 80, static s => s.Pane(new(0, 0.62f, -0.42f), 0.22f, 0.24f))
        .Paint(Brick).Post(new(0.35f, 1.5f, 0.2f), 0.1f, 0.12f, 0.5f, 5).At(new(0.7f, 0, -0.6f), static s => Toadstool(s, 0.25f)));

    /// <summary>Creates the model of a thing to find. In step 0 only a small part of it is visible below the obstacle.</summary>
    private static ModelKit Find(Action<Sculptor> shape, [CallerMemberName] string name = "") =>
        ModelKit.InSteps(4, 4, 1, step => new Sculptor().At(
            step == 0 ? new(-0.52f, 0.2f, -0.52f) : default, new(0, 45, 0), new(step == 0 ? 0.6f : 1.1f), shape), $"Found {name}");

    /// <summary>
    /// Lays a leaf on a dome that follows the pile: share 0 is the top, at a height of 0.62, and
    /// share 1 the rim, at 0.12 and 0.84 from the middle. A share above 1 would give the root of a
    /// negative number. The tilt grows to 48 degrees toward the rim, and the remainders vary turn,
    /// roll and color without random numbers, so the pile looks the same each time.
    /// </summary>
    private static void Fallen(Sculptor pile, int number, float share) => pile
        .At(new(0, 0.12f + 0.5f * MathF.Sqrt(1 - share * share), 0.84f * share),
            new(share * 48, number * 50 % 70 - 35, number % 3 * 12 - 12), leaf => leaf
            .Paint(Autumn[number % Autumn.Length]).Sheet(new(0, 0, -0.19f), new(-0.12f, 0.03f, 0), new(0, 0, 0.19f), new(0.12f, 0.03f, 0)));

    /// <summary>
    /// At size 1 the stem is 1 high and the cap starts at 0.95, slightly below its end, so no gap
    /// shows. The cap ends at 1.65. Of the five spots, numbers 0, 2 and 4 sit low and wide, and 1
    /// and 3 higher and closer to the middle, as the cap narrows.
    /// </summary>
    private static void Toadstool(Sculptor model, float size) => model.At(default, default, new(size), static s => s
        .Paint(Straw, Cream).Turned(default, 8, (0, 0.48f), (0.45f, 0.45f), (1, 0.34f))
        .Paint(Tomato, Poppy).Turned(new(0, 0.95f, 0), 9, (0, 0.88f), (0.3f, 0.78f), (0.6f, 0.42f), (0.7f, 0))
        .Paint(Daisy).Around(default, 5, static (spot, i) =>
            spot.Blob(i % 2 == 0 ? new(0, 1.28f, 0.7f) : new(0, 1.5f, 0.44f), new(0.14f, 0.09f, 0.12f), 0, 1, 0)));

    /// <summary>
    /// The pig looks toward negative z. Each side starts by painting the skin again, because the
    /// eye at its end leaves coal as the current color.
    /// </summary>
    private static Sculptor Hog(Sculptor model, Color skin, Color light) => model
        .Paint(skin, light).Blob(new(0, 0.45f, 0.08f), new(0.32f, 0.3f, 0.44f), 0).Ball(new(0, 0.52f, -0.33f), 0.25f, 1)
        .Paint(skin).Rod(new(0, 0.47f, -0.5f), new(0, 0.46f, -0.66f), 0.11f, 6)
        .Twice(s => s.Paint(skin).Post(new(0.17f, 0, -0.15f), 0.07f, 0.09f, 0.3f, 5).Post(new(0.17f, 0, 0.3f), 0.07f, 0.09f, 0.3f, 5)
            .Post(new(0.15f, 0.68f, -0.33f), 0.1f, 0, 0.2f, 4).Paint(Coal).Ball(new(0.11f, 0.61f, -0.53f), 0.035f));
}
