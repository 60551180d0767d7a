/*
 * Keeps the start and end times of events by entity id and announces changes with
 * EventTimesUpdatedEvent. The times come either from outside, as a whole set or a single entry, or
 * from the local calendar through FollowCalendar. A flag in the state remembers which, because
 * RenewTimes may replace expired times only when they came from the calendar.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IEventService"/>
public sealed class EventService : BaseService<EventService.EventServiceState>, IEventService
{
    private const int GameReloadPeriodDays = 5;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IEventCalendar EventCalendar = null!;

    public void SetEventTimesInfo(EventTimesInfo eventTimesInfo)
    {
        State.EventTimes.Clear();
        State.FollowsCalendar = false;
        foreach (var entry in eventTimesInfo.EventTimes ?? [])
            State.EventTimes[entry.EntityId] = entry;
        MessageHub.Publish(new EventTimesUpdatedEvent());
    }

    /// <summary>
    /// Replaces one entry and leaves the others and the calendar flag as they are. The old entry is
    /// fetched first, since the reload check compares both.
    /// </summary>
    public void SetEventTimesInfo(EventTimesEntry eventTimesInfoEntry)
    {
        var old = State.EventTimes.GetValueOrDefault(eventTimesInfoEntry.EntityId);
        State.EventTimes[eventTimesInfoEntry.EntityId] = eventTimesInfoEntry;
        PromptReloadIfRequired(old, eventTimesInfoEntry);
        MessageHub.Publish(new EventTimesUpdatedEvent());
    }

    public void FollowCalendar(ZonePlayerState player)
    {
        var now = TimeService.GetDateTimeNow();
        // Joined events need a valid start first, because GetEventTimes takes their times from the
        // player's record.
        EventCalendar.DateJoinedEvents(player, now);
        SetEventTimesInfo(EventCalendar.GetEventTimes(player, now));
        // Must follow SetEventTimesInfo, which clears the flag.
        State.FollowsCalendar = true;
    }

    public void RenewTimes(Key eventType)
    {
        var now = TimeService.GetDateTimeNow();
        // The list pattern matches one or more expired entries, so nothing is published when none
        // is over.
        if (!State.FollowsCalendar
            || State.EventTimes.Values.Where(entry => entry.EventType == eventType && entry.EndTime < now).ToList() is not [_, ..] over)
        {
            return;
        }

        // Renew changes the entries in place, so the dictionary needs no update.
        over.ForEach(entry => EventCalendar.Renew(entry, now));
        MessageHub.Publish(new EventTimesUpdatedEvent());
    }

    /// <summary>
    /// The dictionary is a copy, but its entries are shared with the state.
    /// </summary>
    public Dictionary<int, EventTimesEntry> GetEventTimesOverrides() => new(State.EventTimes);

    private void PromptReloadIfRequired(EventTimesEntry? oldEntry, EventTimesEntry newEntry)
    {
        var now = TimeService.GetDateTimeNow();
        var from = now.AddDays(-GameReloadPeriodDays);
        var to = now.AddDays(GameReloadPeriodDays);
        // The player is asked to reload only if the old or new times touch the span from 5 days
        // ago to 5 days ahead. A missing old entry doesn't count.
        if (oldEntry?.IntersectsWith(from, to) != true && !newEntry.IntersectsWith(from, to))
            return;
        SystemPopupService.OpenGenericPopupWithHeader(new GenericPopupViewData(
            "General.UpdatedEventHeadline", "General.UpdatedEventInformation", "ui.GenericNotifications.buttonReloadText",
            OptionalGreenButtonCallback: () => MessageHub.Publish(new RestartGameAction())));
    }

    public sealed class EventServiceState : IServiceData
    {
        public Dictionary<int, EventTimesEntry> EventTimes { get; } = [];

        public bool FollowsCalendar { get; set; }
    }

    public readonly record struct EventTimesUpdatedEvent : IMessage;
}
