namespace Modules.ZoneSimulation.Info;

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
