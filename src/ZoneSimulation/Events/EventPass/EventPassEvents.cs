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
