/*
 * Keeps a dictionary from key to CompositeIndex over the lists of all containers, and reads and
 * writes records through that position. Every look-up ends in TryFind, which enters further lists
 * with EnterList until the key turns up or no container is left. _firstUnprocessedList marks how
 * far the index has come and must change together with _indexLookup. Removals shift positions, so
 * they drop the whole index, and the next look-up builds it again. Code that changes the inner
 * lists by another way has to call InvalidateIndexLookupCache itself.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>
/// Finds a record by its unique key among the lists of many containers, such as all stages.
/// The index grows container by container, only as far as a look-up needs it.
/// </summary>
public sealed class ZoneCompositeListResolver<TContainerType, TDataType, TKeyType, TContainerKey>
    : IZoneCompositeListWriteAccess<TDataType, TKeyType, TContainerKey>
    where TDataType : struct
    where TKeyType : notnull
{
    private readonly CompositeList<TContainerType, TDataType> _lists;
    private readonly Func<TDataType, TKeyType> _referenceIdResolver;
    private readonly Func<TContainerType, TContainerKey, bool> _containerResolver;
    private readonly Dictionary<TKeyType, CompositeIndex> _indexLookup;
    /// <summary>
    /// Lists below this number are in the index, and lists from it on have not been read yet.
    /// </summary>
    private int _firstUnprocessedList;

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
        _indexLookup = new Dictionary<TKeyType, CompositeIndex>(comparer);
    }

    public bool Contains(TKeyType referenceId) => TryFind(referenceId, out _);

    /// <summary>
    /// Gives null for a missing key, where Get throws.
    /// </summary>
    public TDataType? TryGet(TKeyType key) => TryGet(key, out var result) ? result : null;

    public bool TryGet(TKeyType key, out TDataType result)
    {
        var found = TryFind(key, out var position);
        result = found ? _lists.ListAt(position.ListIndex)[position.IndexInsideList] : default;
        return found;
    }

    public TDataType Get(TKeyType key) =>
        TryGet(key, out var result) ? result : throw ViewRefusals.NotFound<TDataType, TKeyType>(key);

    public IReadOnlyList<TDataType> GetList() => _lists;

    /// <summary>
    /// Refuses a key that exists in any container, not just in the target one, since keys are
    /// unique across all of them.
    /// </summary>
    public void Add(TDataType data, TContainerKey container)
    {
        var key = _referenceIdResolver(data);
        if (Contains(key))
            throw ViewRefusals.AlreadyExists<TDataType>(key);

        var listIndex = _lists.FindContainer(_containerResolver, container);
        var list = _lists.ListAt(listIndex);
        list.Add(data);

        // The look-up above missed, so every container is in the index by now.
        _indexLookup.Add(key, new CompositeIndex(listIndex, list.Count - 1));
    }

    /// <summary>
    /// Throws if the key is missing. Records behind the removed one move forward by one, so their
    /// indexed positions are void and the index is dropped.
    /// </summary>
    public void Remove(TKeyType referenceId)
    {
        RemoveAt(FindExisting(referenceId));
        InvalidateIndexLookupCache();
    }

    public void RemoveIfPresent(TKeyType referenceId)
    {
        if (Contains(referenceId))
            Remove(referenceId);
    }

    public void RemoveAll(List<TKeyType> referenceIds)
    {
        // All positions are found before the first removal, so a missing key throws while the
        // lists are still whole. Distinct lets an id appear twice in the input. For indexes 1 and
        // 3 of one list, 3 goes first and 1 still points to its record.
        var positions = referenceIds.ConvertAll(FindExisting);

        // From the back, so that no removal moves a record that is still to go.
        foreach (var position in positions.Distinct().OrderByDescending(position => position.IndexInsideList))
            RemoveAt(position);

        InvalidateIndexLookupCache();
    }

    /// <summary>
    /// Replaces the record that has the same key as data. The position and the key stay the same,
    /// so the index remains valid.
    /// </summary>
    public void Set(TDataType data)
    {
        var key = _referenceIdResolver(data);
        if (!TryFind(key, out var position))
            throw ViewRefusals.NothingToReplace<TDataType>(key);

        _lists.ListAt(position.ListIndex)[position.IndexInsideList] = data;
    }

    /// <summary>
    /// Both parts must be reset together: with an empty index but an old counter, the lists already
    /// passed would not be read again and their keys would seem missing.
    /// </summary>
    public void InvalidateIndexLookupCache()
    {
        _indexLookup.Clear();
        _firstUnprocessedList = 0;
    }

    public IEnumerator<TDataType> GetEnumerator() => _lists.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void RemoveAt(CompositeIndex position) => _lists.ListAt(position.ListIndex).RemoveAt(position.IndexInsideList);

    private CompositeIndex FindExisting(TKeyType key) =>
        TryFind(key, out var position) ? position : throw ViewRefusals.NothingToRemove<TDataType>(key);

    /// <summary>
    /// A hit in the index costs one dictionary access. A miss reads all remaining lists before it
    /// returns false, and position is then the default (0, 0), which looks valid, so callers must
    /// go by the returned bool.
    /// </summary>
    private bool TryFind(TKeyType key, out CompositeIndex position)
    {
        while (!_indexLookup.TryGetValue(key, out position))
        {
            if (_firstUnprocessedList >= _lists.ContainerCount)
                return false;

            EnterList(_firstUnprocessedList++);
        }

        return true;
    }

    /// <summary>
    /// Assigning through the indexer means that a repeated key overwrites the earlier position and
    /// does not throw.
    /// </summary>
    private void EnterList(int listIndex)
    {
        var list = _lists.ListAt(listIndex);
        for (var i = 0; i < list.Count; i++)
            _indexLookup[_referenceIdResolver(list[i])] = new CompositeIndex(listIndex, i);
    }
}
