/*
 * Answers questions about the season's state and supplies the timers and actions that the state
 * chart uses. The answers come from two sources: the player's pass information, evaluated against
 * the current time at each call, and the service's own state, which the chart and the timers
 * write. Timer callbacks either fire a chart event or end the sale of passes. Joining runs through
 * Participate, which the chart calls as a step after a request.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The timers have to be fields, because StopTimedTasks passes them to RemoveTask by ref.
/// </summary>
public sealed class GoldenPassEventServiceState : IServiceData
{
    /// <summary>The timer for the announcement, the start or the end.</summary>
    public TimedTask TimedEventTask;
    public TimedTask TimedDailyTasks;
    public TimedTask TimedPassesBuyableTask;
    public GoldenPassEventStatus Status;
    public bool ArePassesBuyable;
    public GoldenPassViewModel? GoldenPassViewModel;
}

/// <inheritdoc cref="IGoldenPassEventService"/>
public sealed partial class GoldenPassEventService : ChartService<GoldenPassEventServiceState>, IGoldenPassEventService
{
    public const int BlockPassPurchaseBeforeEventEndInMinutes = 5;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IShopZoneService ShopZoneService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    public int AnnounceDurationInDays { get; init; } = 3;

    /// <summary>
    /// Null while the service is inactive or the chart isn't in its running joined season, so
    /// callers have to expect that.
    /// </summary>
    public GoldenPassViewModel? GoldenPassViewModel => IsActive ? State.GoldenPassViewModel : null;

    private IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    private DateTime Now => TimeProvider.GetDateTimeNow();

    public GoldenPassEventStatus GetCurrentStatus() => IsActive ? State.Status : GoldenPassEventStatus.NoEvent;

    public bool IsEventFeatureFlagEnabled() => Pass.IsEventFeatureFlagEnabled();

    public bool IsEventFeatureUnlocked() => Pass.IsEventFeatureUnlocked();

    public bool HasActiveEvent() => Pass.HasActiveEvent();

    public bool IsActiveEventOver() => Pass.IsActiveEventOver(Now);

    /// <summary>
    /// Only negates IsActiveEventOver and doesn't check that a season is joined;
    /// HasActiveRunningEvent tests both.
    /// </summary>
    public bool IsActiveEventRunning() => !IsActiveEventOver();

    public bool HasActiveRunningEvent() => HasActiveEvent() && IsActiveEventRunning();

    public bool IsEventRunning() => Pass.TryGetRunningEvent(Now, out _);

    public bool IsNextEventScheduled() => Pass.TryGetNextEvent(Now, out _);

    /// <summary>
    /// Days drops the hours: with 3 days of announcement, 2 days and 23 hours count as 2 and are
    /// announced, while exactly 3 days are not. The time is asked for only if a next season exists.
    /// </summary>
    public bool IsNextEventAnnounced() => IsNextEventScheduled() && Pass.GetTimeToNextEvent(Now).Days < AnnounceDurationInDays;

    /// <summary>
    /// A negative time means that the next event day has already begun since the tasks were last
    /// updated.
    /// </summary>
    public bool AreDailyTasksOutdated() => IsActiveEventRunning() && Pass.GetTimeUntilNextEventDay(Now) < TimeSpan.Zero;

    public bool ArePassesBuyable() => State.ArePassesBuyable;

    /// <summary>
    /// The status EventRunning is set only while no season is joined, so this is false once the
    /// player takes part.
    /// </summary>
    public bool ShouldOpenStartGoldenPassEventPopup() =>
        IsEventFeatureFlagEnabled() && IsEventFeatureUnlocked() && GetCurrentStatus() == GoldenPassEventStatus.EventRunning;

    /// <summary>
    /// Stricter than the check above: the season must also have at least LeastTimeToPlay left. The
    /// running season is looked up first, since the status was set earlier and may lag behind the
    /// clock.
    /// </summary>
    public bool ShouldInviteUnasked() => ShouldOpenStartGoldenPassEventPopup() && Pass.TryGetRunningEvent(Now, out _)
        && Pass.GetTimeUntilRunningEventEnd(Now) >= EventCalendar.LeastTimeToPlay;

    public bool ShouldOpenEndGoldenPassEventPopup() => IsEventFeatureFlagEnabled() && HasActiveEvent() && IsActiveEventOver();

    public bool ShouldOpenGoldenPassMilestonePopup() =>
        IsEventFeatureFlagEnabled() && HasActiveRunningEvent() && Pass.IsMilestonePopupUnseen()
        && ShopServiceWrapper is { IsActive: true, IsConnected: true };

    /// <summary>Publishes the season's current step again after developers' tools have changed the schedule.</summary>
    public void PublishAppropriateEventFromScheduleGoldenPassEventCheat()
    {
        // A running season takes precedence over the announcement of the next one; if neither
        // applies, nothing is published.
        if (IsEventRunning())
            Tell<GoldenPassEventStartedEvent>();
        else if (IsNextEventAnnounced())
            Tell<GoldenPassEventAnnounceEvent>();
    }

    /// <inheritdoc cref="PublishAppropriateEventFromScheduleGoldenPassEventCheat"/>
    public void PublishAppropriateEventFromEndGoldenPassEventCheat()
    {
        if (!HasActiveRunningEvent() && !IsEventRunning())
            Tell<GoldenPassEventEndedEvent>();
    }

    private void Tell<T>() where T : struct, IMessage => MessageHub.PublishDeferred(default(T));

    private void StartEventTimer(DateTime due) => State.TimedEventTask = TimedTaskService.AddTask(due, _ => Fire(TimedEventTaskFinished));

    /// <summary>
    /// Starts the end timer together with the one that stops sales shortly before it. For an end at
    /// 12:00, sales stop at 11:55.
    /// </summary>
    private void StartEndTimer(DateTime end)
    {
        StartEventTimer(end);
        var block = end.AddMinutes(-BlockPassPurchaseBeforeEventEndInMinutes);
        // Set at once, so that a season entered in its last minutes, say at 11:57 with an end at
        // 12:00, doesn't count as buyable until the callback has run.
        State.ArePassesBuyable = block > Now;
        State.TimedPassesBuyableTask = TimedTaskService.AddTask(block, _ =>
        {
            State.ArePassesBuyable = false;
            MessageHub.Publish(new GoldenPassBuyingDisabledEvent());
        });
    }

    private void StartDailyTasksTimer() =>
        State.TimedDailyTasks = TimedTaskService.AddTask(Now + Pass.GetTimeUntilNextEventDay(Now), _ => Fire(TimedDailyTaskFinished));

    /// <summary>
    /// Removes all three timers whichever state is left. The announced and scheduled states start
    /// only the first, so the other fields may hold no pending task.
    /// </summary>
    private void StopTimedTasks()
    {
        TimedTaskService.RemoveTask(ref State.TimedEventTask);
        TimedTaskService.RemoveTask(ref State.TimedDailyTasks);
        TimedTaskService.RemoveTask(ref State.TimedPassesBuyableTask);
    }

    private void Participate()
    {
        // The season may have ended between the request and this step.
        if (!Pass.TryGetRunningEvent(Now, out var running))
        {
            PallmereCoreLogger.Error("Can't publish a participate in running event action, since no running event exists");
            return;
        }

        // The request to join goes out first, so that the notice and the request for shop offers
        // follow it.
        MessageHub.Publish(new ZoneParticipateOnGoldenPassEventAction { EventId = running.EventId });
        Tell<GoldenPassEventActiveEvent>();
        MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: false));
    }
}
