namespace Pallmere.Game.Player;

/// <summary>Reminds the player of what is ready.</summary>
public interface ITimedReminderService : IBaseService
{
    bool ShouldOpenEventPassReminderPopup();

    bool ShouldOpenFriendReferralPopup();
}
