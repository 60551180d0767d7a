/*
 * Arranges circles by pushing overlapping ones apart, pulling distant ones closer, scaling their
 * radii and keeping them within limits, and then finds out which are neighbours. The methods that
 * move or scale circles change the given list in place. Since Ball is a struct, they work on
 * copies and have to write them back. The area returned by SolveCollisions is what
 * AdjustRadiusToMatchFillPercentage takes as totalArea. CalculateEdges reads the positions as they
 * are, so its distances are outdated once circles move again.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration.Delaunay;

namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>
/// Distributes the circles of a stage. Within a pass, each circle is moved according to the current places of the others.
/// </summary>
public static class BallSimulation
{
    /// <summary>
    /// Has to equal the number of points that GenerateRectPoints puts at the front of the list,
    /// because CalculateEdges subtracts it to turn a point index into a circle index.
    /// </summary>
    private const int FramePointCount = 8;

    /// <summary>Moves overlapping circles apart, smaller ones further than larger ones. Returns their total area.</summary>
    public static float SolveCollisions(List<Ball> balls, int fixedBalls, float smooth)
    {
        if (balls.Count < 1)
            return 0f;

        var totalArea = Area(balls[0]);
        for (var i = 0; i < balls.Count - 1; i++)
        {
            for (var j = i + 1; j < balls.Count; j++)
            {
                // The first fixedBalls circles stay in place, so pairs of two fixed ones are
                // skipped. As i is smaller than j, only the first circle of a mixed pair can be
                // the fixed one.
                if (i >= fixedBalls || j >= fixedBalls)
                    PushApart(balls, i, j, i < fixedBalls, smooth);
            }

            totalArea += Area(balls[i + 1]);
        }

        return totalArea;
    }

    /// <summary>Moves each circle but the last towards the nearest one after it.</summary>
    public static void ApplyMaxDistance(List<Ball> balls, float maxDistance)
    {
        // The last circle has no later one to move to. A circle can drift away again from one
        // moved earlier in the same pass, so one pass doesn't guarantee the distance for all.
        for (var i = 0; i < balls.Count - 1; i++)
        {
            var (nearest, gap) = FindNearestLaterBall(balls, i);
            if (gap <= maxDistance)
                continue;

            var ball = balls[i];
            VectorMath.Direction(ball.PositionX, ball.PositionY, nearest.PositionX, nearest.PositionY, out var dirX, out var dirY);
            // With a gap of 12 and a maximum of 5, the circle moves by 7, which leaves a gap of
            // exactly 5.
            ball.PositionX += dirX * (gap - maxDistance);
            ball.PositionY += dirY * (gap - maxDistance);
            balls[i] = ball;
        }
    }

    /// <summary>Changes the radii by half of what is missing for the circles to fill the wanted area.</summary>
    public static void AdjustRadiusToMatchFillPercentage(List<Ball> balls, float fillArea, float totalArea)
    {
        // For a ratio of 2, a radius of 4 becomes 4 + (8 - 4) * 0.5 = 6. At a ratio of 1 nothing
        // changes. The total area has to be above 0 unless the list is empty.
        var ratio = fillArea / totalArea;
        for (var i = 0; i < balls.Count; i++)
        {
            var radius = balls[i].Radius;
            balls[i] = balls[i] with { Radius = radius + (ratio * radius - radius) * 0.5f };
        }
    }

    public static void ClampToBoundaries(List<Ball> balls, float boundaryXMin, float boundaryYMin, float boundaryXMax, float boundaryYMax)
    {
        for (var i = 0; i < balls.Count; i++)
        {
            var ball = balls[i];
            // The limits are narrowed by the radius so that the whole circle stays inside, not
            // just its centre: from 0 to 100, a radius of 10 allows 10 to 90. The diameter has to
            // fit, or the lower limit exceeds the upper one.
            ball.PositionX = VectorMath.Clamp(ball.PositionX, ball.Radius + boundaryXMin, boundaryXMax - ball.Radius);
            ball.PositionY = VectorMath.Clamp(ball.PositionY, ball.Radius + boundaryYMin, boundaryYMax - ball.Radius);
            balls[i] = ball;
        }
    }

    /// <summary>Connects circles whose centres are neighbours in a triangulation.</summary>
    public static List<BallConnection> CalculateEdges(List<Ball> balls, float boundaryWidth, float boundaryHeight)
    {
        DelaunayTriangulator.GenerateRectPoints(0f, 0f, boundaryWidth, boundaryHeight, out var points, out var frame);
        points.AddRange(balls.Select(ball => new Point(ball.PositionX, ball.PositionY)));

        var edges = new List<BallConnection>();
        // Because of rounding, a pair can have two distances that differ in the last bit. Both are kept.
        var known = new HashSet<(int, int, float)>();
        foreach (var triangle in DelaunayTriangulator.BowyerWatson(points, frame))
        {
            // The frame points come first in the list, so their index becomes negative here and
            // AddEdge drops their edges.
            var corners = Array.ConvertAll(triangle.Vertices, vertex => points.IndexOf(vertex) - FramePointCount);
            AddEdge(corners[0], corners[1]);
            AddEdge(corners[1], corners[2]);
            AddEdge(corners[2], corners[0]);
        }

        return edges;

        void AddEdge(int ball1, int ball2)
        {
            if (ball1 < 0 || ball2 < 0)
                return;

            var distance = CalculateBallEdgeDistance(ball1, ball2, balls);
            // Two triangles can share an edge and name its ends in opposite order. Sorting the
            // pair makes both match, and the edge keeps the order in which it was first found.
            if (known.Add((Math.Min(ball1, ball2), Math.Max(ball1, ball2), distance)))
                edges.Add(new BallConnection(ball1, ball2, distance));
        }
    }

    public static float CalculateBallEdgeDistance(int ball1, int ball2, List<Ball> balls) =>
        CalculateBallEdgeDistance(balls[ball1], balls[ball2]);

    /// <summary>Returns the gap between the edges of two circles. It is negative if they overlap.</summary>
    public static float CalculateBallEdgeDistance(Ball ball1, Ball ball2) =>
        VectorMath.Distance(ball1.PositionX, ball1.PositionY, ball2.PositionX, ball2.PositionY) - ball1.Radius - ball2.Radius;

    private static float Area(Ball ball) => ball.Radius * (ball.Radius * VectorMath.PI);

    private static void PushApart(List<Ball> balls, int i, int j, bool isFirstFixed, float smooth)
    {
        var ball = balls[i];
        var other = balls[j];
        var offsetX = other.PositionX - ball.PositionX;
        var offsetY = other.PositionY - ball.PositionY;
        var distance = VectorMath.Distance(offsetX, offsetY);
        var overlap = distance - (ball.Radius + other.Radius);
        if (overlap >= 0f)
            return;

        VectorMath.Normalize(offsetX, offsetY, distance, out var dirX, out var dirY);
        // A fixed first circle stays where it is, and the other one moves by half of the overlap,
        // regardless of smooth.
        if (isFirstFixed)
        {
            other.PositionX -= overlap * 0.5f * dirX;
            other.PositionY -= overlap * 0.5f * dirY;
        }
        else
        {
            // Each circle moves in proportion to the other's radius. With radii 6 and 2, an
            // overlap of 2 and smooth 1, the large one moves by 0.5 and the small one by 1.5.
            // Since overlap is negative, adding the shift moves the first circle away from the
            // other.
            var half = (ball.Radius + other.Radius) * 0.5f;
            var shift = overlap * smooth * 0.5f;
            ball.PositionX += other.Radius / half * (shift * dirX);
            ball.PositionY += other.Radius / half * (shift * dirY);
            other.PositionX -= ball.Radius / half * (shift * dirX);
            other.PositionY -= ball.Radius / half * (shift * dirY);
        }

        balls[i] = ball;
        balls[j] = other;
    }

    /// <summary>
    /// Of several circles with the same gap, the first one wins. Without a later circle, the gap
    /// stays at float.MaxValue and the circle is an empty default.
    /// </summary>
    private static (Ball Ball, float Gap) FindNearestLaterBall(List<Ball> balls, int index)
    {
        var nearest = default(Ball);
        var smallestGap = float.MaxValue;
        for (var j = index + 1; j < balls.Count; j++)
        {
            var gap = CalculateBallEdgeDistance(balls[index], balls[j]);
            if (gap < smallestGap)
            {
                nearest = balls[j];
                smallestGap = gap;
            }
        }

        return (nearest, smallestGap);
    }
}
