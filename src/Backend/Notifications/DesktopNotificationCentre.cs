/*
 * Holds scheduled notifications in a list sorted by time, and each call of Update fires those that
 * are due. Fire tells the game, shows a desktop notice, or both, depending on whether the game is
 * in the background. Nothing fires unless Update is called regularly.
 */
namespace Pallmere.Backend.Notifications;

/// <summary>
/// Keeps notifications in memory, so none appears after the game has ended. Desktops don't report clicks, so a player who returns after a
/// notification counts as brought back by it.
/// </summary>
public sealed class DesktopNotificationCentre : INotificationCentre
{
    private readonly HashSet<string> _channels = [];
    private readonly List<NotificationDetails> _scheduled = [];
    private readonly List<uint> _displayed = [];

    public Action<NotificationDetails>? Arrived { get; set; }

    public NotificationDetails? LastLaunch { get; private set; }

    public void RegisterChannel(NotificationChannel channel) => _channels.Add(channel.Id);

    public void DeleteChannel(string channelId) => _channels.Remove(channelId);

    public void Send(NotificationDetails notification)
    {
        // An id is scheduled once at most; sending it again replaces the earlier notification.
        CancelScheduled(notification.NotificationId);
        // Keeps the list sorted, with equal times in order of arrival. For times 10, 20 and 30, a
        // new 20 goes to index 2; if no time is as early, -1 + 1 puts it first.
        _scheduled.Insert(_scheduled.FindLastIndex(other => other.FireTime <= notification.FireTime) + 1, notification);
    }

    public void CancelScheduled(int notificationId) => _scheduled.RemoveAll(notification => notification.NotificationId == notificationId);

    public void CancelAllScheduled() => _scheduled.Clear();

    public void CancelAllDisplayed()
    {
        _displayed.ForEach(DesktopNotices.Current.Remove);
        _displayed.Clear();
    }

    public void Update()
    {
        while (_scheduled is [var next, ..] && next.FireTime <= Time.UtcNow)
        {
            // Removed before the channel is checked, so a notification whose channel isn't
            // registered is dropped for good.
            _scheduled.RemoveAt(0);
            if (_channels.Contains(next.ChannelId))
                Fire(next);
        }
    }

    private void Fire(NotificationDetails notification)
    {
        var isAway = GameHost.IsInBackground;
        if (!isAway)
            Arrived?.Invoke(notification);
        if (!isAway && !notification.ShowInForeground)
            return;
        // A result of 0 leaves no notice to remove later, and it can't have brought the player
        // back.
        if (DesktopNotices.Current.Show(notification.Title, notification.Content) is not (> 0 and var notice))
            return;
        _displayed.Add(notice);
        if (isAway)
            LastLaunch = notification;
    }
}
