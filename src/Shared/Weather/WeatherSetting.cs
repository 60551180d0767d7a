namespace Pallmere.Shared.Weather;

/// <summary>How a stage looks in one kind of weather: its light, air, water and wind. Colours may be brighter than white.</summary>
public sealed class WeatherSetting : ConfiguredAsset
{
    /// <summary>Seconds in which the weather changes to this setting.</summary>
    public float BlendDuration;

    public float ShadowStrength = 0.5f;

    /// <summary>The brightness over time, see <see cref="WeatherEffectUtils.WeatherLoopLength"/>. A missing curve counts as 1.</summary>
    public KeyCurve? SunBrightnessOverTime;

    public Vector3 SunRotation = new(140, -170, 85);
    public Vector3 SunReflectionRotation = new(140, -170, 85);
    public float MicroVegetationGlobalRotationOffset;
    public WeatherAttachment[] Attachments = [];
    public Key[] PlayerCustomizationOverrides = [];
    public Color SunColor = Color.Clear;
    public Color RimLightColor = new(0.3f, 0.3f, 0.3f);
    public Color SunReflectionColor = Color.Clear;
    public Color AmbientSkyColor = Color.Clear;
    public Color AmbientEquatorColor = Color.Clear;
    public Color AmbientGroundColor = Color.Clear;
    public Color AmbientOcclusionColor = new(0.6f, 0.3f, 0);

    /// <summary>The colour of the haze. Its opacity is the density.</summary>
    public Color FogColor = new(1.68f, 1.88f, 1.94f, 0.16f);

    public Color ZenithColor = new(0.5f, 0.72f, 0.86f);
    public Color HorizonColor = new(1.42f, 1.08f, 0.72f);

    /// <summary>
    /// The colour that tints the ground, as strongly as its opacity says. It is also visible where there is neither land nor sky.
    /// </summary>
    public Color TerrainColor = new(0.5f, 0.5f, 0.5f);
    public Color DepthColor = new(0.5f, 0.5f, 0.5f);
    public float DepthColorStart = -10;
    public float DepthColorEnd = -20;
    public float WaterEdgeWidth;
    public float WaterWaveStrength = 1;
    public float WaterFoamIntensity = 10;
    public float WaterDensity = 0.8f;
    public Color WaterColor = Color.Clear;
    public Color WaterEdgeColor = Color.Clear;

    /// <summary>The strength of the wind over time. A missing curve means that there is none.</summary>
    public KeyCurve? WindStrengthOverTime;

    public BloomSettings Bloom = BloomSettings.Default;
    public CausticsSettings Caustics = CausticsSettings.Default;
}

/// <summary>Adds a template to all slots with the same key.</summary>
public struct WeatherAttachment
{
    public WeatherAttachmentSlotKey? SlotKey;
    public Template? Prefab;
}

/// <summary>A key that connects attachments with slots. It has no content.</summary>
public sealed class WeatherAttachmentSlotKey : ConfiguredAsset;
