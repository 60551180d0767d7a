/*
 * Watches the main thread from a background thread. The main thread signals a heartbeat and hands
 * over log messages; the watching thread waits for each signal with a timeout. When the signal is
 * missing, it queues a message for the main thread and writes the recent logs to a file. The file
 * is deleted once the main thread has emptied the queue, so it survives if the game ends while
 * frozen. Start must be called before Dispose, which joins the thread.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Pallmere.Game.Diagnostics;

/// <param name="LastHeartbeat">A timestamp of <see cref="Stopwatch"/>, because the game's own clock stops with the main thread.</param>
internal readonly record struct AnrMessage(string Message, string SuspectedTypeOfCause, long LastHeartbeat);

/// <summary>The thread that waits for the main thread's heartbeat. The main thread calls its public members.</summary>
internal sealed class AnrWatcher : IDisposable
{
    private const int CrashLogLimit = 20;
    /// <summary>
    /// How far back a log message can be blamed: with a last heartbeat in frame 1000, messages from
    /// frame 995 onwards count.
    /// </summary>
    private const int SuspiciousFrames = 5;
    /// <summary>
    /// Begins each report and is also how IsReport recognises one, so both depend on this text.
    /// </summary>
    private const string Detection = "ANR detected at";

    /// <summary>
    /// Patterns are matched as case-sensitive parts of a message. If one message fits several rows,
    /// the upper row wins.
    /// </summary>
    private static readonly (string Pattern, string Cause)[] SuspiciousLogMapping =
    [
        ("Focus gained", "Focus gained"),
        ("Start video ad", "Start video ad"),
        ("Disposing VideoAdsMediator", "Disposing VideoAdsMediator"),
        ("Opened Stage Loading Screen", "Opened Stage Loading Screen"),
        ("Opened Loading Screen", "Opened Loading Screen"),
        ("Triggering cheat: Execute10sBlockingTask", "Blocking Task Cheat"),
    ];

    private readonly string _filePath;
    private readonly int _timeout;
    private readonly Thread _thread;
    /// <summary>
    /// Signals don't add up: several heartbeats before a wait release that wait once.
    /// </summary>
    private readonly AutoResetEvent _heartBeatSignal = new(initialState: false);
    /// <summary>
    /// Passes messages from the main thread to the watching thread, so the circular buffer needs no
    /// lock.
    /// </summary>
    private readonly ConcurrentQueue<LogMessageData> _crashLogs = new();

    /// <summary>The log messages, which only the watching thread uses.</summary>
    private readonly CircularBuffer<LogMessageData> _logsBeforeAnr = new(CrashLogLimit);

    private volatile bool _isApplicationRunning = true;
    private volatile int _lastHeartbeatSignalFrame;
    /// <summary>
    /// C# doesn't allow a volatile long, so this is accessed through Volatile. It starts with the
    /// creation time, which gives a freeze before the first heartbeat a beginning.
    /// </summary>
    private long _lastHeartbeat = Stopwatch.GetTimestamp();

    public AnrWatcher(string filePath, int timeoutMilliseconds)
    {
        _filePath = filePath;
        _timeout = timeoutMilliseconds;
        _thread = new Thread(AnrWatchThreadRoutine) { Name = "Watchdog", IsBackground = true };
    }

    public ConcurrentQueue<AnrMessage> AnrMessageQueue { get; } = new();

    public bool HasApplicationFocus { private get => Volatile.Read(ref field); set => Volatile.Write(ref field, value); } = true;

    public bool IsAdvertisementRunning { private get => Volatile.Read(ref field); set => Volatile.Write(ref field, value); }

    private static string Now => TrackingUtils.ConvertDateTimeToString(Time.UtcNow);

    /// <summary>Carries out work with a file. A failure must not end the game.</summary>
    public static bool TryFileWork(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Start() => _thread.Start();

    public void Remember(string log) => _crashLogs.Enqueue(new LogMessageData($"{Now}: {log}", Time.Frame));

    /// <summary>
    /// The frame and the time are stored before the signal, so the woken thread sees the values
    /// that belong to it.
    /// </summary>
    public void SendHeartBeatSignal()
    {
        _lastHeartbeatSignalFrame = Time.Frame;
        Volatile.Write(ref _lastHeartbeat, Stopwatch.GetTimestamp());
        _heartBeatSignal.Set();
    }

    /// <summary>
    /// The flag is cleared before the signal, so the woken thread leaves instead of taking it for a
    /// heartbeat. Without the signal, Join could last a whole timeout. The file is deleted after
    /// Join, when the thread can no longer write it.
    /// </summary>
    public void Dispose()
    {
        _isApplicationRunning = false;
        _heartBeatSignal.Set();
        _thread.Join();
        _heartBeatSignal.Dispose();
        DeleteFile();
    }

    private void AnrWatchThreadRoutine()
    {
        var isAlive = true;
        while (true)
        {
            var hasHeartbeat = _heartBeatSignal.WaitOne(_timeout);
            if (!_isApplicationRunning)
                return;
            isAlive = CheckForHeartbeat(isAlive, hasHeartbeat);
        }
    }

    /// <summary>
    /// Returns whether the main thread counts as alive, which the loop passes back in on the next
    /// round. A freeze is therefore reported once: the first timeout reports and returns false,
    /// further timeouts just return false. A heartbeat while the queue is still full also gives
    /// false; the next one after the queue was emptied deletes the file and gives true.
    /// </summary>
    private bool CheckForHeartbeat(bool wasAliveBefore, bool hasHeartbeat)
    {
        var isFrozen = !hasHeartbeat && !IsAdvertisementRunning && HasApplicationFocus;
        while (_crashLogs.TryDequeue(out var line))
            _logsBeforeAnr.Add(line);
        if (wasAliveBefore)
        {
            if (isFrozen)
                ReportFreeze();
            return !isFrozen;
        }

        // The first heartbeat after a freeze can come before the main thread has sent its report.
        // Until then the file stays, in case the game ends in between.
        var isReported = hasHeartbeat && AnrMessageQueue.IsEmpty;
        if (isReported)
            DeleteFile();
        return isReported;
    }

    private void ReportFreeze()
    {
        var frame = _lastHeartbeatSignalFrame;
        // Taken before the new report is added, so SuspectCause finds just earlier reports and the
        // quoted messages are older than this one. From messages A, B, C and D, the report quotes
        // D, C and B.
        var logs = GetLogsByAge();
        var report = $"{Detection} {Now} isAdvertisementRunning={IsAdvertisementRunning}; "
            + $"lastHeartbeatSignalFrame={frame}; ####### last 3 messages received: "
            + string.Concat(logs.Where(static line => !line.IsReport).TakeLast(3).Reverse()
                .Select(static line => $"#### {line.Message} #### "));
        AnrMessageQueue.Enqueue(new AnrMessage(report, SuspectCause(logs, frame), Volatile.Read(ref _lastHeartbeat)));
        // Puts the report at the end of the file's lines and lets a later freeze be recognised as
        // repeated while it remains in the buffer.
        _logsBeforeAnr.Add(new LogMessageData(report, frame));
        TryFileWork(() => File.AppendAllLines(_filePath, GetLogsByAge().Select(static (line, index) => $"[{index,2}] {line.Message}")));
    }

    /// <summary>
    /// Returns the type that probably caused the problem. If there are several, the oldest is returned, because it may have caused the
    /// others.
    /// </summary>
    private static string SuspectCause(List<LogMessageData> logs, int frame) =>
        logs.Exists(static line => line.IsReport)
            ? "Repeated ANR"
            : logs
                .Where(line => line.Frame >= frame - SuspiciousFrames)
                .SelectMany(static line => SuspiciousLogMapping.Where(row => line.Message.Contains(row.Pattern, StringComparison.Ordinal)))
                .Select(static row => row.Cause)
                .FirstOrDefault("unknown");

    /// <summary>Returns the log messages, beginning with the oldest.</summary>
    private List<LogMessageData> GetLogsByAge() => [.. Enumerable.Range(0, _logsBeforeAnr.Count).Select(age => _logsBeforeAnr[age])];

    /// <summary>
    /// File.Delete accepts a missing file, so this also works when no freeze was written.
    /// </summary>
    private void DeleteFile() => TryFileWork(() => File.Delete(_filePath));

    private readonly record struct LogMessageData(string Message, int Frame)
    {
        /// <summary>Reports don't quote each other, because each would be almost twice as long as the last.</summary>
        public bool IsReport => Message.Contains(Detection, StringComparison.Ordinal);
    }
}
