namespace Pallmere.Game.Player;

/// <summary>The device's own notifications.</summary>
public interface IDeviceNotificationService : IBaseService
{
    void AskForNotificationPermissionPopup();

    void SetNotificationEnabled();

    void ClearReceivedNotifications();

    /// <summary>None or empty unless a notification has started the game.</summary>
    string? GetOpenedFromNotificationId();
}

public readonly record struct OpenedByDeviceNotificationEvent(string NotificationId, string UserData) : IMessage;
