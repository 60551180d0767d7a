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
