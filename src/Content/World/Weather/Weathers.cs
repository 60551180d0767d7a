namespace Pallmere.Content.World;

/// <summary>The weather settings. The directions of the sun are relative to that of the camera.</summary>
public static class Weathers
{
    // The colour of distant ground. It is transparent, so that the ground keeps its own colours.
    private static readonly Color Beyond = new(0.62f, 0.8f, 0.93f, 0);

    /// <summary>A low sun from the left with long, soft shadows and golden light.</summary>
    public static WeatherSetting WarmEvening { get; } = new()
    {
        Name = "Warm evening",
        BlendDuration = 4,
        ShadowStrength = 1,
        SunRotation = new Vector3(38, HomeLand.Heading + 62, 0),
        SunReflectionRotation = new Vector3(14, HomeLand.Heading + 165, 0),
        SunBrightnessOverTime = KeyCurve.Smooth((0, 1), (0.4f, 0.96f), (0.8f, 1.02f), (1.3f, 0.97f), (2, 1)).Repeated(),
        SunColor = new Color(1.62f, 1.26f, 0.8f),
        SunReflectionColor = new Color(1.5f, 1.1f, 0.65f),
        RimLightColor = new Color(0.16f, 0.13f, 0.1f),
        AmbientSkyColor = new Color(0.42f, 0.5f, 0.62f),
        AmbientEquatorColor = new Color(0.37f, 0.38f, 0.44f),
        AmbientGroundColor = new Color(0.31f, 0.26f, 0.29f),
        AmbientOcclusionColor = new Color(0.34f, 0.23f, 0.26f),
        FogColor = new Color(1.02f, 0.86f, 0.7f, 0.052f),
        TerrainColor = Beyond,
        WaterColor = Palette.Deep,
        WaterEdgeColor = Palette.Shallows,
        WaterEdgeWidth = 0.12f,
        WindStrengthOverTime = KeyCurve.Smooth((0, 0.5f), (0.3f, 0.7f), (0.6f, 0.35f), (1, 0.6f), (1.5f, 0.4f), (2, 0.5f))
            .Repeated(),
        Bloom = Glow(0.17f),
        Caustics = Net(0.45f),
    };

    public static WeatherSetting SpringMorning { get; } = Daylight(
        "Spring morning", 46, sun: new(1.4f, 1.3f, 0.95f), sky: new(0.46f, 0.56f, 0.6f), haze: new(0.88f, 1, 0.84f, 0.09f), wind: 0.4f,
        Flurries.Petals, net: 0.6f);

    public static WeatherSetting Noon { get; } = Daylight(
        "Noon", 62, sun: new(1.05f, 0.98f, 0.85f), sky: new(0.42f, 0.5f, 0.66f), haze: new(0.86f, 0.95f, 1.06f, 0.05f), wind: 0.25f,
        net: 0.7f);

    /// <summary>The light at dusk. It is dark enough for lanterns to shine, and bright enough to play.</summary>
    public static WeatherSetting Dusk { get; } = Daylight(
        "Dusk", 26, sun: new(0.95f, 0.52f, 0.42f), sky: new(0.3f, 0.32f, 0.6f), haze: new(0.42f, 0.33f, 0.58f, 0.13f), wind: 0.2f,
        Flurries.Fireflies, water: new(0.17f, 0.27f, 0.47f), glow: 1);

    /// <summary>The light at night, in which lanterns light everything that is important.</summary>
    public static WeatherSetting Night { get; } = Daylight(
        "Night", 30, sun: new(0.28f, 0.25f, 0.48f), sky: new(0.11f, 0.13f, 0.32f), haze: new(0.05f, 0.055f, 0.17f, 0.18f), wind: 0.15f,
        Flurries.Fireflies, water: new(0.1f, 0.17f, 0.36f), glow: 1);

    /// <summary>A red sky over glowing water.</summary>
    public static WeatherSetting Embers { get; } = Daylight(
        "Embers", 34, sun: new(1.45f, 0.98f, 0.66f), sky: new(0.55f, 0.44f, 0.5f), haze: new(0.85f, 0.45f, 0.32f, 0.1f), wind: 0.3f,
        Flurries.Fireflies, water: new(1.5f, 0.5f, 0.12f), glow: 0.6f);

    public static WeatherSetting Frost { get; } = Daylight(
        "Frost", 34, sun: new(1.05f, 0.98f, 0.86f), sky: new(0.48f, 0.57f, 0.78f), haze: new(0.9f, 0.95f, 1.08f, 0.12f), wind: 0.8f,
        Flurries.Snow);

    /// <summary>
    /// The light for models on screens and in photographs, which are viewed along +z. It comes softly from the upper left, and there is no
    /// wind.
    /// </summary>
    public static WeatherSetting Studio { get; } = new()
    {
        Name = "Studio",
        SunRotation = new Vector3(38, 32, 0),
        SunColor = new Color(1.15f, 1, 0.78f),
        RimLightColor = new Color(0.14f, 0.12f, 0.1f),
        AmbientSkyColor = new Color(0.56f, 0.6f, 0.68f),
        AmbientEquatorColor = new Color(0.52f, 0.5f, 0.53f),
        AmbientGroundColor = new Color(0.42f, 0.36f, 0.36f),
        AmbientOcclusionColor = new Color(0.45f, 0.34f, 0.35f),
        FogColor = Color.Clear,
        // The colour for deep places isn't used, because half of a screen is far below the ground.
        DepthColorStart = 0,
        DepthColorEnd = 0,
    };

    private static WeatherSetting Daylight(
        string name, float sunHeight, Color sun, Color sky, Color haze, float wind, Template? flurry = null, Color? water = null,
        float glow = 0, float net = 0) =>
        new()
        {
            Name = name,
            BlendDuration = 4,
            ShadowStrength = 1,
            SunRotation = new Vector3(sunHeight, HomeLand.Heading + 50, 0),
            SunReflectionRotation = new Vector3(14, HomeLand.Heading + 165, 0),
            SunColor = sun,
            SunReflectionColor = sun,
            RimLightColor = sun * new Color(0.1f, 0.1f, 0.1f),
            AmbientSkyColor = sky,
            AmbientEquatorColor = sky * new Color(0.9f, 0.8f, 0.74f),
            AmbientGroundColor = sky * new Color(0.72f, 0.56f, 0.5f),
            AmbientOcclusionColor = sky * new Color(0.75f, 0.5f, 0.48f),
            FogColor = haze,
            ZenithColor = Color.Lerp(sky, haze.WithAlpha(1), 0.15f) * new Color(0.85f, 1, 1.25f),
            HorizonColor = Color.Lerp(haze.WithAlpha(1), sun, 0.2f),
            TerrainColor = Beyond,
            Attachments =
            [
                new WeatherAttachment { SlotKey = Flurries.AroundTheView, Prefab = flurry },
                new WeatherAttachment { SlotKey = Flurries.AroundTheNeck, Prefab = flurry == Flurries.Snow ? Flurries.Scarf : null },
            ],
            WaterColor = water ?? Color.Lerp(Palette.Deep, sky, 0.2f),
            WaterEdgeColor = water is { } own ? Color.Lerp(own, sun, 0.4f) : Color.Lerp(Palette.Shallows, sky, 0.2f),
            WaterEdgeWidth = 0.12f,
            WindStrengthOverTime = KeyCurve.Smooth((0, wind), (0.6f, wind * 1.3f), (1.3f, wind * 0.7f), (2, wind)).Repeated(),
            Bloom = Glow(glow),
            Caustics = Net(net),
        };

    /// <summary>Returns settings in which only lights glow. Otherwise snow and chalk would be too bright in the sun.</summary>
    private static BloomSettings Glow(float intensity) =>
        new() { Intensity = intensity, Threshold = 0.97f, ThresholdSoftness = 0.05f, Color = new Color(1, 0.9f, 0.7f) };

    private static CausticsSettings Net(float intensity) => new() { Intensity = intensity, UVScale = 1, Speed = 1 };
}
