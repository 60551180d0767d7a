namespace Com.Tarvosk.Core.Frontend.AssetService;

/// <summary>Loads what references name, and keeps it until it is unloaded.</summary>
public interface IAssetProvider : IDisposable
{
    /// <summary>Runs to its end before the first load.</summary>
    IEnumerator Initialize();

    /// <summary>Calls back at once for an asset that is loaded, else in a later frame.</summary>
    void LoadAssetAsync<T>(IAssetReference? assetRef, Action<T?>? onLoad, bool loadSyncIfPossible, Action? onFailed) where T : class;
    IEnumerator LoadAssetAsyncEnum<T>(IAssetReference assetRef, bool loadSyncIfPossible) where T : class;

    /// <summary>Calls <paramref name="onLoad"/> once, when all are loaded, and <paramref name="onFailed"/> for each that isn't.</summary>
    void LoadAssetsAsync(List<IAssetReference> assetPathList, Action? onLoad, Action? onFailed);
    T? InstantiateCachedAsset<T>(IAssetReference assetRef) where T : class;
    T? GetCachedAsset<T>(IAssetReference assetRef) where T : class;
    bool IsAssetCachedAndLoaded(IAssetReference assetRef);
    Scene? GetCachedScene(IAssetReference assetReference);
    IEnumerator LoadScene(IAssetReference assetRef, bool isAdditive);
    IEnumerator UnloadScene(string path);
    IEnumerator UnloadScene(IAssetReference assetRef);
    string GetPathFromAssetReference(IAssetReference assetReference);
    void ClearCaches();
    bool UnloadAsset(IAssetReference assetRef);
    bool UnloadAsset(string guid);
}
