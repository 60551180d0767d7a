/*
 * Describes daily and weekly challenges as plain data. A daily challenge has tasks and a final
 * reward; a weekly one has milestones, each with the progress points it requires and its own
 * reward.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneDailyChallengeConfig
{
    public int PauseBetweenDailyChallengesInMinutes;
    public List<DailyChallenge> DailyChallenges;
    public List<WeeklyChallenge> WeeklyChallenges;
}

[JsonRecord]
public struct DailyChallenge
{
    public ZoneIntData FinalReward;
    public List<DailyChallengeTask> Tasks;
}

[JsonRecord]
public struct DailyChallengeTask
{
    public DailyChallengeTaskType TaskType;
    public Key TaskItemType;
    public int RequiredAmount;
    public ZoneIntData Reward;
    public int ProgressPointReward;
    public bool IsBonusTask;
}

/// <summary>
/// The numbers are written out, so members can be reordered without changing the value of any task
/// type.
/// </summary>
public enum DailyChallengeTaskType
{
    CollectItems = 0,
    MergeItems = 1,
    SpendResource = 2,
}

[JsonRecord]
public struct WeeklyChallenge
{
    public List<WeeklyChallengeMilestone> Milestones;
}

[JsonRecord]
public struct WeeklyChallengeMilestone
{
    public int RequiredProgressPoints;
    public ZoneIntData Reward;
}
