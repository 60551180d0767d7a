/*
 * Starts and stops the watching thread and turns its findings into crash reports. At the start, a
 * file left by an earlier run is reported first; then a random draw decides whether this run is
 * watched. Ticks and lifecycle changes send heartbeats to the AnrWatcher, which queues a message
 * when they stop. The next tick of the main thread empties that queue, so reports are sent from
 * the main thread after it has recovered.
 */
using System.Diagnostics;
using System.Globalization;

namespace Pallmere.Game.Diagnostics;

public sealed class AnrCrashReportException(string message) : Exception(message);

/// <summary>
/// Reports when the main thread was blocked. The report is written when the thread continues, or at the next start of the game.
/// </summary>
public sealed class AnrWatchService : BaseService, IAnrWatchService
{
    private const int EarlyStartupFrames = 100;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    private AnrWatcher? _watcher;
    /// <summary>
    /// Kept here as well as in the watcher, because the status can be set before the watcher
    /// exists; StartService then hands it over.
    /// </summary>
    private bool _isAdvertisementRunning;

    /// <summary>The file exists from the time when the main thread is blocked until this has been reported.</summary>
    public static string AnrLogFilePath => Path.Combine(DataFolder.Path, "anr_logs.txt");

    /// <summary>
    /// The watcher copies this when it is created. A later change affects the filter in
    /// ReportFreezes but not the thread's waiting time.
    /// </summary>
    public int WatchThreadMillisecondsTimeout { get; set; } = 3000;

    /// <summary>The probability that the main thread is watched in a run of the game.</summary>
    public float RunAnrServiceProbability { get; set; } = 0.1f;

    public void SetAdvertisementRunningStatus(bool isAdvertisementRunning)
    {
        _isAdvertisementRunning = isAdvertisementRunning;
        _watcher?.IsAdvertisementRunning = isAdvertisementRunning;
    }

    protected override void StartService()
    {
        if (ApplicationHelper.IsWebGL())
            return;
        // Runs before the draw, so a freeze from a watched run is reported even if this run isn't
        // watched. It also comes before Remember is subscribed, because the old report lines would
        // otherwise make the next freeze look like a repeated one.
        CheckAndLogStoredPreviousAnr();
        var trackAnrs = new Random(Environment.TickCount).Chance(RunAnrServiceProbability);
        CrashtrackingLogService.SetCrashReporterCustomKey("IsANRServiceRunning", $"{trackAnrs}");
        CrashtrackingLogService.Log(trackAnrs ? "Starting ANR watch thread" : "Not running ANR watch thread");
        if (!trackAnrs)
            return;
        _watcher = new AnrWatcher(AnrLogFilePath, WatchThreadMillisecondsTimeout) { IsAdvertisementRunning = _isAdvertisementRunning };
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(ApplicationLifeCycleChanged, this);
        CrashtrackingLogService.OnLogMessageReceived += _watcher.Remember;
        TickProvider.Subscribe(MainThreadHeartBeat, SubscriptionOrigin.System);
        _watcher.Start();
    }

    protected override void StopService()
    {
        if (_watcher == null)
            return;
        MessageHub.UnsubscribeAll(this);
        TickProvider.Unsubscribe(MainThreadHeartBeat);
        CrashtrackingLogService.OnLogMessageReceived -= _watcher.Remember;
        // Ticks and messages are unsubscribed by now, since a heartbeat to a disposed signal would
        // throw. Dispose waits for the thread to end, so the queue is complete when it is emptied
        // below.
        _watcher.Dispose();
        ReportFreezes(_watcher);
        _watcher = null;
    }

    private void CheckAndLogStoredPreviousAnr()
    {
        if (!File.Exists(AnrLogFilePath))
            return;
        // A file that was reported but couldn't be deleted also counts as failed. Moving it aside
        // keeps it from being reported again at the next start.
        if (AnrWatcher.TryFileWork(ReportStoredFile))
            return;
        if (!AnrWatcher.TryFileWork(static () => File.Move(AnrLogFilePath, AnrLogFilePath + ".damaged", overwrite: true)))
            PallmereCoreLogger.Warning($"{AnrLogFilePath} can neither be read nor set aside.");
    }

    private void ReportStoredFile()
    {
        Array.ForEach(File.ReadAllLines(AnrLogFilePath), CrashtrackingLogService.Log);
        CrashtrackingLogService.LogNonFatalException(new AnrCrashReportException("[ANR] Discovered ANR file on startup"));
        File.Delete(AnrLogFilePath);
    }

    private void ApplicationLifeCycleChanged(ApplicationLifecycleChangedEvent change)
    {
        _watcher?.HasApplicationFocus = change.AppLifecycle == AppLifecycle.ToForeground;
        // Starts a new waiting period at the change, so time spent in the background isn't
        // measured as a freeze.
        _watcher?.SendHeartBeatSignal();
    }

    private void MainThreadHeartBeat(float deltaTime)
    {
        if (_watcher is not { } watcher)
            return;
        watcher.SendHeartBeatSignal();
        if (watcher.AnrMessageQueue.IsEmpty)
            return;

        // Otherwise the next report could name this report as the cause.
        CrashtrackingLogService.OnLogMessageReceived -= watcher.Remember;
        ReportFreezes(watcher);
        CrashtrackingLogService.OnLogMessageReceived += watcher.Remember;
    }

    private void ReportFreezes(AnrWatcher watcher)
    {
        while (watcher.AnrMessageQueue.TryDequeue(out var freeze))
        {
            var duration = Stopwatch.GetElapsedTime(freeze.LastHeartbeat);
            // A heartbeat can arrive just after the thread's wait has run out but before it writes
            // its message. LastHeartbeat is then recent and the message is dropped. With a timeout
            // of 3000, a last heartbeat at 10.0 s and a recovery at 17.5 s give 7.50 s, which is
            // reported.
            if (duration.TotalMilliseconds <= WatchThreadMillisecondsTimeout)
                continue;
            var title = Time.Frame < EarlyStartupFrames
                ? "[ANR] ANR on early startup"
                : $"[ANR] Suspected cause: {freeze.SuspectedTypeOfCause}";
            CrashtrackingLogService.Log(
                string.Create(CultureInfo.InvariantCulture, $"{title}, recovered after {duration.TotalSeconds:0.00}s -> {freeze.Message}"));
            CrashtrackingLogService.LogNonFatalException(new AnrCrashReportException(title));
        }
    }
}
