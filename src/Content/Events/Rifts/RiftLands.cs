using static Pallmere.Content.Art.Palette;
using Does = Pallmere.Game.Events.TerrainDecorationLayerFlags;
using Layer = Pallmere.Game.Events.TerrainDecorationLayer;

namespace Pallmere.Content.Events;

/// <summary>The land of a rift, which is an island whose playable area is in a hollow. All themes are created in the same way.</summary>
/// <param name="Variation">The variation under which the design refers to the obstacles of this land.</param>
/// <param name="Hills">The greatest height of the hills in world units.</param>
/// <param name="Woods">The share of the hills that is covered with tall plants.</param>
/// <param name="Bloom">The plants that grow in patches in the grass.</param>
/// <param name="Low">The small things on the ground. They must not look like the most common obstacle of this land.</param>
/// <param name="Sight">The one large thing, which is behind the place of arrival and faces the camera.</param>
internal sealed record RiftLand(
    Key Theme, AssetVariation Variation, StageLook Look, float Hills, float Woods, Growth Grass, Growth Bloom, Func<Sculptor>[] Tall,
    Func<Sculptor>[] Low, Func<Sculptor> Sight)
{
    private const int Patches = 1, Way = 2, Rock = 3;
    private const float Depth = 3;

    private static readonly RangedFloat Everywhere = new(0, 1);
    private static readonly RangedFloat Anywhere = new(-200, 200);
    private static readonly RangedFloat Dry = new(-0.35f, 100);

    /// <summary>Things that are found in heaps in some places.</summary>
    public Func<Sculptor>? Heap { get; init; }

    public RiftEnvironmentConfig Configure() => new()
    {
        TerrainTextureAtlas = new(Look.Layers),
        MicroVegetationSet = Meadows.NewSet(),
        Haze = Color.Lerp(Look.GroundShade, Lavender, 0.5f),
        TerrainYPosition = -Depth,
        WaterPlaneYPosition = -0.7f,
        HeightMapSettings = new()
        {
            OuterHeights = static place => 1.9f * Noise.Perlin(place.X, place.Y) + 0.5f * Noise.Perlin(3 * place.X, 3 * place.Y) - 0.7f,
            OuterHeightsUvScaleOffset = new(6, 6, 0, 0),
            RandomOuterHeightsUvOffset = 200,
            OuterHeightsScale = (Hills + 1.6f) / RiftScenery.Height,
            OuterHeightsOffset = Depth - 1.6f,
            PlateauFalloffDistance = 17,
            PlateauFalloffScaleCurve = KeyCurve.Smooth((0.1f, 0), (1, 1)),
            PlateauCameraFalloffDistance = 36,
            PlateauCameraFalloffCurve = KeyCurve.Linear((0, 0), (1, 0.1f)),
            OuterEdgeFalloffDistance = 10,
        },
        PathWarpStrength = 0.35f,
        TerrainSplatmapBlurRadius = 1,
        AmbientOcclusion = new(Strength: 0.4f),
        TerrainColorNoiseSize = 9,
        TerrainColorNoiseStrength = 0.06f,
        DarkenByDistanceCurve = KeyCurve.Smooth((0, 1), (0.15f, 0.86f), (1, 0.8f)),
        FogTransitionDistance = 30,
        FogOverDistance = KeyCurve.Linear((0.2f, 0), (1, 0.35f)),
        TerrainDecorationLayers =
        [
            Growing("Grass", Grass, Everywhere) with { DistanceFromPlayableArea = new(-200, 14) },
            Ground("Surroundings", Patches) with { DistanceFromPlayableArea = new(0.6f, 200) },
            Growing("Bloom", Bloom, new(0.6f, 1)) with { DistanceFromPlayableArea = new(-200, 14), NoiseSize = 5, NoiseSeed = 40 },
            Bare("Slopes", Rock) with { Steepness = new(36, 90) },
            Bare("Shore", Way) with { Height = new(-100, Dry.MinValue) },
            Growing("Verge", Growth.Verge, Everywhere) with { DistanceFromPath = new(0, 1.2f) },
            Bare("Paths", Way) with { DistanceFromPath = new(0, 0.6f), DistanceFromPlayableArea = new(-200, 0) },
            Standing("Low", Low, spacing: 2, new(0.6f, 1)) with
            {
                DistanceFromPlayableArea = new(0.9f, 3.5f), NoiseSize = 3, NoiseMask = new(0.44f, 1),
            },
            Standing("Strays", Low, spacing: 3, new(0.8f, 1.3f)) with { NoiseSize = 4, NoiseSeed = 9, NoiseMask = new(0.54f, 1) },
            Standing("Tall", Tall, spacing: 2.5f, new(0.7f, 1.1f)) with
            {
                DistanceFromPlayableArea = new(7, 200), MinDistanceFromPlayableAreaInCameraDirection = 20,
                NoiseSize = 9, NoiseSeed = 70, NoiseMask = new(0.75f - Woods / 2, 1),
            },
            Standing("Boulders", [() => Plants.Boulder()], spacing: 2, new(0.4f, 1)) with { Steepness = new(33, 60) },
            .. Heap is { } heap
                ? [Standing("Heaps", [heap], 1.2f, new(0.7f, 1.3f)) with { NoiseSize = 7, NoiseSeed = 23, NoiseMask = new(0.68f, 1) }]
                : Array.Empty<Layer>(),
        ],
        Sight = Standing("Sight", [Sight], spacing: 0, new(1.3f, 1.3f), HomeLand.Heading) with
        {
            DistanceFromPlayableArea = new(2.6f, 6.5f), MinDistanceFromPlayableAreaInCameraDirection = 10, Steepness = new(0, 25),
        },
    };

    /// <summary>Returns the model that screens show for this land.</summary>
    public ModelKit Islet() => Stages.Islet.Kit(Look, land => land
        .Put(Tall[0](), new(-1.5f, 0, 1.1f), 20, 0.8f)
        .Put(Tall[^1](), new(1.7f, 0, 0.7f), 160, 0.7f)
        .Put(Sight(), new(0.2f, 0, 1.3f), 0, 0.9f)
        .Put(Low[0](), new(-1.9f, 0, -0.7f), 70, 0.7f)
        .Put(Low[^1](), new(1.2f, 0, -1.3f), 30, 0.8f)
        .Put((Heap ?? Low[0])(), new(-0.5f, 0, -1.8f), 200, 0.5f), Look.Name);

    private static Layer Ground(string name, int layer) => new(name)
    {
        DistanceFromPlayableArea = Anywhere, NoiseMask = Everywhere, TerrainSplatmapIndex = layer,
        Flags = Does.Active | Does.TerrainSplatmap,
    };

    private static Layer Bare(string name, int layer) =>
        Ground(name, layer) with { Flags = Does.Active | Does.TerrainSplatmap | Does.MicroVegetation };

    private static Layer Growing(string name, Growth growth, RangedFloat mask) => new(name)
    {
        DistanceFromPlayableArea = Anywhere, Height = Dry, NoiseMask = mask, MicroVegetationNoiseMask = mask,
        MicroVegetationIndex = (byte)growth, Flags = Does.Active | Does.MicroVegetation,
    };

    private Layer Standing(string name, Func<Sculptor>[] models, float spacing, RangedFloat scale, float? heading = null) => new(name)
    {
        DistanceFromPlayableArea = new(2.2f, 200), Height = Dry, Steepness = new(0, 40), Flags = Does.Active | Does.DecorationObjects,
        DecorationObjects =
        [
            .. models.Select((model, i) => new EdgeDecorationOption(
                SharedMeshes.Get($"{Look.Name} {(models == Low ? "Low" : name)} {i}", () => model().Recolor(Look.Tint)), Materials.Leafy)
            {
                Spacing = spacing, RandomPosition = 0.7f, Scale = scale, PositionOffset = new(0, -0.08f, 0),
                RotationY = heading is { } turn ? new(turn - 12, turn + 12) : new(0, 360),
            }),
        ],
    };
}

internal static class RiftLands
{
    public static RiftLand[] All { get; } =
    [
        new(Key.RiftTheme_Wood, AssetVariation.Forest,
            new("Fern forest", Color.Lerp(Grass, Leaf, 0.5f), Fern, Color.Lerp(Palette.Path, Timber, 0.35f), Color.Lerp(Fern, Leaf, 0.6f),
                Stone),
            Hills: 5, Woods: 0.75f, Growth.Grass, Growth.Daisies,
            [() => Trees.Pine(), () => Trees.FarOak(), () => Trees.Pine(2, 4)],
            [() => Trees.Bush(), Plants.Mushrooms, () => Plants.Flowers(Daisy, Corn)], RiftModels.ToadstoolHouse),
        new(Key.RiftTheme_Air, AssetVariation.Fall,
            new("Windy heath", Color.Lerp(Meadow, Straw, 0.45f), Color.Lerp(Moss, Grass, 0.4f), Sand, Color.Lerp(Lavender, Plum, 0.3f),
                Chalk),
            Hills: 4, Woods: 0.35f, Growth.Grass, Growth.Lavender,
            [() => Trees.Birch(), () => Trees.Poplar()], [() => Plants.Rock(), () => Plants.Lavender(1, 12), Trees.Stump],
            RiftModels.HeathMill),
        new(Key.RiftTheme_Earth, AssetVariation.Desert,
            new("Clay canyon", Color.Lerp(Sand, Tile, 0.3f), Color.Lerp(Tile, Sand, 0.3f), Sand, Color.Lerp(Moss, Straw, 0.35f),
                Color.Lerp(Brick, Peach, 0.3f)),
            Hills: 9, Woods: 0.4f, Growth.Verge, Growth.ThinGrass,
            [RiftModels.Spire, () => Plants.Boulder()], [() => Plants.Rock(), () => Trees.Bush()], RiftModels.RockArch),
        new(Key.RiftTheme_Fire, AssetVariation.Sea,
            new("Ash fields", Color.Lerp(Stone, Granite, 0.7f), Color.Lerp(Granite, Coal, 0.4f), Color.Lerp(Stone, Peach, 0.4f),
                Color.Lerp(Rust, Carrot, 0.5f), Iron),
            Hills: 4, Woods: 0.45f, Growth.Verge, Growth.Poppies,
            [RiftModels.BurntTree, RiftModels.Spire], [() => Plants.Rock(), RiftModels.Embers, Trees.Stump], RiftModels.FireHill),
        new(Key.RiftTheme_Metal, AssetVariation.Snowy,
            new("Old mine", Color.Lerp(Meadow, Stone, 0.4f), Color.Lerp(Fern, Grass, 0.35f), Color.Lerp(Rust, Sand, 0.55f),
                Color.Lerp(Pine, Fern, 0.5f), Color.Lerp(Slate, Ice, 0.5f)),
            Hills: 8, Woods: 0.5f, Growth.Verge, Growth.Lavender,
            [() => Trees.Pine(), () => Trees.Pine(2, 4), () => Plants.Boulder(), RiftModels.PitFrame],
            [Trees.Stump, () => Trees.Bush()], RiftModels.MineMouth) { Heap = RiftModels.Ore },
        new(Key.RiftTheme_Water, AssetVariation.Tropical,
            new("Reed marsh", Color.Lerp(Meadow, Teal, 0.25f), Color.Lerp(Grass, Teal, 0.45f), Color.Lerp(Timber, Sand, 0.7f),
                Color.Lerp(Leaf, Teal, 0.55f), Color.Lerp(Slate, Stone, 0.5f)),
            Hills: 0.8f, Woods: 0.4f, Growth.Grass, Growth.Reeds,
            [() => Trees.Willow(), () => Trees.Poplar()], [() => Trees.Bush(), () => Trees.Bush(2), Plants.Mushrooms],
            Stages.ReedlightFenModels.StiltHut.UsualShape),
    ];
}
