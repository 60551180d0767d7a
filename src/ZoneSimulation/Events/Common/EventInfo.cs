namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneEventTimeInfo
{
    public readonly TimeSpan Duration => EndTime - StartTime;

    public EntityId EventId;
    public Key EventType;
    public Key EventSubType;
    public DateTime StartTime;
    public DateTime EndTime;
}

/// <summary>The times of an event as the server has set them. They override the designed schedule.</summary>
[JsonRecord]
public struct EventTimesInfo
{
    public List<EventTimesEntry> EventTimes;

    private Dictionary<int, EventTimesEntry>? eventTimes;

    public Dictionary<int, EventTimesEntry> GetEventTimes() =>
        eventTimes ??= EventTimes?.ToDictionary(entry => entry.EntityId) ?? [];
}

[JsonRecord]
public class EventTimesEntry
{
    public int EntityId;
    public Key EventType;
    public DateTime StartTime;
    public DateTime EndTime;

    [Obsolete("Use EntityId instead")]
    public long? EventId;

    /// <summary>Whether the event starts or ends within the period. This is false for an event that spans the whole period.</summary>
    public bool IntersectsWith(DateTime startPeriod, DateTime endPeriod) =>
        (StartTime > startPeriod && StartTime < endPeriod) || (EndTime > startPeriod && EndTime < endPeriod);
}
