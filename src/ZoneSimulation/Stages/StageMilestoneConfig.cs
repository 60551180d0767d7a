/*
 * Describes the milestones of a stage: quests that are worth points, rewards for reaching point
 * totals, and a final reward.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public class ZoneStageMilestonesConfig : ZoneBaseQuestConfig
{
    /// <summary>
    /// Reads and writes StageId, so the container known to the base class and the stage can't
    /// differ.
    /// </summary>
    public override EntityId ContainerId
    {
        get => StageId;
        set => StageId = value;
    }

    public EntityId StageId;
    public List<StageMilestoneQuestPoint> QuestPoints;
}

[JsonRecord]
public struct StageMilestoneQuestPoint : IQuestId
{
    public EntityId EntityId;
    public int Points;

    /// <summary>
    /// Implemented explicitly, so it is reachable through IQuestId and not on the struct itself.
    /// </summary>
    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct ZoneStageMilestonesRewardConfig : IStageId
{
    public EntityId StageId;
    public ZoneIntData[] FinalRewards;
    public StageMilestonePointRewardsConfig[] PointRewards;
    public ZoneTypeNames.Key RewardIcon;
    public ZoneQuestSkin RewardSkin;

    public readonly EntityId GetStageId() => StageId;
}

[JsonRecord]
public struct StageMilestonePointRewardsConfig
{
    public int Points;
    public ZoneIntData[] Rewards;
}
