using System.Runtime.InteropServices;

namespace Pallmere.Engine.Terrain;

/// <summary>
/// The shape of a piece of land and what covers it. Heights are indexed [z, x] and are shares of the land's height; weights are indexed [z,
/// x, layer] and add up to 1.
/// </summary>
public sealed class TerrainData
{
    private readonly float[,] _heights;
    private readonly float[] _weights;

    /// <summary>Creates flat land that is covered by the first layer.</summary>
    public TerrainData(Vector3 size, int heightResolution, int weightResolution, IReadOnlyList<TerrainLayer> layers)
    {
        if (heightResolution < 2 || weightResolution < 2 || layers.Count == 0)
            throw new ArgumentException("Land needs two rows of heights, two rows of weights and a layer.");
        Size = size;
        Layers = layers;
        _heights = new float[heightResolution, heightResolution];
        WeightResolution = weightResolution;
        _weights = new float[weightResolution * weightResolution * layers.Count];
        for (var i = 0; i < _weights.Length; i += layers.Count)
            _weights[i] = 1;
    }

    /// <summary>Raised with the rectangle of the heights that changed: x, z, width, depth.</summary>
    public event Action<int, int, int, int>? HeightsChanged;

    /// <summary>Raised with the rectangle of the weights that changed: x, z, width, depth.</summary>
    public event Action<int, int, int, int>? WeightsChanged;

    /// <summary>The size in world units: along x, upwards, and along z.</summary>
    public Vector3 Size { get; }

    /// <summary>
    /// The kinds of ground. They can be replaced by the same number of others, which affects what is painted from then on.
    /// </summary>
    public IReadOnlyList<TerrainLayer> Layers
    {
        get;
        set => field = field == null || value.Count == field.Count
            ? value
            : throw new ArgumentException("Land keeps its number of layers.");
    }

    public int HeightResolution => _heights.GetLength(0);

    public int WeightResolution { get; }

    public float[,] GetHeights(int x, int z, int width, int depth)
    {
        var part = new float[depth, width];
        for (var row = 0; row < depth; row++)
        {
            for (var column = 0; column < width; column++)
                part[row, column] = _heights[z + row, x + column];
        }

        return part;
    }

    public void SetHeights(int x, int z, float[,] part)
    {
        var depth = part.GetLength(0);
        var width = part.GetLength(1);
        for (var row = 0; row < depth; row++)
        {
            for (var column = 0; column < width; column++)
                _heights[z + row, x + column] = Math.Clamp(part[row, column], 0, 1);
        }

        HeightsChanged?.Invoke(x, z, width, depth);
    }

    public float[,,] GetWeights(int x, int z, int width, int depth)
    {
        var part = new float[depth, width, Layers.Count];
        for (var row = 0; row < depth; row++)
            RowAt(x, z + row, width).CopyTo(RowOf(part, row));
        return part;
    }

    public void SetWeights(int x, int z, float[,,] part)
    {
        var depth = part.GetLength(0);
        var width = part.GetLength(1);
        for (var row = 0; row < depth; row++)
            RowOf(part, row).CopyTo(RowAt(x, z + row, width));
        WeightsChanged?.Invoke(x, z, width, depth);
    }

    /// <summary>The height in world units above the land's origin. Both coordinates run from 0 to 1 across the land.</summary>
    public float HeightAt(float x, float z)
    {
        var (column, across) = Split(x);
        var (row, along) = Split(z);
        var lower = float.Lerp(_heights[row, column], _heights[row, column + 1], across);
        var upper = float.Lerp(_heights[row + 1, column], _heights[row + 1, column + 1], across);
        return float.Lerp(lower, upper, along) * Size.Y;
    }

    /// <inheritdoc cref="HeightAt"/>
    public Vector3 NormalAt(float x, float z)
    {
        var step = 0.5f / (HeightResolution - 1);
        var alongX = HeightAt(x - step, z) - HeightAt(x + step, z);
        var alongZ = HeightAt(x, z - step) - HeightAt(x, z + step);
        return Vector3.Normalize(new Vector3(alongX / (2 * step * Size.X), 1, alongZ / (2 * step * Size.Z)));
    }

    /// <summary>The slope in degrees: 0 is flat, 90 is a wall.</summary>
    public float SteepnessAt(float x, float z) => VectorMaths.Angle(VectorMaths.Up, NormalAt(x, z));

    /// <summary>The weights of all layers at this point.</summary>
    internal Span<float> WeightsAt(int x, int z) => _weights.AsSpan((z * WeightResolution + x) * Layers.Count, Layers.Count);

    internal Vector3 PointAt(int x, int z) =>
        new Vector3(x / (HeightResolution - 1f), _heights[z, x], z / (HeightResolution - 1f)) * Size;

    private (int Cell, float Across) Split(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (HeightResolution - 1);
        var cell = Math.Min((int)place, HeightResolution - 2);
        return (cell, place - cell);
    }

    private Span<float> RowAt(int x, int z, int width) => _weights.AsSpan((z * WeightResolution + x) * Layers.Count, width * Layers.Count);

    private static Span<float> RowOf(float[,,] part, int row) =>
        part.Length == 0 ? [] : MemoryMarshal.CreateSpan(ref part[row, 0, 0], part.GetLength(1) * part.GetLength(2));
}
