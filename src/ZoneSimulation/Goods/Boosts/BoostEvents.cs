namespace Modules.ZoneSimulation.Events;

public readonly record struct StageResourceLootBoostEndedEvent(ZoneTypeNames.Key BoostType) : IZoneEvent;
public readonly record struct ZoneStageResourceLootBoostStartedEvent(ZoneTypeNames.Key BoostType) : IZoneEvent;
