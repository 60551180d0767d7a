/*
 * Takes items from a player through ItemLogic, singly or as a list of prices, and checks the
 * stock, the events and the progress of challenges. A list is paid as a whole or not at all, so
 * the refusals put something payable in front of what fails. Other tests ask CanDeduct, which only
 * reports, or use Buy, which turns hard currency into goods. The sums rest on the constructor's 5
 * wheat and 3 energy and on the 100 soft and 10 hard currency of the start.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Items;

public class SpendTests : GoodsTest
{
    public SpendTests()
    {
        World.Player.StorageContent.Add(new ZoneIntData(Key.Wheat, 5));
        // One corn is paid with 3 wheat, so both draw on the same 5.
        Design.StorageItemBatchesConfigs = [new() { BatchItemType = Key.Corn, SingleItemType = Key.Wheat, BatchMultiplier = 3 }];
        // The timestamp is the current time, so no energy has grown beyond the 3.
        World.Player.EnergyData = new() { LastEnergyValue = 3, LastEnergyConsumptionTimestamp = Now };
    }

    [Theory]
    [InlineData(Key.RiftPoints, true)]
    [InlineData(Key.Energy, false, 4)] // Its owner reports it again, and the server counts both.
    [InlineData(Feed, true)]
    [InlineData(Key.InventorNPCShard, true)]
    [InlineData(Key.NpcGachaPackPremium, true)]
    [InlineData(Key.Bakery, true)]
    public void An_item_is_taken_from_its_owner_and_counts_as_spent(Key type, bool isAnnounced, int counted = 2)
    {
        var spent = CountForChallenge(DailyChallengeTaskType.SpendResource, type);
        Give(type, 3);
        // Read after the gift, so that the difference shows the deduction alone.
        var before = Owned(type);

        Do(_ => Items.Deduct(type, 2, useHardCurrency: true));

        Assert.Equal((before - 2, counted), (Owned(type), spent()));
        Assert.Equal(isAnnounced, Announced().Contains((type, -2)));
    }

    [Fact]
    public void A_list_is_paid_as_a_whole()
    {
        // The wheat is used up exactly: 2 + 1 corn * 3 = 5. The flag only rules out replacing
        // missing goods, so hard currency that is itself a price is still paid.
        Do(_ => Items.Deduct(
            [new(Key.Wheat, 2), new(Key.SoftCurrency, 30), new(Key.Corn, 1), new(Key.HardCurrency, 4)], useHardCurrency: false));

        var player = World.Player;
        Assert.Equal((0, 70, 6), (player.StorageContent[0].Value, player.SoftCurrency, player.HardCurrency));
        // Corn is announced as corn, not as the wheat that paid for it, and hard currency doesn't
        // appear among these events.
        Assert.Equal([(Key.Wheat, -2), (Key.SoftCurrency, -30), (Key.Corn, -1)], Announced());
    }

    /// <summary>
    /// Entries add up: 3 of the 5 wheat leave 2 for the next 3, whether those are asked for as
    /// wheat or as one corn. With hard currency allowed, 10 wheat lack 5, which cost 5, and with
    /// the 6 asked for directly that makes 11 of 10. Missing energy isn't replaced even then.
    /// </summary>
    public static TheoryData<ZoneIntData[], bool, string> TooExpensive => new()
    {
        { [new(Key.SoftCurrency, 1), new(Key.Wheat, 3), new(Key.Wheat, 3)], false, "Not enough Wheat, current Amount: 2, requested: 3" },
        { [new(Key.Wheat, 3), new(Key.Corn, 1)], false, "Not enough Wheat, current Amount: 2, requested: 3" },
        { [new(Key.Wheat, 10), new(Key.HardCurrency, 6)], true, "Not enough HardCurrency, current Amount: 10, requested: 11" },
        { [new(Key.SoftCurrency, 1), new(Key.Energy, 4)], true, "Not enough Energy, current Amount: 3, requested: 4" },
        { [new(Key.SoftCurrency, 1), new(Key.Boulder, 1)], true, "Unhandled ZoneType: Boulder in ItemLogic::Deduct" },
        { [new(Key.SoftCurrency, 1), new(Key.Wheat, 0)], true, "Trying to deduct 0 or negative amount [0]of item [Wheat]" },
    };

    [Theory]
    [MemberData(nameof(TooExpensive), DisableDiscoveryEnumeration = true)]
    public void A_list_that_can_not_be_paid_as_a_whole_takes_nothing(ZoneIntData[] prices, bool useHardCurrency, string message) =>
        Refuses(message, () => Items.Deduct(prices, useHardCurrency));

    [Fact]
    public void A_batch_in_a_stage_inventory_is_paid_as_it_is_kept()
    {
        Design.StorageItemConfigs.Add(new() { ZoneType = Key.HayBale, StorageBuilding = Key.StageInventory });
        Design.StorageItemBatchesConfigs.Add(new() { BatchItemType = Key.Plank, SingleItemType = Key.HayBale, BatchMultiplier = 10 });
        Do(_ => Items.Add(Key.Plank, 2, ItemCollectContext.Undefined));

        // Although a plank is defined as ten bales, paying one of two planks has to leave one when
        // counted in planks.
        Do(_ => Items.Deduct([new ZoneIntData(Key.Plank, 1)], useHardCurrency: false));

        Assert.Equal(1, Items.GetAmount(Key.Plank, Now));
    }

    [Fact]
    public void Feed_from_several_mills_is_refused_before_anything_is_paid()
    {
        // The base class has already added a recipe for this feed, so a second one makes its mill
        // ambiguous. The wheat in front could be paid but must stay.
        Design.RecipeConfigs.Add(new() { ProducedGood = Feed, ProductionLocations = [Key.Dairy] });
        Refuses(
            "Unable to find a distinct recipe for CowFood1Portion. Expected 1, actual 2",
            () => Items.Deduct([new(Key.Wheat, 1), new(Feed, 1)], useHardCurrency: false));
    }

    [Fact]
    public void A_player_in_debt_still_pays_with_goods()
    {
        // The balance is negative, but the 5 wheat cover the price, so hard currency isn't needed
        // and the debt must not get in the way.
        World.Player.HardCurrency = -5;
        Do(_ => Items.Deduct([new ZoneIntData(Key.Wheat, 5)], useHardCurrency: true));
        Assert.Equal(0, World.Player.StorageContent[0].Value);
    }

    [Fact]
    public void What_can_not_be_paid_does_not_count_as_spent()
    {
        // The storage has no entry for milk at all, and the challenge is there to show a count
        // made by mistake.
        CountForChallenge(DailyChallengeTaskType.SpendResource, Key.Milk);
        Refuses("Trying to deduct a non-existing zoneType Milk", () => Items.Deduct(Key.Milk, 2, useHardCurrency: false));
    }

    [Theory]
    [InlineData(Key.SoftCurrency, 100)]
    [InlineData(Key.HardCurrency, 10)]
    [InlineData(Feed, 3)]
    [InlineData(Key.Bakery, 3)]
    [InlineData(Key.LP_PlumTree_Fragments, 0)]
    [InlineData(Key.Wheat, 5)]
    public void A_price_is_checked_against_what_would_pay_it(Key type, int held)
    {
        Give(Feed, 3);
        Give(Key.Bakery, 3);

        // One more than the player holds is the smallest price that fails, and exactly the held
        // amount is enough. Fragments without an entry count as 0.
        var info = Items.CanDeduct(type, held + 1, useHardCurrency: false);
        Assert.Equal((type, held, held + 1, false), (info.ZoneType, info.CurrentAmount, info.RequestedAmount, info.HasEnough));
        Assert.True(Items.CanDeduct(type, held, useHardCurrency: false).HasEnough);
    }

    /// <summary>
    /// Deduct takes energy, but CanDeduct doesn't know it and throws instead of reporting a
    /// shortage.
    /// </summary>
    [Fact]
    public void Energy_is_no_price_on_any_screen() =>
        Refuses("Unhandled ZoneType: Energy in ItemLogic::CanDeduct()", () => Items.CanDeduct(Key.Energy, 1, useHardCurrency: false));

    [Fact]
    public void Missing_goods_are_bought_for_hard_currency()
    {
        Lock(Key.Milk);
        // Each wheat costs 1 here, so 4 make the 5 into 9 and leave 6 of 10 hard currency. That is
        // why 7 more are refused below.
        Do(_ => Items.Buy(Key.Wheat, 4));

        Assert.Equal((9, 6), (World.Player.StorageContent[0].Value, World.Player.HardCurrency));
        Refuses("Not enough HardCurrency, current Amount: 6, requested: 7", () => Items.Buy(Key.Wheat, 7));
        Refuses("Attempt to buy negative amount 0 of 'Wheat'!", () => Items.Buy(Key.Wheat, 0));

        Do(zone => zone.UnlockLogic.SetFeatureUnlocked(Key.ResourceSkipFeature, true));
        Refuses("The item'Milk' is not unlocked yet!", () => Items.Buy(Key.Milk, 1));
    }

    [Fact]
    public void Goods_are_free_before_the_player_knows_hard_currency()
    {
        // A fresh World without the village's unlocks: the milk arrives and the balance stays at
        // 10.
        var world = new World();
        world.Execute(new ZoneBuyItemAction { Item = new ZoneIntData(Key.Milk, 2) });
        Assert.Equal([new ZoneIntData(Key.Milk, 2)], world.Player.StorageContent);
        Assert.Equal(10, world.Player.HardCurrency);
    }

    /// <summary>
    /// In the order of publication, so a test can compare the whole sequence.
    /// </summary>
    private IEnumerable<(Key Type, int Delta)> Announced() =>
        World.Published<ZoneItemAddedOrRemovedEvent>().Select(change => (change.ResourceType, change.DeltaAmount));
}
