/*
 * Translates a key to the position of a container and reaches the list field of that container
 * through the resolver. Each access first compares the number of containers with the number at the
 * last build, and rebuilds the index if they differ. A change that keeps the number, such as
 * replacing one container by another, needs InvalidateIndexLookupCache.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Finds the list inside the container with a key. It notices added or removed containers by their number.</summary>
public sealed class ZoneDictionaryListResolver<TContainerType, TDataType, TKeyType>
    : IZoneDictionaryListWriteAccess<TDataType, TKeyType>, IZoneDataCachedAccess
    where TKeyType : notnull
{
    /// <summary>
    /// A real count is never negative, so this value forces a rebuild at the next access.
    /// </summary>
    private const int NotBuilt = -1;

    private readonly IReadOnlyList<TContainerType> _containerList;
    private readonly Func<TContainerType, TKeyType> _keyResolver;
    private readonly InnerListResolver<TDataType, TContainerType> _fieldResolver;
    private readonly Dictionary<TKeyType, int> _indexLookup;
    private int _currentCount = NotBuilt;

    public ZoneDictionaryListResolver(
        IReadOnlyList<TContainerType> containerList,
        Func<TContainerType, TKeyType> keyResolver,
        InnerListResolver<TDataType, TContainerType> fieldResolver,
        IEqualityComparer<TKeyType>? comparer = null)
    {
        _containerList = containerList;
        _keyResolver = keyResolver;
        _fieldResolver = fieldResolver;
        _indexLookup = new Dictionary<TKeyType, int>(comparer);
    }

    public bool ContainsKey(TKeyType key)
    {
        ValidateLookup();
        return _indexLookup.ContainsKey(key);
    }

    public IReadOnlyList<TDataType>? GetList(TKeyType key) => ListOf(key);

    /// <summary>
    /// The field comes back by reference, so a missing list is created and also stored in the
    /// container.
    /// </summary>
    public List<TDataType> GetWritableList(TKeyType key) => ListOf(key) ??= [];

    public void InvalidateIndexLookupCache() => _currentCount = NotBuilt;

    /// <summary>
    /// An unknown key throws a KeyNotFoundException here, so callers should check ContainsKey first
    /// if the key may be missing.
    /// </summary>
    private ref List<TDataType> ListOf(TKeyType key)
    {
        ValidateLookup();
        return ref _fieldResolver(_containerList[_indexLookup[key]]);
    }

    private void ValidateLookup()
    {
        if (_currentCount == _containerList.Count)
            return;

        _currentCount = _containerList.Count;
        _indexLookup.Clear();
        for (var i = 0; i < _currentCount; i++)
            _indexLookup[_keyResolver(_containerList[i])] = i;
    }
}
