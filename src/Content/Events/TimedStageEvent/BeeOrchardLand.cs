/*
 * Describes an orchard stage to the Landscape base class, which receives its map and look through
 * the constructor. The methods that take a Spot answer for that spot alone and keep no state;
 * chance enters only through the Random that FloraAt is given. Furnish and Surround place single
 * objects at fixed coordinates instead.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Flowering fruit trees on low hills, with lavender between them.</summary>
internal sealed class BeeOrchardLand() : Landscape(TimedStageMaps.Orchard, StageLooks.HazelGap with { Name = "Orchard" })
{
    private static readonly Flora[] Orchard =
    [
        new("Apple", Trees.Apple, 3, 5), new("Cherry", Trees.Cherry, 3.8f, 3), new("Berry bush", Trees.BerryBush, 1, 0.3f),
    ];

    private static readonly Flora[] Beds =
        [new("Berry bush", Trees.BerryBush, 1), new("Lavender", static seed => Plants.Lavender(seed), 0.6f, 2)];

    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(TimedStageModels.BeeHouse.UsualShape(), new(0.4f, 0, 0.7f), 0, 0.8f).Put(Trees.Apple(), new(-1.9f, 0, 0.3f), 0, 0.7f)
        .Put(TimedStageModels.WildComb.UsualShape(), new(1.7f, 0, -1.2f)).Put(Plants.Lavender(), new(-0.8f, 0, -1.8f));

    protected override float? WaterLevel => null;

    protected override Trail[] Paths { get; } =
        [new(new(5, 5), new(13, 11), new(13, 25), new(16, 37), new(29, 40), new(45, 39)), new(new(43, 38), new(44, 26), new(44, 14))];

    // The factors are multiplied, so where either Rise gives 0 the ground is level at 0, however
    // high the patches would make the hill.
    protected override float HeightAt(Spot spot) => (1 + 5 * spot.Patches(24)) * Rise(4, 28, spot.FromWay) * Rise(-24, 0, spot.View.Y);

    protected override float BareAt(Spot spot, float height) => 0;

    // The first match wins: the path stays free of growth, and lavender takes a spot that would
    // also qualify for daisies.
    protected override Growth GrowthAt(Spot spot) =>
        FromPath(spot) < 0.6f ? Growth.None
        : spot.FromWay > 0.3f && spot.Patches(4, 9) > 0.35f ? Growth.Lavender
        : spot.Patches(3, 20) > 0.6f ? Growth.Daisies
        : Growth.Grass;

    // The second chance is drawn only when the first fails. With 0.6 for the orchard, beds get 0.4
    // * 0.4 = 0.16 and 0.24 stays empty; with 0.22 near the way, beds get about 0.31.
    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        random.Chance(spot.View.Y < -12 ? 0.08f : spot.FromWay < 5 ? 0.22f : 0.6f) ? Orchard : random.Chance(0.4f) ? Beds : [];

    protected override void Furnish(Site site)
    {
        Put(site, Kinds.Thing("Bench", Yard.Bench), 24, 20, 200);
        Put(site, Kinds.Thing("Wheelbarrow", Yard.Wheelbarrow), 1, 13, 40);
    }

    protected override void Surround(Site site)
    {
        foreach (var (wings, x, y) in new[] { (Palette.Corn, 15f, 14f), (Palette.Daisy, 14, 40), (Palette.Cornflower, 42, 37) })
            Put(site, Folk.Butterfly(wings), x, y, height: 0.9f);
        HomeHorizon.Raise(site);
    }
}
