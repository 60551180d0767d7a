/*
 * Checks the drawing helpers of stage generation on small grids whose result can be worked out by
 * hand. Pixels are stored row by row, so index i means x = i % width and y = i / width.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class RasterTests
{
    /// <summary>
    /// Width 3 reaches one pixel to either side of a point, while an even width reaches further
    /// left and up: width 2 at (4, 4) covers 3 to 4.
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
    public void Signed_distance_is_positive_above_the_edge_and_negative_below()
    {
        float[] pixels =
        [
            0, 0, 0, 0,
            0, 1, 1, 1,
            0, 1, 1, 1,
        ];

        // The size is the distance to the nearest pixel on the other side of the 0.5 threshold:
        // the top left corner is √2 from (1, 1).
        float[] expected =
        [
            -MathF.Sqrt(2), -1, -1, -1,
            -1, 1, 1, 1,
            -1, 1, 2, 2,
        ];

        Assert.Equal(expected, DistanceField.GenerateSignedDistanceMap(pixels, 0.5f, 4, 3));
    }
}
