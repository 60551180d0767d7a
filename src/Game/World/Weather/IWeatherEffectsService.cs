namespace Pallmere.Game.World;

/// <summary>Turns the weather condition of the stage into light, air and wind.</summary>
public interface IWeatherEffectsService : IBaseService
{
    bool AreAttachmentsVisible { get; }

    /// <summary>The light for models on screens and in photographs.</summary>
    WeatherSetting UiWeatherSetting { get; }

    /// <summary>Restores the weather of the world after something was drawn in another light.</summary>
    void ApplyActiveWeatherSetting();

    WeatherSetting? GetActiveWeatherSetting();

    /// <summary>Shows or hides the particles of the weather, such as snow.</summary>
    void SetParticleSystemVisibility(bool visible);

    /// <summary>
    /// Sets a weather condition until the next stage, or until <see cref="WeatherEffectsService.RestoreWeatherConditionEvent"/>.
    /// </summary>
    /// <param name="blendDuration">The duration of the blend in seconds. Without it, the setting's own duration is used.</param>
    void SetActiveWeatherCondition(Key weatherCondition, float? blendDuration = null);

    Key GetActiveWeatherCondition();

    TerrainView? GetTerrain();

    void SetTerrain(TerrainView? terrain);

    void SetSun(Light? sun);
}

/// <summary>Published when the new weather condition has been applied.</summary>
public readonly record struct WeatherChangedEvent(Key NewWeatherCondition) : IMessage;

public readonly record struct WeatherAttachmentVisibilityChangedEvent(bool IsVisible) : IMessage;
