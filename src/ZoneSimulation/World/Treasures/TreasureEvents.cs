namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneLockableTreasureRewardsEvent(
    EntityId WorldObjectId,
    Dictionary<ZoneTypeNames.Key, int> Rewards) : IMessage;
