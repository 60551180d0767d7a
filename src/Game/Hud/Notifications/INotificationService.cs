namespace Pallmere.Game.Hud;

/// <summary>Slides short notices into the HUD.</summary>
public interface INotificationService : IBaseService
{
    void EnableSlideNotifications();
    void DisableSlideNotifications();
}
