/*
 * Carries news about events to whoever listens, as small records. ZoneEventLogic publishes the
 * joining and the finishing of a scheduled event; completion, buildings, ranking points and
 * currency have records of their own.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneEventBuildingCollectedEvent(EntityId BuildingId) : IMessage;

public readonly record struct ZoneEventBuildingUpgradedEvent(
    Key Building,
    int Cycle,
    int OldLevel,
    int NewLevel,
    IReadOnlyList<ZoneIntData> Rewards) : IMessage;

public readonly record struct ZoneEventCompletionEvent(string UniqueEventName) : IMessage;
public readonly record struct ZoneEventCurrencyReceiveEvent(string Event, ZoneIntData Currency, string UsageContext) : IZoneEvent;
public readonly record struct ZoneEventCurrencySpendEvent(string Event, ZoneIntData Currency, string UsageContext) : IZoneEvent;
public readonly record struct ZoneEventParticipationEvent(string UniqueEventName) : IMessage;

public readonly record struct ZoneEventRankingPointsGainedEvent(
    int Points,
    Key EventType,
    List<EventRankingType> RankingTypes) : IMessage;

/// <summary>
/// Published after the event has been removed from the joined ones, so its id and type travel with
/// the message.
/// </summary>
public sealed record ZoneFinishedEventEvent(EntityId EventId, Key EventType) : IZoneEvent;
/// <summary>
/// Published once the event is stored as joined. Its times include the server's override.
/// </summary>
public readonly record struct ZoneParticipateInEventEvent(ZoneEventTimeInfo Event) : IZoneEvent;
