using Pallmere.Backend.NativeClasses;

namespace Pallmere.Backend.Notifications;

/// <summary>Manages the device's notifications: those that the game schedules itself, and the address for push messages.</summary>
public interface INotificationsService
{
    /// <summary>Starts the service. A second call only reports the success again, to the callbacks of the first.</summary>
    void Initialize(NotificationsConfiguration configuration, INotificationsServiceCallbacks callbacks, INotificationsNetwork? network);

    bool IsInitialized { get; }

    string? DeviceToken { get; }

    /// <summary>Schedules a notification, in place of an earlier one with the same id.</summary>
    void ScheduleLocalNotification(NotificationDetails details);

    void CancelLocalNotification(int notificationId);

    void CancelAllScheduledNotifications();

    /// <summary>Removes the notifications that are being displayed.</summary>
    void ClearAllReceivedNotifications();

    void AddChannel(NotificationChannel channel);

    void RemoveChannel(string channelId);
}

public interface INotificationsServiceCallbacks
{
    void OnInitializationSuccessful();

    void OnInitializationFailed(NotificationsError notificationsError);

    void OnGatewayRegistrationSuccessful();

    void OnGatewayRegistrationFailed(NotificationsError notificationsError);

    void OnOpenedFromNotification(ReceivedNotification notification);

    void OnNotificationReceived(ReceivedNotification notification);
}

/// <inheritdoc cref="INotificationsService"/>
public sealed class NotificationsService(INativeWrapper nativeWrapper) : INotificationsService
{
    public const string ListenerPath = $"{NativeListener.Root}/{ListenerName}";
    private const string ListenerName = "Notifications";

    private INotificationsServiceCallbacks _callbacks = null!;
    private NativeReceiver? _receiver;

    public NotificationsService() : this(new NativeWrapperAndroid(new DesktopNotificationCentre()))
    {
    }

    public bool IsInitialized { get; private set; }

    public string? DeviceToken => nativeWrapper.GetDeviceToken();

    public void Initialize(
        NotificationsConfiguration configuration, INotificationsServiceCallbacks callbacks, INotificationsNetwork? network)
    {
        if (IsInitialized)
        {
            _callbacks.OnInitializationSuccessful();
            return;
        }

        _receiver = NativeListener.Create(ListenerName).Add<NativeReceiver>();
        _receiver.OnInternalInitSuccessful += () =>
        {
            IsInitialized = true;
            if (configuration is { ShouldRegisterPushGateway: true, Type: NotificationsType.LocalAndRemote })
                RegisterOnTheGateway(network, configuration.Environment);
        };
        SetGamesCallbacks(callbacks);
        nativeWrapper.Initialize(configuration, _receiver);
    }

    public void SetGamesCallbacks(INotificationsServiceCallbacks callbacks)
    {
        _callbacks = callbacks;
        _receiver?.GameCallbacks = callbacks;
    }

    public void ScheduleLocalNotification(NotificationDetails details) => nativeWrapper.ScheduleLocalNotification(details);

    public void CancelLocalNotification(int notificationId) => nativeWrapper.CancelScheduledLocalNotification(notificationId);

    public void CancelAllScheduledNotifications() => nativeWrapper.CancelAllScheduledLocalNotifications();

    public void ClearAllReceivedNotifications() => nativeWrapper.ClearAllReceivedNotifications();

    public void AddChannel(NotificationChannel channel) => nativeWrapper.AddChannel(channel);

    public void RemoveChannel(string channelId) => nativeWrapper.RemoveChannel(channelId);

    private void RegisterOnTheGateway(INotificationsNetwork? network, NotificationsEnvironment environment)
    {
        if (network != null)
        {
            network.Register(DeviceToken, environment, (_, _) => _callbacks.OnGatewayRegistrationSuccessful(), OnRegistrationFailed);
            return;
        }

        _callbacks.OnGatewayRegistrationFailed(new NotificationsError(
            NotificationsErrorCode.GatewayRegistrationFailed,
            "INotificationsNetwork is null! Registration on the gateway will not happen! "
            + "Please call Initialize() with the right parameters if you want to register."));
    }

    private void OnRegistrationFailed(string message, HttpResponse response)
    {
        var error = new NotificationsError(
            NotificationsErrorCode.GatewayRegistrationFailed,
            $"Gateway registration error: [{response.StatusCode}]{message}\n{response.Body}]");
        CoreLogger.Warning(NotificationsLogger.Notifications_Engine, $"NotificationsService::OnRegistrationFailed error: {error}");
        _callbacks.OnGatewayRegistrationFailed(error);
    }
}
