/*
 * Extends the shared quest data with rewards for milestones. Stage milestones add points for each
 * key, while event milestones add resource rewards, of which one key can have several.
 */
namespace Modules.ZoneSimulation;

public interface IZoneStageMilestoneDesignAccess : IZoneBaseQuestDesignAccess
{
    IZoneDictionaryReadAccess<EntityId, ZoneStageMilestonesRewardConfig> StageMilestoneRewards { get; }
    IZoneListReadAccess<StageMilestoneQuestPoint, EntityId> StageMilestonePoints { get; }
}

public interface IZoneEventMilestoneDesignAccess : IZoneBaseQuestDesignAccess
{
    IZoneDuplicateKeysListReadAccess<QuestResourceReward, EntityId> EventMilestoneQuestRewards { get; }
    IZoneDictionaryReadAccess<EntityId, ZoneEventMilestonesRewardConfig> EventMilestoneRewards { get; }
}
