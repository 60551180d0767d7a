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

/// <summary>One kind of plant and how it is placed on the ground.</summary>
public sealed record MicroVegetationEntry(Mesh Mesh, Material Material)
{
    /// <summary>The probability relative to the other entries of its preset.</summary>
    public int Weight { get; init; } = 1;

    public float HeightOffset { get; init; }

    public float Scale { get; init; } = 1;

    /// <summary>The rotation about the vertical axis, in degrees.</summary>
    public float Rotation { get; init; }

    /// <summary>The probability that the plant is mirrored.</summary>
    public float RandomFlip { get; init; }

    /// <summary>The greatest random change of the size, as a share of it.</summary>
    public float RandomScale { get; init; }

    /// <summary>The greatest distance from the plant's point, as a share of the lattice's distance.</summary>
    public float RandomOffset { get; init; }

    /// <summary>The share of a full turn by which the plant is rotated at random.</summary>
    public float RandomRotation { get; init; }

    public bool PlaceOnWaterSurface { get; init; }

    /// <summary>How far the plant leans with the ground: 0 for upright, 1 for at a right angle to the ground.</summary>
    public float FollowSlope { get; init; }

    /// <summary>The cosine of the steepest slope on which the plant grows.</summary>
    public float RemoveFromSlope { get; init; }

    /// <summary>Whether the plant takes the colour of the ground, as grass does. Flowers keep their own colours.</summary>
    public bool TakesGroundColor { get; init; }

    /// <summary>Whether the plant casts shadows, if the quality level allows it.</summary>
    public bool CastsShadows { get; init; }

    /// <summary>
    /// The distance from the camera at which no plants of this kind are left. There are fewer of them the farther away they are.
    /// </summary>
    public float FarthestView { get; init; } = 100;
}
