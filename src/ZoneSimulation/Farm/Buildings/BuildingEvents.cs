/*
 * Announces progress: landmark events name the building type, while those of upgradeable buildings
 * name the entity.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneProgressionBuildingLevelIncreasedEvent(Key BuildingType, int BuildingLevel) : IZoneEvent;
/// <summary>
/// BuildingLevel is the level that the step belongs to, not the step's number.
/// </summary>
public readonly record struct ZoneProgressionBuildingStepIncreasedEvent(Key BuildingType, int BuildingLevel) : IZoneEvent;
public readonly record struct ZoneProgressionBuildingStepScheduledEvent(Key BuildingType) : IZoneEvent;
public readonly record struct ZoneUpgradeableBuildingRewardClaimedEvent(EntityId EntityId, ZoneIntData Reward) : IMessage;
public readonly record struct ZoneUpgradeableBuildingUpgradedEvent(EntityId EntityId, int NewLevel) : IMessage;
