/*
 * Publishes a single action with the building's ID, and leaves the collecting to its handler.
 */
namespace Pallmere.Game.Farm;

public sealed class CollectLimitedProductionBuildingActionStateChart() : BaseActionStateChart("CollectLimitedProductionBuildingState")
{
    protected override void Act() => MessageHub.Publish(new ZoneCollectLimitedProductionBuildingAction { BuildingId = EntityId });
}
