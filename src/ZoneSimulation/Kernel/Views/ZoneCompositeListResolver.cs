/*
 * Keeps a dictionary from record key to list and position, and fills it one container at a time: a
 * search reads further containers until the key turns up or none are left. Reads by key, Add, Set
 * and the removals go through this search. Add and Set keep the index valid, while removals shift
 * positions and therefore drop the whole index. Code that changes the lists or containers by other
 * means has to call InvalidateIndexLookupCache before the next search.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>
/// Finds records by their unique key in the lists of many containers, such as all stages. The index includes only as many containers as the
/// searches so far have needed.
/// </summary>
public sealed class ZoneCompositeListResolver<TContainerType, TDataType, TKeyType, TContainerKey>
    : IZoneCompositeListWriteAccess<TDataType, TKeyType, TContainerKey>
    where TDataType : struct
    where TKeyType : notnull
{
    private readonly CompositeList<TContainerType, TDataType> _lists;
    private readonly Func<TDataType, TKeyType> _referenceIdResolver;
    private readonly Func<TContainerType, TContainerKey, bool> _containerResolver;
    private readonly Dictionary<TKeyType, CompositeIndex<TDataType>> _indexLookup;
    /// <summary>
    /// The number of containers, counted from the start, whose records are in the index. It has to
    /// be reset together with the index, or the containers already counted would not be read again.
    /// </summary>
    private int _processedLists;

    public ZoneCompositeListResolver(
        Func<TDataType, TKeyType> referenceIdResolver,
        IReadOnlyList<TContainerType> containerList,
        InnerListResolver<TDataType, TContainerType> innerListResolver,
        Func<TContainerType, TContainerKey, bool> containerResolver,
        IEqualityComparer<TKeyType>? comparer = null)
    {
        _lists = new CompositeList<TContainerType, TDataType>(containerList, innerListResolver);
        _referenceIdResolver = referenceIdResolver;
        _containerResolver = containerResolver;
        _indexLookup = new Dictionary<TKeyType, CompositeIndex<TDataType>>(comparer);
    }

    public bool Contains(TKeyType referenceId) => TryFind(referenceId, out _);

    public TDataType? TryGet(TKeyType key) => TryGet(key, out var result) ? result : null;

    public bool TryGet(TKeyType key, out TDataType result)
    {
        if (TryFind(key, out var position))
        {
            result = position.Record;
            return true;
        }

        result = default;
        return false;
    }

    public TDataType Get(TKeyType key) =>
        TryGet(key, out var result) ? result : throw ViewRefusals.NotFound<TDataType, TKeyType>(key);

    public IReadOnlyList<TDataType> GetList() => _lists;

    public void Add(TDataType data, TContainerKey container)
    {
        var key = _referenceIdResolver(data);
        if (Contains(key))
            throw ViewRefusals.AlreadyExists<TDataType>(key);

        var list = _lists.FindList(_containerResolver, container);
        list.Add(data);

        // The search above has found nothing, so the index includes every container now.
        _indexLookup.Add(key, new(list, list.Count - 1));
    }

    public void Remove(TKeyType referenceId)
    {
        var position = FindExisting(referenceId);
        position.List.RemoveAt(position.IndexInsideList);
        InvalidateIndexLookupCache();
    }

    public void RemoveIfPresent(TKeyType referenceId)
    {
        if (Contains(referenceId))
            Remove(referenceId);
    }

    /// <summary>
    /// The removal order mixes the lists, which does no harm, because a removal only shifts later
    /// positions in its own list. With positions 2 and 5 in one list, 5 goes first and 2 still
    /// points to the right record.
    /// </summary>
    public void RemoveAll(List<TKeyType> referenceIds)
    {
        // All keys are resolved before anything is removed, so a missing key throws while the
        // lists are still untouched.
        var positions = referenceIds.ConvertAll(FindExisting);

        // Records are removed from the end, so that the positions of the others stay valid.
        foreach (var position in positions.Distinct().OrderByDescending(position => position.IndexInsideList))
            position.List.RemoveAt(position.IndexInsideList);

        InvalidateIndexLookupCache();
    }

    public void Set(TDataType data)
    {
        var key = _referenceIdResolver(data);
        if (!TryFind(key, out var position))
            throw ViewRefusals.NothingToReplace<TDataType>(key);

        // The position was found by the key of the new record, so the key stays the same and the
        // index needs no update.
        position.List[position.IndexInsideList] = data;
    }

    public void InvalidateIndexLookupCache()
    {
        _indexLookup.Clear();
        _processedLists = 0;
    }

    public IEnumerator<TDataType> GetEnumerator() => _lists.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private CompositeIndex<TDataType> FindExisting(TKeyType key) =>
        TryFind(key, out var position) ? position : throw ViewRefusals.NothingToRemove<TDataType>(key);

    /// <summary>
    /// With three containers and a key in the second, the first search reads two lists and leaves
    /// _processedLists at 2. A search for an unknown key then reads the third list and returns
    /// false.
    /// </summary>
    private bool TryFind(TKeyType key, out CompositeIndex<TDataType> position)
    {
        while (!_indexLookup.TryGetValue(key, out position))
        {
            if (_processedLists >= _lists.ContainerCount)
                return false;

            EnterList(_lists.ListAt(_processedLists++));
        }

        return true;
    }

    /// <summary>
    /// Assigning through the indexer lets a later record with the same key replace the earlier
    /// entry, where Add would throw.
    /// </summary>
    private void EnterList(List<TDataType> list)
    {
        for (var i = 0; i < list.Count; i++)
            _indexLookup[_referenceIdResolver(list[i])] = new(list, i);
    }
}
