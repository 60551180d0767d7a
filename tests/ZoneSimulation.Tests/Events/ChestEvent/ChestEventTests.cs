/*
 * Plays the chest event through a simulated zone: joining, opening chests, grand prizes, rankings,
 * the event pass and the normal or forced end. The constructor schedules the event and adds two
 * configurations, and most tests then call Join, move the clock with GoToDay and run actions that
 * World executes or refuses. Tests that need other prizes change Design before the event is
 * played. A finish needs a final ranking first, either a real one from Final or the one an
 * administrator sets, and a second event can only be joined once the first is finished.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.ChestEvent;
using Modules.ZoneSimulation.Actions.EventPassEvent;
using Modules.ZoneSimulation.Actions.EventRanking;
using Modules.ZoneSimulation.Actions.Events;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class ChestEventTests : EventTest
{
    private const Key Progress = Key.SpringChestEvent2022;

    /// <summary>
    /// The fixed seed makes each run repeatable. Tests that need another seed make a copy using
    /// with, so the shared action stays unchanged.
    /// </summary>
    private static readonly ZoneCollectChestEventChestAction OpenChest = new() { ChestType = ChestEventChestType.Bronze, Seed = 7 };

    public ChestEventTests()
    {
        Schedule(Key.ChestEvent, subType: Progress);
        // The order matters: tests that change ChestEventConfigs[0] mean the event that Join
        // enters.
        Design.ChestEventConfigs.AddRange(Config(First, Progress), Config(Second, Key.ChestEvent));
    }

    private IZoneChestEventLogic Chests => Zone.ChestEventLogic;

    private IZoneEventPassEventLogic Passes => Zone.EventPassEventLogic;

    [Fact]
    public void It_is_joined_played_ranked_finished_and_joined_again()
    {
        Join();
        // MessagesOf also runs the action, which is why the stock below has already changed. The
        // filter drops item and storage messages and pins the order of the rest.
        Assert.Equal(
            [typeof(ZoneEventPassProgressEvent), typeof(ZoneEventParticipationEvent), typeof(ZoneEventCurrencySpendEvent),
                typeof(ZoneChestEventChestCollectedEvent)],
            World.MessagesOf(OpenChest).Where(type => type.Name.Contains("Event", StringComparison.Ordinal)
                && !type.Name.Contains("Item")
                && !type.Name.Contains("Storage")));
        // One chest costs 4 of the 50 and brings 6 progress, so 46 are left.
        Assert.Equal([46, 1, 6], Stock(Currency, Key.Butter, Progress));
        Assert.True(Chests.IsRankingNotificationVisible());

        GoToDay(3.5);
        World.Refuses(OpenChest, "Cannot collect chest when event is over");
        // Without a ranking the rank is -1, so finishing has to wait until a final ranking has
        // arrived.
        World.Refuses(new ZoneFinishChestEventAction(), "Rank -1 is out of event bracket bounds 10");
        World.Execute(Final(Key.ChestEvent, rank: 2));
        // Rank 2 falls into the second reward range, hence 5 corn and not the 9 of the winner.
        Assert.Equal([Eggs(1), Corn(5), new(Key.Stones, 16)], Chests.GetEventEndRewardsAfterConversion(World.Now));
        World.Execute(new ZoneFinishChestEventAction());
        Assert.Equal([0, 1, 5, 16], Stock(Currency, Key.Eggs, Key.Corn, Key.Stones));

        GoToDay(10);
        World.Execute(Participate(Second));
        // The leftovers of the first event are gone: the new one starts with exactly its initial
        // 50 and with no progress or pass points.
        Assert.Equal([50, 0, 0], Stock(Currency, Progress, Key.EventPassProgressPoints));
    }

    [Fact]
    public void Joining_is_refused_before_anything_changes()
    {
        // Only First is scheduled at this time, and the message names that expected container. On
        // day 10 Second is the right one, but the unfinished First still blocks it.
        World.Refuses(
            Participate(Second), $"Invalid event container for event ChestEvent: {First}");
        Join();
        GoToDay(5);
        World.Refuses(Participate(default), "Cannot participate on a ChestEvent - no event is running");
        GoToDay(10);
        World.Refuses(
            Participate(Second),
            $"Cannot participate in Event {Second} of type ChestEvent, event {First} still active");
    }

    [Fact]
    public void A_chest_is_never_offered_twice_in_a_row_and_leaves_the_zones_stream_alone()
    {
        Join();
        var random = World.Player.RngState;
        // Eight chests cost 32, which the initial 50 covers. With three bronze chests there is
        // another one to move on to each time.
        for (ulong seed = 0; seed < 8; seed++)
        {
            var before = World.Player.ChestEventState.BronzeChestIndex;
            World.Execute(OpenChest with { Seed = seed });
            Assert.NotEqual(before, World.Player.ChestEventState.BronzeChestIndex);
        }

        // The chest draws from the seed in its action. Drawing from the player's own stream would
        // shift every later random result in the zone.
        Assert.Equal(random, World.Player.RngState);
    }

    [Theory]
    [InlineData(1, 100, Key.Dough)]
    [InlineData(0, 0, Key.Butter)]
    [InlineData(-1, 0, Key.None)]
    public void The_roll_decides_between_the_days_prize_and_the_table(int chanceAboveRoll, int weight, Key content)
    {
        // Repeats the first draw of the action with the same seed, to place the chance exactly one
        // above, at, or one below the roll.
        var random = new ZoneRandomNumberGenerator();
        random.Seed(OpenChest.Seed);
        // The prize of the day needs a roll below the chance. With a weight of 0, a roll equal to
        // the chance still lands on the butter, and a roll one above it finds nothing.
        var chest = Chest() with { DailyPrizeChance = (int)(random.Next() % 100) + chanceAboveRoll };
        chest.Rewards[0] = chest.Rewards[0] with { Weight = weight };
        // With a single bronze chest there is no doubt about which one is opened.
        Design.ChestEventConfigs[0] = Design.ChestEventConfigs[0] with { BronzeChests = [chest] };
        Join();

        World.Execute(OpenChest);

        Assert.Equal(content, World.Published<ZoneChestEventChestCollectedEvent>().Single().ChestContent.ZoneType);
    }

    [Fact]
    public void A_chest_whose_content_is_refused_costs_nothing()
    {
        // All bronze chests get the reward that can't be granted, so the refusal doesn't depend on
        // which one is on offer.
        Design.ChestEventConfigs[0].BronzeChests.ForEach(chest => chest.Rewards[0] = new() { Value = Ungrantable, Weight = 100 });
        Join();

        World.Refuses(OpenChest, UngrantableRefusal);
    }

    [Fact]
    public void Grand_prizes_go_from_the_first_list_to_the_endless_one()
    {
        Join();
        Give(Progress, 52);
        for (var i = 0; i < 5; i++)
            World.Execute(new ZoneCollectChestEventGrandPrizeAction());

        // The first list gives 1 and 2, then the endless list repeats 3 and 4. Five prizes cost 50
        // of the 52, and the remaining 2 don't pay for a sixth.
        Assert.Equal([1, 2, 3, 4, 3], World.Published<ZoneChestEventGrandPrizeCollectedEvent>().Select(prize => prize.Reward.Value));
        World.Refuses(new ZoneCollectChestEventGrandPrizeAction(), "Cannot collect grand prize not enough progress was made");
        // The total still counts progress that was spent on prizes, so it stays at 52.
        Assert.Equal(52, Chests.GetActiveEventTotalProgressAmount());
        Assert.True(Chests.IsMainPrizeReached(MainChestEventPrizeType.MainGrandPrize));
    }

    [Fact]
    public void Grand_prizes_that_wait_at_the_end_are_paid_once_and_in_their_order()
    {
        Join();
        Give(Progress, 39);
        World.Execute(new ZoneCollectChestEventGrandPrizeAction());
        GoToDay(4);
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        World.Reload();
        // After one prize 29 progress is left, enough for two more at 10 each: the 2 corn left in
        // the first list and then the 3 of the endless one.
        Assert.Contains(Corn(2 + 3), Chests.GetEventEndRewardsAfterConversion(World.Now));

        World.Execute(new ZoneFinishChestEventAction());

        Assert.Equal(1 + 2 + 3, World.Stock(Key.Corn));
        GoToDay(10);
        World.Execute(Participate(Second));
        GoToDay(14);
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        World.Execute(new ZoneFinishChestEventAction());
        // The second event ends without any progress, so more corn here would mean that old prizes
        // were paid again.
        Assert.Equal(1 + 2 + 3, World.Stock(Key.Corn));
    }

    [Fact]
    public void The_merchants_tokens_count_from_both_lanes_of_the_pass_and_from_the_grand_prizes()
    {
        const MainChestEventPrizeType Tokens = MainChestEventPrizeType.EventMerchantCurrency;
        Design.StorageItemConfigs.Add(new() { ZoneType = Key.EventMerchantCurrency, StorageBuilding = Key.Barn });
        var steps = Design.EventPassEventConfigs[0].Rewards;
        steps[0] = steps[0] with { FreeReward = new(Key.EventMerchantCurrency, 1), PassReward = new(Key.EventMerchantCurrency, 10) };
        Design.ChestEventConfigs[0].FirstGrandPrizes[0] = new(Key.EventMerchantCurrency, 100);
        Join();
        Give(Progress, 10);
        // The goal adds up all three sources: 1 from the free lane, 10 from the paid lane and 100
        // from the grand prize.
        Assert.Equal((0, 111), (Chests.GetMainPrizeProgress(Tokens), Chests.GetMainPrizeGoalAmount(Tokens)));

        World.Execute(new ZoneClaimEventPassRewardAction { EventId = Pass, RewardId = Step1, Free = true });
        World.Execute(new ZoneCollectChestEventGrandPrizeAction());
        // Only the free step and the grand prize were collected, 1 + 100. The 10 of the paid lane
        // stay open.
        Assert.Equal(101, Chests.GetMainPrizeProgress(Tokens));
    }

    [Fact]
    public void An_administrators_stand_in_ranking_lets_an_unranked_event_be_finished()
    {
        Join();
        World.Execute(OpenChest);
        GoToDay(4);
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        World.Execute(new ZoneFinishChestEventAction());

        Assert.False(Chests.HasActiveEvent());
    }

    [Fact]
    public void The_login_reward_comes_once_a_day_from_the_second_day_on()
    {
        Join();
        World.Refuses(new ZoneCollectDailyCurrencyRewardAction(), "Cannot collect daily ChestEvent currency reward on event Day 0");
        GoToDay(2);
        World.Execute(new ZoneCollectDailyCurrencyRewardAction());

        World.Refuses(new ZoneCollectDailyCurrencyRewardAction(), "Daily ChestEvent currency reward already collected for current day");
        // The day that was skipped isn't made up for: one collection adds 7 to the initial 50.
        Assert.Equal(57, World.Stock(Currency));
    }

    [Fact]
    public void A_day_is_ranked_once_it_has_passed_and_paid_once()
    {
        var daily = new ZoneSetDailyEventRankingAction { InGameEventType = Key.ChestEvent, Day = 0, Rank = 0 };
        Join();
        World.Execute(OpenChest);
        // Day 0 is still running, so it counts as not yet passed and can't be ranked.
        World.Refuses(daily, "Cannot request daily ranking for days in the future");

        GoToDay(2);
        Assert.True(Zone.EventRankingLogic.IsMissingEventDailyRanking(Key.ChestEvent, World.Now));
        World.Refuses(daily with { Rank = 10 }, "Invalid rank 10 must be 0 - 9");
        World.Execute(daily);
        // A second ranking for the same day is ignored without a refusal. The 3 milk below belong
        // to rank 0; rank 1 would have brought only 1.
        Assert.Empty(World.MessagesOf(daily with { Rank = 1 }));
        World.Execute(new ZoneChestEventCollectDailyRankingRewardsAction());

        Assert.Equal((2, 3), (World.Player.ChestEventState.DailyRankingDay, World.Stock(Key.Milk)));
        World.Refuses(new ZoneChestEventCollectDailyRankingRewardsAction(), "No daily ranking available to determine reward");
    }

    [Fact]
    public void A_final_ranking_is_taken_whole_and_only_after_the_end()
    {
        var final = Final(Key.ChestEvent, rank: 0, day: 2, dailyRank: 1);
        Join();
        World.Execute(OpenChest);
        // While the event runs, a final ranking is silently ignored and not refused.
        Assert.Empty(World.MessagesOf(final));

        GoToDay(4);
        World.Refuses(final with { GlobalRank = -1 }, "Invalid global rank -1 must be -2 or 0 - 99");
        // The same ranking still raises both messages, so the refused one before it can't have
        // stored its daily part.
        Assert.Equal(
            [typeof(ZoneChestEventDailyRankingDeterminedEvent), typeof(ZoneChestEventEndRankingDeterminedEvent)], World.MessagesOf(final));
        Assert.True(Chests.EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType.Global));
    }

    /// <summary>
    /// Section 1 covers ranks 1 and 2. Section 2 starts at 3 and takes the remaining 10 - 3 = 7
    /// places, for which no reward is configured.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, 1)]
    [InlineData(2, 3, 7, 0)]
    public void The_last_section_of_a_ranking_is_the_rest_of_the_bracket(int section, int start, int players, int rewards)
    {
        Join();

        var info = Chests.GetRankingSectionInfo(section, EventRankingType.Normal);

        Assert.Equal((start, players, rewards), (info.StartRank, info.PlayerAmount, info.Rewards.Count));
    }

    [Fact]
    public void The_pass_counts_what_chests_cost_and_owes_a_late_buyer_all_reached_steps()
    {
        var claim = new ZoneClaimEventPassRewardAction { EventId = Pass, RewardId = Step2, Free = false };
        Join();
        for (var i = 0; i < 4; i++)
            World.Execute(OpenChest);

        // The chest that reaches the last step counts completely, and later ones don't count.
        Assert.Equal(6, Passes.GetEventProgress(Pass));
        Assert.Equal(["0/2", "1/2", "1/2", "1/2"], World.Published<ZoneEventPassProgressEvent>().Select(progress => progress.Step));
        // The step has been reached, but the paid lane is locked, so the reward counts as missing.
        // The same claim succeeds once the pass is bought.
        World.Refuses(claim, $"Cannot find unclaimed reward with id {Step2} in Premium lane.");

        World.Execute(new ZoneUnlockEventPassPremiumLaneAction { OfferId = "pass" });
        World.Execute(claim);
        Assert.True(Passes.GetRewardInfo(Pass, Step2) is { IsPremiumClaimed: true, IsFreeClaimed: false });
        // What remains is the first step in both lanes and the free lane of the second, since only
        // its paid reward was claimed.
        Assert.Equal([Eggs(3), Milk(1)], Passes.GetUnclaimedRewards(Pass));
    }

    [Fact]
    public void A_pass_that_is_paid_for_after_the_end_is_open_in_the_next_event()
    {
        var paid = new ZoneUnlockEventPassPremiumLaneAction { OfferId = "pass" };
        // No event has been joined yet, so the purchase is remembered. It has to survive the
        // reload and then open the pass on joining.
        World.Execute(paid);
        Assert.Single(World.Published<ZonePassPaidAheadEvent>());
        World.Refuses(
            new ZoneUnlockEventPassPremiumLaneAction { OfferId = "unknown" }, "Couldnt find active event for EventPass ShopOffer unknown");
        World.Reload();

        Join();
        World.Execute(OpenChest);
        Assert.True(Passes.IsPassUnlocked(Pass));
        Assert.True(Passes.CanRewardBeClaimed(Pass, Step1, isFree: false));

        GoToDay(3.5);
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        World.Execute(new ZoneFinishChestEventAction());
        GoToDay(10.5);
        World.Execute(Participate(Second));
        // A purchase made ahead opens one pass only, so the second event starts with a locked one.
        Assert.False(Passes.IsPassUnlocked(Pass));
    }

    [Fact]
    public void The_pass_is_advertised_on_its_days_and_sold_until_a_minute_before_the_end()
    {
        Join();
        GoToDay(2.5);
        Assert.Equal(Start.AddDays(1), Passes.GetEarliestUnseenBuyReminderTime(Pass, World.Now));
        // Marking day 2 as seen also settles the earlier reminder, which is why none is left.
        World.Execute(new ZoneEventPassBuyReminderSeenAction { EventId = Pass, EventDay = 2 });

        Assert.Null(Passes.GetEarliestUnseenBuyReminderTime(Pass, World.Now));
        Assert.True(Passes.IsPassPurchaseAllowed(Pass, Start.AddDays(3).AddSeconds(-61)));
        // The limit is exclusive: 61 seconds before the end a purchase is still allowed, at 60 it
        // isn't.
        Assert.False(Passes.IsPassPurchaseAllowed(Pass, Start.AddDays(3).AddSeconds(-60)));
    }

    [Fact]
    public void An_end_that_is_refused_has_paid_nothing()
    {
        // The first step is owed even without points, so this reward is sure to be among those
        // that the end has to pay.
        Design.EventPassEventConfigs[0].Rewards[0] = Design.EventPassEventConfigs[0].Rewards[0] with { FreeReward = Ungrantable };
        Join();
        World.Execute(OpenChest);
        GoToDay(4);
        World.Execute(Final(Key.ChestEvent, rank: 0));

        World.Refuses(new ZoneFinishChestEventAction(), UngrantableRefusal);
    }

    [Fact]
    public void A_forced_end_puts_the_rewards_aside_and_keeps_those_that_are_refused()
    {
        var force = new ZoneForceFinishEventAction { EventType = Key.ChestEvent };
        Design.EventPassEventConfigs[0].Rewards[0] = Design.EventPassEventConfigs[0].Rewards[0] with { FreeReward = Ungrantable };
        Join();
        // While the event is running, forcing its end is accepted but has no effect.
        World.Execute(force);
        Assert.True(Chests.HasActiveEvent());

        GoToDay(4);
        World.Execute(force);
        // The currency has already been taken away, but its rewards are only put aside and reach
        // the stock when they are collected.
        Assert.Equal([0, 0], Stock(Currency, Key.Stones));
        World.Execute(new ZoneCollectForcedEventEndRewardsAction());
        // The second collection must not pay the stones again. It only retries the reward that
        // can't be granted, which stays in the list.
        World.Execute(new ZoneCollectForcedEventEndRewardsAction());

        Assert.Equal(17, World.Stock(Key.Stones));
        Assert.Equal([Ungrantable], Zone.ForcedEventEndLogic.GetRewards());
    }

    [Fact]
    public void It_plays_the_same_from_a_saved_game() => World.Replays(
        () => new ChestEventTests().World,
        Participate(First),
        OpenChest,
        OpenChest,
        new ZoneCollectChestEventGrandPrizeAction(),
        Final(Key.ChestEvent, rank: 0) with { ExecutionTime = Start.AddDays(4) },
        new ZoneFinishChestEventAction());

    [Fact]
    public void Its_currency_is_noticed_and_its_progress_is_granted_only_while_it_runs()
    {
        Join();
        Give(Currency, 1);
        Give(Progress, 2);
        // The progress was given later, yet the last message is about the currency, so progress
        // doesn't raise this message.
        Assert.Equal(new($"{Progress}", new(Currency, 1), "EventAction"), World.Published<ZoneEventCurrencyReceiveEvent>().Last());
        Assert.Equal([2], Stock(Progress));

        GoToDay(3.5);
        World.Refuses(new Change(zone => zone.ItemLogic.EnsureGrantable([new(Progress, 1)])), $"{Progress} can not be granted now");
    }

    [Fact]
    public void Support_opens_the_pass_and_lets_a_player_without_a_rank_finish()
    {
        Join();
        World.Execute(OpenChest);
        Give(Key.EventPassProgressPoints, 3);
        World.Execute(new ZoneUnlockEventPassAdminAction { EntityId = Pass });
        Assert.True(Passes.IsPassUnlocked(Pass));

        GoToDay(3.5);
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        World.Execute(new ZoneFinishChestEventAction());

        // No corn means no ranking reward was paid, and the 6 progress from one chest is too
        // little for a grand prize.
        Assert.Equal([0, 3], Stock(Key.Corn, Key.Milk));
    }

    /// <summary>
    /// Each call builds its own reward list, so a test can change one chest without touching the
    /// others. Cost and progress differ, so mixing them up would show.
    /// </summary>
    private static ZoneChestConfig Chest() =>
        new() { Costs = 4, ProgressValue = 6, Rewards = [new() { Value = new(Key.Butter, 1), Weight = 100 }] };

    /// <summary>
    /// The grand prizes are numbered 1 to 4 by their amounts, so a test can read off which were
    /// paid. Final ranks pay corn and daily ranks pay milk, which keeps the two rankings apart.
    /// </summary>
    private static ZoneChestEventConfig Config(EntityId id, Key type) => new()
    {
        ZoneType = type,
        ContainerId = id,
        PassEventId = Pass,
        EventCurrency = Currency,
        InitialEventCurrency = 50,
        EventProgressCurrency = Progress,
        GrandPrizeProgressCost = 10,
        FirstGrandPrizes = [Corn(1), Corn(2)],
        InfiniteGrandPrizes = [Corn(3), Corn(4)],
        DailyPrizesRewards = [new(Key.Dough, 1)],
        DailyLoginRewards = [new() { Rewards = [new(Currency, 7)] }],
        BronzeChests = [Chest(), Chest(), Chest()],
        SilverChests = [Chest()],
        GoldChests = [Chest()],
        EndEventItemConversions = Conversions,
        RankingBracketSize = 10,
        GlobalRankingBracketSize = 100,
        TeamRankingBracketSize = 10,
        RankingRewardRanges = Ranges(Corn(9), Corn(5)),
        DailyRankingRewardRanges = Ranges(Milk(3), Milk(1)),
    };

    private static ZoneParticipateOnChestEventAction Participate(EntityId container) =>
        new() { EventType = Key.ChestEvent, EventContainer = container };

    /// <summary>
    /// Enters the event that the constructor has scheduled first; playing it is refused or has no
    /// effect without this.
    /// </summary>
    private void Join() => World.Execute(Participate(First));
}
