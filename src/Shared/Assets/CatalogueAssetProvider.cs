/*
 * Keeps one handle per key for assets and one for scenes, so that callers who ask for the same key
 * share a single load. A handle enters its dictionary as soon as loading starts, which means that
 * a cached key may still be loading or may have failed. Callers first load, by callback or by
 * coroutine, then fetch the result with the methods for cached assets and scenes, and finally
 * unload. Unloading isn't counted per caller: one call ends the sharing for all. Extract turns
 * what was loaded into the type that the caller wants.
 */
using Com.Tarvosk.Core.Frontend.AssetService;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Com.Tarvosk.Core.Frontend.Engine;

namespace Pallmere.Shared.Assets;

/// <summary>Loads from the engine's catalogue. Each key is loaded once, for all callers together, until one of them unloads it.</summary>
public sealed class CatalogueAssetProvider(ICrashReporter crashReporter) : IAssetProvider
{
    /// <summary>
    /// Holds running, finished and failed loads alike. A failed one stays until it is unloaded or
    /// the caches are cleared, so asking again doesn't retry it.
    /// </summary>
    private readonly Dictionary<string, AssetHandle> _cachedAssetHandles = [];
    private readonly Dictionary<string, AssetHandle> _cachedSceneHandles = [];
    /// <summary>
    /// Scenes whose unloading has begun, kept so that a second unload call can wait for the same
    /// operation.
    /// </summary>
    private readonly Dictionary<string, AssetHandle> _unloadingSceneHandles = [];

    /// <summary>There is nothing to wait for, because the catalogue is complete before the first frame.</summary>
    public IEnumerator Initialize()
    {
        yield break;
    }

    public void LoadAssetAsync<T>(IAssetReference? assetRef, Action<T?>? onLoad, bool loadSyncIfPossible, Action? onFailed)
        where T : class
    {
        // A reference that isn't set never reaches the catalogue. It counts as a failure if the
        // caller handles failures, and is only logged otherwise.
        if (!AssetReference.IsNotSet(assetRef))
            Load(KeyOf(assetRef), typeof(T)).WhenDone(load => Finish(load, onLoad, onFailed));
        else if (onFailed != null)
            onFailed();
        else
            LogError($"AssetReference is not set (Type: {typeof(T).Name})");
    }

    public IEnumerator LoadAssetAsyncEnum<T>(IAssetReference assetRef, bool loadSyncIfPossible)
        where T : class
    {
        // Must be read before Load, which adds the key. Only the caller that started the load
        // yields the failure; later ones just wait until it ends.
        var isFirst = !_cachedAssetHandles.ContainsKey(KeyOf(assetRef));
        var load = Load(KeyOf(assetRef), typeof(T));
        yield return load;
        if (isFirst && load.Error != null)
            yield return new PromiseFailureYieldInstruction($"Failed to load asset `{load.Key}`. Reason: {load.Error.Message}");
    }

    public void LoadAssetsAsync(List<IAssetReference> assetPathList, Action? onLoad, Action? onFailed)
    {
        // The full count is taken before the first load starts, so callbacks that come at once
        // can't reach zero early. With three references of which one fails, the count stops at 1:
        // onFailed runs once and onLoad doesn't run.
        var missing = assetPathList.Count;
        foreach (var reference in assetPathList)
            LoadAssetAsync<object>(reference, CountDown, true, onFailed);

        void CountDown(object? asset)
        {
            if (--missing == 0)
                onLoad?.Invoke();
        }
    }

    /// <summary>
    /// The key must be cached already, or the indexer throws. Templates are instantiated and
    /// configured assets copied, so each call gives the caller an object of its own; anything else
    /// is the shared result itself.
    /// </summary>
    public T? InstantiateCachedAsset<T>(IAssetReference assetRef)
        where T : class => _cachedAssetHandles[KeyOf(assetRef)].Result switch
        {
            Template template => Extract<T>(template.Instantiate(), KeyOf(assetRef)),
            ConfiguredAsset asset => Extract<T>(asset.Copy(), KeyOf(assetRef)),
            var asset => Extract<T>(asset, KeyOf(assetRef)),
        };

    public T? GetCachedAsset<T>(IAssetReference assetRef)
        where T : class => Extract<T>(_cachedAssetHandles[KeyOf(assetRef)].Result, KeyOf(assetRef));

    public bool IsAssetCachedAndLoaded(IAssetReference assetRef) =>
        _cachedAssetHandles.TryGetValue(KeyOf(assetRef), out var load) && load.IsDone;

    public Scene? GetCachedScene(IAssetReference assetReference)
    {
        var key = KeyOf(assetReference);
        if (_cachedSceneHandles.TryGetValue(key, out var load) && load.Result is Scene scene)
            return scene;

        // The handle is null only if the key was not found; otherwise it exists but holds no
        // scene, for instance because it is still loading.
        var reason = load == null ? "is not cached" : "has no valid scene instance - maybe it is already being unloaded again?";
        LogError($"Scene {key} {reason}");
        return null;
    }

    public IEnumerator LoadScene(IAssetReference assetRef, bool isAdditive)
    {
        var key = KeyOf(assetRef);
        // A later caller waits for the running load. Its own isAdditive has no effect, and it
        // yields no failure.
        if (_cachedSceneHandles.TryGetValue(key, out var running))
        {
            yield return running;
            yield break;
        }

        var load = Catalogue.LoadScene(key, isAdditive);
        _cachedSceneHandles.Add(key, load);
        CatalogueDownloader.Instance.OnAssetLoaded(key, typeof(Scene));
        yield return load;
        if (load.Error != null)
            yield return new PromiseFailureYieldInstruction($"Failed to load scene asset {key}. Reason: {load.Error.Message}");
    }

    public IEnumerator UnloadScene(IAssetReference assetRef) => UnloadScene(KeyOf(assetRef));

    public IEnumerator UnloadScene(string path)
    {
        // The key is removed before any waiting, so from here on GetCachedScene no longer finds
        // the scene and LoadScene starts a new load. A repeated unload finds no key and yields the
        // unloading in progress, or null if there is none.
        if (!_cachedSceneHandles.Remove(path, out var load))
        {
            yield return _unloadingSceneHandles.GetValueOrDefault(path);
            yield break;
        }

        // The scene exists only once loading has ended, so an unload requested during the load has
        // to wait for it.
        yield return load;
        // A failed load left no scene to unload.
        if (load.Result is not Scene scene)
            yield break;
        _unloadingSceneHandles[path] = Catalogue.UnloadScene(scene);
        yield return _unloadingSceneHandles[path];
        _unloadingSceneHandles.Remove(path);
    }

    public string GetPathFromAssetReference(IAssetReference assetReference) => KeyOf(assetReference);

    /// <summary>
    /// Unloads that are under way stay registered, so they can still be awaited.
    /// </summary>
    public void ClearCaches()
    {
        _cachedAssetHandles.Clear();
        _cachedSceneHandles.Clear();
    }

    public bool UnloadAsset(IAssetReference assetRef) => UnloadAsset(KeyOf(assetRef));

    public bool UnloadAsset(string guid)
    {
        // False tells the caller that the key was not cached and nothing was released.
        if (!_cachedAssetHandles.Remove(guid, out var load))
            return false;
        load.Release();
        return true;
    }

    public void Dispose()
    {
    }

    private static void LogError(string message) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_AssetDelivery, message);

    private static string KeyOf(IAssetReference reference) => reference.GetData() ?? "";

    /// <summary>A template can be loaded as the object that it creates or as one of that object's components.</summary>
    private static T? Extract<T>(object? asset, string key)
        where T : class
    {
        // The direct match goes first, so a caller who asks for a template gets the template and
        // not its prototype.
        if (asset is T itself)
            return itself;
        // For a template the search runs on its prototype, first as the object itself and then
        // among its components.
        var subject = asset as SceneObject ?? (asset as Template)?.Prototype;
        var found = subject as T ?? subject?.Get<T>();
        // A null asset gives null silently; only an asset of the wrong type is logged.
        if (found == null && asset != null)
            LogError($"Failed to cast {asset.GetType()} to {typeof(T)} for {key}");

        return found;
    }

    private AssetHandle Load(string key, Type type)
    {
        if (_cachedAssetHandles.TryGetValue(key, out var load))
            return load;
        // Reported once per cached handle, with the type that the first caller asked for. The type
        // isn't part of the key.
        CatalogueDownloader.Instance.OnAssetLoaded(key, type);
        _cachedAssetHandles.Add(key, load = Catalogue.Load(key));
        return load;
    }

    private void Finish<T>(AssetHandle load, Action<T?>? onLoad, Action? onFailed)
        where T : class
    {
        if (load.Succeeded)
        {
            try
            {
                // An exception from the callback is logged with the key, which the exception alone
                // would lack, and then passed on.
                onLoad?.Invoke(Extract<T>(load.Result, load.Key));
            }
            catch (Exception exception)
            {
                Log.Error($"Exception when calling onLoaded callback for asset reference {load.Result} ({load.Key}): {exception.Message}");
                throw;
            }

            return;
        }

        try
        {
            onFailed?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Error($"Exception when calling onFailed callback for asset reference with status Failed ({load.Key}): {exception.Message}");
            throw;
        }

        // Reached only if onFailed returned normally, because an exception from it leaves the
        // method above.
        crashReporter.LogNonFatal($"AssetLoadFailed: Could not load: {load.Key}, {typeof(T)}, with error {load.Error?.Message}");
    }
}
