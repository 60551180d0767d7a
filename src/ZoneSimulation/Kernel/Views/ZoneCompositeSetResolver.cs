/*
 * Maps each value to the list and position that hold it, so that membership tests and removals
 * need no scan. A search that finds the index empty reads all containers at once; Add then extends
 * the index, while removals and Clear empty it. As long as the containers hold no values, the
 * index stays empty and each search walks through them again. Lists changed from outside need
 * InvalidateIndexLookupCache before the next search.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Combines the values of many containers, such as all stages, into one set.</summary>
public sealed class ZoneCompositeSetResolver<TContainerType, TDataType, TContainerKey>
    : IZoneCompositeSetWriteAccess<TDataType, TContainerKey>, IZoneDataCachedAccess
    where TDataType : notnull
{
    private readonly CompositeList<TContainerType, TDataType> _lists;
    private readonly Func<TContainerType, TContainerKey, bool> _containerResolver;
    private readonly Dictionary<TDataType, CompositeIndex<TDataType>> _indexLookup;

    public ZoneCompositeSetResolver(
        IReadOnlyList<TContainerType> containerList,
        InnerListResolver<TDataType, TContainerType> innerListResolver,
        Func<TContainerType, TContainerKey, bool> containerResolver,
        IEqualityComparer<TDataType>? comparer = null)
    {
        _lists = new CompositeList<TContainerType, TDataType>(containerList, innerListResolver);
        _containerResolver = containerResolver;
        _indexLookup = new Dictionary<TDataType, CompositeIndex<TDataType>>(comparer);
    }

    public bool Contains(TDataType referenceId) => TryFind(referenceId, out _);

    public IReadOnlyList<TDataType> GetAll() => _lists;

    /// <summary>
    /// Looks at the lists themselves, so the answer doesn't depend on the state of the index.
    /// </summary>
    public bool IsEmpty()
    {
        for (var i = 0; i < _lists.ContainerCount; i++)
        {
            if (_lists.ListAt(i).Count > 0)
                return false;
        }

        return true;
    }

    public void Add(TDataType data, TContainerKey containerKey)
    {
        // Besides refusing duplicates, this search fills the index. Without it, the entry added
        // below could be the only one, and the next search would skip Build and miss the values
        // stored earlier.
        if (Contains(data))
            throw ViewRefusals.AlreadyExists<TDataType>(data);

        var list = _lists.FindList(_containerResolver, containerKey);
        list.Add(data);
        _indexLookup.Add(data, new(list, list.Count - 1));
    }

    public void Remove(TDataType item)
    {
        if (!TryFind(item, out var position))
            throw ViewRefusals.NothingToRemove<TDataType>(item);

        position.List.RemoveAt(position.IndexInsideList);
        // The values behind the removed one have moved down by one, so their stored positions no
        // longer fit.
        InvalidateIndexLookupCache();
    }

    public void RemoveIfPresent(TDataType item)
    {
        if (Contains(item))
            Remove(item);
    }

    public void Clear()
    {
        for (var i = 0; i < _lists.ContainerCount; i++)
            _lists.ListAt(i).Clear();

        InvalidateIndexLookupCache();
    }

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    public IEnumerator<TDataType> GetEnumerator() => _lists.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private bool TryFind(TDataType value, out CompositeIndex<TDataType> position)
    {
        if (_indexLookup.Count == 0)
            Build();

        return _indexLookup.TryGetValue(value, out position);
    }

    /// <summary>
    /// If a value is in two containers, the entry of the later one remains, and Remove takes the
    /// value from there.
    /// </summary>
    private void Build()
    {
        for (var i = 0; i < _lists.ContainerCount; i++)
        {
            var list = _lists.ListAt(i);
            for (var j = 0; j < list.Count; j++)
                _indexLookup[list[j]] = new(list, j);
        }
    }
}
