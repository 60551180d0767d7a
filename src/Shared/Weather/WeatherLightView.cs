namespace Pallmere.Shared.Weather;

/// <summary>Marks a light that weather settings may change.</summary>
public class WeatherLightView : Component
{
    public required Light Light { get; init; }
}
