namespace Game.Services.Asset;

/// <summary>
/// Loads assets by reference or by what they show. An asset that is loaded already calls back before the method returns. One that doesn't
/// exist calls back with null; only a load that breaks down calls <c>onFailed</c>. Both complete the activity.
/// </summary>
public interface IAssetService
{
    bool IsInitialized { get; }

    void LoadAsset<T>(
        Key zoneType, AssetCategory category, Action<T?>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class;

    void LoadAsset<T, TKeyType>(
        TKeyType zoneType, AssetCategory category, Action<T?>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class
        where TKeyType : struct, Enum;

    void LoadAsset<T, TExtraData>(
        Key zoneType, AssetCategory category, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class;

    void LoadAsset<T, TExtraData>(
        Key zoneType, AssetCategory category, AssetVariation variation, Action<T?, TExtraData>? onLoaded,
        TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class;

    void LoadAsset<T>(
        EntityId entityId, AssetCategory category, Action<T?, EntityId>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class;

    /// <summary>Loads an asset. A scene is added to the loaded ones, and the callback gets its root object or a component of it.</summary>
    void LoadAssetReference<T>(
        AssetReference? assetReference, Action<T?>? onLoaded,
        IStateChartDoActivity? activity = null, bool isComponentLoadType = true, Action? onFailed = null)
        where T : class;

    /// <summary>Loads an asset and passes extra data to the callback. It doesn't work for scenes.</summary>
    void LoadAssetReference<T, TExtraData>(
        AssetReference? assetReference, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class;

    /// <summary>Loads the only asset of its type and keeps it until the service stops.</summary>
    void LoadSingletonAsset<T>(Action<T?>? onLoadedCallback, IStateChartDoActivity? activity = null, bool createNewInstance = false)
        where T : ConfiguredAsset;

    void LoadAssetsAsync(List<IAssetReference> assets, Action? onComplete, Action? onFailed);
    bool IsAssetCachedAndLoaded(AssetReference assetReference);
    bool IsAssetCachedAndLoaded(Key zoneType, AssetCategory category, AssetVariation variation);
    T? GetCachedAsset<T>(AssetReference assetReference) where T : class;
    void InstantiateAndFinish<T>(AssetReference assetReference, LoadOperation<T> loadOperation) where T : class;

    void ReleaseInstance(EngineObject obj);
    bool UnloadAsset<TKeyType>(TKeyType zoneType, AssetCategory category) where TKeyType : struct, Enum;
    bool UnloadAsset(EntityId entityId, AssetCategory category);
    bool UnloadAssetVariationOrDefault(Key zoneType, AssetCategory category, AssetVariation variation);
    void UnloadScene(IAssetReference assetReference, Action? onUnloaded = null);

    /// <summary>Returns a routine that the caller runs to unload the scene.</summary>
    IEnumerator UnloadScene(Scene scene, Action? onUnloaded = null);
    AssetReference? GetAssetVariation(AssetCategory category, Key zoneType, AssetVariation variation);
    AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation variation);
}
