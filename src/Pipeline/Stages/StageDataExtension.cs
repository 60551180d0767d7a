/*
 * Brings a stage's data back in line with its grid before it is saved, and looks up object types
 * by id. Cleanup works from the objects outwards, because the other lists refer to objects and
 * cells.
 */
namespace Pallmere.Pipeline;

public static class StageDataExtension
{
    /// <summary>
    /// Removes entries that are off the grid or name something that doesn't exist, and updates each object's group to that of its cell.
    /// </summary>
    public static void Cleanup(this DavoStageData stageData)
    {
        var meta = stageData.StageMeta;
        var objects = stageData.WorldObjectWrappers;
        // This comes first, so that the steps below get only positions on the grid and the id
        // lookups no longer find removed objects.
        stageData.WorldObjects.IterateRemove(placed => placed.EntityId.IsInvalid || !meta.IsValidCellPosition(placed.X, placed.Y));
        stageData.WorldObjects.IterateWrite(placed =>
        {
            // If the grid of groups is shorter than the stage's size demands, an object beyond its
            // end keeps its group.
            var cell = meta.GetCellIndex(placed.X, placed.Y);
            return cell < stageData.UnveilGroups.Length ? placed with { UnveilAreaId = stageData.UnveilGroups[cell] } : placed;
        });

        // A flag for a group without cells has no effect, so the group is dropped from each list.
        var used = stageData.UnveilGroups.ToHashSet();
        foreach (var (_, groups) in stageData.FlaggedGroups)
            groups.RemoveAll(group => !used.Contains(group));

        stageData.FeedingSlots.RemoveAll(slot => objects.GetArchetypeAt(slot.EntityId) != ZoneArchetype.FeedingSlot);
        stageData.AnimalSpawnPoints.RemoveAll(point => objects.GetArchetypeAt(point.SpawnPointId) != ZoneArchetype.SpawnPoint);
        stageData.NpcConfigs.RemoveAll(npc => !ZoneKeyLookUp.IsInGroup(objects.GetZoneTypeAt(npc.EntityId), Group.NPC));
        stageData.Markers.Markers.RemoveAll(marker => !meta.IsValidCellPosition(marker.X, marker.Y));
    }

    /// <summary>
    /// Searches the list itself and not the stage's cached map. A missing object or type gives
    /// Key.None.
    /// </summary>
    public static Key GetZoneTypeAt(this List<ZoneWorldObjectConfigWrapper> wrappers, EntityId id) =>
        wrappers.Find(wrapper => wrapper.EntityId == id)?.GetZoneType() ?? Key.None;

    public static ZoneArchetype GetArchetypeAt(this List<ZoneWorldObjectConfigWrapper> wrappers, EntityId id) =>
        ZoneKeyLookUp.GetArchetype(wrappers.GetZoneTypeAt(id));
}
