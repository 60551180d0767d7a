namespace Pallmere.Game.People;

public static class NavMeshUtil
{
    private const float GentleAngle = 45;
    private const float ParallelBelow = 0.0001f;

    public static float? GetPathLength(NavMeshPath? path) =>
        path is null or { Status: NavMeshPathStatus.Invalid } ? null : AiUtils.CalculatePathLength(path);

    /// <summary>
    /// Changes the start of a path so that a character continues straight ahead before it turns. It returns false if there isn't enough
    /// space.
    /// </summary>
    public static bool CreateStartPath(
        List<Vector3> wayPoints, Vector3 agentDirection, float optimalTurnRadius, float minimalTurnRadius, float optimalForwardDistance,
        float minimalForwardDistance)
    {
        var start = wayPoints[0];
        var toGoal = wayPoints[1] - wayPoints[0];
        var index = 1;
        var ahead = CheckDirectionalSpace(start, agentDirection, optimalForwardDistance);
        (Vector3 Side, float Radius)? turn = null;
        if (VectorMaths.Angle(agentDirection, toGoal) >= GentleAngle)
        {
            var left = Vector3.Cross(agentDirection, VectorMaths.Up);
            var inner = VectorMaths.Angle(toGoal, left) > 90 ? -left : left;
            turn = ahead > minimalForwardDistance
                ? ChooseSide(start + agentDirection * ahead, inner, optimalTurnRadius, minimalTurnRadius)
                : null;
            if (turn == null)
                return false;
        }

        CreateForwardWayPoints(wayPoints, ref index, agentDirection, ahead);
        if (turn is var (side, radius))
            CreateTurnWayPoints(wayPoints, ref index, agentDirection, side, radius);
        ConnectWayPoints(wayPoints, ref index);
        return true;
    }

    /// <summary>
    /// Finds the intersection of two lines on the ground plane. If <paramref name="isInfinite"/> is set, the point must be on both segments,
    /// contrary to the name.
    /// </summary>
    public static bool Intersect(
        bool isInfinite, Vector3 p1Start, Vector3 p1End, Vector3 p2Start, Vector3 p2End, out Vector3 intersectionPoint)
    {
        var first = p1End - p1Start;
        var second = p2End - p2Start;
        var apart = p1Start - p2Start;
        var denominator = Cross(first, second);
        intersectionPoint = default;
        if (Math.Abs(denominator) <= ParallelBelow)
            return false;
        var onFirst = Cross(second, apart) / denominator;
        var onSecond = Cross(first, apart) / denominator;
        intersectionPoint = p1Start + first * onFirst;
        return !isInfinite || onFirst is >= 0 and <= 1 && onSecond is >= 0 and <= 1;

        static float Cross(Vector3 a, Vector3 b) => a.X * b.Z - a.Z * b.X;
    }

    private static float CheckDirectionalSpace(Vector3 position, Vector3 direction, float maxDistance)
    {
        NavMesh.Raycast(position, position + direction * maxDistance, out var hit);
        return hit.Distance;
    }

    /// <summary>Chooses the side on which the goal is, unless there is more space on the other side.</summary>
    private static (Vector3 Side, float Radius)? ChooseSide(Vector3 from, Vector3 primary, float optimal, float minimal)
    {
        var near = FreeRadius(primary);
        var far = FreeRadius(-primary);
        if (near == optimal)
            return (primary, near);
        if (far == optimal || far >= near && far > minimal)
            return (-primary, far);
        return near > minimal ? (primary, near) : null;

        float FreeRadius(Vector3 side) =>
            NavMesh.FindClosestEdge(from + side * optimal, out var edge) ? Math.Min(optimal, edge.Distance) : 0;
    }

    private static void CreateForwardWayPoints(List<Vector3> wayPoints, ref int insertIndex, Vector3 agentDirection, float aheadDistance)
    {
        var from = wayPoints[insertIndex - 1];
        wayPoints.Insert(insertIndex++, from + agentDirection * aheadDistance / 2);
        wayPoints.Insert(insertIndex++, from + agentDirection * aheadDistance);
    }

    private static void CreateTurnWayPoints(
        List<Vector3> wayPoints, ref int insertIndex, Vector3 agentDirection, Vector3 agentSideVector, float radius)
    {
        var from = wayPoints[insertIndex - 1];
        var angle = VectorMaths.Angle(agentDirection, wayPoints[insertIndex] - from);
        if (angle > 90)
            wayPoints.Insert(insertIndex++, from + (agentDirection + agentSideVector) * radius / 2);
        if (angle > 135)
            wayPoints.Insert(insertIndex++, from + agentSideVector * radius);
    }

    private static void ConnectWayPoints(List<Vector3> wayPoints, ref int nextWayPointIndex)
    {
        var path = new NavMeshPath();
        NavMesh.CalculatePath(wayPoints[nextWayPointIndex - 1], wayPoints[nextWayPointIndex], path);
        for (var i = 1; i < path.Corners.Count - 1; i++)
            wayPoints.Insert(nextWayPointIndex++, path.Corners[i]);
    }
}
