/*
 * Turns a few points into a smooth curve once, in the constructor, and then measures distances to
 * the resulting short straight steps. `Along` computes the curve, and `CircleAround` encloses each
 * stretch between two given points. `DistanceTo` uses these circles to skip stretches that can't
 * be nearest. At least two points are required.
 */
namespace Pallmere.Content.World;

/// <summary>A smooth line through points on the ground, such as a road or the bed of a river.</summary>
public sealed class Trail
{
    private const int StepsPerPoint = 8;

    private readonly Vector2[] _line;

    /// <summary>
    /// A circle around each section between two given points. It makes the distance much faster to calculate, which is needed about a
    /// million times for a land.
    /// </summary>
    private readonly (Vector2 Middle, float Radius)[] _stretches;

    public Trail(params Vector2[] points)
    {
        // Neighbouring stretches share a point, hence the single extra one: 4 points give 3 × 8 +
        // 1 = 25.
        _line = new Vector2[(points.Length - 1) * StepsPerPoint + 1];
        for (var i = 0; i < _line.Length; i++)
            _line[i] = Along(points, i / (float)StepsPerPoint);
        _stretches = [.. Enumerable.Range(0, points.Length - 1).Select(CircleAround)];
    }

    public float DistanceTo(Vector2 place)
    {
        var least = float.PositiveInfinity;
        // Each middle lies on the line itself, so the nearest one is an upper limit for the result
        // and lets the next loop skip more.
        foreach (var (middle, _) in _stretches)
            least = Math.Min(least, Vector2.Distance(place, middle));
        for (var i = 0; i < _stretches.Length; i++)
        {
            // Nothing inside a circle is nearer than the distance to its middle minus its radius.
            // At distance 10 and radius 3 that is 7, so the stretch is skipped if 6 has already
            // been found.
            if (Vector2.Distance(place, _stretches[i].Middle) - _stretches[i].Radius <= least)
                least = Math.Min(least, DistanceTo(place, StepsOf(i)));
        }

        return least;
    }

    private static float DistanceTo(Vector2 place, ReadOnlySpan<Vector2> line)
    {
        var least = float.PositiveInfinity;
        for (var i = 1; i < line.Length; i++)
        {
            var start = line[i - 1];
            var way = line[i] - line[i - 1];
            // Clamping keeps the nearest point between the ends of the step. The lower limit
            // avoids a division by zero where two points coincide.
            var share = Math.Clamp(Vector2.Dot(place - start, way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
            least = Math.Min(least, Vector2.DistanceSquared(place, start + way * share));
        }

        return MathF.Sqrt(least);
    }

    /// <summary>
    /// Includes the first point of the next stretch, as otherwise the step between them would be
    /// missing.
    /// </summary>
    private ReadOnlySpan<Vector2> StepsOf(int stretch) => _line.AsSpan(stretch * StepsPerPoint, StepsPerPoint + 1);

    private (Vector2 Middle, float Radius) CircleAround(int stretch)
    {
        var steps = StepsOf(stretch).ToArray();
        var middle = steps[StepsPerPoint / 2];
        return (middle, steps.Max(step => Vector2.Distance(step, middle)));
    }

    private static Vector2 Along(Vector2[] points, float place)
    {
        // The last sample lies on the last point, where no section begins. It counts as the end of
        // the section before, with `t` = 1.
        var i = Math.Min((int)place, points.Length - 2);
        var before = points[Math.Max(i - 1, 0)];
        var from = points[i];
        var to = points[i + 1];
        var after = points[Math.Min(i + 2, points.Length - 1)];
        var t = place - i;
        // A Catmull-Rom spline, which passes through the given points: `t` = 0 yields `from` and
        // `t` = 1 yields `to`. At both ends of the trail, the end point also serves as its own
        // missing neighbour.
        return 0.5f * (
            2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * (t * t)
            + (3 * from - before - 3 * to + after) * (t * t * t));
    }
}
