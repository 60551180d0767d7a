namespace Pallmere.Game.Events;

/// <summary>How the land around a rift of one theme is shaped, coloured and planted. Lengths are world units.</summary>
public sealed class RiftEnvironmentConfig : ConfiguredAsset
{
    internal static readonly KeyCurve One = KeyCurve.Linear((0, 1));

    public required TerrainTextureAtlas TerrainTextureAtlas { get; init; }

    public MicroVegetationSet? MicroVegetationSet { get; init; }

    /// <summary>What the ground fades into, by <see cref="FogOverDistance"/>.</summary>
    public Color Haze { get; init; } = Color.White;

    public float TerrainYPosition { get; init; }

    public float WaterPlaneYPosition { get; init; } = -10;

    public TerrainHeightMapSettings HeightMapSettings { get; init; } = new();

    /// <summary>How often the paths are halved and bent.</summary>
    public int PathDivisions { get; init; } = 2;

    public float PathWarpStrength { get; init; } = 0.7f;

    /// <summary>In passes.</summary>
    public int TerrainSplatmapBlurRadius { get; init; } = 2;

    public AmbientOcclusionSettings AmbientOcclusion { get; init; } = new();

    public float TerrainColorNoiseSize { get; init; } = 20;

    public float TerrainColorNoiseStrength { get; init; } = 0.1f;

    public KeyCurve DarkenByHeightCurve { get; init; } = One;

    /// <summary>Over the distance from the play area, as a share of the plateau's falloff.</summary>
    public KeyCurve DarkenByDistanceCurve { get; init; } = One;

    public float FogTransitionDistance { get; init; } = 15;

    public KeyCurve FogOverDistance { get; init; } = One;

    /// <summary>Later ones paint over earlier ones.</summary>
    public IReadOnlyList<TerrainDecorationLayer> TerrainDecorationLayers { get; init; } = [];

    /// <summary>Its first object stands once, as near behind the arrival as the layer applies.</summary>
    public TerrainDecorationLayer? Sight { get; init; }

    /// <summary>The curves run over a share of their distance.</summary>
    public sealed record TerrainHeightMapSettings
    {
        /// <summary>The pattern of the surroundings, from 0 to 1 of the land's height. None is flat.</summary>
        public Func<Vector2, float>? OuterHeights { get; init; }

        /// <summary>The pattern's scale in x and y, its offset in z and w.</summary>
        public Vector4 OuterHeightsUvScaleOffset { get; init; } = new(1, 1, 0, 0);

        public float RandomOuterHeightsUvOffset { get; init; }

        public float OuterHeightsScale { get; init; } = 1;

        public float OuterHeightsOffset { get; init; }

        public bool EnablePlateauFalloff { get; init; } = true;

        /// <summary>Over this distance the surroundings rise from the play area.</summary>
        public float PlateauFalloffDistance { get; init; } = 10;

        public KeyCurve PlateauFalloffScaleCurve { get; init; } = One;

        public bool EnablePlateauFalloffOffset { get; init; } = true;

        public KeyCurve PlateauFalloffOffsetCurve { get; init; } = KeyCurve.Linear((0, 0));

        public bool EnablePlateauCameraFalloff { get; init; } = true;

        /// <summary>So far in front of the play area the land stays low enough to look over.</summary>
        public float PlateauCameraFalloffDistance { get; init; } = 5;

        public KeyCurve PlateauCameraFalloffCurve { get; init; } = One;

        /// <summary>So near to its border the land sinks to its lowest.</summary>
        public float OuterEdgeFalloffDistance { get; init; } = 5;
    }

    /// <param name="Strength">0 switches it off.</param>
    /// <param name="Radius">In pixels of the colour map.</param>
    /// <param name="Bias">As a share of the land's height.</param>
    public sealed record AmbientOcclusionSettings(
        float Strength = 0.6f, int NumSamples = 8, float Radius = 5, float Bias = 0.002f, float Contrast = 1, float Magnitude = 4);
}

public sealed record TerrainTextureAtlas(IReadOnlyList<TerrainLayer> Layers);
