/*
 * Measures loading steps and publishes them as TechFunnelLoadingProcessEvent messages.
 * StartProfiling, Profile or DoTechTracking begins a step under a name; StopProfiling ends it,
 * reads its time from ProfilingService and passes the message to SendOrQueue. Initialize must run
 * before Start, since the stored messages and all later ones go through the hub set there. Reset
 * returns the static state to storing, so the next game needs both calls again.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Published when a step of loading has ended.</summary>
/// <param name="DurationInSec">The duration, or null for a step without one.</param>
public readonly record struct TechFunnelLoadingProcessEvent(
    string Description, float TimeSinceAppStartInSec, int MemoryUsedInMb, DateTime ExecutionTime, float? DurationInSec) : IMessage
{
    /// <summary>
    /// A step without a duration is sent as -1. Others are rounded to three decimals, so 1.23456
    /// becomes 1.235.
    /// </summary>
    public Dictionary<string, object?> ToPayload() => TrackingUtils.Map(
        ("loading_step", Description), ("duration_in_sec", Math.Round((decimal)(DurationInSec ?? -1), 3)),
        ("time_since_app_start_in_sec", TimeSinceAppStartInSec), ("memory_used_in_mb", MemoryUsedInMb));

    public override string ToString() =>
        $"loading-process Description: {Description}, DurationInSec: {DurationInSec}, TimeSinceAppStartInSec: {TimeSinceAppStartInSec}, "
        + $"MemoryUsedInMb: {MemoryUsedInMb}, ExecutionTime: {ExecutionTime}";
}

/// <summary>A step whose duration is being measured. Disposing it reports the step.</summary>
public readonly record struct ProfileHandle(string Description) : IDisposable
{
    public void Dispose() => TechTracking.StopProfiling(Description);

    public void Cancel() => TechTracking.CancelProfiling(Description);
}

/// <summary>Measures the steps of starting and loading. Steps that end before <see cref="Start"/> are stored until then.</summary>
public static class TechTracking
{
    private static readonly HashSet<string> RunningSteps = [];

    private static IMessageHubService? _messageHub;
    private static TimeService? _timeProvider;
    /// <summary>
    /// Holds messages until Start; null means that Start has run and messages are published at
    /// once.
    /// </summary>
    private static Queue<TechFunnelLoadingProcessEvent>? _events = new();

    public static float TrackingRealtimeSinceStartup => (float)Time.SinceStart;

    public static int MemoryUsedInMb => MemoryUtils.MemoryUsageInMb();

    public static void Initialize(IMessageHubService service, TimeService timeProvider)
    {
        _messageHub = service;
        _timeProvider = timeProvider;
        // After a restart, interrupted steps begin again.
        service.Subscribe<GameRestartedEvent>(static _ => CancelRunningSteps(), typeof(TechTracking));
    }

    public static void Start()
    {
        var queued = _events ?? [];
        // Cleared before the loop, so a message created by a subscriber during it is published
        // instead of being added to the old queue. A second call finds null and publishes nothing.
        _events = null;
        foreach (var step in queued)
            _messageHub!.Publish(step);
    }

    /// <summary>Forgets everything at the end of a game, because the same process can start another one.</summary>
    public static void Reset()
    {
        CancelRunningSteps();
        _messageHub = null;
        _timeProvider = null;
        _events = new();
    }

    public static void SendEvent(string trackingName) => SendOrQueue(CreateEvent(trackingName, null));

    public static ProfileHandle Profile(string trackingName)
    {
        StartProfiling(trackingName);
        return new ProfileHandle(trackingName);
    }

    /// <summary>Measures the time between entering and leaving the state.</summary>
    public static void DoTechTracking(this IStateChartStateEditor state, string trackingName)
    {
        state.Entry(() => StartProfiling(trackingName));
        state.Exit(() => StopProfiling(trackingName));
    }

    public static void StartProfiling(string trackingName)
    {
        RunningSteps.Add(trackingName);
        ProfilingService.StartMeasure(trackingName);
    }

    public static void StopProfiling(string trackingName, string? extraInformation = null)
    {
        // The measurement must end before its time is read below.
        CancelProfiling(trackingName);
        var name = string.IsNullOrEmpty(extraInformation) ? trackingName : $"{trackingName}, {extraInformation}";
        // The time is looked up by the plain name, while the message may carry the extra
        // information. Milliseconds become seconds: 1500 gives 1.5.
        SendOrQueue(CreateEvent(name, ProfilingService.GetLastMeasuredTime(trackingName) / 1000f));
    }

    internal static void CancelProfiling(string trackingName)
    {
        RunningSteps.Remove(trackingName);
        ProfilingService.StopMeasureSafe(trackingName);
    }

    /// <summary>
    /// Stops the measurements without sending any message.
    /// </summary>
    private static void CancelRunningSteps()
    {
        foreach (var step in RunningSteps)
            ProfilingService.StopMeasureSafe(step);
        RunningSteps.Clear();
    }

    /// <summary>
    /// Time, memory and date are taken now, so a stored step keeps the values from when it ended.
    /// Until the game clock is active, Time.UtcNow supplies the date.
    /// </summary>
    private static TechFunnelLoadingProcessEvent CreateEvent(string trackingName, float? duration) => new(
        trackingName, TrackingRealtimeSinceStartup, MemoryUsedInMb,
        _timeProvider is { IsActive: true } clock ? clock.GetDateTimeNow() : Time.UtcNow, duration);

    private static void SendOrQueue(TechFunnelLoadingProcessEvent message)
    {
        if (_events == null)
            _messageHub!.Publish(message);
        else
            _events.Enqueue(message);
    }
}
