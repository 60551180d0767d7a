namespace Pallmere.Game.World;

/// <summary>The mixes of plants from which a splat map chooses.</summary>
public sealed class MicroVegetationSet : ConfiguredAsset
{
    public required IReadOnlyList<MicroVegetationPreset> Presets { get; init; }

    public int Count => Presets.Count;

    /// <summary>Returns the preset, or null while its models are still being created.</summary>
    public MicroVegetationPreset? GetPreset(int index, out bool isLoading)
    {
        isLoading = !Array.TrueForAll(Presets[index].Entries, static entry => entry.Mesh.IsShaped);
        return isLoading ? null : Presets[index];
    }
}

/// <summary>A mix of plants.</summary>
/// <param name="SpawnProbability">The probability that a point of the lattice has a plant.</param>
public sealed record MicroVegetationPreset(float SpawnProbability, params MicroVegetationEntry[] Entries)
{
    private readonly int _totalWeight = Entries.Sum(static entry => entry.Weight);

    public MicroVegetationEntry[] Entries { get; } = Entries;

    /// <summary>Chooses an entry by weight, or the first one if none has a weight.</summary>
    /// <param name="draw">A random number from 0 up to, but not including, 1.</param>
    public MicroVegetationEntry PickRandomEntry(float draw)
    {
        var rest = (int)(draw * _totalWeight);
        foreach (var entry in Entries)
        {
            if ((rest -= entry.Weight) < 0)
                return entry;
        }

        return Entries[0];
    }
}
