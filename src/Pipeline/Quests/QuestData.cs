namespace Pallmere.Pipeline;

public sealed class StoryQuestData : BaseQuestData
{
    /// <summary>For a delay or a level that isn't asked for.</summary>
    public const int Unset = -1;

    public string QuestName = "";
    public bool IsActive;
    public bool IsHidden;
    public ZoneQuestSkin Skin;

    /// <summary>Used for unlocking quests with a delay in events.</summary>
    public int StartDelayInDays = Unset;

    public ZoneKeyData? NPC;
    public QuestToCinematicsWrapper Cinematic = new();
    public QuestDialogWrapper Dialog = new();
    public List<QuestToNpcLocationChangeWrapper> NpcLocationChanges = [];
    public bool DisableStartTrigger;

    /// <summary>The level the player needs to have to start this quest.</summary>
    public int LevelReachedTrigger = Unset;

    /// <summary>If set, this quest will be triggered when the player enters the stage.</summary>
    public StageMetaData? StageEnteredTrigger;

    public GameFeatureFlags FeatureFlagTrigger;
    public List<ZoneIntDataWrapper> Rewards = [];

    /// <summary>If true the game will show the rewards of this quest in a prominent way.</summary>
    public bool ShowRewardScreen;

    public List<QuestEntityUpgradeConfigWrapper> EntityUpgrades = [];
    public List<QuestUnlockIdWrapper> Unlocks = [];
    public List<QuestUnveilConfigWrapper> Unveils = [];
    public List<QuestRemoveEntityConfigWrapper> Removes = [];
    public List<QuestStageWeatherConfigWrapper> Weathers = [];
    public List<QuestAutoGuidanceConfigWrapper> AutoGuidanceEntities = [];
    public QuestRiftMissionConfigWrapper RiftMissionConfig = new();
}

public sealed class StageMilestoneData : BaseQuestData
{
    public int Points;
}

public sealed class EventMilestoneData : BaseQuestData
{
    public ZoneIntDataWrapper Reward = new();
}
