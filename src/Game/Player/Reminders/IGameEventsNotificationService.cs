namespace Pallmere.Game.Player;

/// <summary>Plans the notifications for the time in which the game is closed.</summary>
public interface IGameEventsNotificationService : IBaseService
{
    void ScheduleNotifications();

    void ClearAndScheduleNotifications();

    void ScheduleInactiveFor24HoursNotification();

    void ScheduleInactiveFor48HoursNotification();
}
