/*
 * Wraps the core notification module, which SetNotificationEnabled starts. Until then, scheduling
 * and cancelling only log an error. The module reports back through the
 * INotificationsServiceCallbacks methods: success adds the channel, removes old schedules and
 * registers the device, while opening a notification records its id and publishes an event. The
 * module, the enabled flag and the recorded id live in the service's state.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Pallmere.Backend.Notifications;

namespace Pallmere.Game.Player;

/// <inheritdoc cref="IDeviceNotificationService"/>
public sealed class DeviceNotificationService
    : BaseService<DeviceNotificationService.DeviceNotificationServiceState>, IDeviceNotificationService, INotificationsServiceCallbacks
{
    /// <summary>
    /// Written when a notification is scheduled and read when one is opened. A notification without
    /// this entry is ignored on opening.
    /// </summary>
    private const string NotificationDataIdKey = "general";

    /// <summary>
    /// Scheduled notifications refer to this channel by its id, so it has to be added to the module
    /// before they can use it.
    /// </summary>
    private static readonly NotificationChannel GeneralChannel =
        new("general", "General", "This is the general channel for notifications", NotificationsChannelImportance.High);

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;

    private INotificationsService Notifications => State.NotificationsService;

    public void AskForNotificationPermissionPopup() => DesktopNotices.Current.RequestPermission();

    /// <summary>
    /// Asks the module itself. CoreServiceIsEnabled is weaker, since it only says that
    /// initialization has been requested.
    /// </summary>
    public bool IsInitialized() => IsActive && Notifications.IsInitialized;

    public string? GetOpenedFromNotificationId() => IsActive ? State.OpenedFromNotificationId : null;

    public void SetNotificationEnabled()
    {
        // A repeated call does nothing, so the module isn't initialized twice.
        if (!IsActive || State.CoreServiceIsEnabled)
            return;
        Notifications.Initialize(
            new(NotificationsEnvironment.Production, NotificationsType.LocalOnly, ShouldRegisterPushGateway: false), this, network: null);
        // Must be set before the next call, because ClearReceivedNotifications does nothing while
        // the flag is false.
        State.CoreServiceIsEnabled = true;
        ClearReceivedNotifications();
    }

    public void ScheduleLocalNotification(string title, string firstLineOfContent, DeviceNotificationId notificationId, int delayInSeconds)
    {
        if (!CheckEnabled())
            return;
        // The enum's number identifies the notification to the system, and CancelLocalNotification
        // relies on the same number. The enum's name, for example "Inactive24Hours", goes into the
        // data and comes back when the player opens it. Only the title has its escape sequences
        // resolved.
        Notifications.ScheduleLocalNotification(
            new((int)notificationId, Unescape(title), firstLineOfContent, Time.UtcNow.AddSeconds(delayInSeconds), GeneralChannel.Id)
            {
                Data = { [NotificationDataIdKey] = $"{notificationId}" },
                SmallIcon = "small_notification_icon",
                LargeIcon = "large_notification_icon",
                NotificationsStyle = NotificationsStyle.BigTextStyle,
            });
    }

    public void CancelLocalNotification(DeviceNotificationId notificationId)
    {
        if (CheckEnabled())
            Notifications.CancelLocalNotification((int)notificationId);
    }

    public void ClearReceivedNotifications()
    {
        if (IsActive && State.CoreServiceIsEnabled)
            Notifications.ClearAllReceivedNotifications();
    }

    void INotificationsServiceCallbacks.OnInitializationSuccessful()
    {
        Notifications.AddChannel(GeneralChannel);
        // Removes what earlier runs have scheduled. Anything scheduled before this callback is
        // lost too, so callers should wait until IsInitialized returns true.
        Notifications.CancelAllScheduledNotifications();
        RegisterPushNotifications();
    }

    void INotificationsServiceCallbacks.OnInitializationFailed(NotificationsError notificationsError)
    {
        // Disallowed notifications are an ordinary state of a device, so only other failures are
        // reported.
        if (notificationsError.ErrorCode != NotificationsErrorCode.NotificationsNotAllowed)
            CrashtrackingLogService.LogNonFatalException($"Push notification registration failed. Reason: {notificationsError}");
    }

    void INotificationsServiceCallbacks.OnOpenedFromNotification(ReceivedNotification notification)
    {
        if (!IsActive || !notification.Data.TryGetValue(NotificationDataIdKey, out var id))
            return;
        // Only the first id is kept as the one that started the game. Later openings still publish
        // the event.
        State.OpenedFromNotificationId ??= id;
        MessageHub.Publish(new OpenedByDeviceNotificationEvent(id, JsonConvert.SerializeObject(notification.Data)));
    }

    void INotificationsServiceCallbacks.OnNotificationReceived(ReceivedNotification notification) { }

    void INotificationsServiceCallbacks.OnGatewayRegistrationSuccessful() { }

    void INotificationsServiceCallbacks.OnGatewayRegistrationFailed(NotificationsError notificationsError) { }

    protected override void StartService() { }

    protected override void StopService() { }

    /// <summary>A title can contain the player's name, and so a backslash that doesn't belong to an escape sequence.</summary>
    private static string Unescape(string title)
    {
        try
        {
            // A title with a backslash and an n in it gets a line break there. A title that ends
            // in a single backslash throws, and is then returned whole and unchanged, including
            // its valid sequences.
            return Regex.Unescape(title);
        }
        catch (ArgumentException)
        {
            return title;
        }
    }

    private bool CheckEnabled()
    {
        if (!State.CoreServiceIsEnabled)
            PallmereCoreLogger.Error("NotificationsService (core module) is not initialized!");
        return State.CoreServiceIsEnabled;
    }

    private void RegisterPushNotifications()
    {
        // Registration needs a server and a token. A null token and an empty one both fail the
        // pattern.
        if (NetworkService.PermanentlyOffline || Notifications.DeviceToken is not { Length: > 0 } token)
            return;
        var device = NetworkService.DeviceInfoService.ReadDeviceInfo();
        // Names the push service by platform. Platforms other than Android and iPhone send null.
        NetworkService.RegisterForPushNotifications(new ReqPushNotificationRegistration(
            UUIDGenerator.LoadOrCreateUUID(), token, device.DeviceModelIdentifier, device.UserAgent,
            Platform.Current switch { PlatformKind.Android => "fcm", PlatformKind.IPhone => "apns", _ => null }));
    }

    public sealed class DeviceNotificationServiceState : IServiceData
    {
        public INotificationsService NotificationsService { get; } = new NotificationsService();

        public bool CoreServiceIsEnabled { get; set; }

        /// <summary>The notification that has started the game.</summary>
        public string? OpenedFromNotificationId { get; set; }
    }
}
