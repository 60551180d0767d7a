/*
 * Declares the notifications of the tile event, as immutable values that carry what a listener
 * needs to know. Some implement IMessage and others IZoneEvent, so the interface decides which
 * kind of listener can receive them. Those without parameters only say that something happened,
 * and details have to be read from the state.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedTileEventEvent : IMessage;
public readonly record struct ZoneParticipateOnTileEventEvent : IMessage;
public readonly record struct ZoneTileEventDailyRankingDeterminedEvent : IMessage;
public readonly record struct ZoneTileEventEndRankingDeterminedEvent : IMessage;
public readonly record struct ZoneTileEventFirstTileClearedEvent(string EventName) : IMessage;
public readonly record struct ZoneTileEventMissionActivatedEvent(EntityId MissionId, int TileFlatIndex) : IZoneEvent;
public readonly record struct ZoneTileEventMissionClaimedEvent : IZoneEvent;
public readonly record struct ZoneTileEventMissionProgressEvent(int TileFlatIndex, Key MissionObjectiveKey) : IZoneEvent;
public readonly record struct ZoneTileEventNewStageGeneratedEvent : IZoneEvent;
public readonly record struct ZoneTileEventPersistentShopOfferPurchasedEvent(int OfferIndex) : IMessage;

/// <summary>
/// Equality compares Rewards by the list's own Equals, so two events with equal entries in separate
/// ordinary lists aren't equal.
/// </summary>
public readonly record struct ZoneTileEventRewardCollectedEvent(
    EntityId PlacedObjectId,
    int TileFlatIndex,
    IReadOnlyList<ZoneIntData> Rewards) : IZoneEvent;

public readonly record struct ZoneTileEventShopOfferExchangedEvent(int OfferIndex) : IMessage;
public readonly record struct ZoneTileEventShopOfferPurchasedEvent(int OfferIndex) : IMessage;
public readonly record struct ZoneTileEventStageFinishedEvent(EntityId EventId, int FinishedStages, int StarRating) : IZoneEvent;
public readonly record struct ZoneTileEventStarCollectedOnStageEvent : IZoneEvent;
public readonly record struct ZoneTileEventStarMeterMilestoneClaimedEvent(EntityId MilestoneId) : IZoneEvent;
public readonly record struct ZoneTileEventStarMeterProgressChangedEvent : IZoneEvent;
public readonly record struct ZoneTileEventTileBecameVisibleEvent(ZoneTileEventTileInfo VisibleTile) : IZoneEvent;
/// <summary>
/// Carries a flag for use of a tool, which the emptied event below lacks.
/// </summary>
public readonly record struct ZoneTileEventTileClearedEvent(ZoneTileEventTileInfo ClearedTile, bool EmptiedWithTool) : IZoneEvent;
public readonly record struct ZoneTileEventTileEmptiedEvent(ZoneTileEventTileInfo EmptiedTile) : IZoneEvent;

public readonly record struct ZoneTileEventToolUsedEvent(
    ZoneTileEventTileInfo TargetTile,
    ZoneTileEventTileToolConfig ToolConfig) : IZoneEvent
{
    /// <summary>
    /// Read from the config on each access, so the key can't disagree with ToolConfig.
    /// </summary>
    public Key Tool => ToolConfig.ToolKey;
}
