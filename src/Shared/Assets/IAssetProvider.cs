namespace Com.Tarvosk.Core.Frontend.AssetService;

/// <summary>Loads assets by reference and keeps them until they are unloaded.</summary>
public interface IAssetProvider : IDisposable
{
    /// <summary>Must have finished before the first load.</summary>
    IEnumerator Initialize();

    /// <summary>Calls back at once for an asset that is loaded already, and otherwise in a later frame.</summary>
    void LoadAssetAsync<T>(IAssetReference? assetRef, Action<T?>? onLoad, bool loadSyncIfPossible, Action? onFailed) where T : class;
    IEnumerator LoadAssetAsyncEnum<T>(IAssetReference assetRef, bool loadSyncIfPossible) where T : class;

    /// <summary>
    /// Calls <paramref name="onLoad"/> once when all loads have ended, and <paramref name="onFailed"/> for each that has failed.
    /// </summary>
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
