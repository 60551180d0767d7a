namespace Pallmere.Game.Player;

/// <summary>The device's own notifications.</summary>
public interface IDeviceNotificationService : IBaseService
{
    void AskForNotificationPermissionPopup();

    void SetNotificationEnabled();

    void ClearReceivedNotifications();
}
