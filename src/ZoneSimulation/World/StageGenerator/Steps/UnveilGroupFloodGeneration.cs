namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Divides the walkable cells into unveil groups: first into areas of suitable size, and then by fences between them.</summary>
public static partial class UnveilGroupFloodGeneration
{
    private const int DeadCell = -1;
    private const int SmallestArea = 9;

    private static readonly ObjectPool<HashSet<int>> ResultPixelCachePool = new(() => []);

    /// <summary>
    /// Creates the areas of a stage, numbered from 1. Cells that can't be walked on are 0. Areas that were merged leave gaps in the
    /// numbers.
    /// </summary>
    public static int[] GenerateUnveilGroups(
        byte[] cellGrid, int textureWidth, int textureHeight, List<Ball> balls, List<BallConnection> pathEdges,
        ZoneRiftUnveilGenerationConfig settings, out int unveilGroupCount, out int emptyIdCount)
    {
        var grid = new int[textureWidth * textureHeight];
        var fixedUnveilCount = DrawPathAreas(grid, textureWidth, textureHeight, balls, pathEdges, settings);
        MaskDeadCells(grid, cellGrid, DeadCell);

        var unveilIdCounter = fixedUnveilCount;
        var unveilPixelMap = FloodFreeCells(grid, textureWidth, textureHeight, ref unveilIdCounter);
        SplitLargeUnveilGroups(
            settings.UnveilSeedSpacing, ref unveilIdCounter, fixedUnveilCount, unveilPixelMap, textureWidth, textureHeight, grid);

        var result = new int[grid.Length];
        var newIdMap = new Dictionary<int, List<int>>();
        unveilGroupCount = FloodCopy(grid, textureWidth, textureHeight, DeadCell, fixedUnveilCount, result, newIdMap);
        CombineSmallUnveilGroups(newIdMap, unveilGroupCount, SmallestArea, result, textureWidth, textureHeight);

        emptyIdCount = 0;
        return result;
    }

    /// <summary>Divides areas until none is too large. An area that is symmetrical may stay whole.</summary>
    public static void SplitLargeUnveilGroups(
        int seedSpacing, ref int unveilIdCounter, int fixedUnveilCount, Dictionary<int, List<int>> unveilPixelMap,
        int textureWidth, int textureHeight, int[] result)
    {
        var radius = seedSpacing * 0.5f;
        var maxSize = (int)(radius * radius * VectorMath.PI * 1.5f);

        bool canSplit;
        do
        {
            canSplit = false;
            for (var id = unveilIdCounter; id > fixedUnveilCount; id--)
            {
                var cells = unveilPixelMap[id];
                if (cells.Count <= maxSize)
                    continue;

                var (part, others, hasSides) = FindBestCut(cells, textureWidth, textureHeight);

                // As soon as one area of a pass can be divided, all later ones are, even if one of the parts is empty.
                canSplit |= hasSides;
                if (!canSplit)
                    continue;

                unveilPixelMap[id] = others;
                unveilPixelMap.Add(++unveilIdCounter, part);
                foreach (var cell in part)
                    result[cell] = unveilIdCounter;

                SplitOffFirstPiece(id, ref unveilIdCounter, unveilPixelMap, textureWidth, textureHeight, result);
            }
        }
        while (canSplit);
    }

    /// <summary>Computes the mean of the cells and the centre of the rectangle around them.</summary>
    public static void CalculateUnveilCenters(
        List<int> cells, int textureWidth, int textureHeight,
        out float centerX, out float centerY, out float geomCenterX, out float geomCenterY)
    {
        var sumX = 0f;
        var sumY = 0f;
        var minX = textureWidth;
        var minY = textureHeight;
        var maxX = 0;
        var maxY = 0;

        foreach (var cell in cells)
        {
            var x = cell % textureWidth;
            var y = cell / textureWidth;
            sumX += x;
            sumY += y;
            minX = Math.Min(minX, x);
            minY = Math.Min(minY, y);
            maxX = Math.Max(maxX, x);
            maxY = Math.Max(maxY, y);
        }

        centerX = sumX / cells.Count;
        centerY = sumY / cells.Count;
        geomCenterX = (minX + maxX) * 0.5f;
        geomCenterY = (minY + maxY) * 0.5f;
    }

    /// <summary>
    /// Gives each connected region of one value its own id, beginning at 1, and returns the last id. The new ids of regions whose old id
    /// was at most fixedUnveilCount are collected.
    /// </summary>
    public static int FloodCopy(
        int[] input, int textureWidth, int textureHeight, int emptyUnveilId, int fixedUnveilCount,
        int[] result, Dictionary<int, List<int>> newIdMap, HashSet<int>? fixedPathUnveilIds = null)
    {
        using var lease = ResultPixelCachePool.Use(out var pixels);
        var color = 0;

        for (var pixel = 0; pixel < input.Length; pixel++)
        {
            if (input[pixel] == emptyUnveilId || result[pixel] != 0)
                continue;

            color++;
            pixels.Clear();
            FloodFill.FloodCopy(pixel, input, color, result, textureWidth, textureHeight, pixels);
            newIdMap[color] = [.. pixels];

            if (input[pixel] <= fixedUnveilCount)
                fixedPathUnveilIds?.Add(color);
        }

        return color;
    }

    /// <summary>Merges each group that is too small with the first neighbour that is found.</summary>
    public static void CombineSmallUnveilGroups(
        Dictionary<int, List<int>> unveilIdPixelMap, int unveilGroupCount, int minSize,
        int[] unveilGrid, int textureWidth, int textureHeight)
    {
        for (var id = unveilGroupCount; id >= 1; id--)
        {
            var cells = unveilIdPixelMap[id];
            if (cells.Count >= minSize)
                continue;

            var neighbour = cells
                .Select(cell => FindFirstOtherNeighbourGroup(cell, id, unveilGrid, textureWidth, textureHeight))
                .FirstOrDefault(group => group != id, id);
            if (neighbour == id)
                continue;

            foreach (var cell in cells)
                unveilGrid[cell] = neighbour;

            unveilIdPixelMap[neighbour].AddRange(cells);
            unveilIdPixelMap.Remove(id);
        }
    }

    /// <summary>Returns the first other group to the west, east, south or north of the pixel, or the current one.</summary>
    public static int FindFirstOtherNeighbourGroup(int pixel, int currentGroup, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var x = pixel % textureWidth;
        var y = pixel / textureWidth;

        if (x > 0 && IsOther(pixel - 1))
            return unveilGrid[pixel - 1];
        if (x < textureWidth - 1 && IsOther(pixel + 1))
            return unveilGrid[pixel + 1];
        if (y > 0 && IsOther(pixel - textureWidth))
            return unveilGrid[pixel - textureWidth];
        if (y < textureHeight - 1 && IsOther(pixel + textureWidth))
            return unveilGrid[pixel + textureWidth];

        return currentGroup;

        bool IsOther(int neighbour) => unveilGrid[neighbour] > 0 && unveilGrid[neighbour] != currentGroup;
    }

    public static void MaskDeadCells(int[] result, byte[] cellGrid, int color)
    {
        for (var i = 0; i < result.Length; i++)
        {
            if (cellGrid[i] < CellularAutomata.Alive)
                result[i] = color;
        }
    }

    /// <summary>
    /// Divides the path into numbered areas, and returns the last number. There is a line for each connection and a disc for each circle,
    /// and lines that are too long are divided.
    /// </summary>
    private static int DrawPathAreas(
        int[] grid, int textureWidth, int textureHeight, List<Ball> balls, List<BallConnection> pathEdges,
        ZoneRiftUnveilGenerationConfig settings)
    {
        var counter = 0;
        foreach (var edge in pathEdges)
        {
            var ball1 = balls[edge.Ball1];
            var ball2 = balls[edge.Ball2];
            LineDrawing.Line(
                (int)ball1.PositionX, (int)ball1.PositionY, (int)ball2.PositionX, (int)ball2.PositionY,
                settings.MainPathWidth, ++counter, grid, textureWidth, textureHeight);
        }

        foreach (var ball in balls)
        {
            LineDrawing.DrawFilledCircle(
                (int)ball.PositionX, (int)ball.PositionY, settings.MainPathWidth, ++counter, grid, textureWidth, textureHeight);
        }

        for (var i = 0; i < pathEdges.Count; i++)
            CutPath(i + 1, balls[pathEdges[i].Ball1], balls[pathEdges[i].Ball2], ref counter, grid, textureWidth, textureHeight, settings);

        return counter;
    }

    private static void CutPath(
        int pathId, Ball from, Ball to, ref int counter, int[] grid, int textureWidth, int textureHeight,
        ZoneRiftUnveilGenerationConfig settings)
    {
        if (settings.MainPathSegmentWidth < 1)
            return;

        var width = settings.MainPathWidth;
        var offsetX = to.PositionX - from.PositionX;
        var offsetY = to.PositionY - from.PositionY;
        var distance = VectorMath.Distance(offsetX, offsetY);
        VectorMath.Normalize(offsetX, offsetY, distance, out var dirX, out var dirY);

        using var lease = ResultPixelCachePool.Use(out var pixels);
        var pieces = VectorMath.CeilToInt(distance / settings.MainPathSegmentWidth);
        for (var i = 0; i < pieces; i++)
        {
            var step = (int)(distance / pieces);
            var x = from.PositionX + dirX * step * i;
            var y = from.PositionY + dirY * step * i;

            pixels.Clear();
            LineDrawing.MaskedLine(
                (int)(x + dirY * width), (int)(y - dirX * width), (int)(x - dirY * width), (int)(y + dirX * width),
                step, counter + 1, pathId, grid, textureWidth, textureHeight, pixels);

            if (pixels.Count > 0)
                counter++;
        }
    }

    private static Dictionary<int, List<int>> FloodFreeCells(int[] grid, int textureWidth, int textureHeight, ref int unveilIdCounter)
    {
        using var lease = ResultPixelCachePool.Use(out var pixels);
        var unveilPixelMap = new Dictionary<int, List<int>>();

        for (var pixel = 0; pixel < grid.Length; pixel++)
        {
            if (grid[pixel] != 0)
                continue;

            pixels.Clear();
            FloodFill.Fill(pixel, ++unveilIdCounter, grid, textureWidth, textureHeight, pixels);
            unveilPixelMap[unveilIdCounter] = [.. pixels];
        }

        return unveilPixelMap;
    }

    /// <summary>
    /// Finds the best way to divide an area: either along the line from the mean to the centre of the surrounding rectangle or across it,
    /// whichever gives parts that are further apart and more equal. If both points are the same, there is no such line.
    /// </summary>
    private static (List<int> Part, List<int> Others, bool HasSides) FindBestCut(List<int> cells, int textureWidth, int textureHeight)
    {
        CalculateUnveilCenters(cells, textureWidth, textureHeight, out var x, out var y, out var geomX, out var geomY);
        VectorMath.Direction(x, y, geomX, geomY, out var dirX, out var dirY);

        var along = Divide((toX, toY) => dirY * toX - dirX * toY < 0f);
        var across = Divide((toX, toY) => toX * -dirX - dirY * toY < 0f);
        var (part, others) = Score(along) > Score(across) ? along : across;
        return (part, others, along.Part.Count > 0 || across.Part.Count > 0);

        (List<int> Part, List<int> Others) Divide(Func<float, float, bool> isInPart)
        {
            var inPart = new List<int>();
            var others = new List<int>();
            foreach (var cell in cells)
            {
                VectorMath.Direction(x, y, cell % textureWidth, cell / textureWidth, out var toX, out var toY);
                (isInPart(toX, toY) ? inPart : others).Add(cell);
            }

            inPart.Reverse();
            return (inPart, others);
        }

        float Score((List<int> Part, List<int> Others) cut)
        {
            CalculateUnveilCenters(cut.Part, textureWidth, textureHeight, out var partX, out var partY, out _, out _);
            CalculateUnveilCenters(cut.Others, textureWidth, textureHeight, out var othersX, out var othersY, out _, out _);
            return VectorMath.DistanceSquared(partX, partY, othersX, othersY) - Math.Abs(cut.Part.Count - cells.Count / 2);
        }
    }

    /// <summary>If dividing has left several unconnected regions, the one with the first cell becomes an area of its own.</summary>
    private static void SplitOffFirstPiece(
        int id, ref int unveilIdCounter, Dictionary<int, List<int>> unveilPixelMap, int textureWidth, int textureHeight, int[] result)
    {
        using var lease = ResultPixelCachePool.Use(out var piece);
        piece.Clear();

        var rest = unveilPixelMap[id];
        FloodFill.Fill(rest[0], unveilIdCounter + 1, result, textureWidth, textureHeight, piece);

        if (piece.Count == rest.Count)
        {
            foreach (var cell in piece)
                result[cell] = id;

            return;
        }

        rest.RemoveAll(piece.Contains);
        unveilPixelMap.Add(++unveilIdCounter, [.. piece]);
    }
}
