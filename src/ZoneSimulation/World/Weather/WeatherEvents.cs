/*
 * Message with the weather that now applies; it does not name the stage.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneStageWeatherConditionChangedEvent(Key WeatherCondition) : IMessage;
