/*
 * Looks up the position of an element by its key and passes it to the getter or setter, which do
 * the actual access to the field. Setting a field moves no element, so the index is kept. After
 * elements were added, removed or reordered, or their keys changed, InvalidateIndexLookupCache has
 * to be called before the next search.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Reads and writes one field of the element with a key.</summary>
public sealed class ZoneDictionaryResolver<TListType, TKeyType, TDataType>
    : IZoneDictionaryWriteAccess<TKeyType, TDataType>, IZoneDataCachedAccess
    where TKeyType : notnull
    where TDataType : struct
{
    private readonly Func<int, TDataType> _fieldGetter;
    private readonly Action<int, TDataType> _fieldSetter;
    private readonly KeyIndex<TListType, TKeyType> _indexLookup;

    public ZoneDictionaryResolver(
        List<TListType> list, Func<TListType, TKeyType> keyResolver, Func<int, TDataType> fieldGetter, Action<int, TDataType> fieldSetter)
    {
        _fieldGetter = fieldGetter;
        _fieldSetter = fieldSetter;
        _indexLookup = new KeyIndex<TListType, TKeyType>(list, keyResolver);
    }

    public bool ContainsKey(TKeyType key) => _indexLookup.Contains(key);

    public TDataType? TryGet(TKeyType key) => _indexLookup.TryFind(key, out var position) ? _fieldGetter(position) : null;

    /// <summary>
    /// TryGet returns null only for a missing key, so a stored default value such as 0 is returned
    /// and doesn't cause the exception.
    /// </summary>
    public TDataType Get(TKeyType key) => TryGet(key) ?? throw ViewRefusals.NotFound<TDataType, TKeyType>(key);

    public void Set(TKeyType key, TDataType value)
    {
        if (!_indexLookup.TryFind(key, out var position))
            throw new ZoneSimulationException($"Could not find: {typeof(TKeyType).Name} with key: {key}");

        _fieldSetter(position, value);
    }

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();
}
