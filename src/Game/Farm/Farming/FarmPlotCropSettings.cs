namespace Pallmere.Game.Farm;

/// <summary>Defines how a crop looks on a plot.</summary>
public sealed class FarmPlotCropSettings : ConfiguredAsset
{
    public required Key PlantType { get; init; }

    public required Mesh FullGrownMesh { get; init; }

    /// <summary>The meshes of the growing crop. Each is shown for an equal share of the growing time.</summary>
    public required IReadOnlyList<Mesh> GrowingMeshes { get; init; }

    /// <summary>The crop's own material, which gets the bending and the colour below.</summary>
    public required Material CropsMaterial { get; init; }

    public VisualEffectDefinition? HarvestParticleEffect { get; init; }

    public float CropWidth { get; init; } = 1;

    public float CropHeight { get; init; } = 1;

    /// <summary>The height above the ground, in halves of a plant's scaled height.</summary>
    public float CropsElevation { get; init; }

    public int CropsPerLine { get; init; } = 3;

    /// <summary>The share of the plot's width that is planted.</summary>
    public float CropGrowAreaRatio { get; init; } = 0.8f;

    /// <summary>The share of the planted width that stays free at the edges.</summary>
    public float CropMargin { get; init; }

    /// <summary>The rotation in degrees.</summary>
    public float CropRotation { get; init; }

    /// <summary>How much plants lean at random. At 1 it is up to 90 degrees.</summary>
    public float CropRotationVariation { get; init; }

    /// <summary>How far plants are moved at random. At 1 they stand anywhere in their square.</summary>
    public float CropPositionVariation { get; init; }

    /// <summary>How much shorter plants are at random. It is up to twice this share.</summary>
    public float CropHeightVariation { get; init; }

    public Color CropVariationColor { get; init; } = Color.White;

    public float CropBendStrength { get; init; } = 0.5f;
}
