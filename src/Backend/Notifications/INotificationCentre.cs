namespace Pallmere.Backend.Notifications;

/// <summary>Keeps local notifications until they are due, and shows them.</summary>
public interface INotificationCentre
{
    /// <summary>Called for a notification that becomes due while the player is in the game.</summary>
    Action<NotificationDetails>? Arrived { get; set; }

    /// <summary>The notification that last brought the player back.</summary>
    NotificationDetails? LastLaunch { get; }

    void RegisterChannel(NotificationChannel channel);

    void DeleteChannel(string channelId);

    void Send(NotificationDetails notification);

    void CancelScheduled(int notificationId);

    void CancelAllScheduled();

    void CancelAllDisplayed();

    void Update();
}
