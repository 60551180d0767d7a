/*
 * Checks the grid overlay at both ends: which byte ByteOf picks for the flags of a cell, and
 * whether that byte appears at the right place on the screen. The second test renders a small
 * window, looks straight down on the grid and reads the red of single pixels, which equals the
 * byte of the cell.
 */
using Modules.ZoneSimulation.Config;

namespace Pallmere.Game.Tests;

public class GridViewTests
{
    /// <summary>
    /// Flags compete, and one byte wins: a blocked cell shows 4 even if it is preferred, and a
    /// selected one shows 7 even if it is blocked. With the selection only, cells that aren't
    /// selected give 0.
    /// </summary>
    [Theory]
    [InlineData(ZoneGridFlags.Usable, 1, 0)]
    [InlineData(ZoneGridFlags.Usable | ZoneGridFlags.PreferredPlacement, 10, 0)]
    [InlineData(ZoneGridFlags.Usable | ZoneGridFlags.Blocked | ZoneGridFlags.PreferredPlacement, 4, 0)]
    [InlineData(ZoneGridFlags.Blocked | ZoneGridFlags.BlockedByImmovable, 3, 0)]
    [InlineData(ZoneGridFlags.SelectedCell | ZoneGridFlags.Blocked, 7, 7)]
    [InlineData(ZoneGridFlags.SelectedConflicted, 8, 8)]
    [InlineData(ZoneGridFlags.SelectedCell | ZoneGridFlags.Conflicted, 9, 9)]
    [InlineData(ZoneGridFlags.InvalidCell, 0, 0)]
    public void What_matters_most_in_a_cell_is_shown(ZoneGridFlags cell, byte shown, byte shownWithSelectionOnly) =>
        Assert.Equal((shown, shownWithSelectionOnly), (BuildingGridView.ByteOf(cell, false), BuildingGridView.ByteOf(cell, true)));

    [Fact]
    public void Each_cell_is_seen_from_above_where_it_lies_also_when_the_grid_has_grown()
    {
        Robot.Play(() => GameHost.Run("Grid", static () => { }, 64, 64), Script);

        IEnumerator Script(Robot robot)
        {
            // The black background keeps the red of a pixel free of anything but the grid.
            var eye = new SceneObject("Eye") { Transform = { Position = new Vector3(12, 5, 23), Rotation = Rotation.Euler(90, 0, 0) } }
                .Add(new Camera { Background = Color.Black, OrthographicSize = 2 });
            // Adds its texture to a black surface.
            var material = new Material { Color = Color.Black, Switches = ["ICON"] };
            var view = new SceneObject("Grid").Add(new BuildingGridView { GridMaterial = material, InfoService = StageInfo.Create() });
            // The same view gets both sizes in turn, so the second round fails if something still
            // has the size of the first grid.
            foreach (var (width, height) in new[] { (2, 1), (3, 2) })
            {
                var grid = new GridData
                {
                    StageId = StageInfo.Stage, OffsetX = 4, OffsetY = 6, CellCountX = width, CellCountY = height,
                    Cells = new ZoneGridFlags[width * height],
                };
                // The indexer takes cells of the stage, not of the grid, so (4, 6) is the first
                // cell. The stage begins at (10, 0, 20) and cells are 0.5 wide, which puts its
                // centre at 10 + 4.5 * 0.5 = 12.25 and 20 + 6.5 * 0.5 = 23.25.
                grid[4, 6] = ZoneGridFlags.Conflicted;
                grid[3 + width, 5 + height] = ZoneGridFlags.PreferredPlacement;
                view.SetupGridView(grid);
                yield return robot.Frames(2);
                using var picture = Screenshot.Take();
                Assert.Equal(BuildingGridView.TextureConflictedCell, Red(new Vector3(12.25f, 0, 23.25f)));
                Assert.Equal(
                    BuildingGridView.TexturePreferredPlacement, Red(new Vector3(11.75f + width * 0.5f, 0, 22.75f + height * 0.5f)));
                var values = view.SceneObject.Find(BuildingGridView.GridQuadName)!.Get<MeshRenderer>()!.Material!.Values;
                Assert.Equal((width, height), (values.GetFloat("_GridSizeX"), values.GetFloat("_GridSizeY")));

                int Red(Vector3 place)
                {
                    var pixel = eye.ToScreen(place);
                    // Screen points count from the bottom and rows of the picture from the top, so
                    // y is turned round within the 64 rows.
                    return picture.GetPixel((int)pixel.X, 63 - (int)pixel.Y).Red;
                }
            }
        }
    }
}
