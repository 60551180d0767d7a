namespace Pallmere.Game.World;

/// <summary>
/// Lights the models on screens with their own settings, and keeps the weather of the world up to date. It belongs on the UI camera.
/// </summary>
public sealed class ApplyWeatherSettingsComponent : Component, IEndOfFrameUpdate
{
    private Camera _camera = null!;

    public required IWeatherEffectsService WeatherEffectsService { get; init; }

    /// <summary>The sunshine and the wind change with time, and a blend may be in progress.</summary>
    public void EndOfFrameUpdate() => LightWorld(_camera);

    protected override void OnEnabled()
    {
        _camera = Get<Camera>()!;
        _camera.Listen(CameraMoment.BeforeDrawing, LightScreen);
        _camera.Listen(CameraMoment.AfterDrawing, LightWorld);
    }

    protected override void OnDisabled()
    {
        _camera.StopListening(CameraMoment.BeforeDrawing, LightScreen);
        _camera.StopListening(CameraMoment.AfterDrawing, LightWorld);
    }

    private void LightScreen(Camera camera)
    {
        if (WeatherEffectsService.IsActive)
            WeatherEffectUtils.ApplyWeatherSetting(WeatherEffectsService.UiWeatherSetting, new WeatherParams { SunLight = Lighting.Sun });
    }

    private void LightWorld(Camera camera)
    {
        if (WeatherEffectsService.IsActive)
            WeatherEffectsService.ApplyActiveWeatherSetting();
    }
}
