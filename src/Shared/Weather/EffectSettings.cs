/*
 * Holds the values that the bloom and caustics effects read when they draw, and blends them for a
 * change of weather. Both defaults leave the intensity at 0, which keeps the effect off while the
 * other values are already usable.
 */
namespace Pallmere.Shared.Weather;

/// <summary>How strongly bright things glow beyond their edges.</summary>
public struct BloomSettings
{
    public float Intensity;
    public float Threshold;
    public float ThresholdSoftness;
    public Color Color;

    public static BloomSettings Default => new() { Threshold = 1, ThresholdSoftness = 1, Color = Color.White };

    /// <summary>Blends two settings. If one has no bloom, only the intensity changes.</summary>
    public static BloomSettings Blend(BloomSettings first, BloomSettings second, float alpha)
    {
        // A setting without bloom lends the other one's values to both ends. Blending intensity 0
        // with 2 at 0.25 gives 0.5, but threshold, softness and colour are the second's from the
        // start. The alpha isn't clamped here, so callers must keep it between 0 and 1.
        var from = first.Intensity > 0 ? first : second;
        var to = second.Intensity > 0 ? second : first;
        return new BloomSettings
        {
            Intensity = float.Lerp(first.Intensity, second.Intensity, alpha),
            Threshold = float.Lerp(from.Threshold, to.Threshold, alpha),
            ThresholdSoftness = float.Lerp(from.ThresholdSoftness, to.ThresholdSoftness, alpha),
            Color = Vector4.Lerp(from.Color, to.Color, alpha),
        };
    }
}

/// <summary>The net of light that waves throw on the ground.</summary>
public struct CausticsSettings
{
    public float Intensity;
    public float UVScale;
    public float Speed;

    public static CausticsSettings Default => new() { UVScale = 1, Speed = 1 };

    /// <inheritdoc cref="BloomSettings.Blend"/>
    public static CausticsSettings Blend(CausticsSettings first, CausticsSettings second, float alpha)
    {
        // As with bloom, scale and speed don't drift towards those of a setting that shows no
        // caustics.
        var from = first.Intensity > 0 ? first : second;
        var to = second.Intensity > 0 ? second : first;
        return new CausticsSettings
        {
            Intensity = float.Lerp(first.Intensity, second.Intensity, alpha),
            UVScale = float.Lerp(from.UVScale, to.UVScale, alpha),
            Speed = float.Lerp(from.Speed, to.Speed, alpha),
        };
    }
}
