/*
 * Gives story quests lookup tables of their own on top of those in ZoneBaseQuestDesignAccess. The
 * base class builds its tables in the constructor, while the properties here build theirs on first
 * read and keep them in the backing field, so a table that nobody reads is not built. For this,
 * the object holds on to questsConfig. Table serves lists with one row for a key, and
 * SharedKeyTable serves lists in which rows may share a key. What the key is differs by property:
 * a quest, a row's EntityId or a condition.
 */
namespace Modules.ZoneSimulation;

public sealed class ZoneStoryQuestDesignAccess(ZoneQuestsConfig questsConfig, ZoneDataAccessFactory.DataCache dataCache)
    : ZoneBaseQuestDesignAccess(questsConfig, dataCache), IZoneStoryQuestDesignAccess
{
    /// <summary>
    /// The table is built only while the backing field is null, so later reads return the same
    /// object. A list that is put into questsConfig before the first read is still picked up.
    /// </summary>
    public IZoneListReadAccess<QuestBool, EntityId> QuestsDisableStartTriggers =>
        field ??= Table(x => x.QuestId, ref questsConfig.DisableStartTrigger);
    /// <summary>
    /// A quest may have several level triggers, so its id can occur in more than one row.
    /// </summary>
    public IZoneDuplicateKeysListReadAccess<ZoneQuestLevelReachedTriggerConfig, EntityId> QuestLevelReachedTriggers =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.LevelReachedTrigger);
    public IZoneDuplicateKeysListReadAccess<ZoneQuestStageEnteredTriggerConfig, EntityId> QuestStageEnteredTriggers =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.StageEnteredTrigger);
    public IZoneDuplicateKeysListReadAccess<ZoneQuestFeatureFlag, EntityId> QuestFeatureFlagTriggers =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.FeatureFlagTrigger);
    /// <summary>
    /// The key is the row's EntityId, not a QuestId as in the trigger tables above.
    /// </summary>
    public IZoneListReadAccess<ZoneQuestStartDelayConfig, EntityId> QuestStartDelay =>
        field ??= Table(x => x.EntityId, ref questsConfig.StartDelay);
    /// <summary>
    /// Look this up with the id of a condition, not with that of a quest.
    /// </summary>
    public IZoneListReadAccess<ZoneQuestLevelBasedConditionGoals, EntityId> QuestLevelBasedConditionGoals =>
        field ??= Table(x => x.ConditionId, ref questsConfig.LevelBasedConditionGoals);
    public IZoneDuplicateKeysListReadAccess<QuestResourceReward, EntityId> QuestRewards =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.QuestRewards);
    public IZoneListReadAccess<QuestBool, EntityId> QuestShowRewardScreen =>
        field ??= Table(x => x.QuestId, ref questsConfig.ShowRewardScreen);
    public IZoneListReadAccess<QuestNpcData, EntityId> QuestNpcs => field ??= Table(x => x.QuestId, ref questsConfig.NpcData);
    public IZoneListReadAccess<QuestText, EntityId> QuestNames => field ??= Table(x => x.EntityId, ref questsConfig.QuestName);
    public IZoneListReadAccess<QuestSkin, EntityId> QuestSkins => field ??= Table(x => x.QuestId, ref questsConfig.Skins);
    /// <summary>
    /// Filled from QuestActive, while QuestsHidden has its own list, so the two flags are set
    /// independently.
    /// </summary>
    public IZoneListReadAccess<QuestBool, EntityId> QuestsEnabled => field ??= Table(x => x.QuestId, ref questsConfig.QuestActive);
    public IZoneListReadAccess<QuestBool, EntityId> QuestsHidden => field ??= Table(x => x.QuestId, ref questsConfig.IsHidden);
    public IZoneListReadAccess<QuestToCinematics, EntityId> QuestsReferencedCinematics =>
        field ??= Table(x => x.EntityId, ref questsConfig.ReferencedCinematic);
    public IZoneListReadAccess<QuestDialog, EntityId> QuestDialogs => field ??= Table(x => x.EntityId, ref questsConfig.Dialog);
    /// <summary>
    /// Rows may share an EntityId, so one id can lead to several location changes.
    /// </summary>
    public IZoneDuplicateKeysListReadAccess<QuestToNpcLocationChange, EntityId> QuestNpcLocationChanges =>
        field ??= SharedKeyTable(x => x.EntityId, ref questsConfig.QuestNPCPositionChangesOnQuestStart);
    public IZoneDuplicateKeysListReadAccess<QuestEntityUpgradeConfig, EntityId> QuestEntityUpgradeChanges =>
        field ??= SharedKeyTable(x => x.EntityId, ref questsConfig.QuestEntityUpgradeChanges);
    public IZoneDuplicateKeysListReadAccess<QuestUnlockId, EntityId> QuestUnlocks =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.Unlocks);
    public IZoneDuplicateKeysListReadAccess<QuestUnveilConfig, EntityId> QuestUnveils =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.Unveils);
    public IZoneDuplicateKeysListReadAccess<QuestRemoveEntityConfig, EntityId> QuestRemoves =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.Removes);
    public IZoneDuplicateKeysListReadAccess<QuestStageWeatherConfig, EntityId> QuestWeatherChanges =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.WeatherChanges);
    public IZoneDuplicateKeysListReadAccess<QuestStagePrefabsConfig, EntityId> QuestStagePrefabsChanges =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.StagePrefabsChanges);
    public IZoneDuplicateKeysListReadAccess<QuestAutoGuidanceConfig, EntityId> QuestAutoGuidanceEntities =>
        field ??= SharedKeyTable(x => x.QuestId, ref questsConfig.AutoGuidanceEntities);
    /// <summary>
    /// Uses Table, unlike the lists of changes above, so a quest is expected to have a single row.
    /// </summary>
    public IZoneListReadAccess<QuestRiftMissionConfig, EntityId> QuestRiftMissionSettings =>
        field ??= Table(x => x.QuestId, ref questsConfig.RiftMissionConfigs);
}
