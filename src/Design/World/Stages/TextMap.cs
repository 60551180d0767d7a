namespace Pallmere.Design;

/// <summary>Reads the two drawings of a stage by cell. They are seen from above, so their last row is y = 0.</summary>
internal sealed class TextMap
{
    private const char StartMark = '@';
    private const string Empty = ". +@";

    private readonly string[] _things;
    private readonly string[] _areas;

    public TextMap(string things, string areas)
    {
        _things = ReadRows(things, nameof(things));
        _areas = ReadRows(areas, nameof(areas));
        Size = (_things[0].Length, _things.Length);
        if (Size.X % _areas[0].Length != 0 || Size.Y % _areas.Length != 0)
        {
            throw new DesignException(
                $"The areas are {_areas[0].Length} x {_areas.Length}, which doesn't divide the map's {Size.X} x {Size.Y}.");
        }
        var starts = Cells.Where(cell => _things[cell.Y][cell.X] == StartMark).ToList();
        Start = starts is [var start]
            ? start
            : throw new DesignException($"The map needs one {StartMark} for the start, not {starts.Count}.");
    }

    public (int X, int Y) Size { get; }

    public (int X, int Y) Start { get; }

    /// <summary>Returns the cells in the order of their indexes.</summary>
    public IEnumerable<(int X, int Y)> Cells => Enumerable.Range(0, Size.X * Size.Y).Select(index => (index % Size.X, index / Size.X));

    public IEnumerable<(char Letter, int X, int Y)> Things =>
        Cells.Select(cell => (Letter: _things[cell.Y][cell.X], cell.X, cell.Y)).Where(thing => !Empty.Contains(thing.Letter));

    public char AreaAt((int X, int Y) cell) => _areas[cell.Y * _areas.Length / Size.Y][cell.X * _areas[0].Length / Size.X];

    private static string[] ReadRows(string drawing, string name)
    {
        var rows = drawing.ReplaceLineEndings("\n").Split('\n');
        var odd = Array.FindIndex(rows, row => row.Length != rows[0].Length || row is "");
        if (odd >= 0)
            throw new DesignException($"Row {odd + 1} of the {name} has {rows[odd].Length} cells, the first has {rows[0].Length}.");
        Array.Reverse(rows);
        return rows;
    }
}
