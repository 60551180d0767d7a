/*
 * Adds up repeated runs in one stopwatch that is never reset, and gets the length of the latest
 * run by subtracting the total noted at its start. Start and Stop must alternate; a call out of
 * turn is logged and changes nothing else.
 */
using System.Diagnostics;

namespace Game.Services.Profiling;

/// <summary>A named stopwatch, which adds up all its runs.</summary>
public sealed class MeasurementEntry(string key)
{
    private readonly Stopwatch _stopWatch = new();
    /// <summary>
    /// The total when the latest run began. If it is 500 and the total is now 800, that run has
    /// taken 300 ms.
    /// </summary>
    private long _lastStartInMilliSeconds;

    public string Key => key;
    public bool IsActive { get; private set; }
    public int TotalCalls { get; private set; }

    public long TotalElapsedMilliseconds => _stopWatch.ElapsedMilliseconds;

    /// <summary>The time of the current run so far, or of the last one.</summary>
    public long LastElapsedMilliseconds => TotalElapsedMilliseconds - _lastStartInMilliSeconds;

    public void Start()
    {
        if (IsActive)
        {
            LogError($"Stopwatch {key} needs to be stopped before it can be started again\n"
                + $"Last duration: {LastElapsedMilliseconds}ms, total calls: {TotalCalls}");
            return;
        }
        IsActive = true;
        _lastStartInMilliSeconds = TotalElapsedMilliseconds;
        _stopWatch.Start();
        TotalCalls++;
    }

    public void Stop()
    {
        if (!IsActive)
        {
            LogError($"Stopwatch {key} needs to be started before it can be stopped, total calls: {TotalCalls}");
            return;
        }
        IsActive = false;
        _stopWatch.Stop();
    }

    /// <summary>
    /// Halts the clock but leaves IsActive set, so the run isn't over and Resume can continue it.
    /// </summary>
    public void Pause() => _stopWatch.Stop();

    public void Resume()
    {
        // Without this test, resuming all entries would also restart those that were stopped.
        if (IsActive) _stopWatch.Start();
    }

    private static void LogError(string message) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Tracking, message);
}
