/*
 * Adds the rewards of event milestones to the quest tables that the base constructor builds from
 * the same config.
 */
namespace Modules.ZoneSimulation;

public sealed class ZoneEventMilestoneDesignAccess : ZoneBaseQuestDesignAccess, IZoneEventMilestoneDesignAccess
{
    public ZoneEventMilestoneDesignAccess(
        ZoneEventMilestonesConfig questsConfig, IReadOnlyList<ZoneStageConfig> stageConfigs, ZoneDataAccessFactory.DataCache dataCache)
        : base(questsConfig, dataCache)
    {
        // A quest may have several reward rows, so the key can repeat.
        EventMilestoneQuestRewards = SharedKeyTable(x => x.QuestId, ref questsConfig.QuestRewards);
        // Read from the stage configs, not from questsConfig.
        EventMilestoneRewards = StageValue(stageConfigs, stage => stage.EventMilestonesReward);
    }

    public IZoneDuplicateKeysListReadAccess<QuestResourceReward, EntityId> EventMilestoneQuestRewards { get; }
    public IZoneDictionaryReadAccess<EntityId, ZoneEventMilestonesRewardConfig> EventMilestoneRewards { get; }
}
