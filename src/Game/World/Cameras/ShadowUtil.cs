namespace Pallmere.Game.World;

/// <summary>The available resolutions of shadows.</summary>
public enum ShadowResolution
{
    Low,
    Medium,
    High,
    VeryHigh,
}

/// <summary>Estimates how large the sun's shadow map should be.</summary>
public static class ShadowUtil
{
    private const int LargeMemory = 512;

    /// <summary>The resolution from the rendering settings.</summary>
    public static ShadowResolution SettingsResolution { get; set; } = ShadowResolution.VeryHigh;

    private static int Cap => Gpu.MemoryMegabytes >= LargeMemory ? 4096 : 2048;

    /// <summary>Returns the size of the sun's shadow map, or 0 if there are no shadows.</summary>
    public static int GetShadowMapSize() => Lighting.Sun switch
    {
        not { Enabled: true, Shadows: not LightShadows.None } => 0,
        { ShadowMapSize: >= 1 and var size } => ClampShadowMapSize(size),
        _ => GetShadowMapSize(GetShadowQualityMultiplier(SettingsResolution)),
    };

    public static int GetShadowMapSize(ShadowResolution? lightShadowResolution) =>
        GetShadowMapSize(GetShadowQualityMultiplier(lightShadowResolution));

    public static int GetShadowMapSize(float qualityMultiplier) =>
        ClampShadowMapSize((int)MathF.Ceiling(Math.Max(Window.Size.X, Window.Size.Y) * qualityMultiplier * 3.8f));

    public static int ClampShadowMapSize(int shadowMapSize) => Math.Min(NextPowerOfTwo(shadowMapSize), Cap);

    /// <summary>Returns the multiplier for a light's shadow resolution. A light without one uses the settings.</summary>
    public static float GetShadowQualityMultiplier(ShadowResolution? lightShadowResolution) => lightShadowResolution switch
    {
        ShadowResolution.Low => 0.125f,
        ShadowResolution.Medium => 0.25f,
        ShadowResolution.High => 0.5f,
        null => GetShadowQualityMultiplier(SettingsResolution),
        _ => 1,
    };

    public static float GetShadowQualityMultiplier(ShadowResolution settingsResolution)
    {
        if (!Enum.IsDefined(settingsResolution))
            CoreLogger.Warning($"Unknown shadow resolution {settingsResolution}.");
        return GetShadowQualityMultiplier((ShadowResolution?)settingsResolution);
    }

    public static int GetBestFittingShadowMap(int width) => Math.Min(NextPowerOfTwo(width), 2048);

    private static int NextPowerOfTwo(int size) => (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(size, 0));
}
