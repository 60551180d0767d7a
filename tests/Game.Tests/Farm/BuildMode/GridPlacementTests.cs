/*
 * Pins the grid arithmetic of GridPlacement: keeping a footprint inside the grid, searching for a
 * free place, turning and choosing a row's direction. The snapping and turning tests build a
 * GridData and a ZoneGridAreaInfo, let GridPlacement change the area in place, and then read back
 * its cell. Cell coordinates are absolute, so with the offsets of Grid() the valid cells run from
 * 10 to 19 in x and from 20 to 29 in y.
 */
namespace Pallmere.Game.Tests;

public sealed class GridPlacementTests
{
    /// <summary>
    /// The point given is the centre and the result is the lowest cell. A 3 by 2 area centred on
    /// (15, 25) starts at (14, 24). Far outside, the start is limited to 20 - 3 = 17 and 30 - 2 =
    /// 28, and a quarter turn swaps the sides, giving 18 and 27. An area of 12 cells can't fit into
    /// 10, so it starts at the grid's offset.
    /// </summary>
    [Theory]
    [InlineData(15, 25, 3, 2, 0, 14, 24)]
    [InlineData(0, 0, 3, 2, 0, 10, 20)]
    [InlineData(99, 99, 3, 2, 0, 17, 28)]
    [InlineData(99, 99, 3, 2, 1, 18, 27)]
    [InlineData(99, 25, 12, 2, 0, 10, 24)]
    public void An_area_stays_wholly_on_the_grid(int x, int y, int width, int height, int step, int cellX, int cellY) =>
        Assert.Equal((cellX, cellY), GridPlacement.SnapCellAreaCenterToGridBounds(x, y, Area(0, 0, width, height, step), Grid()));

    /// <summary>
    /// The free cells are pairs of offsets from the area. (1, 1) wins over (0, -2) because 1.41 is
    /// nearer than 2, and of two equally near cells the test expects the one at -1. A free cell 3
    /// away is beyond the reach of 2, so the area stays, as it does when its own cell is free.
    /// </summary>
    [Theory]
    [InlineData(1, 0, new[] { 1, 0, -1, -1 })]
    [InlineData(-1, 0, new[] { 1, 0, -1, 0 })]
    [InlineData(1, 1, new[] { 0, -2, 1, 1 })]
    [InlineData(2, 1, new[] { -2, -2, 2, 1 })]
    [InlineData(0, 0, new[] { 3, 0 })]
    [InlineData(0, 0, new[] { 0, 0, -1, 0 })]
    public void A_taken_place_snaps_to_the_nearest_free_one_within_reach(int dx, int dy, int[] free)
    {
        var grid = Grid(ZoneGridFlags.Usable | ZoneGridFlags.Blocked);
        var area = Area(15, 25, 1, 1);
        foreach (var cell in free.Chunk(2))
            grid[15 + cell[0], 25 + cell[1]] = ZoneGridFlags.Usable;

        GridPlacement.SnapOnValidPosition(area, grid, 2, onlyPreferredCells: false);

        Assert.Equal((15 + dx, 25 + dy), (area.CellX, area.CellY));
    }

    [Fact]
    public void Snapping_finds_room_for_the_whole_turned_footprint()
    {
        // Turned, the footprint is 2 wide and 3 deep and covers (14, 24) to (15, 26), so the block
        // at (14, 26) is in its way. The four blocks also spoil the eight places around it, which
        // leaves (12, 24) at a distance of 2. A search that forgot the turn would see free ground
        // and not move.
        var grid = Grid();
        var area = Area(14, 24, 3, 2, step: 1);
        grid[14, 26] = grid[16, 23] = grid[14, 23] = grid[16, 26] = ZoneGridFlags.Blocked;

        GridPlacement.SnapOnValidPosition(area, grid, 2, onlyPreferredCells: false);

        Assert.Equal((12, 24), (area.CellX, area.CellY));
    }

    /// <summary>
    /// A blocked cell at y 28, below the building's own rows 30 and 31, pushes it sideways out of
    /// column 31, while one at y 32 does not matter. For a field it is the other way round: one at
    /// y 32 moves the building to x 32. The numbers after the offered cell are the fields, in
    /// pairs.
    /// </summary>
    [Theory]
    [InlineData(30, 30, new int[0], 30, 30)]
    [InlineData(30, 30, new[] { 31, 28 }, 29, 30)]
    [InlineData(30, 30, new[] { 30, 32 }, 30, 30)]
    [InlineData(30, 30, new int[0], 32, 30, 30, 32)]
    public void A_new_building_is_offered_ground_where_nothing_hides_it_and_it_hides_no_field(
        int x, int y, int[] taken, int offeredX, int offeredY, params int[] fields)
    {
        var grid = new GridData { CellCountX = 60, CellCountY = 60, Cells = [.. Enumerable.Repeat(ZoneGridFlags.Usable, 3600)] };
        foreach (var cell in taken.Chunk(2))
            grid[cell[0], cell[1]] = ZoneGridFlags.Blocked;
        var area = Area(x, y, 2, 2);

        GridPlacement.SnapOnOpenGround(
            area, grid, 20, height: 4, fields.Chunk(2).Select(static cell => new Cell(cell[0], cell[1])), others: [], static _ => true);

        Assert.Equal((offeredX, offeredY), (area.CellX, area.CellY));
    }

    [Fact]
    public void On_a_crowded_grid_any_free_place_is_offered()
    {
        var grid = Grid();
        var area = Area(15, 25, 3, 2);

        GridPlacement.SnapOnOpenGround(area, grid, 5, height: 4, [], [], static _ => true);

        Assert.Equal((15, 25), (area.CellX, area.CellY));
    }

    [Theory]
    [InlineData(RotationConfiguration.Fixed, new[] { 0, 0, 0, 0 })]
    [InlineData(RotationConfiguration.Quarter, new[] { 1, 0, 1, 0 })]
    [InlineData(RotationConfiguration.Full, new[] { 1, 2, 3, 0 })]
    public void A_footprint_turns_as_far_as_it_may_and_comes_back_to_its_cells(RotationConfiguration rotation, int[] steps)
    {
        // The even length of 4 has no middle cell, so rounding the centre differently on the way
        // back would make the area drift.
        var area = Area(13, 24, 4, 1, rotation: rotation);

        // The values of steps serve only as the expected results, and their number sets how many
        // turns are made. The turns run while this assertion enumerates the sequence, so the
        // position has to be checked after it.
        Assert.Equal(steps, steps.Select(_ =>
        {
            GridPlacement.Rotate(area, Grid());
            return area.RotationStep;
        }));
        Assert.Equal((13, 24), (area.CellX, area.CellY));
    }

    [Fact]
    public void A_turn_at_the_edge_shifts_the_area_back_on_to_the_grid()
    {
        // The row covers x 12 to 17 at y 29. Turned about its middle it would stand at x 15 and
        // reach past the last row, so its start is limited to 30 - 6 = 24.
        var area = Area(12, 29, 6, 1);

        GridPlacement.Rotate(area, Grid());

        Assert.Equal((15, 24), (area.CellX, area.CellY));
    }

    /// <summary>
    /// Equal steps, as in (2, -2), go along x.
    /// </summary>
    [Theory]
    [InlineData(2, -2, 1, 0)]
    [InlineData(1, -3, 0, -1)]
    [InlineData(-4, 0, -1, 0)]
    public void A_row_goes_on_along_the_longer_step(int dx, int dy, int x, int y) =>
        Assert.Equal((x, y), GridPlacement.DirectionOf(dx, dy));

    /// <summary>
    /// The indexer takes absolute cells, offsets included, while Cells itself is a flat list of 10
    /// x 10 entries.
    /// </summary>
    private static GridData Grid(ZoneGridFlags cells = ZoneGridFlags.Usable) =>
        new() { OffsetX = 10, OffsetY = 20, CellCountX = 10, CellCountY = 10, Cells = [.. Enumerable.Repeat(cells, 100)] };

    /// <summary>
    /// Width and height are those before turning; step says how many quarter turns are applied.
    /// </summary>
    private static ZoneGridAreaInfo Area(
        int x, int y, int width, int height, int step = 0, RotationConfiguration rotation = RotationConfiguration.Full) =>
        new() { CellX = x, CellY = y, RotationStep = step,
            Config = new() { GridSizeX = width, GridSizeY = height, RotationType = rotation } };
}
