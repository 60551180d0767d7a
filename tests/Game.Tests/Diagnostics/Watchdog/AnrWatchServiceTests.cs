/*
 * Runs AnrWatchService against a game whose ticks come from Pass, so a test that merely waits
 * looks like a frozen game to the watch thread. The class itself plays the crash tracker:
 * exceptions go to _reports, log lines and custom keys to _lines. Freeze waits until the watchdog
 * has written its file, and Recover ticks until that file is gone. The constructor leaves the
 * advertisement flag set, which keeps the watchdog quiet until a test clears it.
 */
using System.Collections.Concurrent;

namespace Pallmere.Game.Tests;

public sealed class AnrWatchServiceTests : ServiceStage, ICrashTracking
{
    private const int Timeout = 30;

    private readonly ConcurrentQueue<string> _lines = new();
    private readonly List<string> _reports = [];
    private readonly CrashtrackingLogService _log;
    private readonly AnrWatchService _watchdog;

    public AnrWatchServiceTests()
    {
        _log = new CrashtrackingLogService { CrashTracking = this };
        _watchdog = new AnrWatchService
        {
            TickProvider = Ticks, MessageHub = Hub, CrashtrackingLogService = _log,
            RunAnrServiceProbability = 1, WatchThreadMillisecondsTimeout = Timeout,
        };

        // Without this, a delay on a busy machine would be reported before the test expects it.
        _watchdog.SetAdvertisementRunningStatus(true);
        Pass(10);
    }

    private static bool HasFile => File.Exists(AnrWatchService.AnrLogFilePath);

    [Fact]
    public void A_freeze_is_reported_once_with_its_oldest_suspect_and_the_next_is_a_repetition()
    {
        _watchdog.Start();
        _log.Log("Opened Loading Screen");
        _log.Log("Focus gained");
        Freeze();
        Recover();
        Freeze();
        Recover();
        _watchdog.Stop();

        // On a slow machine there can be further reports.
        Assert.Equal("[ANR] Suspected cause: Opened Loading Screen", _reports[0]);
        // Distinct folds equal reports into one, but an empty rest would fail: the second freeze
        // must be reported.
        Assert.Equal(["[ANR] Suspected cause: Repeated ANR"], _reports.Skip(1).Distinct());
        Assert.Contains(_lines, static line => line.Contains("recovered after") && line.Contains("Focus gained #### #### "));
        // More than two pieces mean that the marker stood twice in one line.
        Assert.DoesNotContain(_lines, static line => line.Split("ANR detected at").Length > 2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_may_stand_still_behind_a_video_and_in_the_background(bool isVideo)
    {
        _watchdog.Start();
        if (!isVideo)
            Hub.Publish(new ApplicationLifecycleChangedEvent(AppLifecycle.ToBackground));
        // Leaves one excuse in each case: the video, or the background event sent above.
        _watchdog.SetAdvertisementRunningStatus(isVideo);
        Thread.Sleep(10 * Timeout);
        // Read before Stop, so that whatever Stop does to the file can't change the answer.
        var hadFile = HasFile;
        _watchdog.Stop();
        Assert.Equal((false, 0), (hadFile, _reports.Count));
    }

    [Fact]
    public void A_freeze_that_the_game_did_not_survive_is_reported_even_by_a_run_that_is_not_watched()
    {
        SafeFile.WriteText(AnrWatchService.AnrLogFilePath, "[ 0] first\n[ 1] second\n");
        _watchdog.RunAnrServiceProbability = 0;
        _watchdog.Start();

        Assert.Equal(["[ANR] Discovered ANR file on startup"], _reports);
        // Keeps what follows the last "]: " of a line, so a logged prefix doesn't matter; a line
        // without one stays whole.
        Assert.Equal(
            ["[ 0] first", "[ 1] second", "IsANRServiceRunning=False", "Not running ANR watch thread"],
            _lines.Select(static line => line.Split("]: ")[^1]));
        Assert.False(HasFile);
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_set_aside()
    {
        SafeFile.WriteText(AnrWatchService.AnrLogFilePath, "locked");
        _watchdog.RunAnrServiceProbability = 0;
        // On Windows this sharing mode lets the open file be moved but not read. Elsewhere .NET
        // needs None to take a lock that makes other .NET opens fail, while a rename still works.
        var share = OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None;
        using (new FileStream(AnrWatchService.AnrLogFilePath, FileMode.Open, FileAccess.Write, share))
            _watchdog.Start();
        Assert.Equal((false, "locked"), (HasFile, File.ReadAllText(AnrWatchService.AnrLogFilePath + ".damaged")));
    }

    [Fact]
    public void A_freeze_is_reported_although_its_file_cannot_be_written()
    {
        // A directory in the file's place makes writing fail. HasFile stays false for it, so this
        // test waits for _reports and can't use Freeze.
        Directory.CreateDirectory(AnrWatchService.AnrLogFilePath);
        _watchdog.SetAdvertisementRunningStatus(false);
        _watchdog.Start();
        // Each round stands still for three timeouts, 90 ms, and then ticks the game, so freeze
        // and recovery alternate until a report arrives.
        Assert.True(SpinWait.SpinUntil(
            () => { Thread.Sleep(3 * Timeout); Pass(0.1); return _reports.Count > 0; }, TimeSpan.FromSeconds(30)));
        _watchdog.Stop();
    }

    void ICrashTracking.InitializeWithActivity(IStateChartDoActivity activity) => activity.Complete();

    void ICrashTracking.LogException(Exception exception) => _reports.Add(exception.Message);

    void ICrashTracking.Log(string message) => _lines.Enqueue(message);

    void ICrashTracking.SetUserId(string id) { }

    void ICrashTracking.SetCustomKey(string key, string value) => _lines.Enqueue($"{key}={value}");

    private static void Recover() => Assert.True(SpinWait.SpinUntil(() => { Pass(0.1); return !HasFile; }, TimeSpan.FromSeconds(30)));

    private void Freeze()
    {
        // The flag stays cleared afterwards, so a slow Recover may count as one more freeze.
        _watchdog.SetAdvertisementRunningStatus(false);
        Assert.True(SpinWait.SpinUntil(static () => HasFile, TimeSpan.FromSeconds(30)));
        Thread.Sleep(Timeout);
    }
}
