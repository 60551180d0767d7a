/*
 * Tests the maze event, whose stages are played in a row for stars, with a shop, a ranking, a pass
 * and quests beside it. The constructor builds two stages: a garden with two patches of grass, two
 * tasks and an exit that costs wheat, and a cellar without any of these. Tests join the first
 * event, visit and clear a stage, and finish it to move on to the next one. The stars fill a meter
 * with its own milestones, and finishing the event settles what is still owed.
 */
using Modules.ZoneSimulation.Actions.MazeEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class MazeEventTests : EventTest
{
    private readonly EntityId _garden, _cellar;
    private readonly EntityId[] _grass;

    public MazeEventTests()
    {
        World.WithObstacles();
        World.AddStage(First.Key, ZoneStageType.Event);
        _garden = World.AddStage(8101, ZoneStageType.MazeEventStage);
        _cellar = World.AddStage(8102, ZoneStageType.MazeEventStage);
        World.AddOpenArea(_garden);
        _grass = [World.AddObject(Key.LongGrass, 1, 1, stage: _garden), World.AddObject(Key.LongGrass, 2, 1, stage: _garden)];
        World.AddObject(Key.SE_Summer2022, 5, 1, stage: _garden);
        Design.StageExitConfigs = [new() { ZoneType = Key.SE_Summer2022, StageExitCosts = new(Key.Wheat, 1) }];
        Design.StageChallengeItems = [.. new[] { Key.Wheat, Key.Corn }.Select(
            key => new ZoneStageChallengeItemsConfig { ChallengeKey = key, Items = [Key.LongGrass] })];
        var garden = World.Config.Stages.First(stage => stage.StageId == _garden);
        // Both tasks count the same two patches of grass. The first patch completes the wheat task
        // and the second completes the corn task, so the number of cleared patches decides how
        // many tasks are done.
        garden.StageChallenges = [Task(Key.Wheat, 1), Task(Key.Corn, 2)];
        garden.StageChallengeReward = new() { Rewards = [Corn(30)] };
        Schedule(Key.MazeEvent);
        Design.MazeEventConfigs = [Config(First), Config(Second)];

        static ZoneStageChallengeConfig Task(Key key, int amount) =>
            new() { ChallengeKey = key, StageItemCount = 2, StageRequiredAmount = amount };
    }

    private IZoneMazeEventLogic Maze => Zone.MazeEventLogic;

    /// <summary>
    /// One task meets only the first of the star thresholds 1, 2 and 2, while two tasks meet all
    /// three and also bring the 30 corn. Each cleared patch yields one wheat and the exit takes
    /// one, which leaves cleared - 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 3, 30)]
    public void A_stage_is_left_for_its_toll_and_rated_by_its_tasks(int cleared, int stars, int corn)
    {
        Join();
        Visit(_garden);
        World.Refuses(new ZoneFinishMazeEventStageAction(), "Cannot finish event stage that is not completed");
        foreach (var grass in _grass[..cleared])
            World.Execute(WorldMap.Tap(grass));

        World.Execute(new ZoneFinishMazeEventStageAction());

        Assert.Equal([stars, corn, cleared - 1], Stock(Key.MazeEventStar, Key.Corn, Key.Wheat));
        Assert.Equal((_cellar, stars), (Maze.GetActiveEventMazeStage(), Maze.GetTotalStarMeterProgress()));
        // Clearing a second patch doesn't publish this event again.
        Assert.Single(World.Published<ZoneMazeEventFirstEnergySpendEvent>());
    }

    [Fact]
    public void It_is_played_ranked_finished_and_joined_again()
    {
        Join();
        Visit(_garden);
        Array.ForEach(_grass, grass => World.Execute(WorldMap.Tap(grass)));
        World.Execute(new ZoneFinishMazeEventStageAction());
        World.Execute(new ZoneMazeEventStarMeterClaimMilestoneAction { Id = Step2 });
        // Three stars reach Step1 once and then Step2 twice, at indexes 0, 1 and 2. The claim took
        // the earliest Step2, so indexes 0 and 2 are left.
        Assert.Equal(
            [(0, Step1), (2, Step2)], Maze.GetUnclaimedStarMeterMilestones().Select(x => (x.ContinuousRewardIndex, x.MilestoneId)));
        Assert.True(Maze.IsMainPrizeReached(MainPrizeType.StarRating));

        // The cellar has no exit, so leaving it costs nothing.
        Visit(_cellar);
        World.Execute(new ZoneFinishMazeEventStageAction());
        GoToDay(4);
        // After the end of the event, finishing a stage is not refused but has no effect.
        Assert.Empty(World.MessagesOf(new ZoneFinishMazeEventStageAction()));
        World.Execute(Final(Key.MazeEvent, rank: 0));
        World.Reload();
        World.Execute(new ZoneFinishMazeEventAction());

        // The dough and the second milk are the milestones left unclaimed. The 30 units of
        // currency become 30 / 3 = 10 stones, rank 0 earns 9 butter, and the egg is the free
        // reward of the pass at zero progress.
        Assert.Equal([1, 2, 10, 9, 1], Stock(Key.Dough, Key.Milk, Key.Stones, Key.Butter, Key.Eggs));
        GoToDay(10);
        World.Execute(new ZoneParticipateOnMazeEventAction { EventId = Second });
        Assert.Equal((_garden, 0), (Maze.GetActiveEventMazeStage(), Maze.GetFinishedStageAmount()));
    }

    /// <summary>
    /// The index in the array is the number of finished stages. With offset 2 the row goes to its
    /// end and then repeats from index 2. Offset 9 lies outside the five stages, so the row repeats
    /// from index 0.
    /// </summary>
    [Theory]
    [InlineData(2, new[] { 1, 2, 3, 4, 2, 3, 4, 2 })]
    [InlineData(9, new[] { 1, 2, 3, 4, 0, 1, 2, 3 })]
    public void The_row_of_stages_repeats_from_its_offset(int offset, int[] order)
    {
        var config = new ZoneMazeEventConfig { StageList = [new(0), new(1), new(2), new(3), new(4)], StageCyclingIndexOffset = offset };

        Assert.Equal(order, order.Select((_, finished) => ZoneMazeEventLogic.GetNextEventStage(finished, config).Key));
    }

    [Fact]
    public void The_shop_sells_each_offer_once_and_turns_on_its_beat()
    {
        var buy = new ZoneMazeEventShopPurchaseAction { OfferIndex = 0 };
        Join();
        // This list is compared with the one after the turn, which works only as long as the turn
        // puts a new list into the state instead of changing this one.
        var offers = World.Player.MazeEventState.CurrentShopOfferIndexes;
        World.Execute(buy);
        // Two regular offers take indexes 0 and 1, so index 2 is the special offer and index 3 is
        // free.
        World.Execute(buy with { OfferIndex = 2 });
        World.Refuses(buy, "This offer was already purchased before!");
        World.Refuses(buy with { OfferIndex = 2 }, "This daily offer was already purchased before!");
        World.Refuses(buy with { OfferIndex = 3 }, "The shop has no offer 3");
        World.Refuses(new ZoneMazeEventShopOfferEndedAction(), "Not enough time has passed to start new shop cycle");
        Assert.Equal("ShopOffer 2: Butter: 1;", World.Published<ZoneEventCurrencySpendEvent>().Last().UsageContext);

        World.Execute(new ZoneMazeEventShopNotificationSeenAction());
        // Two and a half intervals have passed. The next turn is due at three hours, 1800 seconds
        // away, so the beat counts from the start and not from the moment of this action.
        World.Now = Start.AddHours(2.5);
        World.Execute(new ZoneMazeEventShopOfferEndedAction());
        World.Execute(buy);

        // Four offers shown two at a time let the second round differ completely from the first.
        // Three purchases at 5 leave 15 of the 30 units.
        Assert.Empty(offers.Intersect(World.Player.MazeEventState.CurrentShopOfferIndexes));
        Assert.Equal((1800, true, 15), (Maze.GetSecondsUntilNextShopOffer(World.Now), Maze.HasNewShopOffers(), World.Stock(Currency)));
    }

    [Fact]
    public void The_main_quest_is_the_prize_and_no_goal()
    {
        AddQuest(Step1, First, wheat: 9);
        AddQuest(Step2, First, wheat: 1);
        Design.ZoneQuestsConfig.Skins.Add(new() { QuestId = Step1, Value = ZoneQuestSkin.MazeStageEventMain });
        Join();
        // Step1 was added first, but its skin makes it the main quest, so it is passed over as a
        // goal and isn't counted in the totals below.
        Assert.Equal(Step2, Zone.MazeEventsGoal.GetCurrentGoal().QuestId);

        Give(Key.Wheat, 1);
        Do(zone => zone.Quests.CompleteQuest(Step2));

        Assert.True(Zone.MazeEventsGoal.GetPrizeInfo() is { CompletedGoals: 1, TotalGoals: 1, IsGrandPrizeClaimed: false });
        Assert.False(Zone.MazeEventsGoal.GetCurrentGoal().QuestId.IsValid);
    }

    /// <summary>
    /// The delay is two days, so one day after the start one day is left, and after two days there
    /// is none. Only the maze event is scheduled here, so the other two skins find no start to
    /// count from and give null.
    /// </summary>
    [Theory]
    [InlineData(ZoneQuestSkin.MazeStageEvent, 1, 1)]
    [InlineData(ZoneQuestSkin.MazeStageEventMain, 2, null)]
    [InlineData(ZoneQuestSkin.ChestEvent, 1, null)]
    [InlineData(ZoneQuestSkin.Default, 1, null)]
    public void A_quests_delay_counts_from_the_start_of_its_own_event(ZoneQuestSkin skin, int daysSinceStart, int? daysLeft)
    {
        // The quest belongs to the home stage, so it is the skin that links it to the event.
        AddQuest(Step3, WorldMap.Home, wheat: 1);
        Design.ZoneQuestsConfig.Skins.Add(new() { QuestId = Step3, Value = skin });
        Design.ZoneQuestsConfig.StartDelay.Add(new() { EntityId = Step3, StartDelayInDays = 2 });
        Join();

        Assert.Equal(daysLeft, Zone.Quests.GetRemainingBlockingDuration(Step3, Start.AddDays(daysSinceStart))?.TotalDays);
    }

    /// <summary>
    /// Both events share stages and pass, so what differs after joining the second one comes from
    /// the state. The initial 30 units pay for six offers, or become ten stones if nothing is
    /// bought.
    /// </summary>
    private ZoneMazeEventConfig Config(EntityId id) => new()
    {
        EventId = id,
        StageList = [_garden, _cellar],
        PassEventId = Pass,
        EventCurrency = Currency,
        InitialEventCurrency = 30,
        ShopOffers = [.. Enumerable.Range(1, 4)
            .Select(amount => new ZoneMazeEventShopOfferConfig { Offer = [Eggs(amount)], EventCurrencyCosts = 5 })],
        ShopSpecialOffers = [new() { Offer = [new(Key.Butter, 1)], EventCurrencyCosts = 5 }],
        ShopOffersAmount = 2,
        ShopOfferResetIntervalSeconds = 3600,
        RankingBracketSize = 10,
        RankingRewardRanges = [new() { PlayerAmount = 1, Rewards = [new(Key.Butter, 9)] }],
        EndEventItemConversions = Conversions,
        TasksRequiredForStarRating = [1, 2, 2],
        StarMeterMilestoneConfig = new()
        {
            NormalRewards = [new() { EntityId = Step1, ProgressRequirement = 1, Rewards = [new(Key.Dough, 1)] }],
            InfiniteRewards = [new() { EntityId = Step2, ProgressRequirement = 1, Rewards = [Milk(1)] }],
            SpecialMilestoneRewards = [Step1],
        },
    };

    private void Join() => World.Execute(new ZoneParticipateOnMazeEventAction { EventId = First });
}
