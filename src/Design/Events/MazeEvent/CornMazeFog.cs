namespace Pallmere.Design;

/// <summary>
/// Divides a maze into areas of fog: each stretch between ripe corn, its walls, and each thing that has to be cleared. A stretch reveals
/// its neighbours as soon as it is visible, a thing does so when it is cleared, and a wall never does. So each cut in the corn reveals what
/// is behind it.
/// </summary>
internal sealed class CornMazeFog
{
    private const char FirstStretch = 'a', FirstThing = 'Ā';

    private readonly string[] _rows;
    private readonly char[][] _areas;

    /// <param name="rows">The rows of the drawing, with a letter for each square.</param>
    public CornMazeFog(string[] rows)
    {
        _rows = rows;
        _areas = Array.ConvertAll(rows, row => new char[row.Length]);
        var startRow = Array.FindIndex(rows, row => row.Contains(CornMazeFields.Start));
        var stretch = FirstStretch;
        var entrances = new Queue<(int X, int Y)>([(rows[startRow].IndexOf(CornMazeFields.Start), startRow)]);
        while (entrances.TryDequeue(out var entrance))
        {
            if (IsNewWay(entrance))
                Flood(entrance, stretch++, entrances);
        }

        if (_areas.Any(row => row.Contains(default)))
            throw new DesignException("A part of the maze can't be reached.");
    }

    /// <summary>The areas that are visible from the beginning: that of the start, and the gate, whose screen lists the tasks.</summary>
    public string Open => $"{FirstStretch}{Gate}";

    /// <summary>The areas that don't reveal any others.</summary>
    public string Shut => string.Concat(_areas.SelectMany(row => row).Where(char.IsAsciiLetterUpper).Distinct().Append(Gate));

    private char Gate => ThingAt(_rows[0].IndexOf(CornMazeFields.Gate), 0);

    /// <summary>Returns a letter for each cell, because the player can walk past a pumpkin within its square.</summary>
    public override string ToString() => string.Join('\n', _rows.SelectMany((row, y) => Enumerable.Range(0, CornMazeFields.Square).Select(
        cellY => string.Concat(row.SelectMany((letter, x) => Enumerable.Range(0, CornMazeFields.Square).Select(
            cellX => letter == CornMazeFields.Pumpkin && cellX is 1 or 2 && cellY is 1 or 2 ? ThingAt(x, y) : _areas[y][x]))))));

    private char ThingAt(int x, int y) => (char)(FirstThing + y * _rows[0].Length + x);

    private bool IsNewWay((int X, int Y) at) =>
        _rows[at.Y][at.X] is not (CornMazeFields.Wall or CornMazeFields.Ripe or CornMazeFields.Gate) && _areas[at.Y][at.X] == default;

    private void Flood((int X, int Y) at, char stretch, Queue<(int X, int Y)> entrances)
    {
        _areas[at.Y][at.X] = stretch;
        foreach (var (x, y) in Enumerable.Range(0, 9).Select(i => (at.X + i % 3 - 1, at.Y + i / 3 - 1)))
        {
            var isBeside = x == at.X || y == at.Y;
            if (_rows[y][x] == CornMazeFields.Wall)
                _areas[y][x] = _areas[y][x] == default ? char.ToUpperInvariant(stretch) : _areas[y][x];
            else if (_rows[y][x] is CornMazeFields.Ripe or CornMazeFields.Gate)
                _areas[y][x] = ThingAt(x, y);
            else if (isBeside && IsNewWay((x, y)))
                Flood((x, y), stretch, entrances);
            if (isBeside && _rows[y][x] == CornMazeFields.Ripe)
                entrances.Enqueue((2 * x - at.X, 2 * y - at.Y));
        }
    }
}
