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

/// <summary>Event times set by the server; they override the designed schedule.</summary>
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

    /// <summary>Whether the event starts or ends within the period. One that spans the whole period does neither.</summary>
    public bool IntersectsWith(DateTime startPeriod, DateTime endPeriod) =>
        (StartTime > startPeriod && StartTime < endPeriod) || (EndTime > startPeriod && EndTime < endPeriod);
}
