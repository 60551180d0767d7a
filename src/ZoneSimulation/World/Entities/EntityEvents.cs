/*
 * Announces changes to entities; a removal carries the type as well, because the entity's type
 * record is already deleted when the event is published.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct WorldObjectRemovedEvent(EntityId EntityId, Key ZoneType, bool Instant) : IMessage;
public readonly record struct WorldObjectsCreatedEvent(EntityId StageId, HashSet<EntityId> Entities, bool SelectAfterCreated) : IMessage;
public readonly record struct ZoneEntityConvertedEvent(EntityId EntityId) : IMessage;
public readonly record struct ZoneParkedNpcVisibleEvent(EntityId EntityId) : IZoneEvent;
