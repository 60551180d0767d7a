/*
 * Checks how lines, curves and distances are drawn into flat arrays of pixels in rows. Thick lines
 * write the pixels themselves, while connected lines and curves report points to a callback, and a
 * walk only reads pixels.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class RasterTests
{
    /// <summary>
    /// A square starts width / 2 pixels before the point, rounded down. Width 3 thus covers one
    /// pixel on both sides, and width 2 at 4 covers 3 and 4. Width 4 at 0 would cover -2 to 1, of
    /// which 0 and 1 remain.
    /// </summary>
    [Theory]
    [InlineData(2, 5, 6, 5, 3, 1, 4, 7, 6)]
    [InlineData(4, 4, 4, 4, 2, 3, 3, 4, 4)]
    [InlineData(0, 0, 0, 9, 4, 0, 0, 1, 9)] // clipped at the border
    public void Thick_line_fills_a_square_around_each_point(
        int x, int y, int x2, int y2, int width, int left, int top, int right, int bottom)
    {
        var pixels = new bool[100];
        LineDrawing.Line(x, y, x2, y2, width, true, pixels, 10, 10);

        Assert.Equal(
            Enumerable.Range(0, 100).Where(i => i % 10 >= left && i % 10 <= right && i / 10 >= top && i / 10 <= bottom),
            Enumerable.Range(0, 100).Where(i => pixels[i]));
    }

    [Fact]
    public void Connected_line_never_steps_diagonally()
    {
        var points = new List<(int, int)>();
        LineDrawing.DrawConnectedLine(0, 0, 3, 2, 10, 10, (x, y) => points.Add((x, y)));

        Assert.Equal([(0, 0), (1, 0), (1, 1), (2, 1), (2, 2), (3, 2)], points);
    }

    [Fact]
    public void Clamped_line_ends_where_it_should_however_wide()
    {
        var pixels = new bool[100];
        // The width is 3 throughout, as minimum and maximum are equal. An ordinary line would also
        // fill x = 2 and x = 7, but here only the rows 4 to 6 widen.
        LineDrawing.LineRandomWidthClamped(3, 5, 6, 5, 3, 3, true, pixels, 10, 10, new ProceduralStageRandom(1));

        Assert.Equal([43, 44, 45, 46, 53, 54, 55, 56, 63, 64, 65, 66], Enumerable.Range(0, 100).Where(i => pixels[i]));
    }

    [Fact]
    public void Curve_passes_its_vertex_without_gaps_and_repetitions()
    {
        var points = new List<(int X, int Y)>();
        // The curve is pulled towards (4, 8) but passes half way to it, at (4, 4). A sum of 1
        // below excludes both repeated points, with 0, and diagonal steps, with 2.
        LineDrawing.DrawConnectedCurve(0, 0, 8, 0, 4, 8, 10, 10, (x, y) => points.Add((x, y)));

        Assert.Equal([(0, 0), (4, 4), (8, 0)], [points[0], points[points.Count / 2], points[^1]]);
        Assert.All(
            points.Zip(points.Skip(1)),
            step => Assert.Equal(1, Math.Abs(step.First.X - step.Second.X) + Math.Abs(step.First.Y - step.Second.Y)));
    }

    [Theory]
    [InlineData(0, false, 4, 0)]
    [InlineData(1, true, 1, 2)]
    public void Walk_ends_at_the_first_obstacle(int row, bool isBlocked, int hitX, int obstacleX)
    {
        int[] pixels =
        [
            0, 0, 0, 0, 0,
            0, 0, 1, 0, 1,
        ];

        // The hit is the last free pixel, here x = 1 before the obstacle at x = 2. Without an
        // obstacle it's the end of the line, and the obstacle is (0, 0), which is also a real
        // pixel, so only the return value tells the cases apart.
        Assert.Equal(isBlocked, LineDrawing.WalkLineUntilObstacle(0, row, 4, row, 0, pixels, 5, 2, out var hit, out var obstacle));
        Assert.Equal((hitX, row), hit);
        Assert.Equal((obstacleX, isBlocked ? row : 0), obstacle);
    }

    [Fact]
    public void Signed_distance_is_positive_above_the_edge_and_negative_below()
    {
        float[] pixels =
        [
            0, 0, 0, 0,
            0, 1, 1, 1,
            0, 1, 1, 1,
        ];

        // Distances go to the nearest pixel on the other side of the threshold: the first corner
        // is a diagonal step from (1, 1). The border of the map doesn't count as an edge, so the
        // last pixel has 2 and not 1.
        float[] expected =
        [
            -MathF.Sqrt(2), -1, -1, -1,
            -1, 1, 1, 1,
            -1, 1, 2, 2,
        ];

        Assert.Equal(expected, DistanceField.GenerateSignedDistanceMap(pixels, 0.5f, 4, 3));
    }
}
