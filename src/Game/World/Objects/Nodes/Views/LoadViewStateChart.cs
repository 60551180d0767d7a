namespace Pallmere.Game.World;

/// <summary>Shows the model of the object's type, in the theme of its stage or in a variation that another node requests.</summary>
public class LoadViewStateChart : BaseLoadViewStateChart
{
    private static readonly IStateChartEvent Reload = StateChartFactory.CreateEvent("evReloadEvent");

    private AssetVariation _preferredAssetVariation;
    private AssetVariation _loadedAssetVariation;

    /// <summary>A fixed model that replaces the type's own.</summary>
    public AssetReference? AssetReference { get; init; }

    /// <summary>Requests a variation. The old view stays until the new one has loaded.</summary>
    public void SetPreferredVariation(AssetVariation variation)
    {
        if (variation == _preferredAssetVariation)
            return;
        _preferredAssetVariation = variation;
        StateChart?.TriggerDelayed(Reload);
    }

    protected virtual Key GetWorldObjectZoneType() => WorldObject.ZoneType;

    protected override void AddReloads(IStateChartStateEditor loaded, IStateChartStateEditor loading) =>
        loaded.Event(Reload).Target(loading);

    protected override void LoadAsset(IStateChartDoActivity activity)
    {
        if (HasLoadedGameObject && _loadedAssetVariation == _preferredAssetVariation)
        {
            ShowAgain(activity);
            return;
        }

        var reference = AssetReference.IsNotSet(AssetReference)
            ? AssetService.GetAssetVariationOrDefault(AssetCategory.WorldObjectPrefab, GetWorldObjectZoneType(), ChooseVariation())
            : AssetReference;
        if (!AssetReference.IsNotSet(reference))
        {
            Load(reference, activity);
            return;
        }

        // This isn't logged as an error, because that would end the game.
        CoreLogger.Warning($"Can't find AssetReference for WorldObjectPrefab of zone type {GetWorldObjectZoneType()}.");
        OnAssetLoaded(null, activity);
    }

    protected override void OnViewReplaced() => _loadedAssetVariation = _preferredAssetVariation;

    private AssetVariation ChooseVariation()
    {
        if (_preferredAssetVariation != AssetVariation.None || !InfoService.GameDesign.StageObjects.Contains(EntityId))
            return _preferredAssetVariation;
        var stage = InfoService.GameDesign.StageConfigs.Get(InfoService.Stage.Location.GetStageId(EntityId));
        return stage.StageType == ZoneStageType.ProceduralStage
            && InfoService.Player.RiftInfo.TryGetActiveRiftAssetVariationTheme(out var rift)
            ? rift
            : stage.Theme;
    }
}
