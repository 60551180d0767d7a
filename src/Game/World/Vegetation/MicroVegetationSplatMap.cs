namespace Pallmere.Game.World;

/// <summary>A map of the vegetation on the whole ground. A value of 0 means nothing, and 1 means the first preset of the set.</summary>
public sealed class MicroVegetationSplatMap : ConfiguredAsset
{
    public MicroVegetationSplatMap(int width, int height) => Resize(width, height);

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>The values, row by row.</summary>
    public byte[] VegetationValues { get; private set; } = [];

    /// <summary>Returns the value of a pixel, which is 0 outside the map.</summary>
    public byte Get(int x, int y) => Contains(x, y) ? VegetationValues[x + y * Width] : (byte)0;

    public void Set(int x, int y, byte value)
    {
        if (Contains(x, y))
            VegetationValues[x + y * Width] = value;
    }

    public void Clear() => Array.Clear(VegetationValues);

    public void ClearLayer(byte layer) => VegetationValues.AsSpan().Replace(layer, (byte)0);

    /// <summary>Changes the size. The values are only kept if their number stays the same.</summary>
    public void Resize(int width, int height)
    {
        if (VegetationValues.Length != width * height)
            VegetationValues = new byte[width * height];
        Width = width;
        Height = height;
    }

    public MicroVegetationSplatMap WorkingCopy() => new(Width, Height) { VegetationValues = [.. VegetationValues] };

    /// <summary>Returns whether there is bare ground or the edge of the map within the margin. All three arguments are in pixels.</summary>
    public bool EmptySpaceInVicinity(float x, float y, float margin)
    {
        var rim = MathF.Ceiling(margin);
        return x < rim || y < rim || x >= Width - rim || y >= Height - rim
            || Get((int)(x - margin), (int)y) == 0 || Get((int)(x + margin), (int)y) == 0
            || Get((int)x, (int)(y - margin)) == 0 || Get((int)x, (int)(y + margin)) == 0;
    }

    private bool Contains(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height;
}
