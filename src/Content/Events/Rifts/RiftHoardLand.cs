using Pallmere.Design;

namespace Pallmere.Content.Events;

using static Palette;

/// <summary>The bottom of the Old Well: a mossy island in still water, with crystals on its shore and cliffs behind it.</summary>
internal sealed class RiftHoardLand() : Landscape(RiftHoardMap.Drawing, Grotto)
{
    private static readonly StageLook Grotto = new(
        "Grotto", Color.Lerp(Grass, Teal, 0.25f), Color.Lerp(Fern, Teal, 0.4f), Color.Lerp(Sand, Gold, 0.25f),
        Color.Lerp(Teal, Leaf, 0.4f), Color.Lerp(Lavender, Chalk, 0.5f));

    private static readonly Flora[] Rim =
    [
        Flora.Of(ReedlightFenModels.Glowcaps, 0.6f), new("Ferns", static _ => RiftModels.Ferns(), 0.8f, 2),
        Flora.Of(RiftModels.Crystal, 1.6f, 1.5f),
    ];

    private static readonly Flora[] Cliffs =
    [
        new Flora("Spire", static _ => RiftModels.Spire(), 3).In(Grotto), new Flora("Willow", Trees.Willow, 4).In(Grotto),
        new("Great crystal", static _ => new Sculptor().Put(RiftModels.Crystal.Shape(0), default, 0, 1.9f), 3), .. Rim,
    ];

    protected override float? WaterLevel => -0.4f;

    protected override Trail[] Paths { get; } = [new(new(6, 4), new(10, 8), new(8, 13), new(15, 14), new(19, 11), new(16, 6), new(10, 7))];

    protected override float HeightAt(Spot spot)
    {
        var distance = spot.FromWay + 3 * (spot.Patches(5) - 0.5f) * Rise(1, 3, spot.FromWay);
        var cliff = (2 + 9 * spot.Patches(12, 5)) * Rise(11, 22, distance) * Rise(-12, 4, spot.View.Y);
        return -1.4f * Rise(1.8f, 3.6f, distance) * Rise(10, 7.5f, distance) + cliff;
    }

    protected override float BareAt(Spot spot, float height) => Math.Max(Rise(-0.05f, -0.3f, height), Rise(1, 2.5f, height));

    protected override Growth GrowthAt(Spot spot) =>
        HeightAt(spot) is < -0.1f or > 1.5f || FromPath(spot) < 0.6f ? Growth.None
        : spot.Patches(3, 20) > 0.55f ? Growth.Lavender
        : Growth.Grass;

    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        height < WaterLevel ? [] : spot.FromWay > 5 ? Cliffs : random.Chance(0.6f) ? Rim : [];

    protected override void Furnish(Site site) => Put(site, RiftModels.RiftWell.Make(), 26, 21.5f, HomeLand.Heading, 0.8f);

    protected override void Surround(Site site)
    {
        var random = new Random(3);
        foreach (var (_, spot) in Scatter(2.6f, random).Where(at => GroundAt(at.Place) < -0.9f && random.Chance(0.3f)))
        {
            Put(site, Kinds.Plant("Lily pads", Plants.LilyPads), spot.Cell.X, spot.Cell.Y, random.Range(0, 360),
                height: WaterLevel + 0.01f);
        }
    }
}
