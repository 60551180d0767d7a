namespace Pallmere.Design;

/// <summary>The mazes, drawn with a letter for each square of four cells by four. What lies behind ripe corn stays in the fog.</summary>
public static class CornMazeFields
{
    private const int Square = 4;
    private const char Wall = '#', Ripe = 'c', Gate = 'x', Start = '@';

    private static readonly (char, Piece)[] Legend =
    [
        (Wall, CornWall), (Ripe, RipeCorn), ('p', StrayPumpkin), ('s', Scarecrow), ('m', Placed(MapChest, "Chest")),
        (Gate, Placed(MazeGate, "Gate")),
    ];

    internal static (Key Challenge, Key Item)[] Challenges =>
        [(CornChallenge, RipeCorn), (PumpkinChallenge, StrayPumpkin), (ScarecrowChallenge, Scarecrow)];

    /// <summary>Each maze with its ground, as a <see cref="WildMap"/> reads it: all level, for the walls are things that stand on it.</summary>
    public static IEnumerable<(string Name, string Ground)> Grounds =>
        Mazes.Select(maze => (maze.Name, Magnify([.. RowsOf(maze.Drawing).Select(row => new string('.', row.Length))])));

    private static (string Name, Key Weather, string Drawing)[] Mazes =>
    [
        ("LongAcre", SpringMorning, """
            ########x##
            #p..#..c..#
            #.#c#.###.#
            #.#...#s..#
            #c###c#####
            #..s#..c.m#
            #.###.###.#
            #@.c..c..p#
            ###########
            """),
        ("CrowsCorner", Noon, """
            #x#########
            #.c...#p..#
            ###.#.###c#
            #m#p#..c..#
            #.###c###.#
            #.c...#s..#
            #####.###c#
            #s.c.@c..p#
            ###########
            """),
        ("TheTangle", Dusk, """
            ###########x#
            #m..c..#p#..#
            #####.##.#c##
            #p.c...c...s#
            ####.###.####
            #s...#p.c.c.#
            ###c#####.#p#
            #@....c...#s#
            #############
            """),
    ];

    internal static List<EntityId> Write() => [.. Mazes.Select(maze => Maze(maze.Name, maze.Weather, maze.Drawing))];

    private static string[] RowsOf(string drawing) => drawing.ReplaceLineEndings("\n").Split('\n');

    private static EntityId Maze(string name, Key weather, string drawing)
    {
        var rows = RowsOf(drawing);
        Stage(name, default, MazeEventStage, open: "a", Magnify(rows), AreasOf(rows), Legend).Weather(weather).Challenges([25 * Popcorn],
        [
            .. Challenges.Select(task =>
            {
                var count = drawing.Count(Array.Find(Legend, entry => entry.Item2.Type == task.Item).Item1);
                return new ZoneStageChallengeConfig
                {
                    ChallengeKey = task.Challenge, StageItemCount = count, StageRequiredAmount = count, Reward = 1 * Popcorn,
                };
            }),
        ]);
        return IdOf(name);
    }

    /// <summary>Corn and the gate fill their square; all else stands in the middle of it.</summary>
    private static string Magnify(string[] rows) => string.Join('\n', rows.SelectMany(row => Enumerable.Range(0, Square).Reverse().Select(
        y => string.Concat(row.SelectMany(letter => Enumerable.Range(0, Square).Select(
            x => (letter is Wall or Ripe or Gate ? (0, 0) : (1, 1)) == (x, y) ? letter : '.'))))));

    /// <summary>Each stretch between ripe corn is an area, with the corn around it that no earlier one has.</summary>
    private static string AreasOf(string[] rows)
    {
        var (areas, area) = (Array.ConvertAll(rows, row => new char[row.Length]), 'a');
        var startRow = Array.FindIndex(rows, row => row.Contains(Start));
        var entrances = new Queue<(int X, int Y)>([(rows[startRow].IndexOf(Start), startRow)]);
        while (entrances.TryDequeue(out var entrance))
        {
            if (IsNewWay(entrance))
                Flood(entrance, area++);
        }

        // The gate is seen from the start, since its screen lists the tasks.
        areas[0][rows[0].IndexOf(Gate)] = 'a';
        return areas.Any(row => row.Contains(default))
            ? throw new DesignException("A part of the maze can't be reached.")
            : string.Join('\n', areas.Select(row => new string(row)));

        bool IsNewWay((int X, int Y) at) => rows[at.Y][at.X] is not (Wall or Ripe or Gate) && areas[at.Y][at.X] == default;

        void Flood((int X, int Y) at, char letter)
        {
            areas[at.Y][at.X] = letter;
            foreach (var (x, y) in Around(at))
            {
                var isBeside = x == at.X || y == at.Y;
                if (isBeside && IsNewWay((x, y)))
                    Flood((x, y), letter);
                else if (areas[y][x] == default && !IsNewWay((x, y)))
                    areas[y][x] = letter;
                if (isBeside && rows[y][x] == Ripe)
                    entrances.Enqueue((2 * x - at.X, 2 * y - at.Y));
            }
        }

        static IEnumerable<(int X, int Y)> Around((int X, int Y) at) =>
            Enumerable.Range(0, 9).Select(i => (at.X + i % 3 - 1, at.Y + i / 3 - 1));
    }
}
