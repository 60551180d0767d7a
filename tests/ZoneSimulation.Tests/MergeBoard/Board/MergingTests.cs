/*
 * Covers what happens when an item is dropped on a cell, and what follows from a merge: uncovered
 * neighbours, loot, bubbles, stickers and gifts. Most cases write a layout, run actions through a
 * Bench and compare the layout afterwards. Tests with special loot or combinations change the
 * design before Start. The random test at the end checks the same rules together by counting nails
 * over thousands of moves.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergingTests
{
    private const Key BoardKey = Bench.BoardKey;

    /// <summary>
    /// The first item is dropped on the second cell. A hidden match still merges, while a covered
    /// or locked one leaves the board unchanged. Match and locked box combine in either order. In
    /// the two-row case the merge at (1, 0) uncovers the cells to its right and below, but not the
    /// diagonal ones, and the item below stays hidden. A neighbour that is locked as well stays
    /// covered.
    /// </summary>
    [Theory]
    [InlineData("n .", ". n")]
    [InlineData("n n", ". h")]
    [InlineData("n n?", ". h")]
    [InlineData("n h", "h n")]
    [InlineData("m m", "m m")]
    [InlineData("x B", ". G")]
    [InlineData("B x", ". G")]
    [InlineData("n h?", "n h?")]
    [InlineData("n n#", "n n#")]
    [InlineData("n n5", "n n5")]
    [InlineData("n n h# / x# x?# x# ", ". h h / x# x? x#")]
    [InlineData("n n h#5", ". h h#5")]
    public void A_drop_moves_merges_swaps_or_does_nothing(string before, string after) =>
        new Bench(before).Start().Do(Bench.Drag(0, 0, 1, 0)).Shows(after);

    /// <summary>
    /// "n?# n" is both hidden and covered, and the hidden state is reported first. In "n" the board
    /// is one cell wide, so it is the target that lies outside.
    /// </summary>
    [Theory]
    [InlineData(". n", "start cell empty")]
    [InlineData("n?# n", "Not allowed to move hidden object {0}")]
    [InlineData("n# n", "Not allowed to move covered object {0}")]
    [InlineData("n5 .", "Not allowed to move locked entity. {0}")]
    [InlineData("n", "cell out of bounds")]
    public void Only_free_items_can_be_dragged(string layout, string refusal)
    {
        var bench = new Bench(layout).Start();
        bench.World.Refuses(Bench.Drag(0, 0, 1, 0), string.Format(refusal, bench.At(0)));
    }

    [Fact]
    public void A_merge_tells_what_it_did_in_order()
    {
        var bench = new Bench("n n? x# . .");
        bench.Design.MergeTwoCombinationConfig[0] = Bench.Combination(Nail, Nail, Hinge) with { SpawnExtraLootTable = Crate };
        bench.Design.MergeTwoWeightedLootTableConfigs.Add(new() { ZoneType = Crate, Production = Bench.Table((Coins, 1)) });
        // The id is read before the drag, because the published fact names the item that lay on
        // the target as well as the one found there afterwards.
        var target = bench.Start().Unlock(Key.MergeTwoItemBubbleFeature).At(1);

        // The coin from the loot table lands in the cell the nail left, and the bubble takes the
        // last free cell.
        bench.Do(Bench.Drag(0, 0, 1, 0)).Shows("$ h x . h°");

        Assert.Equal(
            ["Uncovered", "Removed", "Added", "Added", "Merged"],
            bench.World.Published<IMessage>()
                .Select(fact => fact.GetType().Name)
                .Where(name => name.StartsWith("MergeTwoBoardItem"))
                .Select(name => name[17..]));
        Assert.Equal(
            new(BoardKey, target, true, bench.At(1), Hinge, Nail, 1, false), bench.World.Published<MergeTwoBoardItemMerged>().Single());
    }

    [Fact]
    public void Loot_waits_as_a_gift_when_a_producer_has_taken_the_last_cell()
    {
        var bench = new Bench("P n n");
        bench.Design.MergeTwoCombinationConfig[0] = Bench.Combination(Nail, Nail, Hinge) with { SpawnExtraLootTable = Crate };
        bench.Design.MergeTwoWeightedLootTableConfigs.Add(new() { ZoneType = Crate, Production = Bench.Table((Coins, 1)) });

        // The drag frees the middle cell, and the pot fills it with a match before the loot is
        // placed. The coin then finds no room and becomes a pending gift.
        bench.Start().Do(Bench.Drag(1, 0, 2, 0)).Shows("P x h");

        Assert.Equal(1, bench.Zone.MergeTwoPendingGiftsLogic.GetPendingGiftAmount(BoardKey));
    }

    [Fact]
    public void Cells_unlock_with_the_level_and_reveal_their_stickers()
    {
        var bench = new Bench("m2 h?2 x3").Start();
        Assert.False(bench.Board.HasUnlockableSlots(BoardKey));
        Assert.False(bench.Zone.MergeTwoCollectionsLogic.IsKnown(Mallet));

        // Ten points of experience are enough for level 2 but not for level 3, so the last cell
        // stays locked.
        Assert.True(bench.Grant(Key.CharacterXp, 10).Board.HasUnlockableSlots(BoardKey));
        bench.Do(new ZoneMergeTwoUnlockLevelTilesAction { BoardZoneType = BoardKey }).Shows("m h? x3");

        // The chain is nail, hinge, mallet. The hinge's cell is unlocked, but the hinge itself is
        // still hidden and so remains a hint.
        Assert.Equal(["Hint", "Hint", "Known"], bench.Board.GetMergeChain(Nail).Select(link => link.State.ToString()));
    }

    [Fact]
    public void A_sticker_pays_one_diamond_once()
    {
        // The drawer counts as known because it lies on the board from the start. No nail does, so
        // its reward is refused below.
        var bench = new Bench("D").Start().Do(new ZoneCollectMergeTwoCollectionRewardAction { Item = Drawer });

        Assert.Equal(11, bench.World.Player.HardCurrency);
        Assert.False(bench.Zone.MergeTwoCollectionsLogic.HasUncollectedRewards());
        bench.World.Refuses(new ZoneCollectMergeTwoCollectionRewardAction { Item = Drawer },
            "Not allowed to collect reward for item with state RewardCollected");
        bench.World.Refuses(
            new ZoneCollectMergeTwoCollectionRewardAction { Item = Nail }, "Not allowed to collect reward for item with state Hint");
    }

    [Fact]
    public void A_chain_that_runs_in_a_circle_still_ends()
    {
        var bench = new Bench("n n");
        // Closes the circle nail, hinge, mallet, nail. The chain must list each item once, and the
        // search for a producer of the locked box, which nothing produces, must come to an end
        // too.
        bench.Design.MergeTwoCombinationConfig.Add(Bench.Combination(Mallet, Mallet, Nail));

        bench.Start().Do(Bench.Drag(0, 0, 1, 0));

        Assert.Equal(3, bench.Board.GetMergeChain(Hinge).Count);
        Assert.Equal(Key.None, bench.Zone.MergeTwoProducerLogic.FindProducerType(LockedBox));
    }

    [Theory]
    [InlineData("n?")]
    [InlineData("D")]
    [InlineData("$")]
    public void The_player_can_not_throw_away_what_matters(string item)
    {
        var bench = new Bench(item + " n").Start();
        // The plain nail beside the item can be deleted, which shows that the refusal below is due
        // to the item and not to the action.
        bench.Do(new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = BoardKey, BoardItemEntityId = bench.At(1) }).Shows(item + " .");
        bench.World.Refuses(new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = BoardKey, BoardItemEntityId = bench.At(0) }, "Can't destroy item by user.");
    }

    [Fact]
    public void Gifts_come_oldest_first_to_the_lower_left_and_wait_while_the_board_is_full()
    {
        var take = new ZoneMergeTwoConsumeNextPendingGiftAction { BoardZoneType = BoardKey };
        var bench = new Bench("D . / . D").Start().Grant(Mallet, 1).Grant(Hinge, 2);

        // The mallet was granted first and goes to the lower left. The first hinge takes the
        // remaining cell, and the second one has to wait.
        bench.Do(take).Do(take).Shows("D h / m D");
        bench.World.Refuses(take, "Board is full");

        bench.Do(new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = BoardKey, BoardItemEntityId = bench.At(0, 1) }).Do(take);
        // Merging the two hinges frees a cell, so this refusal can only come from the empty queue
        // and not from a full board.
        bench.Do(Bench.Drag(0, 1, 1, 0)).World.Refuses(take, "No gift is waiting");
    }

    [Fact]
    public void Four_bubbles_a_day_are_free_and_one_left_alone_leaves_its_reward()
    {
        var bench = new Bench("n n . . . . . .").Start().Unlock(Key.MergeTwoItemBubbleFeature).Do(Bench.Drag(0, 0, 1, 0));
        var bubbles = bench.Zone.MergeTwoItemBubbleLogic;
        // Each round buys the bubble at x and spawns the next one in the last free cell, x - 1.
        // That makes five purchases: four are free and the fifth costs 3 diamonds.
        for (var x = 7; x > 2; x--)
        {
            bench.Do(new ZoneMergeTwoPurchaseItemBubbleAction { BoardZoneType = BoardKey, ItemId = bench.At(x) });
            bench.Change(_ => bubbles.SpawnItemBubble(BoardKey, Hinge, bench.World.Now));
        }

        Assert.Equal(10 - 3, bench.World.Player.HardCurrency);
        // Two plain hinges would merge, but one in a bubble swaps places instead.
        bench.Do(Bench.Drag(2, 0, 1, 0)).Shows(". h° h h h h h h");
        Assert.False(bubbles.IsBubbleExpired(bench.At(1), bench.World.Now.AddSeconds(59)));
        Assert.True(bubbles.IsBubbleExpired(bench.At(1), bench.World.Now.AddSeconds(61)));
        // A day later the free purchases are available again, so the price is back to 0.
        Assert.Equal(0, bubbles.GetBubblePopCost(bench.At(1), bench.World.Now.AddDays(1)));

        bench.Do(new ZoneMergeTwoAutoPopItemBubbleAction { BoardZoneType = BoardKey, BoardItemEntity = bench.At(1) })
            .Shows(". $ h h h h h h");
    }

    [Fact]
    public void Thousands_of_random_moves_lose_and_double_no_item()
    {
        var bench = Create();
        var random = new Random(26);
        var accepted = new List<IZoneAction>();
        var nailsMade = 0;
        // Watching begins after the bench has been created, so the nails of the layout are counted
        // in nailsAtStart and not as made.
        bench.World.Hub.WatchAll(fact => nailsMade += fact is MergeTwoBoardItemProduced { ItemType: Nail } ? 1 : 0);
        var nailsAtStart = Nails();
        var nailsGone = 0;

        for (var i = 0; i < 5000; i++)
        {
            var x = random.Next(4);
            var y = random.Next(3);
            var slot = random.Next(2);
            // The range decides how often a move is tried: 4 of 12 are taps (3 to 6) and 5 of 12
            // are drags (7 to 11). Slot index and item are drawn separately, so some retrievals
            // name the wrong slot.
            IZoneAction action = random.Next(12) switch
            {
                0 => new ZoneMergeTwoMoveItemToInventoryAction { BoardZoneType = BoardKey, Position = new(x, y) },
                1 => new ZoneMergeTwoMoveItemFromInventoryAction { BoardZoneType = BoardKey, Item = Stored()[slot],
                    InventorySlotIndex = random.Next(2) },
                2 => new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = BoardKey, BoardItemEntityId = bench.At(x, y) },
                < 7 => bench.Tap(x, y),
                _ => Bench.Drag(x, y, random.Next(4), random.Next(3)),
            };
            action.ExecutionTime = bench.World.Now.AddSeconds(5);
            // Must be counted before the action, when the item is still on the board. It is added
            // to nailsGone only if the action is accepted.
            var deleted = action is ZoneMergeTwoDeleteBoardItemAction ? NailsIn(bench.At(x, y)) : 0;
            try
            {
                bench.Do(action);
                accepted.Add(action);
                nailsGone += deleted;
            }
            catch (ZoneSimulationException)
            {
                // Many of these moves are invalid. The sums below show whether refusing them has changed anything.
            }

            // Merging must keep the sum: two nails are worth one hinge (2), and two hinges one
            // mallet (4). Stored items count too, so moving them in or out changes nothing.
            Assert.Equal(nailsAtStart + nailsMade - nailsGone, Nails());
            Assert.Distinct(Items().Where(item => item != EntityId.Invalid));
        }

        // Guards against a run in which so few taps succeed that the sums prove little.
        Assert.InRange(nailsMade, 50, 5000);
        World.Replays(() => Create().World, accepted.Take(150));

        static Bench Create() => new Bench("D n? n# . / . n h P / n . G x").Start().Grant(Key.MergeTwoEnergy, 5);
        List<EntityId> Stored() => bench.Zone.MergeTwoInventoryLogic.GetInventory(BoardKey);
        IEnumerable<EntityId> Items() => bench.Board.GetBoard(BoardKey).Cells.Concat(Stored());
        int Nails() => Items().Sum(NailsIn);
        // Extend this when a new item can be made from nails, or the sum will drop at its first
        // merge.
        int NailsIn(EntityId item) => bench.Zone.ZoneTypeLogic.Get(item) switch { Nail => 1, Hinge => 2, Mallet => 4, _ => 0 };
    }
}
