/*
 * Reports what happens on the device, such as opened screens, shop steps, teleports and settings.
 * A public method usually passes its pairs to one of the two Client overloads, which build the
 * record with Record and give it to PublishClientTracking. The shorter overload keeps the scope
 * that Record sets, the longer one replaces it. A few methods skip Client because they need
 * something it does not offer: a null payload, storage tracking, or publishing without zone data.
 */
using static Pallmere.Game.Diagnostics.TrackingEventType;

namespace Pallmere.Game.Diagnostics;

// This part creates the records that only the client can know, and which are sent to the game's server.
public sealed partial class TrackingEventEmitter
{
    /// <summary>
    /// Static and given the hub as an argument, so it can run before an emitter exists. For the
    /// same reason it uses the publishing path without zone data and must not touch instance
    /// fields.
    /// </summary>
    public static void SendTrackingAuthorizationStatus(IMessageHubService messageHub, TrackingTransparencyAction action, DateTime time) =>
        PublishClientTrackingWithoutZoneData(
            messageHub, Record("idfa-os-optin", Gdpr, ("action", LowerCase(action)), ("install_id", UUIDGenerator.LoadOrCreateUUID())),
            time);

    public void SendTutorialProgress(string? checkpointName, DateTime time) =>
        Client("tutorial-step", Tutorial, time, ("tutorial_stepname", checkpointName));

    /// <summary>
    /// Calls PublishClientTracking directly because Client has no way to pass trackStorage.
    /// startupTime has to be in seconds, as its key says.
    /// </summary>
    public void SendReadyToPlay(int startupTime, DateTime time, bool artificial) => PublishClientTracking(
        Record("ready-to-play", Activity, ("login_type", artificial ? "artificial" : "standard"), ("duration_in_sec", startupTime)),
        time, trackStorage: true);

    public void SendTestingEvent(DateTime time) => Client("testing-client-tracking", Test, time, ("custom-data", "custom-value"));

    public void SendShopOpened(string? paymentSessionId, DateTime time) =>
        Client("shop-open", Payment, time, ("payment_session_tracking_id", paymentSessionId));

    public void SendShopClosed(DateTime time) => Client("shop-close", Payment, time);

    public void SendShopCancel(string paymentSessionId, DateTime time) =>
        Client("shop-cancel", Payment, time, ("payment_session_id", paymentSessionId));

    /// <summary>
    /// Sent with the System scope, since an error is not something the player does, whereas
    /// opening, closing and cancelling the shop keep the default scope.
    /// </summary>
    public void SendShopError(string paymentSessionId, ErrorType type, string errorCode, string? message, DateTime time) => Client(
        "shop-error", Payment, TrackingEventScope.System, time,
        ("payment_session_id", paymentSessionId), ("type", LowerCase(type)), ("error_code", errorCode), ("message", message));

    public void SendOpenedByNotification(string notificationId, DateTime time) =>
        Client("notification-response", Progress, time, ("action", "click"), ("category", notificationId));

    public void SendTeleport(string originStageName, string targetStageName, DateTime time) =>
        Client("teleport", Progress, time, ("start_teleport_location", originStageName), ("target_teleport_location", targetStageName));

    /// <summary>
    /// time is when the record is made; departureTime is the start of the journey and goes into the
    /// payload as text from the shared converter.
    /// </summary>
    public void SendTeleportFinish(
        string originStageName, string targetStageName, bool isInitialStageLoading, int duration, DateTime departureTime, DateTime time) =>
            Client(
        "teleport-finish", Progress, time,
        ("origin_stage", originStageName), ("arrival_stage", targetStageName), ("is_initial", isInitialStageLoading),
        ("duration", duration), ("departure_time", TrackingUtils.ConvertDateTimeToString(departureTime)));

    /// <summary>
    /// The amount is always 1 and does not come from the caller. The missing resources are
    /// converted during the call, without the storage data that Items adds, and a null list stays
    /// null.
    /// </summary>
    public void SendProductionError(Key triedProduct, Key building, List<ZoneIntData>? missingResources, DateTime time) => Client(
        "resources-missing", Consumable, time,
        ("resources_missing", missingResources?.ConvertAll(TrackingUtils.ZoneIntDataToTrackingFormat)),
        ("production_name", NameOf(triedProduct)), ("production_building", NameOf(building)), ("production_amount", 1));

    /// <summary>
    /// The caller's list itself goes into the payload, not a copy made here, so it should not be
    /// changed or reused afterwards.
    /// </summary>
    public void SendPlayerSettingChanged(List<SettingChange> changedSettings, DateTime time) =>
        Client("change-player-setting", Setting, time, ("setting_change", changedSettings));

    public void SendCutsceneAction(Key cutscene, CutsceneAction action, DateTime time) =>
        Client("cutscene", Progress, time, ("cutscene_id", NameOf(cutscene)), ("status", LowerCase(action)));

    /// <summary>
    /// Payload is set to null explicitly, so this record carries no payload at all. SendShopClosed,
    /// by contrast, goes through Client and keeps what Record builds from zero pairs.
    /// </summary>
    public void SendGuildCreateButtonClicked(DateTime time) =>
        PublishClientTracking(Record("guild-create-click", Guild) with { Payload = null }, time);

    public void SendGuildSearchTeamButtonClicked(DateTime time) =>
        PublishClientTracking(Record("guild-search-click", Guild) with { Payload = null }, time);

    public void SendVideoAdNotAvailableEvent(int videoAdId, string adType, string reason, DateTime time) =>
        Client("video-ads-not-available", VideoAd, TrackingEventScope.System, time, ("ad_id", videoAdId), ("ad_type", adType),
            ("reason", reason));

    /// <summary>
    /// Shares its name and PayloadOf with SendVideoAdBackendTrackingEvent, but is published as a
    /// client record. A change to PayloadOf alters both.
    /// </summary>
    public void SendVideoAdClientTrackingEvent(VideoAdTrackingData video, DateTime time) =>
        Client("video-ads", VideoAd, time, PayloadOf(video));

    public void SendFriendReferralInvite(DateTime time) => Client("friend-referral-invite", FriendReferral, time);

    /// <summary>
    /// The caller decides whether the player or the system opened the screen. The sale name goes
    /// through Optional and is spread in, because it may be null.
    /// </summary>
    public void SendScreenOpenEvent(DateTime time, string screenName, string source, TrackingEventScope trackingScope, string? saleName) =>
        Client("screen-open", Progress, trackingScope, time,
            [("screen_name", screenName), ("source", source), .. Optional("sale_name", saleName)]);

    public void SendScreenCloseEvent(DateTime time, string screenName, string? saleName, TrackingEventScope trackingScope) =>
        Client("screen-close", Progress, trackingScope, time, [("screen_name", screenName), .. Optional("sale_name", saleName)]);

    public void SendErrorScreenOpenedEvent(DateTime time, string errorMessage) =>
        Client("error-popup-shown", Technical, TrackingEventScope.System, time, ("error_message", errorMessage));

    public void SendCmpLayerOpenedEvent(DateTime time) => Client("cmp-layer-open", Cmp, time);

    public void SendCmpLayerClosedEvent(DateTime time, string tcfString) => Client("cmp-layer-close", Cmp, time, ("tcf_string", tcfString));

    private void Client(string name, TrackingEventType type, DateTime time, params ReadOnlySpan<(string, object?)> payload) =>
        PublishClientTracking(Record(name, type, payload), time);

    /// <summary>
    /// Record takes no scope here, so the scope is replaced on the finished record. The type of the
    /// third argument, DateTime or TrackingEventScope, decides which overload a call uses.
    /// </summary>
    private void Client(
        string name, TrackingEventType type, TrackingEventScope scope, DateTime time, params ReadOnlySpan<(string, object?)> payload) =>
        PublishClientTracking(Record(name, type, payload) with { EventScope = scope }, time);
}
