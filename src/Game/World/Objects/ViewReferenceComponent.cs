/*
 * StartLoading stores the caller's activity and requests the prefab; AssetLoaded creates the
 * instance and completes that activity. The instance can then be fetched until
 * ReleaseCachedInstance hands it back.
 */
namespace Pallmere.Game.World;

/// <summary>Loads a fixed view for the world object to which it belongs.</summary>
[Spare]
public sealed class ViewReferenceComponent : Component
{
    private IStateChartDoActivity? _activity;
    private Component? _instance;

    [Install] public IAssetService AssetService = null!;

    public required PrefabAssetReference Prefab { get; init; }

    public void StartLoading<T>(IStateChartDoActivity activity)
        where T : Component
    {
        _activity = activity;
        // A failed load takes the same path with null, so the activity still completes and the
        // caller must expect a null instance.
        AssetService.LoadAssetReference<T>(Prefab, AssetLoaded, onFailed: () => AssetLoaded<T>(null));
    }

    /// <summary>
    /// T must fit the type that was loaded, or the cast throws. The result is null before loading
    /// and after a release.
    /// </summary>
    public T? GetCachedAssetInstance<T>()
        where T : Component => (T?)_instance;

    public void ReleaseCachedInstance()
    {
        if (_instance != null)
            AssetService.ReleaseInstance(_instance);
        _instance = null;
    }

    private void AssetLoaded<T>(T? template)
        where T : Component
    {
        if (!this.IsAlive())
            return;
        SceneObject.GetInParents<WorldObjectComponent>()?.UnblockWaitForView();
        _instance = template?.Instantiate();
        // The field is cleared before Complete, so a StartLoading call made during it keeps its
        // new activity.
        var activity = _activity;
        _activity = null;
        activity?.Complete();
    }
}
