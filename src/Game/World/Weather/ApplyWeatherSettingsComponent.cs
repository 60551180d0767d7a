namespace Pallmere.Game.World;

/// <summary>Sits on the UI camera: lights the models on screens in their own way, and keeps the world's weather going.</summary>
public sealed class ApplyWeatherSettingsComponent : Component, IEndOfFrameUpdate
{
    private Camera _camera = null!;

    public required IWeatherEffectsService WeatherEffectsService { get; init; }

    /// <summary>Sunshine and wind change with the time, and a blend moves on.</summary>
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
