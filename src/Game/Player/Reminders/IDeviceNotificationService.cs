namespace Pallmere.Game.Player;

/// <summary>The device's own notifications.</summary>
public interface IDeviceNotificationService : IBaseService
{
    void AskForNotificationPermissionPopup();

    bool IsInitialized();

    /// <summary>Nothing can be scheduled before this, which waits for the end of the tutorial.</summary>
    void SetNotificationEnabled();

    /// <param name="delayInSeconds">By the device's clock.</param>
    void ScheduleLocalNotification(string title, string firstLineOfContent, DeviceNotificationId notificationId, int delayInSeconds);

    void CancelLocalNotification(DeviceNotificationId notificationId);

    void ClearReceivedNotifications();

    /// <summary>None or empty unless a notification has started the game.</summary>
    string? GetOpenedFromNotificationId();
}

/// <summary>A notification carries its id's name in its data.</summary>
public enum DeviceNotificationId
{
    PushNotification = 0,
    CheatNotification = 1,
    Inactive24Hours = 2,
    Inactive48Hours = 3,
    GameProcessFinished = 4,
    Energy = 5,
    MergeTwoEnergy = 6,
    MazeEventDailyOffer = 7,
}

public readonly record struct OpenedByDeviceNotificationEvent(string NotificationId, string UserData) : IMessage;
