/*
 * Holds a pair of whole-number board coordinates that is compared by value.
 */
namespace Modules.ZoneSimulation.Actions;

[JsonRecord]
public record struct BoardPosition
{
    public static readonly BoardPosition Zero = default;

    public int X;
    public int Y;

    public BoardPosition(int x, int y)
    {
        X = x;
        Y = y;
    }

    /// <summary>
    /// Counts steps along the two axes, without diagonals: from (1/2) to (4/0) it is 3 + 2 = 5.
    /// </summary>
    public readonly int ManhattanDistance(BoardPosition target) => Math.Abs(X - target.X) + Math.Abs(Y - target.Y);

    public readonly bool Equals(BoardPosition other) => X == other.X && Y == other.Y;

    public readonly override int GetHashCode() => HashCode.Combine(X, Y);

    public readonly override string ToString() => $"({X}/{Y})";
}
