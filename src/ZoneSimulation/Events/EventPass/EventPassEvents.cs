namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCollectedEventPassRewardEvent(
    ZoneEventPassHost HostEvent,
    ZoneEventPassRewardInfo RewardInfo,
    int EventProgress,
    bool FreeLane) : IMessage;

public readonly record struct ZoneEventPassProgressEvent(
    EntityId EventPassEvent,
    string Step,
    List<ZoneIntData> Reward,
    bool IsPremiumLaneUnlocked,
    bool IsCompleted) : IZoneEvent;

public readonly record struct ZoneEventPassUnlockedEvent(ZoneEventPassHost HostEvent) : IMessage;

/// <summary>Published when a payment arrives after the end of its event. The pass is kept for the next one.</summary>
public readonly record struct ZonePassPaidAheadEvent : IMessage;
