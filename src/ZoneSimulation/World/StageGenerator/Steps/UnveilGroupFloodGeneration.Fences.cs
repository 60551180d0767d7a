/*
 * Draws the fence graph into a new grid, floods the ground between the fences, and renumbers the
 * outcome as unveil groups. GenerateFloodUnveilGroups runs the steps in a fixed order over three
 * grids: newMap holds the areas and gets labels for its unwalkable regions in place, grid takes
 * the fences and the flooded ground, and result takes the final ids. Negative values change their
 * meaning on the way. In newMap they tell unwalkable regions apart, in grid -1 comes to mean both
 * unwalkable cells and fence junctions, and in result the two are separated again.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public static partial class UnveilGroupFloodGeneration
{
    /// <summary>
    /// Region labels count down from here: -3, -4, -5. DeadCell, which is -1, stays free, so
    /// junctions and unwalkable ground can be told apart in the result.
    /// </summary>
    private const int FirstDeadRegion = -3;
    private const int LargestPocket = 5;
    private const int SmallestGroup = 5;

    /// <summary>
    /// Draws fences where areas meet, and fills the regions between them. Groups in the result are numbered from 1, beginning with the
    /// fences, and regions that can't be walked on have the highest ids. A walkable cell where fences meet is -1.
    /// </summary>
    public static int[] GenerateFloodUnveilGroups(
        byte[] cellGrid, int textureWidth, int textureHeight, int[] newMap, int newIdCounter,
        ZoneRiftUnveilGenerationConfig settings, ProceduralStageRandom random,
        HashSet<int> resultFenceIds, ref int unveilGroupCount, ref int emptyIdCount)
    {
        if (!settings.FloodUnveilFenceConnections)
        {
            // With the option off, the caller gets newMap itself, unchanged and not copied.
            unveilGroupCount = newIdCounter;
            emptyIdCount = 0;
            return newMap;
        }

        LabelDeadRegions(newMap, textureWidth, textureHeight);
        var connectors = PlaceFenceConnectors(newMap, textureWidth, textureHeight, settings);

        var grid = new int[newMap.Length];
        MaskDeadCells(grid, cellGrid, FirstDeadRegion);
        var fenceCount = DrawFences(connectors, grid, textureWidth, textureHeight, random);
        // Takes back unwalkable cells that a fence was drawn over, and turns the remaining -3 into
        // -1, the value that FloodCopy is told to skip.
        MaskDeadCells(grid, cellGrid, DeadCell);
        FloodAreas(fenceCount, grid, textureWidth, textureHeight);
        // Must follow FloodAreas, because a neighbouring cell that is still 0 would be taken for a
        // group.
        CloseOpenConnectors(connectors, grid, textureWidth, textureHeight);

        var result = new int[grid.Length];
        var newIdMap = new Dictionary<int, List<int>>();
        // Ids follow the order of the scan, so the number of a fence in grid is not its id here. A
        // fence that was cut into two regions gets two ids, and both go into resultFenceIds.
        unveilGroupCount = FloodCopy(grid, textureWidth, textureHeight, DeadCell, fenceCount, result, newIdMap, resultFenceIds);
        CombineSmallUnveilGroups(newIdMap, unveilGroupCount, SmallestGroup, result, textureWidth, textureHeight);

        MaskDeadCells(result, cellGrid, FirstDeadRegion);
        result.AsSpan().Replace(0, DeadCell);
        emptyIdCount = NumberDeadRegions(result, textureWidth, textureHeight, ref unveilGroupCount);
        return result;
    }

    /// <summary>Returns each fence once, as the indices of its two connectors.</summary>
    public static HashSet<(int, int)> ExtractUniqueFences(List<FenceConnector> connectors)
    {
        var fences = new HashSet<(int, int)>();
        for (var i = 0; i < connectors.Count; i++)
        {
            foreach (var other in connectors[i].Connections)
            {
                var j = connectors.IndexOf(other);
                // Connections are stored on both sides, so connectors 2 and 5 yield (2, 5) twice
                // and the set keeps one. DrawFences numbers the fences in the order in which this
                // set returns them.
                fences.Add((Math.Min(i, j), Math.Max(i, j)));
            }
        }

        return fences;
    }

    /// <summary>Returns the place where the fence from this connector to the target begins, relative to the connector's cell.</summary>
    public static void GetPortOffset(
        int[] ports, List<FenceConnector> connections, FenceConnector targetConnector, out int resultX, out int resultY)
    {
        // A port holds an index into connections, or a negative number if it is free. Without a
        // match the result is -1, which leads to the exception.
        var port = Array.FindIndex(ports, connection => connection >= 0 && connections[connection] == targetConnector);
        (resultX, resultY) = port switch
        {
            0 => (0, 1),
            1 => (1, 0),
            2 => (0, -1),
            3 => (-1, 0),
            _ => throw new InvalidOperationException("Could not find port for target connector"),
        };
    }

    private static void LabelDeadRegions(int[] grid, int textureWidth, int textureHeight)
    {
        var label = FirstDeadRegion;
        // Cell 0 is filled without a test, so the corner of the map must not be walkable.
        FloodFill.Fill(0, label, grid, textureWidth, textureHeight);

        for (var pixel = 0; pixel < grid.Length; pixel++)
        {
            // Each further region gets its own label, so FindFenceConnectors counts two separate
            // regions in one window as two areas.
            if (grid[pixel] == 0)
                FloodFill.Fill(pixel, --label, grid, textureWidth, textureHeight);
        }
    }

    private static List<FenceConnector> PlaceFenceConnectors(
        int[] areas, int textureWidth, int textureHeight, ZoneRiftUnveilGenerationConfig settings)
    {
        var edgePixels = new Dictionary<AreaEdge, List<int>>();
        var connectors = FindFenceConnectors(areas, textureWidth, textureHeight, edgePixels);

        FindConnectedFences(connectors);
        ValidateTwoSidedConnectivity(connectors);
        FixMultipleConnectorsOnSameEdge(connectors, edgePixels, textureWidth);
        ValidateTwoSidedConnectivity(connectors);
        ValidateMaxConnectionCount(connectors, areas);

        if (settings.FloodUnveilCombineSmallFences)
            CombineCloseConnectors(connectors, connectors.FindAll(connector => connector.IsInner));

        ValidateTwoSidedConnectivity(connectors);
        ValidateMaxConnectionCount(connectors, areas);

        AdjustFenceLengths(
            connectors, settings.MinFenceLength, settings.MaxFenceLength, settings.FencePushSteps, areas, textureWidth, textureHeight);
        return connectors;
    }

    /// <summary>Draws the fences with the numbers 1, 2, 3 and so on, and returns how many there are.</summary>
    private static int DrawFences(
        List<FenceConnector> connectors, int[] grid, int textureWidth, int textureHeight, ProceduralStageRandom random)
    {
        var ports = connectors.ConvertAll(
            connector => UnveilFenceGeneration.FindFenceConnectionPortsNew(connector, connector.Connections));
        var lines = ExtractUniqueFences(connectors)
            .Select(fence => (Start: FindEnd(fence.Item1, fence.Item2), End: FindEnd(fence.Item2, fence.Item1)))
            .ToList();

        for (var i = 0; i < lines.Count; i++)
        {
            LineDrawing.LineRandomWidth(
                lines[i].Start.X, lines[i].Start.Y, lines[i].End.X, lines[i].End.Y, 2, 3, i + 1,
                grid, textureWidth, textureHeight, random);
        }

        // A thin line without gaps closes each fence.
        for (var i = 0; i < lines.Count; i++)
        {
            // Runs after all the wide lines, so none of them can cover a thin one.
            LineDrawing.DrawConnectedLine(
                lines[i].Start.X, lines[i].Start.Y, lines[i].End.X, lines[i].End.Y, i + 1, grid, textureWidth, textureHeight);
        }

        foreach (var connector in connectors)
        {
            // Wide lines can cover a junction, so its cell is set last. Being -1, it is neither
            // flooded by FloodAreas nor part of a fence.
            if (connector.IsInner)
                grid[connector.X + textureWidth * connector.Y] = DeadCell;
        }

        return lines.Count;

        (int X, int Y) FindEnd(int index, int otherIndex)
        {
            var connector = connectors[index];
            // A connector that isn't inner is itself the end of the fence. At an inner one, each
            // fence begins one cell beside it, at a port of its own.
            if (!connector.IsInner)
                return (connector.X, connector.Y);

            GetPortOffset(ports[index], connector.Connections, connectors[otherIndex], out var offsetX, out var offsetY);
            return (connector.X + offsetX, connector.Y + offsetY);
        }
    }

    /// <summary>Numbers the areas between the fences. Very small ones are added to a neighbour.</summary>
    private static void FloodAreas(int fenceCount, int[] grid, int textureWidth, int textureHeight)
    {
        using var lease = ResultPixelCachePool.Use(out var pixels);
        var counter = fenceCount;

        for (var start = 0; start < grid.Length; start++)
        {
            if (grid[start] != 0)
                continue;

            var color = counter + 1;
            pixels.Clear();
            FloodFill.Fill(start, color, grid, textureWidth, textureHeight, pixels);

            var neighbour = pixels.Count > LargestPocket
                ? 0
                : pixels
                    .Select(pixel => UnveilFenceGeneration.FindUnveilGroupNeighbour(
                        pixel % textureWidth, pixel / textureWidth, color, grid, textureWidth, textureHeight))
                    .FirstOrDefault(group => group != 0);

            // With 4 fences, the first large area gets 5. A pocket of 3 cells is filled with 6 for
            // the moment and then takes its neighbour's number, so 6 is free for the next area and
            // the numbers have no gaps.
            if (neighbour == 0)
            {
                counter = color;
            }
            else
            {
                foreach (var pixel in pixels)
                    grid[pixel] = neighbour;
            }
        }
    }

    /// <summary>
    /// Adds the cell of a connector to a group if it lies beside ground that can't be walked on, because it would be a gap in the fence.
    /// </summary>
    private static void CloseOpenConnectors(List<FenceConnector> connectors, int[] grid, int textureWidth, int textureHeight)
    {
        (int X, int Y)[] around = [(0, 1), (1, 0), (0, -1), (-1, 0), (1, 1), (1, -1), (-1, -1), (-1, 1)];

        foreach (var connector in connectors)
        {
            if (!connector.IsInner)
                continue;

            // On the outermost cells, the eight reads below would leave the grid or wrap into
            // another row.
            if (connector.X < 1 || connector.X >= textureWidth - 1 || connector.Y < 1 || connector.Y >= textureHeight - 1)
                throw new InvalidOperationException($"Fences meet at the border of the map: ({connector.X}, {connector.Y})");

            var cell = connector.X + textureWidth * connector.Y;
            var values = Array.ConvertAll(around, offset => grid[cell + offset.X + textureWidth * offset.Y]);
            // Sides come before corners in the list, so a group at a side of the cell is
            // preferred. If all eight values are -1, the cell stays -1.
            if (values.Contains(DeadCell))
                grid[cell] = values.FirstOrDefault(value => value != DeadCell, DeadCell);
        }
    }

    /// <summary>Numbers the regions that can't be walked on. A region that lies wholly in the last row or column isn't numbered.</summary>
    private static int NumberDeadRegions(int[] grid, int textureWidth, int textureHeight, ref int unveilGroupCount)
    {
        var count = 0;
        for (var y = 0; y < textureHeight - 1; y++)
        {
            for (var x = 0; x < textureWidth - 1; x++)
            {
                if (grid[x + textureWidth * y] != FirstDeadRegion)
                    continue;

                // Numbering continues above the playable groups: with a count of 12 and 3 regions,
                // these get 13 to 15, unveilGroupCount becomes 15, and 3 is returned.
                // FindUnveilGroupCells subtracts one from the other to find the last playable id,
                // 12.
                count++;
                FloodFill.Fill(x + textureWidth * y, ++unveilGroupCount, grid, textureWidth, textureHeight);
            }
        }

        return count;
    }
}
