namespace Pallmere.Content.Stages;

/// <summary>Grass, flowers, reeds and stones on the home land.</summary>
internal sealed class HomeMeadows : Component
{
    private static readonly Vector2 HalfSize = new(44);

    protected override void OnCreated() => StartRoutine(Sow(Get<TerrainSurface>()!));

    private static IEnumerator Sow(TerrainSurface land)
    {
        Growth[] growths =
        [
            New("Grass", () => Plants.Tuft(), static spot => 1.8f * HomeLand.GrassAt(spot), takesGroundColor: true),
            New("Daisies", () => Plants.Flowers(Palette.Daisy, Palette.Corn, 2), static spot => 0.9f * Patches(spot, 0.6f, 0.16f, 0)),
            New("Poppies", () => Plants.Flowers(Palette.Poppy, Palette.Coal), static spot => 0.8f * Patches(spot, 0.62f, 0.14f, 30)),
            New("Lavender", () => Plants.Lavender(), static spot => 0.8f * Patches(spot, 0.66f, 0.12f, 60)),
            New("Reeds", () => Plants.Reeds(), ReedsAt),
            New("Pebbles", Plants.Pebble, PebblesAt, Materials.Solid),
        ];
        var spreads = Array.ConvertAll(
            growths, growth => BackgroundWork.Run(() => growth.Spread(land, HomeLand.Middle - HalfSize, HomeLand.Middle + HalfSize)));
        while (!Array.TrueForAll(spreads, static spread => spread.IsCompleted))
            yield return null;
        foreach (var (growth, spread) in growths.Zip(spreads))
            growth.Plant(spread.Result).SetParent(land.SceneObject);
    }

    private static Growth New(
        string name, Func<Sculptor> model, Func<Vector2, float> density, Material? material = null, bool takesGroundColor = false) =>
        new(name, SharedMeshes.Get(name, model))
        {
            Density = place => density(HomeLand.ToSpot(place)),
            Material = material ?? Materials.Lawn,
            TakesGroundColor = takesGroundColor,
        };

    /// <summary>Where flowers of a kind stand together in the grass.</summary>
    private static float Patches(Vector2 spot, float threshold, float frequency, float seed)
    {
        var patch = HomeLand.Rise(threshold, threshold + 0.14f, Noise.Perlin(spot.X * frequency + seed, spot.Y * frequency));
        return patch > 0 ? patch * HomeLand.GrassAt(spot) : 0;
    }

    private static float ReedsAt(Vector2 spot) => HomeLand.HeightAt(spot) is > -0.95f and < -0.35f
        ? 1.7f * HomeLand.Rise(0.45f, 0.6f, Noise.Perlin(spot.X * 0.2f, spot.Y * 0.2f + 9)) : 0;

    /// <summary>Most lie where the ways end.</summary>
    private static float PebblesAt(Vector2 spot)
    {
        var grass = HomeLand.GrassAt(spot);
        return HomeLand.RoadAt(spot) is > 1.3f and < 2 && grass > 0 ? 0.2f : 0.006f * grass;
    }
}
