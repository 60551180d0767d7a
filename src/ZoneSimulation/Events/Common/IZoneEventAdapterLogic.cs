/*
 * Gives one kind of event a view of the schedule in which EventType is fixed, so callers name no
 * type as they do with IZoneEventLogic, and adds the kind's own configuration as TEventConfig.
 * Queries about the running or next event depend on the time passed in; those about the active
 * event concern the one that the player has joined. An event has to be joined before
 * FinishActiveEvent can end it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventAdapterInfo<TEventConfig>
{
    Key EventType { get; }
    ZoneEventTimeInfo GetRunningEvent(DateTime executionTime);
    bool IsEventRunning(DateTime executionTime);
    TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime);
    DateTime GetRunningEventEndTime(DateTime executionTime);
    ZoneEventTimeInfo GetNextEvent(DateTime executionTime);
    DateTime GetNextEventStartTime(DateTime executionTime);
    TimeSpan GetTimeToNextEvent(DateTime executionTime);
    bool HasActiveEvent();
    bool IsEventFeatureFlagEnabled();
    EntityId GetActiveEventId();
    int GetDayOfActiveEvent(DateTime executionTime);
    int GetLastDayOfEvent();
    bool IsActiveEventOver(DateTime executionTime);
    TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime);
    DateTime GetActiveEventEndTime();
    bool IsEventFeatureUnlocked();
    TEventConfig GetActiveEventConfig();
    TEventConfig GetEventConfig(EntityId eventId);
    ZoneEventTimeInfo GetActiveEvent();
    int GetSecondsUntilNextEventDay(DateTime executionTime);
    EntityId GetCurrentEventContainer(DateTime executionTime);
}

/// <summary>The common part of all events that follow the schedule.</summary>
public interface IZoneEventAdapterLogic<TEventConfig> : IZoneEventAdapterInfo<TEventConfig>
{
    void ParticipateOnScheduledEvent(EntityId eventId);
    void FinishActiveEvent();
}
