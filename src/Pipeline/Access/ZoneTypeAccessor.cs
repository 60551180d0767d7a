/*
 * Reads and writes one kind of record on the assets of zone keys, with the registry as the source.
 * The write methods drop the cached list of the base class, so that a later read doesn't return
 * old records.
 */
namespace Pallmere.Pipeline;

public sealed class ZoneTypeAccessor<TConfig> : ConfigAccessor<TConfig, Key> where TConfig : struct, IZoneKeyConfig
{
    public override IEnumerable<TConfig> GetAll() => Registry.GetZoneKeyConfigs<TConfig>();

    public override IEnumerable<Key> GetKeys() => GetAll().Select(config => config.KeyId);

    public override bool Contains(Key referenceId) => Registry.GetZoneKey(referenceId)?.HasConfig<TConfig>() ?? false;

    public override bool TryGet(Key key, out TConfig result)
    {
        result = default;
        return Registry.GetZoneKey(key)?.TryGetConfig(out result) ?? false;
    }

    public override void Add(TConfig data)
    {
        InvalidateCache();
        // An unknown key is logged and nothing is stored, so the caller gets no exception.
        if (Registry.GetZoneKey(data.KeyId) is { } asset)
            asset.AddConfig(data);
        else
            Log.Error($"Could not get data for key: {data.KeyId} Type: {typeof(TConfig)}");
    }

    /// <summary>
    /// Takes the same path as Add and doesn't check that a record exists.
    /// </summary>
    public override void Set(TConfig data) => Add(data);

    /// <summary>
    /// Throws if the key's asset exists but has no such record, and ignores an unknown key.
    /// </summary>
    public override void Remove(Key referenceId)
    {
        InvalidateCache();
        if (Registry.GetZoneKey(referenceId) is { } asset && !asset.RemoveConfig<TConfig>())
        {
            throw new InvalidOperationException(
                $"Invalid config removal. ZoneType = {asset.Name}, Archetype = {asset.Archetype}, Config = {typeof(TConfig).Name}");
        }
    }

    public override void RemoveIfPresent(Key referenceId)
    {
        // Accepts an unknown key, an asset of another kind and a missing record, and keeps the
        // cached list unless something was removed.
        if (Registry.TryGetData((int)referenceId, out var asset) && asset is ZoneKeyData keyData && keyData.RemoveConfig<TConfig>())
            InvalidateCache();
    }

    protected override string NameOf(Key key) => GameEnum.GetName(key);
}
