namespace Pallmere.Game.Hud;

/// <summary>Opens the news. The badge appears while there is any that the player hasn't read.</summary>
public sealed class AnnouncementHudButton : AbstractNewBadgeHudButton
{
    protected override void UpdateBadges(float delta) => NewBadge.Show(HasUnseenAnnouncement());

    private bool HasUnseenAnnouncement() =>
        InfoService.Player?.NewUnlocks.GetSeenAnnouncements() is { } seen
        && InfoService.Server?.AnnouncementModel?.GetTargetGroupAnnouncements() is { } announcements
        && announcements.Any(announcement => !announcement.HideNotificationBadge && !seen.Contains(announcement.Id));
}
