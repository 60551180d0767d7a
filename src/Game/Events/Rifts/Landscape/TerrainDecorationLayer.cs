namespace Pallmere.Game.Events;

[Flags]
public enum TerrainDecorationLayerFlags
{
    None = 0,
    Active = 1,
    TerrainSplatmap = 2,
    MicroVegetation = 4,
    DecorationObjects = 8,
    All = 15,
}

/// <summary>Defines where a layer is used, and what covers the ground, grows and stands there.</summary>
public sealed record TerrainDecorationLayer(string Name = "New Layer")
{
    /// <summary>The distance from the play area, which is negative inside it.</summary>
    public RangedFloat DistanceFromPlayableArea { get; init; } = new(0, 200);

    /// <summary>
    /// The smallest distance from the play area in the direction of the camera. It keeps tall objects from hiding the view; 0 allows any
    /// distance.
    /// </summary>
    public float MinDistanceFromPlayableAreaInCameraDirection { get; init; }

    public RangedFloat DistanceFromPath { get; init; } = new(0, 300);

    public RangedFloat Height { get; init; } = new(-100, 100);

    /// <summary>The slopes in degrees on which the layer is used.</summary>
    public RangedFloat Steepness { get; init; } = new(0, 100);

    public int NoiseSeed { get; init; }

    public float NoiseSize { get; init; } = 30;

    /// <summary>The range of the noise pattern in which the ground is painted and objects stand.</summary>
    public RangedFloat NoiseMask { get; init; } = new(0, 0.5f);

    public int TerrainSplatmapIndex { get; init; }

    public RangedFloat MicroVegetationNoiseMask { get; init; } = new(0, 0.5f);

    public byte MicroVegetationIndex { get; init; }

    public IReadOnlyList<EdgeDecorationOption> DecorationObjects { get; init; } = [];

    public TerrainDecorationLayerFlags Flags { get; init; } = TerrainDecorationLayerFlags.All;
}
