/*
 * Splits the daily challenge feature into questions and changes. IZoneDailyChallengeInfo only
 * asks, and IZoneDailyChallengeLogic adds the calls that start, claim and add progress. Methods
 * that depend on time take it as an argument, so the caller decides which moment counts.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneDailyChallengeInfo
{
    bool IsFeatureUnlocked();
    bool CanStartNewDailyChallenge(DateTime timeNow);
    int GetCurrentDailyChallengeIndex();
    List<DailyChallengeTask> GetAllDailyChallengeTasks(bool includeBonusTasks);
    /// <summary>
    /// Takes the day as an argument, where the overload above leaves it out.
    /// </summary>
    List<DailyChallengeTask> GetAllDailyChallengeTasks(bool includeBonusTasks, int day);
    WeeklyChallenge GetCurrentWeeklyChallenge();
    int GetWeeklyProgress();
    int GetAutoClaimedWeeklyMilestoneCount();
    /// <summary>
    /// The result can be null, so check it before reading the milestone.
    /// </summary>
    WeeklyChallengeMilestone? GetLastAutoClaimedWeeklyMilestone();
    WeeklyChallengeMilestone? GetNextWeeklyMilestone();
    int GetTotalWeeklyProgressRequirement();
    bool AreBonusTasksUnlocked();
    bool AreAllBonusTasksUnlocked();
    int GetCompletedDailyChallengeTaskCount(bool includeBonusTasks);
    int GetCurrentDailyChallengeTaskCount(bool includeBonusTasks);
    bool AreAllDailyChallengeTasksCompleted(bool includeBonusTasks);
    bool IsCurrentDailyChallengeClaimable();
    bool IsCurrentDailyChallengeClaimed();
    bool NextDailyChallengeExists();
    bool IsTaskUnlocked(int taskIndex);
    int GetTaskProgress(int taskIndex);
    bool IsTaskCompleted(int taskIndex);
    DailyChallengeTask GetTaskInfo(int taskIndex);
    /// <summary>
    /// Nullable, unlike GetTaskInfo, so callers have to handle the case of no active bonus task.
    /// </summary>
    DailyChallengeTask? GetCurrentlyActiveBonusTaskInfo();

    /// <summary>The progress from 0 to 1.</summary>
    float GetTaskProgressPercentage(int taskIndex);

    int GetTasksRequiredToUnlockNextBonusTask();
    int GetDailyChallengeDayByTime(DateTime timeNow);
    ZoneIntData GetDailyChallengeFinalReward();
    TimeSpan GetRemainingDailyChallengeDuration(DateTime timeNow);
    TimeSpan GetRemainingWeeklyChallengeDuration(DateTime timeNow);
    TimeSpan GetTimeUntilNextDailyChallenge(DateTime timeNow);
}

/// <summary>
/// Code that only shows challenges can take the base interface and so can't change them by
/// accident.
/// </summary>
public interface IZoneDailyChallengeLogic : IZoneDailyChallengeInfo
{
    /// <summary>
    /// Called by the start action with its execution time.
    /// </summary>
    void StartNewDailyChallenge(DateTime activationTime);
    void ClaimDailyChallengeFinalReward(DateTime now);
    void AddDailyProgress(DailyChallengeTaskType taskType, int amount, Key itemType);
    void AddWeeklyProgress(int amount);
}
