/*
 * Splits reading the weather from setting it; both work for a given stage or for the current one.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneWeatherInfo
{
    Key GetWeatherConditionOfCurrentStage();
    Key GetWeatherCondition(EntityId stageId);
}

public interface IZoneWeatherLogic : IZoneWeatherInfo
{
    void SetWeatherConditionOfCurrentStage(Key weatherCondition);
    void SetWeatherCondition(EntityId stageId, Key weatherCondition);
}
