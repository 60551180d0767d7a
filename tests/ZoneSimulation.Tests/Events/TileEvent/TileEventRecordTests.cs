/*
 * Pins down how tile event data is packed: a column keeps its row flags in one 32-bit value, and a
 * slice keeps its cells in a flat array, column after column.
 */
namespace Pallmere.ZoneSimulation.Tests.TileEvent;

public class TileEventRecordTests
{
    [Fact]
    public void A_column_keeps_two_flags_for_each_row()
    {
        var column = new ZoneTileEventColumnState();
        column.SetEmpty(0, true);
        column.SetVisible(0, true);
        column.SetVisible(15, true);
        // The left half shows the visible flags and the right half the empty ones, with row 0
        // rightmost in both.
        Assert.Equal("1000000000000001 0000000000000001", column.ToString());

        column.SetVisible(0, false);
        Assert.True(column.IsEmpty(0));
        Assert.False(column.IsVisible(0));
        // Row 15's visible flag is bit 16 + 15 = 31, and row 0's empty flag is bit 0.
        Assert.Equal(1u << 31 | 1, column.Value);
    }

    [Theory]
    [InlineData(16)]
    [InlineData(-1)]
    public void A_column_has_16_rows(int row)
    {
        var error = Assert.Throws<ArgumentOutOfRangeException>(() => default(ZoneTileEventColumnState).IsVisible(row));
        Assert.StartsWith("Max value: 16", error.Message);
    }

    [Fact]
    public void A_slice_is_stored_by_columns()
    {
        var slice = new ZoneTileEventSliceConfig { CellCountX = 3, CellCountY = 2, Cells = new ZoneTileEventTileType[6] };
        slice[0, 1] = ZoneTileEventTileType.MapStart;
        slice[1, 0] = ZoneTileEventTileType.MapEnd;

        // The index is x times CellCountY plus y, so [0, 1] lands at 1 and [1, 0] at 2; stored by
        // rows they would be at 3 and 1.
        Assert.Equal([0, 1, 2, 0, 0, 0], slice.Cells.Select(cell => (int)cell));
    }
}
