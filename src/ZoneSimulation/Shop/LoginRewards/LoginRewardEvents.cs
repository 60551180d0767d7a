/*
 * Reports progress on the login milestones and claimed calendar rewards.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneLoginRewardMilestoneProgressChangedEvent : IZoneEvent;
/// <summary>
/// RewardDay counts from 1: the entry at index 0 is day 1.
/// </summary>
public readonly record struct ZoneLoginRewardCalendarClaimedEvent(int RewardDay, ZoneIntData ClaimedReward) : IMessage;
