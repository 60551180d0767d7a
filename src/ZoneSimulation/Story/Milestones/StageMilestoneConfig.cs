namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig(nameSuffix = "_stageMilestones")]
public struct ZoneStageMilestonesRewardConfig : IStageId
{
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public ZoneIntData[] FinalRewards;
    public StageMilestonePointRewardsConfig[] PointRewards;
    public Key RewardIcon;
    public ZoneQuestSkin RewardSkin;

    public readonly EntityId GetStageId() => StageId;
}

[JsonRecord]
public struct StageMilestonePointRewardsConfig
{
    public int Points;
    public ZoneIntData[] Rewards;
}
