/*
 * Met once an AiArrivedAtWorldObjectEvent names an object whose type equals the given one.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class ArrivedAtBuildingCondition(Key building) : MessagePublishedCondition<AiArrivedAtWorldObjectEvent>(
    (arrival, game) => game.ZoneinfoService.Stage.ZoneType.Get(arrival.ReferenceId) == building);
