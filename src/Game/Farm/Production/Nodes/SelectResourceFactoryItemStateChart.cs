namespace Pallmere.Game.Farm;

/// <summary>Selects the object that has grown in the factory.</summary>
public sealed class SelectResourceFactoryItemStateChart() : BaseActionStateChart("CollectActionState")
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    protected override void Act() =>
        WorldObjectSelectionService.SelectGameWorldObject(
            InfoService.Stage.ResourceFactory.GetResourceItemId(EntityId), alignInScreen: true);
}
