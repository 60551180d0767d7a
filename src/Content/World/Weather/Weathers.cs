using Pallmere.Shared.Weather;

namespace Pallmere.Content.World;

/// <summary>The kinds of light and air. Sun directions count from the way the camera looks.</summary>
public static class Weathers
{
    /// <summary>A low sun from the left, long soft shadows, gold on every roof.</summary>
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
        FogColor = new Color(1.02f, 0.86f, 0.7f, 0.075f),
        WaterColor = Palette.Deep,
        WaterEdgeColor = Palette.Shallows,
        WaterEdgeWidth = 0.12f,
        WindStrengthOverTime = KeyCurve.Smooth((0, 0.5f), (0.3f, 0.7f), (0.6f, 0.35f), (1, 0.6f), (1.5f, 0.4f), (2, 0.5f))
            .Repeated(),
    };
}
