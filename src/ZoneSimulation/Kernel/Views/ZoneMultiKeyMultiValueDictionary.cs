/*
 * Enters the position of a record under each key that the key function returns for it, so one
 * record can be found by several keys and one key can lead to several records. The index is built
 * when a search or Add finds it empty, extended by Add and cleared by RemoveFirst. If the list or
 * the keys of a record change elsewhere, InvalidateIndexLookupCache has to be called.
 */
namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Finds records by any of their several keys.</summary>
public sealed class ZoneMultiKeyMultiValueDictionary<TDataType, TKeyType>
    : IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType>, IZoneDataCachedAccess
    where TKeyType : notnull
{
    private readonly List<TDataType> _list;
    private readonly Func<TDataType, List<TKeyType>> _dataListToKeysResolver;
    private readonly Dictionary<TKeyType, List<int>> _indexLookup;

    public ZoneMultiKeyMultiValueDictionary(
        Func<TDataType, List<TKeyType>> dataListToKeysResolver, List<TDataType> list, IEqualityComparer<TKeyType>? comparer = null)
    {
        _list = list;
        _dataListToKeysResolver = dataListToKeysResolver;
        _indexLookup = new Dictionary<TKeyType, List<int>>(comparer);
    }

    public bool Contains(TKeyType key) => FindPositions(key) != null;

    /// <summary>
    /// An unknown key throws, so use Contains first where it may be missing.
    /// </summary>
    public List<TDataType> Get(TKeyType key)
    {
        var positions = FindPositions(key) ?? throw ViewRefusals.NotFound<TDataType, TKeyType>(key);
        return positions.ConvertAll(position => _list[position]);
    }

    public IReadOnlyList<TDataType> GetList() => _list;

    public void Add(TDataType data)
    {
        ValidateLookup();
        _list.Add(data);
        Enter(_list.Count - 1);
    }

    public void RemoveFirst(TKeyType referenceId)
    {
        if (FindPositions(referenceId) is not { } positions)
            return;

        // Positions are entered in ascending order, so the first one belongs to the earliest
        // record with this key.
        _list.RemoveAt(positions[0]);
        InvalidateIndexLookupCache();
    }

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    private List<int>? FindPositions(TKeyType key)
    {
        ValidateLookup();
        return _indexLookup.GetValueOrDefault(key);
    }

    private void ValidateLookup()
    {
        if (_indexLookup.Count > 0)
            return;

        for (var i = 0; i < _list.Count; i++)
            Enter(i);
    }

    /// <summary>
    /// A record at position 4 with two different keys adds 4 to the positions of both. A record
    /// without keys is in the list but can't be found by key.
    /// </summary>
    private void Enter(int position)
    {
        foreach (var key in _dataListToKeysResolver(_list[position]))
        {
            if (!_indexLookup.TryGetValue(key, out var positions))
                _indexLookup.Add(key, positions = []);

            positions.Add(position);
        }
    }
}
