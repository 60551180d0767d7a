namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The common part of the tile event and the maze event. Both are played stage by stage for stars, have a shop and a star meter, and keep
/// their quests in a container with the event's id. Their records are two types with similar fields, so each subclass provides views of
/// them.
/// </summary>
public abstract partial class ZoneMapEventLogic<TEventConfig>(IZoneLocator locator)
    : ZoneRankedEventLogic<TEventConfig>(locator), IZoneMainPrizeInfo
    where TEventConfig : struct
{
    protected const int AllStars = 3;

    private protected MapEventRules Rules => RulesOf(GetActiveEventConfig());

    public Key GetActiveEventCurrency() => Rules.Currency;

    public int GetActiveEventCurrencyAmount(DateTime executionTime) => Locator.ItemLogic.GetAmount(Rules.Currency, executionTime);

    public string GetTutorialUrl(DateTime executionTime) => RulesOf(GetRunningEventConfig(executionTime)).TutorialUrl;

    public TEventConfig GetRunningEventConfig(DateTime executionTime) =>
        IsEventRunning(executionTime)
            ? GetEventConfig(GetCurrentEventContainer(executionTime))
            : throw Refusal($"You are not participating on a {EventType}");

    public int GetFinishedStageAmount() => Standing.Score;

    /// <summary>Whether the goals of the entry quest are met. The player doesn't have to complete the quest itself.</summary>
    public bool IsEntryQuestCompleted() =>
        HasActiveEvent()
        && Rules.EntryQuest is var quest
        && (!quest.IsValid || Locator.Quests.IsQuestCompleted(quest) || Locator.Quests.AreAllConditionsMet(quest));

    public bool IsMainPrizeReached(MainPrizeType mainPrizeType) =>
        (Passes.IsPassUnlocked(Rules.PassId) || mainPrizeType != MainPrizeType.EventPass)
        && GetMainPrizeProgress(mainPrizeType) >= GetMainPrizeGoalAmount(mainPrizeType);

    public virtual int GetMainPrizeProgress(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Quest => GetGrandPrizeInfo().CompletedGoals,
        MainPrizeType.EventPass when IsPassActive(Rules.PassId) => Passes.GetEventProgress(Rules.PassId),
        _ => 0,
    };

    public virtual int GetMainPrizeGoalAmount(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Quest => GetGrandPrizeInfo().TotalGoals,
        MainPrizeType.Shop => Design.Fragments.TryGet(Rules.ShopGoal, out var goal) ? GetRequiredFragments(goal.Building) : 0,
        MainPrizeType.EventPass => Rules.PassId.IsValid ? Passes.GetMaxEventProgressRequirement(Rules.PassId) : 0,
        _ => 1,
    };

    public virtual IReadOnlyList<Key> GetMainPrizeReward(MainPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainPrizeType.Quest => TypesOf(GetGrandPrizeInfo().GrandPrizeRewards),
        MainPrizeType.Shop when Design.Fragments.TryGet(Rules.ShopGoal, out var goal) => [goal.Building],
        MainPrizeType.EventPass => GetMainPassReward(Rules.PassId),
        _ => [],
    };

    protected static List<Key> TypesOf(List<ZoneIntData>? rewards) => rewards.Select(reward => reward.ZoneType);

    protected abstract MazeEventGoalPrizeInfo GetGrandPrizeInfo();

    protected override void EnsureSetupPossible(TEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent)
    {
        var rules = RulesOf(eventConfig);
        Locator.ItemLogic.EnsureGrantable([new(rules.Currency, rules.InitialCurrency)]);
        _ = DrawShopOffers(rules, current: [], cycle: 0);
        EnsurePassJoinable(rules.PassId);
    }

    /// <summary>Completes joining the event after the subclass has set its own fields.</summary>
    protected void StartPlaying<TJoined>(ZoneEventPassHost host)
        where TJoined : struct, IMessage
    {
        var eventId = GetActiveEventId();
        Standing = Standing.Restarted(GetDayOfRunningEvent(Now));
        Stars = new(0, []);
        Shop = Shop with { OfferIndexes = [], PurchasedDays = [], Cycle = 0, LastSeenCycle = -1 };
        ExchangeActiveEventShopOffers(isSkippedTimer: true, hasCost: false);
        RestartQuests(eventId);
        Locator.EventMilestonesLogic.ResetCollectedFinalReward(eventId);
        JoinPass(Rules.PassId, host);
        Publish(new TJoined());
        TellQuests(Key.QuestActionSwitchStage, CurrentStage);
    }

    /// <returns>Whether the stage can be finished. A server's answer that comes after the end of the event isn't an error.</returns>
    protected bool MayFinishStage(Func<bool> isReady)
    {
        EnsureJoinedAndEnabled($"Cannot finish {EventType}");
        return !IsActiveEventOver(Now) && (isReady() ? true : throw Refusal("Cannot finish event stage that is not completed"));
    }

    protected void CountFinishedStage() => Standing = WithOneMorePoint(GetDayOfRunningEvent(Now)) with { ShowNotification = true };

    protected List<ZoneIntData> GetUncollectedPlayRewards() =>
        [.. GetUnclaimedPassRewards(Rules.PassId), .. GetUncollectedStarMeterRewards(), .. GetUncollectedMissionRewards()];

    /// <summary>The rewards of missions that are finished but wait for their claim.</summary>
    protected virtual IReadOnlyList<ZoneIntData> GetUncollectedMissionRewards() => [];

    /// <summary>Grants all rewards that weren't claimed, and closes the stage that was being played.</summary>
    protected void PayOut(EntityId stageId)
    {
        var eventId = GetActiveEventId();
        var rules = Rules;
        var rankingRewards = GetUncollectedRankingRewards();
        EnsureEndGrantable([.. rankingRewards, .. GetUncollectedPlayRewards(), .. GetUncollectedQuestRewards(eventId)], rules.Conversions);

        GrantLoot(EntityId.Invalid, [.. rankingRewards, .. GetUncollectedStarMeterRewards(), .. GetUncollectedMissionRewards()]);
        CleanUpQuests(eventId);
        FinishPass(rules.PassId);
        ConvertItems(rules.Conversions);
        if (Locator.StageLogic.WasStageVisited(stageId))
            CloseForReuse(stageId);
    }

    private protected abstract MapEventRules RulesOf(TEventConfig config);
}

/// <summary>The settings that both map events have.</summary>
internal readonly record struct MapEventRules(
    Key Currency,
    int InitialCurrency,
    EntityId PassId,
    EntityId EntryQuest,
    string TutorialUrl,
    List<ZoneEventEndItemConversionConfig>? Conversions,
    List<ZoneMazeEventShopOfferConfig> ShopOffers,
    List<ZoneMazeEventShopOfferConfig> DailyOffers,
    int ShopOffersAmount,
    int ShopCycleSeconds,
    Key ShopGoal);
