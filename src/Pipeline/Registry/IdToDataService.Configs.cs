/*
 * Keeps two maps from a config type to the assets that have it: one follows from the archetypes of
 * keys and is built on first use, the other is filled by AddAuthoredConfigs from the wrappers on
 * an asset. GetDataForType joins both, and GetZoneKeyConfigs and GetEntityConfigs then read the
 * configs from the assets themselves. An asset can lose a config after it was added to the
 * authored map, so these two methods remove such entries as they come across them.
 */
namespace Pallmere.Pipeline;

/// <summary>Finds the assets with a kind of record, which they have either by their class or because it was added.</summary>
public sealed partial class IdToDataService
{
    /// <summary>
    /// ResolveType searches these in order. Config types from another assembly can't be resolved
    /// until it is added here.
    /// </summary>
    private readonly Assembly[] _assemblies = [typeof(IZoneKeyConfig).Assembly, typeof(PrefabPlaceholderConfig).Assembly];
    private readonly Dictionary<Type, HashSet<ConfiguredAsset>> _authoredConfigMap = [];
    private readonly Dictionary<string, Type> _configTypeNameCache = [];
    private Dictionary<Type, HashSet<ConfiguredAsset>>? _scriptConfigMap;

    /// <summary>
    /// Built from the records that exist at the first access. A key registered later is missing
    /// until AddScriptConfigs is called for it.
    /// </summary>
    public Dictionary<Type, HashSet<ConfiguredAsset>> ScriptConfigMap => _scriptConfigMap ??= CreateScriptConfigMap();

    public List<ConfiguredAsset> GetDataForType<TConfig>() => GetDataForType(typeof(TConfig));

    /// <summary>
    /// Makes a new list, so that the methods below can remove assets from the map while they loop.
    /// Types must match exactly, and an asset in both maps is listed twice.
    /// </summary>
    public List<ConfiguredAsset> GetDataForType(Type type) =>
        [.. ScriptConfigMap.GetValueOrDefault(type) ?? [], .. _authoredConfigMap.GetValueOrDefault(type) ?? []];

    /// <summary>
    /// Counts configs, not assets, and reads them all to do so, which also removes outdated
    /// entries.
    /// </summary>
    public int CountZoneKeyConfigs<T>() where T : IZoneKeyConfig => GetZoneKeyConfigs<T>().Count();

    /// <summary>
    /// Runs only while the result is enumerated, so outdated entries stay in the map until a caller
    /// reaches them.
    /// </summary>
    public IEnumerable<TConfig> GetZoneKeyConfigs<TConfig>() where TConfig : IZoneKeyConfig
    {
        foreach (var asset in GetDataForType<TConfig>().OfType<ZoneKeyData>())
        {
            // The config was taken off the asset after it was registered, so the map entry is
            // outdated.
            if (!asset.HasConfig<TConfig>())
                _authoredConfigMap[typeof(TConfig)].Remove(asset);
            foreach (var config in asset.GetConfigs<TConfig>())
                yield return config;
        }
    }

    public IEnumerable<TConfig> GetEntityConfigs<TConfig>() where TConfig : IEntityConfig
    {
        foreach (var asset in GetDataForType<TConfig>().OfType<BaseEntityConfigData>())
        {
            if (asset.TryGetConfig<TConfig>(out var config))
                yield return config;
            else
                _authoredConfigMap[typeof(TConfig)].Remove(asset);
        }
    }

    private static void AddScriptConfigs(Dictionary<Type, HashSet<ConfiguredAsset>> map, ZoneKeyData keyData)
    {
        foreach (var type in ArchetypeInfo.Map[keyData.Archetype].ConfigTypes)
            map.AddTo(type, keyData);
    }

    private static List<Type> GetConfigTypes(ConfiguredAsset asset)
    {
        switch (asset)
        {
            // Only the optional configs count here, because those of the archetype are in the
            // script map.
            case ZoneKeyData keyData:
                return TypesOf(keyData.OptionalConfigs, "Optional Config");
            case IEntityConfigData entity:
                return TypesOf(entity.Configs, "Config");
            case BaseQuestData quest:
                // A quest with two goals of the same kind gives that type twice. The map's set
                // still holds the quest once, but ConfigTypeNames lists the name twice.
                return
                [
                    .. TypesOf(quest.QuestsToBeCompleted, "Quests to be completed"),
                    .. TypesOf(quest.Conditions.Conditions, "Quest Condition"),
                ];
            // Such an asset is itself the wrapper of its one config.
            case IStandaloneWrapper:
                return [GetConfigType(asset)];
            default:
                Log.Error("Not handled IIdProvider type: " + asset.GetType().FullName);
                return [];
        }

        List<Type> TypesOf(IEnumerable<object?>? wrappers, string inputName)
        {
            if (wrappers?.Contains(null) ?? false)
                Log.Error($"Detected {inputName} that is not set (null) on {asset.Name} - please remove/fix the entry from the list");
            // Empty entries, reported above, are dropped because GetConfigType can't handle null.
            // A list that is null gives no types.
            return [.. wrappers?.OfType<object>().Select(GetConfigType) ?? []];
        }
    }

    /// <summary>
    /// Throws for a wrapper class that TypeConversions doesn't know, so a new wrapper has to be
    /// mapped there before an asset can use it.
    /// </summary>
    private static Type GetConfigType(object wrapper) => TypeConversions.WrapperToConfig.GetValueOrDefault(wrapper.GetType())
        ?? throw new InvalidOperationException("Could not get config type from wrapper: " + wrapper.GetType().FullName);

    private Dictionary<Type, HashSet<ConfiguredAsset>> CreateScriptConfigMap()
    {
        var map = new Dictionary<Type, HashSet<ConfiguredAsset>>();
        foreach (var keyData in _dataList.Select(record => record.Data).OfType<ZoneKeyData>())
            AddScriptConfigs(map, keyData);
        return map;
    }

    private void AddAuthoredConfigs(IdToData record, ConfiguredAsset asset)
    {
        // All types are found before anything changes, so an exception here leaves the map and the
        // record as they were.
        var types = GetConfigTypes(asset);
        foreach (var type in types)
            _authoredConfigMap.AddTo(type, asset);
        if (types.Count > 0)
            record.ConfigTypeNames = types.Select(type => type.FullName!);
    }

    private Type? ResolveType(string name)
    {
        if (_configTypeNameCache.TryGetValue(name, out var type))
            return type;
        // The name must include the namespace, as FullName does. If several assemblies have the
        // type, the first one wins.
        type = Array.Find(_assemblies, assembly => assembly.GetType(name) is not null)?.GetType(name);
        // Failures aren't cached, so a later call with the same name searches and logs again.
        if (type is null)
            Log.Error($"Could not find type for name: {name}. Maybe you have to add its assembly in this class.");
        else
            _configTypeNameCache.Add(name, type);
        return type;
    }
}
