/*
 * Derives the unveil group records of a stage from its grid and objects. FindObjectsOfStage
 * collects cells and neighbours in one pass, CheckForInvalidObjects stops the export if an object
 * doesn't fit its group, and GetBlockingUnveilGroups finds the groups that stop the fog.
 * CreateUnveilGroupConfigs joins these results with the flags set on the stage. Cells are handled
 * as flat indices, so the stage's size must match its array of groups.
 */
using Cells = System.Collections.Generic.Dictionary<Modules.ZoneSimulation.Ids.UnveilGroupId, System.Collections.Generic.HashSet<int>>;
using Neighbors = System.Collections.Generic.Dictionary<
    Modules.ZoneSimulation.Ids.UnveilGroupId, System.Collections.Generic.HashSet<Modules.ZoneSimulation.Ids.UnveilGroupId>>;

namespace Pallmere.Pipeline;

/// <summary>
/// Finds each unveil group's cells, neighbours and flags. Groups and neighbours are in the order in which they were found.
/// </summary>
public static class StageUnveilGroupConfigExtensions
{
    /// <summary>
    /// The checks run during this call, but the returned records are created only when they are
    /// enumerated. Don't change the stage in between.
    /// </summary>
    public static IEnumerable<ZoneStageUnveilGroupConfigWrapper> ExportStageObjectsAndGroups(
        this IIdToDataService registry, StageMetaData stageMeta, DavoStageData stageData)
    {
        var (neighbors, cells) = FindObjectsOfStage(stageMeta, stageData);
        registry.CheckForInvalidObjects(stageData, cells, stageMeta.StageId);
        // A lookup returns an empty sequence for a group without objects, so
        // GetBlockingUnveilGroups needs no check for missing keys.
        var objects = stageData.WorldObjectWrappers.ToLookup(wrapper => wrapper.UnveilAreaId);
        return CreateUnveilGroupConfigs(stageData, cells, neighbors, GetBlockingUnveilGroups(cells, objects, stageData.BlockingGroups));
    }

    public static (Neighbors Neighbors, Cells Cells) FindObjectsOfStage(StageMetaData stageMeta, DavoStageData stageData)
    {
        var neighbors = new Neighbors();
        var cells = new Cells();
        var (width, height) = stageMeta.Size;
        // Needs at least width * height entries in UnveilGroups and throws if there are fewer.
        // Extra entries are ignored.
        for (var index = 0; index < width * height; index++)
        {
            // The quotient is the row and the remainder the column: with a width of 3, index 5 is
            // x 2, y 1.
            var (y, x) = Math.DivRem(index, width);
            var group = stageData.UnveilGroups[index];
            if (group.IsInvalid)
                throw new InvalidOperationException($"Stage: {stageMeta.StageId}, Cell: ({x}, {y}) has an invalid unveil group.");
            cells.AddTo(group, index);
            // Looking right and down is enough, because Connect records both directions. Without
            // this limit, the last cell of a row would be joined to the first cell of the next
            // one. Cells that touch only at a corner aren't neighbours.
            if (x < width - 1)
                Connect(group, stageData.UnveilGroups[index + 1]);
            if (y < height - 1)
                Connect(group, stageData.UnveilGroups[index + width]);
        }

        return (neighbors, cells);

        void Connect(UnveilGroupId one, UnveilGroupId other)
        {
            // Cells inside one group would otherwise make it its own neighbour. A long border adds
            // the same pair many times, which the sets absorb.
            if (one == other)
                return;
            neighbors.AddTo(one, other);
            neighbors.AddTo(other, one);
        }
    }

    public static void CheckForInvalidObjects(this IIdToDataService registry, DavoStageData stageData, Cells cells, EntityId stageId)
    {
        foreach (var placed in stageData.WorldObjectWrappers)
        {
            // An object without a type has no footprint to check, so it causes only a warning.
            // Parked objects are skipped, as they stand on no cell.
            if (placed.GetZoneType() == Key.None)
                Log.Warning($"World Object {placed.EntityId} in stage {stageData.StageMeta.GetStageName()} has ZoneType None");
            else if (placed is not { X: ZoneWorldObjectConfigWrapper.Parked, Y: ZoneWorldObjectConfigWrapper.Parked })
                Check(placed, GameEnum.GetName(placed.GetZoneType()));
        }

        void Check(ZoneWorldObjectConfigWrapper placed, string type)
        {
            var covered = placed.GetCells(registry.GetFootprintConfig(placed.GetZoneType()));
            // The object's stored group must have cells. Cleanup renews that group from the cell
            // at the object's position, so it can be outdated between a change of the cells and
            // the next Cleanup.
            if (!cells.TryGetValue(placed.UnveilAreaId, out var area))
            {
                throw new InvalidOperationException(
                    $"Can't find unveil group {placed.UnveilAreaId} of Entity {placed.EntityId} "
                    + $"(ZoneType: {type}), X: {placed.X}, Y: {placed.Y})");
            }

            // The body throws, so the loop ends at the first cell outside the group. An object
            // that covers several cells must lie in one group with all of them.
            foreach (var (x, y) in covered.Where(cell => !area.Contains(stageData.StageMeta.GetCellIndex(cell.X, cell.Y))))
            {
                throw new InvalidOperationException(
                    $"Cannot export stage {stageId} because a {type}'s cell ({x}, {y} is positioned in the wrong unveil group.");
            }
        }
    }

    /// <summary>
    /// Returns the groups that the fog doesn't cross. An empty group of one cell is among them, because walls consist of such cells.
    /// </summary>
    public static HashSet<UnveilGroupId> GetBlockingUnveilGroups(
        Cells cells, ILookup<UnveilGroupId, ZoneWorldObjectConfigWrapper> objects, ICollection<UnveilGroupId> predefined) =>
    [
        .. cells.Keys.Where(group => predefined.Contains(group)
            || (cells[group].Count == 1 && !objects.Contains(group))
            || objects[group].Any(placed => ZoneKeyLookUp.HasArchetypeType(placed.GetZoneType(), ZoneArchetype.Blocker))),
    ];

    /// <summary>
    /// The flags start with ContainsBlocker if the group blocks the fog, and each list that names
    /// the group adds its own. A blocking group that is also in InitiallyUnveiledGroups gets both
    /// flags. A group that fills the whole stage has no entry among the neighbours and gets an
    /// empty list.
    /// </summary>
    public static IEnumerable<ZoneStageUnveilGroupConfigWrapper> CreateUnveilGroupConfigs(
        DavoStageData stageData, Cells cells, Neighbors neighbors, HashSet<UnveilGroupId> blocking) =>
        cells.Select(group => new ZoneStageUnveilGroupConfigWrapper
        {
            Id = group.Key,
            UnveilGroupNeighbors = [.. neighbors.GetValueOrDefault(group.Key) ?? []],
            Cells = [.. group.Value],
            Flags = stageData.FlaggedGroups.Where(list => list.Groups.Contains(group.Key)).Aggregate(
                blocking.Contains(group.Key) ? ZoneStageUnveilGroupFlags.ContainsBlocker : default, (flags, list) => flags | list.Flag),
        });

    /// <summary>
    /// Throws for a key without an asset, since an object of unknown size can't be checked.
    /// </summary>
    public static ZoneFootprintConfig GetFootprintConfig(this IIdToDataService registry, Key key) =>
        (registry.GetZoneKey(key) ?? throw new KeyNotFoundException($"There is no asset for the key {key}."))
            .GetConfig<ZoneFootprintConfig>();

    /// <summary>The cells that the object covers, row by row.</summary>
    public static IEnumerable<(int X, int Y)> GetCells(this ZoneWorldObjectConfigWrapper placed, ZoneFootprintConfig footprint)
    {
        // The size after rotation is needed here, as width and height may be swapped.
        var (width, height) = GridUtils.GetRotatedFootprint(footprint.GridSizeX, footprint.GridSizeY, placed.FootprintRotation);
        // The object's position is the covered cell with the lowest x and y. At (5, 7) with a size
        // of 2 by 3, cell 3 is (5 + 1, 7 + 1) = (6, 8).
        return Enumerable.Range(0, width * height).Select(cell => (placed.X + cell % width, placed.Y + cell / width));
    }
}
