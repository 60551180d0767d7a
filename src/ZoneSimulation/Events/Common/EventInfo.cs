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
