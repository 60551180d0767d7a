/*
 * Holds snapshots of events, reward steps and tasks for callers of the logic, so that they needn't
 * combine config and state themselves.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneGoldenPassEventInfo
{
    public EntityId EventId;
    public DateTime StartTime;
    public DateTime EndTime;
}

[JsonRecord]
public struct ZoneGoldenPassRewardInfo
{
    /// <summary>
    /// Zero-based position in the config's Rewards, as filled by GetRewardInfo.
    /// </summary>
    public int RewardIndex;
    public EntityId EntityId;
    public int ProgressRequirement;
    public ZoneIntData NormalReward;
    public ZoneIntData EnergyReward;
    public ZoneIntData GoldReward;
    public bool IsMilestoneReward;
}

[JsonRecord]
public struct ZoneGoldenPassTaskInfo
{
    public EntityId EntityId;
    public EntityId TaskId;
    public bool IsFinished;
    public int StableIndex;
    public ZoneTaskType TaskType;
    public int ProgressCount;
    public ZoneIntData Goal;
    public int ProgressReward;
}
