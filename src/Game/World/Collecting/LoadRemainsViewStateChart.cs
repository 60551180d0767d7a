/*
 * Uses the collection count as the index of the model variation, and loads again when a loot event
 * finds a count other than the shown one.
 */
namespace Pallmere.Game.World;

/// <summary>Shows the remains of an object that takes several actions to clear, with another model after each action.</summary>
public sealed class LoadRemainsViewStateChart : BaseStepViewStateChart
{
    private int _shownGoes = -1;

    /// <summary>
    /// Without an entry this returns the shown count, so a missing entry never looks like a change.
    /// </summary>
    private int Goes => InfoService.Stage.MultiCollectableInfo.Data.TryGet(EntityId)?.TotalCollectionAmount ?? _shownGoes;

    /// <summary>
    /// The event's entity isn't compared, so the changed count tells whether this object is
    /// concerned.
    /// </summary>
    protected override void AddReloads(IStateChartStateEditor loaded, IStateChartStateEditor loading) =>
        loaded.EventDelayed<ZoneLootCollectedEvent>(_ => Goes != _shownGoes && !InfoService.Stage.UnveilInfo.IsEntityRemoved(EntityId))
            .Target(loading);

    protected override void LoadAsset(IStateChartDoActivity activity)
    {
        if (HasLoadedGameObject && Goes == _shownGoes)
        {
            ShowAgain(activity);
            return;
        }

        _shownGoes = Goes;
        var step = AssetVariationLookUp.AssetVariations[_shownGoes];
        Load(AssetService.GetAssetVariationOrDefault(AssetCategory.WorldObjectPrefab, WorldObject.ZoneType, step)!, activity);
    }
}
