/*
 * Plays the digging event on a small board whose layout is known tile by tile. The constructor
 * turns Slice into design data and schedules two events, but joining is left to the tests, so they
 * can change the design or the day first. Use digs at a tile, View draws the left edge of the
 * board for comparison, and ClearBoard digs out whatever energy can remove. Missions, stars, shops
 * and rankings are then checked through State, Tiles and the stock.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.TileEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class TileEventTests : EventTest
{
    private const Key Bomb = Key.IT_Bomb_Explorer2023, Drill = Key.Pickaxe;
    /// <summary>
    /// Four slices of 3 columns. It is also the row length of a flat tile index, so it has to
    /// change together with the slice or the number of slices.
    /// </summary>
    private const int Width = 12;

    /// <summary>Four of these slices make a board. Only the first start and the last exit count, and the others are obstacles.</summary>
    private static readonly string[] Slice =
    [
        "oo#",
        "SoE",
        "o.o",
    ];

    public TileEventTests()
    {
        World.WithObstacles();
        World.AddStage(First.Key, ZoneStageType.TileEventStage);
        Schedule(Key.TileEvent);
        // Cells are stored column by column, so i % 3 picks the row of the picture and i / 3 the
        // character in it: i = 5 reads row 2, column 1, a free tile.
        Design.TileEventSliceConfigs =
            [new() { SliceId = Pass, CellCountX = 3, CellCountY = 3,
                Cells = [.. Enumerable.Range(0, 9).Select(i => TypeOf(Slice[i % 3][i / 3]))] }];
        Design.TileEventConfigs = [Config(First), Config(Second)];
    }

    private IZoneTileEventLogic Tiles => Zone.TileEventLogic;

    private ZoneTileEventState State => World.Player.TileEventState;

    [Fact]
    public void Digging_opens_the_view_through_empty_tiles()
    {
        Join();
        // The start at (0, 1) is free from the beginning and shows its three direct neighbours.
        Assert.Equal(["x???", ".x??", "x???"], View());

        World.Execute(Use(Key.Energy, 1, 1));

        // Clearing (1, 1) reveals (1, 2), which is free by design, so the view runs on through it
        // and shows (2, 2) as well.
        Assert.Equal(["xx??", "..x?", "x.x?"], View());
        Assert.Equal(98, World.Stock(Key.Energy));
        // The first tile was dug; the second, (1, 2), was only reached by the view, so no tool
        // emptied it.
        Assert.Equal([true, false], World.Published<ZoneTileEventTileClearedEvent>().Select(cleared => cleared.EmptiedWithTool));
    }

    [Fact]
    public void Tools_take_their_pattern_for_one_item_and_spare_what_they_cannot_break()
    {
        Join();
        Give(Bomb, 1);
        Give(Drill, 1);
        World.Execute(Use(Drill, 1, 1));
        // The drill works on the whole column, including (1, 0), which was still hidden when it
        // was used.
        Assert.Equal(["x.x?", "..x?", "x.x?"], View());

        // The bomb must lie on a free tile, which (1, 1) has become only through the drill.
        World.Execute(Use(Bomb, 1, 1));

        // Of the surrounding tiles only (2, 0) survives, because it is a hard block and the tools
        // target normal obstacles alone.
        Assert.Equal(["..x?", "...x", "...x"], View());
        // One point for each tile removed: 2 by the drill and 4 by the bomb. The free tile (1, 2)
        // adds nothing.
        Assert.Equal([0, 0, 6], Stock(Bomb, Drill, Key.EventPassProgressPoints));
    }

    [Theory]
    [InlineData(Key.Wheat, 1, 1, "Tool Wheat not a valid tool for event EntityId: 8001")]
    [InlineData(Key.Energy, 0, 3, "Cannot retrieve tile info for tile (0, 3)")]
    [InlineData(Key.Energy, 2, 1, "Tools cannot be used on non-visible tiles")]
    [InlineData(Bomb, 1, 1, "Tool IT_Bomb_Explorer2023 cannot be used on non-empty tiles")]
    [InlineData(Key.Energy, 0, 1, "No tile would be removed with Energy at [0,1]")]
    [InlineData(Drill, 1, 1, "Tool Pickaxe not enough items")]
    public void A_tool_is_refused(Key tool, int x, int y, string reason)
    {
        Join();

        World.Refuses(Use(tool, x, y), $"Cannot use tool for TileEvent - {reason}");
    }

    [Fact]
    public void Items_lie_in_their_share_of_the_board_and_no_mission_lies_twice()
    {
        Join();

        Assert.Equal([Step1], State.ClearableMissions.Select(item => item.PlacedObject));
        // From 5 to 10 percent of 12 columns is 0.6 to 1.2, which leaves column 1 only. The range
        // asks for 2 missions, but there is just one to place.
        Assert.Equal(1, State.ClearableMissions[0].FlatGridPositionIndex % Width);
        // From 25 to 50 percent of 12 columns gives columns 3 to 6, where the range's 3 rewards
        // must lie.
        Assert.Equal(3, State.ClearableRewards.Count(item => item.FlatGridPositionIndex % Width is >= 3 and <= 6));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_mission_is_found_fed_by_tiles_and_paid_when_it_is_claimed_or_else_at_the_end(bool isClaimed)
    {
        Join();
        Give(Drill, 1);
        // The mission lies somewhere in column 1, so drilling that column uncovers it whatever its
        // row.
        World.Execute(Use(Drill, 1, 1));
        World.Execute(new ZoneTileEventCollectMissionItemAction { FlatIndex = State.ActivatableMissions[0].FlatGridPositionIndex,
            MissionItemId = Step1 });
        World.Execute(Use(Key.Energy, 2, 1));
        World.Refuses(new ZoneTileEventClaimMissionAction { Id = Step1 },
            $"Cannot claim TileEvent mission {Step1} - not all progress conditions are met");
        World.Execute(Use(Key.Energy, 3, 1));
        World.Execute(Use(Key.Energy, 4, 1));
        // Three tiles have been dug since the mission was taken up, yet the Dough stops at the 2
        // its objective asks for.
        Assert.Equal(2, World.Stock(Key.Dough));

        if (isClaimed)
        {
            World.Execute(new ZoneTileEventClaimMissionAction { Id = Step1 });
            Assert.Equal([0, 8], Stock(Key.Dough, Key.Corn));
            Assert.Equal(1, Tiles.GetOpenMissionSlotsAmount(World.Now));
            Assert.Equal(1, Tiles.GetMissionsInfo(World.Now).ClaimedMissionsAmount);
        }

        GoToDay(4);
        // Supplies a ranking so that the event can end; it brings no Corn of its own, which keeps
        // the 8 below attributable to the mission.
        World.Execute(new ZoneSetDummyFinalRankingForActiveEventsAdminAction());
        // A completed mission that was not claimed is still owed, while a claimed one must not be
        // paid again; the total is 8 either way.
        Assert.Equal(isClaimed ? [] : [Corn(8)], Tiles.GetUncollectedEndRewards(World.Now).Where(reward => reward.ZoneType == Key.Corn));
        World.Execute(new ZoneFinishTileEventAction());
        Assert.Equal(8, World.Stock(Key.Corn));
    }

    [Fact]
    public void A_stage_finished_on_the_last_day_pays_what_lies_uncovered_and_the_event_ends_and_comes_again()
    {
        // Day 2 is the last of the event's days, and its number is passed on to the daily ranking
        // below.
        GoToDay(2);
        Join();
        World.Refuses(new ZoneFinishTileEventStageAction(), "Cannot finish event stage that is not completed");
        ClearBoard();
        // The three stars are uncovered but not collected: the rating is 0 without them and 3 with
        // them.
        Assert.Equal((0, 3), (Tiles.GetStarRatingOnCurrentStage(false), Tiles.GetStarRatingOnCurrentStage(true)));

        World.Execute(new ZoneFinishTileEventStageAction());
        Assert.Equal([3, 5], Stock(Key.TileEventStar, Key.Butter));
        // The uncovered mission is taken up when the stage finishes, and therefore does not lie on
        // the new board again.
        Assert.Equal([Step1], State.ActiveMissions.Select(active => active.Mission));
        Assert.Empty(State.ClearableMissions);
        Assert.Equal(["x???", ".x??", "x???"], View());

        GoToDay(4);
        World.Refuses(Final(Key.TileEvent, rank: 10, dailyRank: 0), "Invalid rank 10 must be 0 - 9");
        World.Execute(Final(Key.TileEvent, rank: 0, day: 2, dailyRank: 0));
        Assert.Equal(typeof(ZoneFinishedTileEventEvent), World.MessagesOf(new ZoneTileEventCollectDailyRankingRewardsAction())[^1]);
        Assert.Equal(
            [typeof(ZoneFinishedEventEvent), typeof(ZoneFinishedTileEventEvent)], World.MessagesOf(new ZoneFinishTileEventAction())[^2..]);
        // The 3 stars pass the milestone at 2 and pay 4 Milk, ranks pay 9 + 2 Corn, and the 30
        // unspent Currency become 10 Stones. The mission's 8 Corn are absent, as its Dough was
        // never gathered.
        Assert.Equal([4, 11, 3, 10], Stock(Key.Milk, Key.Corn, Key.Eggs, Key.Stones));

        GoToDay(10);
        World.Execute(new ZoneParticipateOnTileEventAction { EventId = Second });
        Assert.Equal((0, 0), (Tiles.GetFinishedStageAmount(), State.ActiveMissions.Count));
    }

    [Fact]
    public void Its_shops_sell_an_offer_again_and_again()
    {
        Join();
        for (var i = 0; i < 2; i++)
        {
            World.Execute(new ZoneTileEventShopPurchaseAction { OfferIndex = 0 });
            World.Execute(new ZoneTileEventPersistentShopPurchaseAction { OfferIndex = 0 });
        }

        // Two rounds at 10 and 5 use up exactly the 30 Currency handed out on joining.
        Assert.Equal([0, 2, 2], Stock(Currency, Key.Eggs, Bomb));
        World.Refuses(new ZoneTileEventShopPurchaseAction { OfferIndex = 0 }, "Not enough Plank to purchase TileEvent shop offer");
    }

    [Fact]
    public void A_board_that_cannot_be_made_keeps_the_player_from_joining()
    {
        // The board has 12 times 3 = 36 tiles, so 99 rewards run out of places. Config builds new
        // lists on each call, so the change stays in this test.
        Design.TileEventConfigs[0].TileRewards[0].SpawnRanges.Add(new() { RangeEndPercentage = 100, RangeSpawnAmount = 99 });

        World.Refuses(
            new ZoneParticipateOnTileEventAction { EventId = First },
            $"Cannot populate possible spawn positions because none exist for reward config {Step2}");
    }

    /// <summary>
    /// Digs along the middle row from the start until the exit at (11, 1) comes into view, finishes
    /// the stage and then digs on the next board, so that the replay also covers the making of a
    /// second board. The factory supplies a fresh world for each run.
    /// </summary>
    [Fact]
    public void It_plays_the_same_from_a_saved_game() => World.Replays(
        () => new TileEventTests().World,
        [
            new ZoneParticipateOnTileEventAction { EventId = First },
            .. Enumerable.Range(1, 10).Select(x => (IZoneAction)Use(Key.Energy, x, 1)),
            new ZoneFinishTileEventStageAction(),
            Use(Key.Energy, 1, 1),
        ]);

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Stars_are_found_even_while_the_event_is_switched_off(bool isSwitchedOn, int counted)
    {
        Join();
        Give(Currency, 1);
        Assert.Equal(new($"{First}", new(Currency, 1), "EventAction"), World.Published<ZoneEventCurrencyReceiveEvent>().Last());
        // The flag is set only after joining, so the event is already in the player's state when
        // it is switched off; the star then still enters the stock but is not counted for the
        // stage.
        World.FeatureFlags[nameof(GameFeatureFlags.TILE_EVENT)] = isSwitchedOn;
        World.Reload();

        Give(Key.TileEventStar, 1);

        Assert.Equal(counted, State.StarsCollectedOnCurrentStage);
        Assert.Equal(Key.TileEventStar, World.Published<ZoneItemAddedOrRemovedEvent>().Last().ResourceType);
    }

    /// <summary>
    /// Tiles on the board are numbered row by row, unlike the cells of a slice: (1, 1) is 1 + 12 =
    /// 13.
    /// </summary>
    private static ZoneTileEventUseToolAction Use(Key tool, int x, int y) => new() { Tool = tool, FlatIndex = x + y * Width };

    private static ZoneTileEventTileType TypeOf(char tile) => tile switch
    {
        'S' => ZoneTileEventTileType.MapStart,
        'E' => ZoneTileEventTileType.MapEnd,
        '.' => ZoneTileEventTileType.Empty,
        '#' => ZoneTileEventTileType.HardBlock,
        _ => ZoneTileEventTileType.NormalObstacle,
    };

    /// <summary>
    /// Every tool may be used on an occupied tile except the bomb, and none of them can break a
    /// hard block.
    /// </summary>
    private static ZoneTileEventTileToolConfig Tool(Key key, ZoneTileEvenToolDestructionType pattern) => new()
    {
        ToolKey = key,
        DestructionType = pattern,
        CanBePlacedOnNonEmptyTiles = key != Bomb,
        TileTypeTargets = [ZoneTileEventTileType.NormalObstacle],
    };

    /// <summary>
    /// Only normal obstacles have an energy cost, which is how ClearBoard tells them from hard
    /// blocks and the exit. Amounts are kept small so that one test can reach them: a single
    /// mission slot, a star milestone at 2 and enough Currency for two rounds of shopping.
    /// </summary>
    private static ZoneTileEventConfig Config(EntityId id) => new()
    {
        EventId = id,
        PassEventId = Pass,
        EventCurrency = Currency,
        InitialEventCurrency = 30,
        Slices = [Pass],
        NormalObstacleTiles = [new() { EnergyCost = 2 }],
        HardBlockerTiles = [new()],
        MapEndTiles = [new()],
        Tools =
        [
            Tool(Key.Energy, ZoneTileEvenToolDestructionType.SingleCell),
            Tool(Drill, ZoneTileEvenToolDestructionType.ExpandingColumn),
            Tool(Bomb, ZoneTileEvenToolDestructionType.SurroundingCells),
        ],
        MissionFreeSlotsAmount = 1,
        Missions = [new() { EntityId = Step1, ObjectiveSpawnChanceInPercent = 100, MissionObjectives = [new(Key.Dough, 2)],
            Rewards = [Corn(8)] }],
        MissionsSpawnRanges = [new() { RangeStartPercentage = 5, RangeEndPercentage = 10, RangeSpawnAmount = 2 }],
        TileRewards =
        [
            new()
            {
                EntityId = Step2,
                Rewards = [new(Key.TileEventStar, 1)],
                SpawnRanges = [new() { RangeStartPercentage = 25, RangeEndPercentage = 50, RangeSpawnAmount = 3 }],
            },
        ],
        ShopOffers = [new() { Offer = [Eggs(1)], EventCurrencyCosts = 10 }],
        ShopSpecialOffers = [new()],
        ShopOffersAmount = 1,
        TileEventShopOffers = [new() { Offer = [new(Bomb, 1)], Cost = new(Currency, 5) }],
        RankingBracketSize = 10,
        RankingRewardRanges = [new() { PlayerAmount = 1, Rewards = [Corn(9)] }],
        DailyRankingRewardRanges = [new() { PlayerAmount = 1, Rewards = [Corn(2)] }],
        EndEventItemConversions = Conversions,
        StarMeterMilestoneConfig = new()
        {
            NormalRewards = [Milestone(Step3, 2, Milk(4))],
            InfiniteRewards = [Milestone(Pass, 10, Milk(1))],
            FinishedStageStarsReward = [new(Key.Butter, 5)],
        },
    };

    private void Join() => World.Execute(new ZoneParticipateOnTileEventAction { EventId = First });

    /// <summary>Returns the first four columns, where ? is hidden, x is an obstacle and . is free.</summary>
    private string[] View() => [.. Enumerable.Range(0, 3).Select(y => string.Concat(Enumerable.Range(y * Width, 4)
        .Select(tile => !Tiles.IsTileVisible(tile) ? '?' : Tiles.IsTileEmpty(tile) ? '.' : 'x')))];

    /// <summary>
    /// Goes column by column and takes the middle row first, because that tile was revealed by the
    /// column before it and in turn reveals those above and below. It digs 26 obstacles at 2
    /// energy, 52 of the 100 in stock.
    /// </summary>
    private void ClearBoard()
    {
        for (var x = 0; x < Width; x++)
        {
            foreach (var y in new[] { 1, 0, 2 })
            {
                if (Tiles.TryGetTileInfo(x, y, out var tile) && tile is { IsVisible: true, IsEmpty: false, EnergyCost: > 0 })
                    World.Execute(Use(Key.Energy, x, y));
            }
        }
    }
}
