namespace Pallmere.Design;

/// <summary>
/// The single drawing of a stage that is explored, with its objects and the ground between them. Both the fog and the scenery are created
/// from it.
/// </summary>
public sealed class WildMap(string drawing)
{
    private const char Thicket = '#';
    private const char Water = '~';
    private const char UnderCrossing = '=';

    private readonly string[] _rows = [.. drawing.ReplaceLineEndings("\n").Split('\n').Reverse()];

    public int Width => _rows[0].Length;

    public int Height => _rows.Length;

    /// <summary>The drawing without the ground, as <see cref="Words.Stage"/> reads it.</summary>
    internal string Things => drawing.Replace(Thicket, '.').Replace(Water, '.').Replace(UnderCrossing, '+');

    /// <summary>Returns whether the player can walk on the cell when the object on it has been cleared or built.</summary>
    public bool IsWay(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height && _rows[y][x] is not (Thicket or Water);

    /// <summary>Returns whether there is water on the cell. Water at the edge of the map continues outside it.</summary>
    public bool IsWater(int x, int y) => _rows[Math.Clamp(y, 0, Height - 1)][Math.Clamp(x, 0, Width - 1)] is Water or UnderCrossing;
}
