/*
 * Plays a simulated game to level 20, times its actions, and then measures the running game on
 * that save in separate processes. Measure replays the recorded actions, writes the save and
 * starts this program twice, which leads to StartFrom and PlayFrom. Those hand TimeStart or
 * TimePlay to Robot as a coroutine, which waits by yielding smaller iterators such as Until and
 * Settle. Frame.IsDrawing is shared by these steps and decides whether a time includes drawing.
 * Times and memory are printed through Report, each against its aim.
 */
using System.Collections;
using System.Diagnostics;
using Generated;
using Modules.GameEnums;
using Pallmere.Content;
using Pallmere.Content.Startup;
using Pallmere.Design.Tests;
using Pallmere.Engine;
using Pallmere.Engine.Device;
using Pallmere.Engine.Scenes;
using Pallmere.Engine.Testing;
using Pallmere.Game.Diagnostics;
using Pallmere.Game.Hud;
using Pallmere.Game.Server;
using Pallmere.Game.Simulation;
using Pallmere.Game.Startup;
using Pallmere.Shared.Json;
using Pallmere.Shared.Ui.ViewTypes;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Benchmarks;

/// <summary>
/// How close is the game at level 20 to its aims? Many of the steps happen only once in a process, so each is timed once.
/// </summary>
internal static class WholeGame
{
    private static readonly DateTime Today = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);
    private static readonly EntityId[] Stages = [StageC1S1, StageC1S2, StageC1S3, StageC1S4];

    /// <summary>Plays up to level 20 without a window, and starts fresh processes on that save.</summary>
    public static void Measure()
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        GameEnum<Key>.Initialize(DesignDocuments.KeyNames);
        DesignDocuments.KeyMapping.Initialize();
        var game = NewGame();
        var player = new SimulatedPlayer(game, Today.AddDays(-20));
        player.PlayUntil(() => game.LevelXpLogic.Level >= 20);
        player.TravelTo(HomeStage);
        player.PlayUntil(() => true);
        TimeActions(player.Actions);

        var folder = Directory.CreateTempSubdirectory("pallmere-");
        var save = Path.Combine(folder.FullName, ZoneActionFilePersistenceService.SimulationSaveFileName);
        foreach (var part in (string[])["start", "play"])
        {
            // Written again for each process, so that the second starts from the same state
            // whatever the first left in the folder.
            File.WriteAllText(save, PallmereJsonConvert.SerializeObject(game.GetStateContainer()));
            // The arguments match the patterns in the entry point. Waiting keeps the two processes
            // from disturbing each other's times and the folder from being deleted too early.
            Process.Start(Environment.ProcessPath!, ["game", part, folder.FullName]).WaitForExit();
        }

        folder.Delete(recursive: true);
    }

    public static void StartFrom(string folder) => Robot.Play(Start, TimeStart, folder, Today);

    public static void PlayFrom(string folder) => Robot.Play(Start, TimePlay, folder, Today);

    private static int Start()
    {
        WarmUp.Start();
        return GameHost.Run("Pallmere", () => GameContent.Open());
    }

    /// <summary>
    /// Reads the documents on each call, because running actions changes a game and each replay
    /// needs the untouched beginning.
    /// </summary>
    private static Modules.ZoneSimulation.ZoneSimulation NewGame()
    {
        var state = NewGameDocuments.Read();
        state.Stages.AddRange(Stages.Select(NewGameDocuments.ReadStage));
        return NewGameDocuments.Simulate(state, Stages);
    }

    /// <summary>Reports the median of each action's times, so that compiling and other programs don't distort the result.</summary>
    private static void TimeActions(List<IZoneAction> actions)
    {
        // Each of the 31 replays runs the actions in their recorded order on a new game, since an
        // action may depend on those before it. ConvertAll returns one time per action.
        var replays = Enumerable.Range(0, 31).Select(_ => NewGame())
            .Select(game => actions.ConvertAll(action => Milliseconds(() => game.ExecuteZoneAction(action)))).ToList();
        // Compares the same action across the replays: of 31 times, the median is the sixteenth
        // smallest. The average and the maximum below are taken from these medians.
        var times = actions.Select((_, index) => Median(replays.Select(replay => replay[index]))).ToList();
        Report("an action of the story, on average", times.Average(), aim: 0.01);
        Report("the slowest action", times.Max(), aim: 1);
    }

    /// <summary>Times the start as in a player's game: frames follow the clock, and continue while other threads work.</summary>
    private static IEnumerator TimeStart(Robot robot)
    {
        Time.FixedDelta = null;
        robot.WaitsForOtherThreads = false;
        yield return UntilStarted(isDrawing: true);
        // Counts from the start of the process, so loading the runtime is included. Both times are
        // local.
        Report("from the start of the process to the farm", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds, 2500);
    }

    private static IEnumerator TimePlay(Robot robot)
    {
        yield return UntilStarted();
        var services = LoadedScenes.FindAll<CompositionRoot>()[0].MainInstaller;
        services.PerformanceTuningService.SetPerformanceLevel((int)QualityLevel.Medium, true);
        yield return Settle(robot, services);

        // UntilStarted has switched drawing off, so these frames show the cost of game code. If
        // 300 frames took 1500 ms, the report would say 5 ms, 2.5 times the aim.
        yield return Timed("game code in an idle frame", 2, robot.Frames(300), per: 300);
        yield return CountAllocations(frames: 300);
        NativeHeap.KeepFreedMemory();
        Frame.IsDrawing = true;
        // Lets 30 frames pass unmeasured once drawing is on, so the first drawn frames don't
        // count.
        yield return robot.Frames(30);
        yield return Timed("a drawn frame at the lowest level", 33, robot.Frames(60), per: 60);
        Frame.IsDrawing = false;

        foreach (var (turn, aim) in new[] { ("the first time", 100), ("again", 33) })
        {
            yield return Timed($"opening the storage {turn}", aim, Open(services, "StorageScreenView"));
            yield return Settle(robot, services);
        }

        // The time covers both making the snapshot and saving it.
        var save = () => services.FilePersistenceService.Save("timed.json", services.ZoneSimulationService.GetSimulationJsonSnapshot());
        Report("saving", Median(Enumerable.Range(0, 9).Select(_ => Milliseconds(save))), aim: 10);
        yield return Timed("a journey", 1000, Travel(services, StageC1S1));
        Report("memory", Environment.WorkingSet / 1e6, aim: 500, "MB");
    }

    private static IEnumerator CountAllocations(int frames)
    {
        var bytes = new long[frames];
        for (var i = 0; i < frames; i++)
        {
            // Measures from one yield to the moment the coroutine resumes, for this thread only.
            // The array was created before the loop, so it isn't counted.
            var before = GC.GetAllocatedBytesForCurrentThread();
            yield return null;
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Console.WriteLine(
            $"{bytes.Count(count => count > 0)} of {frames} idle frames allocate, {bytes.Average():0} bytes a frame on average");
    }

    /// <summary>
    /// Presses Escape until the main HUD is active, and waits 90 frames after each check, even when
    /// the HUD is active at once.
    /// </summary>
    private static IEnumerator Settle(Robot robot, MainInstaller services)
    {
        do
        {
            if (!services.MainHudService.IsMainHudStateActive())
                robot.Hit(Engine.Input.KeyCode.Escape);
            yield return robot.Frames(90);
        }
        while (!services.MainHudService.IsMainHudStateActive());
    }

    private static IEnumerator Open(MainInstaller services, string view)
    {
        services.MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(view), null));
        yield return Until(() => services.UiServiceWrapper.GetOpenScreens().Any(screen => $"{screen.UiDefinition}" == view));
    }

    private static IEnumerator Travel(MainInstaller services, EntityId stage)
    {
        services.MessageHub.Publish(new ZoneState.RequestStageSwitchAction(stage));
        yield return UntilPlayable(services);
    }

    private static IEnumerator UntilStarted(bool isDrawing = false)
    {
        Frame.IsDrawing = isDrawing;
        // The pattern needs exactly one root whose state is set; an empty list doesn't match, so
        // the waiting goes on.
        yield return Until(() => LoadedScenes.FindAll<CompositionRoot>() is [{ CompositionRootState: not null }]);
        yield return UntilPlayable(LoadedScenes.FindAll<CompositionRoot>()[0].MainInstaller);
    }

    private static IEnumerator UntilPlayable(MainInstaller services)
    {
        var isPlayable = false;
        services.MessageHub.Subscribe<ReadyToPlayEvent>(_ => isPlayable = true);
        yield return Until(() => isPlayable);
    }

    private static IEnumerator Until(Func<bool> condition)
    {
        while (!condition())
            yield return null;
    }

    /// <summary>
    /// Open and Travel are iterators, so calling them runs nothing yet. Their commands are
    /// published only when the step is yielded, after the clock has started.
    /// </summary>
    private static IEnumerator Timed(string what, double aim, IEnumerator step, int per = 1)
    {
        var start = Stopwatch.GetTimestamp();
        yield return step;
        Report(what, Stopwatch.GetElapsedTime(start).TotalMilliseconds / per, aim);
    }

    private static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Takes the element at half the count: index 4 of 9, and the upper of the two middle values
    /// for an even count. An empty sequence throws.
    /// </summary>
    private static double Median(IEnumerable<double> times)
    {
        var sorted = times.Order().ToList();
        return sorted[sorted.Count / 2];
    }

    /// <summary>
    /// A ratio up to 1 meets the aim: 40 ms against 33 prints 1.21.
    /// </summary>
    private static void Report(string what, double value, double aim, string unit = "ms") =>
        Console.WriteLine($"{what,-45}{value,10:0.###} {unit}  {value / aim,6:0.00} x the aim of {aim}");
}
