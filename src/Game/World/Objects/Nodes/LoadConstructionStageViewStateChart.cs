/*
 * Picks a model by a step number: the level if the zone type is found among the landmarks,
 * otherwise the construction step. LoadAsset keeps the loaded model while the step is unchanged,
 * and otherwise destroys it before it loads the next one. GetRootView hands out a component of the
 * current model and caches it until the view is destroyed or replaced.
 */
namespace Pallmere.Game.World;

/// <summary>Shows the model of a building's construction step, or of a landmark's level. It looks at the step each time it is entered.</summary>
public sealed class LoadConstructionStageViewStateChart : BaseLoadViewStateChart
{
    private Component? _rootView;
    private int _loadedStep = -1;

    public T? GetRootView<T>()
        where T : Component
    {
        var view = LoadedGameObject;
        _rootView ??= view?.Get<T>();
        // The type must match exactly: asking for a base class of the component logs an error and
        // returns null.
        if (_rootView?.GetType() == typeof(T))
            return (T)_rootView;
        PallmereCoreLogger.Error(_rootView == null
            ? $"No root view of type {typeof(T)} was found on {view?.ScenePath}."
            : $"The root view of {view?.ScenePath} was queried as {typeof(T)}, but is a {_rootView.GetType()}.");
        return null;
    }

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
        _rootView = null;
        // With three variations, steps 0 to 2 select one, while -1 or 3 gives null and leaves the
        // object without a view.
        var reference = step >= 0 && step < AssetVariationLookUp.AssetVariations.Length
            ? AssetService.GetAssetVariation(
                AssetCategory.WorldObjectPrefab, WorldObject.ZoneType, AssetVariationLookUp.AssetVariations[step])
            : null;
        if (AssetReference.IsNotSet(reference))
        {
            Log.Error($"ConstructionStep {step} has no defined view!");
            Finish(activity);
            return;
        }

        _loadedStep = step;
        Load(reference, activity);
    }

    protected override void OnViewReplaced() => _rootView = null;
}
