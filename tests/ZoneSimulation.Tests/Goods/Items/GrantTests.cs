/*
 * Gives items through ItemLogic.Add and through the actions for purchases and support, then checks
 * where they end up, what quests and challenges count and which events are published. The
 * constructor defines the goods that need a design entry, and the helpers for giving, counting and
 * refusing are inherited. Counting has to be set up before the items are given, and changes of the
 * design have to come before CountForChallenge. EnsureGrantable is tested beside Add, because it
 * has to foresee what Add would refuse.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Pallmere.ZoneSimulation.Tests.MergeBoard;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Items;

/// <summary>Tests how items are given. Those of events and rifts have their own tests.</summary>
public class GrantTests : GoodsTest
{
    private const Key Snack = Key.EnergyConversionItem1, Outfit = Key.OutfitSummer2022;

    public GrantTests()
    {
        AllowInBarn(Key.DynamiteRegular);
        // Sends hay bales to the inventory of a stage instead of the common storage.
        Design.StorageItemConfigs.Add(new() { ZoneType = Key.HayBale, StorageBuilding = Key.StageInventory });
        Design.EnergyConsumablesConfig = [new() { ConsumableType = Snack, EnergyAmount = 5 }];
        Design.CharacterCustomizationConfigs = [new() { ZoneType = Outfit }];
        Design.FragmentConfig = [new() { Key = Key.LP_PlumTree_Fragments, Building = Key.LP_PlumTree }];
        Design.Pricing = [new() { ZoneType = Key.LP_PlumTree, Prices = [new() { Costs = [new(Key.LP_PlumTree_Fragments, 10)] }] }];
    }

    /// <summary>
    /// The expected stock includes what the player starts with, such as 10 + 2 hard currency and
    /// 100 + 2 soft currency. Two equal outfits are owned once, and a snack is eaten at once, so
    /// none is left. Both still count as 2 collected.
    /// </summary>
    [Theory]
    [InlineData(Key.RiftPoints, 2)]
    [InlineData(Key.HardCurrency, 12)]
    [InlineData(Key.SoftCurrency, 102)]
    [InlineData(Key.CharacterXp, 2)]
    [InlineData(Feed, 2)]
    [InlineData(Key.DynamiteRegular, 2)]
    [InlineData(Key.HayBale, 2)]
    [InlineData(Key.Wheat, 2)]
    [InlineData(Key.LP_PlumTree, 2)]
    [InlineData(Key.LP_PlumTree_Fragments, 2)]
    [InlineData(Key.InventorNPCShard, 2)]
    [InlineData(Key.NpcGachaPackPremium, 2)]
    [InlineData(Outfit, 1)]
    [InlineData(Snack, 0)]
    [InlineData(Key.TileEventStar, 0)]
    [InlineData(Key.Hourglass, 0)]
    public void An_item_reaches_its_owner_and_counts_as_collected(Key type, int owned)
    {
        // The quest comes first, because it adds a condition to the design, which
        // CountForChallenge then fixes.
        var forQuest = CountCollectedForQuest(type);
        var forChallenge = CountForChallenge(DailyChallengeTaskType.CollectItems, type);

        Do(_ => Items.Add(type, 2, ItemCollectContext.LevelUp));

        Assert.Equal((owned, 2, 2), (Owned(type), forQuest(), forChallenge()));
        // The event tells the amount given and the stock after it, so an outfit shows 2 given and
        // 1 owned.
        Assert.Equal(new(type, 2, owned, ItemCollectContext.LevelUp), World.Published<ZoneItemAddedOrRemovedEvent>().Last());
    }

    [Fact]
    public void Some_items_do_more_than_lie_there()
    {
        var energy = Owned(Key.Energy);

        Array.ForEach([Snack, Key.DynamiteRegular, Key.HayBale, Key.LP_PlumTree, Outfit], type => Give(type, 2));

        // Two snacks of 5 energy are used up on arrival.
        Assert.Equal(energy + 10, Owned(Key.Energy));
        Assert.True(Zone.UnlockLogic.IsFeatureUnlocked(Key.DynamiteFeature));
        Assert.Equal([new(Key.HayBale, 2)], World.Home.StageInventory);
        // Buildings aren't placed but wait among the rewards, at level 1.
        Assert.Equal(2, Zone.RewardOverviewLogic.GetAmountWithLevel(Key.LP_PlumTree, 1));
        // A new outfit is also put on.
        Assert.Equal(Outfit, World.Player.Customization.Outfit);
    }

    [Fact]
    public void Items_of_the_merge_board_wait_as_gifts_one_by_one()
    {
        var bench = new Bench("n .").Start().Grant(MergeItems.Hinge, 2);
        // Two hinges become two gifts, not one gift with an amount of 2.
        Assert.Equal(2, bench.Zone.MergeTwoPendingGiftsLogic.GetPendingGiftAmount(Bench.BoardKey));
    }

    [Fact]
    public void Features_and_the_weather_are_switched_by_any_amount()
    {
        Give(Key.QuestsFeature, 1);
        Assert.True(Zone.UnlockLogic.IsFeatureUnlocked(Key.QuestsFeature));

        // For a feature the amount is a switch: 1 unlocks it and 0 locks it. The weather changes
        // even with 0, an amount that is refused for goods such as wheat.
        Give(Key.QuestsFeature, 0);
        Give(Key.Sun, 0);

        Assert.False(Zone.UnlockLogic.IsFeatureUnlocked(Key.QuestsFeature));
        Assert.Equal(Key.Sun, Zone.WeatherLogic.GetWeatherCondition(WorldMap.Home));
        Assert.Empty(World.Published<ZoneItemAddedOrRemovedEvent>());
    }

    /// <summary>
    /// Both kinds of energy grow by 3 without the general item event, but only the farm's energy
    /// moves the quest, by 3.
    /// </summary>
    [Theory]
    [InlineData(Key.Energy, 3)]
    [InlineData(Key.RiftEnergy, 0)]
    public void Energy_tells_itself_and_only_the_farms_counts_for_quests(Key type, int counted)
    {
        var forQuest = CountCollectedForQuest(type);
        var before = Owned(type);

        Give(type, 3);

        Assert.Equal((before + 3, counted), (Owned(type), forQuest()));
        Assert.Empty(World.Published<ZoneItemAddedOrRemovedEvent>());
    }

    [Theory]
    [InlineData(Key.CheatOrderRewardBoost)]
    [InlineData(Key.MultiStageEventRankingPoints)]
    public void What_only_stands_for_something_leaves_no_trace(Key type) =>
        Assert.Empty(World.MessagesOf(new Change(_ => Items.Add(type, 3, ItemCollectContext.Shop))));

    /// <summary>
    /// Five boosters of 5 percent give 5 and not 25, since the amount doesn't multiply the effect.
    /// </summary>
    [Fact]
    public void Any_number_of_boosters_gives_one_boost()
    {
        Design.BuddyDropBoostConfig = [new() { ZoneType = Key.MasonBuddyDropBoost1, BuddyType = Inventor, Duration = 50, Percent = 5 }];
        Give(Key.MasonBuddyDropBoost1, 5);
        Assert.Equal(5, Zone.BoostLogic.GetBuddyRewardChanceModifier(Inventor, Now));
    }

    [Fact]
    public void Dynamite_from_a_stage_waits_as_one_reward()
    {
        // The context decides here: found on a stage, three sticks become a single waiting reward
        // and the storage stays empty.
        Do(_ => Items.Add(Key.DynamiteRegular, 3, ItemCollectContext.Stage));
        Assert.Equal((1, 0), (Zone.RewardOverviewLogic.GetAmount(Key.DynamiteRegular), Zone.StorageLogic.GetAmount(Key.DynamiteRegular)));
    }

    [Fact]
    public void Shards_of_a_grown_up_character_become_film()
    {
        var film = CountCollectedForQuest(Key.NpcGachaFilm);
        // Three levels bring the character to the end of its growth, where shards are of no more
        // use to it.
        Train(Inventor, levels: 3);

        Give(Key.InventorNPCShard, 3);

        // Each shard turns into 5 film, so 3 become 15, and the quest counts the film as
        // collected.
        Assert.Equal((0, 15, 15), (Owned(Key.InventorNPCShard), Owned(Key.NpcGachaFilm), film()));
        Assert.Equal(new(Key.NpcGachaFilm, 15, 0, ItemCollectContext.Undefined), World.Published<ZoneItemAddedOrRemovedEvent>().Last());
    }

    [Theory]
    [InlineData(Key.Wheat, 0, "Trying to add amount 0 of item Wheat")]
    [InlineData(Key.Boulder, 1, "Unhandled ZoneType: Boulder in ItemLogic::Add")]
    public void What_nobody_takes_is_refused_before_anything_counts(Key type, int amount, string message)
    {
        // The counter itself isn't needed. The challenge runs so that there is progress which a
        // count made too early would change.
        CountForChallenge(DailyChallengeTaskType.CollectItems, type);
        Refuses(message, () => Items.Add(type, amount, ItemCollectContext.Undefined));
        // The currency in front could be granted, so the refusal shows that the check goes through
        // the list beyond its first entry.
        Refuses(message, () => Items.EnsureGrantable([new(Key.SoftCurrency, 1), new(type, amount)]));
    }

    [Theory]
    [InlineData(Key.RiftPoints)]
    [InlineData(Key.Coupon)]
    [InlineData(Key.SpringChestEvent2022)]
    [InlineData(Key.MergeItem_P01_C01_01)]
    public void What_its_owner_would_refuse_can_not_be_granted_and_does_not_count(Key type)
    {
        var collected = CountForChallenge(DailyChallengeTaskType.CollectItems, type);
        // These points belong to the season that runs now. A season lasts 7 days, so 8 days later
        // it is over and its owner takes no more points.
        Give(Key.RiftPoints, 1);
        World.Now = Now.AddDays(8);
        // Read only now, because the points given above have already counted when the type is
        // RiftPoints.
        var before = collected();

        Refuses($"{type} can not be granted now", () => Items.EnsureGrantable([new(type, 1)]));

        // Only the type of the exception is checked, as each owner may refuse in its own words,
        // unlike EnsureGrantable.
        Assert.Throws<ZoneSimulationException>(() => Give(type, 1));
        Assert.Equal(before, collected());
    }

    [Fact]
    public void A_confirmed_purchase_is_announced_after_its_goods()
    {
        List<ZoneIntData> goods = [new(Key.Wheat, 1), new(Key.Wheat, 2)];

        var told = World.MessagesOf(new ZoneApplyPurchaseAction { OfferId = "12", Rewards = goods });

        // The confirmation has to be the last message, so that a listener finds the goods already
        // there.
        Assert.Equal((3, typeof(CashShopReceivedServerConfirmationEvent)), (Owned(Key.Wheat), told[^1]));
        // The two entries of wheat make 3 in storage, but the confirmation repeats them as they
        // were bought, not summed.
        Assert.Equal(goods, World.Published<CashShopReceivedServerConfirmationEvent>().Single().Rewards);
    }

    [Fact]
    public void A_paid_bundle_gives_what_it_can_and_is_confirmed_all_the_same()
    {
        Give(Outfit, 1);
        ZoneIntData outfit = new(Outfit, 1), wheat = new(Key.Wheat, 2);

        // The boulder has no owner and the coupon can't be granted now. Both are left out, of the
        // confirmation too, while the goods after them still arrive. The outfit stays in, although
        // the player has it already.
        World.Execute(new ZoneApplyPurchaseAction { OfferId = "12", Rewards = [outfit, new(Key.Boulder, 1), new(Key.Coupon, 1), wheat] });

        Assert.Equal(2, Owned(Key.Wheat));
        Assert.Equal([outfit, wheat], World.Published<CashShopReceivedServerConfirmationEvent>().Single().Rewards);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_look_can_be_given_twice_but_not_sold(bool isFree)
    {
        Design.CharacterCustomizationConfigs = [new() { ZoneType = Outfit, AlwaysUnlocked = isFree }];
        Give(Outfit, 1);
        // Passes if it doesn't throw: owning a look is no reason to refuse it as a gift, only to
        // refuse its sale.
        Items.EnsureGrantable([new(Outfit, 1)]);
        Give(Outfit, 1);
        Refuses($"The player has {Outfit} already", () => Items.EnsureSellable([new(Outfit, 1)]));
    }

    [Fact]
    public void Support_gives_and_takes_by_the_sign_of_the_amount()
    {
        // 5 - 2 = 3. A negative amount goes the way of a deduction, since Add itself doesn't take
        // amounts below 1 for goods.
        World.Execute(new ZoneChangeInventoryAction { Item = new(Key.Wheat, 5) });
        World.Execute(new ZoneChangeInventoryAction { Item = new(Key.Wheat, -2) });
        World.Execute(new ZoneNpcGachaChangeInventoryAdminAction { Item = new(Key.InventorNPCShard, 1) });

        Assert.Equal((3, 1), (Owned(Key.Wheat), Owned(Key.InventorNPCShard)));
        Assert.Equal(ItemCollectContext.AdminChange, World.Published<ZoneItemAddedOrRemovedEvent>().First().Context);
    }

    /// <summary>
    /// The condition is added to the design with the ids that CountForQuest hands in. Its amount of
    /// 999 is far above what the tests give, so it isn't met and goes on counting.
    /// </summary>
    private Func<int> CountCollectedForQuest(Key item) => CountForQuest((quest, goal) =>
        Design.ZoneQuestsConfig.ResourceCollectedConditions.Add(
            new() { QuestId = quest, ConditionId = goal, Resource = item, Amount = 999 }));
}
