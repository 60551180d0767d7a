/*
 * Met while at least one entity of the type is within the distance, inclusive.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class ObjectInRangeCondition(Key objectType, float distance)
    : StateCondition(game => game.EntitiesOf(objectType).Any(entity => game.DistanceFromPlayerTo(entity) <= distance));
