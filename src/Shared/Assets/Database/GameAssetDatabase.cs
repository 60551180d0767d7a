/*
 * Answers questions about assets by category, key, variation or GUID from one list of entries.
 * Exact queries and those by a single key go through a cache that is built on first use, while
 * sorted queries and those that start from a reference or GUID scan the list. UpdateAssetList
 * swaps the list and drops the cache, so the two stay matched.
 */
using System.Runtime.CompilerServices;

namespace Game.Shared;

/// <summary>All assets that the game can load.</summary>
public sealed class GameAssetDatabase : ConfiguredAsset, IGameAssetDatabase
{
    public const string ResourceName = "GENERATED_GameAssetDatabase";

    private List<GameAsset> _assets = [];
    private GameAssetCache<GameAsset>? _cache;

    /// <summary>
    /// Building it also gives each entry in the list a reference of the class that suits its type.
    /// </summary>
    private GameAssetCache<GameAsset> Cache => _cache ??= new GameAssetCache<GameAsset>(_assets);

    /// <summary>
    /// This is the live list. Changes made to it directly don't reach a cache that is already
    /// built.
    /// </summary>
    public List<GameAsset> GetGameAssetList() => _assets;

    public void UpdateAssetList(List<GameAsset> assets)
    {
        _assets = assets;
        _cache = null;
    }

    public GameAsset? GetGameAsset(params ReadOnlySpan<int> filter) => Cache.GetAsset(filter);

    public AssetReference? GetAssetReference(params ReadOnlySpan<int> filter) => GetGameAsset(filter)?.AssetReference;

    public AssetReference? GetSingletonConfiguredAssetReference<T>()
    {
        var name = typeof(T).Name;
        // Tries the plain type name first and then the name with the prefix, so either form may be
        // declared in ConfiguredAssets.
        if (!Enum.TryParse(name, out ConfiguredAssets asset) && !Enum.TryParse("GENERATED_" + name, out asset))
        {
            Log.Error("Could not find SingletonConfiguredAsset for: " + name);
            return null;
        }

        return GetAsset(AssetCategory.SingletonConfiguredAssets, asset);
    }

    public AssetReference? GetAsset(AssetCategory category, Key zoneType) => GetAssetReference((int)category, (int)zoneType);

    public AssetReference? GetAsset(AssetCategory assetCategory, EntityId entityId) => GetAssetReference((int)assetCategory, entityId.Key);

    public AssetReference? GetAsset(AssetCategory category, Key zoneType, AssetVariation assetVariation) =>
        GetAssetReference((int)category, (int)zoneType, (int)assetVariation);

    /// <summary>
    /// Falls back to the entry without a variation, and to null if that is missing too.
    /// </summary>
    public AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation assetVariation) =>
        GetAsset(category, zoneType, assetVariation) ?? GetAsset(category, zoneType);

    public AssetReference? GetAsset<TType>(AssetCategory assetCategory, TType type) where TType : struct, Enum =>
        GetAssetReference((int)assetCategory, Unsafe.BitCast<TType, int>(type));

    public List<(AssetReference? Reference, Key ZoneType)> GetAllAssetsWithZoneType(AssetCategory category) =>
        [.. FindSorted((int)category).Select(asset => (asset.AssetReference, (Key)asset.Filters[1]))];

    public List<AssetReference?> GetAllAssets()
    {
        // Sorts the shared list in place, so its order changes for other users as well.
        _assets.Sort(Compare);
        return ReferencesOf(_assets);
    }

    public List<AssetReference?> GetAllAssets(AssetCategory category, Key zoneType) =>
        ReferencesOf(GetAllGameAssets(category, zoneType));

    public List<AssetReference?> GetAllAssets(Key zoneType) => FindAll((int)zoneType);

    public List<AssetReference?> GetAllAssets(EntityId entityId) => FindAll(entityId.Key);

    public List<GameAsset> GetAllGameAssets(AssetCategory category, Key zoneType) => FindSorted((int)category, (int)zoneType);

    public AssetCategory GetAssetCategory(AssetReference assetReference, Key zoneKey) =>
        (AssetCategory)(_assets.Find(asset => assetReference.Equals(asset.AssetReference))?.Filters.ElementAtOrDefault(0) ?? 0);

    public bool Contains(AssetCategory category, Key zoneType) => Cache.Contains((int)category, (int)zoneType);

    public AssetVariation GetVariationOfAsset(AssetReference assetReference, Key zoneType, AssetCategory category) =>
        (AssetVariation)(GetAllGameAssets(category, zoneType)
            .Find(asset => asset.AssetReference?.GUID == assetReference.GUID)?.Filters.ElementAtOrDefault(2) ?? 0);

    public Key GetZoneTypeFromGuid(string guid) =>
        (Key)(_assets.Find(asset => asset.AssetReference?.GUID == guid)?.Filters.ElementAtOrDefault(1) ?? 0);

    private static List<AssetReference?> ReferencesOf(IEnumerable<GameAsset> assets) => [.. assets.Select(asset => asset.AssetReference)];

    /// <summary>Entries with a variation come first.</summary>
    private static int Compare(GameAsset left, GameAsset right)
    {
        // The operands are swapped to put longer filters first; equal lengths go by the last
        // filter, ascending. So 5-7-2, 5-7 and 5-7-1 become 5-7-1, 5-7-2, 5-7.
        var byLength = right.Filters.Length.CompareTo(left.Filters.Length);
        return byLength != 0 ? byLength : left.Filters.LastOrDefault().CompareTo(right.Filters.LastOrDefault());
    }

    /// <summary>
    /// The cache has no set for an unknown filter, which becomes an empty list. The results are not
    /// sorted.
    /// </summary>
    private List<AssetReference?> FindAll(int filter) => Cache.GetAssets(filter) is { } assets ? ReferencesOf(assets) : [];

    private List<GameAsset> FindSorted(params int[] filters)
    {
        // A filter matches at any position in the entry. FindAll gives a new list, so the sort
        // leaves the shared one alone.
        var found = _assets.FindAll(asset => Array.TrueForAll(filters, asset.Filters.Contains));
        found.Sort(Compare);
        return found;
    }
}
