/*
 * Shapes a stage's land through the hooks of its base class Landscape. HeightAt, BareAt, GrowthAt
 * and FloraAt judge one spot at a time, while Furnish and Surround put fixed objects on the site.
 * GapAt and LakeAt are masks from 0 to 1 that several of these methods share, so an edge moved in
 * a mask moves the ground and the plants together.
 */
using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>A wood in blossom with a brook. Behind the nursery it opens towards the lake, where there is a bench.</summary>
internal sealed class HazelGapLand() : Landscape(HazelGapMap.Drawing, StageLooks.HazelGap)
{
    /// <summary>
    /// The weights add up to 18.85, so with the whole list in play a dark oak is chosen in about 42
    /// % of cases. FloraAt also filters by the heights.
    /// </summary>
    private static readonly Flora[] Wood =
    [
        new("Birch", Trees.Birch, 4.2f, 5), new("Dark oak", static seed => Trees.FarOak(seed).Recolor(Shady), 4.2f, 8),
        new("Wild cherry", static seed => Trees.FarMaple(seed).Recolor(Blossoming), 4.2f, 3.5f),
        Flora.Of(HazelGapModels.Hazel.Recolored("shady", Shady), 2.9f, 1.2f),
        new("Dark bush", static seed => Trees.Bush(seed).Recolor(Shady), 1, 0.35f),
        Flora.Of(HazelGapModels.Bluebells, 0.6f, 0.7f), new("Mushrooms", static _ => Plants.Mushrooms(), 0.3f, 0.1f),
    ];

    private static readonly Flora[] Bank = [Flora.Of(HazelGapModels.Bluebells, 0.5f), new("Rock", Plants.Rock, 0.5f, 0.5f)];

    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(HazelGapModels.Hazel.UsualShape(), new(0.2f, 0, 0.5f), 0, 1.15f).Put(Trees.Cherry(), new(-1.6f, 0, 0.8f), 0, 0.75f)
        .Put(Trees.Birch(), new(1.9f, 0, 0.7f), 0, 0.75f).Put(HazelGapModels.Bluebells.UsualShape(), new(-1.3f, 0, -1.5f))
        .Put(HazelGapModels.Bluebells.UsualShape(), new(1.6f, 0, -1.3f), 60).Put(Yard.Fence(), new(0.1f, 0, -1.2f));

    protected override Trail[] Paths { get; } =
    [
        new(new(-26, -40), new(-16, -22), new(-13, -8), new(-4, -1), new(4, 5), new(10, 9), new(18, 10), new(28, 10), new(36, 11),
            new(38, 17), new(38, 26), new(38, 33), new(41, 39), new(46, 44),
            new(46, 50), new(49, 55), new(57, 59)),
        new(new(38, 34), new(31, 39), new(22, 40), new(13, 41), new(9, 47)),
    ];

    protected override float HeightAt(Spot spot)
    {
        // The factors multiply, so a single 0 levels the hills: within 3 of the way, at a Y below
        // -24 or fully inside the gap.
        var hills = (1 + 7 * spot.Patches(24)) * Rise(3, 26, spot.FromWay) * Rise(-24, 0, spot.View.Y) * (1 - GapAt(spot));
        // The lake sets a ceiling instead of being subtracted: LakeAt 0 allows heights up to 12,
        // 0.5 up to 4, and 1 nothing above -4.
        return Math.Min(Banked(hills, spot), float.Lerp(12, -4, LakeAt(spot)));
    }

    protected override float BareAt(Spot spot, float height) => Rise(-0.2f, -0.55f, height);

    /// <summary>
    /// The first match wins, so the tests for water and paths have to stay ahead of the flowers.
    /// </summary>
    protected override Growth GrowthAt(Spot spot) =>
        spot.Shore < 0.4f || LakeAt(spot) > 0.7f || FromPath(spot) < 0.6f ? Growth.None
        : spot.FromWay > 0.3f && spot.Patches(4, 9) > 0.46f ? Growth.Lavender
        : spot.Patches(3, 20) > 0.64f ? Growth.Daisies
        : Growth.Grass;

    /// <summary>
    /// Near the front edge, which starts at Y -19 for X -3 and at -24 for X 17, tall trees are left
    /// out. The chance is drawn anew for each entry of Wood, but it only decides about the hazel:
    /// 2.9 is below 3 and not below 2.
    /// </summary>
    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        height < -0.35f ? []
        : spot.Shore < 0.9f || GapAt(spot) > 0.6f ? Bank
        : spot.View.Y < -19 - 0.25f * Math.Abs(spot.View.X + 3) ? Array.FindAll(Wood, flora => flora.Height < (random.Chance(0.1f) ? 3 : 2))
        : Wood;

    protected override void Furnish(Site site)
    {
        Put(site, HazelGapModels.FoxDen.Make(), 50, 38, 40);
        Put(site, Kinds.Thing("Bench", Yard.Bench), 58, 62.5f, 215);
        Put(site, CrossingModels.Waymark.Make(), 1.5f, 12, 30);
        foreach (var (
            x, y, turn) in new[] { (-1f, -3.5f, -35f), (-4.5f, -6f, -38), (-7.5f, -9f, -55), (-10.5f, 0f, -38), (-14f, -3f, -48) })
        {
            Put(site, Kinds.Thing("Fence", static () => Yard.Fence()), x, y, turn);
        }

        Put(site, Kinds.Thing("Woodpile", Yard.Woodpile), 29, 59.5f, -20);
        // The turn comes from x, so the two trees face differently: 450 and 594 degrees, which
        // equal 90 and 234.
        foreach (var (x, y) in new[] { (50f, 65f), (66f, 56f) })
            Put(site, Kinds.Plant("Cherry", static () => Trees.Cherry()), x, y, x * 9, 1.1f);
    }

    protected override void Surround(Site site)
    {
        foreach (var (wings, x, y) in new[] { (Palette.Corn, 14f, 12f), (Palette.Daisy, 40, 36), (Palette.Cornflower, 10, 44) })
            Put(site, Folk.Butterfly(wings), x, y, height: 0.9f);
        foreach (var (x, y) in new[] { (70f, 78f), (73f, 76f) })
            Put(site, Folk.Duck(), x, y, height: WaterLevel);
        site.PutAfloat(Kinds.Thing("Sailboat", Backdrop.Sailboat), 12, 44, 0, -0.1f, 1.3f)
            .Add(new Drifter { Radius = 6, Speed = 0.35f, Bob = 0.06f });
        HomeHorizon.Raise(site);
    }

    /// <summary>Returns how far a spot is inside the gap in the wood that gives the place its name.</summary>
    private static float GapAt(Spot spot) => Rise(15, 18, spot.View.Y) * Rise(9, 4, Math.Abs(spot.View.X - 3) - 0.5f * (spot.View.Y - 18));

    /// <summary>
    /// The shore is V-shaped around X 3. Without patches the lake begins at Y 9 there, but at Y 18
    /// for X 23, because 20 * 0.45 adds 9. Patches bring it nearer.
    /// </summary>
    private static float LakeAt(Spot spot) => Rise(9, 29, spot.View.Y - 0.45f * Math.Abs(spot.View.X - 3) + 3 * spot.Patches(8));

    /// <summary>Returns a colour that is darker than those of the obstacles, so that the player can tell them apart.</summary>
    private static Color Shady(Color color, Vector3 facing) =>
        color.G > color.R ? Color.Lerp(color, Color.Lerp(Palette.Pine, Palette.Fern, facing.Y), 0.75f) : color;

    private static Color Blossoming(Color color, Vector3 facing) =>
        color.R > 0.7f ? Color.Lerp(Palette.Blossom, Palette.Daisy, facing.Y * 0.45f) : color;
}
