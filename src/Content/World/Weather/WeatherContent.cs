using Pallmere.Design;

namespace Pallmere.Content.World;

internal static class WeatherContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.WeatherEffectsService = new WeatherEffectsService { UiWeatherSetting = Weathers.Studio };
        foreach (var (condition, setting) in new[]
        {
            (Key.Sun, Weathers.WarmEvening), (NewKeys.SpringMorning, Weathers.SpringMorning), (NewKeys.Noon, Weathers.Noon),
            (NewKeys.Dusk, Weathers.Dusk), (NewKeys.Frost, Weathers.Frost), (NewKeys.Embers, Weathers.Embers),
            (NewKeys.Night, Weathers.Night),
        })
        {
            content.Assets.Add(AssetCategory.WeatherSetting, condition, () => setting);
        }
    }
}
