/*
 * Extends the common quest tables with what stage milestones and event milestones need. Both
 * classes let the base constructor process the quest config first and then add two tables: one
 * with a reward for each stage, taken from the stage configs, and one with rows from their own
 * quest config.
 */
namespace Modules.ZoneSimulation;

public sealed class ZoneStageMilestoneDesignAccess : ZoneBaseQuestDesignAccess, IZoneStageMilestoneDesignAccess
{
    public ZoneStageMilestoneDesignAccess(
        ZoneStageMilestonesConfig questsConfig, IReadOnlyList<ZoneStageConfig> stageConfigs, ZoneDataAccessFactory.DataCache dataCache)
        : base(questsConfig, dataCache)
    {
        StageMilestoneRewards = StageValue(stageConfigs, stage => stage.StageMilestonesReward);
        // Keyed by the row's EntityId, unlike the event rewards below, which are keyed by QuestId.
        StageMilestonePoints = Table(x => x.EntityId, ref questsConfig.QuestPoints);
    }

    public IZoneDictionaryReadAccess<EntityId, ZoneStageMilestonesRewardConfig> StageMilestoneRewards { get; }
    public IZoneListReadAccess<StageMilestoneQuestPoint, EntityId> StageMilestonePoints { get; }
}

public sealed class ZoneEventMilestoneDesignAccess : ZoneBaseQuestDesignAccess, IZoneEventMilestoneDesignAccess
{
    public ZoneEventMilestoneDesignAccess(
        ZoneEventMilestonesConfig questsConfig, IReadOnlyList<ZoneStageConfig> stageConfigs, ZoneDataAccessFactory.DataCache dataCache)
        : base(questsConfig, dataCache)
    {
        // Rows may share a quest, so one quest can give several rewards.
        EventMilestoneQuestRewards = SharedKeyTable(x => x.QuestId, ref questsConfig.QuestRewards);
        EventMilestoneRewards = StageValue(stageConfigs, stage => stage.EventMilestonesReward);
    }

    public IZoneDuplicateKeysListReadAccess<QuestResourceReward, EntityId> EventMilestoneQuestRewards { get; }
    public IZoneDictionaryReadAccess<EntityId, ZoneEventMilestonesRewardConfig> EventMilestoneRewards { get; }
}
