/*
 * Checks how footprints are tested against, written to and removed from the cells of a stage. The
 * constructor gives the home stage a small field and makes a modifier whose callback marks all its
 * cells as usable. Mark then blocks cells for an object, mostly a flower pot at (13, 21), which
 * serves as the obstacle. The tests use coordinates of the stage, so the field covers x from 10 to
 * 15 and y from 20 to 23.
 */
using Pallmere.ZoneSimulation.Tests.Entities;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Grid;

public class GridModifierTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage;

    private readonly EntityZone _zone = new();
    private readonly ZoneGridModifier _grids;

    /// <summary>The field has 6 by 4 cells and isn't at the corner of the stage.</summary>
    public GridModifierTests()
    {
        // The element is written back after the changes, so that the list holds them even if
        // reading it gave a copy.
        var stage = _zone.World.Design.StageMetaConfig[0];
        stage.BuildingGridX = 10;
        stage.BuildingGridY = 20;
        stage.BuildingGridWidth = 6;
        stage.BuildingGridHeight = 4;
        _zone.World.Design.StageMetaConfig[0] = stage;
        _grids = _zone.Locator.LocationLogic.CreateGridModifier((_, grid) => Array.Fill(grid.Cells, ZoneGridFlags.Usable));
    }

    /// <summary>
    /// The bakery is 4 cells wide and 3 high, and a rotation of 1 swaps this. Unrotated at x = 10
    /// it reaches the pot at x = 13. Rotated it ends at x = 12 and fits, but one cell further right
    /// it hits the pot again.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 0, false)]
    [InlineData(10, 20, 1, true)]
    [InlineData(14, 22, 0, true)] // Hangs over the edge.
    [InlineData(11, 20, 1, false)]
    public void A_footprint_fits_on_free_cells(int x, int y, int rotation, bool fits)
    {
        Mark(Key.Deco_FlowerPotA3, 13, 21);
        Assert.Equal(fits, ZoneGridModifier.IsValidTargetArea(_grids.CreateAreaFor(Key.Bakery, x, y, rotation, HomeStage), Grid, false));
    }

    [Fact]
    public void A_preview_shows_the_conflict_and_leaves_no_trace()
    {
        Mark(Key.Deco_FlowerPotA3, 13, 21);
        // ToArray takes a copy, since the calls below change the cells of the grid itself.
        var before = Grid.Cells.ToArray();

        var area = _grids.CreateAreaFor(Key.FarmPlot, 12, 20, 0, HomeStage);
        _grids.AddToZoneGrid(area, HomeStage, temporary: true, false);
        // One blocked cell puts the whole preview in conflict: the free cell (12, 20) is marked
        // too, and the pot keeps its Blocked flag beside the new one. Removal must clear only the
        // flags of the preview.
        Assert.Equal(ZoneGridFlags.Usable | ZoneGridFlags.SelectedConflicted, Grid[12, 20]);
        Assert.Equal(ZoneGridFlags.Usable | ZoneGridFlags.Blocked | ZoneGridFlags.Conflicted, Grid[13, 21]);

        _grids.RemoveFromZoneGrid(area, temporary: true, false);
        Assert.Equal(before, Grid.Cells);
    }

    [Fact]
    public void A_refused_move_leaves_the_object_on_its_cells()
    {
        Mark(Key.Deco_FlowerPotA3, 13, 21);
        var plot = _zone.Build(Key.FarmPlot);
        // The plot needs both its location and its blocked cells before it can be moved:
        // ChangeLocation sets the first, Mark the second.
        _zone.Locator.LocationLogic.ChangeLocation(plot, 10, 20, 0);
        Mark(Key.FarmPlot, 10, 20);
        var before = Grid.Cells.ToArray();

        Assert.Equal(
            "Overriding grid cell 13, 21 with flag Blocked",
            Assert.Throws<ZoneSimulationException>(() => _grids.MoveGridObject(plot, HomeStage, 12, 20, 0, false)).Message);
        Assert.Equal(before, Grid.Cells);

        // The new area overlaps the old one in the column x = 11, so the plot's own cells must not
        // count as an obstacle.
        _grids.MoveGridObject(plot, HomeStage, 11, 20, 1, false);
        Assert.Equal([ZoneGridFlags.Usable, ZoneGridFlags.Usable | ZoneGridFlags.Blocked], [Grid[10, 20], Grid[12, 21]]);
        Assert.Equal(new Cell(11, 20), _zone.Locator.LocationLogic.GetCellFromEntity(plot));
    }

    [Fact]
    public void A_snap_map_counts_the_free_cells_that_follow()
    {
        Mark(Key.Deco_FlowerPotA3, 13, 21);
        // An area of 2 by 1 with a radius of 1 on all sides gives a map of 4 by 3, from (10, 20)
        // to (13, 22).
        var map = ZoneGridModifier.GetSnapPositionMap(11, 21, 2, 1, snapRadius: 1, Grid, false);

        Assert.Equal((4, 3), (map.Width, map.Height));
        // The vertical value counts along x and the horizontal one along y, including the cell
        // itself and ending at the map's edge. In the row y = 21, x = 10 has 3 free cells before
        // the pot and x = 13 has 0. In the column x = 13, y = 20 has only itself.
        Assert.Equal([4, 3, 2, 1, 3, 2, 1, 0, 4, 3, 2, 1], Cells(map.GetVerticalClearance));
        Assert.Equal([3, 3, 3, 1, 2, 2, 2, 0, 1, 1, 1, 1], Cells(map.GetHorizontalClearance));

        IEnumerable<int> Cells(Func<int, int, ushort> read) => Enumerable.Range(0, 12).Select(i => (int)read(i % 4, i / 4));
    }

    private GridData Grid => _grids.GetGrid(HomeStage);

    private void Mark(Key type, int x, int y) =>
        _grids.AddToZoneGrid(_grids.CreateAreaFor(type, x, y, 0, HomeStage), HomeStage, temporary: false, false);
}
