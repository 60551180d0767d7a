namespace Pallmere.Game.World;

/// <summary>Turns the stage's weather condition into light, air and wind.</summary>
public interface IWeatherEffectsService : IBaseService
{
    bool AreAttachmentsVisible { get; }

    /// <summary>The light for models on screens and in photographs.</summary>
    WeatherSetting UiWeatherSetting { get; }

    /// <summary>Gives the world its weather back after something was drawn in another light.</summary>
    void ApplyActiveWeatherSetting();

    WeatherSetting? GetActiveWeatherSetting();

    /// <summary>Hides or shows what falls and flies.</summary>
    void SetParticleSystemVisibility(bool visible);

    /// <summary>Lasts until the next stage, or until <see cref="WeatherEffectsService.RestoreWeatherConditionEvent"/>.</summary>
    /// <param name="blendDuration">Seconds, in place of the setting's own.</param>
    void SetActiveWeatherCondition(Key weatherCondition, float? blendDuration = null);

    Key GetActiveWeatherCondition();

    TerrainView? GetTerrain();

    void SetTerrain(TerrainView? terrain);

    void SetSun(Light? sun);
}

/// <summary>The new setting is in place.</summary>
public readonly record struct WeatherChangedEvent(Key NewWeatherCondition) : IMessage;

public readonly record struct WeatherAttachmentVisibilityChangedEvent(bool IsVisible) : IMessage;
