/*
 * Checks the conversion between world positions and grid cells, where one cell is half a world
 * unit wide.
 */
namespace Pallmere.ZoneSimulation.Tests.Utils;

public class GridUtilsTests
{
    private static readonly ZoneStageMetaConfig Stage = new() { OffsetX = 10, OffsetZ = 20, Width = 40, Height = 30 };

    /// <summary>
    /// For x, 12.6 less the offset 10 is 2.6, which is 5.2 cells and gives 5. A point outside gives
    /// -1 for both coordinates, or the nearest edge cell when clamped.
    /// </summary>
    [Theory]
    [InlineData(12.6f, 20f, false, 5, 0)]
    [InlineData(9.8f, 25f, false, 0, 10)]
    [InlineData(31f, 25f, false, -1, -1)]
    [InlineData(31f, 25f, true, 39, 10)]
    [InlineData(5f, 99f, true, 0, 29)]
    public void World_positions_have_their_cell(float x, float z, bool clamp, int cellX, int cellY) =>
        Assert.Equal(new Cell(cellX, cellY), GridUtils.WorldToCell(Stage, x, z, clamp));

    [Fact]
    public void A_turned_footprint_swaps_its_sides()
    {
        // A quarter turn makes the 2 by 3 footprint 3 by 2, so its centre is (4 + 1.5) / 2 = 2.75
        // and (6 + 1) / 2 = 3.5.
        Assert.Equal(new ZoneVector3(2.75f, 0, 3.5f), GridUtils.GetPositionFromFootprint(4, 6, 2, 3, rotation: 1));
        Assert.Equal(new ZoneVector3(3.5f, 1, 5.25f), GridUtils.CellToWorld(new ZoneVector3(1, 1, 1.5f), 4, 6, 2, 3, rotation: 0));
        Assert.Equal((2, -2), GridUtils.GetRotationOffset(4, 1, fromRotation: 0, toRotation: 1));
    }
}
