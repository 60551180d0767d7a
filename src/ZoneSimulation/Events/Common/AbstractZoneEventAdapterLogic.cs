/*
 * Answers when events of one kind run and carries the player through joining and finishing one.
 * Two notions must be kept apart: a running event is what the schedule offers at a given time, an
 * active event is the one that the player has joined, even after its end. Time questions go to
 * Schedule with EventType as the key. ParticipateOnScheduledEvent checks, then Join books the
 * event in the schedule and calls SetupEventState; FinishActiveEvent calls CleanUpEventState
 * before it releases the event, so both subclass hooks run while the event is active.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Connects one kind of event to the schedule. Subclasses decide how joining and finishing change the state of their kind.
/// </summary>
public abstract class AbstractZoneEventAdapterLogic<TEventConfig>(IZoneLocator locator)
    : ZoneEventKindLogic(locator), IZoneEventAdapterLogic<TEventConfig>
    where TEventConfig : struct
{
    public abstract Key EventType { get; }

    public abstract GameFeatureFlags EventFeatureFlag { get; }

    /// <summary>
    /// Not abstract like the flag: all kinds built on this class share one unlock.
    /// </summary>
    public Key EventFeatureUnlock => Key.SeasonalEventsFeature;

    public abstract IZoneListReadAccess<TEventConfig, EntityId> GdConfigAccess { get; }

    public bool IsEventFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(EventFeatureFlag);

    public bool IsEventFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(EventFeatureUnlock);

    public TEventConfig GetEventConfig(EntityId eventId) => GdConfigAccess.Get(eventId);

    public ZoneEventTimeInfo GetNextEvent(DateTime executionTime)
    {
        Schedule.TryGetNextEvent(EventType, executionTime, out var next);
        return next;
    }

    public DateTime GetNextEventStartTime(DateTime executionTime) => Schedule.GetNextEventStartTime(EventType, executionTime);

    public TimeSpan GetTimeToNextEvent(DateTime executionTime) => Schedule.GetTimeToNextEvent(EventType, executionTime);

    /// <summary>
    /// Without a running event the result is a default value, whose EventId IsEventRunning treats
    /// as invalid; callers get no exception.
    /// </summary>
    public ZoneEventTimeInfo GetRunningEvent(DateTime executionTime) =>
        Schedule.TryGetRunningEvent(EventType, executionTime, out var running) ? running : default;

    public bool IsEventRunning(DateTime executionTime) => GetRunningEvent(executionTime).EventId.IsValid;

    public EntityId GetCurrentEventContainer(DateTime executionTime) => GetRunningEvent(executionTime).EventId;

    public DateTime GetRunningEventEndTime(DateTime executionTime) => Schedule.GetRunningEventEndTime(EventType, executionTime);

    public TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime) => Schedule.GetTimeUntilRunningEventEnd(EventType, executionTime);

    public int GetDayOfRunningEvent(DateTime executionTime) => Schedule.GetDayOfRunningEvent(EventType, executionTime);

    /// <summary>
    /// Goes through the overridable GetActiveEventId, so an override changes this answer and
    /// GetActiveEventConfig too.
    /// </summary>
    public bool HasActiveEvent() => GetActiveEventId().IsValid;

    public virtual EntityId GetActiveEventId() => Schedule.TryGetActiveEvent(EventType, out var active) ? active.EventId : EntityId.Invalid;

    /// <summary>
    /// Throws without a joined event, while GetActiveEventId returns EntityId.Invalid for the same
    /// case.
    /// </summary>
    public ZoneEventTimeInfo GetActiveEvent() =>
        Schedule.TryGetActiveEvent(EventType, out var active)
            ? active
            : throw Refusal($"You are not participating on a Event with type: {NameOf(EventType)}");

    public virtual TEventConfig GetActiveEventConfig() =>
        HasActiveEvent()
            ? GetEventConfig(GetActiveEventId())
            : throw Refusal($"You are not participating on a Event of type {NameOf(EventType)}");

    public DateTime GetActiveEventEndTime() => Schedule.GetActiveEventEndTime(EventType);

    public TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime) => Schedule.GetTimeUntilActiveEventEnd(EventType, executionTime);

    public bool IsActiveEventOver(DateTime executionTime) => Schedule.IsActiveEventOver(EventType, executionTime);

    public int GetDayOfActiveEvent(DateTime executionTime) => Schedule.GetDayOfActiveEvent(EventType, executionTime);

    public int GetLastDayOfEvent() => Schedule.GetLastDayOfActiveEvent(EventType);

    public int GetSecondsUntilNextEventDay(DateTime executionTime) => Schedule.GetSecondsUntilNextEventDay(EventType, executionTime);

    public virtual void ParticipateOnScheduledEvent(EntityId eventId)
    {
        var name = NameOf(EventType);
        // Read once, so that the checks and Join work on the same event.
        var running = GetRunningEvent(Now);
        if (!IsEventFeatureUnlocked())
            throw Refusal($"Cannot participate on a {name} - feature is not yet unlocked");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"Cannot participate on a {name} - featureflag is disabled");
        if (!running.EventId.IsValid)
            throw Refusal($"Cannot participate on a {name} - no event is running");
        // Stops a caller that still holds the id of an earlier event: it must match the one
        // running now.
        if (running.EventId != eventId)
            throw Refusal($"Invalid event container for event {name}: {NameOf(running.EventId)}");

        Join(running);
        // Runs last, so that a refused join isn't reported to the quest systems.
        Locator.QuestSystems.ParticipatedInEvent(EventType);
    }

    public virtual void FinishActiveEvent()
    {
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"Cannot finish {NameOf(EventType)} - featureflag is disabled");

        // Read before the clean-up, and refuses if nothing is joined.
        var config = GetActiveEventConfig();
        if (!IsActiveEventOver(Now))
            throw Refusal(NotOverYet);

        CleanUpEventState(config, Now);
        // Comes last, because CleanUpEventState may still read the active event's config. If the
        // clean-up throws, the event stays active in the schedule.
        Schedule.FinishActiveEvent(EventType);
    }

    protected void Join(ZoneEventTimeInfo running)
    {
        var config = GetEventConfig(running.EventId);

        // The schedule itself refuses to join a second event.
        if (!HasActiveEvent())
            EnsureSetupPossible(config, running);
        // From here on the event is active, which SetupEventState can rely on when it reads the
        // active config.
        Schedule.ParticipateInRunningEvent(running.EventId);
        SetupEventState(config, running, Now);
    }

    /// <summary>
    /// Refuses everything that <see cref="SetupEventState"/> would refuse. By then it would be too late, because the player would have
    /// joined already.
    /// </summary>
    protected virtual void EnsureSetupPossible(TEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent)
    {
    }

    protected abstract void SetupEventState(TEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent, DateTime executionTime);

    /// <summary>Pays rewards, converts items and clears the state. The event is still active in the schedule meanwhile.</summary>
    protected abstract void CleanUpEventState(TEventConfig eventConfig, DateTime executionTime);
}
