/*
 * Answers questions about multi-stage events from the saved state, the design configs and the
 * logics behind the locator. An event counts as joined while State.ActiveEvent is valid, whatever
 * the feature flag says. Queries that go through GetActiveEventConfig throw if the flag is off or
 * no event is joined, while those that read State directly do not check the flag. Stage queries
 * narrow the configured stages to the unlocked and then to the visited ones. The end reward
 * queries gather what is still uncollected once the event is over.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMultiStageEventLogic
{
    /// <summary>
    /// Built anew on each access from the active event's config. It checks neither the flag nor
    /// whether an event is joined, so callers need a joined event.
    /// </summary>
    private RankingTable Rankings
    {
        get
        {
            var config = Design.MultiStageEvents.Get(State.ActiveEvent);
            return new RankingTable("events bracket")
                .With(EventRankingType.Normal, config.RankingBracketSize, config.RankingRewardRanges)
                .With(EventRankingType.Global, config.GlobalRankingBracketSize, config.GlobalRankingRewardRanges);
        }
    }

    public bool IsEventFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.SeasonalEventsFeature);

    public bool IsEventFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.MULTI_STAGE_EVENT);

    public bool HasActiveEvent() => State.ActiveEvent.IsValid;

    public EntityId GetActiveEventId() => State.ActiveEvent;

    public EntityId GetActiveEventStage()
    {
        EnsureJoined();
        return State.ActiveStage;
    }

    public ZoneMultiStageEventInfo GetEventInfo(EntityId eventId) => BuildEventInfo(Design.MultiStageEvents.Get(eventId));

    /// <summary>
    /// The info is filled even if the id is unknown, so callers must go by the returned bool.
    /// </summary>
    public bool TryGetEventInfo(EntityId eventId, out ZoneMultiStageEventInfo eventInfo)
    {
        var exists = Design.MultiStageEvents.TryGet(eventId, out var config);
        eventInfo = BuildEventInfo(config);
        return exists;
    }

    /// <summary>
    /// Null if no event is joined. With a joined event but a disabled flag, it throws instead.
    /// </summary>
    public ZoneMultiStageEventInfo? GetActiveEventInfo() => HasActiveEvent() ? BuildEventInfo(GetActiveEventConfig()) : null;

    /// <summary>
    /// Asks the schedule and not the state, so it also finds an event that the player hasn't
    /// joined.
    /// </summary>
    public ZoneMultiStageEventInfo? GetRunningEventInfo(DateTime executionTime) =>
        Schedule.TryGetRunningEvent(EventType, executionTime, out var running) ? GetEventInfo(running.EventId) : null;

    public bool IsInMultiStageEventStage() => Locator.StageLogic.GetStageType(CurrentStage) == ZoneStageType.MultiStageEventStage;

    public int GetUnlockedStagesCount() => UnlockedStages().Count;

    public int GetVisitedStagesCount() => VisitedStages().Count;

    /// <summary>
    /// Visited stages are counted among the unlocked ones, so the two counts are comparable: 2
    /// visited of 3 unlocked gives true, 3 of 3 gives false.
    /// </summary>
    public bool HasUnvisitedStages() => GetVisitedStagesCount() < GetUnlockedStagesCount();

    public List<EntityId> GetCompletedStages(DateTime executionTime) =>
        VisitedStages().Where(stage => Locator.StageLogic.IsStageClosed(stage, executionTime));

    /// <summary>
    /// The amount of the event's collectable item at the given time, whereas the falling stars
    /// below are a running total kept in the state.
    /// </summary>
    public int GetCollectedStars(DateTime executionTime) =>
        Locator.ItemLogic.GetAmount(GetActiveEventConfig().CollectableZoneType, executionTime);

    public int GetCollectedFallingStars() => State.TotalCollectedFallingStarsCount;

    public int GetGatesOpenedCount() => State.OpenedGatesCount;

    public int GetRankingPoints() => State.RankingPoints;

    public int GetCompletedGoalsCount() => CountCompletedGoals(State.ActiveEvent);

    public bool HasEndlessSaleConfig(EntityId eventId) => Design.ZoneEndlessSaleConfigs.Contains(eventId);

    /// <summary>
    /// Whether the sale can be shown. Until the first step is done, the player needs at least one of the items that pay for it.
    /// </summary>
    public bool IsEndlessSaleAvailable(DateTime executionTime) =>
        Design.ZoneEndlessSaleConfigs.TryGet(State.ActiveEvent, out var sale)
        && (Locator.EndlessSaleLogic.GetCurrentRewardIndex(State.ActiveEvent) > 0
            || (Locator.EndlessSaleLogic.TryGetFirstEndlessSaleCostZoneType(sale, out var cost)
                && Locator.ItemLogic.GetAmount(cost, executionTime) > 0));

    public bool IsRankingNotificationVisible() => State.ShowRankingNotification;

    /// <summary>
    /// One flag covers both rankings, because the first points enter the player in both. Other
    /// ranking types throw.
    /// </summary>
    public bool IsParticipatingOnRanking(EventRankingType rankingType) =>
        rankingType is EventRankingType.Normal or EventRankingType.Global
            ? State.HasParticipatedInRanking
            : throw Refusal($"Unsupported ranking type {rankingType}");

    /// <summary>
    /// Checking the normal rank is enough, because both end ranks are stored together. A player
    /// outside the bracket has a determined rank and isn't missing one.
    /// </summary>
    public bool IsMissingEventEndRanking() => State is { HasParticipatedInRanking: true, EventEndRank: RankingTable.NotDetermined };

    public int GetRankingBracketSize(EventRankingType rankingType) => Rankings.GetBracketSize(rankingType);

    public List<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType) => Rankings.GetRewards(rank, rankingType);

    public ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType) =>
        Rankings.GetSection(sectionIndex, rankingType);

    public int GetEventEndRanking(EventRankingType rankingType) => rankingType switch
    {
        EventRankingType.Normal => State.EventEndRank,
        EventRankingType.Global => State.EventEndGlobalRank,
        _ => throw new ArgumentOutOfRangeException(nameof(rankingType)),
    };

    public bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType) =>
        GetEventEndRanking(rankingType) == RankingTable.OutsideBracket;

    /// <summary>
    /// Throws until the event is over, because the uncollected rewards can't be listed earlier.
    /// </summary>
    public List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime) =>
        AfterConversion(GetUncollectedEndRewards(executionTime), GetActiveEventConfig().EndEventItemConversions, executionTime);

    private static ZoneMultiStageEventInfo BuildEventInfo(ZoneMultiStageEventConfig config) => new()
    {
        EventId = config.EventId,
        EventStages = config.Stages,
        EventTaskBoardMainRewards = config.EventTaskBoardMainRewards,
        FinalQuestRewards = config.EventQuestMainRewards,
        EventTaskBoardId = config.EventTaskBoardMilestoneRewardsId,
        ShopOfferId = config.ShopOfferId,
        BuildingStagesScreenCloseShopOpenTriggers = config.BuildingStagesScreenCloseShopOpenTriggers,
        ShopOfferResource = config.ShopOfferResource,
    };

    private List<EntityId> UnlockedStages() => GetActiveEventConfig().Stages.Where(stage => Locator.StageLogic.IsStageUnlocked(stage));

    private List<EntityId> VisitedStages() => UnlockedStages().Where(Locator.StageLogic.WasStageVisited);

    /// <summary>
    /// Empty for a player without ranking points. It depends on the ranks in State, so it must be
    /// read before finishing resets them.
    /// </summary>
    private List<ZoneIntData> GetUncollectedRankingRewards() =>
        State.HasParticipatedInRanking
            ? [.. GetRankingRewards(State.EventEndRank, EventRankingType.Normal),
                .. GetRankingRewards(State.EventEndGlobalRank, EventRankingType.Global)]
            : [];

    /// <summary>
    /// Only lists the rewards and grants nothing. FinishActiveEvent uses the same list for its
    /// check before it pays out.
    /// </summary>
    private List<ZoneIntData> GetUncollectedEndRewards(DateTime time)
    {
        EnsureJoined();
        if (!Schedule.IsActiveEventOver(EventType, time))
            throw Refusal(NoEndRewardsYet);

        var config = GetActiveEventConfig();
        var taskBoard = config.EventTaskBoardMilestoneRewardsId;
        var progress = Design.MilestoneRewards.Get(taskBoard).ProgressType;
        // Splits off the quest rewards that are task board progress. With uncollected rewards of
        // 10 and 5 progress and 3 of another item, the 3 land under false, and 15 is passed to the
        // milestone logic below. A missing key yields an empty sequence, so the sum is then 0.
        var questRewards = GetUncollectedQuestRewards(State.ActiveEvent).ToLookup(reward => reward.ZoneType == progress);
        return Merge(
            questRewards[false],
            config.Stages.SelectMany(Locator.Quests.GetUncollectedRewardsFromFinishedQuests),
            GetUncollectedRankingRewards(),
            Locator.MilestoneRewardsLogic.GetUncollectedRewards(taskBoard, questRewards[true].Sum(reward => reward.Value)));
    }
}
