/*
 * Adds the points and stage rewards of stage milestones to the quest tables that the base
 * constructor builds.
 */
namespace Modules.ZoneSimulation;

public sealed class ZoneStageMilestoneDesignAccess : ZoneBaseQuestDesignAccess, IZoneStageMilestoneDesignAccess
{
    public ZoneStageMilestoneDesignAccess(
        ZoneStageMilestonesConfig questsConfig, IReadOnlyList<ZoneStageConfig> stageConfigs, ZoneDataAccessFactory.DataCache dataCache)
        : base(questsConfig, dataCache)
    {
        // The reward belongs to the stage and comes from the stage configs, while the points below
        // come from the quest config.
        StageMilestoneRewards = StageValue(stageConfigs, stage => stage.StageMilestonesReward);
        StageMilestonePoints = Table(x => x.EntityId, ref questsConfig.QuestPoints);
    }

    public IZoneDictionaryReadAccess<EntityId, ZoneStageMilestonesRewardConfig> StageMilestoneRewards { get; }
    public IZoneListReadAccess<StageMilestoneQuestPoint, EntityId> StageMilestonePoints { get; }
}
