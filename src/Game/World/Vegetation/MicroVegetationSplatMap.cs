namespace Pallmere.Game.World;

/// <summary>What grows where, over the whole ground: 0 is nothing, and 1 the first preset of the set.</summary>
public sealed class MicroVegetationSplatMap : ConfiguredAsset
{
    public MicroVegetationSplatMap(int width, int height) => Resize(width, height);

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Row after row.</summary>
    public byte[] VegetationValues { get; private set; } = [];

    /// <summary>Nothing grows outside the map.</summary>
    public byte Get(int x, int y) => Contains(x, y) ? VegetationValues[x + y * Width] : (byte)0;

    public void Set(int x, int y, byte value)
    {
        if (Contains(x, y))
            VegetationValues[x + y * Width] = value;
    }

    public void Clear() => Array.Clear(VegetationValues);

    public void ClearLayer(byte layer) => VegetationValues.AsSpan().Replace(layer, (byte)0);

    /// <summary>The values stay only if their number does.</summary>
    public void Resize(int width, int height)
    {
        if (VegetationValues.Length != width * height)
            VegetationValues = new byte[width * height];
        Width = width;
        Height = height;
    }

    public MicroVegetationSplatMap WorkingCopy() => new(Width, Height) { VegetationValues = [.. VegetationValues] };

    /// <summary>Bare ground or the map's edge lies within the margin. All three count in pixels.</summary>
    public bool EmptySpaceInVicinity(float x, float y, float margin)
    {
        var rim = MathF.Ceiling(margin);
        return x < rim || y < rim || x >= Width - rim || y >= Height - rim
            || Get((int)(x - margin), (int)y) == 0 || Get((int)(x + margin), (int)y) == 0
            || Get((int)x, (int)(y - margin)) == 0 || Get((int)x, (int)(y + margin)) == 0;
    }

    private bool Contains(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height;
}
