namespace Pallmere.Game.World;

/// <summary>A small painting for the ground under an object: for each texel the weights of some layers, an opacity, and what grows there.</summary>
public sealed class SplatMapPatch : ConfiguredAsset
{
    public const float MinOpacityThreshold = 0.001f;

    /// <summary>Texels in a world unit. They must be as large as the terrain's.</summary>
    public int ResolutionScale { get; init; } = 2;

    /// <summary>World units along x.</summary>
    public float Width { get; private set; }

    /// <summary>World units along z.</summary>
    public float Length { get; private set; }

    /// <summary>The terrain's layer of each slot.</summary>
    public List<int> TerrainLayerIndices { get; } = [];

    /// <summary>A block of texels for each slot.</summary>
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

    /// <summary>Does nothing for a layer that the patch doesn't have.</summary>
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

    /// <summary>A texel without any weight goes to the lowest layer.</summary>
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

    /// <summary>What was painted is lost.</summary>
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

/// <summary>Holds a patch on a world object's view, at the patch's middle.</summary>
public sealed class SplatMapPatchCreator : Component
{
    public required SplatMapPatch Patch { get; init; }
}
