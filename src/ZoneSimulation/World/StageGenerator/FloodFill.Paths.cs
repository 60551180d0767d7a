namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public static partial class FloodFill
{
    /// <summary>
    /// Returns the tree of the cheapest paths from the start circle. Each circle is connected to the one from which it was reached, nearest
    /// first. The first connection is from the start to itself. With a distance scale of 0 the distance itself counts, and with 1 its
    /// square.
    /// </summary>
    public static List<BallConnection> EvaluateMovementOptions(
        int startIndex, List<BallConnection> connections, int pointCount, float distanceScale)
    {
        var connectionsOf = Enumerable.Range(0, pointCount).Select(_ => new List<BallConnection>()).ToArray();
        foreach (var connection in connections)
        {
            connectionsOf[connection.Ball1].Add(connection);
            connectionsOf[connection.Ball2].Add(connection);
        }

        var open = new List<PathfindingNode> { new(startIndex, 0f, 0) };
        var settled = new List<PathfindingNode>();
        var isSettled = new bool[pointCount];

        while (open.Count > 0)
        {
            var next = FindNextOpenNode(open);
            var node = open[next];
            open.RemoveAt(next);
            settled.Add(node);
            isSettled[node.Index] = true;

            foreach (var connection in connectionsOf[node.Index])
            {
                var other = connection.Ball1 == node.Index ? connection.Ball2 : connection.Ball1;
                if (!isSettled[other])
                    AddOrUpdateOpenNode(new(other, StepCost(connection.Distance, distanceScale) + node.Distance, settled.Count - 1), open);
            }
        }

        return settled.ConvertAll(node => new BallConnection(node.Index, settled[node.FromIndex].Index, node.Distance));
    }

    public static int FindNextOpenNode(List<PathfindingNode> openList)
    {
        var best = 0;
        for (var i = 1; i < openList.Count; i++)
        {
            if (openList[i].Distance < openList[best].Distance)
                best = i;
        }

        return best;
    }

    public static void AddOrUpdateOpenNode(PathfindingNode node, List<PathfindingNode> openList)
    {
        var known = openList.FindIndex(other => other.Index == node.Index);
        if (known < 0)
            openList.Add(node);
        else if (node.Distance < openList[known].Distance)
            openList[known] = node;
    }

    private static float StepCost(float distance, float distanceScale) =>
        MathF.Max(0.01f, distance + (distance * distance - distance) * distanceScale);
}

/// <summary>A circle that was reached with some cost. FromIndex is the position of the circle before it in the list of results.</summary>
public readonly record struct PathfindingNode(int Index, float Distance, int FromIndex);
