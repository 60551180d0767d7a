namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneStageWeatherConditionChangedEvent(ZoneTypeNames.Key WeatherCondition) : IMessage;
