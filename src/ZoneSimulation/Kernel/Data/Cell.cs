namespace Modules.ZoneSimulation.Data;

/// <summary>One square of a stage's placement grid.</summary>
[JsonRecord]
public record struct Cell
{
    /// <summary>The width of a cell in world units.</summary>
    public const float WorldSize = 0.5f;

    public static readonly Cell Invalid = new(-1, -1);

    public int X;
    public int Y;

    public Cell(int x, int y)
    {
        X = x;
        Y = y;
    }

    public readonly int GetCellIndex(int stageWidth) => X + stageWidth * Y;

    public readonly Cell ApplyOffset(int offsetX, int offsetY) => new(X + offsetX, Y + offsetY);

    public readonly bool Equals(Cell other) => X == other.X && Y == other.Y;

    public readonly override int GetHashCode() => unchecked(X * 397) ^ Y;

    public readonly override string ToString() => $"Cell: ({X}, {Y})";
}
