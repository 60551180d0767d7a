namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneVideoAdConfig : IWorldObjectConfig
{
    public readonly EntityId KeyId => EntityId;

    public EntityId EntityId;
    public int AdCapPerCycle;
    public int AdCycleDurationInHours;
    public int AdCooldownInSeconds;
    public ProcessId CycleProcessId;
    public ProcessId CooldownProcessId;
    public bool UseFixedCooldownInterval;
    public int FixedCooldownIntervalOffsetInHours;
}

public enum VideoAdsCooldownType
{
    PerAd = 0,
    Cycle = 1,
}

[JsonRecord]
[AllowDuplicateKey]
public struct ZoneVideoAdRewardsConfig : IWorldObjectConfig
{
    public readonly EntityId KeyId => AdPlacementId;

    public EntityId AdPlacementId;
    public List<VideoAdCycleRewards> CycleRewards;
    public bool UseRandomRewardList;
    public List<EntityId> ProductionBuildingTimersAllowedToSkip;
}

[JsonRecord]
public struct VideoAdCycleRewards
{
    public List<ZoneIntData> Rewards;
    public List<ZoneWeightedReward> RandomRewardList;
}
