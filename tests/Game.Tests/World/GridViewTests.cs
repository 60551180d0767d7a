/*
 * Checks which byte BuildingGridView.ByteOf chooses for a cell with several flags, both in the
 * full view and in the one that shows the selection only.
 */
using Modules.ZoneSimulation.Config;
using Pallmere.Game.World.Grid;

namespace Pallmere.Game.Tests.World;

public class GridViewTests
{
    /// <summary>
    /// Blocked beats preferred, which gives 4 and not 10, and selected beats blocked, which gives
    /// 7. Without a selection the last value is 0.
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
}
