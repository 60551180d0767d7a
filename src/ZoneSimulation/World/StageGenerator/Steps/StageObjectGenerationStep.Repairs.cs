/*
 * Gives groups that ended up without an object a last chance after normal placement. Areas go
 * first: each tries to take an object and otherwise joins a neighbouring fence. Fences follow, and
 * these are only merged, never filled. A merge rewrites the unveil grid and ResultUnveilGroupCells
 * together but leaves ResultUnveilNeighbours stale, so the caller has to rebuild the neighbours
 * afterwards. Groups that can't be repaired are counted and logged, and generation goes on.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public partial class StageObjectGenerationStep
{
    private void RepairEmptyAreas(
        List<int> unveilGroups, ZoneRiftStageWorldObjectGenerationConfig settings, StageWorldObjectGeneration placement,
        ProceduralStageRandom random, int mapWidth, UnveilGroupsGenerationStep unveilGroupsGenerationStep)
    {
        var invalid = unveilGroups.FindAll(group => !placement.SpecialUnveilGroups.Contains(group));
        var remaining = 0;
        foreach (var group in invalid)
        {
            // The attempts run from left to right and stop at the first success: area options in
            // an own group, fence options inside the area's group, one random treasure, then a
            // merge into a fence. The random number is only drawn when all options before it have
            // failed.
            if (!FixInvalidEmptyUnveilGroup(group, settings, placement, random, mapWidth, unveilGroupsGenerationStep))
                remaining++;
        }

        if (remaining > 0)
            PallmereCoreLogger.Log($">>> Found {remaining} invalid unveilGroups!!!");
    }

    private void RepairEmptyFences(
        List<int> unveilGroups, List<int> fenceUnveilGroups, StageWorldObjectGeneration placement, int mapWidth,
        UnveilGroupsGenerationStep unveilGroupsGenerationStep)
    {
        // Areas and fences are both accepted as targets. The fence itself is in this set too,
        // which is why the search for a neighbour has to exclude its own id.
        HashSet<int> valid = [.. unveilGroups, .. fenceUnveilGroups];
        var invalid = fenceUnveilGroups.FindAll(group => !placement.SpecialUnveilGroups.Contains(group));
        var remaining = 0;
        foreach (var fence in invalid)
        {
            // Regions that can't be walked on are the second choice, used only when no area or
            // other fence touches this one.
            if (!TryCombineWithNeighbourGroup(fence, valid, mapWidth, unveilGroupsGenerationStep)
                && !TryCombineWithNeighbourGroup(fence, ResultEmptyGroups, mapWidth, unveilGroupsGenerationStep))
            {
                remaining++;
            }
        }

        if (remaining > 0)
            PallmereCoreLogger.Log($">>> Found {remaining} invalid fences!!!");
    }

    /// <summary>Places any object that fits into an empty area, or adds the area to a fence.</summary>
    private bool FixInvalidEmptyUnveilGroup(
        int invalidGroup, ZoneRiftStageWorldObjectGenerationConfig settings, StageWorldObjectGeneration placement,
        ProceduralStageRandom random, int mapWidth, UnveilGroupsGenerationStep unveilGroupsGenerationStep) =>
        settings.AreaOptions.Exists(option => placement.TryPlaceInOwnGroup(option.WorldObject, invalidGroup))
        || settings.FenceOptions.Exists(option => placement.TryPlaceOnFence(option.WorldObject, invalidGroup))
        || placement.TryPlaceOnFence(settings.TreasureOptions[random.Range(settings.TreasureOptions.Count)].WorldObject, invalidGroup)
        || TryCombineWithNeighbourGroup(
            invalidGroup, unveilGroupsGenerationStep.ResultFenceUnveilIds, mapWidth, unveilGroupsGenerationStep);

    /// <summary>Adds a group to its first valid neighbour. The end of a row and the start of the next one count as neighbours.</summary>
    private bool TryCombineWithNeighbourGroup(
        int invalidGroup, HashSet<int> validNeighbours, int mapWidth, UnveilGroupsGenerationStep unveilGroupsGenerationStep)
    {
        var grid = unveilGroupsGenerationStep.ResultUnveilGrid;
        var cells = ResultUnveilGroupCells[invalidGroup];
        // The order sets the priority for each cell: with a map width of 10, cell 25 looks at 35,
        // 26, 15 and then 24.
        int[] around = [mapWidth, 1, -mapWidth, -1];

        // All cells are read before the first neighbour is used, because a cell outside the grid makes the attempt fail.
        List<int> neighbours = [.. cells.SelectMany(cell => around, (cell, offset) => grid[cell + offset])];
        var target = neighbours.Find(group => group != invalidGroup && validNeighbours.Contains(group));
        // Find returns 0 when nothing matches, so 0 can't be used as the id of a real target.
        if (target == 0)
            return false;

        foreach (var cell in cells)
            grid[cell] = target;

        // The target needs its own entry here. It takes over the cells before the old entry goes,
        // so that the lists keep matching the grid.
        ResultUnveilGroupCells[target].AddRange(cells);
        ResultUnveilGroupCells.Remove(invalidGroup);
        return true;
    }
}
