namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventInfo
{
    bool TryGetNextEvent(Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo);
    DateTime GetNextEventStartTime(Key eventType, DateTime executionTime);
    bool TryGetNextEventStartTime(Key eventType, DateTime executionTime, out DateTime startTime);
    TimeSpan GetTimeToNextEvent(Key eventType, DateTime executionTime);
    bool TryGetRunningEvent(Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo);
    DateTime GetRunningEventEndTime(Key eventType, DateTime executionTime);
    TimeSpan GetTimeUntilRunningEventEnd(Key eventType, DateTime executionTime);
    int GetDayOfRunningEvent(Key eventType, DateTime executionTime);
    bool HasActiveEvent(Key eventType);
    bool TryGetActiveEvent(Key eventType, out ZoneEventTimeInfo eventInfo);
    DateTime GetActiveEventEndTime(Key eventType);
    DateTime GetActiveEventStartTime(Key eventType);
    TimeSpan GetTimeUntilActiveEventEnd(Key eventType, DateTime executionTime);

    /// <summary>Whether the active event has ended. This is also true when no event of the type is active.</summary>
    bool IsActiveEventOver(Key eventType, DateTime executionTime);

    int GetDayOfActiveEvent(Key eventType, DateTime executionTime);
    int GetLastDayOfActiveEvent(Key eventType);
    int GetSecondsUntilNextEventDay(Key eventType, DateTime executionTime);
    bool HasActiveOrRunningEvent(Key eventType, DateTime executionTime);
    ZoneEventTimeInfo GetEventInfo(EntityId eventId);
    IEnumerable<Key> GetActiveEventTypes();
}

/// <summary>
/// The schedule of events. A running event is one that the schedule has now; the active event is the one that the player has joined and not
/// finished yet.
/// </summary>
public interface IZoneEventLogic : IZoneEventInfo
{
    void ParticipateInRunningEvent(EntityId eventId);
    void FinishActiveEvent(Key eventType);
}
