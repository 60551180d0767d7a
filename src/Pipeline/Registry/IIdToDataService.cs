namespace Pallmere.Pipeline;

/// <summary>Finds the authoring asset of an id. Its sequences read the live maps: don't register anything while walking one.</summary>
public interface IIdToDataService : IZoneTypeForWorldObject
{
    int ZoneKeyCount { get; }

    /// <summary>The ids that somebody waits for and nobody has registered.</summary>
    IReadOnlyCollection<int> PendingKeys { get; }

    /// <summary>Calls the setter with the key's asset now, or when it is registered; for key 0 at once with null.</summary>
    void DeferAssignment(int key, Action<ConfiguredAsset?> setter);

    void AddData<T>(int key, T data, bool shouldDirtyCache) where T : ConfiguredAsset, IIdProvider;
    void Remove(int key);
    bool TryGetData(int key, out ConfiguredAsset? asset);
    bool ContainsKey(int key);
    IEnumerable<TConfig> GetZoneKeyConfigs<TConfig>() where TConfig : IZoneKeyConfig;
    IEnumerable<ZoneKeyData> GetZoneKeyData(Group group);
    IEnumerable<TConfig> GetEntityConfigs<TConfig>() where TConfig : IEntityConfig;
    int CountZoneKeyConfigs<T>() where T : IZoneKeyConfig;
    IEnumerable<int> GetKeys();
    ZoneKeyData? GetZoneKeyForAsset(string guid);
    IEnumerable<T> GetDataConfiguredAssets<T>() where T : ConfiguredAsset;
    List<ConfiguredAsset> GetDataForType<TConfig>();
    List<ConfiguredAsset> GetDataForType(Type type);
    bool TryGetZoneKeyData(string keyName, [NotNullWhen(true)] out ZoneKeyData? data);
    IEnumerable<ZoneKeyData> GetAllZoneKeyData();
    void UpdateAssetName(int id);
    IEnumerable<IIdProvider> GetProviders();
}
