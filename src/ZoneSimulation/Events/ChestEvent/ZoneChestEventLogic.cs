/*
 * Runs the actions of the chest event and its life cycle from joining to clean-up. CollectChest
 * takes the price, advances the pass and the ranking score, grants progress and a reward, and then
 * rolls the next chests; CollectGrandPrize spends the progress. State lives in the injected data
 * resolver and is a struct, so each change writes a whole copy back, and code reads it anew after
 * calls that may have changed it. The base class calls SetupEventState and CleanUpEventState while
 * the event is active in the schedule, which Config needs.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The event's currency opens chests; chests give progress, and progress pays for grand prizes. Chests are drawn from seeds of their own
/// and never from the zone's random numbers.
/// </summary>
public sealed partial class ZoneChestEventLogic(IZoneLocator locator, IChestEventDataResolver data)
    : ZoneRankedEventLogic<ZoneChestEventConfig>(locator), IZoneChestEventLogic
{
    private const string DailyReward = "daily ChestEvent currency reward";

    public override Key EventType => Key.ChestEvent;

    public override GameFeatureFlags EventFeatureFlag => GameFeatureFlags.CHEST_EVENT;

    public override IZoneListReadAccess<ZoneChestEventConfig, EntityId> GdConfigAccess => Design.ChestEventsById;

    /// <summary>
    /// Lets the shared ranking code work on the chest event's own fields: the score is the number
    /// of opened chests. The arguments are positional and mostly ints, so their order must match
    /// EventStanding, and the setter must write back the same fields.
    /// </summary>
    protected override EventStanding Standing
    {
        get => new(
            State.CollectedChests,
            State.EventEndRank,
            State.EventEndGlobalRank,
            State.EventEndTeamRank,
            State.CollectedChestsToday,
            State.DailyRankingDay,
            State.DailyRank,
            State.ShowRankingNotification);
        set => State = State with
        {
            CollectedChests = value.Score,
            EventEndRank = value.Rank,
            EventEndGlobalRank = value.GlobalRank,
            EventEndTeamRank = value.TeamRank,
            CollectedChestsToday = value.DailyScore,
            DailyRankingDay = value.DailyDay,
            DailyRank = value.DailyRank,
            ShowRankingNotification = value.ShowNotification,
        };
    }

    protected override RankingTable Rankings => new RankingTable("event bracket")
        .With(EventRankingType.Normal, Config.RankingBracketSize, Config.RankingRewardRanges)
        .With(EventRankingType.Global, Config.GlobalRankingBracketSize, Config.GlobalRankingRewardRanges)
        .With(EventRankingType.Daily, Config.RankingBracketSize, Config.DailyRankingRewardRanges)
        .With(EventRankingType.Team, Config.TeamRankingBracketSize, Config.TeamRankingRewardRanges);

    private ZoneChestEventState State { get => data.ActiveChestEvent; set => data.ActiveChestEvent = value; }

    private ZoneChestEventConfig Config => GetActiveEventConfig();

    public void CollectChest(ChestEventChestType chestType, ulong seed)
    {
        EnsurePlayable("chest", Now);
        var config = Config;
        var chest = GetActiveChestOfType(chestType);
        // Copies the state while Progress is still the old value, because the message below
        // reports the progress from before the chest.
        var before = State;
        var price = new ZoneIntData(config.EventCurrency, chest.Costs);
        var progress = new ZoneIntData(config.EventProgressCurrency, chest.ProgressValue);
        // The reward roll is drawn first and the next chests come from the same generator, so
        // changing the order or number of draws changes the results for a given seed.
        var random = Seeded(seed);
        var roll = (int)(random.Next() % 100);
        // Rolls below DailyPrizeChance win the daily prize, provided that the event has any: with
        // a chance of 10, a roll of 4 wins.
        var winsDailyPrize = config.DailyPrizesRewards is { Count: > 0 } && roll < chest.DailyPrizeChance;
        // The remaining rolls are shifted to start at 0 for the weights. With a chance of 10, a
        // roll of 35 arrives as 25; weights of 20 and 30 then leave 5 and -25, so the second entry
        // is picked.
        var reward = winsDailyPrize ? GetCurrentDailyPrize(Now) : PickReward(chest.Rewards, roll - chest.DailyPrizeChance);
        ZoneIntData[] grants = reward == ZoneIntData.None ? [progress] : [progress, reward];
        // Both checks come before the first change, so that a refused chest costs nothing.
        Locator.ItemLogic.EnsurePayable([price], useHardCurrency: false);
        Locator.ItemLogic.EnsureGrantable(grants);

        Locator.ItemLogic.Deduct(price, useHardCurrency: false);
        var passProgress = AdvancePass(config.PassEventId, chest.Costs);
        State = State with { LastChestType = chestType };
        // Standing.Score still holds the old count here, so the first chest of the event switches
        // the ranking notification on; later chests keep it as it is.
        Standing = WithOneMorePoint(GetDayOfActiveEvent(Now)) with { ShowNotification = Standing.ShowNotification || Standing.Score == 0 };
        Array.ForEach(grants, GrantItem);
        // Replaces the indices, which is why the messages below use the chest read at the start.
        PickThreeChests(random);

        Publish(new ZoneEventCurrencySpendEvent(NameOf(State.ActiveEvent), price, nameof(ItemCollectContext.EventAction)));
        Publish(new ZoneChestEventChestCollectedEvent(
            chestType,
            progress,
            reward,
            passProgress,
            chest.Costs,
            chest.Rewards,
            before.Progress,
            config.GrandPrizeProgressCost,
            winsDailyPrize,
            chest.TrackingEventName));
    }

    /// <summary>
    /// Progress above the cost of a grand prize is kept and not cut off, so several prizes can wait
    /// to be collected.
    /// </summary>
    public void AddEventProgress(Key progressType, int amount)
    {
        EnsureJoined();
        if (IsActiveEventOver(Now))
            throw Refusal("Cannot progress when event is over");
        if (progressType != Config.EventProgressCurrency)
            throw Refusal($"Invalid event progress {NameOf(progressType)} for active event");

        Publish(new ZoneEventParticipationEvent(NameOf(State.ActiveEvent)));
        State = State with { Progress = State.Progress + amount };
    }

    public void CollectGrandPrize()
    {
        EnsureJoinedAndEnabled("Cannot collect grandprize");
        EnsurePlayable("chest", Now);
        if (!IsGrandPrizeCollectable())
            throw Refusal("Cannot collect grand prize not enough progress was made");

        var before = State;
        var prizes = GetActiveEventGrandPrizeConfig();
        var cost = Config.GrandPrizeProgressCost;
        var prize = prizes[before.NextGrandPrizeIndex];
        GrantAll([prize]);
        // The index comes from the earlier copy, but Progress is read again, so progress that the
        // prize itself brought isn't lost. With 5 first prizes, the fifth moves the index from 4
        // to 0 just as the count of 5 switches to the endless list.
        State = State with
        {
            NextGrandPrizeIndex = (before.NextGrandPrizeIndex + 1) % prizes.Count,
            CompletedGrandPrizeRounds = before.CompletedGrandPrizeRounds + 1,
            Progress = State.Progress - cost,
            LastChestType = ChestEventChestType.None,
        };
        Publish(new ZoneChestEventGrandPrizeCollectedEvent(before.Progress, cost, prize));
    }

    /// <summary>Gives the currency of the current day. Days that the player has missed are lost.</summary>
    public void CollectDailyCurrencyReward()
    {
        EnsurePlayable(DailyReward, Now);
        var day = GetDayOfActiveEvent(Now);
        if (day == 0)
            throw Refusal("Cannot collect daily ChestEvent currency reward on event Day 0");
        // Joining sets the stored day to 0, and day 0 is refused above, so day 1 can be collected.
        if (day == State.PreviousDailyRewardEventDay)
            throw Refusal("Daily ChestEvent currency reward already collected for current day");

        var rewards = GetDailyLoginRewardByDay(Now).Rewards;
        Locator.ItemLogic.EnsureGrantable(rewards);
        State = State with { PreviousDailyRewardEventDay = day };
        rewards.ForEach(GrantItem);
    }

    public void SetQuestLineCompleted() => State = State with { HasCompletedQuestLineOnce = true };

    public void ResetEndlessQuestContainer(EntityId questContainerId)
    {
        var container = GetActiveEventQuestContainer();
        var completed = CountVisibleQuests(container, completed: true);
        var total = CountVisibleQuests(container, completed: false);
        if (completed < total)
            throw Refusal($"Tried to reset quest container before completing all quests ({completed}/{total}");

        RestartQuests(questContainerId);
    }

    protected override void EnsureSetupPossible(ZoneChestEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent)
    {
        if (eventConfig.ContainerId != scheduledEvent.EventId)
            throw Refusal($"Invalid event container id {NameOf(eventConfig.ZoneType)} for event {NameOf(scheduledEvent.EventSubType)}");

        // These checks must stay in step with the first grant and the pass call in
        // SetupEventState.
        Locator.ItemLogic.EnsureGrantable([new(eventConfig.EventCurrency, eventConfig.InitialEventCurrency)]);
        EnsurePassJoinable(eventConfig.PassEventId);
    }

    protected override void SetupEventState(ZoneChestEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent, DateTime executionTime)
    {
        GrantItem(new(eventConfig.EventCurrency, eventConfig.InitialEventCurrency));
        Standing = Standing.Restarted(DailyRankingDay);
        State = State with
        {
            ActiveEvent = scheduledEvent.EventSubType,
            NextGrandPrizeIndex = 0,
            CompletedGrandPrizeRounds = 0,
            Progress = 0,
            PreviousDailyRewardEventDay = 0,
            BronzeChestIndex = -1,
            SilverChestIndex = -1,
            GoldChestIndex = -1,
            LastChestType = ChestEventChestType.None,
        };
        // The indices of -1 match no chest, so this first roll can hit any of them. Seeding with
        // the joining time gives the same chests for the same time.
        PickThreeChests(Seeded((ulong)executionTime.Ticks));
        ContainersOf(eventConfig).ForEach(RestartQuests);
        JoinPass(eventConfig.PassEventId, ZoneEventPassHost.ChestEvent);
        Publish(new ZoneParticipateOnChestEventEvent());
    }

    protected override void CleanUpEventState(ZoneChestEventConfig eventConfig, DateTime executionTime)
    {
        // Checks the full list of quest, pass, ranking and grand prize rewards before the first
        // payment.
        EnsureEndGrantable(GetUncollectedEndRewards(executionTime), eventConfig.EndEventItemConversions);

        // Needs the ranking and progress fields, so the state may be cleared only after this.
        GrantLoot(EntityId.Invalid, [.. GetUncollectedRankingRewards(), .. GetUncollectedGrandPrizes()]);
        ContainersOf(eventConfig).ForEach(Locator.Quests.CleanUpActiveQuestsFromStage);
        FinishPass(eventConfig.PassEventId);
        ConvertItems(eventConfig.EndEventItemConversions);
        // Takes what the conversion has left over, so event currency doesn't carry over into the
        // next event.
        if (GetActiveEventCurrencyAmount(executionTime) is > 0 and var left)
            Locator.ItemLogic.Deduct(eventConfig.EventCurrency, left, useHardCurrency: false);
        ContainersOf(eventConfig).ForEach(Locator.RemoveStageContainer);
        // Only the end time survives; the quest line flag and the ranks are reset too.
        State = new() { LastEventEndTimeStamp = executionTime };
        Publish(new ZoneFinishedChestEventEvent());
    }

    /// <summary>
    /// Joining, clean-up and the end rewards use this one list, so that they treat the same
    /// containers; the endless one is optional.
    /// </summary>
    private static List<EntityId> ContainersOf(ZoneChestEventConfig config) =>
        config.EndlessQuestContainerId.IsValid ? [config.ContainerId, config.EndlessQuestContainerId] : [config.ContainerId];

    private static ZoneRandomNumberGenerator Seeded(ulong seed)
    {
        var random = new ZoneRandomNumberGenerator();
        random.Seed(seed);
        return random;
    }

    /// <summary>Returns nothing if the sum of the weights is less than the roll.</summary>
    private static ZoneIntData PickReward(List<ZoneWeightedReward> table, int roll) =>
        table.Find(entry => (roll -= entry.Weight) <= 0).Value;

    /// <summary>Never rolls the same chest twice in a row, unless it is the only one.</summary>
    private static int RollNextChest(List<ZoneChestConfig> chests, int currentChest, ZoneRandomNumberGenerator random)
    {
        // With 3 chests and a current index of 2, a roll of 2 becomes (2 + 1) % 3 = 0; with one
        // chest, 0 stays 0. An empty list would divide by zero.
        var next = (int)(random.Next() % (ulong)chests.Count);
        return next == currentChest ? (next + 1) % chests.Count : next;
    }

    private void PickThreeChests(ZoneRandomNumberGenerator random) => State = State with
    {
        BronzeChestIndex = RollNextChest(Config.BronzeChests, State.BronzeChestIndex, random),
        SilverChestIndex = RollNextChest(Config.SilverChests, State.SilverChestIndex, random),
        GoldChestIndex = RollNextChest(Config.GoldChests, State.GoldChestIndex, random),
    };

    private ZoneIntData AdvancePass(EntityId passId, int spent)
    {
        if (!IsPassActive(passId))
            return ZoneIntData.None;

        // The difference reports what the pass really gained, even where that isn't the spent
        // amount.
        var before = Passes.GetEventProgress(passId);
        Passes.AddEventProgressForChestEventCurrency(spent);
        return new(Passes.GetEventProgressType(passId), Passes.GetEventProgress(passId) - before);
    }

    /// <summary>
    /// Takes the time as a parameter, because queries pass their own executionTime and actions pass
    /// Now.
    /// </summary>
    private void EnsurePlayable(string wanted, DateTime time)
    {
        EnsureJoinedAndEnabled($"Cannot collect {wanted}");
        if (IsActiveEventOver(time))
            throw Refusal($"Cannot collect {wanted} when event is over");
    }
}
