/*
 * Checks the filling of regions in a grid, the search for a path over a set of pixels and the
 * cheapest ways between linked balls. Grids are flat arrays in rows, so a cell's index is x + y *
 * width.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class FloodFillTests
{
    [Fact]
    public void Fill_stays_within_rows_and_reports_cells_as_it_takes_them()
    {
        int[] grid =
        [
            1, 0, 1,
            1, 0, 0,
            0, 1, 1,
        ];

        HashSet<int> cells = [];
        // Cell 6 is free as well, but follows cell 5 only in the array and not in the grid, so it
        // must stay 0.
        FloodFill.Fill(1, 7, grid, 3, 3, cells);

        Assert.Equal([1, 4, 5], cells);
        Assert.Equal([1, 7, 1, 1, 7, 7, 0, 1, 1], grid);
    }

    [Theory]
    [InlineData(new[] { 1, 2, 3 }, 2, true)] // the target itself may be a stopper
    [InlineData(new[] { 1, 2, 3 }, 3, false)]
    [InlineData(new[] { 1, 5, 9, 8, 7, 3 }, 3, true)] // rows of four: 7 and 8 are neighbours
    public void Path_ends_at_stoppers_and_joins_rows(int[] pixels, int target, bool isReached) =>
        Assert.Equal(isReached, FloodFill.FindPath(1, target, [.. pixels], [2], 4));

    [Fact]
    public void Paths_take_cheap_links_first()
    {
        List<BallConnection> connections = [new(0, 1, 9f), new(0, 2, 2f), new(2, 1, 3f), new(3, 1, -5f)];

        // Ball 1 is reached through 2 for 2 + 3 = 5 instead of 9 directly. The link from 3 to 1 is
        // used backwards, and its negative cost counts as 0.01, so a step never makes a way
        // cheaper.
        Assert.Equal(
            [new(0, 0, 0f), new(2, 0, 2f), new(1, 2, 5f), new(3, 1, 5.01f)],
            FloodFill.EvaluateMovementOptions(0, connections, 5, distanceScale: 0f));
    }
}
