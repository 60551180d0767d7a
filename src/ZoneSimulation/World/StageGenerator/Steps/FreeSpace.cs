namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>The number of cells of the same group that follow a cell, including itself. It is zero where an object stands.</summary>
public struct FreeSpaceValue
{
    public byte FreeSpaceEast;
    public byte FreeSpaceNorth;
}

/// <summary>Finds space for objects inside unveil groups, and remembers which cells are taken.</summary>
public static class FreeSpace
{
    private static readonly ObjectPool<HashSet<int>> PotentialCellsPool = new(() => []);
    private static readonly ObjectPool<List<int>> PotentialCellsListPool = new(() => []);

    public static FreeSpaceValue[] CreateFreeSpaceMap(int[] idMap, int mapHeight, int mapWidth)
    {
        var map = new FreeSpaceValue[mapHeight * mapWidth];
        for (var y = mapHeight - 1; y >= 0; y--)
        {
            for (var x = mapWidth - 1; x >= 0; x--)
            {
                var cell = x + y * mapWidth;
                map[cell].FreeSpaceEast = 1;
                map[cell].FreeSpaceNorth = 1;

                if (x < mapWidth - 1 && idMap[cell] == idMap[cell + 1])
                    map[cell].FreeSpaceEast += map[cell + 1].FreeSpaceEast;

                if (y < mapHeight - 1 && idMap[cell] == idMap[cell + mapWidth])
                    map[cell].FreeSpaceNorth += map[cell + mapWidth].FreeSpaceNorth;
            }
        }

        return map;
    }

    /// <summary>Returns how many steps up and to the right each cell is from a change between walkable and blocked ground.</summary>
    public static byte[] CreateDiagonalFreeSpaceMap(byte[] cellGrid, int mapWidth, int mapHeight)
    {
        var map = new byte[mapWidth * mapHeight];
        for (var y = mapHeight - 2; y >= 0; y--)
        {
            for (var x = mapWidth - 2; x >= 0; x--)
            {
                var cell = x + y * mapWidth;
                var diagonal = cell + mapWidth + 1;
                if (cellGrid[cell] >= CellularAutomata.Alive == cellGrid[diagonal] >= CellularAutomata.Alive)
                    map[cell] = (byte)(map[diagonal] + 1);
            }
        }

        return map;
    }

    /// <summary>Adds every cell that can be the lowest corner of the object.</summary>
    public static void FindAllFreeSpace(
        int footprintX, int footprintY, List<int> cells, FreeSpaceValue[] freeSpaceMap, List<int> result)
    {
        foreach (var cell in cells)
        {
            if (freeSpaceMap[cell].FreeSpaceEast < footprintX)
                continue;

            var column = 0;
            while (column < footprintX && freeSpaceMap[cell + column].FreeSpaceNorth >= footprintY)
                column++;

            if (column >= footprintX)
                result.Add(cell);
        }
    }

    /// <summary>
    /// Returns a random place for the object, or -1. If a group must not be split, its other cells stay connected. An upper edge of 1 or
    /// more is the greatest distance to the edge above the place.
    /// </summary>
    public static int FindFreeSpace(
        int footprintX, int footprintY, List<int> cells, int mapWidth, ProceduralStageRandom random, bool preventUnveilGroupSplit,
        FreeSpaceValue[] freeSpaceMap, byte[]? diagonalFreeSpaceMap, int upperEdge)
    {
        // The object would leave a group of a single cell.
        if (preventUnveilGroupSplit && cells.Count == footprintX * footprintY + 1)
            return -1;

        using var lease = PotentialCellsListPool.Use(out var candidates);
        candidates.Clear();
        FindAllFreeSpace(footprintX, footprintY, cells, freeSpaceMap, candidates);

        if (diagonalFreeSpaceMap != null && upperEdge >= 1)
            candidates.RemoveAll(cell => diagonalFreeSpaceMap[cell] > upperEdge);

        if (candidates.Count == 0)
            return -1;

        return preventUnveilGroupSplit
            ? PickPlaceThatKeepsGroupJoined(footprintX, footprintY, cells, mapWidth, random, candidates)
            : candidates[random.Range(candidates.Count)];
    }

    public static void RemoveFreeSpace(int targetCell, int footprintX, int footprintY, FreeSpaceValue[] freeSpaceMap, int mapWidth)
    {
        for (var row = 0; row < footprintY; row++)
        {
            for (var column = 0; column < footprintX; column++)
                freeSpaceMap[targetCell + row * mapWidth + column] = default;
        }

        // Free space that extended into the object's cells from the west or south ends there now.
        for (var row = 0; row < footprintY; row++)
        {
            var cell = targetCell + row * mapWidth;
            for (var i = 1; i <= targetCell % mapWidth && freeSpaceMap[cell - i].FreeSpaceEast >= 2; i++)
                freeSpaceMap[cell - i].FreeSpaceEast = (byte)i;
        }

        for (var column = 0; column < footprintX; column++)
        {
            var cell = targetCell + column;
            for (var i = 1; i <= targetCell / mapWidth && freeSpaceMap[cell - i * mapWidth].FreeSpaceNorth >= 2; i++)
                freeSpaceMap[cell - i * mapWidth].FreeSpaceNorth = (byte)i;
        }
    }

    private static int PickPlaceThatKeepsGroupJoined(
        int footprintX, int footprintY, List<int> cells, int mapWidth, ProceduralStageRandom random, List<int> candidates)
    {
        using var lease = PotentialCellsPool.Use(out var allCells);
        allCells.Clear();
        allCells.UnionWith(cells);

        // Half of the candidates are tried, rounded up.
        for (var tries = (candidates.Count + 1) / 2; tries > 0; tries--)
        {
            var index = random.Range(candidates.Count);
            if (KeepsGroupJoined(candidates[index], footprintX, footprintY, mapWidth, allCells))
                return candidates[index];

            candidates.RemoveAt(index);
        }

        return -1;
    }

    /// <summary>Whether the group's cells around the object stay connected without crossing it.</summary>
    private static bool KeepsGroupJoined(int cell, int footprintX, int footprintY, int mapWidth, HashSet<int> allCells)
    {
        using var footprintLease = PotentialCellsPool.Use(out var footprint);
        using var ringLease = PotentialCellsPool.Use(out var ring);
        footprint.Clear();
        ring.Clear();
        var start = 0;

        for (var y = -1; y <= footprintY; y++)
        {
            for (var x = -1; x <= footprintX; x++)
            {
                var current = cell + y * mapWidth + x;
                if (x >= 0 && x < footprintX && y >= 0 && y < footprintY)
                {
                    footprint.Add(current);
                }
                else if (allCells.Contains(current))
                {
                    ring.Add(current);
                    start = current;
                }
            }
        }

        return ring.Count == 2 * footprintX + 2 * footprintY + 4
            || FloodFill.EnsureConnected(start, ring, allCells, footprint, mapWidth);
    }
}
