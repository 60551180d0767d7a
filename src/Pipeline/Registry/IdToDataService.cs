/*
 * Keeps a list of records and the maps that find them by id, name, group, GUID and config type.
 * OnAfterLoad drops dead records and indexes the rest, while AddData extends the list and the maps
 * together. The map of ids stores positions in the list, so records may only move when that map is
 * rebuilt. DeferAssignment accepts ids that aren't registered yet and keeps their setters until
 * AddData receives the id. Static members reach the single registry through Load.
 */
namespace Pallmere.Pipeline;

/// <summary>
/// The registry of ids. Only its list of records is stored; the maps are caches, from which destroyed assets are removed when they are
/// looked up.
/// </summary>
public sealed partial class IdToDataService : ConfiguredAsset, IIdToDataService, ISerializationCallbacks
{
    public const string AssetPath = "Assets/Content/Data/Generated/GENERATED_IdToData.asset";

    /// <summary>
    /// AddData returns early for instances of these types and of types derived from them, so they
    /// get no record.
    /// </summary>
    public static readonly IReadOnlyList<Type> IgnoredAssetTypes = [typeof(DavoStageData)];

    private static IdToDataService? _instance;

    private readonly List<IdToData> _dataList = [];
    /// <summary>
    /// Leads from an id to the position of its record in _dataList.
    /// </summary>
    private readonly Dictionary<int, int> _dataIndexMap = [];
    private readonly HashSet<IIdProvider> _idProviders = [];
    private readonly Dictionary<Group, HashSet<ZoneKeyData>> _groupMap = [];
    private readonly Dictionary<string, int> _zoneKeyNameMap = [];
    private readonly Dictionary<string, ZoneKeyData> _zoneKeyAssetMap = [];
    /// <summary>
    /// Setters that wait for an id, in the order in which they were deferred.
    /// </summary>
    private readonly Dictionary<int, List<Action<ConfiguredAsset?>>> _pendingActions = [];

    public static IIdToDataService Instance =>
        Load() ?? throw new InvalidOperationException($"The asset at \"{AssetPath}\" is not the id registry.");

    public int UniversalIdCount => _dataList.Count;

    public IReadOnlyList<IdToData> DataList => _dataList;

    public IReadOnlyCollection<int> PendingKeys => _pendingActions.Keys;

    /// <summary>
    /// Empties the list before OnAfterLoad, so nothing is indexed again. The maps cleared here are
    /// those that OnAfterLoad leaves alone. Setters that still wait are dropped too.
    /// </summary>
    public static void Clear()
    {
        if (Load() is not { } registry)
        {
            Log.Error("Could not rebuild index. IdToDataService not found.");
            return;
        }

        registry._dataList.Clear();
        registry._zoneKeyNameMap.Clear();
        registry._zoneKeyAssetMap.Clear();
        registry._scriptConfigMap?.Clear();
        registry.OnAfterLoad();
    }

    public static void SetDirty()
    {
        if (Load() is { } registry)
            RuntimeEditorCode.SetAssetDirty(registry);
        else
            Log.Error("Could not set dirty. IdToDataService not found.");
    }

    public void OnBeforeSave() { }

    public void OnAfterLoad()
    {
        _configTypeNameCache.Clear();
        _dataIndexMap.Clear();
        _idProviders.Clear();
        _authoredConfigMap.Clear();
        _pendingActions.Clear();
        _groupMap.Clear();
        // Must come before the loop, because it shifts positions: if the second of three records
        // is dead, the third moves from position 2 to 1, and the map has to store 1. The loop also
        // relies on each remaining record having its data.
        _dataList.RemoveAll(record => !record.Data.IsAlive());

        // The list is read backwards, so that the earlier one of two keys with the same name wins.
        for (var position = _dataList.Count - 1; position >= 0; position--)
        {
            var record = _dataList[position];
            _dataIndexMap[record.Id] = position;
            _idProviders.Add((IIdProvider)record.Data!);
            foreach (var type in record.ConfigTypeNames.Select(ResolveType).OfType<Type>())
                _authoredConfigMap.AddTo(type, record.Data!);
            if (record.Data is ZoneKeyData keyData)
                IndexKey(keyData, record.Id, record.Name, record.GroupIds ?? []);
        }
    }

    public void AddData<T>(int key, T data, bool shouldDirtyCache) where T : ConfiguredAsset, IIdProvider
    {
        if (IgnoredAssetTypes.Any(type => type.IsInstanceOfType(data)))
            return;
        if (key == 0)
        {
            Log.Error($"Trying to add invalid key {key} for '{data.Name}' to {nameof(IdToDataService)}, "
                + "Probably the key was not set correctly, fix the id in the scriptable object (configs)");
        }

        // The count before the addition is the position that the new record takes, so the two
        // steps belong together. An id that is already known keeps its record and position.
        if (_dataIndexMap.TryAdd(key, _dataList.Count))
            _dataList.Add(new IdToData { Id = key, Data = data, Name = data.Name });
        var record = _dataList[_dataIndexMap[key]];
        _idProviders.Add(data);
        if (data is ZoneKeyData keyData)
        {
            IndexKey(keyData, key, keyData.Name, keyData.Groups);
            AddScriptConfigs(ScriptConfigMap, keyData);
            record.GroupIds = keyData.Groups;
        }

        AddAuthoredConfigs(record, data);
        // The setters leave the map before they run, so each is called once. The id is already
        // indexed by now, so a setter that defers the same id again is served at once.
        if (_pendingActions.Remove(key, out var setters))
            setters.ForEach(setter => setter(data));
        if (shouldDirtyCache)
            RuntimeEditorCode.SetAssetDirty(this);
    }

    /// <summary>Removes an id. Its empty record stays until the next load, so that the positions of other records don't change.</summary>
    public void Remove(int key)
    {
        if (_dataIndexMap.Remove(key, out var position))
        {
            // Without data, the record is among those that OnAfterLoad drops.
            _dataList[position].Data = null;
            _zoneKeyNameMap.Remove(_dataList[position].Name);
        }

        RuntimeEditorCode.SetAssetDirty(this);
    }

    /// <summary>
    /// Copies the asset's current name to its record. Only zone keys are found by name, so only
    /// they also move in the name map, for example from "Oak" to "Elm" with the same id.
    /// </summary>
    public void UpdateAssetName(int id)
    {
        if (!_dataIndexMap.TryGetValue(id, out var position))
        {
            Log.Error($"Could not find id {id} in cache. Please rebuild the cache.");
            return;
        }

        var record = _dataList[position];
        var oldName = record.Name;
        record.Name = record.Data!.Name;
        if (record.Data is ZoneKeyData && record.Name != oldName)
        {
            _zoneKeyNameMap.Remove(oldName);
            _zoneKeyNameMap[record.Name] = id;
        }
    }

    /// <summary>
    /// Calls the setter at once with null for id 0, or with the asset of a registered id. Otherwise
    /// the setter waits: two calls for an unknown id 7 make one list of two setters, and AddData
    /// runs both when 7 arrives.
    /// </summary>
    public void DeferAssignment(int key, Action<ConfiguredAsset?> setter)
    {
        if (key == 0)
            setter(null);
        else if (TryGetData(key, out var asset))
            setter(asset);
        else if (!_pendingActions.TryAdd(key, [setter]))
            _pendingActions[key].Add(setter);
    }

    /// <summary>
    /// Reuses the instance while it is alive, then tries the disk. A new registry is created only
    /// if there is no file, so a file that can't be loaded gives null and isn't overwritten.
    /// </summary>
    private static IdToDataService? Load()
    {
        if (_instance.IsAlive() || (_instance = RuntimeEditorCode.LoadAssetAtPath<IdToDataService>(AssetPath)) is not null)
            return _instance;
        if (RuntimeEditorCode.FileExists(AssetPath))
        {
            Log.Error("Failed to load IdToData Cache although it was on disk. Please share this in #pallmere-dev!");
            return null;
        }

        RuntimeEditorCode.CreateAsset(_instance = new IdToDataService(), AssetPath);
        Log.Info("Created IdToDataService cache because there was none on disk.");
        return _instance;
    }

    /// <summary>
    /// Adding a key to a group twice has no effect, as groups are sets. Assets without a GUID are
    /// skipped, and a GUID or name that occurs twice leads to the key indexed last.
    /// </summary>
    private void IndexKey(ZoneKeyData keyData, int id, string name, List<Group> groups)
    {
        foreach (var group in groups)
            _groupMap.AddTo(group, keyData);
        foreach (var guid in keyData.Assets.Select(asset => asset.AssetReference?.GUID).OfType<string>())
            _zoneKeyAssetMap[guid] = keyData;
        _zoneKeyNameMap[name] = id;
    }
}
