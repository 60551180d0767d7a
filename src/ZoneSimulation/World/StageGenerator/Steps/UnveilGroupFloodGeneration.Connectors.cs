/*
 * Turns a grid of area numbers into a graph of fence connectors, in which a connection stands for
 * a fence to be drawn. PlaceFenceConnectors drives the steps: search the grid, connect, prune,
 * merge, and finally move. Pruning uses the border pixels that the search collected, so it must
 * run before merging and moving change any X or Y. The steps work on the same connector objects in
 * place and only read the grid. A connection is stored in the lists of both connectors, and a step
 * that adds or removes one must do so on both sides.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

// Finds the places where fences meet. The order of the lists must not change, because it decides which fences are drawn and in which order
// they use random numbers.
public static partial class UnveilGroupFloodGeneration
{
    /// <summary>
    /// GetPortOffset knows four sides of a connector, so a fifth fence would have no place to
    /// begin.
    /// </summary>
    private const int MaxConnections = 4;

    /// <summary>Examines every window of 2 x 2 cells. Three areas in it make a connector, and two make a piece of their border.</summary>
    public static List<FenceConnector> FindFenceConnectors(
        int[] unveilGrid, int textureWidth, int textureHeight, Dictionary<AreaEdge, List<int>> edgePixels)
    {
        var fenceConnectors = new List<FenceConnector>();
        // Stopping before the last row and column keeps the reads to the right and below inside
        // the grid. The top left cell stands for the whole window.
        for (var y = 0; y < textureHeight - 1; y++)
        {
            for (var x = 0; x < textureWidth - 1; x++)
            {
                var pixel = x + y * textureWidth;
                var topLeft = unveilGrid[pixel];
                var topRight = unveilGrid[pixel + 1];
                var bottomLeft = unveilGrid[pixel + textureWidth];
                var bottomRight = unveilGrid[pixel + textureWidth + 1];
                if (topLeft == topRight && topLeft == bottomLeft && topLeft == bottomRight)
                    continue;

                foreach (var other in (ReadOnlySpan<int>)[topRight, bottomLeft, bottomRight])
                {
                    // Only pairs with the top left cell are recorded. In a window with 1 2 above 1
                    // 3, the borders 1|2 and 1|3 get this pixel, but 2|3 gets its first pixel from
                    // the window to the right, where 2 is the top left cell.
                    if (other != topLeft)
                        RegisterEdgePixel(pixel, AreaEdge.Between(topLeft, other), edgePixels);
                }

                List<int> areas = [.. new[] { topLeft, topRight, bottomLeft, bottomRight }.Distinct()];
                if (areas.Count >= 3)
                    fenceConnectors.Add(new FenceConnector(x, y, areas));
            }
        }

        return fenceConnectors;
    }

    public static void RegisterEdgePixel(int pixel, AreaEdge edge, Dictionary<AreaEdge, List<int>> edgePixels)
    {
        if (!edgePixels.TryGetValue(edge, out var pixels))
            edgePixels[edge] = pixels = [];

        // One window can report the same border up to three times, as with 1 2 above 2 2.
        if (!pixels.Contains(pixel))
            pixels.Add(pixel);
    }

    /// <summary>Connects those connectors that share the border of two walkable groups.</summary>
    public static void FindConnectedFences(List<FenceConnector> fenceConnectors)
    {
        for (var i = 0; i < fenceConnectors.Count; i++)
        {
            // Each pair is compared once and both lists are written together, so connections start
            // out symmetrical and without duplicates, even if two connectors share several
            // borders.
            for (var j = i + 1; j < fenceConnectors.Count; j++)
            {
                var connector = fenceConnectors[i];
                var other = fenceConnectors[j];
                // Ground that can't be walked on has a negative label from LabelDeadRegions, so
                // its borders don't count here.
                if (!connector.Edges.Exists(edge => edge.Area1 >= 1 && other.Edges.Contains(edge)))
                    continue;

                connector.Connections.Add(other);
                other.Connections.Add(connector);
            }
        }
    }

    public static void ValidateTwoSidedConnectivity(List<FenceConnector> fenceConnectors)
    {
        foreach (var connector in fenceConnectors)
        {
            if (!connector.Connections.TrueForAll(other => other.Connections.Contains(connector)))
                throw new InvalidOperationException("Found one sided connection");
        }
    }

    /// <summary>
    /// If at least three connectors share a border, this only keeps connections that follow the border without interruption.
    /// </summary>
    public static void FixMultipleConnectorsOnSameEdge(
        List<FenceConnector> fenceConnectors, Dictionary<AreaEdge, List<int>> edgePixels, int textureWidth)
    {
        HashSet<int> connectorPixels = [.. fenceConnectors.Select(connector => connector.X + textureWidth * connector.Y)];

        foreach (var edge in edgePixels.Keys)
        {
            var onEdge = fenceConnectors.FindAll(connector => connector.Edges.Contains(edge));
            if (onEdge.Count < 3)
                continue;

            // If A, B and C lie in this order on one border, FindConnectedFences has linked all
            // three pairs. The way from A to C passes B, so only A-B and B-C remain.
            foreach (var connector in onEdge)
            {
                for (var i = connector.Connections.Count - 1; i >= 0; i--)
                {
                    var other = connector.Connections[i];
                    // A connection stays if any walkable border that the two share joins them, not
                    // just the current one.
                    if (!onEdge.Contains(other) || AreJoined(connector, other, edgePixels, connectorPixels, textureWidth))
                        continue;

                    connector.Connections.RemoveAt(i);
                    other.Connections.Remove(connector);
                }
            }
        }
    }

    /// <summary>Whether the border's pixels lead from start to target without passing another connector.</summary>
    public static bool FindConnectionOnEdge(
        int startPixel, int targetPixel, int originalStart, int originalTarget,
        List<int> edgePixels, HashSet<int> connectorPixels, int textureWidth)
    {
        // An end may lie on its own connector's pixel, but not on that of another connector which
        // happens to be adjacent.
        return IsOpenEnd(startPixel, originalStart)
            && IsOpenEnd(targetPixel, originalTarget)
            && FloodFill.FindPath(startPixel, targetPixel, edgePixels, connectorPixels, textureWidth);

        bool IsOpenEnd(int pixel, int original) =>
            edgePixels.Contains(pixel) && (pixel == original || !connectorPixels.Contains(pixel));
    }

    public static void ValidateMaxConnectionCount(List<FenceConnector> fenceConnectors, int[] grid)
    {
        if (fenceConnectors.Find(connector => connector.Connections.Count > MaxConnections) is not { } crowded)
            return;

        throw new ProceduralStageException(
            $"Found connector with too many connections {crowded.Connections.Count} / {MaxConnections}",
            grid,
            [.. crowded.Connections.Append(crowded).Select(connector => (connector.X, connector.Y))]);
    }

    /// <summary>
    /// Merges connected inner connectors that nearly touch, and then removes inner ones at which a fence would simply end.
    /// </summary>
    public static void CombineCloseConnectors(List<FenceConnector> fenceConnectors, List<FenceConnector> innerFenceConnectors)
    {
        if (innerFenceConnectors.Count < 2)
            return;

        // Each merge removes an earlier connector, and the later ones move up. So the next index can lead to the same connector again, or
        // beyond the end of the list: then this attempt to generate the place fails, and another one begins.
        for (var i = innerFenceConnectors.Count - 1; i > 0; i--)
        {
            var connector = innerFenceConnectors[i];
            for (var j = i - 1; j >= 0; j--)
            {
                var other = innerFenceConnectors[j];
                if (!CanMerge(connector, other))
                    continue;

                Merge(connector, other);
                fenceConnectors.Remove(other);
                innerFenceConnectors.RemoveAt(j);
            }
        }

        // A merge can lower the number of connections: if two merged connectors had only each
        // other and the same third one, a single connection is left. So this pass has to come
        // after the merging.
        for (var i = innerFenceConnectors.Count - 1; i > 0; i--)
        {
            var connector = innerFenceConnectors[i];
            if (connector.Connections.Count > 1)
                continue;

            foreach (var other in connector.Connections)
                other.Connections.Remove(connector);

            fenceConnectors.Remove(connector);
            innerFenceConnectors.RemoveAt(i);
        }
    }

    /// <summary>Moves inner connectors until no two connectors are too close together, and no connected ones too far apart.</summary>
    public static void AdjustFenceLengths(
        List<FenceConnector> fenceConnectors, float minDistance, float maxDistance, int pushSteps,
        int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var offsets = new (float X, float Y)[fenceConnectors.Count];
        for (var step = 0; step < pushSteps; step++)
        {
            // The pushes of a step are all summed from the positions at its beginning, and only
            // then are connectors moved. Moving them at once would make the result depend on the
            // order of the pairs.
            Array.Clear(offsets);
            for (var i = 0; i < fenceConnectors.Count; i++)
            {
                for (var j = i + 1; j < fenceConnectors.Count; j++)
                    Push(fenceConnectors[i], fenceConnectors[j], ref offsets[i], ref offsets[j], minDistance, maxDistance);
            }

            for (var i = 0; i < fenceConnectors.Count; i++)
            {
                // The other connectors stay fixed but still push. A pair with one fixed end
                // therefore closes only half of its gap in a step.
                if (fenceConnectors[i].IsInner)
                    MoveWithinGroups(fenceConnectors[i], offsets[i], unveilGrid, textureWidth, textureHeight);
            }
        }
    }

    private static bool AreJoined(
        FenceConnector connector, FenceConnector other,
        Dictionary<AreaEdge, List<int>> edgePixels, HashSet<int> connectorPixels, int textureWidth)
    {
        var start = connector.X + textureWidth * connector.Y;
        var target = other.X + textureWidth * other.Y;
        // Besides the connector's own pixel, this tries those to the right and below, because a
        // border between two of its other areas is first recorded there.
        int[] offsets = [0, 1, textureWidth];

        foreach (var edge in connector.Edges)
        {
            if (edge.Area1 < 0 || !other.Edges.Contains(edge) || !edgePixels.TryGetValue(edge, out var pixels))
                continue;

            foreach (var startOffset in offsets)
            {
                foreach (var targetOffset in offsets)
                {
                    if (FindConnectionOnEdge(
                        start + startOffset, target + targetOffset, start, target, pixels, connectorPixels, textureWidth))
                    {
                        return true;
                    }
                }
            }
        }

        return false;
    }

    private static bool CanMerge(FenceConnector connector, FenceConnector other)
    {
        // The distance must be less than two cells: an offset of (1, 1) gives 2 and qualifies,
        // while (2, 0) gives 4 and doesn't.
        if (!connector.Connections.Contains(other) || VectorMath.DistanceSquared(connector.X, connector.Y, other.X, other.Y) >= 4f)
            return false;

        var shared = UnveilFenceGeneration.CountSharedConnections(connector.Connections, other.Connections);
        // The 2 is the connection between the pair, which is in both lists and disappears. With 3
        // and 4 connections and 1 shared neighbour, 3 + 4 - 1 - 2 = 4 is allowed. With no shared
        // neighbour it would be 5, and the merge is refused.
        return connector.Connections.Count + other.Connections.Count - shared - 2 <= MaxConnections;
    }

    /// <summary>Moves the first connector half-way to the second, and gives it the areas and connections of both.</summary>
    private static void Merge(FenceConnector connector, FenceConnector other)
    {
        connector.X = VectorMath.RoundToInt((connector.X + other.X) * 0.5f);
        connector.Y = VectorMath.RoundToInt((connector.Y + other.Y) * 0.5f);
        connector.Areas.AddRange(other.Areas.Except(connector.Areas));

        foreach (var linked in other.Connections)
        {
            linked.Connections.Remove(other);
            // The connector itself is among these and must not be linked to itself. A neighbour
            // that both had is already linked and must not appear twice.
            if (linked == connector || linked.Connections.Contains(connector))
                continue;

            linked.Connections.Add(connector);
            connector.Connections.Add(linked);
        }
    }

    private static void Push(
        FenceConnector connector, FenceConnector other, ref (float X, float Y) offset, ref (float X, float Y) otherOffset,
        float minDistance, float maxDistance)
    {
        var x = (float)(other.X - connector.X);
        var y = (float)(other.Y - connector.Y);
        var squared = VectorMath.DistanceSquared(x, y);

        float target;
        if (minDistance * minDistance > squared)
            target = minDistance;
        else if (maxDistance * maxDistance < squared && connector.Connections.Contains(other))
            target = maxDistance;
        else
            return;

        var distance = MathF.Sqrt(squared);
        // The push is the whole difference, and is negative if the two are too far apart.
        // MoveWithinGroups halves it: at distance 2 with a minimum of 4, pushX is 2, each end
        // moves outwards by 1, and the distance becomes 4. At distance 10 with a maximum of 6 it
        // is -4, and each end moves inwards by 2.
        var pushX = x / distance * (target - distance);
        var pushY = y / distance * (target - distance);
        offset = (offset.X - pushX, offset.Y - pushY);
        otherOffset = (otherOffset.X + pushX, otherOffset.Y + pushY);
    }

    private static void MoveWithinGroups(
        FenceConnector connector, (float X, float Y) offset, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var x = VectorMath.RoundToInt(offset.X * 0.5f + connector.X);
        var y = VectorMath.RoundToInt(offset.Y * 0.5f + connector.Y);
        // A move to the outermost cells or onto a negative label is dropped as a whole, not
        // shortened. The connector keeps its place and may still move in a later step.
        if (x <= 0 || x >= textureWidth - 1 || y <= 0 || y >= textureHeight - 1 || unveilGrid[x + textureWidth * y] < 0)
            return;

        connector.X = x;
        connector.Y = y;
    }
}
