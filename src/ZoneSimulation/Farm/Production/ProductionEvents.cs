namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneAutoProductionRefueledEvent(EntityId ReferenceId) : IZoneEvent;
public readonly record struct ZoneLimitedProductionBuildingCollectedEvent(EntityId BuildingId, int RemainingProductionCycles) : IMessage;

public readonly record struct ZoneProductionProcessAmountBoosted(
    ZoneArchetype BoostArchetype,
    EntityId BuildingEntityId,
    int MilestoneIndex,
    int ProductionMultiplierPercent) : IMessage;

public readonly record struct ZoneProductionScheduledEvent(EntityId ReferenceId, ZoneTypeNames.Key ScheduledItem) : IZoneEvent;

public readonly record struct ZoneProductionStartedEvent(
    int RuntimeInSeconds,
    ZoneProductionState ProductionState,
    ZoneTypeNames.Key ProductionLocation) : IZoneEvent;

public readonly record struct ZoneUpgradeableLimitedProductionBuildingUpgradedEvent(
    ZoneTypeNames.Key Building,
    ZoneTypeNames.Key Event,
    int NewLevel,
    IEnumerable<ZoneIntData> Rewards) : IMessage;
