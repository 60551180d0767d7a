namespace Pallmere.Game.Farm;

/// <summary>How one crop stands on a plot.</summary>
public sealed class FarmPlotCropSettings : ConfiguredAsset
{
    public required Key PlantType { get; init; }

    public required Mesh FullGrownMesh { get; init; }

    /// <summary>They share the time of growing evenly.</summary>
    public required IReadOnlyList<Mesh> GrowingMeshes { get; init; }

    /// <summary>The crop's own: it is given the bend and the colour below.</summary>
    public required Material CropsMaterial { get; init; }

    public VisualEffectDefinition? HarvestParticleEffect { get; init; }

    public float CropWidth { get; init; } = 1;

    public float CropHeight { get; init; } = 1;

    /// <summary>In halves of a plant's scaled height.</summary>
    public float CropsElevation { get; init; }

    public int CropsPerLine { get; init; } = 3;

    /// <summary>The share of the plot's width that is planted.</summary>
    public float CropGrowAreaRatio { get; init; } = 0.8f;

    /// <summary>The share of that which stays free at the edges.</summary>
    public float CropMargin { get; init; }

    /// <summary>Degrees.</summary>
    public float CropRotation { get; init; }

    /// <summary>At 1 a plant leans up to 90 degrees.</summary>
    public float CropRotationVariation { get; init; }

    /// <summary>At 1 a plant stands anywhere in its square.</summary>
    public float CropPositionVariation { get; init; }

    /// <summary>A plant is up to twice this share shorter.</summary>
    public float CropHeightVariation { get; init; }

    public Color CropVariationColor { get; init; } = Color.White;

    public float CropBendStrength { get; init; } = 0.5f;
}
