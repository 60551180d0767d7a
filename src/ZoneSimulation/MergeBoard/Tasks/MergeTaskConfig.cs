/*
 * Holds the design data of task collections and of their tasks, with what each task requires and
 * pays.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMergeTwoTaskCollectionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<Key> PreviousCollections;
    public int CharacterLevel;
    public EntityId UnlockedByQuest;
    public ZoneIntData AutoOrderTriggerAmount;
    /// <summary>
    /// The order matters, because characters are assigned to these tasks by position.
    /// </summary>
    public List<ZoneMergeTwoTaskItem> FixedTasks;
    public List<ZoneMergeTwoTaskItem> RandomTasks;
}

[JsonRecord]
public struct ZoneMergeTwoTaskItem : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => TaskId;
        set => TaskId = value;
    }

    public EntityId TaskId;
    public EntityId StageId;
    public List<ZoneIntData> Requirements;
    public List<ZoneIntData> Rewards;
    public bool MultiplyRewardsByLevel;

    /// <summary>
    /// At level 3, a reward of 5 becomes 15 if rewards are multiplied. Otherwise the result holds
    /// the configured list itself, so callers must not change it.
    /// </summary>
    public readonly TaskReward GetLevelBasedRewards(int playerLevel) => new()
    {
        Rewards = MultiplyRewardsByLevel
            ? Rewards.ConvertAll(reward => new ZoneIntData(reward.ZoneType, reward.Value * playerLevel))
            : Rewards,
        StageId = StageId,
    };

    [JsonRecord]
    public struct TaskReward
    {
        public List<ZoneIntData> Rewards;
        public EntityId StageId;
    }
}
