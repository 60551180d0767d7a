/*
 * Keeps records in a list supplied by the caller and finds them by a primary and a secondary key
 * together. The two resolver functions read the keys from a record, and the index turns the pair
 * into a list position. Add, Remove and Set ask the index first, so they refuse a duplicate or a
 * missing pair before the list is touched. The list is shared with the caller, so after a change
 * made to it elsewhere, InvalidateIndexLookupCache has to run before the next lookup.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Finds the records of one list by a unique pair of keys.</summary>
public sealed class ZoneMultiKeySingleContainerListResolver<TDataType, TPrimaryKeyType, TSecondaryKeyType>
    : IZoneMultiKeySingleContainerListWriteAccess<TDataType, TPrimaryKeyType, TSecondaryKeyType>
    where TDataType : struct
{
    private readonly List<TDataType> _list;
    private readonly Func<TDataType, TPrimaryKeyType> _primaryIdResolver;
    private readonly Func<TDataType, TSecondaryKeyType> _secondaryIdResolver;
    private readonly KeyIndex<TDataType, (TPrimaryKeyType Primary, TSecondaryKeyType Secondary)> _indexLookup;

    public ZoneMultiKeySingleContainerListResolver(
        Func<TDataType, TPrimaryKeyType> primaryIdResolver,
        Func<TDataType, TSecondaryKeyType> secondaryIdResolver,
        List<TDataType> list)
    {
        _list = list;
        _primaryIdResolver = primaryIdResolver;
        _secondaryIdResolver = secondaryIdResolver;
        _indexLookup = new(list, KeysOf);
    }

    public bool Contains(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId) => _indexLookup.Contains((primaryId, secondaryId));

    /// <summary>
    /// Returns a copy of the struct, so edits to the result reach the list only through Set.
    /// </summary>
    public TDataType? TryGet(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId) =>
        _indexLookup.TryFind((primaryId, secondaryId), out var position) ? _list[position] : null;

    public TDataType Get(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId) =>
        TryGet(primaryId, secondaryId) ?? throw new ZoneSimulationException(
            $"Can not find {typeof(TDataType).Name} to {typeof(TPrimaryKeyType).Name}:{ViewRefusals.TextOf(primaryId)}, "
            + $"{typeof(TSecondaryKeyType)}:{ViewRefusals.TextOf(secondaryId)}");

    /// <summary>
    /// The index knows only full pairs, so a search by the primary key alone scans the whole list.
    /// The result is a new list in the same order, empty when nothing matches.
    /// </summary>
    public List<TDataType> Get(TPrimaryKeyType primaryId) =>
        _list.FindAll(data => EqualityComparer<TPrimaryKeyType>.Default.Equals(_primaryIdResolver(data), primaryId));

    public IReadOnlyList<TDataType> GetList() => _list;

    public void Add(TDataType data)
    {
        var keys = KeysOf(data);
        if (_indexLookup.Contains(keys))
            throw ViewRefusals.AlreadyExists<TDataType>(TextOf(keys));

        _list.Add(data);
        // Has to follow the Add above, because the key is entered for the record that is now last.
        _indexLookup.EnterLast(keys);
    }

    public void Remove(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId)
    {
        if (!Contains(primaryId, secondaryId))
            throw ViewRefusals.NothingToRemove<TDataType>(TextOf((primaryId, secondaryId)));

        RemoveIfPresent(primaryId, secondaryId);
    }

    public void RemoveIfPresent(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId)
    {
        if (!_indexLookup.TryFind((primaryId, secondaryId), out var position))
            return;

        _list.RemoveAt(position);
        // Records behind the removed one move down: after removing position 1 of 4, those at 2 and
        // 3 lie at 1 and 2, so remembered positions are void.
        _indexLookup.Clear();
    }

    public void Set(TDataType data)
    {
        var keys = KeysOf(data);
        if (!_indexLookup.TryFind(keys, out var position))
            throw ViewRefusals.NothingToReplace<TDataType>(TextOf(keys));

        // The new record has the same pair and takes the same position, so the index stays valid.
        _list[position] = data;
    }

    public void InvalidateIndexLookupCache() => _indexLookup.Clear();

    private static string TextOf((TPrimaryKeyType Primary, TSecondaryKeyType Secondary) keys) =>
        $"{ViewRefusals.TextOf(keys.Primary)}.{ViewRefusals.TextOf(keys.Secondary)}";

    private (TPrimaryKeyType Primary, TSecondaryKeyType Secondary) KeysOf(TDataType data) =>
        (_primaryIdResolver(data), _secondaryIdResolver(data));
}
