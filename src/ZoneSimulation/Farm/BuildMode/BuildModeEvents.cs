/*
 * Announces a building's move to the inventory, after the removal and count are done.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneMoveBuildingToInventoryEvent(EntityId BuildingId, Key BuildingType) : IZoneEvent;
