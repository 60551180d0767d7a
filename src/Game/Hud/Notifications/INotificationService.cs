namespace Pallmere.Game.Hud;

/// <summary>Keeps the queue of notices that slide into the HUD.</summary>
public interface INotificationService : IBaseService
{
    void EnableSlideNotifications();
    void DisableSlideNotifications();
    bool AreNotificationsAllowed();
    int NotificationQueueCount();
    NotificationSliderData DequeueNotification();
    int GetAmountOfNotificationsForType(Key type);
    void RemoveNotificationsForType(Key type);
}

/// <summary>Queues a notice. Those of one type are shown as one.</summary>
public readonly record struct ShowNotificationSliderEvent(NotificationSliderData Data) : IMessage;

/// <summary>There may be a notice to show now.</summary>
public readonly record struct PollNotificationSliderQueueEvent : IMessage;
