namespace Pallmere.Game.Diagnostics;

/// <summary>The indexes of a platform's levels.</summary>
public enum QualityLevel
{
    Ultra = 0,
    High = 1,
    Medium = 2,
}

public sealed record PerformanceTuningLevel
{
    public required string Name { get; init; }
    public required int TargetFramerate { get; init; }
    public required int TargetFramerateMergeBoard { get; init; }
    public required LightShadows Shadows { get; init; }

    /// <summary>The width and height of the shadow map in pixels.</summary>
    public required int ShadowResolution { get; init; }

    /// <summary>The number of samples for each pixel of the world's picture.</summary>
    public required int Samples { get; init; }

    /// <summary>The number of rows and columns into which each cell of shallow water is divided.</summary>
    public required int ShoreCuts { get; init; }

    public required float ResolutionScaleFactor { get; init; }
    public required float GeneratedTextureScale { get; init; }
    public required int MaxPixelWidth { get; init; }
    public required bool AllowMicroVegetation { get; init; }

    /// <summary>The share of the grass and flowers that is drawn, from 0 to 1.</summary>
    public required float MicroVegetationShare { get; init; }

    public required bool AllowMicroVegetationShadow { get; init; }
    public required bool AllowCaptureOpaquePass { get; init; }
    public required bool AllowBloom { get; init; }
    public required bool AllowToneMapping { get; init; }
    public required bool AllowCaustics { get; init; }
    public required bool EnableGameCameraBehindUiScreens { get; init; }
}
