namespace Pallmere.Design;

/// <summary>
/// The one drawing of a stage that is explored: its things, and the ground between them. The fog and the scenery both follow from it.
/// </summary>
public sealed class WildMap(string drawing)
{
    private const char Thicket = '#';
    private const char Water = '~';
    private const char UnderCrossing = '=';

    private readonly string[] _rows = [.. drawing.ReplaceLineEndings("\n").Split('\n').Reverse()];

    public int Width => _rows[0].Length;

    public int Height => _rows.Length;

    /// <summary>Without the ground, as <see cref="Words.Stage"/> reads it.</summary>
    internal string Things => drawing.Replace(Thicket, '.').Replace(Water, '.').Replace(UnderCrossing, '+');

    /// <summary>Walked on, once what stands there is cleared or built.</summary>
    public bool IsWay(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height && _rows[y][x] is not (Thicket or Water);

    /// <summary>Water that reaches the edge of the map goes on beyond it.</summary>
    public bool IsWater(int x, int y) => _rows[Math.Clamp(y, 0, Height - 1)][Math.Clamp(x, 0, Width - 1)] is Water or UnderCrossing;
}
