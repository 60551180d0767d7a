namespace Pallmere.Engine.Navigation;

/// <summary>Answers questions about the ground that is in use. Distances are measured on the ground, without heights.</summary>
public static class NavMesh
{
    /// <summary>How far beside the mesh a figure may stand and still find its way back: from the middle of a house to its wall.</summary>
    public const float Reach = 3.5f;

    private static readonly NavMeshData Empty = new();

    public static NavMeshData? Active { get; set; }

    internal static NavGrid Grid => Data.Grid;

    internal static int Version => Data.Version;

    private static NavMeshData Data => Active ?? Empty;

    /// <summary>
    /// Finds a path to the target or as near to it as possible. Returns false only when there is no ground near the start.
    /// </summary>
    public static bool CalculatePath(Vector3 from, Vector3 to, NavMeshPath path)
    {
        path.Clear();
        if (!Grid.FindNearest(from, Reach, NavGrid.AnyRegion, out var start))
            return false;
        var region = Grid.RegionAt(start);
        if (!Grid.FindNearest(to, float.PositiveInfinity, region, out var end))
            return false;
        Data.Finder.Find(start, end, path.CornerList);
        path.Status = DistanceOverGround(end, to) < Grid.CellSize / 10 ? NavMeshPathStatus.Complete : NavMeshPathStatus.Partial;
        path.Target = to;
        path.Version = Version;
        return true;
    }

    /// <summary>Finds the nearest point on which a figure can stand.</summary>
    public static bool SamplePosition(Vector3 point, float radius, out NavMeshHit hit)
    {
        var isFound = Grid.FindNearest(point, radius, NavGrid.AnyRegion, out var nearest);
        hit = isFound ? new NavMeshHit(nearest, DistanceOverGround(nearest, point)) : default;
        return isFound;
    }

    /// <summary>Finds the nearest edge of the ground, from inside or outside.</summary>
    public static bool FindClosestEdge(Vector3 point, out NavMeshHit hit)
    {
        var beyond = point;
        if (Grid.RegionAt(point) != NavGrid.Closed)
            Grid.FindNearest(point, float.PositiveInfinity, NavGrid.Closed, out beyond);
        if (!SamplePosition(beyond, float.PositiveInfinity, out hit))
            return false;
        hit = hit with { Distance = DistanceOverGround(hit.Position, point) };
        return true;
    }

    /// <summary>Returns true when something blocks a straight walk. Either way, the hit tells how far the walk can go.</summary>
    public static bool Raycast(Vector3 from, Vector3 to, out NavMeshHit hit)
    {
        var share = Grid.Trace(from, to);
        hit = new NavMeshHit(Vector3.Lerp(from, to, share), DistanceOverGround(from, to) * share);
        return share < 1;
    }

    internal static float DistanceOverGround(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
