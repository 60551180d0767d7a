/*
 * Announces repairs, construction starts and finished steps by entity.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneBuildingRepairStartedEvent(EntityId ReferenceId) : IZoneEvent;

public readonly record struct ZoneBuildingStepIncreasedEvent(
    EntityId BuildingId,
    Key BuildingType,
    int CurrentStep,
    int MaximumStep) : IZoneEvent;

/// <summary>
/// Also published when a landmark is placed, before its unlock.
/// </summary>
public readonly record struct ZoneConstructionStartedEvent(EntityId ReferenceId, Key BuildingName) : IZoneEvent;
