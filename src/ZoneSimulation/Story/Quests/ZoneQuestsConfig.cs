/*
 * Holds the story quest design of one stage as a set of lists, one for each kind of setting, next
 * to the id of that stage.
 */
namespace Modules.ZoneSimulation.Config.Quests;

[JsonRecord]
public class ZoneQuestsConfig : ZoneBaseQuestConfig
{
    /// <summary>
    /// Reads and writes StageId, so code that knows only the base class can set the stage, and the
    /// two never differ.
    /// </summary>
    public override EntityId ContainerId
    {
        get => StageId;
        set => StageId = value;
    }

    public EntityId StageId;
    public List<QuestText> QuestName;
    public List<QuestSkin> Skins;
    public List<QuestBool> IsHidden;
    public List<QuestToCinematics> ReferencedCinematic;
    public List<QuestDialog> Dialog;
    public List<QuestNpcData> NpcData;
    public List<QuestBool> QuestActive;
    public List<QuestBool> DisableStartTrigger;
    public List<ZoneQuestLevelReachedTriggerConfig> LevelReachedTrigger;
    public List<ZoneQuestStageEnteredTriggerConfig> StageEnteredTrigger;
    public List<ZoneQuestStartDelayConfig> StartDelay;
    public List<ZoneQuestFeatureFlag> FeatureFlagTrigger;
    public List<QuestResourceReward> QuestRewards;
    public List<QuestUnlockId> Unlocks;
    public List<QuestBool> ShowRewardScreen;
    public List<QuestUnveilConfig> Unveils;
    public List<QuestRemoveEntityConfig> Removes;
    public List<QuestStageWeatherConfig> WeatherChanges;
    public List<QuestStagePrefabsConfig> StagePrefabsChanges;
    /// <summary>
    /// Each entry has its own trigger, so despite the field name a move can also belong to a later
    /// moment than the quest start.
    /// </summary>
    public List<QuestToNpcLocationChange> QuestNPCPositionChangesOnQuestStart;
    public List<QuestEntityUpgradeConfig> QuestEntityUpgradeChanges;
    public List<QuestAutoGuidanceConfig> AutoGuidanceEntities;
    public List<QuestRiftMissionConfig> RiftMissionConfigs;
}
