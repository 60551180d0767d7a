/*
 * Messages that tell when a group is cleared and when groups are unveiled.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct UnveilGroupClearedEvent(int X, int Y, UnveilGroupId UnveilGroup) : IMessage;
public readonly record struct UnveilGroupDiscoveredEvent(EntityId StageId, HashSet<UnveilGroupId> Groups) : IMessage;
