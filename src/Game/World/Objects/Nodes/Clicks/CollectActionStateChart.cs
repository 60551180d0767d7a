/*
 * Asks the simulation to collect the object, once the base class has found that it exists.
 */
namespace Pallmere.Game.World;

public sealed class CollectActionStateChart() : BaseZoneActionStateChart("CollectActionState", "collected")
{
    protected override void PublishZoneAction() => Publish(new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType });
}
