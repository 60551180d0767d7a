/*
 * Tests the board state alone: how positions map to the flat cell array, which cells count as
 * neighbours, and how bad positions and missing items are refused. xUnit creates the class anew
 * for each test case, so the cells start out empty each time.
 */
namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergeBoardStateTests
{
    private readonly ZoneMergeTwoBoardState _board = new() { Width = 7, Height = 9, Cells = new EntityId[63] };

    [Fact]
    public void Copies_of_a_board_share_its_cells()
    {
        // Assigning the board does not duplicate the Cells array, so writes through the copy show
        // up in _board. Cell (2, 1) has index 1 * 7 + 2 = 9.
        var copy = _board;
        copy.SetCell(new BoardPosition(2, 1), new EntityId(5));
        copy.SetCell(new BoardPosition(0, 4), new EntityId(5));

        Assert.Equal(5, _board.Cells[9].Key);
        // The item lies at index 9 and at index 28, and the lower index wins. Searching for the
        // invalid id finds the first empty cell in the same way.
        Assert.Equal(new BoardPosition(2, 1), _board.GetEntityPosition(new EntityId(5)));
        Assert.True(_board.TryGetEntityPosition(EntityId.Invalid, out var firstEmpty));
        Assert.Equal(BoardPosition.Zero, firstEmpty);
    }

    [Fact]
    public void Neighbours_come_clockwise()
    {
        // Edge neighbours come first, from above and clockwise, then the corners from the upper
        // right. y grows downwards. In the corner of the board the missing cells are left out and
        // the order stays.
        Assert.Equal(
            ["(3/3)", "(4/4)", "(3/5)", "(2/4)", "(4/3)", "(4/5)", "(2/5)", "(2/3)"],
            _board.GetAllNeighbourCells(new BoardPosition(3, 4)).Select(cell => cell.Position.ToString()));
        Assert.Equal(["(1/0)", "(0/1)", "(1/1)"], _board.GetAllNeighbourCells(BoardPosition.Zero).Select(cell => cell.Position.ToString()));
    }

    [Theory]
    [InlineData(3, 3, true, false)]
    [InlineData(4, 5, false, true)]
    [InlineData(3, 4, false, false)]
    [InlineData(5, 4, false, false)]
    [InlineData(5, 5, false, false)]
    public void Cells_touch_along_an_edge_or_at_a_corner(int x, int y, bool isDirect, bool isDiagonal)
    {
        var center = new BoardPosition(3, 4);
        var other = new BoardPosition(x, y);

        Assert.Equal(isDirect, _board.IsDirectNeighbourCell(center, other));
        Assert.Equal(isDiagonal, _board.IsDiagonalNeighbourCell(center, other));
        Assert.Equal(isDirect || isDiagonal, _board.IsAnyNeighbourCell(center, other));
    }

    /// <summary>
    /// Both coordinates need their own check. On a board 7 wide, (7, 0) would give index 7, which
    /// is the valid cell (0, 1), and (-1, 3) would give 20.
    /// </summary>
    [Theory]
    [InlineData(7, 0)]
    [InlineData(0, 9)]
    [InlineData(-1, 3)]
    [InlineData(3, -1)]
    public void Positions_off_the_board_are_refused(int x, int y)
    {
        var refusal = Assert.Throws<ZoneSimulationException>(() => _board.GetEntity(new BoardPosition(x, y)));
        Assert.Equal("cell out of bounds", refusal.Message);
    }

    [Fact]
    public void An_item_that_lies_nowhere_has_no_position()
    {
        var refusal = Assert.Throws<ZoneSimulationException>(() => _board.GetEntityPosition(new EntityId(8)));
        Assert.Equal("Entity EntityId: 8 does not exist on board.", refusal.Message);
    }
}
