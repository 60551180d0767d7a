namespace Modules.ZoneSimulation.Logic;

public interface IZoneWeatherInfo
{
    ZoneTypeNames.Key GetWeatherConditionOfCurrentStage();
    ZoneTypeNames.Key GetWeatherCondition(EntityId stageId);
}

public interface IZoneWeatherLogic : IZoneWeatherInfo
{
    void SetWeatherConditionOfCurrentStage(ZoneTypeNames.Key weatherCondition);
    void SetWeatherCondition(EntityId stageId, ZoneTypeNames.Key weatherCondition);
}
