/*
 * Milestone events carry just an id, so listeners look up progress or rewards themselves.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneMilestoneRewardClaimedEvent(EntityId SystemId) : IZoneEvent;
public readonly record struct ZoneMilestoneRewardProgressChangeEvent(EntityId SystemId) : IZoneEvent;
public readonly record struct ZoneEventMilestonesFinalRewardClaimed(EntityId EventId) : IZoneEvent;
