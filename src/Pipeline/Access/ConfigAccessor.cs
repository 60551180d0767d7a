namespace Pallmere.Pipeline;

/// <summary>A table of records by key. The records stay in the authoring assets, so that an edit is visible at once.</summary>
public abstract class ConfigAccessor<TConfig, TKey> : IZoneListWriteAccess<TConfig, TKey> where TConfig : struct
{
    private List<TConfig>? _list;

    protected static IIdToDataService Registry => IdToDataService.Instance;

    public abstract void Add(TConfig data);

    public abstract void Remove(TKey referenceId);

    public abstract void RemoveIfPresent(TKey referenceId);

    public abstract void Set(TConfig data);

    public void AddOrSet(TKey key, TConfig data)
    {
        if (Contains(key))
            Set(data);
        else
            Add(data);
    }

    public abstract IEnumerable<TKey> GetKeys();

    public abstract bool Contains(TKey referenceId);

    public abstract bool TryGet(TKey key, out TConfig result);

    public TConfig? TryGet(TKey key) => TryGet(key, out var result) ? result : null;

    public TConfig Get(TKey key) => TryGet(key) ?? throw new KeyNotFoundException($"Element {NameOf(key)} does not exist");

    /// <summary>Returns a copy, which is kept until the cache is invalidated.</summary>
    public IReadOnlyList<TConfig> GetList() => _list ??= [.. GetAll()];

    public abstract IEnumerable<TConfig> GetAll();

    public void InvalidateCache() => _list = null;

    public IEnumerator<TConfig> GetEnumerator() => GetAll().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract string? NameOf(TKey key);
}
