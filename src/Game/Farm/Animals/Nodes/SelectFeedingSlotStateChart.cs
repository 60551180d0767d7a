namespace Pallmere.Game.Farm;

/// <summary>Selects the nearest empty trough for a hungry animal.</summary>
public sealed class SelectFeedingSlotStateChart() : BaseSelectNextStateChart("SelectFeedingSlotState")
{
    protected override void Act() => SelectLater(
        () => InfoService.Stage.AnimalFeed.GetEmptyFeedingSlotsForFeed(InfoService.Stage.Animal.GetFeedType(WorldObject.ZoneType), Now));
}
