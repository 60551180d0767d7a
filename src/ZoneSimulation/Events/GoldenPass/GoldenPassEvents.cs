/*
 * Carries the messages that tell listeners about joining, progress, tasks, rewards and unlocked
 * lanes of the golden pass event; those without data only signal that something happened.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedGoldenPassEventEvent : IMessage;
public readonly record struct ZoneParticipateOnGoldenPassEventEvent : IMessage;
/// <summary>
/// Sent by UnlockPass whether or not an event is active, with the offers of the unlocked lane.
/// </summary>
public readonly record struct GoldenPassShopOfferServerConfirmationEvent(string[] OfferIds) : IMessage;

public readonly record struct ZoneCollectedGoldenPassRewardEvent(
    ZoneGoldenPassRewardInfo RewardInfo,
    ZoneGoldenPassPassType PassType,
    int EventProgress) : IMessage;

public readonly record struct ZoneFinishedGoldenPassTaskEvent(ZoneGoldenPassTaskInfo FinishedTask) : IMessage;
public readonly record struct ZoneGoldenPassDailyTimerExpired : IMessage;
public readonly record struct ZoneGoldenPassEventPassUnlockedEvent(ZoneGoldenPassPassType UnlockedPass) : IMessage;
public readonly record struct ZoneGoldenPassProgressEvent : IMessage;
public readonly record struct ZoneNewGoldenPassTaskEvent(ZoneGoldenPassTaskInfo NewTask) : IMessage;
public readonly record struct ZoneProgressGoldenPassTaskEvent(ZoneGoldenPassTaskInfo UpdatedTaskInfo) : IMessage;
