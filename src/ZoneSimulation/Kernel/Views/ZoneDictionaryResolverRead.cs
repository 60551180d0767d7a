/*
 * Maps keys to positions in a list that it only reads, and passes the position to the getter to
 * obtain the value. Each search first compares the sizes of index and list, and goes through the
 * list again if they differ. Removed, replaced or reordered elements need
 * InvalidateIndexLookupCache.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Reads one field of the element with a key. New elements at the end of the list are found at once.</summary>
public sealed class ZoneDictionaryResolverRead<TListType, TKeyType, TDataType>
    : IZoneDictionaryReadAccess<TKeyType, TDataType>, IZoneDataCachedAccess
    where TKeyType : notnull
    where TDataType : struct
{
    private readonly IReadOnlyList<TListType> _list;
    private readonly Func<TListType, TKeyType> _keyResolver;
    private readonly Func<int, TDataType> _fieldGetter;
    private readonly Dictionary<TKeyType, int> _indexLookup;

    public ZoneDictionaryResolverRead(
        IReadOnlyList<TListType> list,
        Func<TListType, TKeyType> keyResolver,
        Func<int, TDataType> fieldGetter,
        IEqualityComparer<TKeyType>? comparer = null)
    {
        _list = list;
        _keyResolver = keyResolver;
        _fieldGetter = fieldGetter;
        _indexLookup = new Dictionary<TKeyType, int>(comparer);
    }

    public bool ContainsKey(TKeyType key) => TryFind(key, out _);

    public TDataType? TryGet(TKeyType key) => TryFind(key, out var position) ? _fieldGetter(position) : null;

    public TDataType Get(TKeyType key) => TryGet(key) ?? throw ViewRefusals.NotFound<TDataType, TKeyType>(key);

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    private bool TryFind(TKeyType key, out int position)
    {
        // If two elements with different keys are indexed and a third is appended, the counts are
        // 2 and 3. The loop then enters the new key, and the same call finds it.
        if (_indexLookup.Count != _list.Count)
        {
            for (var i = 0; i < _list.Count; i++)
                _indexLookup[_keyResolver(_list[i])] = i;
        }

        return _indexLookup.TryGetValue(key, out position);
    }
}
