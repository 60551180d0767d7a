/*
 * Answers without any platform: Initialize reports success at once, and scheduling raises a
 * received notification within the same call, whatever its time. Channels and cancelling have no
 * effect.
 */
namespace Pallmere.Backend.Notifications;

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

    /// <summary>
    /// Null until Initialize has run, so a test can notice a wrong order of calls.
    /// </summary>
    public string? GetDeviceToken() => _receiver == null ? null : "MockDeviceToken";

    /// <summary>
    /// The details are ignored; before Initialize nothing arrives.
    /// </summary>
    public void ScheduleLocalNotification(NotificationDetails details) =>
        _receiver?.OnNotificationReceived(new("MockTitle", "MockContent"));

    public void AddChannel(NotificationChannel channel) { }

    public void RemoveChannel(string channelId) { }

    public void ClearAllReceivedNotifications() { }

    public void CancelScheduledLocalNotification(int notificationId) { }

    public void CancelAllScheduledLocalNotifications() { }
}
