namespace Pallmere.Game.Player;

/// <summary>Reminds the player of what is ready.</summary>
public interface ITimedReminderService : IBaseService
{
    bool ShouldOpenEventPassReminderPopup();

    /// <summary>Invalid when none is due.</summary>
    EntityId GetNextEventPassReminderId();

    void MarkEventPassReminderPopupAsShown(EntityId eventPassId);

    bool ShouldOpenFriendReferralPopup();

    void MarkFriendReferralPopupAsShown();
}
