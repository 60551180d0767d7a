/*
 * Shapes the land around a corn maze, from its ground and plants to its buildings and fair. The
 * overrides answer for single spots (height, bareness, growth, flora) or place whole objects
 * (Furnish, Surround). Fields and Paths are the shared plan: the spot methods measure their
 * distance to them, so that plants keep off crops and lanes, and Surround sows the fields.
 * Positions are in cells with the maze's corner at the origin, so negative coordinates lie outside
 * the maze.
 */
namespace Pallmere.Content.Events;

using static Palette;

/// <summary>
/// Farmland at harvest time. There is a fair along the lane in front of the maze, fields on all sides, and a farm behind it. It has no
/// pumpkins or scarecrows, because the player looks for those in the maze.
/// </summary>
/// <param name="number">The number of the maze, which changes the order of the crops so that the fields around each maze differ.</param>
internal sealed class CornMazeLand(string ground, int number) : Landscape(ground, Harvest)
{
    /// <summary>The side in cells of the squares into which a field is divided.</summary>
    private const int Bed = 6;

    private static readonly StageLook Harvest = new(
        "Harvest", Color.Lerp(Grass, Meadow, 0.4f), Color.Lerp(Grass, Moss, 0.3f), Color.Lerp(Palette.Path, Straw, 0.3f), Leaf,
        Color.Lerp(Soil, Wheat, 0.3f));

    private static readonly Crop[] Rotation =
    [
        new("Wheat", Crops.Wheat, Across: 6, Scale: 1.15f), new("Sunflowers", Crops.Sunflower, Across: 3, Scale: 1.05f),
        new("Cabbages", Crops.Cabbage, Across: 3, Scale: 1.6f),
    ];

    private static readonly Flora[] Hedgerow =
        [new("Bush", Trees.Bush, 1, 2), new("Berry bush", Trees.BerryBush, 1), new("Apple", Trees.Apple, 3)];

    private static readonly Flora[] Wood =
        [new("Far maple", Trees.FarMaple, 4, 3), new("Far oak", Trees.FarOak, 4, 2), new("Poplar", Trees.Poplar, 5)];

    protected override float? WaterLevel => null;

    protected override Trail[] Paths { get; } =
    [
        new(new(-90, 4), new(-50, -8), new(-10, -7), new(30, -7), new(70, -8), new(130, 4)),
        new(new(-14, -60), new(-7, -30), new(-7, -7), new(-7, 20), new(-6, 42), new(14, 44), new(40, 45)),
    ];

    /// <summary>
    /// The middle is half the size, hence the factor 2. Fields reads this on first use and keeps
    /// the result, so Survey must have its final size by then.
    /// </summary>
    private Vector2 MazeSize => 2 * Survey.Middle / Cell.WorldSize;

    /// <summary>The fields in cells.</summary>
    private Rect[] Fields => field ??=
    [
        new(0, -26, 18, 12), new(22, -32, 30, 18), new(-32, -1, 18, 18), new(-38, 21, 24, 24), new(-32, -26, 18, 12),
        new(MazeSize.X + 6, -1, 24, 18), new(MazeSize.X + 6, 21, 30, 24), new(-20, 52, 30, 18), new(0, -48, 18, 18),
    ];

    /// <summary>
    /// The five corn plants stand from x = -1.7 to 1.7. The first and last are at z = 0.2 and the
    /// others at 1.3, which leaves room for the arch.
    /// </summary>
    public override Sculptor Exhibit(Sculptor islet) => islet
        .Times(5, static (s, i) => s.Put(CornMazeModels.RipeCorn.UsualShape(), new(i * 0.85f - 1.7f, 0, i % 4 == 0 ? 0.2f : 1.3f), i * 90))
        .Put(CornMazeModels.CornArch.UsualShape(), new(0, 0, -0.4f)).Put(CornMazeModels.Pumpkin.UsualShape(), new(-1.4f, 0, -1.6f), 0, 1.2f)
        .Put(CornMazeModels.MazeScarecrow.UsualShape(), new(1.6f, 0, -1.5f), 0, 1.1f);

    /// <summary>
    /// The nearer of the maze's way and the trails counts. Trail distances are in cells and are
    /// turned into world units before they are compared.
    /// </summary>
    protected override float FromPath(Spot spot) =>
        Math.Min(spot.FromWay + 0.2f, Paths.Min(path => path.DistanceTo(spot.Cell)) * Cell.WorldSize - 0.3f);

    /// <summary>
    /// The factors are multiplied, so the ground stays flat wherever either Rise is zero.
    /// </summary>
    protected override float HeightAt(Spot spot) => (2 + 8 * spot.Patches(26)) * Rise(22, 50, spot.FromWay) * Rise(-10, 14, spot.View.Y);

    /// <summary>
    /// The bounds run from high to low because the ground gets barer towards a field. Inside a
    /// field the distance is 0.
    /// </summary>
    protected override float BareAt(Spot spot, float height) => Rise(1.2f, 0.2f, FromFields(spot));

    /// <summary>
    /// The order matters: paths and fields are cleared first, then poppies get the rim of the
    /// fields. At 2 cells from a field a patch value of 0.5 gives poppies, while at 4 cells the
    /// meadow takes over.
    /// </summary>
    protected override Growth GrowthAt(Spot spot) =>
        FromPath(spot) < 0.7f || FromFields(spot) < 0.5f ? Growth.None
        : FromFields(spot) < 3 && spot.Patches(3, 7) > 0.45f ? Growth.Poppies
        : Meadows.InBloom(spot.View + new Vector2(70));

    /// <summary>
    /// The circle of 20 cells around (32, 56) keeps the farmyard from Furnish clear. Far from the
    /// way a spot gets Wood or nothing, and never falls through to Hedgerow.
    /// </summary>
    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        FromFields(spot) < 2 || spot.FromWay < 5 || Vector2.Distance(spot.Cell, new Vector2(32, 56)) < 20 ? []
        : spot.FromWay > 18 && spot.View.Y > -4 ? spot.Patches(12, 3) > 0.4f ? Wood : []
        : random.Chance(0.45f) ? Hedgerow : [];

    protected override void Furnish(Site site)
    {
        PutFair(site);
        Put(site, Kinds.Building("Barn", Buildings.Barn), 30, 55);
        Put(site, Kinds.Building("Silo", Buildings.Silo), 40, 56);
        Put(site, Kinds.Building("Red cottage", () => Buildings.Cottage(Brick, Tile), new Vector3(-0.8f, 3.95f, 0.5f)), 18, 53);
        foreach (var (x, y) in new[] { (47f, 50f), (51f, 53f), (-12f, 48f), (MazeSize.X + 10, -14) })
            Put(site, Kinds.Plant("Haystack", Yard.Haystack), x, y, x * 7);
    }

    protected override void Surround(Site site)
    {
        // With number 1 the first field gets Rotation[1], the sunflowers. Numbers that differ by 3
        // give the same order, and a negative number would give a negative index.
        foreach (var (index, plot) in Fields.Index())
            Sow(site, plot, Rotation[(index + number) % Rotation.Length]);
        foreach (var (wings, x, y) in new[] { (Cornflower, -4f, 8f), (Daisy, 12, -12), (Poppy, 34, -4) })
            Put(site, Folk.Butterfly(wings), x, y, height: 1);
        HomeHorizon.Raise(site);
    }

    /// <summary>Returns the distance to the nearest field in cells.</summary>
    private float FromFields(Spot spot) => Fields.Min(plot => Vector2.Distance(spot.Cell, Vector2.Clamp(spot.Cell, plot.Min, plot.Max)));

    private void PutFair(Site site)
    {
        Put(site, FairGround.MazeStall.Make(), 22, -3.2f, scale: 0.85f);
        Put(site, CornMazeModels.PopcornCart.Make(), -3.2f, 18, 90, 0.85f);
        Put(site, Kinds.Thing("Cart", Yard.Cart), 36, -3.2f, 80);
        Put(site, Kinds.Thing("Signpost", Yard.Signpost), -11, -11, 30);
        Put(site, Kinds.Thing("Bench", Yard.Bench), 10, -3.2f);
        Put(site, Folk.Dog(), 18, -5, 200);
        // A garland spans the x axis, so it needs a turn of 90 to cross the lane at y = -7 and
        // none to cross the one at x = -7.
        foreach (var (x, y, turn) in new[] { (4f, -7f, 90f), (29f, -7f, 90f), (-7f, 8f, 0f), (-7f, 29f, 0f) })
            Put(site, Kinds.Plant("Garland", CornMazeModels.Garland), x, y, turn);
        foreach (var (x, y) in new[] { (-3f, -3f), (-3f, 24f), (15f, -3f), (42f, -3f) })
            Put(site, Kinds.Thing("Lamp post", Yard.LampPost), x, y, scale: 0.8f);
        foreach (var (x, y) in new[] { (-3f, 3f), (-3.4f, 12.5f), (26f, -3f), (-3f, 33f), (-12f, -3f) })
            Put(site, Kinds.Plant("Hay bale", Yard.HayBale), x, y, x * y, 0.7f);
    }

    /// <summary>
    /// Beds are placed by their centres. A plot from x = 0 to 18 gets them at 3, 9 and 15; sides
    /// that are multiples of Bed are filled exactly.
    /// </summary>
    private void Sow(Site site, Rect plot, Crop crop)
    {
        for (var y = plot.Min.Y + Bed / 2f; y < plot.Max.Y; y += Bed)
        {
            for (var x = plot.Min.X + Bed / 2f; x < plot.Max.X; x += Bed)
                Put(site, Kinds.Plant($"Bed of {crop.Name}", crop.Sow), x, y);
        }
    }

    private sealed record Crop(string Name, Func<int, Sculptor> Plant, int Across, float Scale)
    {
        /// <summary>
        /// Centres a square of plants on the bed: with Across = 3 they are at -2, 0 and 2 cells.
        /// Turn and scale vary by index and not by chance, so all beds of a crop are alike; plant 1
        /// is turned 190 + 37 = 227 degrees and is 0.08 larger.
        /// </summary>
        public Sculptor Sow() => new Sculptor().Times(Across * Across, (bed, i) => bed.Put(
            Plant(Crops.RipeStep),
            new Vector3(i % Across + 0.5f - Across / 2f, 0, i / Across + 0.5f - Across / 2f) * Bed * Cell.WorldSize / Across,
            190 + i * 37 % 50, Scale + i * 7 % 5 * 0.04f));
    }
}
