using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>Throws a moving net of light onto the ground, in place of the terrain's colour map.</summary>
public sealed class CausticsEffectComponent() : CameraEffect(CameraMoment.BeforeDrawing)
{
    public const string ShaderName = "Caustics";

    private readonly Material _material = new(ShaderName);
    private CausticsSettings _settings = CausticsSettings.Default;
    private RenderTarget? _target;

    /// <summary>A power of two; others are rounded up.</summary>
    public int TextureResolution
    {
        get;
        init => field = (int)BitOperations.RoundUpToPowerOf2((uint)value);
    } = 1024;

    /// <summary>The still pattern.</summary>
    public Texture? CausticsTexture { get; set; }

    protected override string? Keyword => null;

    protected override bool IsNeeded => _settings.Intensity > 0;

    public void ApplySetting(CausticsSettings settings) => _settings = settings;

    protected override void Draw(Camera camera)
    {
        _target ??= new RenderTarget(TextureResolution, TextureResolution);
        _material.Values.Set("_Intensity", _settings.Intensity).Set("_UVScale", _settings.UVScale).Set("_Speed", _settings.Speed)
            .Set("_CausticsTexture", CausticsTexture);
        ScreenPass.Draw(_target, _material);
        WeatherEffectUtils.GetTerrainColorTexture(out _, out var coords);
        WeatherEffectUtils.ApplyTerrainColorTexture(_target.Color, coords);
    }

    protected override void Release()
    {
        WeatherEffectUtils.GetTerrainColorTexture(out _, out var coords);
        WeatherEffectUtils.ApplyTerrainColorTexture(null, coords);
        _target?.Dispose();
        _target = null;
    }
}
