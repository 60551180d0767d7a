namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Decides on which side fences leave their connectors, and finds what lies beside a cell. North is +y.</summary>
public static class UnveilFenceGeneration
{
    /// <summary>
    /// Assigns each connection to a side (0 north, 1 east, 2 south, 3 west), so that fences start in the direction in which they lead as
    /// far as possible. The result contains the connection of each side, or -1.
    /// </summary>
    public static int[] FindFenceConnectionPortsNew(FenceConnector connector, List<FenceConnector> connectedFences)
    {
        var scores = connectedFences.ConvertAll(other =>
        {
            VectorMath.Direction(connector.X, connector.Y, other.X, other.Y, out var x, out var y);
            return new[] { y, x, -y, -x };
        });

        var best = new int[4];
        var bestSum = float.NegativeInfinity;
        Permutations.Permutate([0, 1, 2, 3], 0, order =>
        {
            var sum = 0f;
            for (var i = 0; i < scores.Count; i++)
                sum += scores[i][order[i]];

            if (sum > bestSum)
            {
                best = [.. order];
                bestSum = sum;
            }

        });

        int[] ports = [-1, -1, -1, -1];
        for (var i = 0; i < connectedFences.Count; i++)
            ports[best[i]] = i;

        return ports;
    }

    public static int CountSharedConnections(List<FenceConnector> connectionsA, List<FenceConnector> connectionsB) =>
        connectionsA.Count(connectionsB.Contains);

    /// <summary>Counts the areas that both connectors touch. With ignoreBlack, regions that can't be walked on are left out.</summary>
    public static int CountSharedAreas(FenceConnector a, FenceConnector b, bool ignoreBlack) =>
        a.Areas.Count(area => (area >= 1 || !ignoreBlack) && b.Areas.Contains(area));

    /// <summary>Returns the first other group to the north, south, east or west, or 0.</summary>
    public static int FindUnveilGroupNeighbour(int x, int y, int currentId, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var north = FindUnveilGroupN(x, y, unveilGrid, textureWidth, textureHeight);
        if (north != 0 && north != currentId)
            return north;

        var south = FindUnveilGroupS(x, y, unveilGrid, textureWidth);
        if (south != 0 && south != currentId)
            return south;

        var east = FindUnveilGroupE(x, y, unveilGrid, textureWidth);
        if (east != 0 && east != currentId)
            return east;

        var west = FindUnveilGroupW(x, y, unveilGrid, textureWidth);
        return west != currentId ? west : 0;
    }

    /// <summary>
    /// Closes gaps beside a connector. Each empty cell next to it joins a neighbouring group. If that group is only round a corner,
    /// the cell in the corner joins it too.
    /// </summary>
    public static void FixOpenFenceConnectors(int x, int y, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        Close(x - 1, y, FindUnveilGroupNS, (0, 1), (0, -1));
        Close(x + 1, y, FindUnveilGroupNS, (0, 1), (0, -1));
        Close(x, y - 1, FindUnveilGroupEW, (1, 0), (-1, 0));
        Close(x, y + 1, FindUnveilGroupEW, (1, 0), (-1, 0));

        void Close(int cellX, int cellY, Func<int, int, int[], int, int, int> findBeside, params ReadOnlySpan<(int X, int Y)> sides)
        {
            if (!IsInside(cellX, cellY) || unveilGrid[cellX + textureWidth * cellY] != 0)
                return;

            var group = findBeside(cellX, cellY, unveilGrid, textureWidth, textureHeight);
            unveilGrid[cellX + textureWidth * cellY] = group;

            for (var i = 0; i < sides.Length && group == 0; i++)
            {
                if (!IsInside(x + sides[i].X, y + sides[i].Y))
                    continue;

                group = Math.Max(0, unveilGrid[x + sides[i].X + textureWidth * (y + sides[i].Y)]);
                unveilGrid[cellX + textureWidth * cellY] = group;
                if (group != 0)
                    unveilGrid[cellX + sides[i].X + textureWidth * (cellY + sides[i].Y)] = group;
            }
        }

        bool IsInside(int cellX, int cellY) => cellX >= 0 && cellX < textureWidth && cellY >= 0 && cellY < textureHeight;
    }

    public static int FindUnveilGroupNS(int x, int y, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var north = FindUnveilGroupN(x, y, unveilGrid, textureWidth, textureHeight);
        return north != 0 ? north : FindUnveilGroupS(x, y, unveilGrid, textureWidth);
    }

    public static int FindUnveilGroupEW(int x, int y, int[] unveilGrid, int textureWidth, int textureHeight)
    {
        var east = FindUnveilGroupE(x, y, unveilGrid, textureWidth);
        return east != 0 ? east : FindUnveilGroupW(x, y, unveilGrid, textureWidth);
    }

    public static int FindUnveilGroupN(int x, int y, int[] unveilGrid, int textureWidth, int textureHeight) =>
        y < textureHeight - 1 ? Math.Max(0, unveilGrid[x + textureWidth * (y + 1)]) : 0;

    public static int FindUnveilGroupS(int x, int y, int[] unveilGrid, int textureWidth) =>
        y > 0 ? Math.Max(0, unveilGrid[x + textureWidth * (y - 1)]) : 0;

    public static int FindUnveilGroupE(int x, int y, int[] unveilGrid, int textureWidth) =>
        x < textureWidth - 1 ? Math.Max(0, unveilGrid[x + 1 + textureWidth * y]) : 0;

    public static int FindUnveilGroupW(int x, int y, int[] unveilGrid, int textureWidth) =>
        x > 0 ? Math.Max(0, unveilGrid[x - 1 + textureWidth * y]) : 0;
}
