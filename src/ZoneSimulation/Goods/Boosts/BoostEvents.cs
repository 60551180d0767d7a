/*
 * Announces the start and the end of a stage resource loot boost.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct StageResourceLootBoostEndedEvent(Key BoostType) : IZoneEvent;
public readonly record struct ZoneStageResourceLootBoostStartedEvent(Key BoostType) : IZoneEvent;
