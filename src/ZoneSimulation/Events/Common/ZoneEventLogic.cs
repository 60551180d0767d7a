/*
 * Answers when events take place and keeps track of those that the player has joined. Times come
 * from the design; WithOverride puts the server's times over them and Describe turns the result
 * into a start and an end. The joined events are in activeEvents, where ParticipateInRunningEvent
 * adds an entry and FinishActiveEvent removes it once the event is over. Their times are looked up
 * again for each query, so a change by the server also moves an event that is already joined. The
 * Try methods report a missing event as false, while their counterparts refuse.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The schedule of timed events, and the events that the player has joined. The server may change the time of any event.</summary>
public sealed class ZoneEventLogic(
    IZoneLocator locator,
    IZoneListWriteAccess<ZoneEventState, EntityId> activeEvents,
    Dictionary<int, EventTimesEntry> eventTimesOverrideInfo) : ZoneLogic(locator), IZoneEventLogic
{
    private const int SecondsPerDay = 86400;

    /// <summary>If this many hours or less remain after the last full day, they belong to that day and are no day of their own.</summary>
    private const int LongestRestOfADay = 12;

    public IEnumerable<ZoneEventTimeConfig> GetEventTimeConfigs() => Design.EventTimes.Select(WithOverride);

    /// <summary>
    /// The design decides which events exist. An override can only change the times of an event
    /// listed there.
    /// </summary>
    public ZoneEventTimeConfig GetEventTimeConfig(EntityId eventId) =>
        WithOverride(Design.EventTimes.TryGet(eventId) ?? throw Refusal($"Invalid EventId with id: {eventId}"));

    public ZoneEventTimeInfo GetEventInfo(EntityId eventId) => Describe(GetEventTimeConfig(eventId));

    /// <summary>Finds the next event. If several start together, the one that is listed last counts.</summary>
    public bool TryGetNextEvent(Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo)
    {
        // The latest possible start lets the first candidate win the comparison below. If none is
        // found, the id stays invalid, which gives the result false, and the times stay at the
        // maximum.
        eventInfo = new() { StartTime = DateTime.MaxValue, EndTime = DateTime.MaxValue };
        foreach (var candidate in EventsOf(eventType))
        {
            // An event that starts exactly now still counts as the next one, although IsRunning
            // already accepts it too.
            if (candidate.StartTime >= executionTime && candidate.StartTime <= eventInfo.StartTime)
                eventInfo = candidate;
        }

        return eventInfo.EventId.IsValid;
    }

    public bool TryGetNextEventStartTime(Key eventType, DateTime executionTime, out DateTime startTime)
    {
        var exists = TryGetNextEvent(eventType, executionTime, out var next);
        // Replaces the maximum date that TryGetNextEvent leaves behind when it finds nothing.
        startTime = exists ? next.StartTime : default;
        return exists;
    }

    public DateTime GetNextEventStartTime(Key eventType, DateTime executionTime) =>
        TryGetNextEventStartTime(eventType, executionTime, out var start) ? start : throw Refusal("No future event exists");

    public TimeSpan GetTimeToNextEvent(Key eventType, DateTime executionTime) =>
        GetNextEventStartTime(eventType, executionTime) - executionTime;

    /// <summary>Finds the running event. If several overlap, the one that is listed first counts.</summary>
    public bool TryGetRunningEvent(Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo)
    {
        // The loop allocates nothing, because the timers on the screen call this every second.
        var schedule = Design.EventTimes.GetList();
        for (var i = 0; i < schedule.Count; i++)
        {
            // The type can be compared before the override is applied, because an override changes
            // only times.
            if (schedule[i].EventType != eventType)
                continue;
            eventInfo = Describe(WithOverride(schedule[i]));
            if (IsRunning(eventInfo, executionTime))
                return true;
        }

        eventInfo = default;
        return false;
    }

    public DateTime GetRunningEventEndTime(Key eventType, DateTime executionTime) => GetRunningEvent(eventType, executionTime).EndTime;

    /// <summary>
    /// Never negative, because a running event ends at executionTime or later.
    /// </summary>
    public TimeSpan GetTimeUntilRunningEventEnd(Key eventType, DateTime executionTime) =>
        GetRunningEventEndTime(eventType, executionTime) - executionTime;

    public int GetDayOfRunningEvent(Key eventType, DateTime executionTime) =>
        GetDay(GetRunningEvent(eventType, executionTime), executionTime);

    /// <summary>
    /// Market challenges are asked from their own logic and not looked up in activeEvents. For them
    /// this can be true while TryGetActiveEvent finds nothing, so a true result doesn't promise
    /// that the getters for the active event succeed.
    /// </summary>
    public bool HasActiveEvent(Key eventType) =>
        eventType == Key.MarketChallengeEvent ? Locator.MarketChallengeLogic.HasActiveEvent() : TryGetActiveEvent(eventType, out _);

    public bool TryGetActiveEvent(Key eventType, out ZoneEventTimeInfo eventInfo)
    {
        var joined = activeEvents.GetList();
        for (var i = 0; i < joined.Count; i++)
        {
            // The entry holds no type, so the type comes from the event's configuration.
            eventInfo = GetEventInfo(joined[i].ActiveEvent);
            if (eventInfo.EventType == eventType)
                return true;
        }

        eventInfo = default;
        return false;
    }

    public DateTime GetActiveEventStartTime(Key eventType) => GetActiveEvent(eventType).StartTime;

    public DateTime GetActiveEventEndTime(Key eventType) => GetActiveEvent(eventType).EndTime;

    /// <summary>
    /// Negative once the joined event has ended, because it stays active until it is finished.
    /// </summary>
    public TimeSpan GetTimeUntilActiveEventEnd(Key eventType, DateTime executionTime) => GetActiveEventEndTime(eventType) - executionTime;

    /// <summary>
    /// The end itself still belongs to the event, so it is over only after EndTime. An event whose
    /// start now lies in the future counts as over too.
    /// </summary>
    public bool IsActiveEventOver(Key eventType, DateTime executionTime) =>
        !TryGetActiveEvent(eventType, out var active) || !IsRunning(active, executionTime);

    /// <summary>
    /// Days count from 0, so the first 24 hours are day 0.
    /// </summary>
    public int GetDayOfActiveEvent(Key eventType, DateTime executionTime) => GetDay(GetJoinedEvent(eventType), executionTime);

    public int GetLastDayOfActiveEvent(Key eventType) => GetLastDay(GetJoinedEvent(eventType));

    /// <summary>
    /// Counts down to the next full 24 hours since the start, or to the event's end on the last
    /// day. For 3 days and 6 hours the last day is 2: after 30 hours, 18 hours remain until day 2,
    /// and after 50 hours, 28 remain until the end at 78.
    /// </summary>
    public int GetSecondsUntilNextEventDay(Key eventType, DateTime executionTime)
    {
        var active = GetJoinedEvent(eventType);
        return executionTime >= active.StartTime.AddDays(GetLastDay(active))
            ? (active.EndTime - executionTime).GetTotalSeconds()
            : SecondsPerDay - (executionTime - active.StartTime).GetTotalSeconds() % SecondsPerDay;
    }

    /// <summary>
    /// An event that has ended but isn't finished yet still counts here, because it is active.
    /// </summary>
    public bool HasActiveOrRunningEvent(Key eventType, DateTime executionTime) =>
        HasActiveEvent(eventType) || TryGetRunningEvent(eventType, executionTime, out _);

    /// <summary>
    /// Reads only activeEvents and, unlike HasActiveEvent, doesn't ask the market challenge logic.
    /// </summary>
    public IEnumerable<Key> GetActiveEventTypes() => activeEvents.Select(active => GetEventInfo(active.ActiveEvent).EventType);

    public void ParticipateInRunningEvent(EntityId eventId)
    {
        if (!eventId.IsValid)
            throw Refusal("Not allowed to participate in Event with Invalid EntityId");

        var info = GetEventInfo(eventId);
        var type = NameOf(info.EventType);
        // Only one event of a type may be joined at a time, since TryGetActiveEvent looks events
        // up by type and returns the first match.
        if (HasActiveEvent(info.EventType))
        {
            TryGetActiveEvent(info.EventType, out var active);
            throw Refusal($"Cannot participate in Event {eventId} of type {type}, event {active.EventId} still active");
        }

        if (!IsRunning(info, Now))
            throw Refusal($"Cannot participate in event {eventId} of type {type} since it is not running");

        // The entry is stored before the message goes out, so that receivers already find the
        // event active.
        activeEvents.Add(new() { ActiveEvent = eventId, StartTime = info.StartTime });
        Publish(new ZoneParticipateInEventEvent(info));
    }

    /// <summary>
    /// Ends the joined event of the type, but only after its end time. It grants no rewards, so
    /// callers have to pay them in steps of their own.
    /// </summary>
    public void FinishActiveEvent(Key eventType)
    {
        if (!HasActiveEvent(eventType))
            throw Refusal($"Cannot add finish event of type {NameOf(eventType)} - not participating in any event");
        if (!IsActiveEventOver(eventType, Now))
            throw Refusal("Cannot finish event before it is over");
        // Reached with nothing found if HasActiveEvent got its answer from the market challenge
        // logic: IsActiveEventOver is also true for an event that isn't in activeEvents.
        if (!TryGetActiveEvent(eventType, out var active))
            throw Refusal("Can't finish event that does not exist");

        // Removed before the message goes out, so that receivers no longer find the entry and the
        // type is free to be joined again.
        activeEvents.Remove(active.EventId);
        Publish(new ZoneFinishedEventEvent(active.EventId, eventType));
    }

    /// <summary>
    /// The end is derived from start and duration. Dates made from ticks carry no time zone and
    /// comparisons look only at the ticks, so the times passed in must use the same zone as the
    /// schedule.
    /// </summary>
    private static ZoneEventTimeInfo Describe(ZoneEventTimeConfig config) => new()
    {
        EventId = config.EventId,
        EventType = config.EventType,
        EventSubType = config.EventSubType,
        StartTime = new(config.EventStartingTimeTicks),
        EndTime = new DateTime(config.EventStartingTimeTicks) + config.GetDuration(),
    };

    /// <summary>
    /// Both ends are included. If one event ends at the moment the next one starts, both are
    /// running then.
    /// </summary>
    private static bool IsRunning(ZoneEventTimeInfo info, DateTime time) => info.StartTime <= time && time <= info.EndTime;

    /// <summary>
    /// The number of the last day, counted from 0. An event of 3 days and 12 hours ends on day 2,
    /// which takes in the rest; with 13 hours the rest becomes day 3.
    /// </summary>
    private int GetLastDay(ZoneEventTimeInfo info)
    {
        var config = GetEventTimeConfig(info.EventId);
        return config.EventDurationInDays - (config.EventDurationAdditionalHours <= LongestRestOfADay ? 1 : 0);
    }

    /// <summary>
    /// The limit keeps a short rest in the last day: 74 hours into an event of 3 days and 6 hours,
    /// 3 full days have passed, but the result is 2.
    /// </summary>
    private int GetDay(ZoneEventTimeInfo info, DateTime time) => Math.Min((time - info.StartTime).Days, GetLastDay(info));

    /// <summary>Applies the server's times. Events last whole hours, so minutes are dropped.</summary>
    private ZoneEventTimeConfig WithOverride(ZoneEventTimeConfig config) =>
        eventTimesOverrideInfo.TryGetValue(config.EventId.Key, out var times)
            ? config with
            {
                EventStartingTimeTicks = times.StartTime.Ticks,
                EventDurationInDays = (times.EndTime - times.StartTime).Days,
                EventDurationAdditionalHours = (times.EndTime - times.StartTime).Hours,
            }
            : config;

    private IEnumerable<ZoneEventTimeInfo> EventsOf(Key eventType) =>
        GetEventTimeConfigs().Where(config => config.EventType == eventType).Select(Describe);

    private ZoneEventTimeInfo GetRunningEvent(Key eventType, DateTime time) =>
        TryGetRunningEvent(eventType, time, out var info)
            ? info
            : throw Refusal($"There is no running event for type {NameOf(eventType)}!");

    private ZoneEventTimeInfo GetActiveEvent(Key eventType) =>
        TryGetActiveEvent(eventType, out var info) ? info : throw Refusal($"There is no active event for type {NameOf(eventType)}!");

    /// <summary>
    /// Does the same lookup as GetActiveEvent and differs only in the text of the refusal.
    /// </summary>
    private ZoneEventTimeInfo GetJoinedEvent(Key eventType) =>
        TryGetActiveEvent(eventType, out var info)
            ? info
            : throw Refusal($"You are not participating in an event of type {NameOf(eventType)}");
}
