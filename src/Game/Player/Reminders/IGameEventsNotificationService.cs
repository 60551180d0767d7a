namespace Pallmere.Game.Player;

/// <summary>Schedules the notifications that appear while the game is closed.</summary>
public interface IGameEventsNotificationService : IBaseService
{
    void ScheduleNotifications();

    void ClearAndScheduleNotifications();

    void ScheduleInactiveFor24HoursNotification();

    void ScheduleInactiveFor48HoursNotification();
}
