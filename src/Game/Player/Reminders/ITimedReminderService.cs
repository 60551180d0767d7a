namespace Pallmere.Game.Player;

/// <summary>Decides when to show a reminder, with at least a minute between two of them.</summary>
public interface ITimedReminderService : IBaseService
{
    bool ShouldOpenEventPassReminderPopup();

    /// <summary>Returns the event whose reminder should be shown, or an invalid id if there is none.</summary>
    EntityId GetNextEventPassReminderId();

    void MarkEventPassReminderPopupAsShown(EntityId eventPassId);

    bool ShouldOpenFriendReferralPopup();

    void MarkFriendReferralPopupAsShown();
}
