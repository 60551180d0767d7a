/*
 * Describes a flooded stage to the Landscape base class. HeightAt decides nearly everything:
 * GrowthAt calls it again for its bands, while BareAt and FloraAt are handed a height. WaterLevel
 * is the second shared value, since plants are refused below it and the floating or sunken objects
 * are placed relative to it.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Flooded meadows, in which only the dykes, the willows and a few roofs are above the water.</summary>
internal sealed class FloodedMillLand() : Landscape(TimedStageMaps.Mill, Meadow)
{
    private static readonly StageLook Meadow =
        StageLooks.HazelGap with { Name = "Flooded Mill", Rock = Color.Lerp(Palette.Soil, Palette.Sand, 0.5f) };

    private static readonly Flora[] Bank =
    [
        new("Willow", Trees.Willow, 4, 2), Flora.Of(ReedlightFenModels.Pollard, 2.9f), new("Reeds", Plants.Reeds, 0.8f),
        new("Rock", Plants.Rock, 0.5f, 0.3f),
    ];

    /// <summary>
    /// The wheel is a separate part of the Watermill kit, so it is placed here by hand to match.
    /// Its offset (-0.35, 1.2, -1.35) at scale 0.8 plus the mill's position gives about (0, 1,
    /// -0.6), and its own scale 0.8 * 0.8 about 0.65. Move or scale both together.
    /// </summary>
    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(TimedStageModels.Watermill.UsualShape(), new(0.3f, 0, 0.5f), 0, 0.8f)
        .At(new(0, 1, -0.6f), default, new(0.65f), LandmarkModels.PaddleWheel).Put(ReedlightFenModels.Pollard.UsualShape(), new(-2, 0, 0.2f))
        .Put(Plants.Reeds(), new(-1.1f, 0, -1.8f)).Put(Plants.Reeds(2), new(1.6f, 0, -1.7f));

    protected override float? WaterLevel => -0.4f;

    protected override int ShoreRounding => 2;

    protected override Trail[] Paths { get; } =
        [new(new(5, 6), new(12, 11), new(27, 13), new(41, 14), new(43, 26), new(44, 38)), new(new(43, 36), new(28, 40), new(15, 41))];

    /// <summary>
    /// The larger value wins, so the flooded ground can't lower the banks. Away from them it runs
    /// from -1.5 to 0.2, and comes above the water at -0.4 only when the product of both Rise
    /// factors exceeds about 0.65.
    /// </summary>
    protected override float HeightAt(Spot spot) => Math.Max(
        Banked(0, spot), float.Lerp(-1.5f, 0.2f, Rise(0.5f, 0.64f, spot.Patches(11, 7)) * Rise(5, 9, spot.FromWay)));

    /// <summary>
    /// The bounds run from high to low, so the ground gets barer as it sinks.
    /// </summary>
    protected override float BareAt(Spot spot, float height) => Rise(-0.15f, -0.45f, height);

    protected override Growth GrowthAt(Spot spot) => HeightAt(spot) switch
    {
        < -0.7f => Growth.None,
        < -0.1f => spot.Patches(3, 8) > 0.45f ? Growth.Reeds : Growth.None,
        _ => FromPath(spot) < 0.6f ? Growth.None : spot.Patches(3, 20) > 0.64f ? Growth.Daisies : Growth.Grass,
    };

    protected override Flora[] FloraAt(Spot spot, float height, Random random) => height < WaterLevel || random.Chance(0.3f) ? [] : Bank;

    protected override void Furnish(Site site)
    {
        // The roof model starts 1.1 below its origin, so at water level -0.4 its walls reach down
        // to -1.5, the lowest flooded ground.
        foreach (var (x, y) in new[] { (29f, 26f), (63f, 27f), (29f, 52f) })
            Put(site, Kinds.Thing("Sunken roof", TimedStageModels.SunkenRoof), x, y, x * 5, height: WaterLevel);
        Put(site, Kinds.Thing("Rowboat", Yard.Rowboat), 25, 4, 70, height: WaterLevel - 0.1f);
    }

    protected override void Surround(Site site)
    {
        foreach (var (x, y) in new[] { (20f, 25f), (34f, 23f), (27f, 1f), (52f, 27f) })
            Put(site, Kinds.Thing("Barrel", Yard.Barrel), x, y, x * 9, height: WaterLevel - 0.35f);
        foreach (var (x, y) in new[] { (14f, 26f), (17f, 27f), (31f, 6f) })
            Put(site, Folk.Duck(), x, y, x * 11, height: WaterLevel);
        HomeHorizon.Raise(site);
    }
}
