/*
 * Turns a seed and a play area into heights, ground colours, layer weights, plants and
 * decorations. Generate runs the steps in an order that matters: the distances shape the heights
 * and colours, and the decoration steps then read the finished heights back from the terrain. The
 * steps share the distance maps and one dice, so an added or removed draw changes what follows it.
 * Positions travel as shares of the land from 0 to 1, and distances stay in pixels until
 * HeightPixel or ColorPixel turns them into world units.
 */
using static Pallmere.Game.Events.ProceduralEnvironmentUtils;

namespace Pallmere.Game.Events;

/// <summary>
/// Creates the land around a rift's play area, which stays flat. The same seed always gives the same land, so the land isn't saved.
/// </summary>
/// <param name="terrain">The terrain, which must be square. The stage's offset is measured from its corner.</param>
/// <param name="vegetation">The map of the plants, which must be as large as the colour map.</param>
public sealed partial class RiftLandscape(
    RiftEnvironmentConfig config, ZoneStageMetaConfig stage, TerrainData terrain, TerrainColorMap colorMap,
    MicroVegetationSplatMap vegetation)
{
    /// <summary>
    /// The value halfway between the 0 and 1 of the masks, where the distance fields place the
    /// border.
    /// </summary>
    private const float Edge = 0.5f;
    /// <summary>
    /// Falloffs no longer than this are skipped in OuterHeightAt, which also keeps its division by
    /// the reach away from zero.
    /// </summary>
    private const float LeastDistance = 0.001f;

    private readonly RiftEnvironmentConfig _config = config;
    private readonly ZoneStageMetaConfig _stage = stage;
    private readonly TerrainData _terrain = terrain;
    private readonly TerrainColorMap _colorMap = colorMap;
    private readonly MicroVegetationSplatMap _vegetation = vegetation;
    /// <summary>
    /// Seeded by Generate for the heights and paths, then seeded anew for each texel of the
    /// decorations.
    /// </summary>
    private Dice _dice;

    // The distances from the play area, in pixels of the colour map and of the heights.
    private float[] _playAreaDistances = [];
    private float[] _diagonalDistances = [];

    private RiftEnvironmentConfig.TerrainHeightMapSettings Hills => _config.HeightMapSettings;

    private float HeightPixel => _terrain.Size.X / _terrain.HeightResolution;

    private float ColorPixel => _terrain.Size.X / _colorMap.Size;

    /// <summary>Changes the terrain and both maps.</summary>
    /// <returns>The decorations to place on the land.</returns>
    public List<Decoration> Generate(
        uint seed, IEnumerable<ZoneStageUnveilGroupConfig> unveilGroups, IEnumerable<LineInt> pathEdges, Vector2 arrival)
    {
        // Cells of groups that keep their fog on uneven terrain don't count as play area, so the
        // land may rise there.
        var playArea = unveilGroups.Where(static group => !group.Flags.HasFlag(ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain))
            .SelectMany(static group => group.Cells).ToHashSet();
        // Set before the decoration step, which sizes the weights by the number of layers.
        _terrain.Layers = _config.TerrainTextureAtlas.Layers;
        _colorMap.Haze = _config.Haze;
        _dice = new Dice(seed);

        var distances = GenerateSignedDistanceMap(_terrain.HeightResolution, playArea);
        // Must precede the heights, which are kept low in front of the play area by means of this
        // map.
        _diagonalDistances = CreateDiagonalDistanceMap(distances, _terrain.HeightResolution);
        var heights = GenerateTerrainHeightmap(distances);
        _playAreaDistances = GenerateSignedDistanceMap(_colorMap.Size, playArea);
        GenerateTerrainColorMap(heights);
        // The decoration steps ask the terrain for height and steepness, so it needs the new
        // heights by now.
        _terrain.SetHeights(0, 0, heights);

        var decorations = new List<Decoration>();
        var pathDistances = GeneratePathDistanceMap(pathEdges);
        var alphaMaps = ProcessDecorationLayers(pathDistances, seed, decorations);
        // Comes after the layers because it removes decorations near the sight. Its draws continue
        // from the last texel's dice, so they still depend only on the seed and the inputs.
        if (_config.Sight is { } sight)
            PlaceSight(sight, arrival, pathDistances, decorations);
        using (new DisposableStopwatch(nameof(BlurAlphaMapLayers), DisposableStopwatch.OutputType.Milliseconds))
            BlurAlphaMapLayers(alphaMaps, _config.TerrainSplatmapBlurRadius);
        _terrain.SetWeights(0, 0, alphaMaps);
        return decorations;
    }

    private static DisposableStopwatch Timed(string step, int size) =>
        new($"{step} ({size}x{size})", DisposableStopwatch.OutputType.Milliseconds);

    /// <summary>
    /// Clamps first because a value outside 0 to 1 wouldn't fit in a byte. A share of 0.5 gives
    /// 128.
    /// </summary>
    private static byte ToByte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    /// <summary>Returns distances in pixels, which are negative inside the play area.</summary>
    private float[] GenerateSignedDistanceMap(int size, HashSet<int> playArea)
    {
        using var timed = Timed(nameof(GenerateSignedDistanceMap), size);
        return DistanceField.GenerateSignedDistanceMap(GeneratePlayAreaDistanceMask(size, playArea), Edge, size, size);
    }

    /// <summary>
    /// Marks pixels of the play area with 0 and others with 1. If the land is 100 units wide with
    /// 200 pixels and a cell is 2 units, a pixel covers 0.25 cells, so the pixel 8 to the right of
    /// the stage's offset lies in column 2.
    /// </summary>
    private float[] GeneratePlayAreaDistanceMask(int size, HashSet<int> playArea)
    {
        var pixelsPerUnit = size / _terrain.Size.X;
        var left = (int)(_stage.OffsetX * pixelsPerUnit);
        var near = (int)(_stage.OffsetZ * pixelsPerUnit);
        var cellsPerPixel = _terrain.Size.X / size / Cell.WorldSize;
        var mask = new float[size * size];
        for (var i = 0; i < mask.Length; i++)
        {
            var x = (int)(cellsPerPixel * (i % size - left));
            var y = (int)(cellsPerPixel * (i / size - near));
            // Cells are numbered row by row. Without the check of x against the width, a pixel
            // beyond the right side would count as a cell of the next row.
            mask[i] = x >= 0 && x < _stage.Width && y >= 0 && y < _stage.Height && playArea.Contains(x + _stage.Width * y) ? 0 : 1;
        }

        return mask;
    }

    private float[,] GenerateTerrainHeightmap(float[] playAreaDistances)
    {
        var size = _terrain.HeightResolution;
        using var timed = Timed(nameof(GenerateTerrainHeightmap), size);
        var uv = Hills.OuterHeightsUvScaleOffset;
        var heights = new float[size, size];
        // One draw shifts both axes, so the pattern moves along its diagonal.
        var offset = new Vector2(uv.Z, uv.W) + new Vector2(_dice.Next() * Hills.RandomOuterHeightsUvOffset);
        for (var i = 0; i < heights.Length; i++)
        {
            var place = new Vector2(i % size, i / size) / size;
            var distance = SampleMapBilinear(playAreaDistances, place.X, place.Y, size, size) * HeightPixel;
            // The play area lies at world height 0, whatever the terrain's own position. Without a
            // pattern, the surroundings start from 0, the lowest stored height, before scale,
            // offset and falloffs.
            heights[i / size, i % size] = distance <= 0
                ? Stored(0)
                : OuterHeightAt(
                    place, distance, Math.Clamp(Hills.OuterHeights?.Invoke(place * new Vector2(uv.X, uv.Y) + offset) ?? 0, 0, 1));
        }

        return heights;
    }

    /// <summary>
    /// Works in stored heights, from 0 to 1, and in a fixed order: pattern, rise from the play
    /// area, limit in front of it, fall at the outer edge. Later steps thus override earlier ones.
    /// </summary>
    private float OuterHeightAt(Vector2 place, float distance, float pattern)
    {
        var height = Hills.OuterHeightsOffset / _terrain.Size.Y + Hills.OuterHeightsScale * pattern;
        if (Hills.PlateauFalloffDistance > LeastDistance)
        {
            var risen = FalloffAt(distance);
            // Blends from the play area's height to the pattern's. Between 0.25 and 0.75, a curve
            // value of 0.5 gives 0.5. With the falloff disabled, the pattern's height applies at
            // once.
            height = float.Lerp(
                Stored(0), height, Hills.EnablePlateauFalloff ? Math.Clamp(Hills.PlateauFalloffScaleCurve.At(risen), 0, 1) : 1);
            if (Hills.EnablePlateauFalloffOffset)
                height += Hills.PlateauFalloffOffsetCurve.At(risen) / _terrain.Size.Y;
        }

        // A distance of 0 is excluded because it marks the play area and also the last row and
        // column of the map.
        if (Hills is { EnablePlateauCameraFalloff: true, PlateauCameraFalloffDistance: > LeastDistance and var reach }
            && DiagonalDistanceAt(place) / reach is > 0 and < 1 and var ahead)
        {
            // The curve's value is multiplied by the reach to get a world height. With a reach of
            // 5 and a curve value of 0.4, land above 2 is lowered to 2 and lower land stays.
            height = Math.Min(height, Stored(Hills.PlateauCameraFalloffCurve.At(ahead) * reach));
        }

        // Scales the stored height, so the border sinks to the bottom of the terrain and not to
        // world height 0.
        if (Hills.OuterEdgeFalloffDistance > LeastDistance)
            height *= SmoothStep(0, Hills.OuterEdgeFalloffDistance, PointToEdgeDistance(place.X, place.Y, 1, 1) * _terrain.Size.X);
        return Math.Clamp(height, 0, 1);
    }

    private void GenerateTerrainColorMap(float[,] heightMap)
    {
        var size = _colorMap.Size;
        var shade = _config.AmbientOcclusion;
        // The heights have their own resolution and are resampled so that one index fits both them
        // and the colour map.
        var heights = ScaleMap(heightMap, size, size);
        float[]? occlusion;
        using (Timed(nameof(GenerateAmbientOcclusionMap), size))
            occlusion = shade.Strength == 0 ? null : GenerateAmbientOcclusionMap(heights, shade);

        var frequency = ColorPixel / _config.TerrainColorNoiseSize;
        for (var i = 0; i < heights.Length; i++)
        {
            var (row, column) = int.DivRem(i, size);
            // Distances inside the play area are negative. They become 0, so the whole area gets
            // the curves' first value.
            var distance = Math.Max(_playAreaDistances[i], 0) * ColorPixel;
            var light = occlusion == null ? 1 : float.Lerp(1, occlusion[i], shade.Strength);
            // Full light counts as 0.5, which leaves room for the noise to brighten as well as
            // darken. With strength 0.1, a noise of 0.75 adds 0.05, so open ground gets 0.55
            // before the curves.
            var brightness = (_config.TerrainColorNoiseStrength * (2 * Noise.Perlin(frequency * column, frequency * row) - 1) + light / 2)
                * _config.DarkenByDistanceCurve.At(FalloffAt(distance))
                * _config.DarkenByHeightCurve.At(_config.TerrainYPosition + heights[row, column] * _terrain.Size.Y);
            _colorMap.Pixels[i] = (ToByte(brightness), ToByte(_config.FogOverDistance.At(distance / _config.FogTransitionDistance)));
        }
    }

    /// <summary>Returns the share of the falloff at a distance. Without a falloff, it is 1 everywhere.</summary>
    private float FalloffAt(float distance) =>
        Hills.PlateauFalloffDistance > 0 ? Math.Clamp(distance / Hills.PlateauFalloffDistance, 0, 1) : 1;

    /// <summary>
    /// Converts a world height to the terrain's share. With the terrain at -10 and 40 units high,
    /// world height 0 is stored as 0.25.
    /// </summary>
    private float Stored(float worldHeight) => (worldHeight - _config.TerrainYPosition) / _terrain.Size.Y;

    /// <summary>
    /// Returns world units. The place must lie within 0 to 1, and Generate must have filled the
    /// map.
    /// </summary>
    private float DiagonalDistanceAt(Vector2 place) =>
        SampleMapBilinear(_diagonalDistances, place.X, place.Y, _terrain.HeightResolution, _terrain.HeightResolution) * HeightPixel;
}
