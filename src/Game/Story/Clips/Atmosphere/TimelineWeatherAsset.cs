namespace Pallmere.Game.Story;

public sealed class TimelineWeatherAsset : TutorialPlayableAsset<TimelineWeatherBehaviour>
{
    /// <summary>The weather, or none to return to the stage's own weather at once.</summary>
    public Key Weather { get; init; }

    /// <summary>The duration of the blend in seconds, or null for the weather's own.</summary>
    public float? BlendSeconds { get; init; }
}

public sealed class TimelineWeatherBehaviour : TutorialPlayableBehaviour<TimelineWeatherAsset>
{
    protected override void OnEnter()
    {
        if (Clip.Weather == Key.None)
            MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
        else
            Locator.WeatherEffectsService.SetActiveWeatherCondition(Clip.Weather, Clip.BlendSeconds);
    }
}
