namespace Pallmere.Game.World;

/// <summary>
/// Shows the model for a building's construction step, or for a landmark's level. It reads the step each time it is entered.
/// </summary>
public sealed class LoadConstructionStageViewStateChart : BaseStepViewStateChart
{
    private int _loadedStep = -1;

    protected override void LoadAsset(IStateChartDoActivity activity)
    {
        var step = InfoService.Stage.VisualProgressionBuildingInfo.TryGet(WorldObject.ZoneType, out var landmark)
            ? (int)landmark.level
            : InfoService.Stage.Construction.GetConstructionStep(EntityId);
        if (HasLoadedGameObject && step == _loadedStep)
        {
            ShowAgain(activity);
            return;
        }

        DestroyView();
        var reference = step >= 0 && step < AssetVariationLookUp.AssetVariations.Length
            ? AssetService.GetAssetVariation(
                AssetCategory.WorldObjectPrefab, WorldObject.ZoneType, AssetVariationLookUp.AssetVariations[step])
            : null;
        if (AssetReference.IsNotSet(reference))
        {
            FinishWithoutView(step, activity);
            return;
        }

        _loadedStep = step;
        Load(reference, activity);
    }
}
