/*
 * Defines the design data of golden pass events: schedule, tasks, reward steps and the strength of
 * the boosts, along with the enums that name lanes and kinds of tasks. The reward logic takes the
 * last entry of Rewards as the final step, so the list has to run in ascending
 * ProgressRequirement.
 */
using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneGoldenPassEventConfig : IEntityConfig
{
    public readonly EntityId KeyId => EventId;

    public EntityId EventId;

    /// <summary>The start in ticks.</summary>
    public long EventStartingTime;

    public int EventDurationInDays;
    [FilterByArcheType(ZoneArchetype.GoldenPassEventProgress)] public Key EventProgressType;
    public int InitialEventProgress;
    public int DailyTaskSlots;
    public int OngoingTaskSlots;
    public List<ZoneGoldenPassEventTask> DailyTasks;
    public List<ZoneGoldenPassEventTask> OngoingTasks;
    public List<ZoneGoldenPassRewardConfig> Rewards;
    /// <summary>
    /// Counts only while the claimed boost is running; otherwise GetEnergyCapBonus returns 0.
    /// </summary>
    public int EnergyPassIncreaseStorageCapAmount;

    /// <summary>The number of seconds by which a point of energy regenerates faster.</summary>
    public int EnergyPassReducedRegenTimeAmount;
}

[JsonRecord]
public struct ZoneGoldenPassEventTask : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public EntityId TaskId;
}

[JsonRecord]
public struct ZoneGoldenPassRewardConfig : IComparable<ZoneGoldenPassRewardConfig>, IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    /// <summary>
    /// Compared with the total event progress, not with the distance from the previous step: with
    /// steps at 10 and 30, a progress of 30 reaches both.
    /// </summary>
    public int ProgressRequirement;
    public ZoneIntData FreeReward;
    public ZoneIntData EnergyReward;
    public ZoneIntData GoldReward;
    public bool IsMilestoneReward;

    /// <summary>
    /// Steps with equal requirements compare as equal, so a plain List.Sort doesn't fix their order
    /// among themselves.
    /// </summary>
    public readonly int CompareTo(ZoneGoldenPassRewardConfig other) => ProgressRequirement.CompareTo(other.ProgressRequirement);
}

[JsonRecord]
public struct ZoneGoldenPassTaskConfig : IEntityConfig
{
    public readonly EntityId KeyId => EntityId;

    public EntityId EntityId;
    public ZoneTaskType TaskType;
    public int MinLevel;
    public int ProgressReward;
    public ZoneLevelBasedIntData LevelBasedTaskGoal;
}

/// <summary>
/// The reward logic builds its list of lanes from these values. A new member also needs a case in
/// OfLane, which throws for an unknown one.
/// </summary>
public enum ZoneGoldenPassPassType
{
    [EnumMember(Value = "free")] FreePass = 0,
    [EnumMember(Value = "energy")] EnergyPass = 1,
    [EnumMember(Value = "golden")] GoldenPass = 2,
}

public enum ZoneTaskType
{
    [EnumMember(Value = "")] None = 0,
    [EnumMember(Value = "harvesting")] Harvest = 1,
    [EnumMember(Value = "resource_collect")] GatherResources = 2,
    [EnumMember(Value = "animals_collected")] GatherAnimalProducts = 3,
    [EnumMember(Value = "goods_produced")] Produce = 4,
    [EnumMember(Value = "orders_fulfilled")] CompleteOrder = 5,
    [EnumMember(Value = "boats_fulfilled")] CompleteBoat = 6,
    [EnumMember(Value = "pay_with_resources")] PayWithResources = 7,
}
