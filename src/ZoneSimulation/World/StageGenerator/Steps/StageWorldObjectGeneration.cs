/*
 * Chooses objects by weight, finds room for them and records them in the shared list. The public
 * Place methods loop over groups and call TryPlaceInArea or TryPlaceOnFence, which both end in
 * TryPlaceStageObjectInUnveilGroup, where the position is searched and the free space is taken.
 * For areas, CreateUnveilGroupForFootprint then moves the covered cells into a new group. The
 * grid, the cell lists, the group counter and the free space map belong to the caller and are
 * changed in place. SpecialUnveilGroups tells later steps which groups are already served.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>
/// An object on a generated stage. Its cell is the corner with the lowest x and y, and odd rotations swap its width and height.
/// </summary>
public readonly record struct PlacedWorldObject(Key ZoneType, int Cell, int Rotation);

/// <summary>
/// Places objects on a stage. In an area, each object gets its own unveil group, so that it is unveiled separately; on a fence, it stays a
/// part of the fence.
/// </summary>
public class StageWorldObjectGeneration(
    ZoneRiftStageWorldObjectGenerationConfig settings,
    IZoneListReadAccess<ZoneFootprintConfig, Key> footprintResolver,
    ProceduralStageRandom random,
    int mapWidth,
    UnveilGroupsGenerationStep unveilGroupsGenerationStep,
    Dictionary<int, List<int>> unveilGroupCells,
    FreeSpaceValue[] freeSpaceMap,
    byte[] diagonalFreeSpace,
    List<PlacedWorldObject> placedWorldObjects)
{
    /// <summary>
    /// An area gets one object for each full 30 cells and at least one: 95 cells give 3, and 20
    /// cells give 1.
    /// </summary>
    private const int CellsPerAreaObject = 30;
    /// <summary>
    /// Each try picks a new option, so a smaller object can follow one that didn't fit.
    /// </summary>
    private const int TriesPerObject = 3;

    /// <summary>The groups that contain an object.</summary>
    public HashSet<int> SpecialUnveilGroups { get; } = [];

    /// <summary>
    /// Places each treasure pocket in the first free area that is large enough for its objects, beginning with a random one.
    /// </summary>
    public void PlaceTreasurePockets(int treasurePocketCount, List<int> unveilGroups)
    {
        // A weighted pick from an empty list has no result and would throw.
        if (settings.TreasurePocketOptions.Count == 0)
            return;

        for (var i = 0; i < treasurePocketCount; i++)
        {
            var pocket = PickFromWeightedTreasurePocketOptions(settings.TreasurePocketOptions, random);
            // Adds up the bare footprints, without the spacing around the objects. The factor 1.5
            // below leaves room for that: a size of 20 needs more than 30 cells, so 30 are too few
            // and 31 are enough.
            var size = pocket.Objects.Select(FootprintOf).Sum(footprint => footprint.GridSizeX * footprint.GridSizeY);
            var start = random.Range(unveilGroups.Count);

            for (var j = 0; j < unveilGroups.Count; j++)
            {
                var group = unveilGroups[(start + j) % unveilGroups.Count];
                if (SpecialUnveilGroups.Contains(group) || size * 1.5 >= unveilGroupCells[group].Count)
                    continue;

                // The results are ignored: objects that find no place are left out, and the pocket
                // still counts as placed. If no area is large enough, the whole pocket is dropped.
                foreach (var option in pocket.Objects)
                    TryPlaceInArea(option, group);

                break;
            }
        }
    }

    /// <summary>
    /// Areas that already contain an object aren't skipped, so one with a required object or a
    /// pocket gets its collectables as well.
    /// </summary>
    public void PlaceCollectablesAndTreasures(int treasureSpawnChance, List<int> unveilGroups)
    {
        foreach (var group in unveilGroups)
        {
            // Counted before the loop, because each placed object takes its cells out of the list.
            var objectCount = Math.Max(1, unveilGroupCells[group].Count / CellsPerAreaObject);
            for (var i = 0; i < objectCount; i++)
            {
                for (var tries = 0; tries < TriesPerObject; tries++)
                {
                    if (TryPlaceInArea(PickFromWeightedOptions(settings.AreaOptions, random), group))
                        break;
                }
            }

            // The chance is a percentage, with 25 succeeding for rolls 0 to 24. The treasure gets
            // a single try and is left out if it doesn't fit.
            if (random.Range(100) < treasureSpawnChance)
                TryPlaceInArea(PickFromWeightedOptions(settings.TreasureOptions, random), group);
        }
    }

    public void PlaceCollectablesInFences(List<int> fenceUnveilGroups)
    {
        foreach (var group in fenceUnveilGroups)
        {
            var objectCount = random.Range(3, 4);
            for (var i = 0; i < objectCount; i++)
            {
                for (var tries = 0; tries < TriesPerObject; tries++)
                {
                    if (!TryPlaceOnFence(PickFromWeightedOptions(settings.FenceOptions, random), group))
                        continue;

                    // TryPlaceOnFence doesn't mark the group itself. Without this entry the later
                    // repair would treat the fence as empty and merge it away.
                    SpecialUnveilGroups.Add(group);
                    break;
                }
            }
        }
    }

    /// <summary>Places an object in a group of its own, and marks the area as one that contains an object.</summary>
    public bool TryPlaceInArea(StageGenerationOption option, int group)
    {
        if (!TryPlaceInOwnGroup(option, group))
            return false;

        SpecialUnveilGroups.Add(group);
        return true;
    }

    /// <summary>
    /// Leaves SpecialUnveilGroups unchanged, unlike TryPlaceInArea. The list of cells is the live
    /// one of the area and shrinks on success.
    /// </summary>
    public bool TryPlaceInOwnGroup(StageGenerationOption option, int group)
    {
        var footprint = FootprintOf(option);
        var cells = unveilGroupCells[group];
        if (!TryPlaceStageObjectInUnveilGroup(option, footprint, cells, true, out var x, out var y, out var rotation))
            return false;

        // Takes the footprint unrotated, because the method applies the rotation itself. Passing
        // the rotated size would swap the sides twice.
        CreateUnveilGroupForFootprint(x, y, rotation, footprint.GridSizeX, footprint.GridSizeY, cells);
        return true;
    }

    /// <summary>
    /// The covered cells stay in their group, so nothing can be split off and the search runs
    /// without that restriction. Repairs use this for areas too, when an object can't get its own
    /// group.
    /// </summary>
    public bool TryPlaceOnFence(StageGenerationOption option, int group) =>
        TryPlaceStageObjectInUnveilGroup(option, FootprintOf(option), unveilGroupCells[group], false, out _, out _, out _);

    /// <summary>Searches for a place with the wanted margin, and then with smaller and smaller ones.</summary>
    public bool TryPlaceStageObjectInUnveilGroup(
        StageGenerationOption pickedCollectable, ZoneFootprintConfig pickedFootprint, List<int> cells, bool preventUnveilGroupSplit,
        out int targetCellX, out int targetCellY, out int targetRotation)
    {
        // Rolled once and kept for all margins, so an object that would only fit when turned the
        // other way fails here.
        var rotation = GetRandomRotation(pickedFootprint.RotationType, random);
        var (sizeX, sizeY) = RotatedSize(pickedFootprint.GridSizeX, pickedFootprint.GridSizeY, rotation);

        var margin = pickedCollectable.Spacing;
        var corner = FindCorner();
        // FindCorner reads the current margin on each call. A 3 by 2 object with a spacing of 2
        // searches for 7 by 6 cells, then 5 by 4, then 3 by 2.
        while (corner < 0 && margin >= 1)
        {
            margin--;
            corner = FindCorner();
        }

        if (corner < 0)
        {
            targetCellX = -1;
            targetCellY = -1;
            targetRotation = 0;
            return false;
        }

        // The corner found belongs to the object with its margin, so the object starts further in.
        // At width 50, corner 205 is (5, 4), and a margin of 2 gives (7, 6), which is cell 307.
        targetCellX = corner % mapWidth + margin;
        targetCellY = corner / mapWidth + margin;
        targetRotation = rotation;
        var cell = targetCellX + targetCellY * mapWidth;
        placedWorldObjects.Add(new PlacedWorldObject(pickedCollectable.ZoneType, cell, rotation));
        // Only the footprint is taken, not the margin, so a later object with less spacing can
        // stand closer.
        FreeSpace.RemoveFreeSpace(cell, sizeX, sizeY, freeSpaceMap, mapWidth);
        return true;

        int FindCorner() => FreeSpace.FindFreeSpace(
            sizeX + 2 * margin, sizeY + 2 * margin, cells, mapWidth, random, preventUnveilGroupSplit,
            freeSpaceMap, diagonalFreeSpace, pickedCollectable.UpperEdge);
    }

    /// <summary>Moves the cells under an object from their area to a new group.</summary>
    public void CreateUnveilGroupForFootprint(int cellX, int cellY, int rotation, int footprintX, int footprintY, List<int> cells)
    {
        // The new id is higher than all earlier ones, which is how groups for objects can be told
        // from areas and fences by comparing with ResultLastNonStageObjectUnveilId.
        var group = ++unveilGroupsGenerationStep.ResultUnveilGroupCount;
        var (sizeX, sizeY) = RotatedSize(footprintX, footprintY, rotation);
        var objectCells = new List<int>(sizeX * sizeY);

        for (var y = cellY; y < cellY + sizeY; y++)
        {
            for (var x = cellX; x < cellX + sizeX; x++)
            {
                var cell = x + y * mapWidth;
                // The cell has to leave the area's list, join the new one and change in the grid
                // together. Otherwise a later merge would write over the object's group.
                cells.Remove(cell);
                objectCells.Add(cell);
                unveilGroupsGenerationStep.ResultUnveilGrid[cell] = group;
            }
        }

        unveilGroupCells.Add(group, objectCells);
    }

    /// <summary>
    /// Only the parity of the result matters for the size. Types without a case of their own give 0
    /// and draw no random number.
    /// </summary>
    public static int GetRandomRotation(RotationConfiguration objectRotations, ProceduralStageRandom random) => objectRotations switch
    {
        RotationConfiguration.Full => random.Range(5),
        RotationConfiguration.Quarter => random.Range(2),
        _ => 0,
    };

    public static int PickIndexFromWeightedOptions(List<StageGenerationWeightedOption> options, ProceduralStageRandom random) =>
        PickIndex(options.ConvertAll(option => option.Weight), random);

    public static StageGenerationOption PickFromWeightedOptions(
        List<StageGenerationWeightedOption> options, ProceduralStageRandom random) =>
        options[PickIndexFromWeightedOptions(options, random)].WorldObject;

    public static StageGenerationTreasurePocketOption PickFromWeightedTreasurePocketOptions(
        List<StageGenerationTreasurePocketOption> options, ProceduralStageRandom random) =>
        options[PickIndex(options.ConvertAll(option => option.Weight), random)];

    /// <summary>
    /// Subtracts the weights from a roll until it turns negative, so an option is picked in
    /// proportion to its weight. With weights 2, 3 and 5, a roll of 4 becomes 2 and then -1, which
    /// gives index 1. A weight of 0 is never picked, because it can't turn the roll negative.
    /// </summary>
    private static int PickIndex(List<int> weights, ProceduralStageRandom random)
    {
        var remaining = random.Range(0, weights.Sum());
        for (var i = 0; i < weights.Count; i++)
        {
            remaining -= weights[i];
            if (remaining < 0)
                return i;
        }

        // Reached when the weights don't use up the roll, for which no index would be valid.
        throw new ZoneSimulationException("rolling code is buggy :D");
    }

    /// <summary>
    /// A 3 by 2 footprint stays 3 by 2 for even rotations and becomes 2 by 3 for odd ones.
    /// </summary>
    private static (int X, int Y) RotatedSize(int footprintX, int footprintY, int rotation) =>
        rotation % 2 == 0 ? (footprintX, footprintY) : (footprintY, footprintX);

    private ZoneFootprintConfig FootprintOf(StageGenerationOption option) => footprintResolver.Get(option.ZoneType);
}
