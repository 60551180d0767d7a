using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>
/// Draws the moving pattern of sunlight on the ground under water. While a camera draws, shaders get this picture instead of the terrain's
/// colour map.
/// </summary>
public sealed class CausticsEffectComponent() : CameraEffect(CameraMoment.BeforeDrawing)
{
    public const string ShaderName = "Caustics";

    private readonly Material _material = new(ShaderName);
    private CausticsSettings _settings = CausticsSettings.Default;
    private RenderTarget? _target;
    private Texture? _terrainColors;

    /// <summary>The width and height of the texture. Other values than powers of two are rounded up.</summary>
    public int TextureResolution
    {
        get;
        init => field = (int)BitOperations.RoundUpToPowerOf2((uint)value);
    } = 1024;

    /// <summary>The pattern, which doesn't move by itself.</summary>
    public Texture? CausticsTexture { get; set; }

    protected override string Keyword => GlobalShaderUtils.CausticsKeyword;

    protected override bool IsNeeded => _settings.Intensity > 0;

    public void ApplySetting(CausticsSettings settings) => _settings = settings;

    protected override void OnCreated() => GameCamera.Listen(CameraMoment.AfterDrawing, Uncover);

    protected override void OnDestroyed() => GameCamera.StopListening(CameraMoment.AfterDrawing, Uncover);

    protected override void Draw(Camera camera)
    {
        _target ??= new RenderTarget(TextureResolution, TextureResolution);
        _material.Values.Set("_Intensity", _settings.Intensity).Set("_UVScale", _settings.UVScale).Set("_Speed", _settings.Speed)
            .Set("_CausticsTexture", CausticsTexture);
        ScreenPass.Draw(_target, _material);
        WeatherEffectUtils.GetTerrainColorTexture(out _terrainColors, out _);
        ShaderGlobals.Values.Set(GlobalShaderUtils.TerrainColorTexturePropId, _target.Color);
    }

    protected override void Release()
    {
        Uncover(GameCamera);
        _target?.Dispose();
        _target = null;
    }

    /// <summary>Restores the terrain's own colours for other cameras.</summary>
    private void Uncover(Camera camera)
    {
        WeatherEffectUtils.GetTerrainColorTexture(out var shown, out _);
        if (_target != null && shown == _target.Color)
            ShaderGlobals.Values.Set(GlobalShaderUtils.TerrainColorTexturePropId, _terrainColors);
    }
}
