/*
 * Gives Landscape the heights, plants and props of a flooded land. The base class samples HeightAt
 * into a terrain, then calls Furnish, scatters plants from FloraAt, and calls Surround last. The
 * water level of -0.4 ties the parts together: the bare shore, the reeds, the boats and the lily
 * pads are all set around it.
 */
using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>Low islands in still water. In the distance there are more islands and a few lit huts.</summary>
internal sealed class ReedlightFenLand() : Landscape(ReedlightFenMap.Drawing, StageLooks.ReedlightFen)
{
    private static readonly Flora Reeds = Flora.Of(StageLooks.ReedlightFen.Dress(ObstacleModels.Reeds), 1.5f, 3);

    private static readonly Flora[] Rim = [Flora.Of(ReedlightFenModels.Glowcaps, 0.6f)];

    /// <summary>
    /// Static fields are set in the order of the text, so Reeds must stay above this list.
    /// </summary>
    private static readonly Flora[] Carr =
    [
        Reeds, Flora.Of(ReedlightFenModels.Pollard, 2.9f, 1.5f), new Flora("Willow", Trees.Willow, 4, 1).In(StageLooks.ReedlightFen),
        Flora.Of(ReedlightFenModels.Glowcaps, 0.6f, 0.6f),
    ];

    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(ReedlightFenModels.StiltHut.UsualShape(), new(0.3f, 0, 0.7f), 15, 0.85f).Put(ReedlightFenModels.Pollard.UsualShape(), new(-1.9f, 0, 0.2f))
        .Put(Plants.Reeds(), new(1.9f, 0, -0.9f)).Put(Plants.Reeds(2), new(-0.9f, 0, -1.9f))
        .Put(ReedlightFenModels.Glowcaps.UsualShape(), new(0.7f, 0, -1.7f));

    protected override float? WaterLevel => -0.4f;

    protected override Trail[] Paths { get; } =
    [
        new(new(4, 6), new(11, 11), new(24, 11.5f), new(36, 12), new(41, 22), new(40, 31), new(28, 33.5f), new(16, 33), new(10, 45),
            new(15, 55), new(28, 57.5f), new(42, 58), new(54, 60), new(64, 62), new(73, 63)),
    ];

    /// <summary>
    /// Shape calls this from parallel rows, so it must not change shared state. It can't use
    /// GroundAt either, which needs the finished terrain.
    /// </summary>
    protected override float HeightAt(Spot spot)
    {
        // Keeps a channel free of islands, widening with distance. At a view of (4, 40) the value
        // is 0 - 6 + 0 = -6, below 6, so no island rises. The last term lifts the value by 20 in
        // the foreground, below y = 10, and so ends the channel there.
        var openWater = Rise(6, 14, Math.Abs(spot.View.X - 4) - 0.15f * spot.View.Y + 20 * Rise(20, 10, spot.View.Y));
        var islands = Rise(0.5f, 0.62f, spot.Patches(9, 5)) * Rise(3, 6, spot.FromWay) * openWater;
        // The map's own land lies at 0 and its water falls to -1.5. The higher of the two surfaces
        // wins, so islands can only add land, up to 0.5.
        return Math.Max(Banked(0, spot), float.Lerp(-1.5f, 0.5f, islands));
    }

    /// <summary>
    /// The bounds are reversed, so bareness grows downwards, from none at -0.25 to full at -0.6, on
    /// both sides of the waterline.
    /// </summary>
    protected override float BareAt(Spot spot, float height) => Rise(-0.25f, -0.6f, height);

    /// <summary>
    /// The order of the cases matters: deep water is ruled out first, then everything off the
    /// walkable cells becomes reeds or nothing, so daisies and grass remain only on or right beside
    /// those cells.
    /// </summary>
    protected override Growth GrowthAt(Spot spot) => HeightAt(spot) switch
    {
        < -0.75f => Growth.None,
        // Ground that is only just above the water would look like a mistake.
        var height when spot.FromWay > 0.45f => height < 0 || spot.Patches(3, 8) > 0.4f ? Growth.Reeds : Growth.None,
        < -0.1f => Growth.None,
        _ => FromPath(spot) < 0.6f ? Growth.None : spot.Patches(3, 20) > 0.68f ? Growth.Daisies : Growth.Grass,
    };

    /// <summary>
    /// Tall plants start 1.2 units from the walkable cells. Closer in, 45% of the places offer
    /// glowcaps and the rest stay empty.
    /// </summary>
    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        height < WaterLevel ? [] : spot.FromWay > 1.2f ? Carr : random.Chance(0.45f) ? Rim : [];

    protected override void Furnish(Site site)
    {
        Put(site, ReedlightFenModels.StiltHut.Make(), 75.5f, 71, 15, 1.1f, height: 0);
        foreach (var (x, y) in new[] { (59f, 75.5f), (65f, 76.5f), (70f, 76f), (28f, 46f), (56f, 23f) })
            Put(site, ReedlightFenModels.DuckNest.Make(), x, y, x * 7, 1.1f, height: -0.05f);
        // Cells outside the map, such as x = -14, work too, because Put converts them to world
        // units and asks Survey for the view. These huts are only scenery in the distance.
        foreach (var (x, y) in new[] { (30f, 75f), (-14f, 52f), (98f, 44f), (58f, 112f) })
            Put(site, ReedlightFenModels.StiltHut.Make(), x, y, x, height: -0.2f);
        Put(site, Kinds.Thing("Rowboat", Yard.Rowboat), 8, -1.5f, 70, height: WaterLevel - 0.1f).Add(Drifter.Moored());
        Put(site, Kinds.Thing("Landing", Yard.Landing), 0.5f, 2.5f, 45, height: WaterLevel);
    }

    protected override void Surround(Site site)
    {
        var random = new Random(4);
        foreach (var (place, spot) in Scatter(2.2f, random).Where(static at => at.Spot.FromWay is > 1.4f and < 9))
        {
            // Ground below -1 lies at least 0.6 under the surface, which keeps the pads away from
            // the shallow banks.
            if (GroundAt(place) < -1 && random.Chance(0.3f))
            {
                Put(site, Kinds.Plant("Lily pads", Plants.LilyPads), spot.Cell.X, spot.Cell.Y, random.Range(0, 360),
                    height: WaterLevel + 0.01f);
            }
        }

        // A line of floating lights leads from the weir to the open water.
        for (var i = 0; i < 14; i++)
        {
            // The sine sways the line by up to 5 around x = 4, the middle of the channel that
            // HeightAt keeps open.
            site.PutFar(Kinds.Thing("Floating light", ReedlightFenModels.FloatingLight), 4 + 5 * MathF.Sin(i * 1.9f), 28 + i * 2.2f, -0.4f)
                .Add(new Drifter { Radius = 0.6f, Speed = 0.1f, Bob = 0.03f });
        }

        foreach (var (x, y) in new[] { (55f, 50f), (50f, 72f), (53f, 70f), (27f, 23f), (54f, 44f), (62f, 83f), (67f, 82f) })
            Put(site, Folk.Duck(), x, y, x * 11, height: WaterLevel);
        HomeHorizon.Raise(site);
    }
}
