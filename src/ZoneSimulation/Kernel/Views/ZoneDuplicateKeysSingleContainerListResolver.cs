/*
 * Answers each search by a scan with the key function and the comparer. There is no index to
 * reset, so changes made directly to the list are seen at once. Add and a successful RemoveFirst
 * set IsDirty, which a direct change to the list doesn't do.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

/// <summary>Finds the records with the same key in a short list, by searching the whole list.</summary>
public sealed class ZoneDuplicateKeysSingleContainerListResolver<TDataType, TKeyType>
    : BasePersistentContainer, IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType>
{
    private readonly List<TDataType> _list;
    private readonly Func<TDataType, TKeyType> _referenceIdResolver;
    private readonly IEqualityComparer<TKeyType> _equalityComparer;

    public ZoneDuplicateKeysSingleContainerListResolver(
        List<TDataType> list, Func<TDataType, TKeyType> referenceIdResolver, IEqualityComparer<TKeyType>? equalityComparer = null)
    {
        _list = list;
        _referenceIdResolver = referenceIdResolver;
        _equalityComparer = equalityComparer ?? EqualityComparer<TKeyType>.Default;
    }

    public bool Contains(TKeyType key) => FindFirst(key) >= 0;

    public List<TDataType> Get(TKeyType key) => _list.FindAll(data => HasKey(data, key));

    public IReadOnlyList<TDataType> GetList() => _list;

    public void Add(TDataType data)
    {
        _list.Add(data);
        IsDirty = true;
    }

    /// <summary>
    /// Removes the first match in list order. Without a match, neither the list nor IsDirty
    /// changes.
    /// </summary>
    public void RemoveFirst(TKeyType referenceId)
    {
        var position = FindFirst(referenceId);
        if (position < 0)
            return;

        _list.RemoveAt(position);
        IsDirty = true;
    }

    /// <summary>
    /// Hands out the list itself and not a copy, so later changes show in it.
    /// </summary>
    public override object GetSerializableValue() => _list;

    private int FindFirst(TKeyType key) => _list.FindIndex(data => HasKey(data, key));

    private bool HasKey(TDataType data, TKeyType key) => _equalityComparer.Equals(_referenceIdResolver(data), key);
}
