namespace Pallmere.Pipeline;

public sealed class StoryQuestData : BaseQuestData
{
    /// <summary>Means that there is no delay or no required level.</summary>
    public const int Unset = -1;

    public string QuestName = "";
    public bool IsActive;
    public bool IsHidden;
    public ZoneQuestSkin Skin;

    /// <summary>The number of days after an event's start at which the quest starts.</summary>
    public int StartDelayInDays = Unset;

    public ZoneKeyData? NPC;
    public QuestToCinematicsWrapper Cinematic = new();
    public QuestDialogWrapper Dialog = new();
    public List<QuestToNpcLocationChangeWrapper> NpcLocationChanges = [];
    public bool DisableStartTrigger;

    /// <summary>The player's level at which the quest starts.</summary>
    public int LevelReachedTrigger = Unset;

    /// <summary>The stage that the player must enter for the quest to start.</summary>
    public StageMetaData? StageEnteredTrigger;

    public GameFeatureFlags FeatureFlagTrigger;
    public List<ZoneIntDataWrapper> Rewards = [];

    /// <summary>Whether the game shows the quest's rewards on a screen of their own.</summary>
    public bool ShowRewardScreen;

    public List<QuestEntityUpgradeConfigWrapper> EntityUpgrades = [];
    public List<QuestUnlockIdWrapper> Unlocks = [];
    public List<QuestUnveilConfigWrapper> Unveils = [];
    public List<QuestRemoveEntityConfigWrapper> Removes = [];
    public List<QuestStageWeatherConfigWrapper> Weathers = [];
    public List<QuestAutoGuidanceConfigWrapper> AutoGuidanceEntities = [];
    public QuestRiftMissionConfigWrapper RiftMissionConfig = new();
}
