/*
 * Reports an opened lockable treasure with its loot as amounts by type.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneLockableTreasureRewardsEvent(
    EntityId WorldObjectId,
    Dictionary<Key, int> Rewards) : IMessage;
