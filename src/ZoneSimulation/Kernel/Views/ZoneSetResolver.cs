/*
 * Keeps a list free of duplicates by asking an index before each Add. The value serves as its own
 * key, so the index maps a value to its position in the list. The list belongs to the caller too,
 * and a change made past this class needs InvalidateIndexLookupCache afterwards.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>A list in which each value appears at most once.</summary>
public sealed class ZoneSetResolver<TDataType> : IZoneSetWriteAccess<TDataType>, IZoneDataCachedAccess
    where TDataType : notnull
{
    private readonly List<TDataType> _list;
    private readonly KeyIndex<TDataType, TDataType> _indexLookup;

    public ZoneSetResolver(List<TDataType> list)
    {
        _list = list;
        _indexLookup = new KeyIndex<TDataType, TDataType>(list, FunctionUtils.Identity);
    }

    public bool Contains(TDataType referenceId) => _indexLookup.Contains(referenceId);

    /// <summary>
    /// Hands out the live list, so writing to it skips the duplicate check and the index.
    /// </summary>
    public List<TDataType> GetAll() => _list;

    /// <summary>
    /// Needed beside the public method because an interface method has to be implemented with its
    /// exact return type.
    /// </summary>
    IReadOnlyList<TDataType> IZoneCompositeSetReadAccess<TDataType>.GetAll() => _list;

    public bool IsEmpty() => _list.Count == 0;

    public void Add(TDataType data)
    {
        if (Contains(data))
            throw ViewRefusals.AlreadyExists<TDataType>(data);

        _list.Add(data);
        _indexLookup.EnterLast(data);
    }

    public void Remove(TDataType item)
    {
        if (!_indexLookup.TryFind(item, out var position))
            throw ViewRefusals.NothingToRemove<TDataType>(item);

        _list.RemoveAt(position);
        // Values behind the removed one have moved down by one, so their remembered positions are
        // wrong.
        _indexLookup.Clear();
    }

    public void RemoveIfPresent(TDataType item)
    {
        if (Contains(item))
            Remove(item);
    }

    public void Clear()
    {
        _list.Clear();
        _indexLookup.Clear();
    }

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    public IEnumerator<TDataType> GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
