namespace Pallmere.Pipeline;

/// <summary>Finds the authoring asset of an id. Nothing may be registered while one of its sequences is being enumerated.</summary>
public interface IIdToDataService : IZoneTypeForWorldObject
{
    int ZoneKeyCount { get; }

    /// <summary>The ids for which callers are waiting and which aren't registered yet.</summary>
    IReadOnlyCollection<int> PendingKeys { get; }

    /// <summary>
    /// Calls the setter with the key's asset, either at once or when it is registered. For key 0, the setter gets null at once.
    /// </summary>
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
