/*
 * Places the objects that a stage must contain, each by its own rule: in any area, or near a
 * wanted distance from the start. Distances are measured once before the first placement, along
 * the path for circles and from neighbour to neighbour for areas. Each distance array runs
 * parallel to a list of groups, so an index found in one is valid in the other. A successful
 * placement by distance sets its entry to -1, which keeps later objects with the same rule away
 * from it. An object that finds no place stops the generation with an exception unless it is
 * optional.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public partial class StageObjectGenerationStep
{
    /// <summary>
    /// Bounds the search, because a circle without a connection to the start would otherwise keep
    /// it running forever.
    /// </summary>
    private const int MaxDistanceSweeps = 1001;

    /// <summary>Computes each circle's distance from the start along the path, and returns the largest.</summary>
    public static float CalculatePoiDistancesToStart(float[] ballDistancesToStart, MapShapeGenerationStep mapShapeGenerationStep)
    {
        var balls = mapShapeGenerationStep.Balls;
        var open = Enumerable.Range(0, balls.Count).ToList();
        // Zero means that a distance isn't known yet, so the start needs a small positive value.
        // The array therefore has to arrive filled with zeros, and every distance along the path
        // includes this 0.01.
        ballDistancesToStart[mapShapeGenerationStep.StartPoint] = 0.01f;
        open.Remove(mapShapeGenerationStep.StartPoint);

        var maxDistance = 0f;
        for (var sweep = 0; open.Count > 0; sweep++)
        {
            if (sweep >= MaxDistanceSweeps)
                throw new InvalidOperationException("could not find ball connections");

            // Runs backwards so that RemoveAt doesn't shift entries that are still to be visited.
            // With start 0 and edges 0-1 of length 10 and 1-2 of length 5, the first sweep skips
            // circle 2 and sets circle 1 to 10.01; the second sets circle 2 to 15.01.
            for (var i = open.Count - 1; i >= 0; i--)
            {
                var distance = FindDistance(open[i]);
                if (distance <= 0f)
                    continue;

                ballDistancesToStart[open[i]] = distance;
                maxDistance = Math.Max(maxDistance, distance);
                open.RemoveAt(i);
            }
        }

        return maxDistance;

        float FindDistance(int index)
        {
            // The first edge with a known other end decides, in the order of PathEdges. Where the
            // path has loops, the result needn't be the shortest way.
            foreach (var edge in mapShapeGenerationStep.PathEdges)
            {
                if (edge.Ball1 == index && ballDistancesToStart[edge.Ball2] > 0f)
                    return ballDistancesToStart[edge.Ball2] + Length(edge);

                if (edge.Ball2 == index && ballDistancesToStart[edge.Ball1] > 0f)
                    return ballDistancesToStart[edge.Ball1] + Length(edge);
            }

            return 0f;
        }

        float Length(BallConnection edge)
        {
            var ball1 = balls[edge.Ball1];
            var ball2 = balls[edge.Ball2];
            return VectorMath.Distance(ball1.PositionX, ball1.PositionY, ball2.PositionX, ball2.PositionY);
        }
    }

    /// <summary>
    /// Computes each area's distance from the start through its neighbours, and returns the largest. An area keeps the first distance that
    /// is found. Areas that can't be reached keep their old one.
    /// </summary>
    public float CalculateUnveilGroupDistancesToStart(
        int startUnveilGroupId, Dictionary<int, GroupMetaData> groupMetaData, float[] spawnPositionDistances)
    {
        // The queue visits groups by number of steps from the start. A distance is the sum of the
        // straight lines between the groups' cells on that route, so a route with more but shorter
        // steps is not considered.
        var open = new Queue<(int Group, float Distance)>([(startUnveilGroupId, 0f)]);
        HashSet<int> known = [startUnveilGroupId];
        var maxDistance = 0f;

        while (open.TryDequeue(out var current))
        {
            var group = groupMetaData[current.Group];
            // Fences have index -1: the route leads through them and they count for the maximum,
            // but no distance is stored for them.
            if (group.SpawnIndex >= 0)
                spawnPositionDistances[group.SpawnIndex] = current.Distance;

            foreach (var id in ResultUnveilNeighbours[current.Group])
            {
                // The lookup comes first, so groups without metadata are neither entered nor
                // marked. Adding to known at this point, and not when the group is dequeued, keeps
                // a group from being queued twice.
                if (!groupMetaData.TryGetValue(id, out var neighbour) || !known.Add(id))
                    continue;

                var distance = VectorMath.Distance(group.X, group.Y, neighbour.X, neighbour.Y) + current.Distance;
                open.Enqueue((id, distance));
                maxDistance = Math.Max(maxDistance, distance);
            }
        }

        return maxDistance;
    }

    /// <summary>Returns the index of the unused distance that is nearest to the target, or -1. Used distances are negative.</summary>
    public static int FindBestPoiForTargetDistance(float targetDistance, float[] poiDistances)
    {
        var best = -1;
        var smallestDifference = 0f;
        for (var i = 0; i < poiDistances.Length; i++)
        {
            var difference = MathF.Abs(poiDistances[i] - targetDistance);
            // The first unused entry is accepted whatever its difference, and later ones must be
            // strictly nearer, so the lower index wins a tie. For target 10 and distances 4, -1
            // and 12 the differences are 6, skipped and 2, which gives index 2.
            if (poiDistances[i] >= 0f && (best < 0 || difference < smallestDifference))
            {
                best = i;
                smallestDifference = difference;
            }
        }

        return best;
    }

    /// <summary>
    /// Takes the middle entry of the cell list instead of computing a mean, so the result is a cell
    /// of the group but depends on the list's order. With five cells the third is used; if that is
    /// cell 37 and the width is 10, the result is (7, 3). The group must have at least one cell.
    /// </summary>
    public (float X, float Y) GetApproximateCenterCell(int unveilGroupId, int mapWidth)
    {
        var cells = ResultUnveilGroupCells[unveilGroupId];
        var cell = cells[cells.Count / 2];
        return (cell % mapWidth, cell / mapWidth);
    }

    private void PlaceRequiredObjects(
        List<StageGenerationRequiredWorldObject> requiredObjects, MapShapeGenerationStep mapShapeGenerationStep,
        List<int> ballGroups, int startGroup, List<int> unveilGroups, List<int> fenceUnveilGroups, int mapWidth,
        StageWorldObjectGeneration placement, ProceduralStageRandom random)
    {
        var ballDistances = new float[ballGroups.Count];
        var maxBallDistance = CalculatePoiDistancesToStart(ballDistances, mapShapeGenerationStep);

        // Collected before any object is placed, while the groups still have all their cells.
        // Fences are included because areas are reached through them.
        var groupMetaData = new Dictionary<int, GroupMetaData>();
        for (var i = 0; i < unveilGroups.Count; i++)
            AddMetaData(unveilGroups[i], i);
        foreach (var fence in fenceUnveilGroups)
            AddMetaData(fence, -1);

        var groupDistances = new float[unveilGroups.Count];
        var maxGroupDistance = CalculateUnveilGroupDistancesToStart(startGroup, groupMetaData, groupDistances);

        // The maxima stay fixed while entries are used up, so TargetDistance keeps its meaning for
        // every object: 0.5 with a maximum of 80 aims at 40.
        foreach (var required in requiredObjects)
        {
            var isPlaced = required.PlacementRule switch
            {
                RequiredWorldObjectPlacementRule.RandomNonFence =>
                    TryPlaceAnywhere(required.WorldObject, unveilGroups, placement, random),
                RequiredWorldObjectPlacementRule.NonFenceDistance => TryPlaceAtDistance(
                    required.WorldObject, maxGroupDistance * required.TargetDistance, groupDistances, unveilGroups, placement),
                RequiredWorldObjectPlacementRule.PoiDistance => TryPlaceAtDistance(
                    required.WorldObject, maxBallDistance * required.TargetDistance, ballDistances, ballGroups, placement),
                _ => throw new InvalidOperationException($"Unhandled spawn rule {required.PlacementRule}"),
            };

            if (!isPlaced && !required.Optional)
            {
                throw new InvalidOperationException(
                    $"Could not find spawn position for required object {GameEnum.GetName(required.WorldObject.ZoneType)}");
            }
        }

        void AddMetaData(int group, int spawnIndex)
        {
            var (x, y) = GetApproximateCenterCell(group, mapWidth);
            groupMetaData.Add(group, new GroupMetaData(spawnIndex, x, y));
        }
    }

    private static bool TryPlaceAnywhere(
        StageGenerationOption option, List<int> unveilGroups, StageWorldObjectGeneration placement, ProceduralStageRandom random)
    {
        // Starts at a random area and wraps round, so each area is visited once: start 3 of 5
        // gives 3, 4, 0, 1, 2. Areas that already hold an object, and the start area, are skipped.
        var start = random.Range(unveilGroups.Count);
        for (var i = 0; i < unveilGroups.Count; i++)
        {
            var group = unveilGroups[(start + i) % unveilGroups.Count];
            if (!placement.SpecialUnveilGroups.Contains(group) && placement.TryPlaceInArea(option, group))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Tries the groups, beginning at the wanted distance. Each group is used for one object, and when none is left the attempt fails.
    /// </summary>
    private static bool TryPlaceAtDistance(
        StageGenerationOption option, float targetDistance, float[] distances, List<int> groups, StageWorldObjectGeneration placement)
    {
        // Failed tries are crossed out only in this copy. A group that is too small for this
        // object stays available to the next one.
        var untried = (float[])distances.Clone();
        for (var i = 0; i < groups.Count; i++)
        {
            var next = FindBestPoiForTargetDistance(targetDistance, untried);
            untried[next] = -1f;
            if (!placement.TryPlaceInArea(option, groups[next]))
                continue;

            distances[next] = -1f;
            return true;
        }

        return false;
    }
}

/// <summary>The place of a group. The spawn index is its index among the areas, and -1 for fences.</summary>
public readonly record struct GroupMetaData(int SpawnIndex, float X, float Y);
