/*
 * Announces that a cabin gained or lost its character, naming only the cabin.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneNpcHomeAssignedEvent(EntityId NpcHomeId) : IZoneEvent;
public readonly record struct ZoneNpcHomeUnassignedEvent(EntityId NpcHomeId) : IZoneEvent;
