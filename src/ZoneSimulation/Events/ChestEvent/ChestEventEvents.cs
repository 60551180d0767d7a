/*
 * Defines the immutable messages with which the chest event reports its steps; the ones without
 * fields say only that something happened.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedChestEventEvent : IMessage;
public readonly record struct ZoneParticipateOnChestEventEvent : IMessage;

/// <summary>
/// EventStateProgress is the progress from before the chest was opened, and EventPassProgress is
/// ZoneIntData.None without an active pass.
/// </summary>
public readonly record struct ZoneChestEventChestCollectedEvent(
    ChestEventChestType ChestType,
    ZoneIntData Progress,
    ZoneIntData ChestContent,
    ZoneIntData EventPassProgress,
    int Cost,
    List<ZoneWeightedReward> PossibleRewards,
    int EventStateProgress,
    int GrandPrizeProgressCost,
    bool HasWonDailyPrize,
    string TrackingEventName) : IMessage;

public readonly record struct ZoneChestEventDailyRankingDeterminedEvent : IMessage;
public readonly record struct ZoneChestEventEndRankingDeterminedEvent : IMessage;

public readonly record struct ZoneChestEventGrandPrizeCollectedEvent(
    int EventStateProgress,
    int GrandPrizeProgressCost,
    ZoneIntData Reward) : IMessage;
