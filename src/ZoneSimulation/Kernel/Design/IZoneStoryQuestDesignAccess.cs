/*
 * Adds what only story quests have to the shared quest data: start settings, rewards, presentation
 * and the changes a quest makes to the world. Tables with duplicate keys can hold several records
 * for one quest; the plain list tables are for data that a quest has once.
 */
namespace Modules.ZoneSimulation;

public interface IZoneStoryQuestDesignAccess : IZoneBaseQuestDesignAccess
{
    /// <summary>
    /// This table, QuestShowRewardScreen, QuestsEnabled and QuestsHidden share the record type
    /// QuestBool. The compiler can't tell them apart, so a mix-up between them still builds.
    /// </summary>
    IZoneListReadAccess<QuestBool, EntityId> QuestsDisableStartTriggers { get; }
    /// <summary>
    /// Level, stage and feature flag triggers are listed here, but QuestCompletedTriggers is in the
    /// base interface. Code that gathers the triggers of a quest has to read both.
    /// </summary>
    IZoneDuplicateKeysListReadAccess<ZoneQuestLevelReachedTriggerConfig, EntityId> QuestLevelReachedTriggers { get; }
    IZoneDuplicateKeysListReadAccess<ZoneQuestStageEnteredTriggerConfig, EntityId> QuestStageEnteredTriggers { get; }
    IZoneDuplicateKeysListReadAccess<ZoneQuestFeatureFlag, EntityId> QuestFeatureFlagTriggers { get; }
    IZoneListReadAccess<ZoneQuestStartDelayConfig, EntityId> QuestStartDelay { get; }
    IZoneListReadAccess<ZoneQuestLevelBasedConditionGoals, EntityId> QuestLevelBasedConditionGoals { get; }
    IZoneDuplicateKeysListReadAccess<QuestResourceReward, EntityId> QuestRewards { get; }
    IZoneListReadAccess<QuestBool, EntityId> QuestShowRewardScreen { get; }
    IZoneListReadAccess<QuestNpcData, EntityId> QuestNpcs { get; }
    /// <summary>
    /// Has the same record type as QuestDescriptions in the base interface, so only the property
    /// name separates a title from a description.
    /// </summary>
    IZoneListReadAccess<QuestText, EntityId> QuestNames { get; }
    IZoneListReadAccess<QuestSkin, EntityId> QuestSkins { get; }
    IZoneListReadAccess<QuestBool, EntityId> QuestsEnabled { get; }
    IZoneListReadAccess<QuestBool, EntityId> QuestsHidden { get; }
    IZoneListReadAccess<QuestToCinematics, EntityId> QuestsReferencedCinematics { get; }
    IZoneListReadAccess<QuestDialog, EntityId> QuestDialogs { get; }
    IZoneDuplicateKeysListReadAccess<QuestToNpcLocationChange, EntityId> QuestNpcLocationChanges { get; }
    IZoneDuplicateKeysListReadAccess<QuestEntityUpgradeConfig, EntityId> QuestEntityUpgradeChanges { get; }
    IZoneDuplicateKeysListReadAccess<QuestUnlockId, EntityId> QuestUnlocks { get; }
    IZoneDuplicateKeysListReadAccess<QuestUnveilConfig, EntityId> QuestUnveils { get; }
    IZoneDuplicateKeysListReadAccess<QuestRemoveEntityConfig, EntityId> QuestRemoves { get; }
    IZoneDuplicateKeysListReadAccess<QuestStageWeatherConfig, EntityId> QuestWeatherChanges { get; }
    IZoneDuplicateKeysListReadAccess<QuestStagePrefabsConfig, EntityId> QuestStagePrefabsChanges { get; }
    IZoneDuplicateKeysListReadAccess<QuestAutoGuidanceConfig, EntityId> QuestAutoGuidanceEntities { get; }
    IZoneListReadAccess<QuestRiftMissionConfig, EntityId> QuestRiftMissionSettings { get; }
}
