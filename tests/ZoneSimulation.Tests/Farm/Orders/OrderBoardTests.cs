/*
 * Tests the order board through player actions: which orders fill the slots, what a delivery costs
 * and pays, and how a delivered or deleted order is replaced. The constructor stocks 20 wheat; a
 * test then adjusts Design or Config, calls Open to set the order lists and fill the slots, and
 * runs Deliver, Delete or Skip against World. Config has to be complete before Open, because
 * filling the board already draws from it. Orders are built so that the id is also the wheat they
 * cost, which lets the expected slots and balances be read from the ids alone.
 */
using Modules.ZoneSimulation.Actions.Orders;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class OrderBoardTests : Farmstead
{
    /// <summary>
    /// Twenty wheat pays for Order(20) at most, so Order(23) falls three short. Several deliveries
    /// in one test share this stock.
    /// </summary>
    public OrderBoardTests() => World.Player.StorageContent.Add(new(Key.Wheat, 20));

    private IZoneOrderBoardLogic Board => Zone.OrderBoardLogic;

    /// <summary>
    /// The setter puts a changed copy back into the design list, so tests write Config = Config
    /// with { ... }. Index 0 is the regular board and index 1 the rift board.
    /// </summary>
    private ZoneOrderBoardConfig Config
    {
        get => Design.OrderBoardConfigs[0];
        set => Design.OrderBoardConfigs[0] = value;
    }

    /// <summary>
    /// Order ids in slot order, so the position in the sequence is the slot index used by Deliver
    /// and Delete.
    /// </summary>
    private IEnumerable<int> Shown => Board.GetAllOrders().Select(id => id.Key);

    [Fact]
    public void A_delivery_pays_counts_for_quests_and_brings_the_next_order()
    {
        var orders = CountForQuest(Key.QuestActionCompleteOrder);
        var coins = CountForQuest(Key.QuestActionCollectRewardFromOrderboard);
        Open([Order(1), Order(2), Order(3), Order(4)]);

        Assert.EndsWith("OrderComplete OrderAddedToBoard", Told(Deliver(1)));

        // Order 2 costs 2 of the 20 wheat and pays 20 coins on top of the 100 already owned.
        Assert.Equal((18, 120), (Owned(Key.Wheat), Owned(Key.SoftCurrency)));
        Assert.Equal((1, 20), (orders(), coins()));
        Assert.Equal([1, 4, 3], Shown);
        // The entity of the delivered order has to be gone, not just taken off its slot.
        Assert.False(Zone.ZoneTypeLogic.TryGet(new(2), out _));
        Assert.True(Board.IsOrderFulfillable(1, Now));

        World.Execute(Deliver(0));
        // The list has run out after 4, so the search starts over. Order 1 has just been delivered
        // and 3 and 4 are on the board, which leaves 2.
        Assert.Equal([2, 4, 3], Shown);
    }

    [Fact]
    public void A_boost_raises_what_is_paid_but_not_what_is_reported()
    {
        const Key Boost = Key.MasonFriendshipProductionBoost;
        // The boost needs both the building and the matching NPC, hence the Npc set on order 1
        // below.
        Design.OrderRewardBoostConfig = [new() { ZoneType = Boost, NpcType = Key.InventorNPC, ItemType = Key.SoftCurrency, Percent = 50 }];
        Open([Order(1) with { Npc = Key.InventorNPC }, Order(2), Order(3), Order(4)]);
        Give(Boost, 1);

        World.Execute(Deliver(0));

        // Half of 10 coins is added, so 15 are paid. The event still carries 10, despite the name
        // BoostedRewards.
        Assert.Equal([Coins(15)], LootOf(EntityId.Invalid));
        Assert.Equal([Coins(10)], World.Published<ZoneOrderCompleteEvent>().Single().BoostedRewards);
    }

    [Fact]
    public void Missing_goods_refuse_unless_gems_make_up_for_them()
    {
        Open([Order(23), Order(2), Order(3), Order(4)]);
        Assert.False(Board.IsOrderFulfillable(0, Now));
        World.Refuses(Deliver(0), "Not enough Wheat, current Amount: 20, requested: 23");

        World.Execute(Deliver(0) with { ForHardCurrency = true });
        // Three wheat are missing and cost three of the 10 gems; the 20 in stock are used up
        // first.
        Assert.Equal((0, 7), (Owned(Key.Wheat), Owned(Key.HardCurrency)));
    }

    [Fact]
    public void A_deleted_order_is_replaced_behind_a_cooldown_that_gems_skip()
    {
        Open([Order(1), Order(2), Order(3), Order(4)]);
        // Order 4 takes slot 0 at once, but the scheduled process keeps it from being delivered.
        Assert.Equal("OrderRemovedFromBoard ProcessScheduled OrderAddedToBoard", Told(Delete(0)));

        WaitUntil(59);
        World.Refuses(Deliver(0), "Cannot complete order on slot 0, because it is on cooldown");
        World.Refuses(Skip(new(4), gems: false), "Cannot skip timer of orderboard slots without Hard Currency");
        // The cooldown belongs to the replacement, so the skip is addressed to order 4 and not to
        // the deleted order 1.
        World.Execute(Skip(new(4)));
        World.Execute(Deliver(0));

        Assert.Equal(9, Owned(Key.HardCurrency));
        // A skipped cooldown must not leave its process behind once the order is delivered.
        Assert.Empty(World.Home.ProcessData);
    }

    [Fact]
    public void Scripted_orders_come_first_and_never_again()
    {
        // Order 13 is held back until level 2, so only two of the three scripted orders are on
        // offer at first and order 1 fills the last slot.
        Config = Config with { TutorialOrders = [Scripted(11), Scripted(12), Scripted(13) with { OrderUnlockLevel = 2 }] };
        Open([Order(1), Order(2), Order(3), Order(4)]);
        Assert.Equal([11, 12, 1], Shown);

        World.Execute(Deliver(0));
        World.Execute(Delete(1));
        // Which scripted orders were used has to survive saving: after the reload, slot 2 gets 4
        // and not 11 or 12 again.
        World.Reload();
        World.Execute(Deliver(2));
        Assert.Equal([2, 3, 4], Shown);

        // Ten experience reach level 2. That frees order 13, which then goes ahead of the regular
        // orders.
        Give(Key.CharacterXp, 10);
        World.Execute(Deliver(0));
        Assert.Equal([13, 3, 4], Shown);
    }

    [Fact]
    public void Orders_of_friends_and_one_rare_order_too_many_are_passed_over()
    {
        Config = Config with { MaxToolOrders = 1 };
        // Rare(1) uses up the limit of one, so Rare(2) is skipped, and so is the friendship order
        // 3. Slots get 1, 4 and 5.
        Open([Rare(1), Rare(2), Order(3) with { OrderType = ZoneOrderType.Friendship }, Order(4), Order(5)]);

        Assert.Equal([1, 4, 5], Shown);
        // Slot 3 lies behind the three open slots and reads as locked.
        Assert.Equal(
            [OrderCategory.Locked, OrderCategory.Rare, OrderCategory.Regular], [.. new[] { 3, 0, 1 }.Select(Board.GetOrderCategory)]);
        // Orders 1 and 5 are on the board, 2 and 3 are barred, and 4 may not follow itself, so
        // slot 1 has no successor and the whole action is refused.
        World.Refuses(Deliver(1), "Cannot find next order on player level 1");
        World.Refuses(Delete(1), "Cannot find next order on player level 1");
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void An_order_that_raises_the_level_needs_orders_of_that_level_for_the_new_slot_and_its_own(int orders, bool isAccepted)
    {
        // Index 1 holds level 2, which opens a fourth slot here.
        Design.ZonePlayerLevelConfig[1] = Design.ZonePlayerLevelConfig[1] with { OrderSlots = 4 };
        // The second list is for level 2. Delivering order 1 reaches that level and needs two
        // orders from it: the new slot 3 takes 6 first, then slot 0 takes 7. With only order 6 the
        // delivery is refused.
        Open([Order(1) with { Reward = [new(Key.CharacterXp, 10)] }, Order(2), Order(3)], [.. Enumerable.Range(6, orders).Select(Order)]);

        if (isAccepted)
            World.Execute(Deliver(0));
        else
            World.Refuses(Deliver(0), "Cannot find next order on player level 2");

        Assert.Equal(isAccepted ? [7, 2, 3, 6] : [1, 2, 3], Shown);
    }

    [Fact]
    public void What_cannot_be_done_changes_nothing()
    {
        // Order 2 lists coins before the reward that cannot be granted, so a delivery that paid
        // reward by reward would fail halfway.
        Open([Order(1) with { CanBeDeleted = false }, Order(2) with { Reward = [Coins(5), Ungrantable] }, Order(3), Order(4)]);

        World.Refuses(Delete(0), "The order on slot 0 cannot be deleted");
        World.Refuses(Deliver(1), NotGrantable);
        World.Refuses(Deliver(3), "Can not get order slot with id 3 / 3");
        // The range in the message is half open: slots 0, 1 and 2 are valid.
        World.Refuses(Delete(-1), "Slot -1 is not in valid range [0;3[");
    }

    [Fact]
    public void The_rift_board_waits_for_its_feature_and_shares_the_position_in_the_list()
    {
        var riftOrders = CountForQuest(Key.QuestActionCompleteRiftOrder);
        Design.ZonePlayerLevelConfig[0] = Design.ZonePlayerLevelConfig[0] with { RiftOrderSlots = 1 };
        Design.OrderBoardConfigs[1] = Design.OrderBoardConfigs[1] with { FeatureUnlockKey = Key.RiftFeature };
        Open([Order(1), Order(2), Order(3), Order(4), Order(5)]);
        Fill(Zone.RiftOrderBoardLogic);
        World.Refuses(
            new ZoneRiftOrderCompleteAction { SlotIndex = 0 }, "Cannot complete order since the feature RiftFeature is not unlocked");

        World.Player.UnlockedFeatures.Add(Key.RiftFeature);
        World.Reload();
        World.Execute(Deliver(0));
        World.Execute(new ZoneRiftOrderCompleteAction { SlotIndex = 0 });

        var next = Zone.RiftOrderBoardLogic.GetSlotData(0).OrderConfigData;
        // The order is recognised by its 5 wheat, as in Order(5): the rift board continues in the
        // list instead of starting again at 1. It also counts for a quest of its own.
        Assert.Equal((5, Key.RiftOrderBoardSlot, 1), (next.Stacks[0].Value, Zone.ZoneTypeLogic.Get(next.OrderId), riftOrders()));
    }

    [Fact]
    public void The_board_goes_the_same_way_after_every_save() => World.Replays(
        () =>
        {
            // The factory builds a complete farm of its own, so the replay does not depend on this
            // instance's World.
            var farm = new OrderBoardTests();
            farm.Config = farm.Config with { TutorialOrders = [.. Enumerable.Range(4, 5).Select(Scripted)] };
            farm.Open([Order(1), Order(2), Order(3), Order(9)]);
            // The steps depend on each other. Scripted orders 4, 5 and 6 open the board,
            // delivering 4 brings 7, and deleting 5 brings 8 behind a cooldown, which is why the
            // skip names order 8.
            return farm.World;
        },
        Deliver(0), Delete(1), Skip(new(8)), Deliver(1), Delete(2), Deliver(0) with { ForHardCurrency = true });

    [Fact]
    public void A_level_opens_a_slot_of_the_rift_board_whose_orders_are_dropped_and_hurried_like_any()
    {
        Design.ZonePlayerLevelConfig[1] = Design.ZonePlayerLevelConfig[1] with { RiftOrderSlots = 1 };
        // The one list given here also serves level 2. It has two orders, so deleting the shown
        // one must bring the other.
        Design.OrderBoardConfigs[1] = Design.OrderBoardConfigs[1] with
        {
            FeatureUnlockKey = Key.RiftFeature, OrdersByLevel = [new() { Orders = [Order(21), Order(22)] }],
        };
        World.Player.UnlockedFeatures.Add(Key.RiftFeature);
        Design.SkipTimeConfigs = [new() { ProductionSkipCost = 2 }];
        Open([Order(1), Order(2), Order(3), Order(4)]);
        Give(Key.CharacterXp, 10);
        var shown = Shown.ToList();
        var first = Zone.RiftOrderBoardLogic.GetSlotData(0).OrderConfigData.OrderId;

        World.Execute(new ZoneRiftOrderDeleteAction { SlotIndex = 0 });
        var next = Zone.RiftOrderBoardLogic.GetSlotData(0).OrderConfigData.OrderId;
        World.Execute(Skip(next));

        Assert.NotEqual(first, next);
        Assert.Equal(shown, Shown);
        // Starting from 10 gems, the skip takes the 2 set as ProductionSkipCost above.
        Assert.Equal(10 + 1 - 2, Owned(Key.HardCurrency));
    }

    /// <summary>
    /// The first list is for player level 1, the next for level 2. Other settings made on Config
    /// beforehand, such as TutorialOrders, are kept.
    /// </summary>
    private void Open(params List<ZoneOrderConfigData>[] levels)
    {
        Config = Config with { OrdersByLevel = [.. levels.Select(orders => new ZoneOrderBoardLevelConfig { Orders = orders })] };
        Fill(Board);
    }

    /// <summary>
    /// Slots have to be unlocked before the update, which can only put orders into slots that
    /// exist.
    /// </summary>
    private void Fill(IZoneOrderBoardLogic board) => Do(_ =>
    {
        board.UnlockOrderSlotsForLevel(1);
        board.UpdateOrderBoard(1);
    });

    /// <summary>Creates an order for as much wheat as its id says. It pays ten coins for each.</summary>
    private static ZoneOrderConfigData Order(int id) => new()
    {
        OrderId = new(id), OrderType = ZoneOrderType.AutoGenerated, Stacks = [new(Key.Wheat, id)], Reward = [Coins(10 * id)],
            CanBeDeleted = true,
    };

    private static ZoneOrderConfigData Scripted(int id) => Order(id) with { OrderType = ZoneOrderType.Scriptable };

    /// <summary>
    /// Pays a plank instead of coins; the order type is what counts towards MaxToolOrders.
    /// </summary>
    private static ZoneOrderConfigData Rare(int id) => Order(id) with { OrderType = ZoneOrderType.RareItems, Reward = [new(Key.Plank, 1)] };

    private static ZoneOrderCompleteAction Deliver(int slot) => new() { SlotIndex = slot };

    private static ZoneOrderDeleteAction Delete(int slot) => new() { SlotIndex = slot };
}
