/*
 * Checks the player's shared storage and the separate inventories of stages. Changes run through
 * Do, and the tests compare amounts, the HardCurrency spent and the ZoneStorageChangedEvents that
 * were published. Shortages can be paid with HardCurrency when the caller allows it. The
 * constructor stocks 5 Wheat and makes one HayBale stand for 10 Wheat.
 */
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Storage;

public class StorageTests : Farmstead
{
    public StorageTests()
    {
        World.Player.StorageContent.Add(new ZoneIntData(Key.Wheat, 5));
        Design.StorageItemConfigs.Add(new() { ZoneType = Key.HayBale, StorageBuilding = Key.Silo });
        Design.StorageItemBatchesConfigs = [new() { BatchItemType = Key.HayBale, SingleItemType = Key.Wheat, BatchMultiplier = 10 }];
    }

    private IZoneStorageLogic Storage => Zone.StorageLogic;

    /// <summary>
    /// The player has 10 HardCurrency. Taking 8 of 5 Wheat buys the missing 3 for 1 each, which
    /// leaves 7. The bought goods count as stock before the deduction, so the event reports 8 as
    /// the old amount and not 5.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 10, 5)]
    [InlineData(5, 0, 10, 5)]
    [InlineData(8, 0, 7, 8)]
    public void Goods_are_taken_as_far_as_they_last(int amount, int left, int hardCurrencyLeft, int reportedBefore)
    {
        Do(_ => Storage.Deduct(Key.Wheat, amount, useHardCurrency: true));

        Assert.Equal([new ZoneIntData(Key.Wheat, left)], Storage.GetAllStorageItems());
        // An entry that has run out stays in GetAllStorageItems with 0, but GetContent leaves it
        // out.
        Assert.Equal(left > 0, Storage.GetContent(Key.Silo).Count == 1);
        Assert.Equal(hardCurrencyLeft, World.Player.HardCurrency);
        Assert.Equal([new(Key.Silo, Key.Wheat, left, reportedBefore)], World.Published<ZoneStorageChangedEvent>());
    }

    /// <summary>
    /// Corn has no storage entry, so the whole amount is bought: 3 × 2 = 6 of the 10 HardCurrency.
    /// No entry is created and no event is published. Without HardCurrency the missing entry is an
    /// error.
    /// </summary>
    [Fact]
    public void Goods_that_were_never_stored_are_bought_without_leaving_a_trace()
    {
        Design.HardCurrencyConversion.Add(new() { ZoneType = Key.Corn, ResourceConversionRate = 2, BatchSize = 1 });

        Refuses("Trying to deduct a non-existing zoneType Corn", () => Storage.Deduct(Key.Corn, 3, useHardCurrency: false));
        Do(_ => Storage.Deduct(Key.Corn, 3, useHardCurrency: true));

        Assert.Equal(4, World.Player.HardCurrency);
        Assert.Single(Storage.GetAllStorageItems());
        Assert.Empty(World.Published<ZoneStorageChangedEvent>());
    }

    /// <summary>
    /// Two HayBales are stored as 20 Wheat, giving 25, and no HayBale is kept. The check converts
    /// in the same way: three need 30, and the missing 5 are counted in Wheat.
    /// </summary>
    [Fact]
    public void A_batch_is_kept_as_the_goods_that_it_stands_for()
    {
        Do(_ => Storage.Add(Key.HayBale, 2));

        Assert.Equal((25, 0), (Storage.GetAmount(Key.Wheat), Storage.GetAmount(Key.HayBale)));
        Assert.Equal([new(Key.Silo, Key.Wheat, 25, 5)], World.Published<ZoneStorageChangedEvent>());
        Assert.True(Storage.CanDeduct(Key.HayBale, 2, useHardCurrency: false).HasEnough);
        Assert.Equal(5, Storage.CanDeduct(Key.HayBale, 3, useHardCurrency: false).MissingAmount);
    }

    [Fact]
    public void A_list_is_priced_by_what_is_missing_of_it()
    {
        List<ZoneIntData> items = [new(Key.Wheat, 7), new(Key.Milk, 0)];

        // Of 7 Wheat 2 are missing and cost 2 HardCurrency. The list as a whole can be deducted,
        // yet the info for Wheat still says that the stock is too small; an amount of 0 is always
        // covered, even for Milk that is not stored.
        var info = Storage.CanDeduct(items, useHardCurrency: true);
        Assert.Equal((true, 2), (info.HasEnough, info.HardCurrencyInfo.NeededAmount));
        Assert.Equal([false, true], info.Infos.ConvertAll(x => x.HasEnough));

        Assert.False(Storage.HasEnough(items));
        Assert.False(Storage.CanDeduct(items, useHardCurrency: false).HasEnough);
        // With throwException the shortage throws even though HardCurrency is allowed and would
        // cover it.
        Refuses("Not enough Wheat, current Amount: 5, requested: 7", () => Storage.CanDeduct(items, true, throwException: true));
    }

    /// <summary>
    /// Adding a list publishes one event per entry, so the two cave entries report 4 and then 5.
    /// Once the home stage is down to 0 its content is empty, while the cave keeps its 5.
    /// </summary>
    [Fact]
    public void Each_stage_keeps_its_own_goods()
    {
        var home = WorldMap.Home;
        var cave = World.AddStage(77);
        var inventory = Zone.StageInventoryLogic;

        Do(_ => inventory.Add(new ZoneIntData(Key.Plank, 3), home));
        Do(_ => inventory.Add([new(Key.Plank, 4), new(Key.Plank, 1)], cave));
        Do(_ => inventory.Deduct(new ZoneIntData(Key.Plank, 3), home, useHardCurrency: false));

        Assert.Equal((0, 5), (inventory.GetAmount(Key.Plank, home), inventory.GetAmount(Key.Plank, cave)));
        Assert.Empty(inventory.GetContent(home));
        Assert.Equal(
            [(3, 0), (4, 0), (5, 4), (0, 3)],
            World.Published<ZoneStorageChangedEvent>().Select(change => (change.NewAmount, change.OldAmount)));
    }

    /// <summary>
    /// Zero is refused with the same message as a negative amount. One Plank is already there, so
    /// adding int.MaxValue would pass the range of int and is refused instead of wrapping around.
    /// </summary>
    [Theory]
    [InlineData(0, "Trying to add negative amount 0 of Plank")]
    [InlineData(int.MaxValue, "int overflow when adding 2147483647 of Plank to stage inventory")]
    public void A_stage_takes_only_amounts_that_it_can_count(int amount, string message)
    {
        var planks = new ZoneIntData(Key.Plank, amount);
        World.Home.StageInventory.Add(new ZoneIntData(Key.Plank, 1));
        Refuses(message, () => Zone.StageInventoryLogic.Add(planks, EntityIdConstants.HomeStage));
    }
}
