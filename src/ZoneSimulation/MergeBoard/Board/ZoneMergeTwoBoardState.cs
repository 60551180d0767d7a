/*
 * Stores a merge board as one flat array and translates between cell positions and array indexes.
 * X grows to the right and Y grows downwards, so a cell's index is Y * Width + X. Reads and writes
 * by position go through a bounds check, while searches by entity scan the array. The neighbour
 * methods build on the same cell access and leave out positions beyond the edge.
 */
namespace Modules.ZoneSimulation.State;

/// <summary>The items on a merge board by cell. Copies of the record share the same array.</summary>
[JsonRecord]
public struct ZoneMergeTwoBoardState
{
    public readonly BoardPosition BottomLeftPosition => new(0, Height - 1);

    /// <summary>
    /// Integer division rounds down: 7 columns give X = 3, and 4 columns give X = 2, the right one
    /// of the two middle columns.
    /// </summary>
    public readonly BoardPosition CenterPosition => new(Width / 2, Height / 2);

    public readonly BoardPosition BottomRightPosition => new(Width - 1, Height - 1);

    public Key ZoneType;

    /// <summary>The cells row by row from the top. An invalid id is an empty cell.</summary>
    public EntityId[] Cells;

    public int Width;
    public int Height;

    /// <summary>
    /// The array's own check isn't enough. With Width 5, the position (5, 0) would give index 5,
    /// which is the cell (0, 1) in the next row.
    /// </summary>
    public readonly void RunBoundCheck(BoardPosition pos)
    {
        if (pos.X < 0 || pos.Y < 0 || pos.X >= Width || pos.Y >= Height)
            throw new ZoneSimulationException("cell out of bounds");
    }

    public readonly EntityId GetEntity(BoardPosition pos)
    {
        RunBoundCheck(pos);
        return Cells[pos.Y * Width + pos.X];
    }

    /// <summary>
    /// Writes into the shared array, so other copies of this record see the change at once.
    /// </summary>
    public readonly void SetCell(BoardPosition pos, EntityId cell)
    {
        RunBoundCheck(pos);
        Cells[pos.Y * Width + pos.X] = cell;
    }

    /// <summary>
    /// Lets foreach run over the board row by row, empty cells included. The record doesn't
    /// implement IEnumerable, so LINQ needs a wrapper such as IterateBoardCells.
    /// </summary>
    public readonly IEnumerator<BoardCell> GetEnumerator()
    {
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
                yield return GetCell(x, y);
        }
    }

    public readonly bool TryGetEntityPosition(EntityId boardEntityId, out BoardPosition position)
    {
        var index = Array.IndexOf(Cells, boardEntityId);
        // With Width 5, index 13 becomes (3, 2). If the entity is missing, the position is Zero,
        // which is also a real cell, so callers must look at the return value.
        position = index < 0 ? BoardPosition.Zero : new BoardPosition(index % Width, index / Width);
        return index >= 0;
    }

    public readonly BoardPosition GetEntityPosition(EntityId boardEntityId) =>
        TryGetEntityPosition(boardEntityId, out var position)
            ? position
            : throw new ZoneSimulationException($"Entity {boardEntityId} does not exist on board.");

    /// <summary>Returns the neighbours clockwise, beginning with the cell above.</summary>
    public readonly IEnumerable<BoardCell> GetDirectNeighbourCells(BoardPosition targetPosition)
    {
        // The corner (0, 0) of a larger board yields two cells, right and below. Empty cells are
        // returned too, with an invalid entity.
        var x = targetPosition.X;
        var y = targetPosition.Y;
        if (y - 1 >= 0)
            yield return GetCell(x, y - 1);
        if (x + 1 < Width)
            yield return GetCell(x + 1, y);
        if (y + 1 < Height)
            yield return GetCell(x, y + 1);
        if (x - 1 >= 0)
            yield return GetCell(x - 1, y);
    }

    /// <summary>Returns the diagonal neighbours clockwise, beginning at the upper right.</summary>
    public readonly IEnumerable<BoardCell> GetDiagonalNeighbourCells(BoardPosition targetPosition)
    {
        var x = targetPosition.X;
        var y = targetPosition.Y;
        if (x + 1 < Width && y - 1 >= 0)
            yield return GetCell(x + 1, y - 1);
        if (x + 1 < Width && y + 1 < Height)
            yield return GetCell(x + 1, y + 1);
        if (x - 1 >= 0 && y + 1 < Height)
            yield return GetCell(x - 1, y + 1);
        if (x - 1 >= 0 && y - 1 >= 0)
            yield return GetCell(x - 1, y - 1);
    }

    public readonly IEnumerable<BoardCell> GetAllNeighbourCells(BoardPosition targetPosition) =>
        GetDirectNeighbourCells(targetPosition).Concat(GetDiagonalNeighbourCells(targetPosition));

    public readonly bool IsDirectNeighbourCell(BoardPosition checkPosition, BoardPosition potentialNeighbour) =>
        checkPosition.ManhattanDistance(potentialNeighbour) == 1;

    /// <summary>
    /// Both distances must be exactly 1: (3, 1) is diagonal to (2, 2), but (4, 2) and (3, 2) are
    /// not.
    /// </summary>
    public readonly bool IsDiagonalNeighbourCell(BoardPosition checkPosition, BoardPosition potentialNeighbour) =>
        Math.Abs(checkPosition.X - potentialNeighbour.X) == 1 && Math.Abs(checkPosition.Y - potentialNeighbour.Y) == 1;

    public readonly bool IsAnyNeighbourCell(BoardPosition checkPosition, BoardPosition potentialNeighbour) =>
        IsDirectNeighbourCell(checkPosition, potentialNeighbour) || IsDiagonalNeighbourCell(checkPosition, potentialNeighbour);

    private readonly BoardCell GetCell(int x, int y)
    {
        var position = new BoardPosition(x, y);
        return new BoardCell { Entity = GetEntity(position), Position = position };
    }
}
