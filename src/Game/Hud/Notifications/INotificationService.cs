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

/// <summary>Adds a notice to the queue. Notices of the same type are combined.</summary>
public readonly record struct ShowNotificationSliderEvent(NotificationSliderData Data) : IMessage;

/// <summary>Published when the reason for some notices is gone, so that those on the screen leave.</summary>
public readonly record struct NotificationsOutdatedEvent(Predicate<NotificationSliderData> IsOutdated) : IMessage;

/// <summary>Published when there may be a notice to show.</summary>
public readonly record struct PollNotificationSliderQueueEvent : IMessage;
