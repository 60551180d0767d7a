/*
 * Works out when and with which texts the player is called back, and leaves the delivery to
 * DeviceNotificationService. The public methods compute a delay in seconds and hand it to Schedule
 * with a function for the texts. Schedule drops the request while the device service isn't
 * initialized, so nothing is queued for later. ClearAndScheduleNotifications cancels the planned
 * ones before it schedules again.
 */
using System.Text.RegularExpressions;

namespace Pallmere.Game.Player;

/// <inheritdoc cref="IGameEventsNotificationService"/>
public sealed partial class GameEventsNotificationService : BaseService, IGameEventsNotificationService
{
    private const int Day = 24 * 60 * 60;

    /// <summary>
    /// The ids that ClearAndScheduleNotifications cancels. A new kind that should be cleared there
    /// has to be added here.
    /// </summary>
    private static readonly DeviceNotificationId[] Planned =
    [
        DeviceNotificationId.Energy, DeviceNotificationId.MergeTwoEnergy, DeviceNotificationId.Inactive24Hours,
        DeviceNotificationId.Inactive48Hours, DeviceNotificationId.MazeEventDailyOffer,
    ];

    /// <summary>
    /// Enables, schedules and cancels by id, so each kind has at most one delay in use here.
    /// </summary>
    [Install] public IDeviceNotificationService DeviceNotificationService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public INetworkService NetworkService = null!;

    /// <summary>The shortest delay in seconds. Players aren't called back right after they have left.</summary>
    public int MinimumNotificationDelay { get; init; } = 900;

    [GeneratedRegex(@"^Player\d+")]
    private static partial Regex GivenNickname { get; }

    public void ScheduleNotifications()
    {
        ScheduleInactiveFor24HoursNotification();
        ScheduleEnergyBarFullNotification();
    }

    public void ClearAndScheduleNotifications()
    {
        if (!DeviceNotificationService.IsInitialized())
            return;
        Array.ForEach(Planned, DeviceNotificationService.CancelLocalNotification);
        // Sets up only the 24-hour and the full-energy notification again. The 48-hour and maze
        // ones stay cancelled until their own methods are called.
        ScheduleNotifications();
    }

    public void ScheduleInactiveFor24HoursNotification() => Schedule(DeviceNotificationId.Inactive24Hours, Day, () =>
        (Text("Notifications.Inactive24Hours.Title", "🧭"), Text("Notifications.Inactive24Hours.FirstLineOfContent", "👉")));

    public void ScheduleInactiveFor48HoursNotification() => Schedule(DeviceNotificationId.Inactive48Hours, 2 * Day, () =>
        (Text("Notifications.Inactive48Hours.Title", "📸", GetPlayerNickname()), Text("Notifications.Inactive48Hours.FirstLineOfContent")));

    /// <summary>Schedules the notification for the first second of the event's next day.</summary>
    public void ScheduleMazeEventDailyOfferNotification()
    {
        var now = TimeService.GetDateTimeNow();
        // An event that ends within a day is skipped, since its next day might not come. The null
        // pattern also covers a player that isn't loaded.
        if (InfoService.Player?.MazeEvents is not { } maze || !maze.HasActiveEvent() || !maze.IsEventFeatureFlagEnabled()
            || maze.GetActiveEventEndTime() <= now.AddDays(1))
        {
            return;
        }

        // If the next event day is 3600 seconds away, the delay is 3601, which falls inside that
        // day. The offer is then looked up for that moment, so the text names the item of the
        // coming day and not today's.
        var delay = maze.GetSecondsUntilNextEventDay(now) + 1;
        var item = Text(UiLoca.LocaName(maze.GetActiveEventDailyShopOffer(now.AddSeconds(delay)).Offer[0].ZoneType));
        Schedule(DeviceNotificationId.MazeEventDailyOffer, delay, () =>
            (Text("Notifications.MazeEventDailyOffer.Title", item), Text("Notifications.MazeEventDailyOffer.FirstLineOfContent", item)));
    }

    protected override void StartService() { }

    protected override void StopService() { }

    private static string Text(string key, params string[] parameters) => Loca.GetText(key, parameters);

    private void ScheduleEnergyBarFullNotification()
    {
        if (InfoService.Player?.MergeTwoEnergy is not { } energy)
            return;
        var now = TimeService.GetDateTimeNow();
        var missing = energy.GetCurrentMaxEnergy(now) - energy.GetCurrentEnergy(now);
        // The next point is already partly generated, so only the others take the full duration.
        // With 3 missing, 120 seconds per point and 50 seconds to the next one, this gives 120 * 2
        // + 50 = 290, which is then raised to the minimum of 900. Math.Max keeps the product from
        // becoming negative when the energy is at or above its maximum.
        var seconds = energy.GetEnergyFillDuration(now) * Math.Max(0, missing - 1)
            + (int)energy.GetDurationToNextEnergyGeneration(now).TotalSeconds;
        // Full energy needs no notification, nor does a bar that fills in less than a second.
        if (missing > 0 && seconds >= 1)
        {
            Schedule(DeviceNotificationId.MergeTwoEnergy, Math.Max(seconds, MinimumNotificationDelay), () =>
                (Text("ui.Notification.MergeTwoEnergy.Title", "⚡"), Text("ui.Notification.MergeTwoEnergy")));
        }
    }

    // The texts are only read when they are needed, because a game that ends early hasn't loaded them.
    private void Schedule(DeviceNotificationId id, int delayInSeconds, Func<(string Title, string Line)> texts)
    {
        // The check comes first, so texts() doesn't run without an initialized service. The
        // pattern only takes the pair apart and always matches.
        if (DeviceNotificationService.IsInitialized() && texts() is var (title, line))
            DeviceNotificationService.ScheduleLocalNotification(title, line, id, delayInSeconds);
    }

    /// <summary>
    /// A generated nickname such as "Player123" is replaced with a general form of address, as is
    /// the name at a first login. "PlayerOne" has no digit after "Player" and is used as it is.
    /// </summary>
    private string GetPlayerNickname() => NetworkService.IsFirstLogin() || GivenNickname.IsMatch(NetworkService.GetNickname())
        ? Text("Notifications.Inactive.Name")
        : NetworkService.GetNickname();
}
