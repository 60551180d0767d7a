/*
 * Decides for each texel of the weight map which ground, plant and object it gets, and bends the
 * paths that the layers keep their distance from. ProcessDecorationLayers describes a texel with
 * TexelAt, then passes a Cover through the active layers in order, so that later ones overwrite
 * what earlier ones chose. The result goes to the weights, the plant map and the list of
 * decorations. Heights and steepness are read from the terrain and distances from the shared maps,
 * so all of these must be filled first.
 */
using Flags = Pallmere.Game.Events.TerrainDecorationLayerFlags;

namespace Pallmere.Game.Events;

public sealed partial class RiftLandscape
{
    public const int MaxDecorationObjectCount = 50_000;

    /// <summary>
    /// Measured in pixels of the colour map, as path lines are.
    /// </summary>
    private const int ShortestBentLine = 3;

    /// <summary>Returns the squared distance of each pixel of the colour map to the nearest path.</summary>
    private float[] GeneratePathDistanceMap(IEnumerable<LineInt> pathEdges)
    {
        // The edges are given in cells from the stage's offset. PixelOf turns them into pixels of
        // the colour map.
        var lines = pathEdges.Select(edge => new VectorLine(PixelOf(edge.StartX, edge.StartY), PixelOf(edge.EndX, edge.EndY))).ToList();
        // Each pass can double the number of lines, so two passes make up to four from one edge.
        // The list is built at once, which keeps the random draws in a fixed order.
        for (var pass = 0; pass < _config.PathDivisions; pass++)
            lines = [.. lines.SelectMany(SubdivideLine)];

        // Lines are drawn as 0 on a field of 1, and Edge separates the two.
        var mask = new float[_colorMap.Pixels.Length];
        Array.Fill(mask, 1);
        foreach (var (start, end) in lines)
            LineDrawing.DrawConnectedLine((int)start.X, (int)start.Y, (int)end.X, (int)end.Y, 0f, mask, _colorMap.Size, _colorMap.Size);
        return DistanceField.GenerateSqrDistanceMap(mask, Edge, _colorMap.Size, _colorMap.Size, invert: false);

        Vector2 PixelOf(int x, int y) => (new Vector2(_stage.OffsetX, _stage.OffsetZ) + new Vector2(x, y) * Cell.WorldSize) / ColorPixel;
    }

    /// <summary>
    /// Moves the middle sideways by a random share of half the length. From (0, 0) to (10, 0), half
    /// is (5, 0) and the sideways vector (0, -5), so a draw of 1 with strength 0.7 gives the middle
    /// (5, -3.5). The ends stay put and both halves share the middle, so connected paths remain
    /// connected.
    /// </summary>
    private VectorLine[] SubdivideLine(VectorLine line)
    {
        var half = (line.End - line.Start) / 2;
        if (2 * half.Length() < ShortestBentLine)
            return [line];

        var middle = line.Start + half + new Vector2(half.Y, -half.X) * _dice.Either() * _config.PathWarpStrength;
        return [line with { End = middle }, line with { Start = middle }];
    }

    private float[,,] ProcessDecorationLayers(float[] pathDistances, uint seed, List<Decoration> decorations)
    {
        var size = _terrain.WeightResolution;
        using var timed = Timed(nameof(ProcessDecorationLayers), size);
        _vegetation.Clear();
        var alphaMaps = new float[size, size, _terrain.Layers.Count];
        var layers = _config.TerrainDecorationLayers.Where(static layer => layer.Flags.HasFlag(Flags.Active)).ToArray();
        for (var i = 0; i < size * size; i++)
        {
            // Each texel has its own seed, so that its decoration doesn't depend on the texels before it.
            _dice = new Dice(seed ^ (uint)i);
            var texel = TexelAt(i, pathDistances);

            // The default cover is ground layer 0 without plants or objects, which is what a texel
            // keeps if no layer applies.
            var cover = default(Cover);
            foreach (var layer in layers)
                cover = AppliesTo(layer, texel) ? Apply(layer, texel, cover) : cover;

            // A texel gives its full weight to one layer; soft transitions come from the later
            // blur. An index beyond the atlas leaves all weights at 0.
            if (cover.Splat < _terrain.Layers.Count)
                alphaMaps[i / size, i % size, cover.Splat] = 1;
            // Integer arithmetic maps texels to pixels: with 512 texels and 256 pixels, columns 2
            // and 3 both write to pixel 1 and the later one wins. With more pixels than texels,
            // those in between keep what Clear left.
            _vegetation.Set(i % size * _colorMap.Size / size, i / size * _colorMap.Size / size, cover.Growth);
            if (cover.Option != null)
                SpawnDecorationObject(cover.Option, texel.Place * _terrain.Size.X, decorations);
        }

        return alphaMaps;
    }

    /// <summary>
    /// Converts pixel distances to world units. The path map holds squared distances, hence the
    /// root.
    /// </summary>
    private Texel TexelAt(int i, float[] pathDistances)
    {
        var size = _terrain.WeightResolution;
        var place = new Vector2(i % size, i / size) / size;
        var pixel = i % size * _colorMap.Size / size + i / size * _colorMap.Size / size * _colorMap.Size;
        return new Texel(
            place, ColorPixel * _playAreaDistances[pixel], ColorPixel * MathF.Sqrt(pathDistances[pixel]), WorldHeightAt(place),
            _terrain.SteepnessAt(place.X, place.Y));
    }

    private bool AppliesTo(TerrainDecorationLayer layer, in Texel texel) =>
        layer.DistanceFromPlayableArea.IsValueInRange(texel.PlayAreaDistance) && layer.Steepness.IsValueInRange(texel.Steepness)
        && layer.DistanceFromPath.IsValueInRange(texel.PathDistance) && layer.Height.IsValueInRange(texel.Height)
        && !WouldBlockViewOnPlayableArea(texel, layer.MinDistanceFromPlayableAreaInCameraDirection);

    /// <summary>
    /// Higher ground hides things further behind it, so the height is added to the distance
    /// required. At height 2 with a least distance of 5, a texel 6 units in front of the play area
    /// is refused, as 6 &lt; 7. A least distance of 0 switches the test off.
    /// </summary>
    private bool WouldBlockViewOnPlayableArea(in Texel texel, float leastDistance) =>
        leastDistance > 0 && DiagonalDistanceAt(texel.Place) < texel.Height + leastDistance;

    private Cover Apply(TerrainDecorationLayer layer, in Texel texel, Cover cover)
    {
        var position = texel.Place * _terrain.Size.X;
        // One noise value serves ground, objects and plants, so their patches line up within a
        // layer.
        var noise = Noise.Perlin(position.X / layer.NoiseSize + layer.NoiseSeed, position.Y / layer.NoiseSize + layer.NoiseSeed);
        var isInMask = layer.NoiseMask.IsValueInRange(noise);
        if (isInMask && layer.Flags.HasFlag(Flags.TerrainSplatmap))
            cover.Splat = layer.TerrainSplatmapIndex;
        if (isInMask && layer.Flags.HasFlag(Flags.DecorationObjects) && texel.PlayAreaDistance > 0)
            cover.Option = GetDecorationObjectSpawnOption(layer, position, cover.Option);
        if (layer.Flags.HasFlag(Flags.MicroVegetation))
        {
            // Outside its plant mask but inside its noise mask, a layer removes the plants of
            // earlier layers. Outside both, it leaves them.
            cover.Growth = layer.MicroVegetationNoiseMask.IsValueInRange(noise)
                ? layer.MicroVegetationIndex
                : isInMask
                ? default
                : cover.Growth;
        }

        return cover;
    }

    /// <summary>
    /// Returns the object for a texel, if there is one. Objects stand on the first texel after each multiple of their spacing.
    /// </summary>
    private EdgeDecorationOption? GetDecorationObjectSpawnOption(
        TerrainDecorationLayer layer, Vector2 position, EdgeDecorationOption? earlier)
    {
        // A layer without objects clears the object of earlier layers, whereas a failed spacing
        // test below keeps it.
        if (layer.DecorationObjects.Count == 0)
            return null;

        var option = layer.DecorationObjects[(int)(_dice.Next() * layer.DecorationObjects.Count)];
        var texel = _terrain.Size.X / _terrain.WeightResolution;
        // With texels of 0.5 and a spacing of 2, positions 0, 2 and 4 pass and 0.5 to 1.5 don't. A
        // spacing up to the texel size lets every texel pass; a spacing of 0 gives NaN and lets
        // none pass.
        return option.Mesh != null && texel > position.X % option.Spacing && texel > position.Y % option.Spacing ? option : earlier;
    }

    private void SpawnDecorationObject(EdgeDecorationOption option, Vector2 position, List<Decoration> decorations)
    {
        if (decorations.Count >= MaxDecorationObjectCount)
            return;

        // The order of the draws, from here to the scale, is part of what a seed means. Changing
        // it changes existing lands.
        position += new Vector2(_dice.Either(), _dice.Either()) * option.RandomPosition * option.Spacing / 2;
        var x = (int)(position.X / ColorPixel);
        var y = (int)(position.Y / ColorPixel);
        // Tested again because the random offset may have moved the object off the land or into
        // the play area.
        if (Math.Min(x, y) < 0 || Math.Max(x, y) >= _colorMap.Size || _playAreaDistances[x + y * _colorMap.Size] <= 0)
            return;

        var turn = Rotation.Euler(Draw(option.RotationX), Draw(option.RotationY), Draw(option.RotationZ));
        // Scales before turning. The translation is set last, so PositionOffset is neither turned
        // nor scaled.
        var place = Matrix4x4.CreateScale(Draw(option.Scale)) * Matrix4x4.CreateFromQuaternion(turn);
        place.Translation = new Vector3(position.X, WorldHeightAt(position / _terrain.Size.X), position.Y) + option.PositionOffset;
        decorations.Add(new Decoration(option, place));
        if (decorations.Count == MaxDecorationObjectCount)
            CoreLogger.Warning("Max decoration object count reached. No further decoration objects will be spawned.");
    }

    /// <summary>
    /// Uses up a draw even if both ends of the range are equal.
    /// </summary>
    private float Draw(RangedFloat range) => float.Lerp(range.MinValue, range.MaxValue, _dice.Next());

    private float WorldHeightAt(Vector2 place) => _terrain.HeightAt(place.X, place.Y) + _config.TerrainYPosition;

    public readonly record struct Decoration(EdgeDecorationOption Option, Matrix4x4 Place);

    private readonly record struct VectorLine(Vector2 Start, Vector2 End);

    /// <param name="Place">The position on the land, from 0 to 1.</param>
    private readonly record struct Texel(Vector2 Place, float PlayAreaDistance, float PathDistance, float Height, float Steepness);

    /// <summary>
    /// Passed by value, so Apply changes its own copy and has to return it.
    /// </summary>
    private record struct Cover(int Splat, byte Growth, EdgeDecorationOption? Option);
}
