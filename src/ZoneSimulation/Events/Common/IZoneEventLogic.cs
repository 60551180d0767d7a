namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventInfo
{
    bool TryGetNextEvent(ZoneTypeNames.Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo);
    DateTime GetNextEventStartTime(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool TryGetNextEventStartTime(ZoneTypeNames.Key eventType, DateTime executionTime, out DateTime startTime);
    TimeSpan GetTimeToNextEvent(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool TryGetRunningEvent(ZoneTypeNames.Key eventType, DateTime executionTime, out ZoneEventTimeInfo eventInfo);
    DateTime GetRunningEventEndTime(ZoneTypeNames.Key eventType, DateTime executionTime);
    TimeSpan GetTimeUntilRunningEventEnd(ZoneTypeNames.Key eventType, DateTime executionTime);
    int GetDayOfRunningEvent(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool HasActiveEvent(ZoneTypeNames.Key eventType);
    bool TryGetActiveEvent(ZoneTypeNames.Key eventType, out ZoneEventTimeInfo eventInfo);
    DateTime GetActiveEventEndTime(ZoneTypeNames.Key eventType);
    DateTime GetActiveEventStartTime(ZoneTypeNames.Key eventType);
    TimeSpan GetTimeUntilActiveEventEnd(ZoneTypeNames.Key eventType, DateTime executionTime);

    /// <summary>Also true when no event of the type is active.</summary>
    bool IsActiveEventOver(ZoneTypeNames.Key eventType, DateTime executionTime);

    int GetDayOfActiveEvent(ZoneTypeNames.Key eventType, DateTime executionTime);
    int GetLastDayOfActiveEvent(ZoneTypeNames.Key eventType);
    int GetSecondsUntilNextEventDay(ZoneTypeNames.Key eventType, DateTime executionTime);
    bool HasActiveOrRunningEvent(ZoneTypeNames.Key eventType, DateTime executionTime);
    ZoneEventTimeInfo GetEventInfo(EntityId eventId);
    IEnumerable<ZoneTypeNames.Key> GetActiveEventTypes();
}

/// <summary>A running event is on in the schedule; the player's active event is the one joined, until it is finished.</summary>
public interface IZoneEventLogic : IZoneEventInfo
{
    void ParticipateInRunningEvent(EntityId eventId);
    void FinishActiveEvent(ZoneTypeNames.Key eventType);
}
