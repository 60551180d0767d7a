namespace Pallmere.Pipeline;

/// <summary>
/// A table of records by key that are stored in one asset as a list. Reading by key doesn't see changes that other code makes to the asset.
/// </summary>
public sealed class ListConfigWriteAccess<TList, TWrapper, TConfig, TKey> : ConfigAccessor<TConfig, TKey>
    where TList : ListConfigWrapper<TWrapper>
    where TWrapper : class, IDataWrapper<TConfig>
    where TConfig : struct
    where TKey : notnull
{
    private readonly Func<TWrapper, TKey> _keyResolver;
    private readonly Func<TConfig, TKey> _keyConfigResolver;
    private readonly TList _singleton = RuntimeEditorCode.LoadSingleton<TList>();
    private Dictionary<TKey, TWrapper> _cache;

    public ListConfigWriteAccess(Func<TWrapper, TKey> keyResolver, Func<TConfig, TKey> keyConfigResolver)
    {
        _keyResolver = keyResolver;
        _keyConfigResolver = keyConfigResolver;
        InitCache();
    }

    private List<TWrapper> Items => _singleton.Data ??= [];

    [MemberNotNull(nameof(_cache))]
    public void InitCache() => _cache = Items.ToDictionary(_keyResolver);

    public override IEnumerable<TConfig> GetAll() => Items.AsEnumerable().Select(item => item.ToConfig());

    public override IEnumerable<TKey> GetKeys() => _cache.Keys;

    public override bool Contains(TKey referenceId) => _cache.ContainsKey(referenceId);

    public override bool TryGet(TKey key, out TConfig result)
    {
        result = _cache.GetValueOrDefault(key)?.ToConfig() ?? default;
        return Contains(key);
    }

    /// <summary>
    /// Adds a record. The cache refuses a key that exists before the asset changes, because an asset with the same key twice couldn't be
    /// opened again.
    /// </summary>
    public override void Add(TConfig data)
    {
        var item = (TWrapper)Registry.CreateWrapper(data);
        _cache.Add(_keyResolver(item), item);
        Items.Add(item);
        OnChanged();
    }

    public override void Set(TConfig data)
    {
        var key = _keyConfigResolver(data);
        if (!TryFind(key, out var index))
            throw new KeyNotFoundException($"Try to set using a non-existent key {key}");
        _cache[key] = Items[index] = (TWrapper)Registry.CreateWrapper(data);
        OnChanged();
    }

    public bool TryRemove(TKey key)
    {
        if (!TryFind(key, out var index))
            return false;
        _cache.Remove(key);
        Items.RemoveAt(index);
        OnChanged();
        return true;
    }

    public override void Remove(TKey referenceId)
    {
        if (!TryRemove(referenceId))
            throw new KeyNotFoundException($"Try to remove with a non-existent key {referenceId}");
    }

    public override void RemoveIfPresent(TKey referenceId) => TryRemove(referenceId);

    protected override string? NameOf(TKey key) => key.ToString();

    private bool TryFind(TKey key, out int index) => Items.TryFindIndex(item => _keyResolver(item).Equals(key), out index);

    private void OnChanged()
    {
        InvalidateCache();
        RuntimeEditorCode.SetAssetDirty(_singleton);
    }
}
