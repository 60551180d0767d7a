/*
 * Keeps shader keywords, property names and selection constants in one place, so that C# code and
 * shaders agree on them. The properties are built from their names once, when the class is
 * initialised, and are then reused. The two methods change keywords through ShaderGlobals, so
 * their effect isn't tied to one material.
 */
namespace Shared.Utils;

/// <summary>The names that the game shares with the shaders.</summary>
public static class GlobalShaderUtils
{
    public const int SelectedStencilMask = 1;
    /// <summary>
    /// SelectionMaterialService uses this as a lower limit for materials that replace the stencil
    /// value: a queue of 2000 becomes 2490, while 3000 stays.
    /// </summary>
    public const int SelectionRenderQueue = 2490;

    /// <summary>
    /// Keyword strings have to match the shaders letter for letter, since a different spelling is a
    /// different keyword.
    /// </summary>
    public const string UseOpaquePassCaptureKeyword = "USE_OPAQUE_PASS_CAPTURE";
    public const string CausticsKeyword = "CAUSTICS";
    public const string EnableBloomKeyword = "ENABLE_BLOOM";
    public const string DebugBloomContributionOnlyKeyword = "DEBUG_BLOOM_CONTRIBUTION_ONLY";
    public const string EnableToneMappingKeyword = "ENABLE_TONE_MAPPING";
    public const string UiClipRectKeyword = "CLIP_RECT";

    public static readonly ShaderProperty WaterEdgeWidthPropId = "_WaterEdgeWidth";
    /// <summary>
    /// The field name has a prefix that the shader name lacks, so one can't be derived from the
    /// other.
    /// </summary>
    public static readonly ShaderProperty WaterWaveStrengthPropId = "_WaveStrength";
    public static readonly ShaderProperty WaterFoamIntensityPropId = "_FoamIntensity";
    public static readonly ShaderProperty SunReflectionColorPropId = "_SunReflectionColor";
    public static readonly ShaderProperty AmbientOcclusionColorPropId = "_AmbientOcclusionColor";
    public static readonly ShaderProperty RimLightColorPropId = "_RimLightColor";
    public static readonly ShaderProperty WaterColorPropId = "_WaterColor";
    public static readonly ShaderProperty WaterEdgeColorPropId = "_WaterEdgeColor";
    public static readonly ShaderProperty WindStrengthPropId = "_WindStrength";
    public static readonly ShaderProperty SunReflectionDirectionPropId = "_SunReflectionDirection";
    public static readonly ShaderProperty FogColorPropId = "_FogColor";
    public static readonly ShaderProperty ZenithColorPropId = "_ZenithColor";
    public static readonly ShaderProperty HorizonColorPropId = "_HorizonColor";
    /// <summary>
    /// Some names, like this one, have no leading underscore. Adding one would address another
    /// property.
    /// </summary>
    public static readonly ShaderProperty TerrainColorTexturePropId = "TerrainColorTexture";
    public static readonly ShaderProperty TerrainCoordsPropId = "_TerrainCoords";
    public static readonly ShaderProperty TerrainColorPropId = "_TerrainColor";
    /// <summary>
    /// The shader name is shorter than the field name suggests.
    /// </summary>
    public static readonly ShaderProperty TerrainColorMapPropId = "_ColorMap";
    public static readonly ShaderProperty DepthColorPropId = "_DepthColor";
    public static readonly ShaderProperty DepthColorRangePropId = "_DepthColorRange";
    public static readonly ShaderProperty BloomTexturePropId = "BloomTexture";
    public static readonly ShaderProperty ColorPassTexturePropId = "ColorPassTexture";
    public static readonly ShaderProperty DepthPassTexturePropId = "DepthPassTexture";
    public static readonly ShaderProperty CameraDepthTexturePropId = "_CameraDepthTexture";
    /// <summary>
    /// The stencil names come from Material itself, so the values that SelectionMaterialService
    /// sets land in the properties that Material defines.
    /// </summary>
    public static readonly ShaderProperty StencilMaskPropId = Material.StencilMaskProperty;
    public static readonly ShaderProperty StencilZFailPropId = Material.StencilZFailProperty;

    public static void SetShaderKeyword(string keyword, bool enable) => ShaderGlobals.Enable(keyword, enable);

    /// <summary>
    /// Reads the current global state first, so two calls in a row restore it.
    /// </summary>
    public static void ToggleShaderKeyword(string keyword) => SetShaderKeyword(keyword, !ShaderGlobals.IsEnabled(keyword));
}
