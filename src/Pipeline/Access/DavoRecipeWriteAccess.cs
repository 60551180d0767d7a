/*
 * Looks up, adds and removes recipes through the registry of key assets, where a recipe belongs to
 * the good it produces. Queries by good read one asset, while queries by location have to scan the
 * recipes of all goods. TryGet, GetRecipesAtLocation, GetProductionLocations and GetList remember
 * their results for the life of the object. Contains, TryGetFirst, GetRecipesForZoneType and
 * enumeration read the assets on each call.
 */
namespace Pallmere.Pipeline;

/// <summary>The recipes, each of which is stored in the asset of its product. Cached results don't include later changes.</summary>
public sealed class DavoRecipeWriteAccess : IZoneRecipesResolverWriteAccess
{
    /// <summary>
    /// The good and the location form one tuple key, which compares by value, so equal pairs share
    /// an entry.
    /// </summary>
    private readonly FuncCache<(Key Good, Key Location), ZoneRecipeConfig?> _tryGetFunc = new(x => TryGetInternal(x.Good, x.Location));
    private readonly FuncCache<Key, List<ZoneRecipeConfig>> _getRecipesAtLocation = new(GetRecipesAtLocationInternal);
    private readonly FuncCache<Key, List<Key>> _getProductionLocations = new(GetProductionLocationsInternal);
    private List<ZoneRecipeConfig>? _list;

    private static IIdToDataService Registry => IdToDataService.Instance;

    /// <summary>
    /// Does nothing if the registry has no asset for the produced good.
    /// </summary>
    public void Add(ZoneRecipeConfig recipeConfig) => Registry.GetZoneKey(recipeConfig.ProducedGood)?.AddConfig(recipeConfig);

    /// <summary>
    /// Same operation as Add, so what happens to a recipe already in the asset is decided by
    /// AddConfig.
    /// </summary>
    public void Set(ZoneRecipeConfig recipeConfig) => Add(recipeConfig);

    public void RemoveIfPresent(ZoneRecipeConfig recipeConfig) =>
        Registry.GetZoneKey(recipeConfig.ProducedGood)?.RemoveConfig(recipeConfig);

    public ZoneRecipeConfig Get(Key producedGood, Key productionLocation) => TryGet(producedGood, productionLocation)
        ?? throw new KeyNotFoundException(
            $"Unable to find recipe {GameEnum.GetName(producedGood)} for production location {GameEnum.GetName(productionLocation)}");

    /// <summary>
    /// Null if the good has no asset or its asset has no recipes, since both cases arrive here as
    /// an empty list.
    /// </summary>
    public ZoneRecipeConfig? TryGetFirst(Key producedGood) => GetRecipesForGood(producedGood) is [var first, ..] ? first : null;

    public ZoneRecipeConfig? TryGet(Key producedGood, Key productionLocation) => _tryGetFunc.Invoke((producedGood, productionLocation));

    /// <summary>
    /// Bypasses the cache of TryGet, so the answer reflects recipes added or removed since an
    /// earlier lookup.
    /// </summary>
    public bool Contains(Key producedGood, Key productionLocation) => TryGetInternal(producedGood, productionLocation) is not null;

    public IReadOnlyList<ZoneRecipeConfig> GetList() => _list ??= GetListInternal();

    public IReadOnlyList<ZoneRecipeConfig> GetRecipesForZoneType(Key producedGoodType) => GetRecipesForGood(producedGoodType);

    public IReadOnlyList<ZoneRecipeConfig> GetRecipesAtLocation(Key productionLocationType) =>
        _getRecipesAtLocation.Invoke(productionLocationType);

    public IReadOnlyList<Key> GetProductionLocations(Key producedGoodType) => _getProductionLocations.Invoke(producedGoodType);

    public IEnumerator<ZoneRecipeConfig> GetEnumerator() => Registry.GetZoneKeyConfigs<ZoneRecipeConfig>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static List<ZoneRecipeConfig> GetRecipesForGood(Key good) =>
        [.. Registry.GetZoneKey(good)?.GetConfigs<ZoneRecipeConfig>() ?? []];

    /// <summary>
    /// Takes the first match in the asset's order. With recipe A made at L1 and recipe B at L1 and
    /// L2, asking for L1 gives A and asking for L2 gives B.
    /// </summary>
    private static ZoneRecipeConfig? TryGetInternal(Key good, Key location) =>
        GetRecipesForGood(good).FindAll(recipe => recipe.ProductionLocations.Contains(location)) is [var first, ..] ? first : null;

    private static List<ZoneRecipeConfig> GetListInternal() => [.. Registry.GetZoneKeyConfigs<ZoneRecipeConfig>()];

    private static List<ZoneRecipeConfig> GetRecipesAtLocationInternal(Key location) =>
        GetListInternal().FindAll(recipe => recipe.ProductionLocations.Contains(location));

    /// <summary>
    /// Joins the location lists of the good's recipes. No step here drops duplicates, so callers
    /// shouldn't expect distinct keys.
    /// </summary>
    private static List<Key> GetProductionLocationsInternal(Key good) =>
        GetRecipesForGood(good).SelectMany(recipe => recipe.ProductionLocations);

    /// <summary>Caches every result but null.</summary>
    private sealed class FuncCache<TIn, TOut>(Func<TIn, TOut> func) where TIn : notnull
    {
        private readonly Dictionary<TIn, TOut> _cache = [];

        public TOut Invoke(TIn input)
        {
            // A hit short-circuits and skips the function. A null result is returned but not
            // stored, so a recipe that is missing now can be found by a later call. An empty list
            // is not null and is stored.
            if (!_cache.TryGetValue(input, out var output) && (output = func(input)) is not null)
                _cache.Add(input, output);
            return output;
        }
    }
}
