/*
 * Keeps records in a shared list under one unique key, which a resolver function reads from the
 * record. The index gives the position for a key, and lookups and writes go through it. Add,
 * Remove and Set also set IsDirty, while GetSerializableValue hands over the list itself. The
 * optional comparer decides in the index, in GetKeys and in AddOrSet when two keys are equal, so
 * the three always agree.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Finds the records of one list by their unique key.</summary>
public sealed class ZoneSingleContainerListResolver<TDataType, TKeyType>
    : BasePersistentContainer, IZoneListWriteAccess<TDataType, TKeyType>, IZoneDataCachedAccess
    where TDataType : struct
    where TKeyType : notnull
{
    private readonly List<TDataType> _list;
    private readonly Func<TDataType, TKeyType> _referenceIdResolver;
    private readonly IEqualityComparer<TKeyType>? _comparer;
    private readonly KeyIndex<TDataType, TKeyType> _indexLookup;

    public ZoneSingleContainerListResolver(
        Func<TDataType, TKeyType> referenceIdResolver, List<TDataType> list, IEqualityComparer<TKeyType>? comparer = null)
    {
        _list = list;
        _referenceIdResolver = referenceIdResolver;
        _comparer = comparer;
        _indexLookup = new KeyIndex<TDataType, TKeyType>(list, referenceIdResolver, comparer);
    }

    public bool Contains(TKeyType referenceId) => _indexLookup.Contains(referenceId);

    /// <summary>
    /// Turns a miss into null. A hit is a copy of the struct, so changes to it have to be written
    /// back with Set.
    /// </summary>
    public TDataType? TryGet(TKeyType key) => TryGet(key, out var result) ? result : null;

    public bool TryGet(TKeyType key, out TDataType result)
    {
        if (_indexLookup.TryFind(key, out var position))
        {
            result = _list[position];
            return true;
        }

        result = default;
        return false;
    }

    public TDataType Get(TKeyType key) =>
        TryGet(key, out var result) ? result : throw ViewRefusals.NotFound<TDataType, TKeyType>(key);

    public IReadOnlyList<TDataType> GetList() => _list;

    /// <summary>
    /// Evaluated only when enumerated, so it shows the list as it is then, and changing the list
    /// during the loop makes the loop throw.
    /// </summary>
    public IEnumerable<TKeyType> GetKeys() => _list.Select(_referenceIdResolver).Distinct(_comparer);

    public void Add(TDataType data)
    {
        var key = _referenceIdResolver(data);
        if (_indexLookup.Contains(key))
            throw ViewRefusals.AlreadyExists<TDataType>(key);

        _list.Add(data);
        // Enters the new last record, so adding doesn't force the index to be rebuilt.
        _indexLookup.EnterLast(key);
        IsDirty = true;
    }

    public void Remove(TKeyType referenceId)
    {
        if (!_indexLookup.TryFind(referenceId, out var position))
            throw ViewRefusals.NothingToRemove<TDataType>(referenceId);

        _list.RemoveAt(position);
        // RemoveAt shifts the later records down by one, which makes their indexed positions
        // wrong.
        _indexLookup.Clear();
        IsDirty = true;
    }

    public void RemoveIfPresent(TKeyType referenceId)
    {
        if (Contains(referenceId))
            Remove(referenceId);
    }

    public void Set(TDataType data)
    {
        var key = _referenceIdResolver(data);
        if (!_indexLookup.TryFind(key, out var position))
            throw ViewRefusals.NothingToReplace<TDataType>(key);

        // Key and position stay the same, so the index needs no update.
        _list[position] = data;
        IsDirty = true;
    }

    /// <summary>
    /// Replaces the record if the key exists and appends it otherwise. The key passed in has to
    /// equal the record's own key, or the call throws before anything changes.
    /// </summary>
    public void AddOrSet(TKeyType key, TDataType data)
    {
        // If the caller forgot to set the record's own key, the record would be stored under another key and never be found.
        var ownKey = _referenceIdResolver(data);
        if (!(_comparer ?? EqualityComparer<TKeyType>.Default).Equals(key, ownKey))
            throw ViewRefusals.OtherKey<TDataType>(key, ownKey);

        if (Contains(key))
            Set(data);
        else
            Add(data);
    }

    /// <summary>
    /// Has to be called after the list was changed without this class, since the index can't notice
    /// that.
    /// </summary>
    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    public override object GetSerializableValue() => _list;

    public IEnumerator<TDataType> GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
