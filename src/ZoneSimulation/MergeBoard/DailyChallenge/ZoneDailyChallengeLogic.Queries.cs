/*
 * Answers questions about the daily and weekly challenge from the saved state and the design data,
 * without changing either. A task is known by its position in the day's list, and the same
 * position finds its counter in the saved progress. Regular tasks must stand before bonus tasks,
 * because their count serves as the bound between the two. Day and week numbers keep growing and
 * wrap around the configured lists. The methods that claim and start days build on these answers.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneDailyChallengeLogic
{
    private const int DaysPerWeek = 7;

    private ZoneDailyChallengeConfig Config => Design.ZoneDailyChallengeConfig;

    private TimeSpan Pause => TimeSpan.FromMinutes(Config.PauseBetweenDailyChallengesInMinutes);

    /// <summary>The tasks of the current day: first the regular ones, and then the bonus tasks in the order in which they open.</summary>
    private List<DailyChallengeTask> Tasks => GetDailyChallenge(GetCurrentDailyChallengeIndex()).Tasks;

    private List<WeeklyChallengeMilestone> Milestones => GetCurrentWeeklyChallenge().Milestones;

    public bool IsFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.DailyChallengeFeature);

    public int GetCurrentDailyChallengeIndex() => State.currentDailyChallengeIndex;

    /// <summary>Whether there is a next day. After the last day, the first one follows again.</summary>
    public bool NextDailyChallengeExists() => Config.DailyChallenges.Count > 0;

    public ZoneIntData GetDailyChallengeFinalReward() => GetDailyChallenge(GetCurrentDailyChallengeIndex()).FinalReward;

    public bool IsCurrentDailyChallengeClaimed() => State.isCurrentDailyChallengeFinalRewardClaimed;

    /// <summary>
    /// Bonus tasks aren't needed for the final reward. The claimed flag keeps it from being paid
    /// twice in a day.
    /// </summary>
    public bool IsCurrentDailyChallengeClaimable() => !IsCurrentDailyChallengeClaimed() && AreBonusTasksUnlocked();

    public List<DailyChallengeTask> GetAllDailyChallengeTasks(bool includeBonusTasks) =>
        GetAllDailyChallengeTasks(includeBonusTasks, GetCurrentDailyChallengeIndex());

    public List<DailyChallengeTask> GetAllDailyChallengeTasks(bool includeBonusTasks, int day) =>
        GetDailyChallenge(day).Tasks.FindAll(task => includeBonusTasks || !task.IsBonusTask);

    public int GetCurrentDailyChallengeTaskCount(bool includeBonusTasks) => Tasks.Count(task => includeBonusTasks || !task.IsBonusTask);

    /// <summary>
    /// Checks positions from 0 up to the count. With three regular and two bonus tasks, leaving out
    /// the bonus tasks checks positions 0 to 2.
    /// </summary>
    public int GetCompletedDailyChallengeTaskCount(bool includeBonusTasks) =>
        Enumerable.Range(0, GetCurrentDailyChallengeTaskCount(includeBonusTasks)).Count(IsTaskCompleted);

    public bool AreAllDailyChallengeTasksCompleted(bool includeBonusTasks) =>
        GetCompletedDailyChallengeTaskCount(includeBonusTasks) >= GetCurrentDailyChallengeTaskCount(includeBonusTasks);

    public DailyChallengeTask GetTaskInfo(int taskIndex) => Tasks[taskIndex];

    /// <summary>
    /// Gives 0 if there are no counters yet or the save has fewer counters than the day has tasks.
    /// </summary>
    public int GetTaskProgress(int taskIndex) => State.currentTaskProgress?.ElementAtOrDefault(taskIndex) ?? 0;

    public float GetTaskProgressPercentage(int taskIndex) => (float)GetTaskProgress(taskIndex) / Tasks[taskIndex].RequiredAmount;

    public bool IsTaskCompleted(int taskIndex) => GetTaskProgress(taskIndex) >= Tasks[taskIndex].RequiredAmount;

    /// <summary>
    /// Bonus tasks open one after the other. With three regular tasks, position 3 opens once 0 to 2
    /// are done, and position 4 once 3 is done too. Position 0 has no task before it, which matters
    /// on a day without regular tasks.
    /// </summary>
    public bool IsTaskUnlocked(int taskIndex) =>
        taskIndex < GetCurrentDailyChallengeTaskCount(includeBonusTasks: false)
        || (AreBonusTasksUnlocked() && (taskIndex == 0 || IsTaskCompleted(taskIndex - 1)));

    public bool AreBonusTasksUnlocked() => AreAllDailyChallengeTasksCompleted(includeBonusTasks: false);

    /// <summary>
    /// Checking the last task is enough, because it opens only after the ones before it.
    /// </summary>
    public bool AreAllBonusTasksUnlocked() => IsTaskUnlocked(Tasks.Count - 1);

    /// <summary>
    /// Once the regular tasks are done, each further bonus task needs just the one before it, hence
    /// the minimum of 1.
    /// </summary>
    public int GetTasksRequiredToUnlockNextBonusTask() =>
        Math.Max(GetCurrentDailyChallengeTaskCount(includeBonusTasks: false) - GetCompletedDailyChallengeTaskCount(
            includeBonusTasks: false), 1);

    public DailyChallengeTask? GetCurrentlyActiveBonusTaskInfo() =>
        AreBonusTasksUnlocked() && Tasks.Where((task, i) => task.IsBonusTask && !IsTaskCompleted(i)).ToList() is [var next, ..]
            ? next
            : null;

    public WeeklyChallenge GetCurrentWeeklyChallenge() =>
        Config.WeeklyChallenges[State.currentWeeklyChallengeIndex % Config.WeeklyChallenges.Count];

    public int GetWeeklyProgress() => State.weeklyChallengeProgress;

    public int GetTotalWeeklyProgressRequirement() => Milestones[^1].RequiredProgressPoints;

    /// <summary>
    /// Stops at the first milestone that isn't reached, so the list must be in ascending order.
    /// With milestones at 10, 20 and 30 and 20 points this gives 2, which is also the index of the
    /// next milestone.
    /// </summary>
    public int GetAutoClaimedWeeklyMilestoneCount() =>
        Milestones.TakeWhile(milestone => milestone.RequiredProgressPoints <= GetWeeklyProgress()).Count();

    public WeeklyChallengeMilestone? GetLastAutoClaimedWeeklyMilestone() => MilestoneAt(GetAutoClaimedWeeklyMilestoneCount() - 1);

    public WeeklyChallengeMilestone? GetNextWeeklyMilestone() => MilestoneAt(GetAutoClaimedWeeklyMilestoneCount());

    /// <summary>
    /// Counts full 24-hour days, so 47 hours after the start is day 1. A time before the start
    /// gives a negative day, which callers have to limit.
    /// </summary>
    public int GetDailyChallengeDayByTime(DateTime timeNow) => (int)Math.Floor((timeNow - State.DailyChallengeCycleStartTime).TotalDays);

    /// <summary>
    /// Zero or less means that the next day is due.
    /// </summary>
    public TimeSpan GetTimeUntilNextDailyChallenge(DateTime timeNow) =>
        GetDailyChallengeStartTimeByDay(GetCurrentDailyChallengeIndex() + 1) - timeNow;

    /// <summary>
    /// The day's challenge ends one pause before the next begins, so this is negative during the
    /// pause.
    /// </summary>
    public TimeSpan GetRemainingDailyChallengeDuration(DateTime timeNow) => GetTimeUntilNextDailyChallenge(timeNow) - Pause;

    public TimeSpan GetRemainingWeeklyChallengeDuration(DateTime timeNow) => GetDailyChallengeStartTimeByDay(DaysPerWeek) - timeNow - Pause;

    private DateTime GetDailyChallengeStartTimeByDay(int day) => State.DailyChallengeCycleStartTime.AddDays(day);

    /// <summary>
    /// Negative days become 0, because the remainder of a negative number would be a negative
    /// index. With seven configured days, day 8 gives index 1.
    /// </summary>
    private DailyChallenge GetDailyChallenge(int day) => Config.DailyChallenges[Math.Max(day, 0) % Config.DailyChallenges.Count];

    /// <summary>
    /// Gives null outside the list: before the first milestone is reached, or after the last one.
    /// </summary>
    private WeeklyChallengeMilestone? MilestoneAt(int index) => index >= 0 && index < Milestones.Count ? Milestones[index] : null;
}
