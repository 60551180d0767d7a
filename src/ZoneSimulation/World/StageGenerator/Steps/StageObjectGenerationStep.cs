/*
 * Turns the finished unveil grid into a stage with objects. It first collects the cells of each
 * group and sorts the groups into areas and fences, then builds the free space maps, reserves a
 * square at the start and hands these shared structures to a StageWorldObjectGeneration. Required
 * objects are placed first, then treasure pockets, collectables and fence objects, and groups that
 * are still empty are repaired last. Placement and repairs change the grid, the cell lists and the
 * free space map in place, so the order of the steps decides what later ones find.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Places objects in the unveil groups of a stage: first those that are required, and then the others.</summary>
public partial class StageObjectGenerationStep
{
    /// <summary>
    /// Side length, in cells, of the square in the start area that stays free of objects.
    /// </summary>
    private const int StartSquareSize = 6;

    /// <summary>
    /// The last group that belongs to an area or a fence. Higher ids were created for objects and for places where fences meet.
    /// </summary>
    public int ResultLastNonStageObjectUnveilId;

    /// <summary>
    /// The cells of each group, as x + y * width. Placement takes cells out of these lists and adds
    /// groups for objects, and repairs merge groups, so the content changes until generation ends.
    /// </summary>
    public Dictionary<int, List<int>> ResultUnveilGroupCells = [];
    /// <summary>
    /// Reflects the grid at the time of the last search and isn't updated by placements or merges.
    /// </summary>
    public Dictionary<int, HashSet<int>> ResultUnveilNeighbours = [];
    public List<PlacedWorldObject> ResultPlacedObjects = [];

    /// <summary>The regions that can't be walked on.</summary>
    public HashSet<int> ResultEmptyGroups = [];

    public void GenerateStageObjects(
        ZoneRiftStageWorldObjectGenerationConfig settings, int mapWidth, int mapHeight,
        RiftBalancingGenerationStep balancingGenerationStep, MapShapeGenerationStep mapShapeGenerationStep,
        UnveilGroupsGenerationStep unveilGroupsGenerationStep,
        IZoneListReadAccess<ZoneFootprintConfig, Key> footprintResolver, ProceduralStageRandom random)
    {
        // Has to be read before CollectGroups, which passes the same counter by reference and can
        // raise it.
        ResultLastNonStageObjectUnveilId = unveilGroupsGenerationStep.ResultUnveilGroupCount;
        CollectGroups(unveilGroupsGenerationStep, mapWidth, mapHeight, out var unveilGroups, out var fenceUnveilGroups);

        // As on the server, the length of a row is the height of the stage. This makes no difference, because rift stages are square.
        var grid = unveilGroupsGenerationStep.ResultUnveilGrid;
        var freeSpaceMap = FreeSpace.CreateFreeSpaceMap(grid, mapWidth, mapHeight);
        var diagonalFreeSpace = FreeSpace.CreateDiagonalFreeSpaceMap(mapShapeGenerationStep.ResultCellGrid, mapWidth, mapHeight);
        // Needed before the circles are mapped to groups, because that lookup reads the
        // neighbours.
        ResultUnveilNeighbours = UnveilGroupFloodGeneration.FindAllUnveilGroupNeighbours(grid, mapWidth, mapHeight);

        // Keeps the order of Balls, so StartPoint and the distances of the circles can index this
        // list directly.
        var ballGroups = mapShapeGenerationStep.Balls.ConvertAll(ball => FindPointOfInterestUnveilGroup(
            (int)ball.PositionX, (int)ball.PositionY, mapWidth, unveilGroupsGenerationStep));
        var startGroup = ballGroups[mapShapeGenerationStep.StartPoint];
        // Must happen before the first object is placed, since placement searches this same map.
        KeepStartFree(ResultUnveilGroupCells[startGroup], freeSpaceMap, mapWidth);

        ResultPlacedObjects = [];
        var placement = new StageWorldObjectGeneration(
            settings, footprintResolver, random, mapWidth, unveilGroupsGenerationStep,
            ResultUnveilGroupCells, freeSpaceMap, diagonalFreeSpace, ResultPlacedObjects);
        // Marks the start area as if it held an object, so treasure pockets and randomly placed
        // required objects skip it and the repair doesn't treat it as empty. Collectables can
        // still be placed there, outside the reserved square.
        placement.SpecialUnveilGroups.Add(startGroup);

        if (balancingGenerationStep.ResultRequiredObjects.Count > 0)
        {
            PlaceRequiredObjects(
                balancingGenerationStep.ResultRequiredObjects, mapShapeGenerationStep, ballGroups, startGroup,
                unveilGroups, fenceUnveilGroups, mapWidth, placement, random);
        }

        // Pockets come before collectables because they only accept areas without an object, and
        // the next step tries to put one into each area.
        placement.PlaceTreasurePockets(balancingGenerationStep.ResultTreasurePocketCount, unveilGroups);
        placement.PlaceCollectablesAndTreasures(balancingGenerationStep.ResultTreasureInUnveilGroupChance, unveilGroups);
        placement.PlaceCollectablesInFences(fenceUnveilGroups);

        // Areas come before fences because an area may join a fence that is empty itself. The
        // fence then takes those cells along when it is merged.
        RepairEmptyAreas(unveilGroups, settings, placement, random, mapWidth, unveilGroupsGenerationStep);
        RepairEmptyFences(unveilGroups, fenceUnveilGroups, placement, mapWidth, unveilGroupsGenerationStep);
        // Objects have received groups of their own and repairs have merged others, so the
        // neighbours from the first search no longer match the grid.
        ResultUnveilNeighbours = UnveilGroupFloodGeneration.FindAllUnveilGroupNeighbours(grid, mapWidth, mapHeight);
    }

    /// <summary>
    /// Returns the group at a cell. For fences and groups that were created for objects, it is the largest area that touches them, if there
    /// is one.
    /// </summary>
    public int FindPointOfInterestUnveilGroup(int x, int y, int mapWidth, UnveilGroupsGenerationStep unveilGroupsGenerationStep)
    {
        var group = unveilGroupsGenerationStep.ResultUnveilGrid[x + y * mapWidth];
        if (IsFirstHand(group))
            return group;

        // The size is the current number of cells. If no suitable area touches the group, its own
        // id is returned, so callers can still receive a fence or a place where fences meet.
        return ResultUnveilNeighbours[group]
            .Where(neighbour => IsFirstHand(neighbour) && !ResultEmptyGroups.Contains(neighbour))
            .DefaultIfEmpty(group)
            .MaxBy(neighbour => ResultUnveilGroupCells[neighbour].Count);

        bool IsFirstHand(int id) =>
            id <= ResultLastNonStageObjectUnveilId && !unveilGroupsGenerationStep.ResultFenceUnveilIds.Contains(id);
    }

    /// <summary>Returns the cell that is nearest to the mean of all cells.</summary>
    public static (int X, int Y) FindUnveilGroupCenterCell(List<int> unveilGroupCells, int stageWidth)
    {
        var sumX = 0f;
        var sumY = 0f;
        foreach (var cell in unveilGroupCells)
        {
            sumX += cell % stageWidth;
            sumY += cell / stageWidth;
        }

        var meanX = sumX / unveilGroupCells.Count;
        var meanY = sumY / unveilGroupCells.Count;
        // The mean can lie outside a bent group, so the nearest real cell is used: cells 0, 1 and
        // 2 at width 10 have the mean (1, 0) and give cell 1. An empty list falls back to -1,
        // which becomes (-1, 0) for widths above 1.
        var center = unveilGroupCells
            .DefaultIfEmpty(-1)
            .MinBy(cell => VectorMath.Distance(cell % stageWidth, cell / stageWidth, meanX, meanY));
        return (center % stageWidth, center / stageWidth);
    }

    /// <summary>
    /// Splits the walkable groups into areas and fences. Connectors appear in neither list, so no
    /// object is placed in them, but their cells stay in ResultUnveilGroupCells.
    /// </summary>
    private void CollectGroups(
        UnveilGroupsGenerationStep unveilGroupsGenerationStep, int mapWidth, int mapHeight,
        out List<int> unveilGroups, out List<int> fenceUnveilGroups)
    {
        ResultUnveilGroupCells = [];
        ResultEmptyGroups = [];
        var connectors = new HashSet<int>();
        UnveilGroupFloodGeneration.FindUnveilGroupCells(
            unveilGroupsGenerationStep.ResultUnveilGrid, ref unveilGroupsGenerationStep.ResultUnveilGroupCount,
            unveilGroupsGenerationStep.ResultEmptyUnveilGroupCount, mapWidth, mapHeight,
            ResultUnveilGroupCells, ResultEmptyGroups, connectors);

        var fences = unveilGroupsGenerationStep.ResultFenceUnveilIds;
        // Copied into a list because placement later adds groups to the dictionary, and those must
        // not count as areas.
        var playable = ResultUnveilGroupCells.Keys.Where(id => !ResultEmptyGroups.Contains(id) && !connectors.Contains(id)).ToList();
        unveilGroups = playable.FindAll(id => !fences.Contains(id));
        fenceUnveilGroups = playable.FindAll(fences.Contains);
    }

    private static void KeepStartFree(List<int> startCells, FreeSpaceValue[] freeSpaceMap, int mapWidth)
    {
        // The width limits both coordinates.
        var (x, y) = FindUnveilGroupCenterCell(startCells, mapWidth);
        var half = StartSquareSize / 2;
        // Moves from the centre to the corner of the square, since the free space is removed from
        // the lowest cell onwards: centre 50 gives corner 47 and covers 47 to 52. Near the low
        // edge, centre 4 gives 1, which is raised to 3.
        x = Math.Clamp(x - half, half, mapWidth - half - 1);
        y = Math.Clamp(y - half, half, mapWidth - half - 1);
        FreeSpace.RemoveFreeSpace(x + y * mapWidth, StartSquareSize, StartSquareSize, freeSpaceMap, mapWidth);
    }
}
