/*
 * Answers the chest event's read-only questions: current chests, prizes, progress, goals and the
 * rewards still due at the end. Nothing here assigns State; the values come from State, from the
 * joined event's Config, and from the pass, quest and item logic. Grand prize queries share one
 * rule, GetGrandPrizesAfter, which picks the first or the endless list by the number of prizes
 * already collected. GetUncollectedEndRewards serves both the preview with conversions and the
 * check that the clean-up makes before paying.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneChestEventLogic
{
    /// <summary>
    /// Getters that read through here refuse when no event is joined, instead of returning the
    /// zeros of an empty state.
    /// </summary>
    private ZoneChestEventState JoinedState
    {
        get
        {
            EnsureJoined();
            return State;
        }
    }

    public ZoneChestEventConfig GetEventConfig(Key zoneType) => Design.ChestEvents.Get(zoneType);

    /// <summary>
    /// An unmatched building gives the default config, so the result is then a default Key and no
    /// exception.
    /// </summary>
    public Key GetEventForBuildingType(Key zoneType) =>
        Design.ChestEvents.FirstOrDefault(config => config.UpgradableEventBuilding == zoneType).ZoneType;

    public EntityId GetCurrentEventQuestContainer(DateTime executionTime) =>
        GetEventConfig(GetCurrentEventContainer(executionTime)).EndlessQuestContainerId;

    public string GetTutorialUrl(DateTime executionTime) =>
        IsEventRunning(executionTime) ? GetEventConfig(GetCurrentEventContainer(executionTime)).TutorialUrl : "";

    public Key GetActiveEventType() => State.ActiveEvent;

    public Key GetActiveEventCurrency() => Config.EventCurrency;

    public Key GetActiveEventProgressCurrency() => Config.EventProgressCurrency;

    public EntityId GetActiveEventContainer() => Config.ContainerId;

    public EntityId GetActiveEventQuestContainer() => Config.EndlessQuestContainerId;

    public int GetActiveEventCurrencyAmount(DateTime executionTime) => Locator.ItemLogic.GetAmount(Config.EventCurrency, executionTime);

    public int GetActiveEventProgressAmount() => State.Progress;

    /// <summary>
    /// With a cost of 100, two collected prizes and 30 progress left, the total is 30 + 2 * 100 =
    /// 230.
    /// </summary>
    public int GetActiveEventTotalProgressAmount() => State.Progress + State.CompletedGrandPrizeRounds * Config.GrandPrizeProgressCost;

    public ChestEventChestType GetLastChestType() => State.LastChestType;

    public DateTime GetLastEventEndTime() => State.LastEventEndTimeStamp;

    public bool HasCompletedQuestLine() => State.HasCompletedQuestLineOnce;

    /// <summary>
    /// Each index points into its own list and is set by PickThreeChests on joining and after each
    /// opened chest. None has no chest and is refused.
    /// </summary>
    public ZoneChestConfig GetActiveChestOfType(ChestEventChestType chestType) => chestType switch
    {
        ChestEventChestType.Gold => Config.GoldChests[State.GoldChestIndex],
        ChestEventChestType.Silver => Config.SilverChests[State.SilverChestIndex],
        ChestEventChestType.Bronze => Config.BronzeChests[State.BronzeChestIndex],
        _ => throw Refusal($"Unhandled ChestType {chestType}"),
    };

    /// <summary>
    /// Days count from 0 and the last prize repeats: with 3 prizes, day 1 gives index 1 and day 5
    /// gives index 2. A missing or empty list gives ZoneIntData.None.
    /// </summary>
    public ZoneIntData GetCurrentDailyPrize(DateTime executionTime) =>
        Config.DailyPrizesRewards is { Count: > 0 } prizes
            ? prizes[Math.Min(GetDayOfActiveEvent(executionTime), prizes.Count - 1)]
            : ZoneIntData.None;

    public DateTime GetTimeOfNextDailyPrize(DateTime executionTime) =>
        GetRunningEvent(executionTime).StartTime.AddDays(GetDayOfActiveEvent(executionTime) + 1);

    public int GetPreviousDailyRewardEventDay() => JoinedState.PreviousDailyRewardEventDay;

    public DailyLoginRewardConfig GetDailyLoginRewardByDay(DateTime executionTime)
    {
        EnsurePlayable(DailyReward, executionTime);
        var day = GetDayOfActiveEvent(executionTime);
        // Login rewards start on day 1, so day 1 reads index 0. Past the end the last one repeats:
        // with 5 rewards, day 7 reads index 4.
        return day > 0
            ? Config.DailyLoginRewards[Math.Min(day, Config.DailyLoginRewards.Count) - 1]
            : throw Refusal("There are no ChestEvent login rewards on EventDay 0");
    }

    public int GetNextGrandPrizeIndex() => JoinedState.NextGrandPrizeIndex;

    public int GetTotalCompletedGrandPrizes() => JoinedState.CompletedGrandPrizeRounds;

    public bool IsGrandPrizeCollectable() => State.Progress >= Config.GrandPrizeProgressCost;

    public List<ZoneIntData> GetActiveEventGrandPrizeConfig() =>
        GetGrandPrizesAfter(GetTotalCompletedGrandPrizes());

    /// <summary>
    /// Returns the next grand prizes of the active list, beginning again at its end. It doesn't continue from the first list to the endless
    /// one.
    /// </summary>
    public List<ZoneIntData> GetNextGrandPrizes(int amount)
    {
        var prizes = GetActiveEventGrandPrizeConfig();
        // With 5 prizes, a next index of 3 and an amount of 4, this returns the prizes at 3, 4, 0
        // and 1.
        return [.. Enumerable.Range(State.NextGrandPrizeIndex, amount).Select(index => prizes[index % prizes.Count])];
    }

    public List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime) =>
        AfterConversion(GetUncollectedEndRewards(executionTime), Config.EndEventItemConversions, executionTime);

    /// <summary>
    /// An event pass must be unlocked as well as fully progressed. An unknown type has progress 0
    /// against a goal of 1, so it is never reached.
    /// </summary>
    public bool IsMainPrizeReached(MainChestEventPrizeType mainPrizeType) =>
        (mainPrizeType != MainChestEventPrizeType.EventPass || Passes.IsPassUnlocked(Config.PassEventId))
        && GetMainPrizeProgress(mainPrizeType) >= GetMainPrizeGoalAmount(mainPrizeType);

    public int GetMainPrizeProgress(MainChestEventPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainChestEventPrizeType.MainGrandPrize => CollectedGrandPrizes().Count(),
        MainChestEventPrizeType.AllGrandPrizeCostumes => CollectedGrandPrizes().Count(IsCostume),
        MainChestEventPrizeType.EventPass when IsPassActive(Config.PassEventId) => Passes.GetEventProgress(Config.PassEventId),
        MainChestEventPrizeType.ChestDropsFragmentBuilding => GetFragmentProgress(GetFragmentRewardChestKey()),
        MainChestEventPrizeType.EventMerchantCurrency => GetEventMerchantCurrencyProgress(out _, out _),
        _ => 0,
    };

    public int GetMainPrizeGoalAmount(MainChestEventPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainChestEventPrizeType.MainGrandPrize => GetActiveEventGrandPrizeConfig().Count,
        MainChestEventPrizeType.AllGrandPrizeCostumes => GetActiveEventGrandPrizeConfig().Count(IsCostume),
        MainChestEventPrizeType.EventPass => Config.PassEventId.IsValid ? Passes.GetMaxEventProgressRequirement(Config.PassEventId) : 0,
        MainChestEventPrizeType.ChestDropsFragmentBuilding => GetRequiredFragments(GetFragmentBuilding()),
        MainChestEventPrizeType.EventMerchantCurrency => GetEventMerchantGoalAmount(out _, out _),
        _ => 1,
    };

    /// <summary>
    /// Shows the first list even after the player has moved on to the endless one. Its last entry
    /// counts as the main prize, so the list must not be empty.
    /// </summary>
    public IReadOnlyList<Key> GetMainPrizeOverviewReward(MainChestEventPrizeType mainPrizeType) => mainPrizeType switch
    {
        MainChestEventPrizeType.MainGrandPrize => [Config.FirstGrandPrizes[^1].ZoneType],
        MainChestEventPrizeType.AllGrandPrizeCostumes => Config.FirstGrandPrizes.Where(IsCostume).Select(prize => prize.ZoneType),
        MainChestEventPrizeType.EventPass => GetMainPassReward(Config.PassEventId),
        MainChestEventPrizeType.ChestDropsFragmentBuilding => [GetFragmentBuilding()],
        MainChestEventPrizeType.EventMerchantCurrency => [Key.EventMerchantCurrency],
        _ => throw new ArgumentOutOfRangeException(nameof(mainPrizeType)),
    };

    public int GetEventMerchantGoalAmount(out int eventPassAmount, out int grandPrizeAmount)
    {
        // Both tracks of every step count toward the goal, claimed or not. Without an active pass
        // there are no steps, and the sum is 0.
        eventPassAmount = PassSteps().Sum(step => MerchantCurrencyIn(step.NormalReward) + MerchantCurrencyIn(step.PassReward));
        grandPrizeAmount = Config.PassEventId.IsValid ? GetActiveEventGrandPrizeConfig().Sum(MerchantCurrencyIn) : 0;
        return eventPassAmount + grandPrizeAmount;
    }

    public int GetEventMerchantCurrencyProgress(out int eventPassProgress, out int grandPrizeProgress)
    {
        eventPassProgress = PassSteps().Sum(step =>
            (step.IsFreeClaimed ? MerchantCurrencyIn(step.NormalReward) : 0) + (
                step.IsPremiumClaimed ? MerchantCurrencyIn(step.PassReward) : 0));
        // Counts by the position in the active list, so this part starts again at 0 when the index
        // wraps.
        grandPrizeProgress = GetActiveEventGrandPrizeConfig()
            .Take(Config.PassEventId.IsValid ? State.NextGrandPrizeIndex : 0)
            .Sum(MerchantCurrencyIn);
        return eventPassProgress + grandPrizeProgress;
    }

    private static bool IsCostume(ZoneIntData prize) =>
        ZoneKeyLookUp.HasArchetypeType(prize.ZoneType, ZoneArchetype.CharacterCustomization);

    private static int MerchantCurrencyIn(ZoneIntData reward) => reward.ZoneType == Key.EventMerchantCurrency ? reward.Value : 0;

    /// <summary>
    /// With 5 first and 3 endless prizes, two collected prizes count as 2 of 5. After the fifth the
    /// endless list is the active one, and its length caps the count at 3 of 3.
    /// </summary>
    private IEnumerable<ZoneIntData> CollectedGrandPrizes() => GetActiveEventGrandPrizeConfig().Take(State.CompletedGrandPrizeRounds);

    private IEnumerable<ZoneEventPassRewardInfo> PassSteps()
    {
        var pass = Config.PassEventId;
        return Enumerable.Range(0, IsPassActive(pass) ? Passes.GetRewardCount(pass) : 0).Select(index => Passes.GetRewardInfo(pass, index));
    }

    /// <summary>
    /// Searches bronze, then silver, then gold chests and takes the first fragment type found, so
    /// one type stands for the whole event. Without any, the result is a default Key.
    /// </summary>
    private Key GetFragmentRewardChestKey() =>
        Config.BronzeChests.Concat(Config.SilverChests).Concat(Config.GoldChests)
            .SelectMany(chest => chest.Rewards, (_, reward) => reward.Value.ZoneType)
            .FirstOrDefault(type => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.FragmentType));

    private Key GetFragmentBuilding() => Design.Fragments.Get(GetFragmentRewardChestKey()).Building;

    private List<ZoneIntData> GetUncollectedEndRewards(DateTime time)
    {
        EnsureEndRewardsDue(time);
        return Merge(
            ContainersOf(Config).SelectMany(Locator.Quests.GetUncollectedRewardsFromFinishedQuests),
            GetUnclaimedPassRewards(Config.PassEventId),
            GetUncollectedRankingRewards(),
            GetUncollectedGrandPrizes());
    }

    /// <summary>
    /// Returns the grand prizes that the progress is enough for, in the order in which the player would have collected them.
    /// </summary>
    private List<ZoneIntData> GetUncollectedGrandPrizes()
    {
        var won = new List<ZoneIntData>();
        var cost = Config.GrandPrizeProgressCost;
        var index = State.NextGrandPrizeIndex;
        // The list is chosen anew for each prize, as CollectGrandPrize would do, so the result can
        // run from the first list into the endless one. Progress 250 at cost 100 gives 2 prizes. A
        // cost of 0 would divide by zero and an empty list would break the modulo, so both end the
        // loop.
        while (cost > 0 && State.Progress / cost > won.Count
            && GetGrandPrizesAfter(State.CompletedGrandPrizeRounds + won.Count) is { Count: > 0 } prizes)
        {
            won.Add(prizes[index % prizes.Count]);
            index = (index + 1) % prizes.Count;
        }

        return won;
    }

    /// <summary>
    /// With 5 first prizes, 0 to 4 collected gives the first list, and 5 or more the endless one.
    /// </summary>
    private List<ZoneIntData> GetGrandPrizesAfter(int completed) =>
        completed < Config.FirstGrandPrizes.Count ? Config.FirstGrandPrizes : Config.InfiniteGrandPrizes;
}
