/*
 * Tells listeners about the steps of the market challenge as ZoneMarketChallengeLogic carries them
 * out.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedMarketChallengeEventEvent : IMessage;
public readonly record struct ZoneParticipateOnMarketChallengeEventEvent : IZoneEvent;
public readonly record struct ZoneMarketChallengeEventEndRankingDeterminedEvent : IMessage;
public readonly record struct ZoneMarketChallengeGrandPrizeClaimedEvent(IReadOnlyList<ZoneIntData> Rewards) : IZoneEvent;
/// <summary>
/// Published once for each milestone reached, so a single gain can send several before its one
/// ZoneMarketChallengeProgressEvent.
/// </summary>
public readonly record struct ZoneMarketChallengeMilestoneAchievedEvent(EntityId MilestoneId) : IZoneEvent;
public readonly record struct ZoneMarketChallengeMilestonesClaimedEvent(IReadOnlyList<ZoneIntData> Rewards) : IZoneEvent;
public readonly record struct ZoneMarketChallengeProgressEvent : IZoneEvent;
