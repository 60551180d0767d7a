/*
 * Turns weather settings into state that the renderer reads: global shader values, ambient light,
 * the sun, the camera's background and the settings of the bloom and caustics components.
 * ApplyWeatherSetting takes one setting as it is, while ApplyBlendedWeatherSettings first mixes
 * two through the Blend struct; both then go through the same small setters. The terrain's colour
 * map has its own methods, which other components also use to swap the map for a while and put it
 * back. Shader values are global, so they hold for every later drawing until something overwrites
 * them.
 */
using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>Applies a weather setting, or a blend of two, to the scene and the shaders.</summary>
public static class WeatherEffectUtils
{
    /// <summary>Seconds of game time for each unit of a curve's time.</summary>
    public const float WeatherLoopLength = 60;

    public const string UiLayerMaskName = "UI";

    private const string TerrainColorKeyword = "TERRAIN_COLOR";

    private static readonly ShaderValues Globals = ShaderGlobals.Values;
    /// <summary>
    /// Created on first use and then shared, because ApplyTerrainColorTexture recognises the
    /// default map by comparing references.
    /// </summary>
    private static Texture? _defaultTerrainColorTexture;

    /// <summary>A colour map that leaves the ground as it is. It is null without a window.</summary>
    public static Texture? DefaultTerrainColorTexture
    {
        get
        {
            if (!Gpu.IsOpen)
                return null;
            // A texture that has become invalid is replaced by a new one instead of being handed
            // out again.
            if (_defaultTerrainColorTexture is { IsValid: true })
                return _defaultTerrainColorTexture;
            _defaultTerrainColorTexture = new Texture(1, 1) { Name = nameof(DefaultTerrainColorTexture) };
            _defaultTerrainColorTexture.Write([128, 128, 0, 255]);
            return _defaultTerrainColorTexture;
        }
    }

    /// <summary>
    /// The position on the curves for wind and sun brightness. After 90 seconds of game time it is
    /// 1.5.
    /// </summary>
    private static float WeatherTime => (float)(Time.Now / WeatherLoopLength);

    /// <summary>
    /// Without a setting everything stays as it was. The terrain, camera, bloom and caustics in the
    /// parameters are optional, and the sun is skipped if it isn't alive.
    /// </summary>
    public static void ApplyWeatherSetting(WeatherSetting? setting, in WeatherParams weatherParams)
    {
        if (setting == null)
            return;
        ApplySunParameters(setting, weatherParams.SunLight);
        SetAmbient(setting.AmbientSkyColor, setting.AmbientEquatorColor, setting.AmbientGroundColor);
        Globals.Set(GlobalShaderUtils.RimLightColorPropId, setting.RimLightColor)
            .Set(GlobalShaderUtils.AmbientOcclusionColorPropId, setting.AmbientOcclusionColor)
            .Set(GlobalShaderUtils.SunReflectionColorPropId, setting.SunReflectionColor);
        SetReflection(Rotation.Euler(setting.SunReflectionRotation));

        if (weatherParams.Terrain == null)
            ApplyDefaultTerrainColorTexture();
        else
            ApplyTerrainColorTexture(weatherParams.Terrain);
        SetGround(setting.TerrainColor, setting.DepthColor, setting.DepthColorStart, setting.DepthColorEnd);
        if (weatherParams.Camera.IsAlive())
            weatherParams.Camera.Background = setting.TerrainColor;

        SetSky(setting.ZenithColor, setting.HorizonColor);
        // A setting without a wind curve has no wind.
        SetAir(setting.FogColor, setting.WindStrengthOverTime?.At(WeatherTime) ?? 0);
        SetWater(setting.WaterEdgeWidth, setting.WaterWaveStrength, setting.WaterFoamIntensity, setting.WaterColor, setting.WaterEdgeColor);
        weatherParams.Bloom?.ApplySetting(setting.Bloom);
        weatherParams.Caustics?.ApplySetting(setting.Caustics);
    }

    /// <summary>Applies a blend. At 0 only the first setting counts, at 1 only the second.</summary>
    public static void ApplyBlendedWeatherSettings(
        WeatherSetting? setting1, WeatherSetting? setting2, float alpha, in WeatherParams weatherParams)
    {
        // Both settings are needed, even at an alpha of 0 or 1 where only one of them counts.
        if (setting1 == null || setting2 == null)
            return;
        // Mixing floats by hand doesn't limit the result, so an alpha of 1.2 would overshoot the
        // second setting. The sun gets the raw alpha below, because its method is public and
        // clamps for itself.
        var blend = new Blend(Math.Clamp(alpha, 0, 1));
        ApplyBlendedSunParameters(setting1, setting2, alpha, weatherParams.SunLight);
        SetAmbient(
            blend.Of(setting1.AmbientSkyColor, setting2.AmbientSkyColor),
            blend.Of(setting1.AmbientEquatorColor, setting2.AmbientEquatorColor),
            blend.Of(setting1.AmbientGroundColor, setting2.AmbientGroundColor));
        Globals.Set(GlobalShaderUtils.AmbientOcclusionColorPropId, blend.Of(setting1.AmbientOcclusionColor, setting2.AmbientOcclusionColor))
            .Set(GlobalShaderUtils.SunReflectionColorPropId, blend.Of(setting1.SunReflectionColor, setting2.SunReflectionColor));
        SetReflection(blend.OfTurns(setting1.SunReflectionRotation, setting2.SunReflectionRotation));

        // Mixed before the check for a terrain, because the camera's background needs it with or
        // without one.
        var terrainColor = blend.Of(setting1.TerrainColor, setting2.TerrainColor);
        if (weatherParams.Terrain != null)
        {
            ApplyTerrainColorTexture(weatherParams.Terrain);
            SetGround(
                terrainColor,
                blend.Of(setting1.DepthColor, setting2.DepthColor),
                blend.Of(setting1.DepthColorStart, setting2.DepthColorStart),
                blend.Of(setting1.DepthColorEnd, setting2.DepthColorEnd));
        }

        if (weatherParams.Camera.IsAlive())
            weatherParams.Camera.Background = terrainColor;
        SetSky(blend.Of(setting1.ZenithColor, setting2.ZenithColor), blend.Of(setting1.HorizonColor, setting2.HorizonColor));
        // Both curves are read at the same moment and their results are mixed, so the wind keeps
        // changing during a long blend.
        SetAir(
            blend.Of(setting1.FogColor, setting2.FogColor),
            blend.Of(setting1.WindStrengthOverTime?.At(WeatherTime) ?? 0, setting2.WindStrengthOverTime?.At(WeatherTime) ?? 0));
        SetWater(
            blend.Of(setting1.WaterEdgeWidth, setting2.WaterEdgeWidth),
            blend.Of(setting1.WaterWaveStrength, setting2.WaterWaveStrength),
            blend.Of(setting1.WaterFoamIntensity, setting2.WaterFoamIntensity),
            blend.Of(setting1.WaterColor, setting2.WaterColor),
            blend.Of(setting1.WaterEdgeColor, setting2.WaterEdgeColor));
        // Takes the clamped alpha, because the blends of the effects don't limit it themselves.
        weatherParams.Bloom?.ApplySetting(BloomSettings.Blend(setting1.Bloom, setting2.Bloom, blend.Alpha));
        weatherParams.Caustics?.ApplySetting(CausticsSettings.Blend(setting1.Caustics, setting2.Caustics, blend.Alpha));
    }

    /// <summary>
    /// Without a living sun nothing is changed, not even the colour.
    /// </summary>
    public static void ApplySunParameters(WeatherSetting setting, Light? sun)
    {
        if (!IsValidSunlight(sun))
            return;
        ApplySunColor(setting);
        SetSun(sun, setting.ShadowStrength, Rotation.Euler(setting.SunRotation));
    }

    public static void ApplyBlendedSunParameters(WeatherSetting setting1, WeatherSetting setting2, float alpha, Light? sun)
    {
        if (!IsValidSunlight(sun))
            return;
        var blend = new Blend(Math.Clamp(alpha, 0, 1));
        // Colour and brightness are mixed separately and multiplied afterwards. Halfway between
        // black at brightness 1 and white at 3, this gives 0.5 * 2 = 1, while mixing the finished
        // products would give 1.5.
        var brightness = blend.Of(BrightnessOf(setting1), BrightnessOf(setting2));
        sun.Color = (Vector4)blend.Of(setting1.SunColor, setting2.SunColor) * brightness;
        SetSun(sun, blend.Of(setting1.ShadowStrength, setting2.ShadowStrength), blend.OfTurns(setting1.SunRotation, setting2.SunRotation));
    }

    /// <summary>Sets the colour of the scene's sun.</summary>
    public static void ApplySunColor(WeatherSetting setting)
    {
        if (Lighting.Sun is { } sun)
            sun.Color = (Vector4)setting.SunColor * BrightnessOf(setting);
    }

    /// <summary>
    /// A result of true also tells the compiler that the light isn't null, which the callers rely
    /// on when they pass it on.
    /// </summary>
    public static bool IsValidSunlight([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Light? sun) => sun.IsAlive();

    public static void ApplyTerrainColorTexture(ITerrainView? terrainView)
    {
        // A missing view, a missing terrain and a destroyed one all end the same way, with the
        // default map.
        if (terrainView?.GetTerrain() is not { } terrain || !terrain.IsAlive())
        {
            ApplyTerrainColorTexture(null, Vector4.Zero);
            return;
        }

        var projector = terrainView.GetColorProjector();
        // A living projector decides which area the map covers; otherwise it is the whole terrain.
        // Only x and z matter, as the map lies flat on the ground.
        var (corner, size) = projector.IsAlive()
            ? (projector.Transform.Position, projector.Size)
            : (terrain.Transform.Position, new Vector2(terrain.Data.Size.X, terrain.Data.Size.Z));
        var colors = terrain.Material.Values.GetTexture(GlobalShaderUtils.TerrainColorMapPropId);
        // Storing the inverse size lets a position become a share of the area by a subtraction and
        // a multiplication. For a corner at x = 100 and a width of 200, the point x = 200 gives
        // (200 - 100) * 0.005 = 0.5, the middle.
        ApplyTerrainColorTexture(colors, new Vector4(corner.X, corner.Z, 1 / size.X, 1 / size.Y));
    }

    /// <param name="colorTexture">Without one the ground keeps its own colours.</param>
    /// <param name="terrainCoords">The corner of the covered rectangle, then 1 over its width and length.</param>
    public static void ApplyTerrainColorTexture(Texture? colorTexture, Vector4 terrainCoords)
    {
        // Without a window the default is null as well. The comparison below then finds no
        // difference and the keyword stays off.
        colorTexture ??= DefaultTerrainColorTexture;
        Globals.Set(GlobalShaderUtils.TerrainColorTexturePropId, colorTexture).Set(GlobalShaderUtils.TerrainCoordsPropId, terrainCoords);
        // Shaders read the map for every corner in the world, which is only worth it if the map changes something.
        ShaderGlobals.Enable(TerrainColorKeyword, colorTexture != DefaultTerrainColorTexture);
    }

    /// <summary>
    /// Reads what shaders see at this moment, which may be a picture that an effect has put in
    /// place of the terrain's map. Callers keep the result to restore it after drawing.
    /// </summary>
    public static void GetTerrainColorTexture(out Texture? colorTexture, out Vector4 terrainCoords)
    {
        colorTexture = Globals.GetTexture(GlobalShaderUtils.TerrainColorTexturePropId);
        terrainCoords = Globals.Get(GlobalShaderUtils.TerrainCoordsPropId);
    }

    /// <summary>Sets a colour map for pictures without land, whose depths lie far below everything.</summary>
    public static void ApplyDefaultTerrainColorTexture()
    {
        // The range has the same order as in SetGround, start before end. The terrain coordinates
        // keep their last value.
        Globals.Set(GlobalShaderUtils.TerrainColorTexturePropId, DefaultTerrainColorTexture)
            .Set(GlobalShaderUtils.DepthColorRangePropId, new Vector4(-1000, -1001, 0, 0));
        ShaderGlobals.Enable(TerrainColorKeyword, false);
    }

    public static uint GetUiLayerMask() => Layers.Mask(UiLayerMaskName);

    /// <summary>
    /// The sun's colour is multiplied by this, so a setting without a curve shows its colour
    /// unchanged.
    /// </summary>
    private static float BrightnessOf(WeatherSetting setting) => setting.SunBrightnessOverTime?.At(WeatherTime) ?? 1;

    private static void SetSun(Light sun, float shadowStrength, Quaternion rotation)
    {
        sun.ShadowStrength = shadowStrength;
        sun.Transform.Rotation = rotation;
        // Clears only the UI layer's bit, so the sun doesn't light the interface. A mask of 0111
        // with the UI at 0100 becomes 0011, and repeating this changes nothing.
        sun.CullingMask &= ~GetUiLayerMask();
    }

    private static void SetAmbient(Color sky, Color equator, Color ground)
    {
        Lighting.SkyColor = sky;
        Lighting.EquatorColor = equator;
        Lighting.GroundColor = ground;
    }

    /// <summary>
    /// Shaders get a direction instead of angles: the forward vector after the turn. The last
    /// component is 0, as for any vector that is a direction and not a point.
    /// </summary>
    private static void SetReflection(Quaternion rotation) =>
        Globals.Set(GlobalShaderUtils.SunReflectionDirectionPropId, new Vector4(rotation.Rotate(VectorMaths.Forward), 0));

    private static void SetGround(Color terrain, Color depth, float depthStart, float depthEnd) =>
        Globals.Set(GlobalShaderUtils.TerrainColorPropId, terrain)
            .Set(GlobalShaderUtils.DepthColorPropId, depth)
            .Set(GlobalShaderUtils.DepthColorRangePropId, new Vector4(depthStart, depthEnd, 0, 0));

    private static void SetSky(Color zenith, Color horizon) =>
        Globals.Set(GlobalShaderUtils.ZenithColorPropId, zenith).Set(GlobalShaderUtils.HorizonColorPropId, horizon);

    private static void SetAir(Color fog, float wind) =>
        Globals.Set(GlobalShaderUtils.FogColorPropId, fog).Set(GlobalShaderUtils.WindStrengthPropId, wind);

    private static void SetWater(float edgeWidth, float waves, float foam, Color color, Color edgeColor) =>
        Globals.Set(GlobalShaderUtils.WaterEdgeWidthPropId, edgeWidth)
            .Set(GlobalShaderUtils.WaterWaveStrengthPropId, waves)
            .Set(GlobalShaderUtils.WaterFoamIntensityPropId, foam)
            .Set(GlobalShaderUtils.WaterColorPropId, color)
            .Set(GlobalShaderUtils.WaterEdgeColorPropId, edgeColor);

    /// <summary>
    /// Carries one alpha through all the mixing of a call, so that every value is at the same
    /// stage. It doesn't clamp, so whoever creates it must.
    /// </summary>
    private readonly record struct Blend(float Alpha)
    {
        /// <summary>
        /// From 2 to 6 at 0.25 this gives 2 + 0.25 * 4 = 3.
        /// </summary>
        public float Of(float from, float to) => from + Alpha * (to - from);

        public Color Of(Color from, Color to) => Vector4.Lerp(from, to, Alpha);

        /// <summary>
        /// Mixes the rotations and not their angles, so a turn from 350 to 10 degrees passes
        /// through 0 and doesn't swing back through 180.
        /// </summary>
        public Quaternion OfTurns(Vector3 from, Vector3 to) => Quaternion.Lerp(Rotation.Euler(from), Rotation.Euler(to), Alpha);
    }
}
