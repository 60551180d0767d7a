namespace Pallmere.Game.Farm;

/// <summary>Selects the nearest animal of the same kind that has nothing to collect.</summary>
public sealed class SelectNextAnimalStateChart() : BaseSelectNextStateChart("SelectNextAnimalState")
{
    protected override void Act() =>
        SelectLater(() => OthersOfType(WorldObject.ZoneType).Where(animal => !InfoService.Stage.Animal.IsReadyToCollect(animal, Now)));
}
