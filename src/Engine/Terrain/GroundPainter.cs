namespace Pallmere.Engine.Terrain;

/// <summary>
/// Mixes the layers of a piece of land into one picture, which is quick to draw. Mixing takes a while, and may run on any thread.
/// </summary>
public sealed class GroundPainter
{
    private static readonly float[] Grain = NewGrain();

    private const int GrainSize = 256;

    // How often a layer's weight is squared to get crisp borders.
    private const int Crispness = 4;

    private readonly byte[] _pixels;

    /// <summary>Creates a painter. The resolution is the picture's width and height in pixels.</summary>
    public GroundPainter(TerrainData data, int resolution, TerrainColorMap? colorMap = null)
    {
        Data = data;
        ColorMap = colorMap;
        Resolution = resolution;
        _pixels = new byte[resolution * resolution * 4];
        Paint(0, 0, data.WeightResolution, data.WeightResolution);
    }

    public TerrainData Data { get; }

    public int Resolution { get; }

    /// <summary>A map of shade and haze. It affects what is painted from now on.</summary>
    public TerrainColorMap? ColorMap { get; set; }

    public ReadOnlySpan<byte> Pixels => _pixels;

    public Color ColorAt(float x, float z)
    {
        var column = (int)Math.Clamp(x * Resolution, 0, Resolution - 1);
        var row = (int)Math.Clamp(z * Resolution, 0, Resolution - 1);
        var pixel = _pixels.AsSpan((row * Resolution + column) * 4, 3);
        return new Color(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f);
    }

    /// <summary>Paints the part of the picture that shows these weights.</summary>
    public void Paint(int x, int z, int width, int depth)
    {
        var scale = Resolution / (Data.WeightResolution - 1f);
        var left = Math.Max(0, (int)((x - 2) * scale));
        var near = Math.Max(0, (int)((z - 2) * scale));
        var right = Math.Min(Resolution, (int)((x + width + 2) * scale));
        var far = Math.Min(Resolution, (int)((z + depth + 2) * scale));
        Parallel.For(near, far, row => PaintRow(row, left, right));
    }

    private static float[] NewGrain()
    {
        var grain = new float[GrainSize * GrainSize];
        for (var i = 0; i < grain.Length; i++)
        {
            // Mirroring a corner to all four makes a tile that repeats without a seam.
            var x = MathF.Abs(i % GrainSize - GrainSize / 2f);
            var y = MathF.Abs(i / GrainSize - GrainSize / 2f);
            grain[i] = Noise.Perlin(x / 16, y / 16) * 0.6f + Noise.Perlin(x / 5 + 40, y / 5) * 0.4f;
        }

        return grain;
    }

    private static float GrainAt(float x, float z)
    {
        var column = (int)MathF.Floor(x);
        var row = (int)MathF.Floor(z);
        var across = x - column;
        var along = z - row;
        var lower = float.Lerp(Sample(column, row), Sample(column + 1, row), across);
        return float.Lerp(lower, float.Lerp(Sample(column, row + 1), Sample(column + 1, row + 1), across), along);
    }

    private static float Sample(int column, int row) => Grain[(row & GrainSize - 1) * GrainSize + (column & GrainSize - 1)];

    private void PaintRow(int row, int left, int right)
    {
        Span<float> shares = stackalloc float[Data.Layers.Count];
        var unit = Data.Size.X / Resolution;
        for (var column = left; column < right; column++)
        {
            var x = column * unit;
            var z = row * unit;
            // Borders are moved a little at random, so that they look natural.
            var drift = new Vector2(GrainAt(x * 17, z * 17) - 0.5f, GrainAt(z * 17 + 77, x * 17) - 0.5f) * 2.2f;
            Shares(new Vector2(column, row) / Resolution * (Data.WeightResolution - 1) + drift, shares);
            var speck = GrainAt(x * 26, z * 26) - 0.5f;
            var color = Vector4.Zero;
            for (var layer = 0; layer < shares.Length; layer++)
            {
                if (shares[layer] > 0.002f)
                    color += shares[layer] * ColorOf(Data.Layers[layer], x, z, speck);
            }

            color = ColorMap?.Tint(color, new Vector2(column, row) / Resolution) ?? color;
            BitConverter.TryWriteBytes(_pixels.AsSpan((row * Resolution + column) * 4), ((Color)color).ToBytes());
        }
    }

    private static Vector4 ColorOf(TerrainLayer layer, float x, float z, float speck)
    {
        var patch = GrainAt(x / layer.PatchSize * 16, z / layer.PatchSize * 16);
        var mix = Math.Clamp((patch - 0.5f) * 2.4f + 0.5f, 0, 1);
        return Vector4.Lerp(layer.Shade, layer.Color, mix) * (1 + speck * layer.Grain * 0.5f);
    }

    /// <summary>
    /// Computes the layers' shares at a point between four weights. The strongest layer gets nearly everything, so that borders are crisp.
    /// </summary>
    private void Shares(Vector2 place, Span<float> shares)
    {
        place = Vector2.Clamp(place, Vector2.Zero, new Vector2(Data.WeightResolution - 1.001f));
        var x = (int)place.X;
        var z = (int)place.Y;
        var across = place.X - x;
        var along = place.Y - z;
        ReadOnlySpan<float> a = Data.WeightsAt(x, z), b = Data.WeightsAt(x + 1, z), c = Data.WeightsAt(x, z + 1),
            d = Data.WeightsAt(x + 1, z + 1);
        var strongest = 0f;
        for (var layer = 0; layer < shares.Length; layer++)
        {
            shares[layer] = float.Lerp(float.Lerp(a[layer], b[layer], across), float.Lerp(c[layer], d[layer], across), along);
            strongest = Math.Max(strongest, shares[layer]);
        }

        var sum = 0f;
        for (var layer = 0; layer < shares.Length; layer++)
        {
            var share = shares[layer] / Math.Max(strongest, 1e-6f);
            for (var i = 0; i < Crispness; i++)
                share *= share;
            sum += shares[layer] = share;
        }

        for (var layer = 0; layer < shares.Length; layer++)
            shares[layer] /= Math.Max(sum, 1e-6f);
    }
}
