namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneMoveBuildingToInventoryEvent(EntityId BuildingId, ZoneTypeNames.Key BuildingType) : IZoneEvent;
