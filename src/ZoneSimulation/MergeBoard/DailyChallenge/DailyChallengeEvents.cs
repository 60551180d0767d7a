/*
 * Tells listeners what happened in the daily challenges; only the events for completed tasks and
 * weekly milestones carry data, namely their rewards.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct MergeTwoDailyChallengeEndTimeCheated : IZoneEvent;
public readonly record struct MergeTwoDailyChallengeFinalRewardClaimed : IZoneEvent;
public readonly record struct MergeTwoDailyChallengeProgressMade : IZoneEvent;
/// <summary>
/// Two of these are equal only if they share the same list object.
/// </summary>
public readonly record struct MergeTwoDailyChallengeTaskCompleted(List<ZoneIntData> Rewards) : IZoneEvent;
public readonly record struct MergeTwoNewDailyChallengeWasStarted : IZoneEvent;
public readonly record struct MergeTwoWeeklyMilestoneReached(List<ZoneIntData> Rewards) : IZoneEvent;
