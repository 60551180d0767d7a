/*
 * Notices about collected totem poles, spawned factory items and scheduled respawns, each naming
 * the entity concerned.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneTotemPoleCollectedEvent(EntityId EntityId) : IZoneEvent;
public readonly record struct ZoneResourceFactoryItemSpawnedEvent(EntityId EntityId) : IZoneEvent;
public readonly record struct ZoneRespawnScheduledEvent(EntityId Id) : IMessage;
