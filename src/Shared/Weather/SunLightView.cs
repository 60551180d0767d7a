namespace Pallmere.Shared.Weather;

/// <summary>Marks the sun of a stage.</summary>
public sealed class SunLightView : WeatherLightView;
