/*
 * Checks how ProductionQueueLayout turns the unlocked places, the queue and the state of the pass
 * into a row of four slots.
 */
namespace Pallmere.Game.Tests;

public sealed class ProductionQueueLayoutTests
{
    /// <summary>
    /// The row shows one place fewer than are unlocked: two unlocked give one Empty. With the pass
    /// open, three give two, and the second is the pass place, marked with an asterisk. Two queued
    /// goods fill a pass place even when the pass is disabled. The place for sale is not a row
    /// index: in the first case Locked stands at index 1 and the number is 2.
    /// </summary>
    [Theory]
    [InlineData(2, 0, GoldenPassSlotState.Disable, "Empty Locked Disabled Disabled", 2)]
    [InlineData(2, 0, GoldenPassSlotState.Locked, "Empty GoldenPassLocked Locked Disabled", 2)]
    [InlineData(3, 0, GoldenPassSlotState.Unlocked, "Empty Empty* Locked Disabled", 2)]
    [InlineData(4, 1, GoldenPassSlotState.Disable, "Filled Empty Empty Disabled", 4)]
    [InlineData(2, 2, GoldenPassSlotState.Disable, "Filled Filled* Locked Disabled", 3)]
    public void The_pass_comes_after_the_own_places_and_before_the_one_for_sale(
        int unlocked, int queued, GoldenPassSlotState pass, string row, int placeForSale)
    {
        // Only the number of queued goods matters here, so the entries are left at their defaults.
        var info = new ZoneProductionInfo { SlotsUnlocked = unlocked, GoldenPassSlotState = pass,
            QueuedGoods = [.. new ZoneQueuedProductionInfo[queued]] };
        var layout = new ProductionQueueLayout(info, maxSlots: 4);

        Assert.Equal(row, string.Join(' ', Enumerable.Range(0, 4).Select(layout.At).Select(slot => slot.State + (slot.IsGoldenPass ? "*" : ""))));
        Assert.Equal(placeForSale, layout.PlaceForSale);
    }
}
