/*
 * Starts a GameServer, fills it with features, events and guilds, and writes a settings file that
 * points the game to it. After that, server threads answer the game and print its requests through
 * Relay.Watch, while the main thread reads commands. Obey turns each command into the relay's
 * lasting fault or ends it. Leaving the loop disposes the server.
 */
using System.Globalization;
using Pallmere.Design;

namespace Pallmere.TestServer;

/// <summary>Lets a person play against the test server, and choose what goes wrong while the game runs.</summary>
public static class Program
{
    /// <summary>
    /// Printed at the start and after input that Obey doesn't understand. Its commands must agree
    /// with the patterns there.
    /// </summary>
    private const string Help =
        """
        away [PATH]      nothing reaches the server
        silent [PATH]    nobody answers, and the connection isn't cut
        slow 5 [PATH]    answers take five seconds longer
        lost [PATH]      the server does the work, but its answer is lost
        refuse [PATH]    the server refuses
        updating [PATH]  the server says that it is being updated
        good             everything passes again
        quit
        Without a path, all requests fail. A path may end in *, such as /pallmere/guilds/*. Requests are listed below, with ! if they fail.
        """;

    private static readonly GameFeatureFlags[] Features =
    [
        GameFeatureFlags.CHEST_EVENT, GameFeatureFlags.TILE_EVENT, GameFeatureFlags.MAZE_EVENT, GameFeatureFlags.MULTI_STAGE_EVENT,
        GameFeatureFlags.TIMED_STAGES_EVENT, GameFeatureFlags.TIMED_STAGE_USERJOURNEYS, GameFeatureFlags.EVENT_MERCHANT_EVENT,
        GameFeatureFlags.GOLDEN_PASS, GameFeatureFlags.RIFTS, GameFeatureFlags.CHEST_ENCOUNTER, GameFeatureFlags.VIDEO_ADS,
        GameFeatureFlags.VIDEO_ADS_ENERGY_ALARM, GameFeatureFlags.FRIEND_REFERRAL, GameFeatureFlags.PIGGY_BANK,
        GameFeatureFlags.ENABLE_BROWSER_ACCOUNT_LINKING,
    ];

    /// <summary>The large events. All of them run for a week, so that each can be tried at once.</summary>
    private static readonly (string Name, Key Type)[] Events =
    [
        ("TruffleHunt", Key.TileEvent), ("FireflyFair", Key.ChestEvent), ("CornMaze", Key.MazeEvent), ("StarfallIsles", Key.MultiStageEvent),
    ];

    /// <param name="args">The folder for the game's files, and optionally a save with which new accounts begin.</param>
    public static int Main(string[] args)
    {
        // Numbers are then read with a decimal point on any machine, such as "slow 2.5". The
        // default for threads covers the server's threads too.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        if (args is not [var folder, .. var save])
        {
            Console.WriteLine("Usage: dotnet run --project tests/Server FOLDER [SAVE.json]");
            return 1;
        }

        using var server = new GameServer();
        server.Sockets.HeartBeat = "10000,10000";
        // The save is read only if exactly one argument follows the folder. Otherwise new accounts
        // get no save.
        server.World.NewGame = save is [var file] ? File.ReadAllText(file) : null;
        foreach (var feature in Features)
            server.World.Flags[feature.ToString()] = true;
        foreach (var (name, type) in Events)
        {
            // The start is the last midnight in UTC, so the events already run. At 15:00 UTC they
            // have 6 days and 9 hours left.
            server.World.EventTimes.Add(new()
            {
                EntityId = DesignIds.Of(name).Key, EventType = type, StartTime = Time.UtcNow.Date, EndTime = Time.UtcNow.Date.AddDays(7),
            });
        }

        foreach (var name in (string[])["Mill Folk", "Night Owls", "Marsh Frogs"])
            server.Guilds.Found(name).Description = $"{name} help one another.";

        // The full path is needed for the command printed below, which may be run from another
        // folder.
        var data = Directory.CreateDirectory(Path.Combine(folder, "Pallmere")).FullName;
        // Written anew at each start, because the server gets its port from the system and the
        // address can differ.
        File.WriteAllText(
            Path.Combine(data, ServerSettings.FileName), $$"""{ "host": "{{server.Address}}", "stagingUrl": "{{server.Address}}" }""");
        Console.WriteLine($"Play with: XDG_DATA_HOME={Path.GetDirectoryName(data)} dotnet run --project src/Desktop\n\n{Help}\n");
        server.Relay.Watch = static (request, fault) =>
            Console.WriteLine($"{DateTime.Now:HH:mm:ss} {request.Path}{(fault == null ? "" : "  !")}");
        // The end of the input also ends the loop. Disposal then throws if a handler failed during
        // the game.
        while (Console.ReadLine() is { } line and not "quit")
            Obey(server.Relay, line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return 0;
    }

    private static void Obey(Relay relay, string[] words)
    {
        // A delay that isn't a number, as in "slow x", matches no case and leads to the help text.
        Fault? fault = words switch
        {
            ["away", ..] => Fault.CutBeforeWork,
            ["silent", ..] => Fault.Silence,
            ["slow", var seconds, ..] when float.TryParse(seconds, out var delay) => Fault.Slow(delay),
            ["lost", ..] => Fault.CutAfterWork,
            ["refuse", ..] => Fault.Answers(400, """{"errorCode":5}"""),
            ["updating", ..] => Fault.Answers(503),
            _ => null,
        };
        // Only a last word that starts with "/" counts as a path. "slow 5" ends in "5" and so
        // applies to all requests, as does "away guilds". The new fault replaces the previous one,
        // even if that had another path.
        if (fault != null)
            relay.Break(fault, words[^1].StartsWith('/') ? words[^1] : "*");
        else if (words is ["good"])
            relay.Mend();
        else
            Console.WriteLine(Help);
    }
}
