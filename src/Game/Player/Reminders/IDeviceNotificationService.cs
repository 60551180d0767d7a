namespace Pallmere.Game.Player;

/// <summary>Schedules notifications of the operating system.</summary>
public interface IDeviceNotificationService : IBaseService
{
    void AskForNotificationPermissionPopup();

    bool IsInitialized();

    /// <summary>Allows notifications. This is called at the end of the tutorial, and nothing can be scheduled before.</summary>
    void SetNotificationEnabled();

    /// <param name="delayInSeconds">The delay, measured by the device's clock.</param>
    void ScheduleLocalNotification(string title, string firstLineOfContent, DeviceNotificationId notificationId, int delayInSeconds);

    void CancelLocalNotification(DeviceNotificationId notificationId);

    void ClearReceivedNotifications();

    /// <summary>Returns the id of the notification that has started the game. It is null or empty if there is none.</summary>
    string? GetOpenedFromNotificationId();
}

/// <summary>The kinds of notifications. The name is part of a notification's data.</summary>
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
