namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A set of tasks for each day. A task is rewarded as soon as it is done, and gives points for the weekly track. All regular tasks together
/// earn the day's final reward. The first claim of the first day decides at which time days begin.
/// </summary>
public sealed partial class ZoneDailyChallengeLogic(IZoneLocator locator, IZoneDailyChallengeDataResolver resolver)
    : ZoneLogic(locator), IZoneDailyChallengeLogic
{
    private const int HourOfNewDay = 12;

    private ZoneDailyChallengeState State
    {
        get => resolver.ZoneDailyChallengeState;
        set => resolver.ZoneDailyChallengeState = value;
    }

    private bool HasStarted => State.DailyChallengeCycleStartTime != default;

    /// <summary>Returns the last noon before the claim.</summary>
    public static DateTime CalculateDailyChallengeCycleStartTime(DateTime firstDailyChallengeClaimTime)
    {
        var noon = firstDailyChallengeClaimTime.Date.AddHours(HourOfNewDay);
        return noon < firstDailyChallengeClaimTime ? noon : noon.AddDays(-1);
    }

    /// <summary>
    /// Whether a new day can start. From the second day on this doesn't check the time, because the client starts a day when the last one
    /// is over.
    /// </summary>
    public bool CanStartNewDailyChallenge(DateTime timeNow)
    {
        if (!IsFeatureUnlocked())
            return false;

        if (!HasStarted)
            return true;

        return GetCurrentDailyChallengeIndex() != 0
            ? NextDailyChallengeExists()
            : IsCurrentDailyChallengeClaimed() && GetTimeUntilNextDailyChallenge(timeNow) <= TimeSpan.Zero;
    }

    public void StartNewDailyChallenge(DateTime activationTime)
    {
        if (!CanStartNewDailyChallenge(activationTime))
            return;

        ClaimDailyChallengeFinalReward(activationTime);
        var day = HasStarted ? Math.Max(GetDailyChallengeDayByTime(activationTime), 0) : 0;
        State = new()
        {
            currentDailyChallengeIndex = day,
            currentTaskProgress = new int[GetDailyChallenge(day).Tasks.Count],
            DailyChallengeCycleStartTime = HasStarted ? State.DailyChallengeCycleStartTime : activationTime,
            weeklyChallengeProgress = State.weeklyChallengeProgress,
        };
        Publish(new MergeTwoNewDailyChallengeWasStarted());
    }

    public void ClaimDailyChallengeFinalReward(DateTime now)
    {
        if (!IsCurrentDailyChallengeClaimable())
            return;

        // Weekly points among the rewards themselves are lost, because the server does the same.
        var weeklyProgress = State.weeklyChallengeProgress;
        HandOutChallengeReward(GetDailyChallengeFinalReward());

        var state = State with { isCurrentDailyChallengeFinalRewardClaimed = true, weeklyChallengeProgress = weeklyProgress };
        if (state.currentDailyChallengeIndex == 0)
            state.DailyChallengeCycleStartTime = CalculateDailyChallengeCycleStartTime(now);

        State = state;
        Publish(new MergeTwoDailyChallengeFinalRewardClaimed());
    }

    public void AddDailyProgress(DailyChallengeTaskType taskType, int amount, Key itemType)
    {
        if (State.currentTaskProgress is not { } progress)
            return;

        var tasks = Tasks;
        var moved = Enumerable.Range(0, tasks.Count)
            .Where(i => tasks[i].TaskType == taskType && tasks[i].TaskItemType == itemType && !IsTaskCompleted(i))
            .ToList();
        if (moved.Count == 0)
            return;

        // Newer design data may have more tasks for the current day than the save has counters.
        Array.Resize(ref progress, Math.Max(progress.Length, tasks.Count));
        foreach (var i in moved)
            progress[i] = (int)Math.Min((long)progress[i] + amount, tasks[i].RequiredAmount);

        State = State with { currentTaskProgress = progress };

        var completed = moved.FindAll(IsTaskCompleted);
        List<ZoneIntData> rewards = [.. completed.SelectMany(AutoClaimTask)];
        Publish(new MergeTwoDailyChallengeProgressMade());
        if (completed.Count > 0)
            Publish(new MergeTwoDailyChallengeTaskCompleted(rewards));
    }

    public void AddWeeklyProgress(int amount)
    {
        var points = Math.Min(State.weeklyChallengeProgress + amount, GetTotalWeeklyProgressRequirement());
        State = State with { weeklyChallengeProgress = points };

        // The earlier progress is computed from the limited sum, as on the server. At the limit, the last milestones are therefore paid
        // again.
        var rewards = Milestones
            .Where(milestone => points - amount < milestone.RequiredProgressPoints && milestone.RequiredProgressPoints <= points)
            .Select(milestone => milestone.Reward)
            .ToList();
        rewards.ForEach(HandOutChallengeReward);
        if (rewards.Count > 0)
            Publish(new MergeTwoWeeklyMilestoneReached(rewards));
    }

    private List<ZoneIntData> AutoClaimTask(int taskIndex)
    {
        var task = GetTaskInfo(taskIndex);
        List<ZoneIntData> rewards = [];
        if (task.Reward is { ZoneType: not Key.None, Value: >= 1 })
        {
            HandOutChallengeReward(task.Reward);
            rewards.Add(task.Reward);
        }

        if (task.ProgressPointReward >= 1)
        {
            AddWeeklyProgress(task.ProgressPointReward);
            rewards.Add(new(Key.WeeklyProgressPoints, task.ProgressPointReward));
        }

        return rewards;
    }

    private void HandOutChallengeReward(ZoneIntData reward)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.WeightedRewardsContainer))
        {
            Locator.ItemLogic.Add(reward, EntityId.Invalid);
            return;
        }

        for (var i = 0; i < reward.Value; i++)
            OpenContainer(reward.ZoneType);
    }

    private void OpenContainer(Key container)
    {
        var random = new ZoneRandomNumberGenerator();
        random.SetInternalState(Locator.RandomLogic.GetInternalState());
        ZoneIntData[] loot =
            [.. Locator.RandomLootLogic.CollectLootWithSeed(container, random).Select(item => new ZoneIntData(item.Key, item.Value))];
        Locator.ItemLogic.EnsureGrantable(loot);

        Locator.RandomLogic.SetInternalState(random.GetInternalState());
        foreach (var item in loot)
            Locator.ItemLogic.Add(item, EntityId.Invalid);

        Publish(new ZoneLootCollectedEvent(EntityId.Invalid, loot, preferRewardScreen: true, container));
    }
}
