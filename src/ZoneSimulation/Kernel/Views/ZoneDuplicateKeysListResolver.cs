/*
 * Keeps, for each key, the positions of its records in the lists of the containers. Contains, Get
 * and Add build this index if it is empty. Add then extends it, while RemoveFirst clears it,
 * because a removal shifts the positions behind it.
 */
namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Finds all records with the same key. Its lists must only be changed through it.</summary>
public sealed class ZoneDuplicateKeysListResolver<TContainerType, TDataType, TKeyType> : IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType>
    where TKeyType : notnull
{
    private readonly CompositeList<TContainerType, TDataType> _lists;
    private readonly Func<TDataType, TKeyType> _referenceIdResolver;
    private readonly IEqualityComparer<TKeyType> _equalityComparer;
    private readonly Dictionary<TKeyType, List<CompositeIndex<TDataType>>> _indexLookup;

    public ZoneDuplicateKeysListResolver(
        List<TContainerType> containerList,
        InnerListResolver<TDataType, TContainerType> innerListResolver,
        Func<TDataType, TKeyType> referenceIdResolver,
        IEqualityComparer<TKeyType>? equalityComparer = null)
    {
        _lists = new CompositeList<TContainerType, TDataType>(containerList, innerListResolver);
        _referenceIdResolver = referenceIdResolver;
        // The comparer is kept as a field because RemoveFirst compares keys directly in the lists
        // and has to agree with the dictionary.
        _equalityComparer = equalityComparer ?? EqualityComparer<TKeyType>.Default;
        _indexLookup = new Dictionary<TKeyType, List<CompositeIndex<TDataType>>>(_equalityComparer);
    }

    public bool Contains(TKeyType key)
    {
        CreateCache();
        return _indexLookup.ContainsKey(key);
    }

    /// <summary>
    /// Returns a new list, so adding to or removing from the result doesn't affect the containers.
    /// An unknown key gives an empty list and no exception.
    /// </summary>
    public List<TDataType> Get(TKeyType key)
    {
        CreateCache();
        return _indexLookup.TryGetValue(key, out var positions)
            ? positions.ConvertAll(position => position.Record)
            : [];
    }

    public IReadOnlyList<TDataType> GetList() => _lists;

    /// <summary>Adds the record to the first container.</summary>
    public void Add(TDataType data)
    {
        // The older records have to be in the index before the new one is entered. Otherwise the
        // new entry alone would make the index look built, and the others wouldn't be found.
        CreateCache();
        var list = _lists.ListAt(0);
        list.Add(data);
        Enter(list, list.Count - 1);
    }

    /// <summary>
    /// Goes through the lists in container order and removes at most one record. If none has the
    /// key, the lists stay unchanged.
    /// </summary>
    public void RemoveFirst(TKeyType referenceId)
    {
        _indexLookup.Clear();
        for (var i = 0; i < _lists.ContainerCount; i++)
        {
            var list = _lists.ListAt(i);
            var position = list.FindIndex(data => _equalityComparer.Equals(_referenceIdResolver(data), referenceId));
            if (position < 0)
                continue;

            list.RemoveAt(position);
            return;
        }
    }

    private void CreateCache()
    {
        if (_indexLookup.Count > 0)
            return;

        for (var i = 0; i < _lists.ContainerCount; i++)
        {
            var list = _lists.ListAt(i);
            for (var j = 0; j < list.Count; j++)
                Enter(list, j);
        }
    }

    private void Enter(List<TDataType> list, int position)
    {
        var key = _referenceIdResolver(list[position]);
        if (!_indexLookup.TryGetValue(key, out var positions))
            _indexLookup.Add(key, positions = []);

        positions.Add(new(list, position));
    }
}
