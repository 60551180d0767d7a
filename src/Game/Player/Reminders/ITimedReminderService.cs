namespace Pallmere.Game.Player;

/// <summary>Says when a reminder is due, and keeps reminders a minute apart.</summary>
public interface ITimedReminderService : IBaseService
{
    bool ShouldOpenEventPassReminderPopup();

    /// <summary>Invalid when none is due.</summary>
    EntityId GetNextEventPassReminderId();

    void MarkEventPassReminderPopupAsShown(EntityId eventPassId);

    bool ShouldOpenFriendReferralPopup();

    void MarkFriendReferralPopupAsShown();
}
