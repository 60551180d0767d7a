namespace Pallmere.Shared.Weather;

/// <summary>How the brightness of light is converted to colours on the screen.</summary>
[Spare]
public sealed class ToneMappingSettings : ConfiguredAsset
{
    public const int LUTResolution = 32;

    public KeyCurve? Curve;
    public KeyCurve? DesaturateCurve;
    public float LUTMaxValue = 5;
    public int LUTPow = 3;
    public bool LinearColorSpace = true;

    /// <summary>The table that is computed from the curves.</summary>
    public Texture? Lut3D;
}
