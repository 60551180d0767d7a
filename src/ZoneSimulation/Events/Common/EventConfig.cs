/*
 * Describes when events take place, how rankings are told apart, and how leftover items are
 * exchanged when an event ends.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneEventTimeConfig : IEntityConfig
{
    public readonly EntityId KeyId => EventId;

    public EntityId EventId;
    [FilterByArcheType(ZoneArchetype.EventClassificationType)] public Key EventType;
    [FilterByArcheType(ZoneArchetype.ChestEventType)] public Key EventSubType;
    public long EventStartingTimeTicks;
    public int EventDurationInDays;
    public int EventDurationAdditionalHours;

    /// <summary>
    /// The hours add to the days, so 3 days and 6 hours give 78 hours.
    /// </summary>
    public readonly TimeSpan GetDuration() => new(EventDurationInDays, EventDurationAdditionalHours, 0, 0);
}

public enum EventRankingType
{
    Normal = 0,
    Global = 1,
    Daily = 2,
    Team = 3,
}

[JsonRecord]
public struct ZoneEventEndItemConversionConfig
{
    public Key InputItem;
    public Key ResultItem;
    /// <summary>
    /// ZoneEventEndItemConversionLogic ignores a rule whose batch size isn't above zero.
    /// </summary>
    public int BatchSize;
    public int ConversionRate;
}
