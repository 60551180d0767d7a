/*
 * Stands between the game and two sources: a database that turns keys into references, and a
 * provider that loads and caches what they refer to. SetAssetProviderAndContainer must come first,
 * since the other methods reach both through State. Methods that get a key look up its reference
 * and pass it to the provider; those that get a reference pass it on directly. State also holds
 * the optional texture service and the cache of singleton assets.
 */
using Com.Tarvosk.Core.Frontend.AssetService;

namespace Game.Services.Asset;

/// <summary>Loads all assets and scenes of the game.</summary>
public sealed partial class AssetService : BaseService<AssetServiceState>, IAssetService
{
    /// <summary>Runs the routines that open and close scenes.</summary>
    [Install] public ICoroutineService CoroutineService = null!;

    /// <summary>
    /// The texture service doesn't count, because the service works without it.
    /// </summary>
    public bool IsInitialized => State.AssetProvider != null && State.GameAssetDatabase != null;

    /// <summary>
    /// Throws rather than returning null, so a call that comes too early names the method that has
    /// to run before it.
    /// </summary>
    private IAssetProvider Provider => State.AssetProvider ?? throw NotInitialized();

    private IGameAssetDatabase Database => State.GameAssetDatabase ?? throw NotInitialized();

    /// <summary>Sets the source of all assets. Nothing can be loaded before this.</summary>
    public void SetAssetProviderAndContainer(
        IAssetProvider assetProvider, IGameAssetDatabase gameAssetDatabase, ITextureGenerationService? textureGenerationService)
    {
        State.AssetProvider = assetProvider;
        State.GameAssetDatabase = gameAssetDatabase;
        // May be null. Generated keys are then looked up in the database like the others.
        State.TextureGenerationService = textureGenerationService;
    }

    public AssetReference? GetAssetVariation(AssetCategory category, Key zoneType, AssetVariation variation) =>
        Database.GetAsset(category, zoneType, variation);

    public AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation variation) =>
        Database.GetAssetVariationOrDefault(category, zoneType, variation);

    public bool IsAssetCachedAndLoaded(AssetReference assetReference) => Provider.IsAssetCachedAndLoaded(assetReference);

    /// <summary>
    /// A missing or empty reference gives false without a warning, and the provider isn't asked.
    /// </summary>
    public bool IsAssetCachedAndLoaded(Key zoneType, AssetCategory category, AssetVariation variation) =>
        GetAssetVariationOrDefault(category, zoneType, variation) is { } reference
        && !reference.IsNone()
        && IsAssetCachedAndLoaded(reference);

    public T? GetCachedAsset<T>(AssetReference assetReference)
        where T : class => Provider.GetCachedAsset<T>(assetReference);

    /// <summary>
    /// Starts no load. The provider makes the instance from its cache, and the operation gets it
    /// before this method returns.
    /// </summary>
    public void InstantiateAndFinish<T>(AssetReference assetReference, LoadOperation<T> loadOperation)
        where T : class => loadOperation.OnFinish(Provider.InstantiateCachedAsset<T>(assetReference));

    /// <summary>
    /// Both callbacks can run for one list: with three assets of which one fails, onFailed runs
    /// once and onComplete once at the end.
    /// </summary>
    public void LoadAssetsAsync(List<IAssetReference> assets, Action? onComplete, Action? onFailed) =>
        Provider.LoadAssetsAsync(assets, onComplete, onFailed);

    public void ReleaseInstance(EngineObject obj)
    {
        if (obj is not Component component)
            throw new NotImplementedException($"Release non asset instances is not implemented -{obj} (type of {obj.GetType()}");
        // Destroys the scene object that holds the component, and so its other components too.
        component.SceneObject.Destroy();
    }

    public bool UnloadAsset<TKeyType>(TKeyType zoneType, AssetCategory category)
        where TKeyType : struct, Enum => Unload(Database.GetAsset(category, zoneType), $"{category}, {zoneType}");

    public bool UnloadAsset(EntityId entityId, AssetCategory category) =>
        Unload(Database.GetAsset(category, entityId), $"{category}, {entityId}");

    /// <summary>
    /// Uses the same lookup as a load with a variation, so it also finds the asset when that load
    /// fell back to the default.
    /// </summary>
    public bool UnloadAssetVariationOrDefault(Key zoneType, AssetCategory category, AssetVariation variation) =>
        Unload(GetAssetVariationOrDefault(category, zoneType, variation), $"{category}, {zoneType}, {variation}");

    private static InvalidOperationException NotInitialized() =>
        new($"{nameof(SetAssetProviderAndContainer)} comes before the first load.");

    private static void WarnOfMissing(string keys) =>
        CoreLogger.Warning("Missing Asset: Could not find AssetReference in GameAssetDatabase for " + keys);

    /// <summary>
    /// Null and an empty reference both count as missing and give false. Otherwise the result is
    /// the provider's. The keys serve only as text for the warning.
    /// </summary>
    private bool Unload(AssetReference? reference, string keys)
    {
        if (!AssetReference.IsNotSet(reference))
            return Provider.UnloadAsset(reference);
        WarnOfMissing(keys);
        return false;
    }
}
