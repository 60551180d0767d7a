namespace Pallmere.Game.World;

/// <summary>Gives each stage its weather.</summary>
public interface IWeatherEffectsService : IBaseService
{
    void SetTerrain(TerrainView? terrain);
    void SetParticleSystemVisibility(bool visible);
    void SetSun(Light? sun);
    WeatherSetting? GetActiveWeatherSetting();
}

/// <summary>The new setting is in place.</summary>
public readonly record struct WeatherChangedEvent(ZoneTypeNames.Key NewWeatherCondition) : IMessage;
