/*
 * Covers the storage beside the merge board: moving items in and out by slot, and buying further
 * slots. Sizes and prices come from the inventory settings in Bench.Start. Store and Take build
 * the two move actions.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergeInventoryTests
{
    [Fact]
    public void Items_go_in_and_come_back_only_where_there_is_room_and_from_their_own_slot()
    {
        var bench = new Bench("n h m").Start();
        // The ids are read first, since a stored item can no longer be found through its cell.
        var nail = bench.At(0);
        var hinge = bench.At(1);

        bench.Do(Store(0)).Do(Store(1)).World.Refuses(Store(2), "Inventory is full");
        bench.World.Refuses(Take(hinge, slot: 0), $"Inventory slot 0 does not hold {hinge}");
        bench.World.Refuses(Take(bench.At(2), slot: 0), "Item not in inventory");

        // The hinge returns to the first free cell, and the match, granted as a gift, then fills
        // the other one. This leaves no room for the nail.
        bench.Do(Take(hinge, slot: 1)).Grant(Match, 1).Do(new ZoneMergeTwoConsumeNextPendingGiftAction { BoardZoneType = Bench.BoardKey });
        bench.Shows("h x m");
        bench.World.Refuses(Take(nail, slot: 0), "Board is full");
        // The refused nail keeps slot 0, and the emptied slot 1 stays in the list as an invalid
        // id.
        Assert.Equal([nail, EntityId.Invalid], bench.Zone.MergeTwoInventoryLogic.GetInventory(Bench.BoardKey));
    }

    [Fact]
    public void Each_slot_is_dearer_up_to_the_highest_price()
    {
        var bench = new Bench("n").Start().Grant(Key.HardCurrency, 200);

        int[] prices = [.. Enumerable.Range(0, 5).Select(_ => Buy())];

        // Each price is 1.5 times the one before with the fraction dropped, so 22.5 becomes 22.
        // The fifth would be over 49 and is held at the maximum of 40.
        Assert.Equal([10, 15, 22, 33, 40], prices);
        Assert.True(bench.Zone.MergeTwoInventoryLogic.HasPurchasedAllInventorySlots(Bench.BoardKey));

        // The left balance is read before the purchase on the right runs, so the difference is the
        // price paid.
        int Buy() => bench.World.Player.HardCurrency
            - bench.Do(new ZoneMergeTwoPurchaseInventorySlotAction { BoardZoneType = Bench.BoardKey }).World.Player.HardCurrency;
    }

    private static ZoneMergeTwoMoveItemToInventoryAction Store(int x) => new() { BoardZoneType = Bench.BoardKey, Position = new(x, 0) };

    private static ZoneMergeTwoMoveItemFromInventoryAction Take(EntityId item, int slot) =>
        new() { BoardZoneType = Bench.BoardKey, Item = item, InventorySlotIndex = slot };
}
