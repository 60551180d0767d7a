namespace Pallmere.Backend.Notifications;

/// <summary>The part of the notifications that depends on the platform. It reports through the receiver.</summary>
public interface INativeWrapper
{
    void Initialize(NotificationsConfiguration configuration, NativeReceiver nativeReceiver);

    string? GetDeviceToken();

    void AddChannel(NotificationChannel channel);

    void RemoveChannel(string channelId);

    void ClearAllReceivedNotifications();

    void ScheduleLocalNotification(NotificationDetails details);

    void CancelScheduledLocalNotification(int notificationId);

    void CancelAllScheduledLocalNotifications();
}

/// <summary>A wrapper for tests, in which every scheduled notification arrives at once.</summary>
[Spare]
public sealed class NativeWrapperMock : INativeWrapper
{
    private NativeReceiver? _receiver;

    public void Initialize(NotificationsConfiguration configuration, NativeReceiver nativeReceiver)
    {
        _receiver = nativeReceiver;
        nativeReceiver.OnInitializationSuccessful();
    }

    public string? GetDeviceToken() => _receiver == null ? null : "MockDeviceToken";

    public void ScheduleLocalNotification(NotificationDetails details) =>
        _receiver?.OnNotificationReceived(new("MockTitle", "MockContent"));

    public void AddChannel(NotificationChannel channel) { }

    public void RemoveChannel(string channelId) { }

    public void ClearAllReceivedNotifications() { }

    public void CancelScheduledLocalNotification(int notificationId) { }

    public void CancelAllScheduledLocalNotifications() { }
}
