namespace Pallmere.Game.People;

/// <summary>Answers questions about paths before a character starts to move. It must only be used on the main thread.</summary>
public static class AiUtils
{
    private const int RingStep = 5;
    private const int RingReach = 170;

    private static readonly NavMeshPath CachedPath = new();

    /// <summary>Finds a reachable point at a distance from the target, as near to the character as possible.</summary>
    public static bool FindValidTargetPositionInRadius(
        NavMeshAgent navMeshAgent, Vector3 characterPosition, Vector3 targetPosition, float radius, float tolerance,
        out Vector3 movementPosition)
    {
        var toCharacter = characterPosition - targetPosition;
        var side = Rotation.Look(toCharacter.IsZero() ? navMeshAgent.Transform.Forward : toCharacter);
        movementPosition = default;
        for (var angle = 0; angle <= RingReach; angle += RingStep)
        {
            if (Accepts(angle, out movementPosition) || angle > 0 && Accepts(-angle, out movementPosition))
                return true;
        }

        return false;

        bool Accepts(float angle, out Vector3 reached)
        {
            var candidate = targetPosition + (side * Rotation.Euler(0, angle, 0)).Rotate(VectorMaths.Forward) * radius;
            return FindValidTargetPosition(candidate, navMeshAgent, 0, out reached, false)
                && IsAtPosition(reached, targetPosition, radius + tolerance);
        }
    }

    /// <summary>
    /// Finds the reachable point that is nearest to the target. If there is no path at all, it can return the nearest ground within the
    /// radius.
    /// </summary>
    public static bool FindValidTargetPosition(
        Vector3 targetPosition, NavMeshAgent navMeshAgent, float radius, out Vector3 validTargetPosition, bool tryClosestEdge)
    {
        validTargetPosition = default;
        if (!navMeshAgent.IsOnNavMesh)
            return false;
        if (!navMeshAgent.CalculatePath(targetPosition, CachedPath))
            return tryClosestEdge && FindPositionOnNavMesh(targetPosition, radius, out validTargetPosition);
        validTargetPosition = CachedPath.Corners[^1];
        return true;
    }

    public static bool FindPositionOnNavMesh(Vector3 targetPosition, float radius, out Vector3 result)
    {
        var isFound = NavMesh.SamplePosition(targetPosition, radius, out var hit);
        result = hit.Position;
        return isFound;
    }

    public static bool IsAtPosition(Vector3 position, Vector3 targetPosition, float minDistance) =>
        Vector3.DistanceSquared(position, targetPosition) <= minDistance * minDistance;

    public static bool HasPathWithinDistance(Vector3 position, Vector3 targetPosition, float maxPathDistance, NavMeshPath path) =>
        NavMesh.CalculatePath(position, targetPosition, path) && CalculatePathLength(path) <= maxPathDistance;

    public static float CalculatePathLength(NavMeshPath path) => BezierCurveUtil.CalculateLength(path.Corners);

    /// <summary>Returns the speed, which is higher for more distant targets.</summary>
    public static float CalculateTargetSpeed(Vector3 targetPosition, BehaviourLayerData data)
    {
        var distance = Vector3.Distance(data.Transform.Position, targetPosition);
        if (distance < data.WalkingThreshold)
            return data.WalkingSpeed;
        return distance >= data.RunningThreshold
            ? data.RunningSpeed
            : float.Lerp(
                data.WalkingSpeed, data.RunningSpeed, (distance - data.WalkingThreshold) / (data.RunningThreshold - data.WalkingThreshold));
    }

    public static RayHit GetNearestHit(RayHit[] raycastHits, int hits) => raycastHits.Take(hits).MinBy(static hit => hit.Distance);

    public static RayHit GetNearestHit(RayHit[] raycastHits, int hits, Vector3 target) =>
        raycastHits.Take(hits).MinBy(hit => Vector3.DistanceSquared(hit.Point, target));

    public static void TeleportAIToTarget(NavMeshAgent agent, Vector3 targetPosition, Quaternion targetRotation)
    {
        agent.Warp(targetPosition);
        agent.Transform.Rotation = targetRotation;
    }

    /// <summary>
    /// Finds the point on the path at a distance from its end, and the direction of the path there. It fails if the path is shorter than
    /// that.
    /// </summary>
    public static bool FindValidWarpPosition(
        NavMeshAgent navMeshAgent, Vector3 targetPosition, float radius, out Vector3 warpPosition, out Quaternion warpRotation)
    {
        warpPosition = default;
        warpRotation = Quaternion.Identity;
        if (!FindValidTargetPosition(targetPosition, navMeshAgent, radius, out var end, true)
            || !navMeshAgent.CalculatePath(end, CachedPath))
        {
            return false;
        }

        var left = radius;
        for (var i = CachedPath.Corners.Count - 1; i > 0; i--)
        {
            var back = CachedPath.Corners[i - 1] - CachedPath.Corners[i];
            if (back.Length() < left)
            {
                left -= back.Length();
                continue;
            }

            warpPosition = CachedPath.Corners[i] + back.Normalized() * left;
            warpRotation = Rotation.Look(-(back with { Y = 0 }));
            if (FindValidTargetPosition(warpPosition, navMeshAgent, radius, out var confirmed, true))
                warpPosition = confirmed;
            return true;
        }

        return false;
    }
}
