/*
 * Indexes entries up front under hashes of their filters, so that a query is one hash and one
 * dictionary lookup. The constructor stores each entry under all orders of its full filters and
 * under all its subsets in their given order. Queries run through the same hash function, so the
 * two sides must stay in step.
 */
namespace Game.Shared;

/// <summary>
/// Finds entries by their filters. All filters of an entry, in any order, find that entry alone. Some of its filters, in the entry's own
/// order, find every entry that has them.
/// </summary>
public sealed class GameAssetCache<T>
    where T : class, IGameAsset
{
    private const long PI = 314159;
    /// <summary>
    /// Not zero, so that a leading filter of 0 still counts: no filters hash to 3, a single 0 to
    /// 942477.
    /// </summary>
    private const long EmptyHash = 3;

    private readonly Dictionary<long, T> _fastPerfectMatchLookup = [];
    private readonly Dictionary<long, HashSet<T>> _fastPartialMatchLookup = [];

    public GameAssetCache(IReadOnlyList<T> assets)
    {
        foreach (var asset in assets)
        {
            var filters = asset.GetFilters;
            // Comes before the indexing, because GameAsset takes its hash code from the reference
            // and the sets below rely on it.
            asset.GetAssetReference = GameAsset.CreateTypedAssetReference(asset.GetAssetType, asset.GetAssetReference?.GUID);
            if (filters.Length > 0)
                AddOrders(asset, filters, EmptyHash);
            AddSubsets(asset, filters, EmptyHash);
        }
    }

    public T? GetAsset(params ReadOnlySpan<int> filter) => _fastPerfectMatchLookup.GetValueOrDefault(CalculateHash(filter));

    public IReadOnlySet<T>? GetAssets(params ReadOnlySpan<int> filter) => _fastPartialMatchLookup.GetValueOrDefault(CalculateHash(filter));

    public bool Contains(params ReadOnlySpan<int> filter) => _fastPerfectMatchLookup.ContainsKey(CalculateHash(filter));

    public static long CalculateHash(params ReadOnlySpan<int> filters)
    {
        var hash = EmptyHash;
        foreach (var filter in filters)
            hash = Append(hash, filter);
        return hash;
    }

    /// <summary>
    /// Order matters: 1 then 2 gives (3 * 314159 + 1) * 314159 + 2 = 296087946004, and 2 then 1
    /// another number. Overflow wraps around.
    /// </summary>
    private static long Append(long hash, int filter) => unchecked(hash * PI + filter);

    private void AddOrders(T asset, int[] rest, long hash)
    {
        // If two entries have the same filters, the first one in the list stays.
        if (rest.Length == 0)
            _fastPerfectMatchLookup.TryAdd(hash, asset);
        for (var i = 0; i < rest.Length; i++)
            AddOrders(asset, [.. rest[..i], .. rest[(i + 1)..]], Append(hash, rest[i]));
    }

    private void AddSubsets(T asset, ReadOnlySpan<int> rest, long hash)
    {
        if (rest.IsEmpty)
        {
            if (!_fastPartialMatchLookup.TryGetValue(hash, out var assets))
                _fastPartialMatchLookup.Add(hash, assets = []);
            assets.Add(asset);
            return;
        }

        // Each filter is once kept and once left out, so three filters give eight subsets. The
        // empty one collects every entry, which a query without filters returns.
        AddSubsets(asset, rest[1..], Append(hash, rest[0]));
        AddSubsets(asset, rest[1..], hash);
    }
}
