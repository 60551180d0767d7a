/*
 * Met while the player's distance to the target is below the radius.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class DestinationReachedCondition(EntityId target, float radius = 2)
    : StateCondition(game => game.DistanceFromPlayerTo(target) < radius);
