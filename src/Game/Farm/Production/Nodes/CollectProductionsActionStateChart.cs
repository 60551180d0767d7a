/*
 * Counts the finished productions of its object and publishes as many identical actions, so three
 * finished productions give three actions and none gives none.
 */
namespace Pallmere.Game.Farm;

/// <summary>Collects all finished productions, each with its own action.</summary>
public sealed class CollectProductionsActionStateChart() : BaseActionStateChart("CollectActionState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        var all = InfoService.Stage.Production.GetAllProductions(EntityId);
        var finished = InfoService.Stage.ProductionBuilding.GetFinishedProductions(all, TimeService.GetDateTimeNow()).Count;
        // The count is fixed before the loop, as collecting may shorten the list.
        for (var i = 0; i < finished; i++)
            MessageHub.Publish(new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType });
    }
}
