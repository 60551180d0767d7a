/*
 * Caches the root component of the loaded view, so that repeated queries need no new lookup, and
 * forgets it when the view is replaced or given up.
 */
namespace Pallmere.Game.World;

/// <summary>Shows one of several models, depending on the object's progress.</summary>
public abstract class BaseStepViewStateChart : BaseLoadViewStateChart
{
    private Component? _rootView;

    /// <summary>
    /// T must be the exact type of the cached component. A component of a class derived from T is
    /// logged as the wrong type and gives null.
    /// </summary>
    public T? GetRootView<T>()
        where T : Component
    {
        var view = LoadedGameObject;
        _rootView ??= view?.Get<T>();
        if (_rootView?.GetType() == typeof(T))
            return (T)_rootView;
        PallmereCoreLogger.Error(_rootView == null
            ? $"Cannot find root view of type: {typeof(T)} on GameObject: {view?.ScenePath}"
            : $"Wrong type of root view - queried: {typeof(T)}, actual: {_rootView.GetType()} on GameObject: {view?.ScenePath}");
        return null;
    }

    protected override void OnViewReplaced() => _rootView = null;

    /// <summary>Continues without a model. The child runs all the same.</summary>
    protected void FinishWithoutView(int step, IStateChartDoActivity activity)
    {
        DestroyView();
        // Without this, GetRootView could hand out a component of the view destroyed above.
        _rootView = null;
        Log.Error($"ConstructionStep {step} has no defined view!");
        Finish(activity);
    }
}
