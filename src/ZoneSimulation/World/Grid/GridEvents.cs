/*
 * Tells listeners which building was moved, by its id alone.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneBuildingMovedEvent(EntityId ReferenceId) : IZoneEvent;
