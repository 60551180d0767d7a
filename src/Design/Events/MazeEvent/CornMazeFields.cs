namespace Pallmere.Design;

/// <summary>
/// The drawings of the mazes, with a letter for each square of four by four cells. Everything behind ripe corn stays in the fog.
/// </summary>
public static class CornMazeFields
{
    internal const int Square = 4;
    internal const char Wall = '#', Ripe = 'c', Pumpkin = 'p', Gate = 'x', Start = '@';

    private static readonly (char, Piece)[] Legend =
    [
        (Wall, CornWall), (Ripe, RipeCorn), (Pumpkin, StrayPumpkin), ('s', Scarecrow), ('m', Placed(MapChest, "Chest")),
        (Gate, Placed(MazeGate, "Gate")),
    ];

    internal static (Key Challenge, Key Item)[] Challenges =>
        [(CornChallenge, RipeCorn), (PumpkinChallenge, StrayPumpkin), (ScarecrowChallenge, Scarecrow)];

    /// <summary>
    /// Returns each maze with its ground, in the form that <see cref="WildMap"/> reads. The ground is level, because the walls are objects
    /// on it.
    /// </summary>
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
        var fog = new CornMazeFog(rows);
        var maze = Stage(name, default, MazeEventStage, fog.Open, Magnify(rows), fog.ToString(), Legend);
        maze.Mark(fog.Shut, ZoneStageUnveilGroupFlags.ContainsBlocker).Weather(weather).Challenges([25 * Popcorn],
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

    /// <summary>Enlarges the drawing to cells. Corn and the gate fill their square, and other things are in the middle of it.</summary>
    private static string Magnify(string[] rows) => string.Join('\n', rows.SelectMany(row => Enumerable.Range(0, Square).Reverse().Select(
        y => string.Concat(row.SelectMany(letter => Enumerable.Range(0, Square).Select(
            x => (letter is Wall or Ripe or Gate ? (0, 0) : (1, 1)) == (x, y) ? letter : '.'))))));
}
