using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>White terraces that descend to the lake on all sides except the left, where they climb to a ridge.</summary>
internal sealed class ChalkstepLand() : Landscape(ChalkstepMap.Drawing, StageLooks.Chalkstep)
{
    private const float Step = 1.1f;
    private const float Lake = -5.2f;

    private static readonly Flora[] Scrub =
    [
        Flora.Of(ChalkstepModels.Cypress, 3.4f, 2.5f), new Flora("Bush", Trees.Bush, 1.1f, 0.8f).In(StageLooks.Chalkstep),
        new("Broom", static seed => new Sculptor().Blooms(default, 0.5f, seed == 1 ? Palette.Poppy : Palette.Corn), 0.6f),
    ];

    public override Sculptor Exhibit(Sculptor islet) => islet
        .Put(ChalkstepModels.Terrace.UsualShape(), new(0, 0, 0.4f), 0, 0.95f).Put(ChalkstepModels.Cypress.UsualShape(), new(-2.2f, 0, -0.3f))
        .Put(ChalkstepModels.Cypress.UsualShape(), new(2.2f, 0, 0.2f), 0, 0.8f).Put(ChalkstepModels.QuarryCart.UsualShape(), new(0.9f, 0, -1.9f), 20, 0.7f);

    protected override float? WaterLevel => Lake;

    protected override TerrainLayer[] Layers =>
    [
        .. Look.Layers[..^1],
        new()
        {
            Name = "Cliff", Color = Color.Lerp(Palette.Chalk, Palette.Stone, 0.25f),
            Shade = Color.Lerp(Palette.Chalk, Palette.Stone, 0.5f), PatchSize = 4,
        },
    ];

    protected override Trail[] Paths { get; } =
    [
        new(new(4, 6), new(12, 11), new(26, 11), new(40, 9), new(52, 11), new(61, 17), new(64, 28), new(59, 38), new(47, 38), new(35, 35),
            new(28, 42), new(26, 51), new(30, 59), new(41, 62), new(52, 62), new(62, 65), new(70, 71)),
    ];

    protected override float HeightAt(Spot spot) => Step * MathF.Round(SlopeAt(spot) / Step);

    protected override float BareAt(Spot spot, float height)
    {
        var wallBetweenLedges = Rise(0.12f, 0.35f, Math.Abs(height - HeightAt(spot)));
        var patches = Rise(0.4f, 1, spot.FromWay) * Math.Max(Rise(0.55f, 0.4f, spot.Patches(6, 3)), Rise(Lake + 2, Lake + 1, height));
        return Math.Max(wallBetweenLedges, patches);
    }

    protected override Growth GrowthAt(Spot spot) =>
        spot.FromWay > 0.7f || FromPath(spot) < 0.7f ? Growth.None
        : spot.Patches(3, 5) > 0.66f ? Growth.Poppies
        : spot.Patches(3, 25) > 0.66f ? Growth.Lavender
        : spot.Patches(7) > 0.52f ? Growth.Verge
        : Growth.None;

    protected override Flora[] FloraAt(Spot spot, float height, Random random) =>
        height > Lake + 0.5f && Math.Abs(height - HeightAt(spot)) < 0.15f && random.Chance(0.45f) ? Scrub : [];

    protected override void Furnish(Site site)
    {
        Put(site, ChalkstepModels.CliffGarden.Make(), 64.5f, 73, 20, 1.15f, height: 0);
        Put(site, ChalkstepModels.QuarryCart.Make(), 8.5f, 17.5f, height: 0);
        Put(site, ChalkstepModels.QuarryCart.Make(), 66.5f, 7.5f, -15, height: 0);
        Put(site, Kinds.Thing("Bench", Yard.Bench), 72.5f, 73, 215, height: 0);
    }

    protected override void Surround(Site site)
    {
        var random = new Random(3);
        foreach (var (_, spot) in Scatter(1.35f, random).Where(at => at.Spot.FromWay > 0.75f && IsOnEdge(at.Place, at.Spot)))
        {
            var seed = random.Next(1, 7);
            var isGreat = spot.FromWay > 3.5f && random.Chance(0.045f);
            Put(site, Kinds.Thing($"Crag {seed}", () => ChalkstepModels.Crag(seed), isOnGround: false), spot.Cell.X, spot.Cell.Y,
                random.Range(0, 360), isGreat ? 3 : Math.Min(0.6f + 0.3f * spot.FromWay, 1.25f),
                HeightAt(spot) + (isGreat ? 0.7f : random.Range(0.02f, 0.14f)));
        }

        // The gulls circle behind the terraces, where they never fly between the camera and what it shows.
        for (var i = 0; i < 5; i++)
            Put(site, Folk.Gull(), 50 + i * 16, 113 - i * i * 1.5f, height: 2 + i % 3);
        site.PutFar(Kinds.Thing("Sailboat", Backdrop.Sailboat), 14, 48, Lake - 0.1f, 1.3f)
            .Add(new Drifter { Radius = 7, Speed = 0.35f, Bob = 0.06f });
        HomeHorizon.Raise(site, Lake);
    }

    private static float SlopeAt(Spot spot)
    {
        var ridge = Rise(-8, -20, spot.View.X + 8 * (spot.Patches(14) - 0.5f)) * Rise(-6, 6, spot.View.Y) * Rise(52, 34, spot.View.Y);
        var away = Math.Max(0, spot.FromWay - 0.7f) * (0.6f + 0.8f * spot.Patches(6, 7));
        var stacks = 9 * Rise(0.62f, 0.8f, spot.Patches(13, 11)) * Rise(9, 14, spot.FromWay) * Rise(66, 56, spot.View.Y)
            * Rise(4, 12, Math.Abs(spot.View.X - 4));
        return float.Lerp(Math.Max(-0.95f * away, Lake - 2.6f) + stacks, Math.Min(0.55f * away, 9), ridge);
    }

    private bool IsOnEdge(Vector2 place, Spot spot) => HeightAt(spot) is var top and > Lake
        && Array.Exists(
            [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY], side => HeightAt(Survey.At(place + side * 1.1f)) < top);
}
