namespace Pallmere.Game.World;

/// <summary>
/// A small painting for the ground below an object. Each texel has the weights of some layers, an opacity and the vegetation that grows
/// there.
/// </summary>
public sealed class SplatMapPatch : ConfiguredAsset
{
    public const float MinOpacityThreshold = 0.001f;

    /// <summary>The texels per world unit. This must match the terrain.</summary>
    public int ResolutionScale { get; init; } = 2;

    /// <summary>The size along x in world units.</summary>
    public float Width { get; private set; }

    /// <summary>The size along z in world units.</summary>
    public float Length { get; private set; }

    /// <summary>The layers of the terrain that the patch uses.</summary>
    public List<int> TerrainLayerIndices { get; } = [];

    /// <summary>The weights, with all texels of the first layer before those of the next.</summary>
    public byte[] TerrainLayerWeights { get; private set; } = [];

    public byte[] VegetationValues { get; private set; } = [];

    public byte[] OpacityMaskValues { get; private set; } = [];

    public int ResolutionX => (int)(Width * ResolutionScale);

    public int ResolutionY => (int)(Length * ResolutionScale);

    public int ActiveLayerCount => TerrainLayerIndices.Count;

    public int LayerCount => TerrainLayerIndices.DefaultIfEmpty(-1).Max() + 1;

    public bool AffectsTerrain => ActiveLayerCount > 0;

    private int Texels => ResolutionX * ResolutionY;

    public int GetIndex(int x, int y, int slot) => x + ResolutionX * (y + slot * ResolutionY);

    public bool ContainsTerrainLayer(int layer) => TerrainLayerIndices.Contains(layer);

    public byte GetTerrainByLayerIndex(int x, int y, int slot) =>
        slot >= 0 && slot < ActiveLayerCount ? TerrainLayerWeights[GetIndex(x, y, slot)] : (byte)0;

    public float GetTerrain(int x, int y, int layer) => GetTerrainByLayerIndex(x, y, TerrainLayerIndices.IndexOf(layer)) / 255f;

    /// <summary>Sets the weight of a layer. It does nothing if the patch doesn't use the layer.</summary>
    public void SetTerrain(int x, int y, int layer, float weight)
    {
        if (TerrainLayerIndices.IndexOf(layer) is >= 0 and var slot)
            TerrainLayerWeights[GetIndex(x, y, slot)] = (byte)(weight * 255);
    }

    public float GetOpacityMask(int x, int y) => OpacityMaskValues[GetIndex(x, y, 0)] / 255f;

    public void SetOpacityMask(int x, int y, float value) => OpacityMaskValues[GetIndex(x, y, 0)] = (byte)(value * 255);

    public bool IsEmptySpot(int x, int y) => GetOpacityMask(x, y) < MinOpacityThreshold;

    public byte GetVegetation(int x, int y) => VegetationValues[GetIndex(x, y, 0)];

    public void SetVegetation(int x, int y, byte value) => VegetationValues[GetIndex(x, y, 0)] = value;

    /// <summary>Scales the weights of a texel to a sum of 1. A texel without any weight gets the lowest layer.</summary>
    public void NormalizeTerrainValues(int x, int y)
    {
        var sum = TerrainLayerIndices.Sum(layer => GetTerrain(x, y, layer));
        foreach (var layer in TerrainLayerIndices)
            SetTerrain(x, y, layer, sum >= 0.001f ? GetTerrain(x, y, layer) / sum : layer == TerrainLayerIndices.Min() ? 1 : 0);
    }

    public void NormalizeTerrainValues()
    {
        for (var i = 0; i < Texels; i++)
            NormalizeTerrainValues(i % ResolutionX, i / ResolutionX);
    }

    /// <summary>Changes the size. This clears the patch.</summary>
    public void Resize(float width, float length)
    {
        Width = width;
        Length = length;
        TerrainLayerWeights = new byte[ActiveLayerCount * Texels];
        VegetationValues = new byte[Texels];
        OpacityMaskValues = [.. Enumerable.Repeat(byte.MaxValue, Texels)];
    }

    public void Clear()
    {
        TerrainLayerIndices.Clear();
        Resize(Width, Length);
    }

    public void AddTerrainLayer(int layer)
    {
        TerrainLayerWeights = [.. TerrainLayerWeights, .. new byte[Texels]];
        TerrainLayerIndices.Add(layer);
        NormalizeTerrainValues();
    }

    public void RemoveTerrainLayer(int layer)
    {
        if (TerrainLayerIndices.IndexOf(layer) is not (>= 0 and var slot))
            return;
        TerrainLayerWeights = [.. TerrainLayerWeights[..(slot * Texels)], .. TerrainLayerWeights[((slot + 1) * Texels)..]];
        TerrainLayerIndices.RemoveAt(slot);
        NormalizeTerrainValues();
    }
}
