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

    /// <summary>Also true when no event of the type is active.</summary>
    bool IsActiveEventOver(Key eventType, DateTime executionTime);

    int GetDayOfActiveEvent(Key eventType, DateTime executionTime);
    int GetLastDayOfActiveEvent(Key eventType);
    int GetSecondsUntilNextEventDay(Key eventType, DateTime executionTime);
    bool HasActiveOrRunningEvent(Key eventType, DateTime executionTime);
    ZoneEventTimeInfo GetEventInfo(EntityId eventId);
    IEnumerable<Key> GetActiveEventTypes();
}

/// <summary>A running event is on in the schedule; the player's active event is the one joined, until it is finished.</summary>
public interface IZoneEventLogic : IZoneEventInfo
{
    void ParticipateInRunningEvent(EntityId eventId);
    void FinishActiveEvent(Key eventType);
}
