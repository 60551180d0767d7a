/*
 * Builds tracking records and publishes them on the message hub, either as client events or as
 * backend events. A record starts with a name, a type and a payload; before publishing, a new
 * context dictionary is filled with player, device and, on request, storage data and attached to a
 * copy of the record. The caller passes the execution time, and amounts that change with time are
 * read for that moment. Records that must work without a simulation take the static path, which
 * needs only the hub.
 */
using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

/// <summary>
/// Creates tracking records for one running simulation. Each kind of record has its own method, and the server defines the spelling of all
/// names.
/// </summary>
public sealed partial class TrackingEventEmitter(
    IZoneStageDataProvider zoneSimulation, IZonePlayerInfo playerData, IZoneGameDesign gameDesign, IMessageHubService messageHub)
{
    private readonly IZoneStageDataProvider _zoneSimulation = zoneSimulation;
    private readonly IZonePlayerInfo _playerData = playerData;

    /// <summary>
    /// Static, so it can be used before a simulation exists. The context then holds just the
    /// creation time and the device data, without any player or stage keys.
    /// </summary>
    public static void PublishClientTrackingWithoutZoneData(
        IMessageHubService messageHub, TrackingEvent trackingEvent, DateTime executionTime)
    {
        var context = new Dictionary<string, object?>();
        TrackingUtils.EnrichWithExecutionTime(context, executionTime);
        TrackingUtils.EnrichWithDeviceInfo(context);
        messageHub.Publish<IClientTrackingEvent>(trackingEvent with { Context = context });
    }

    public void PublishClientTracking(TrackingEvent trackingEvent, DateTime executionTime, bool trackStorage = false) =>
        messageHub.Publish<IClientTrackingEvent>(EnrichWithContext(trackingEvent, executionTime, trackStorage));

    /// <summary>
    /// Takes the same path as client tracking; the type argument of Publish makes it a backend
    /// event. Storage is left out.
    /// </summary>
    public void PublishBackendTracking(TrackingEvent trackingEvent, DateTime executionTime) =>
        messageHub.Publish<IBackendTrackingEvent>(EnrichWithContext(trackingEvent, executionTime, trackStorage: false));

    private static TrackingEvent Record(string name, TrackingEventType type, params ReadOnlySpan<(string, object?)> payload) =>
        new(name, type, TrackingEventScope.User, TrackingUtils.Map(payload));

    private static string NameOf(Key key) => GameEnum.GetName(key);

    private static string LowerCase(Enum member) => member.ToString().ToLowerInvariant();

    /// <summary>Returns a key with its value, or nothing if the value is null.</summary>
    private static (string, object?)[] Optional(string key, object? value) => value == null ? [] : [(key, value)];

    /// <summary>
    /// NeverWatched is a marker and not a duration, so it is sent as null. Other empty values, such
    /// as a missing error id, keep their key with null too, unlike with Optional, which drops the
    /// key.
    /// </summary>
    private static (string, object?)[] PayloadOf(VideoAdTrackingData video) =>
    [
        ("ad_id", video.VideoAdId),
        ("ad_type", video.AdType),
        ("action", TrackingUtils.GetEnumMemberValue(video.Action)),
        ("error_id", video.ErrorId),
        ("remaining_views", video.RemainingViews),
        ("view_cap", video.ViewCap),
        ("time_since_last_watch", video.TimeSinceLastWatch == VideoAdTrackingData.NeverWatched ? null : video.TimeSinceLastWatch),
        ("provider", video.Provider),
    ];

    private TrackingEvent EnrichWithContext(TrackingEvent trackingEvent, DateTime executionTime, bool trackStorage)
    {
        var context = new Dictionary<string, object?>();
        TrackingUtils.EnrichWithZoneContextInfo(context, executionTime, gameDesign, _playerData);
        if (trackStorage)
            TrackingUtils.EnrichWithStorageContext(context, _zoneSimulation);
        TrackingUtils.EnrichWithDeviceInfo(context);
        // The with expression makes a copy, so the caller's record stays unchanged and could be
        // published again with a newer context.
        return trackingEvent with { Context = context };
    }

    public readonly record struct Coordinates([property: JsonProperty("x")] int X, [property: JsonProperty("y")] int Y);

    public readonly record struct SettingChange(
        [property: JsonProperty("setting_name")] string Name, [property: JsonProperty("setting_value")] string Value);
}
