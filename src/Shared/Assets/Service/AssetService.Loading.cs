/*
 * Turns a key or an entity into a reference, loads it and hands the result to the callback. The
 * overloads for keys first offer the key to the texture service, then ask Database and go on to
 * LoadAssetReference, which wraps callbacks and activity in a LoadOperation and calls Provider or
 * the scene routine. A missing reference isn't a failure: the activity completes and the callback
 * gets null, without onFailed. LoadSingletonAsset goes its own way and keeps its results in
 * State.ConfiguredAssetsCache.
 */
namespace Game.Services.Asset;

public sealed partial class AssetService
{
    public void LoadAssetReference<T>(
        AssetReference? assetReference, Action<T?>? onLoaded,
        IStateChartDoActivity? activity = null, bool isComponentLoadType = true, Action? onFailed = null)
        where T : class
    {
        var operation = new LoadOperation<T>(onLoaded, onFailed, activity);
        // Scenes must be tested first: a SceneAssetReference is an AssetReference too and would
        // otherwise go to the provider as a plain asset.
        if (assetReference is SceneAssetReference scene)
            CoroutineService.StartCoroutine(LoadScene(scene, operation, isComponentLoadType));
        else if (assetReference != null)
            Provider.LoadAssetAsync<T>(assetReference, operation.OnFinish, true, operation.FailureCallback);
        else
            throw new NullReferenceException($"Trying to load an asset of type {typeof(T)} from a null AssetReference.");
    }

    public void LoadAssetReference<T, TExtraData>(
        AssetReference? assetReference, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class
    {
        // The extra data is bound into a callback with one argument, so the same LoadOperation
        // serves both overloads.
        var operation = new LoadOperation<T>(With(onLoaded, extraData), onFailed, activity);
        // A null reference passes this test and goes on to the provider, while the overload
        // without extra data throws for it.
        if (assetReference is not SceneAssetReference)
        {
            Provider.LoadAssetAsync<T>(assetReference, operation.OnFinish, true, operation.FailureCallback);
            return;
        }

        PallmereCoreLogger.Error($"The scene {assetReference} can't be loaded with extra data.");
        // No load was started that could end the operation later, so it is ended here.
        operation.OnFailed();
    }

    public void LoadAsset<T>(
        Key zoneType, AssetCategory category, Action<T?>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class => LoadAsset<T, Key>(zoneType, category, onLoadedCallback, activity, onFailed);

    public void LoadAsset<T, TKeyType>(
        TKeyType zoneType, AssetCategory category, Action<T?>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class
        where TKeyType : struct, Enum
    {
        // The texture service gets the callback and the activity, but not onFailed.
        if (TryGetAssetFromTextureGenerationService(zoneType, onLoadedCallback, activity))
            return;

        var reference = Database.GetAsset(category, zoneType);
        if (!AssetReference.IsNotSet(reference))
        {
            LoadAssetReference(reference, onLoadedCallback, activity, true, onFailed);
            return;
        }

        WarnOfMissing($"{category}, {zoneType}");
        FinishMissing(onLoadedCallback, activity);
    }

    /// <summary>
    /// The lookup is passed as a delegate, so it runs only if the texture service hasn't taken the
    /// key.
    /// </summary>
    public void LoadAsset<T, TExtraData>(
        Key zoneType, AssetCategory category, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class => Load(zoneType, () => Database.GetAsset(category, zoneType), onLoaded, extraData, activity, onFailed);

    /// <summary>
    /// The variation matters to the database alone. A picture from the texture service is requested
    /// by zone type, so it is the same for every variation.
    /// </summary>
    public void LoadAsset<T, TExtraData>(
        Key zoneType, AssetCategory category, AssetVariation variation, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class =>
        Load(zoneType, () => GetAssetVariationOrDefault(category, zoneType, variation), onLoaded, extraData, activity, onFailed);

    /// <summary>
    /// Doesn't ask the texture service, which works with keys and not with entities.
    /// </summary>
    public void LoadAsset<T>(
        EntityId entityId, AssetCategory category, Action<T?, EntityId>? onLoadedCallback,
        IStateChartDoActivity? activity = null, Action? onFailed = null)
        where T : class
    {
        var reference = Database.GetAsset(category, entityId);
        if (!AssetReference.IsNotSet(reference))
        {
            LoadAssetReference(reference, onLoadedCallback, entityId, activity, onFailed);
            return;
        }

        WarnOfMissing($"{category}, {entityId}");
        FinishMissing(With(onLoadedCallback, entityId), activity);
    }

    /// <summary>
    /// The cache entry belongs to exactly the type T. createNewInstance counts only for the load
    /// that fills the entry: if the first caller passes false and a later one true, the later one
    /// still gets the first caller's object.
    /// </summary>
    public void LoadSingletonAsset<T>(Action<T?>? onLoadedCallback, IStateChartDoActivity? activity = null, bool createNewInstance = false)
        where T : ConfiguredAsset
    {
        var cache = State.ConfiguredAssetsCache;
        var operation = new LoadOperation<T>(onLoadedCallback, null, activity);
        // An entry that holds null is also a hit, so a load that ended with null isn't repeated.
        if (cache.TryGetValue(typeof(T), out var asset))
            operation.OnFinish((T?)asset);
        else
            Provider.LoadAssetAsync<T>(Database.GetSingletonConfiguredAssetReference<T>(), Keep, false, operation.FailureCallback);

        // If several loads of one asset have run at the same time, all callers get the result of the first.
        void Keep(T? loaded)
        {
            if (!cache.ContainsKey(typeof(T)))
                cache.Add(typeof(T), createNewInstance ? loaded?.Copy() : loaded);
            operation.OnFinish((T?)cache[typeof(T)]);
        }
    }

    /// <summary>
    /// A null callback stays null instead of becoming a wrapper that would fail when called.
    /// </summary>
    private static Action<T?>? With<T, TExtraData>(Action<T?, TExtraData>? onLoaded, TExtraData extraData)
        where T : class => onLoaded == null ? null : asset => onLoaded(asset, extraData);

    private static void FinishMissing<T>(Action<T?>? onLoaded, IStateChartDoActivity? activity)
        where T : class
    {
        // The activity completes first, so an exception in the callback can't leave it open.
        activity?.Complete();
        onLoaded?.Invoke(null);
    }

    private void Load<T, TExtraData>(
        Key zoneType, Func<AssetReference?> find, Action<T?, TExtraData>? onLoaded, TExtraData extraData,
        IStateChartDoActivity? activity, Action? onFailed)
        where T : class
    {
        if (TryGetAssetFromTextureGenerationService(zoneType, With(onLoaded, extraData), activity))
            return;
        // Null and an empty reference are treated alike, and neither is logged here.
        if (find() is { } reference && !reference.IsNone())
            LoadAssetReference(reference, onLoaded, extraData, activity, onFailed);
        else
            FinishMissing(With(onLoaded, extraData), activity);
    }
}
