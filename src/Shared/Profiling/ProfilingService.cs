using System.Diagnostics;
using Pallmere.Shared.Lifecycle;

namespace Game.Services.Profiling;

/// <summary>Named stopwatches, which are stopped while the game is in the background.</summary>
public static class ProfilingService
{
    public const string AppBoot = "AppBoot";
    public const string GameStart = "GameStart";

    private const string RealtimeSinceStartupInGameKey = "RealtimeSinceStartupInGame";

    private static readonly Dictionary<string, MeasurementEntry> Measurements = [];
    private static readonly List<LogEntry> Logs = [];
    private static bool _initialized;

    /// <summary>Seconds that the game has spent in the foreground.</summary>
    public static float RealtimeSinceStartupInGame => GetLastMeasuredTime(RealtimeSinceStartupInGameKey) / 1000f;

    public static void Initialize()
    {
        if (_initialized) return;
        _initialized = true;
        StartMeasure(RealtimeSinceStartupInGameKey);
    }

    public static void StartMeasure(string key)
    {
        if (!Measurements.TryGetValue(key, out var measurement)) Measurements.Add(key, measurement = new MeasurementEntry(key));
        measurement.Start();
        AddToHistory(measurement, true);
    }

    /// <returns>The milliseconds of all runs of the key, or -1 when it was never started.</returns>
    public static long StopMeasure(string key)
    {
        if (!Measurements.TryGetValue(key, out var measurement)) return -1;
        measurement.Stop();
        AddToHistory(measurement, false);
        return measurement.TotalElapsedMilliseconds;
    }

    public static void StartMeasureSafe(string key, bool restartIfActive)
    {
        if (IsActive(key))
        {
            if (!restartIfActive) return;
            StopMeasure(key);
        }
        StartMeasure(key);
    }

    public static void StopMeasureSafe(string key)
    {
        if (IsActive(key)) StopMeasure(key);
    }

    public static bool IsActive(string key) => Measurements.TryGetValue(key, out var measurement) && measurement.IsActive;

    /// <returns>The milliseconds of the key's latest run, or -1 when it was never started.</returns>
    public static long GetLastMeasuredTime(string key) =>
        Measurements.TryGetValue(key, out var measurement) ? measurement.LastElapsedMilliseconds : -1;

    public static void OnApplicationLifecycleChangedEvent(AppLifecycle lifeCycle)
    {
        foreach (var measurement in Measurements.Values)
        {
            if (lifeCycle == AppLifecycle.ToForeground) measurement.Resume();
            else measurement.Pause();
        }
    }

    /// <summary>Starts to measure when the state is entered.</summary>
    public static void StartMeasure(this IStateChartStateEditor state, string key) => state.Entry(() => StartMeasure(key));

    /// <inheritdoc cref="StartMeasure(IStateChartStateEditor, string)"/>
    public static void StartMeasureSafe(this IStateChartStateEditor state, string key, bool restartIfActive) =>
        state.Entry(() => StartMeasureSafe(key, restartIfActive));

    /// <summary>Stops measuring when the state is left.</summary>
    public static void StopMeasure(this IStateChartStateEditor state, string key) => state.Exit(() => StopMeasure(key));

    /// <summary>Measures the time between entering and leaving the state.</summary>
    public static void Measure(this IStateChartStateEditor state, string key)
    {
        state.StartMeasure(key);
        state.StopMeasure(key);
    }

    /// <summary>Removes all measurements at the end of a game, because another one may begin in this process.</summary>
    public static void Reset()
    {
        Measurements.Clear();
        Logs.Clear();
        _initialized = false;
    }

    /// <summary>Writes all measurements to the log and the clipboard, and then removes them.</summary>
    [Conditional("CHEATS_ENABLED")]
    public static void FlushResult(bool includeHistory = true)
    {
        var report = ProfilingReport.Create(Measurements.Values, includeHistory ? Logs : null);
        CoreLogger.Info(report);
        Clipboard.Text = report;
        Measurements.Clear();
        Logs.Clear();
    }

    [Conditional("CHEATS_ENABLED")]
    private static void AddToHistory(MeasurementEntry measurement, bool isStart) =>
        Logs.Add(new LogEntry((float)Time.SinceStart, isStart, measurement));

    /// <summary>Measures until it is disposed.</summary>
    public readonly struct ProfilingHandle : IDisposable
    {
        private readonly string _profilingKey;

        public ProfilingHandle(string profilingKey)
        {
            _profilingKey = profilingKey;
            StartMeasure(profilingKey);
        }

        public void Dispose() => StopMeasure(_profilingKey);
    }
}
