/*
 * Turns technical facts such as loading times, frame rates and connection changes into
 * TrackingEvent records and publishes them on the message hub. Except for the loading funnel, each
 * public method builds a payload and calls PublishTech, which adds uptime and memory use and then
 * calls Publish. Publish fills a new context with zone and device data and sends the record. The
 * hub is the only thing the emitter holds, so no call depends on an earlier one.
 */
namespace Pallmere.Game.Diagnostics;

public interface ITechTrackingEmitter
{
    void StaticAssetsLoaded(DateTime executionTime, double durationInSec);
    void DynamicDataLoaded(DateTime executionTime, double durationInSec);
    void AppLifecycleChanged(DateTime executionTime, AppLifecycle appLifecycle);
    void QuitDueToErrorAfterReload(DateTime executionTime);

    /// <param name="performanceLevel">The number of seconds at the high and at the medium level.</param>
    void FpsStatisticSampled(
        DateTime executionTime, int lowMode, int midMode, int highMode, int min, int max, int avg, int[] performanceLevel);
    void SocketServerConnectionStateChanged(DateTime executionTime, bool isConnected);

    /// <summary>Sends a step of loading. This is only done in browsers.</summary>
    void TechFunnelLoadingProcessEvent(TechFunnelLoadingProcessEvent eventData);
}

/// <summary>Creates records with technical facts for the game's server.</summary>
public sealed class TechTrackingEmitter(IMessageHubService messageHub) : ITechTrackingEmitter
{
    public void StaticAssetsLoaded(DateTime executionTime, double durationInSec) =>
        PublishTech("static-assets-loaded", executionTime, new() { ["duration_in_sec"] = durationInSec });

    public void DynamicDataLoaded(DateTime executionTime, double durationInSec) =>
        PublishTech("dynamic-data-loaded", executionTime, new() { ["duration_in_sec"] = durationInSec });

    public void AppLifecycleChanged(DateTime executionTime, AppLifecycle appLifecycle)
    {
        // A value outside the three known ones is sent as an empty string and not rejected, so a
        // new AppLifecycle member needs its own arm here.
        var name = appLifecycle switch
        {
            AppLifecycle.ToBackground => "to_background",
            AppLifecycle.ToForeground => "to_foreground",
            AppLifecycle.Exit => "exit",
            _ => "",
        };
        // Overrides both defaults of PublishTech, so this record goes out as Activity caused by
        // the User.
        PublishTech("app-lifecycle", executionTime, new() { ["lifecycle"] = name }, TrackingEventType.Activity, TrackingEventScope.User);
    }

    public void QuitDueToErrorAfterReload(DateTime executionTime) => PublishTech("quit-after-reload-error", executionTime, []);

    /// <summary>
    /// performanceLevel needs at least two elements, index 0 for high and index 1 for mid; a
    /// shorter array throws before anything is published. With [40, 15] the list holds high with
    /// amount 40, then mid with amount 15.
    /// </summary>
    public void FpsStatisticSampled(
        DateTime executionTime, int lowMode, int midMode, int highMode, int min, int max, int avg, int[] performanceLevel) =>
        PublishTech("fps-sampled", executionTime, new()
        {
            ["low_mode"] = lowMode,
            ["mid_mode"] = midMode,
            ["high_mode"] = highMode,
            ["min_fps"] = min,
            ["max_fps"] = max,
            ["avg_fps"] = avg,
            ["performance_level"] = new[] { Level("high", performanceLevel[0]), Level("mid", performanceLevel[1]) },
        });

    public void SocketServerConnectionStateChanged(DateTime executionTime, bool isConnected) =>
        PublishTech("socket-server-connection", executionTime, new() { ["is_connected"] = isConnected });

    public void TechFunnelLoadingProcessEvent(TechFunnelLoadingProcessEvent eventData)
    {
        if (!ApplicationHelper.IsWebGL())
            return;
        // Goes straight to Publish, so PublishTech's uptime and memory entries are not added, and
        // the time comes from the event itself.
        Publish(
            eventData.ExecutionTime,
            new TrackingEvent("loading-process", TrackingEventType.Technical, TrackingEventScope.System, eventData.ToPayload()));
    }

    private static Dictionary<string, object?> Level(string name, int amount) => new() { ["name"] = name, ["amount"] = amount };

    private void PublishTech(
        string name, DateTime executionTime, Dictionary<string, object?> payload,
        TrackingEventType type = TrackingEventType.Technical, TrackingEventScope scope = TrackingEventScope.System)
    {
        // Both entries are written into the caller's dictionary, so each call has to bring a new
        // one. They describe the moment of this call, not executionTime.
        payload["time_since_app_start_in_sec"] = TechTracking.TrackingRealtimeSinceStartup;
        payload["memory_used_in_mb"] = TechTracking.MemoryUsedInMb;
        Publish(executionTime, new TrackingEvent(name, type, scope, payload));
    }

    private void Publish(DateTime executionTime, TrackingEvent record)
    {
        var context = new Dictionary<string, object?>();
        TrackingUtils.EnrichWithMockZoneContextInfo(context, executionTime);
        TrackingUtils.EnrichWithDeviceInfo(context);
        // The type argument decides who receives the record: TrackingEvent also implements
        // IBackendTrackingEvent, and here it must go out as a client event.
        messageHub.Publish<IClientTrackingEvent>(record with { Context = context });
    }
}
