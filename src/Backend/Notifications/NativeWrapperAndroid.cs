/*
 * Connects the notification centre, which handles local notifications, and the push plug-in behind
 * NativeBridge to a single receiver. Initialize has to run first: it stores the receiver, starts
 * the plug-in if remote messages are wanted, and adds a component that updates the centre in every
 * frame. The same component reports when the game comes back from the background, and
 * OnApplicationPause then checks whether a notification brought the player back. The other calls
 * go on to the centre, except for the device token, which comes from the plug-in.
 */
using Pallmere.Backend.NativeClasses;

namespace Pallmere.Backend.Notifications;

/// <summary>Sends local notifications to the notification centre. Push messages belong to the native plug-in.</summary>
public sealed class NativeWrapperAndroid(INotificationCentre centre) : INativeWrapper
{
    public const string MainClassName = "com.tarvosk.core.frontend.notifications.engine.NotificationsEngineToNative";
    private const NotificationsLogger Tag = NotificationsLogger.Notifications_Engine;

    private NativeReceiver _receiver = null!;
    /// <summary>
    /// The id of the launch that was last reported, or null before the first one.
    /// </summary>
    private int? _lastLaunchId;

    public void Initialize(NotificationsConfiguration configuration, NativeReceiver nativeReceiver)
    {
        // A class that is registered already is kept; the desktop plug-in only fills the gap.
        if (!NativeBridge.Has(MainClassName))
            NativeBridge.Register(MainClassName, static () => new DesktopPushPlugin());
        _receiver = nativeReceiver;
        centre.Arrived = notification => _receiver.OnNotificationReceived(AsReceived(notification));
        // Local notifications need no plug-in, so success is reported at once, within this call.
        // For any type but these two, neither success nor failure is reported here.
        if (configuration.Type == NotificationsType.LocalOnly)
            nativeReceiver.OnInitializationSuccessful();
        else if (configuration.Type == NotificationsType.LocalAndRemote)
            StartPlugin();
        // Without this component the centre is never updated from here, and scheduled
        // notifications wouldn't become due.
        nativeReceiver.SceneObject.Add(new NotificationsEngineEvents(centre.Update, OnApplicationPause));
    }

    public string GetDeviceToken()
    {
        try
        {
            // Both a null token and a failed call become an empty text, so the caller doesn't get
            // null or an exception.
            return NativeBridge.CallStatic<string>(MainClassName, "getDeviceToken") ?? "";
        }
        catch (Exception exception)
        {
            CoreLogger.Warning(Tag, $"getDeviceToken : AndroidObject is null can not communicate with the native code.{exception.Message}");
            return "";
        }
    }

    public void AddChannel(NotificationChannel channel)
    {
        // Only the first missing value is named, in the order Id, Name, Description. A channel
        // without an id and a name is logged as missing its Id.
        var missing = string.IsNullOrEmpty(channel.Id) ? nameof(channel.Id)
            : string.IsNullOrEmpty(channel.Name) ? nameof(channel.Name)
            : string.IsNullOrEmpty(channel.Description) ? nameof(channel.Description)
            : null;
        if (missing == null)
            centre.RegisterChannel(channel);
        else
            CoreLogger.Error(Tag, $"Channel.{missing} is null or empty, Channel will not be added!");
    }

    public void RemoveChannel(string channelId) => centre.DeleteChannel(channelId);

    public void ClearAllReceivedNotifications() => centre.CancelAllDisplayed();

    public void ScheduleLocalNotification(NotificationDetails details) => centre.Send(details);

    public void CancelScheduledLocalNotification(int notificationId) => centre.CancelScheduled(notificationId);

    public void CancelAllScheduledLocalNotifications() => centre.CancelAllScheduled();

    private static ReceivedNotification AsReceived(NotificationDetails details) =>
        new(details.Title, details.Content) { Data = details.Data };

    private void StartPlugin()
    {
        try
        {
            // Any exception becomes an initialization error for the game. Initialize carries on
            // after it, so local notifications are still updated.
            NativeBridge.CallStatic<object>(MainClassName, "initialize", NotificationsService.ListenerPath);
        }
        catch (Exception exception)
        {
            _receiver.OnInitializationFailed(new NotificationsError(
                NotificationsErrorCode.FailedToCommunicateWithNative, $"Android Notifications plugin not found: {exception.Message}"));
        }
    }

    private void OnApplicationPause(bool paused)
    {
        // LastLaunch keeps its value between pauses, so the id prevents a second report. If
        // notification 7 brings the player back, it is reported once; at the next return 7 is
        // still the last launch and is skipped.
        if (paused || centre.LastLaunch is not { } launch || launch.NotificationId == _lastLaunchId)
            return;
        _lastLaunchId = launch.NotificationId;
        _receiver.OnOpenedFromNotification(AsReceived(launch));
    }

    /// <summary>Tells the wrapper of each frame and of the program's pauses, as long as the listener exists.</summary>
    private sealed class NotificationsEngineEvents(Action onFrame, Action<bool> onApplicationPaused) : Component, IUpdate
    {
        public void Update() => onFrame();

        /// <summary>
        /// The event belongs to GameHost, so the handler is removed when the component is disabled;
        /// otherwise it would go on being called and keep the wrapper alive.
        /// </summary>
        protected override void OnEnabled() => GameHost.BackgroundChanged += onApplicationPaused;

        protected override void OnDisabled() => GameHost.BackgroundChanged -= onApplicationPaused;
    }
}
