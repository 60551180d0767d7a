namespace Pallmere.Game.World;

/// <summary>The kinds of growth that a splat map chooses from.</summary>
public sealed class MicroVegetationSet : ConfiguredAsset
{
    public required IReadOnlyList<MicroVegetationPreset> Presets { get; init; }

    public int Count => Presets.Count;

    /// <summary>None while its models still take shape.</summary>
    public MicroVegetationPreset? GetPreset(int index, out bool isLoading)
    {
        isLoading = !Array.TrueForAll(Presets[index].Entries, static entry => entry.Mesh.IsShaped);
        return isLoading ? null : Presets[index];
    }
}

/// <summary>A mix of plants.</summary>
/// <param name="SpawnProbability">That a point of the lattice gets one.</param>
public sealed record MicroVegetationPreset(float SpawnProbability, params MicroVegetationEntry[] Entries)
{
    private readonly int _totalWeight = Entries.Sum(static entry => entry.Weight);

    public MicroVegetationEntry[] Entries { get; } = Entries;

    /// <summary>By weight; the first if none has any.</summary>
    /// <param name="draw">From 0 up to 1.</param>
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

/// <summary>One kind of plant, and how it is set into the ground.</summary>
public sealed record MicroVegetationEntry(Mesh Mesh, Material Material)
{
    /// <summary>Its chance against the others of its preset.</summary>
    public int Weight { get; init; } = 1;

    public float HeightOffset { get; init; }

    public float Scale { get; init; } = 1;

    /// <summary>Degrees about the upright.</summary>
    public float Rotation { get; init; }

    /// <summary>The chance that it is mirrored.</summary>
    public float RandomFlip { get; init; }

    /// <summary>The share by which it is larger or smaller at most.</summary>
    public float RandomScale { get; init; }

    /// <summary>How far it strays from its point, as a share of the lattice's distance.</summary>
    public float RandomOffset { get; init; }

    /// <summary>1 turns it any way.</summary>
    public float RandomRotation { get; init; }

    public bool PlaceOnWaterSurface { get; init; }

    /// <summary>0 stands upright, 1 square to the ground.</summary>
    public float FollowSlope { get; init; }

    /// <summary>The cosine of the steepest slope that it grows on.</summary>
    public float RemoveFromSlope { get; init; }

    /// <summary>Grass melts into the ground it stands on; flowers keep their own colours.</summary>
    public bool TakesGroundColor { get; init; }

    /// <summary>Where the quality level allows it.</summary>
    public bool CastsShadows { get; init; }

    /// <summary>It thins out with the distance from the camera, and is gone at this one.</summary>
    public float FarthestView { get; init; } = 100;
}
