/*
 * Answers which ids belong to the stage and what each one stands for, and renumbers or names them.
 * The queries use the lookups that UpdateCache builds, so they see direct changes to the lists
 * only after that call. Objects are tried first, then unveil groups, then markers. Aliases exist
 * twice, as a list of entries and as a map by id, and SetAlias and ReplaceObjectId change both.
 */
namespace Pallmere.Pipeline;

/// <summary>The ids of the stage's objects, unveil groups and markers.</summary>
public sealed partial class DavoStageData
{
    /// <summary>
    /// Group ids come from the cached set, so a group that covers many cells appears once.
    /// </summary>
    public IEnumerable<int> AllIds => _worldObjWrappers.AsEnumerable().Select(wrapper => wrapper.EntityId.Key)
        .Concat(_unveilGroups)
        .Concat(_markerIds);

    public IEnumerable<IdAndName> Aliases => _aliases;

    public bool IsMine(int id) => _objMap.ContainsKey(new EntityId(id)) || _unveilGroups.Contains(id) || _markerIds.Contains(id);

    /// <summary>
    /// Throws for an id that is neither an object, a group nor a marker, so check IsMine first if
    /// that is possible. Groups are returned without an alias.
    /// </summary>
    public IdData GetIdData(int id)
    {
        if (_objMap.TryGetValue(new EntityId(id), out var wrapper))
            return new IdData { Key = id, IdContext = IdContext.StageObject, ZoneType = wrapper.GetZoneType(), Alias = TryGetAlias(id) };
        if (_unveilGroups.Contains(id))
            return new IdData { Key = id, IdType = IdType.UnveilGroupId, IdContext = IdContext.UnveilGroup };
        return _markerIds.Contains(id)
            ? new IdData { Key = id, IdContext = IdContext.Marker, Alias = TryGetAlias(id) }
            : throw new KeyNotFoundException($"Id {id} is not part of stage {GameIdMeta.GetName(StageId, nameof(EntityId))}");
    }

    /// <summary>
    /// Gives the holder of an id another one. For a group this only changes the cells; the caller updates lists and objects that name it.
    /// </summary>
    public bool ReplaceId(int oldId, int newId)
    {
        var old = new EntityId(oldId);
        var renumbered = new EntityId(newId);
        if (_objMap.ContainsKey(old))
            return ReplaceObjectId(old, renumbered);
        if (_unveilGroups.Contains(oldId))
        {
            // This must be read before the replacement, after which no cell has the old id.
            var hasCells = UnveilGroups.Contains(new UnveilGroupId(oldId));
            UnveilGroups.AsSpan().Replace(new UnveilGroupId(oldId), new UnveilGroupId(newId));
            return hasCells;
        }

        // For an unknown id, Get returns a default marker, but Set finds no entry to overwrite and
        // changes nothing.
        Markers.Set(old, Markers.Get(old) with { EntityId = renumbered });
        return _markerIds.Contains(oldId);
    }

    /// <summary>
    /// Throws if the id has no alias, while TryGetAlias returns null.
    /// </summary>
    public string GetAlias(int id) => _aliasMap[id];

    public string? TryGetAlias(int id) => _aliasMap.GetValueOrDefault(id);

    public void SetAlias(int id, string alias)
    {
        if (TryGetAlias(id) == alias)
            return;
        // The old entry has to go before the new one is appended. Two entries with one id would
        // make ToDictionary in UpdateCache throw.
        if (_aliasMap.ContainsKey(id))
            _aliases.RemoveAll(entry => entry.Id == id);
        AddAlias(id, alias);
        _aliasMap[id] = alias;
    }

    /// <summary>Adds a name without updating the cache.</summary>
    public void AddAlias(int id, string alias) => _aliases.Add(new IdAndName { Id = id, Name = alias });

    private bool ReplaceObjectId(EntityId old, EntityId renumbered)
    {
        if (_worldObjWrappers.Find(wrapper => wrapper.EntityId == old) is not { } wrapper)
            return false;
        // Add throws if the new id is already taken by an object. Because it comes first, the old
        // entry, the wrapper and the alias are then still unchanged.
        _objMap.Add(renumbered, wrapper);
        _objMap.Remove(old);
        wrapper.EntityId = renumbered;
        if (_aliasMap.Remove(old.Key, out var alias))
        {
            // The entry in the list is renamed in place, so that the next UpdateCache builds the
            // same alias map.
            _aliases.First(entry => entry.Id == old.Key).Id = renumbered.Key;
            _aliasMap.Add(renumbered.Key, alias);
        }

        // The object's entity records are kept under its id as well and must follow it. Not each
        // object has such records.
        WorldObjConfigs.Find(configs => configs.Id == old.Key)?.SetId(renumbered.Key);
        return true;
    }
}
