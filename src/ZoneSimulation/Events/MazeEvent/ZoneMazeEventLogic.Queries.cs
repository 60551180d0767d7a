/*
 * Answers questions about the maze event from the player's State, the event's Config and the logic
 * of stages, challenges and buildings. The queries on star rating tasks build on RatingTasks, the
 * challenges of the active stage, so their answers switch with ActiveMazeStage. The main prize
 * queries choose by prize type and leave the remaining types to the base class. Some queries
 * insist on a joined event before they read State, others fall back to neutral values.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMazeEventLogic
{
    private List<StageChallengeInfo> RatingTasks => Locator.StageChallengeLogic.GetChallengesInfoForStage(State.ActiveMazeStage);

    public DateTime GetLastEventEndTime() => State.LastEventEndTimeStamp;

    /// <summary>
    /// HasActiveEvent is needed as well because ActiveMazeStage returns to its default after an
    /// event, and a default id would otherwise match.
    /// </summary>
    public bool IsCurrentActiveMazeStage(EntityReference stageId) => State.ActiveMazeStage == stageId && HasActiveEvent();

    public EntityId GetActiveEventMazeStage()
    {
        EnsureJoined();
        return State.ActiveMazeStage;
    }

    public EntityId GetActiveEventNextMazeStage()
    {
        EnsureJoined();
        // The finished count serves as the index of the current stage: with 0 finished, index 0 is
        // being played and index 1 comes next.
        return GetNextEventStage(State.FinishedStageAmount, Config);
    }

    public EntityId GetNextEventMazeStage(DateTime executionTime) => GetEventConfig(GetNextEvent(executionTime).EventId).StageList[0];

    public EntityId GetRunningEventMazeStage(DateTime executionTime) => GetRunningEventConfig(executionTime).StageList[0];

    public EntityId GetActiveMazeStageEntryQuest() => Config.MazeStageEntryQuest;

    /// <summary>
    /// The visit is checked first, then the exit: a stage without one (Key.None) is ready once
    /// visited, otherwise its exit must be possible.
    /// </summary>
    public bool IsActiveMazeEventStageReadyToBeFinished() =>
        Locator.StageLogic.WasStageVisited(State.ActiveMazeStage)
        && Locator.StageExitLogic.GetStageExitForStage(State.ActiveMazeStage) is var exit
        && (exit == Key.None || Locator.StageExitLogic.IsStageExitPossible(exit));

    public IReadOnlyList<int> GetTasksRequiredForStarRating() => Config.TasksRequiredForStarRating ?? [];

    public int GetFinishedStarRatingTasksOnCurrentStage() => RatingTasks.Count(task => task.IsClaimable);

    public int GetStarRatingOnCurrentStage()
    {
        // The last threshold met decides: with thresholds 1, 3, 5 and 4 finished tasks,
        // FindLastIndex gives 1 and the rating is 2. When none is met it gives -1, and a missing
        // list counts the same, so both yield 0.
        var finished = GetFinishedStarRatingTasksOnCurrentStage();
        return (Config.TasksRequiredForStarRating?.FindLastIndex(required => required <= finished) ?? -1) + 1;
    }

    public int GetStarRatingTaskProgress(int taskIndex) => TaskAt(taskIndex)?.CollectedItemCount ?? 0;

    /// <summary>
    /// Falls back to 1 where the progress falls back to 0, so an index outside the task list reads
    /// as 0 of 1.
    /// </summary>
    public int GetStarRatingTaskGoalAmount(int taskIndex) => TaskAt(taskIndex)?.TotalItemCount ?? 1;

    public ZoneStageChallengeItemsConfig GetStarRatingTaskItems(int taskIndex) =>
        TaskAt(taskIndex) is { } task ? Design.StageChallengeItems.Get(task.ChallengeKey) : new() { Items = [] };

    /// <summary>
    /// Returns -1 if no task wants the item; TaskAt turns that into null, which gives Key.None in
    /// the icon query.
    /// </summary>
    public int GetCollectedItemStarRatingTaskIndex(Key collectedItem) =>
        RatingTasks.FindIndex(task => Design.StageChallengeItems.Get(task.ChallengeKey).Items.Contains(collectedItem));

    public Key GetCollectedItemStarRatingCategoryIcon(Key collectedItem) =>
        TaskAt(GetCollectedItemStarRatingTaskIndex(collectedItem))?.ChallengeKey ?? Key.None;

    public IReadOnlyList<ZoneMazeEventUnclaimedMilestone> GetUnclaimedStarMeterMilestones() => State.ZoneUnclaimedStarMeterMilestones ?? [];

    public ZoneMazeEventMilestonesInfo GetActiveStarMeterMilestones() =>
        new(Config.StarMeterMilestoneConfig.NormalRewards, Config.StarMeterMilestoneConfig.InfiniteRewards);

    /// <summary>
    /// Keeps the order of NormalRewards, not that of the special ids. Callers rely on it: the last
    /// one supplies the star rating's main prize, and the next goal is searched from the front.
    /// </summary>
    public List<ZoneMazeEventStarMeterMilestoneEntryConfig> GetSpecialStarMeterMilestones() =>
        Config.StarMeterMilestoneConfig is { SpecialMilestoneRewards: { } special, NormalRewards: { } milestones }
            ? milestones.Where(milestone => special.Contains(milestone.EntityId))
            : [];

    public int GetCompletedGoalsCount() => CountCompletedGoals(GetActiveEvent().EventId);

    public bool IsActiveEventDailySpecialShopOfferPurchased(DateTime executionTime) => IsActiveEventDailyShopOfferPurchased(executionTime);

    public bool IsActiveEventCurrentShopOfferPurchased(int offerIndex) => GetActiveEventPurchasedShopOffers().Contains(offerIndex);

    /// <summary>Counts the player's buildings, in either form, that are made of the shop's fragments.</summary>
    public bool TryGetShopGoalFragmentBuildingProgress(ZoneMazeEventConfig config, out int initialProgress)
    {
        var exists = Design.Fragments.TryGet(config.ShopGoal, out var goal);
        var buildings = Locator.BuildingLogic;
        // Both forms are added, so converting a building from one to the other leaves the sum
        // unchanged: 2 and 1 give 3, and so do 1 and 2.
        initialProgress = exists
            ? buildings.GetCurrentCount(goal.Building) + buildings.GetCurrentCount(
                Locator.ConvertZoneTypeLogic.GetConvertType(goal.Building))
            : 0;
        return exists;
    }

    public List<ZoneIntData> GetUncollectedEndRewards(DateTime executionTime, bool excludeRankingRewards)
    {
        EnsureEndRewardsDue(executionTime);
        return Merge(
            GetUncollectedQuestRewards(State.ActiveEvent), GetUncollectedPlayRewards(), excludeRankingRewards
                ? []
                : GetUncollectedRankingRewards());
    }

    public IReadOnlyList<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime, bool excludeRankingRewards) =>
        AfterConversion(GetUncollectedEndRewards(executionTime, excludeRankingRewards), Config.EndEventItemConversions, executionTime);

    /// <summary>
    /// Once the shop goal is built, the shop's progress equals the goal amount, whatever number of
    /// fragments is left.
    /// </summary>
    public override int GetMainPrizeProgress(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Achievement => Locator.EventsAchievement.GetCurrentAchievementTierProgress(GetActiveEventId()),
        MainPrizeType.Shop when HasBuiltShopGoal() => GetMainPrizeGoalAmount(mainPrizeType),
        MainPrizeType.Shop => Locator.FragmentLogic.GetAmount(Config.ShopGoal),
        MainPrizeType.StarRating => State.StarMeterTotalProgress,
        _ => base.GetMainPrizeProgress(mainPrizeType),
    };

    public override int GetMainPrizeGoalAmount(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Achievement => Locator.EventsAchievement.GetMaxAchievementTierProgress(GetActiveEventId()),
        MainPrizeType.StarRating => GetNextSpecialStarCount(),
        _ => base.GetMainPrizeGoalAmount(mainPrizeType),
    };

    public override IReadOnlyList<Key> GetMainPrizeReward(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Achievement => TypesOf(Locator.EventsAchievement.GetPrizeInfo(GetActiveEventId()).GrandPrizes),
        MainPrizeType.StarRating => TypesOf(GetSpecialStarMeterMilestones().GetLast().Rewards),
        _ => base.GetMainPrizeReward(mainPrizeType),
    };

    protected override MazeEventGoalPrizeInfo GetGrandPrizeInfo() => Locator.MazeEventsGoal.GetPrizeInfo();

    private StageChallengeInfo? TaskAt(int index) => RatingTasks is var tasks && index >= 0 && index < tasks.Count ? tasks[index] : null;

    /// <summary>Whether the player has built it during the event.</summary>
    private bool HasBuiltShopGoal() =>
        TryGetShopGoalFragmentBuildingProgress(Config, out var buildings) && buildings > State.InitialShopGoalFragmentBuildingProgress;

    private int GetNextSpecialStarCount()
    {
        // Searched in list order for the first requirement above the total: with 10, 25, 50 and a
        // total of 25 the result is 50, since an equal value counts as reached. Beyond 50 it stays
        // at 50.
        var requirements = GetSpecialStarMeterMilestones().Select(milestone => milestone.ProgressRequirement);
        if (requirements.Count > 0)
            return requirements.FirstOrDefault(stars => stars > State.StarMeterTotalProgress, requirements[^1]);

        PallmereCoreLogger.Error("No Special Milestones detected. Unable produce valid value");
        return 1;
    }
}
