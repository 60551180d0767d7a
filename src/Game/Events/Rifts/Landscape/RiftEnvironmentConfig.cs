namespace Pallmere.Game.Events;

/// <summary>The shape, colours and plants of the land around rifts of one theme. Lengths are in world units.</summary>
public sealed class RiftEnvironmentConfig : ConfiguredAsset
{
    internal static readonly KeyCurve One = KeyCurve.Linear((0, 1));

    public required TerrainTextureAtlas TerrainTextureAtlas { get; init; }

    public MicroVegetationSet? MicroVegetationSet { get; init; }

    /// <summary>The colour into which the ground fades, as <see cref="FogOverDistance"/> says.</summary>
    public Color Haze { get; init; } = Color.White;

    public float TerrainYPosition { get; init; }

    public float WaterPlaneYPosition { get; init; } = -10;

    public TerrainHeightMapSettings HeightMapSettings { get; init; } = new();

    /// <summary>How often paths are divided and bent.</summary>
    public int PathDivisions { get; init; } = 2;

    public float PathWarpStrength { get; init; } = 0.7f;

    /// <summary>The number of times that the ground's layers are blurred.</summary>
    public int TerrainSplatmapBlurRadius { get; init; } = 2;

    public AmbientOcclusionSettings AmbientOcclusion { get; init; } = new();

    public float TerrainColorNoiseSize { get; init; } = 20;

    public float TerrainColorNoiseStrength { get; init; } = 0.1f;

    public KeyCurve DarkenByHeightCurve { get; init; } = One;

    /// <summary>
    /// The factor by which the ground becomes darker away from the play area: at 0 for its edge, at 1 for
    /// <see cref="TerrainHeightMapSettings.PlateauFalloffDistance"/> and beyond.
    /// </summary>
    public KeyCurve DarkenByDistanceCurve { get; init; } = One;

    public float FogTransitionDistance { get; init; } = 15;

    public KeyCurve FogOverDistance { get; init; } = One;

    /// <summary>The layers of ground and decorations. Later ones cover earlier ones.</summary>
    public IReadOnlyList<TerrainDecorationLayer> TerrainDecorationLayers { get; init; } = [];

    /// <summary>A layer whose first object is placed once, as near behind the arrival as the layer's settings allow.</summary>
    public TerrainDecorationLayer? Sight { get; init; }

    /// <summary>How the heights of the land are computed. The curves take their distance as a share from 0 to 1.</summary>
    public sealed record TerrainHeightMapSettings
    {
        /// <summary>The pattern of the surroundings, from 0 to 1 of the land's height. Null is flat.</summary>
        public Func<Vector2, float>? OuterHeights { get; init; }

        /// <summary>The scale of the pattern in x and y, and its offset in z and w.</summary>
        public Vector4 OuterHeightsUvScaleOffset { get; init; } = new(1, 1, 0, 0);

        public float RandomOuterHeightsUvOffset { get; init; }

        public float OuterHeightsScale { get; init; } = 1;

        public float OuterHeightsOffset { get; init; }

        public bool EnablePlateauFalloff { get; init; } = true;

        /// <summary>The distance from the play area over which the surroundings rise.</summary>
        public float PlateauFalloffDistance { get; init; } = 10;

        public KeyCurve PlateauFalloffScaleCurve { get; init; } = One;

        public bool EnablePlateauFalloffOffset { get; init; } = true;

        public KeyCurve PlateauFalloffOffsetCurve { get; init; } = KeyCurve.Linear((0, 0));

        public bool EnablePlateauCameraFalloff { get; init; } = true;

        /// <summary>The distance in front of the play area in which the land stays low, so that it doesn't hide the view.</summary>
        public float PlateauCameraFalloffDistance { get; init; } = 5;

        public KeyCurve PlateauCameraFalloffCurve { get; init; } = One;

        /// <summary>The distance from the land's outer edge over which it falls to its lowest height.</summary>
        public float OuterEdgeFalloffDistance { get; init; } = 5;
    }

    /// <param name="Strength">The strength, or 0 to switch the shading off.</param>
    /// <param name="Radius">The radius in pixels of the colour map.</param>
    /// <param name="Bias">The bias as a share of the land's height.</param>
    public sealed record AmbientOcclusionSettings(
        float Strength = 0.6f, int NumSamples = 8, float Radius = 5, float Bias = 0.002f, float Contrast = 1, float Magnitude = 4);
}

public sealed record TerrainTextureAtlas(IReadOnlyList<TerrainLayer> Layers);
