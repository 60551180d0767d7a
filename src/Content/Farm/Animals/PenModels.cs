/*
 * Builds sheds, troughs and fences for the animals from simple shapes. The front of a model faces
 * towards negative z, and Stall leaves that side open for the cowshed and the sheep shed. Each
 * trough kit adds its feed with With, under the shared name Feed, and AnimalsContent looks the
 * part up by that name to give it to the view.
 */
namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>
/// The models of the places where animals live and eat. The feed in a trough is a separate part, which is hidden while the trough is empty.
/// </summary>
public static class PenModels
{
    /// <summary>
    /// Both the kits below and the lookup in AnimalsContent use this constant, so a trough for a
    /// new animal must name its part with it too.
    /// </summary>
    public const string Feed = "Feed";

    public static ModelKit ChickenCoop { get; } = ModelKit.Built(6, 6, static () => new Sculptor()
        .Put(Buildings.ChickenCoop(), new(0.1f, 0, 0.3f), 0, 1.15f).Paint(Amber, Straw).Post(new(0.85f, 0, -0.95f), 0.25f, 0.36f, 0.14f)
        .Lumps(new(0.85f, 0.16f, -0.95f), 0.17f, 3, 0.11f, Cream, Daisy));

    /// <summary>
    /// The golden piece hangs at z -1.1, just before the open front, which is at 2.1 / 2 = 1.05. A
    /// deeper stall would swallow it.
    /// </summary>
    public static ModelKit Cowshed { get; } = ModelKit.Built(8, 6, static () => Stall(new(3.2f, 1.9f, 2.1f), Brick, Poppy, Slate, Stone)
        .Put(Yard.HayBale(), new(0.9f, 0, 0.2f), 80, 0.8f)
        .Paint(Amber, Gold).Turned(new(0, 1.45f, -1.1f), 6, (0, 0.2f), (0.25f, 0.12f), (0.36f, 0.03f)));

    public static ModelKit SheepShed { get; } = ModelKit.Built(7, 5, static () => Stall(new(2.7f, 1.35f, 1.7f), Stone, Cream, Amber, Straw)
        .Sack(new(0.95f, 0, -0.3f), Wool).Lumps(new(0.95f, 0.55f, -0.3f), 0.12f, 3, 0.16f, Cream, Wool));

    /// <summary>
    /// The house is turned by 90 degrees, so its width of 1.3 runs along z and its front is at 0.5
    /// - 0.65 = -0.15, where the dark arch is placed. The second round layer starts at 0.05, on top
    /// of the first.
    /// </summary>
    public static ModelKit Pigsty { get; } = ModelKit.Built(6, 6, static () => new Sculptor()
        .Facing(new(0.4f, 0, 0.5f), 90, static s => s.House(default, new(1.3f, 1, 1.5f), Blossom, Timber, Palette.Plank))
        .Paint(Coal).Arch(new(0.4f, 0.1f, -0.15f), 0.7f, 0.85f).Paint(Furrow, Soil).Post(new(-0.55f, 0, -0.7f), 0.8f, 0.68f, 0.05f, 9)
        .Paint(Bark).Post(new(-0.55f, 0.05f, -0.7f), 0.5f, 0.48f, 0.01f, 7).Railing(new(-1.35f, 0, -0.4f), new(-1.35f, 0, 1.3f), 0.55f));

    /// <summary>
    /// The profile rises to the rim at 0.16 and then turns back inwards and down to 0.06, which
    /// makes the dish hollow. The feed starts at 0.12 with radius 0.41, where the inner wall is at
    /// about 0.38, so its edge is hidden inside the wall. It narrows to 0.13, the radius of the
    /// post in the middle.
    /// </summary>
    public static ModelKit ChickenTrough { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
            .Paint(Brick, Poppy).Turned(default, 10, (0, 0.36f), (0.16f, 0.47f), (0.16f, 0.41f), (0.06f, 0.34f))
            .Paint(Stone, Ice).Post(default, 0.13f, 0.13f, 0.5f).Paint(Brick, Poppy).Post(new(0, 0.5f, 0), 0.22f, 0, 0.17f))
        .With(new KitPart(Feed, new(0, 0.12f, 0), static s => s.Paint(Wheat, Corn).Post(default, 0.41f, 0.13f, 0.18f, 10)));

    /// <summary>A hay rack for cows and sheep.</summary>
    public static ModelKit HayRack { get; } = ModelKit.Of(4, 2, static () => new Sculptor().Paint(Timber, Palette.Plank)
            .Times(2, static (rack, side) => rack.Facing(default, side * 180, static s => s
                .Twice(static t => t.Rod(new(0.8f, 0, 0.3f), new(0.8f, 0.9f, -0.42f), 0.055f))
                .Rod(new(-0.9f, 0.85f, -0.38f), new(0.9f, 0.85f, -0.38f), 0.045f)
                .Times(5, static (t, i) => t.Rod(new(i * 0.27f - 0.54f, 0.38f, 0), new(i * 0.27f - 0.54f, 0.85f, -0.38f), 0.025f, 3))))
            .Rod(new(-0.85f, 0.38f, 0), new(0.85f, 0.38f, 0), 0.05f))
        .With(new KitPart(Feed, new(0, 0.8f, 0), static s => s.Paint(Amber, Straw).Blob(default, new(0.75f, 0.34f, 0.32f), 0.14f, 3)));

    /// <summary>
    /// Twice mirrors the end board to the other side. The four balls lie at x -0.42, -0.14, 0.14
    /// and 0.42, and the remainder alternates both their colour and their side of the middle.
    /// </summary>
    public static ModelKit PigTrough { get; } = ModelKit.Of(4, 2, static () => new Sculptor()
            .Paint(Bark).Block(default, new(1.5f, 0.12f, 0.5f)).Paint(Timber, Palette.Plank)
            .Twice(static s => s.Block(new(0.78f, 0, 0), new(0.09f, 0.42f, 0.72f)))
            .Block(new(0, 0.04f, -0.27f), new(1.5f, 0.28f, 0.07f)).Block(new(0, 0.04f, 0.27f), new(1.5f, 0.28f, 0.07f)))
        .With(new KitPart(Feed, new(0, 0.26f, 0), static s => s.Paint(Sprout, Meadow).Blob(default, new(0.74f, 0.15f, 0.26f), 0.05f)
            .Times(4, static (t, i) => t.Paint(i % 2 == 0 ? Corn : Leaf)
                .Ball(new(i * 0.28f - 0.42f, 0.13f, i % 2 * 0.1f - 0.05f), 0.07f))));

    /// <summary>A fence around an area of the given number of cells, with an opening in the middle of the front.</summary>
    public static Sculptor Run([Samples(12)] int width, [Samples(10)] int depth)
    {
        // The 0.1 keeps the railing inside the outer edge of the cells.
        var x = width * ModelKit.CellSize / 2 - 0.1f;
        var z = depth * ModelKit.CellSize / 2 - 0.1f;
        // The back is drawn once, and Twice mirrors one side and one half of the front. The front
        // rail begins at 0.7, which leaves an opening 1.4 wide. The area must be wide enough for x
        // to exceed 0.7, or the rail would run back into the opening.
        return new Sculptor().Railing(new(-x, 0, z), new(x, 0, z))
            .Twice(s => s.Railing(new(x, 0, -z), new(x, 0, z)).Railing(new(0.7f, 0, -z), new(x, 0, -z)));
    }

    private static Sculptor Stall(Vector3 size, Color wall, Color wallLight, Color roof, Color roofLight)
    {
        var x = size.X / 2;
        var z = size.Z / 2;
        // Boards close the back and both sides, and nothing is drawn at -z. The wall at -x has
        // only 0.6 of the height, which is 1.14 for the cowshed's 1.9, so that one can look in
        // from there. The floor takes the size of the stall with a thickness of 0.07.
        return new Sculptor().Shelter(default, size, roof, roofLight).Paint(Wheat, Straw).Block(default, size with { Y = 0.07f }, top: 0.9f)
            .Boards(new(x, 0, z), new(-x, 0, z), size.Y, wall, wallLight).Boards(new(x, 0, -z), new(x, 0, z), size.Y, wall, wallLight, 2)
            .Boards(new(-x, 0, z), new(-x, 0, -z), size.Y * 0.6f, wall, wallLight, 3);
    }
}
