/*
 * Writes values into the shared ShaderGlobals.Values, each under a fixed name. Resetting the
 * ambient texture uses the same setter as a normal change, with a white texture that is created on
 * demand and kept in a static field.
 */
namespace Pallmere.Shared.Utils;

/// <summary>Sets values that every shader can read.</summary>
[Spare]
public static class GlobalShaderHelper
{
    /// <summary>
    /// Shaders read the ambient light texture under this shadow map name.
    /// </summary>
    public const string AmbientMapGlobalShaderTag = "_ShadowMapTex";
    public const string MapSizeShaderTag = "_MapSize";
    public const string ShadowDensityShaderTag = "_ShadowDensity";
    public const string UsedBakedShadowsShaderTag = "_UseBakedShadows";
    public const string CharacterBrightnessShaderTag = "_Brightness";

    private static Texture? _white;

    public static void SetAmbientLightTexture(Texture texture) => ShaderGlobals.Values.Set(AmbientMapGlobalShaderTag, texture);

    public static void ResetAmbientLightTexture()
    {
        // Covers both the first call and a kept texture that is no longer valid.
        if (_white is not { IsValid: true })
        {
            _white = new Texture(1, 1) { Name = "White" };
            // One pixel of four bytes, all at their maximum.
            _white.Write([255, 255, 255, 255]);
        }

        SetAmbientLightTexture(_white);
    }

    public static void SetMapSize(float sideLength) => ShaderGlobals.Values.Set(MapSizeShaderTag, sideLength);

    public static void SetShadowDensity(float density) => ShaderGlobals.Values.Set(ShadowDensityShaderTag, density);

    public static void SetBakedShadowsEnabled(bool isEnabled) => ShaderGlobals.Values.Set(UsedBakedShadowsShaderTag, isEnabled ? 1f : 0);

    public static void SetCharacterBrightness(float brightness) => ShaderGlobals.Values.Set(CharacterBrightnessShaderTag, brightness);
}
