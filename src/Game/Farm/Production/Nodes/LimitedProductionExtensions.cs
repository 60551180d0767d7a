/*
 * Gives the nodes one shared test for whether their building can still be harvested.
 */
namespace Pallmere.Game.Farm;

internal static class LimitedProductionExtensions
{
    public static bool HasRemainingCycles(this BaseStateChart node) =>
        node.InfoService.Stage.LimitedProductionBuildings.GetRemainingHarvestCycles(node.WorldObject.EntityId) > 0;
}
