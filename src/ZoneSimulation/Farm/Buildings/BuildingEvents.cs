namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneProgressionBuildingLevelIncreasedEvent(ZoneTypeNames.Key BuildingType, int BuildingLevel) : IZoneEvent;
public readonly record struct ZoneProgressionBuildingStepIncreasedEvent(ZoneTypeNames.Key BuildingType, int BuildingLevel) : IZoneEvent;
public readonly record struct ZoneProgressionBuildingStepScheduledEvent(ZoneTypeNames.Key BuildingType) : IZoneEvent;
public readonly record struct ZoneUpgradeableBuildingRewardClaimedEvent(EntityId EntityId, ZoneIntData Reward) : IMessage;
public readonly record struct ZoneUpgradeableBuildingUpgradedEvent(EntityId EntityId, int NewLevel) : IMessage;
