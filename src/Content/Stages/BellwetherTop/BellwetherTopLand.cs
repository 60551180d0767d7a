using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>Snowfields between slopes with pines. Behind the lambing ground the land descends towards the clouds.</summary>
internal sealed class BellwetherTopLand() : Landscape(BellwetherTopMap.Drawing, StageLooks.BellwetherTop)
{
    private static readonly Flora[] Slopes =
    [
        new Flora("Pine", static seed => Trees.SnowyPine(seed), 4.6f, 8).In(StageLooks.BellwetherTop),
        new Flora("Small pine", static seed => Trees.SnowyPine(seed, 4), 3.6f, 4).In(StageLooks.BellwetherTop),
    ];

    private static readonly Flora[] Scrub = [new Flora("Berry bush", Trees.BerryBush, 0.8f).In(StageLooks.BellwetherTop)];

    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(Trees.SnowyPine(), new(-1.8f, 0, 0.5f), 0, 0.75f).Put(Trees.SnowyPine(3), new(0.1f, 0, 1.3f), 0, 0.85f)
        .Put(Trees.SnowyPine(2, 4), new(1.9f, 0, 0.4f), 0, 0.6f)
        .Put(BellwetherTopModels.Snowman.UsualShape(), new(-0.8f, 0, -1.5f), 0, 1.1f)
        .Put(BellwetherTopModels.Sledge.UsualShape(), new(1, 0, -1.1f), 60);

    protected override float? WaterLevel => null;

    protected override TerrainLayer[] Layers =>
    [
        .. Look.Layers[..^1],
        new() { Name = "Ice", Color = Color.Lerp(Palette.Shallows, Palette.Ice, 0.3f), Shade = Palette.Cornflower, PatchSize = 2,
            Grain = 0.05f },
    ];

    protected override Trail[] Paths { get; } =
    [
        new(new(-20, -42), new(-18, -24), new(-6, -12), new(-3, -1), new(4, 6), new(13, 11), new(24, 12), new(33, 10), new(45, 12),
            new(52, 23), new(51, 35), new(52, 44), new(52, 52), new(52, 60),
            new(56, 66), new(66, 64), new(77, 66), new(79, 74), new(74, 81), new(78, 87), new(82, 90)),
        new(new(47, 36), new(35, 37), new(22, 38)),
    ];

    protected override float HeightAt(Spot spot)
    {
        var banks = 0.8f * Rise(0.3f, 1.6f, spot.FromWay) * (0.5f + spot.Patches(4)) * Rise(0.5f, 2, FromPath(spot));
        var slopes = (3 + 14 * spot.Patches(22)) * Rise(4, 30, spot.FromWay) * Rise(-26, 4, spot.View.Y);
        return float.Lerp(Math.Max(Banked(banks + slopes, spot), -0.8f), -13, BrinkAt(spot));
    }

    protected override float BareAt(Spot spot, float height) => Rise(0.1f, -0.4f, spot.Shore);

    protected override Growth GrowthAt(Spot spot) => Growth.None;

    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        spot.Shore < 0.8f || height < -7 || spot.View.Y > 21 && Math.Abs(spot.View.X + 3) < 0.45f * spot.View.Y ? []
        : random.Chance(0.07f) ? Scrub
        : random.Chance((0.3f + 0.6f * Rise(0.35f, 0.55f, spot.Patches(9, 4))) * Rise(-56, -30, spot.View.Y)) ? Slopes
        : [];

    protected override void Furnish(Site site)
    {
        Put(site, BellwetherTopModels.Tent.Make(), 10, 19, 20, height: 0);
        Put(site, BellwetherTopModels.Sledge.Make(), 22.5f, 22, 60, 1.2f, height: 0);
        Put(site, BellwetherTopModels.Snowman.Make(), 9, 72, 30, 1.2f);
        Put(site, Kinds.Thing("Bench", Yard.Bench), 82.5f, 93.5f, 215, height: 0);
        foreach (var (
            x, y) in new[] { (-7f, -2f), (-4f, -15f), (30f, 17f), (46f, 23f), (46f, 46f), (58f, 58f), (71f, 73f), (86f, 90f), (77f, 95f) })
        {
            Put(site, BellwetherTopModels.Cairn.Make(), x, y, x * 5);
        }
    }

    protected override void Surround(Site site)
    {
        foreach (var (
            x, y, size) in new[] { (56f, 93f, 1f), (59f, 94.5f, 0.6f), (71f, 95f, 1), (73.5f, 94.5f, 0.55f), (9f, 46f, 1), (12f, 48f, 1) })
        {
            Put(site, Kinds.Body("Sheep", static () => Animals.Sheep(), new Gesture(Figure.Head, new(22, 0, 0), 3 + size, 0.4f)),
                x, y, x * 47, size);
        }

        var random = new Random(2);
        for (var i = 0; i < 46; i++)
        {
            var seed = 1 + i % 6;
            var cloud = Kinds.Thing($"Cloud {seed}", () => Backdrop.Cloud(seed), isOnGround: false);
            cloud.Get<MeshRenderer>()!.CastsShadows = false;
            site.PutFar(cloud, random.Range(-70, 70), random.Range(52, 100), random.Range(-11, -8), random.Range(3, 5))
                .Add(new Drifter { Radius = 3, Speed = 0.1f, KeepsHeading = true });
        }

        HomeHorizon.RaiseMountains(site, foot: -13, scale: 1.7f, snow: 1);
    }

    private static float BrinkAt(Spot spot) => Rise(29, 47, spot.View.Y - 0.3f * Math.Abs(spot.View.X) + 3 * (spot.Patches(7) - 0.5f));
}
