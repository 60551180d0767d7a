/*
 * Holds a stage's cells, objects, groups, characters and markers, and keeps lookups by id beside
 * them. The lists are the source, and UpdateCache derives the lookups from them after loading.
 * AddWorldObject, SetWorldObject and ClearWorldObjects change the object list and its map
 * together, so later lookups agree with the list. WorldObjects shows the same wrappers as
 * simulation records and writes through to both. Before saving, Cleanup drops entries that no
 * longer fit the stage.
 */
namespace Pallmere.Pipeline;

/// <summary>Everything that is placed on one stage. Call <see cref="UpdateCache"/> after changing its lists directly.</summary>
public sealed partial class DavoStageData(StageMetaData stageMeta) : ConfiguredAsset, ISerializationCallbacks, IStageId, IAliasIdProvider
{
    public const string DavoStageSuffix = "_davo";

    /// <summary>The unveil group of each cell, row by row.</summary>
    public UnveilGroupId[] UnveilGroups = [];

    /// <summary>
    /// Entries here, in AnimalSpawnPoints and in NpcConfigs name a placed object by its id. Cleanup
    /// removes those whose object is gone or has another type.
    /// </summary>
    public List<ZoneFeedingSlotConfig> FeedingSlots = [];
    public List<ZoneAnimalSpawnPointConfig> AnimalSpawnPoints = [];
    /// <summary>
    /// A character that is marked as parked is exported outside the map, but its object keeps its
    /// position on the stage.
    /// </summary>
    public List<NpcConfig> NpcConfigs = [];
    public List<UnveilGroupId> KeepRawFogGroups = [];
    public List<UnveilGroupId> BlockingGroups = [];
    public List<UnveilGroupId> InitiallyUnveiledGroups = [];
    public List<UnveilGroupId> IgnoredByGuidanceGroups = [];
    public List<UnveilGroupId> BlockBuildingGroups = [];
    public List<UnveilGroupId> QuestUnveiledGroups = [];
    public MarkerDataContainer Markers = new();
    public StageMetaData StageMeta = stageMeta;
    public List<WorldObjectConfigs> WorldObjConfigs = [];

    /// <summary>The result of <see cref="ComputeUnveilGroupConfigs()"/>.</summary>
    public List<ZoneStageUnveilGroupConfigWrapper> UnveilGroupConfigs = [];

    /// <summary>
    /// The order of this list is the order of the exported objects, and its indices are those of
    /// WorldObjects.
    /// </summary>
    private readonly List<ZoneWorldObjectConfigWrapper> _worldObjWrappers = [];
    private readonly List<IdAndName> _aliases = [];
    /// <summary>
    /// Points to the same wrapper instances as the list, so a change to a wrapper's type or
    /// position is seen through both. A change of its id needs a new key here.
    /// </summary>
    private Dictionary<EntityId, ZoneWorldObjectConfigWrapper> _objMap = [];
    /// <summary>
    /// The distinct group ids found in the cells, for checks that needn't scan the whole grid.
    /// </summary>
    private HashSet<int> _unveilGroups = [];
    private Dictionary<int, string> _aliasMap = [];
    private HashSet<int> _markerIds = [];

    public EntityId StageId => StageMeta.StageId;

    public List<ZoneWorldObjectConfigWrapper> WorldObjectWrappers => _worldObjWrappers;

    /// <summary>
    /// The view is created at first use and then reused. It stores no objects, so it stays valid
    /// when the wrappers change.
    /// </summary>
    public IWritableList<ZoneWorldObjectConfig> WorldObjects => field ??= new WorldObjectList(this);

    /// <summary>The six lists of groups, each with its flag.</summary>
    public IEnumerable<(ZoneStageUnveilGroupFlags Flag, List<UnveilGroupId> Groups)> FlaggedGroups =>
    [
        (ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain, KeepRawFogGroups),
        (ZoneStageUnveilGroupFlags.ContainsBlocker, BlockingGroups),
        (ZoneStageUnveilGroupFlags.InitiallyUnveiled, InitiallyUnveiledGroups),
        (ZoneStageUnveilGroupFlags.IgnoredByGuidance, IgnoredByGuidanceGroups),
        (ZoneStageUnveilGroupFlags.BlockBuilding, BlockBuildingGroups),
        (ZoneStageUnveilGroupFlags.QuestUnveiled, QuestUnveiledGroups),
    ];

    public EntityId GetStageId() => StageId;

    /// <summary>
    /// The stage's name is the asset's name without the suffix: "Forest_davo" gives "Forest".
    /// </summary>
    public string GetStageName() => Name.Replace(DavoStageSuffix, "");

    public void OnBeforeSave() => this.Cleanup();

    /// <summary>
    /// The lookups are derived from the lists, so they can be built only once those are loaded.
    /// </summary>
    public void OnAfterLoad() => UpdateCache();

    public void UpdateCache()
    {
        // Throws if two objects share an id, and the alias map below does the same for two aliases
        // of one id. Groups and markers are put into sets, where a repeated id does no harm.
        _objMap = _worldObjWrappers.ToDictionary(wrapper => wrapper.EntityId);
        _unveilGroups = [.. UnveilGroups.SelectWithNullCheck(group => group.Key)];
        _markerIds = [.. Markers.Markers.Select(marker => marker.EntityId.Key)];
        _aliasMap = _aliases.ToDictionary(alias => alias.Id, alias => alias.Name);
    }

    public void ClearWorldObjects()
    {
        _worldObjWrappers.Clear();
        _objMap.Clear();
    }

    public void AddWorldObject(ZoneWorldObjectConfigWrapper wrapper)
    {
        // The map comes first because it throws on a duplicate id, which leaves the list
        // unchanged.
        _objMap.Add(wrapper.EntityId, wrapper);
        _worldObjWrappers.Add(wrapper);
    }

    /// <summary>Replaces the object with this id. Returns false if there is none.</summary>
    public bool SetWorldObject(ZoneWorldObjectConfigWrapper wrapper)
    {
        // The index is needed to put the new wrapper in the old one's place, so the order of the
        // objects stays the same.
        if (!_worldObjWrappers.TryFindIndex(old => old.EntityId == wrapper.EntityId, out var index))
            return false;
        _objMap[wrapper.EntityId] = _worldObjWrappers[index] = wrapper;
        return true;
    }

    /// <summary>
    /// Returns Key.None both for an unknown id and for an object whose type is None.
    /// </summary>
    public Key GetZoneType(EntityId entityId) => _objMap.GetValueOrDefault(entityId)?.GetZoneType() ?? Key.None;

    /// <summary>
    /// Unlike GetZoneType, this throws if no object has the id.
    /// </summary>
    public void SetZoneType(EntityId entityId, Key key) => _objMap[entityId].ZoneType = IdToDataService.Instance.GetZoneKey(key);

    /// <summary>
    /// Returns the group of a cell. Only the index in the flat array is checked, so an x beyond the width reads the next row.
    /// </summary>
    public UnveilGroupId GetUnveilGroupId((int X, int Y) cell, StageMetaData stageMeta, bool logWarning)
    {
        // On a stage 10 cells wide, (3, 2) gives index 23. Cell (12, 1) gives 22, which is also
        // the index of (2, 2).
        var index = stageMeta.GetCellIndex(cell.X, cell.Y);
        if (index >= 0 && index < UnveilGroups.Length)
            return UnveilGroups[index];
        var (width, height) = stageMeta.Size;
        if (logWarning)
            Log.Warning($"Cell [x:{cell.X},y:{cell.Y}] is out of range for stage {stageMeta.Name} [width:{width},height:{height}]");
        return UnveilGroupId.Invalid;
    }

    /// <summary>Uses the other stage's cells, animal places, characters, lists of groups and markers, but not its objects.</summary>
    public void Clone(DavoStageData other)
    {
        // The references are assigned, not copies. Both stages then share the array, the lists and
        // the marker container, so an edit to one of them shows in both.
        UnveilGroups = other.UnveilGroups;
        Markers = other.Markers;
        NpcConfigs = other.NpcConfigs;
        FeedingSlots = other.FeedingSlots;
        AnimalSpawnPoints = other.AnimalSpawnPoints;
        KeepRawFogGroups = other.KeepRawFogGroups;
        BlockingGroups = other.BlockingGroups;
        InitiallyUnveiledGroups = other.InitiallyUnveiledGroups;
        IgnoredByGuidanceGroups = other.IgnoredByGuidanceGroups;
        BlockBuildingGroups = other.BlockBuildingGroups;
        QuestUnveiledGroups = other.QuestUnveiledGroups;
    }

    public void PrintNullZoneTypeEntities() => Log.Info(
        "Entities: " + string.Concat(
            _worldObjWrappers.FindAll(wrapper => wrapper.ZoneType is null).Select(wrapper => $"{wrapper.EntityId}, ")));

    public void RemoveNullZoneTypeEntities() =>
        Log.Info($"Remove {_worldObjWrappers.RemoveAll(wrapper => wrapper.ZoneType is null)} entities");

    /// <summary>The objects as records. An object that is rewritten keeps its type.</summary>
    private sealed class WorldObjectList(DavoStageData stage) : WritableListBase<ZoneWorldObjectConfig>
    {
        public override int Count => stage._worldObjWrappers.Count;

        public override ZoneWorldObjectConfig this[int index]
        {
            // The record is made from the wrapper and the stage's id. It has no reference to the
            // type's asset, which only the wrapper holds.
            get => index >= 0 && index < Count
                ? stage._worldObjWrappers[index].ToConfig(stage.StageId)
                : throw new IndexOutOfRangeException($"Index ({index}) is of range [0, {Count})");
            // A plain assignment would bring a record without the type's asset. Rewrite takes that
            // asset from the old wrapper instead.
            set => throw new NotSupportedException("Using this will lose ZoneType info!");
        }

        /// <summary>
        /// Goes through AddWorldObject, so the map is updated too and a duplicate id throws.
        /// </summary>
        public override void Append(ZoneWorldObjectConfig newValue, Key zoneType) =>
            stage.AddWorldObject(new ZoneWorldObjectConfigWrapper(newValue, IdToDataService.Instance.GetZoneKey(zoneType)));

        protected override void Rewrite(int index, ZoneWorldObjectConfig value)
        {
            var old = stage._worldObjWrappers[index];
            // The old id is removed first. The new value usually has the same id, for which Add
            // would otherwise throw, and a changed id leaves no old key behind.
            stage._objMap.Remove(old.EntityId);
            stage._objMap.Add(value.EntityId, stage._worldObjWrappers[index] = new ZoneWorldObjectConfigWrapper(value, old.ZoneType));
        }

        protected override void RemoveAt(int index)
        {
            // The id is read from the list, so the map entry must be removed before the wrapper.
            stage._objMap.Remove(stage._worldObjWrappers[index].EntityId);
            stage._worldObjWrappers.RemoveAt(index);
        }
    }
}
