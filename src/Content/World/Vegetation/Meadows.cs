namespace Pallmere.Content.World;

/// <summary>Creates the small plants that cover a land in great numbers.</summary>
public static class Meadows
{
    // The resolution of the map. It matches that of the patches below objects.
    private const int PixelsPerUnit = 2;

    /// <summary>Creates the map of a land's vegetation. This takes some time and can be done on any thread.</summary>
    /// <param name="size">The side of the land, which must be square, in world units.</param>
    /// <param name="growthAt">Returns the vegetation at a position relative to the land's corner.</param>
    public static MicroVegetationSplatMap Map(float size, Func<Vector2, Growth> growthAt)
    {
        var map = new MicroVegetationSplatMap((int)size * PixelsPerUnit, (int)size * PixelsPerUnit);
        Parallel.For(0, map.Height, y =>
        {
            for (var x = 0; x < map.Width; x++)
                map.Set(x, y, (byte)growthAt(new Vector2(x + 0.5f, y + 0.5f) / PixelsPerUnit));
        });
        return map;
    }

    /// <summary>Returns grass with groups of the same kind of flowers in some places.</summary>
    public static Growth InBloom(Vector2 spot) =>
        IsPatch(spot, 0.71f, 0.12f, 60) ? Growth.Lavender
        : IsPatch(spot, 0.67f, 0.14f, 30) ? Growth.Poppies
        : IsPatch(spot, 0.65f, 0.16f, 0) ? Growth.Daisies
        : Growth.Grass;

    /// <param name="land">The land from <see cref="SceneryPieces.Land"/>.</param>
    public static SceneObject Sow(SceneObject land, MicroVegetationSplatMap map)
    {
        var meadows = new SceneObject("Meadows", land);
        var renderer = meadows.Add(new MicroVegetationRenderer
        {
            SplatMap = map, VegetationSet = NewSet(), Collider = land.Get<TerrainCollider>(), VegetationDistance = 0.72f,
        });
        meadows.Add(new MicroVegetationView { Renderer = renderer });
        return land;
    }

    private static bool IsPatch(Vector2 spot, float threshold, float frequency, float seed) =>
        Noise.Perlin(spot.X * frequency + seed, spot.Y * frequency) > threshold;

    /// <summary>Creates the presets in the order of <see cref="Growth"/>.</summary>
    public static MicroVegetationSet NewSet()
    {
        var grass = Plant("Grass", static () => Plants.Tuft()) with { TakesGroundColor = true, CastsShadows = false, FarthestView = 56 };
        var pebble = Plant("Pebbles", Plants.Pebble) with { Material = Materials.Solid, FollowSlope = 1 };
        return new MicroVegetationSet
        {
            Presets =
            [
                new(0.85f, grass with { Weight = 300 }, pebble),
                new(0.4f, grass),
                new(1, grass with { Weight = 2 }, Plant("Daisies", static () => Plants.Flowers(Palette.Daisy, Palette.Corn, 2))),
                new(1, grass with { Weight = 2 }, Plant("Poppies", static () => Plants.Flowers(Palette.Poppy, Palette.Coal))),
                new(1, grass with { Weight = 2 }, Plant("Lavender", static () => Plants.Lavender())),
                new(0.8f, Plant("Reeds", static () => Plants.Reeds())),
                new(0.45f, grass with { Weight = 3 }, pebble),
            ],
        };
    }

    private static MicroVegetationEntry Plant(string name, Func<Sculptor> model) => new(SharedMeshes.Get(name, model), Materials.Lawn)
    {
        HeightOffset = -0.02f, RandomScale = 0.25f, RandomOffset = 0.5f, RandomRotation = 1, CastsShadows = true,
    };
}
