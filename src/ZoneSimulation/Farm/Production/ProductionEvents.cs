/*
 * Messages that the production logic publishes to report a change, carrying the ids and values
 * that listeners need.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneAutoProductionRefueledEvent(EntityId ReferenceId) : IZoneEvent;
/// <summary>
/// RemainingProductionCycles is the count after this harvest, so 0 means that the building can now
/// be converted.
/// </summary>
public readonly record struct ZoneLimitedProductionBuildingCollectedEvent(EntityId BuildingId, int RemainingProductionCycles) : IMessage;

public readonly record struct ZoneProductionProcessAmountBoosted(
    ZoneArchetype BoostArchetype,
    EntityId BuildingEntityId,
    int MilestoneIndex,
    int ProductionMultiplierPercent) : IMessage;

/// <summary>
/// Auto production publishes this once for a whole batch, not once for each item started.
/// </summary>
public readonly record struct ZoneProductionScheduledEvent(EntityId ReferenceId, Key ScheduledItem) : IZoneEvent;

public readonly record struct ZoneProductionStartedEvent(
    int RuntimeInSeconds,
    ZoneProductionState ProductionState,
    Key ProductionLocation) : IZoneEvent;

public readonly record struct ZoneUpgradeableLimitedProductionBuildingUpgradedEvent(
    Key Building,
    Key Event,
    int NewLevel,
    IEnumerable<ZoneIntData> Rewards) : IMessage;
