/*
 * Keeps overrides of the design's weather by stage. Storing Key.None lifts an override, since the
 * getter then falls back to the design.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The weather of each stage. It is that of the design, unless another one was set.</summary>
public sealed class ZoneWeatherLogic(IZoneLocator locator, IZoneDictionaryWriteAccess<EntityId, Key> overrides)
    : ZoneLogic(locator), IZoneWeatherLogic
{
    public Key GetWeatherConditionOfCurrentStage() => GetWeatherCondition(CurrentStage);

    public Key GetWeatherCondition(EntityId stageId) =>
        overrides.Get(stageId) is var stored and not Key.None ? stored : Design.StageConfigs.Get(stageId).WeatherCondition;

    public void SetWeatherConditionOfCurrentStage(Key weatherCondition) => SetWeatherCondition(CurrentStage, weatherCondition);

    public void SetWeatherCondition(EntityId stageId, Key weatherCondition)
    {
        // Compares with the stored override, not with the weather in effect.
        if (overrides.Get(stageId) == weatherCondition)
            return;

        overrides.Set(stageId, weatherCondition);
        // Reads the value back, so that after Key.None the event carries the design's weather.
        Publish(new ZoneStageWeatherConditionChangedEvent(GetWeatherCondition(stageId)));
    }
}
