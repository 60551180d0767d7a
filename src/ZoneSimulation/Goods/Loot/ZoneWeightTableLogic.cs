/*
 * Turns a configured weight table into ranges that can be rolled, leaving out locked items if the
 * table asks for it.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneWeightTableLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneWeightTableDataProvider
{
    public WeightRangeList CreateAvailableWeightRanges(ZoneWeightTableConfig tableConfig)
    {
        var items = (tableConfig.ItemsConfig ?? []).FilteredList(item => !tableConfig.RemoveLockedItems || IsUnlocked(item));
        // Both values come from the same filtered rows, so the total matches the ranges. The
        // checked cast throws if the sum is negative.
        return new WeightRangeList
        {
            Ranges = items.ConvertAll(CreateRange),
            TotalWeight = checked((ulong)items.Sum(item => item.Weight)),
        };
    }

    /// <summary>
    /// Rows without a key, such as nested tables, have no type to unlock and stay in.
    /// </summary>
    private bool IsUnlocked(ZoneWeightTableItemConfig item) =>
        item.Key == Key.None || Locator.UnlockLogic.IsTypeUnlocked(item.Key);

    private static WeightRange CreateRange(ZoneWeightTableItemConfig item)
    {
        var range = new WeightRange { Key = item.Key, Amount = item.Amount, Weight = (ulong)item.Weight };
        return item.Key != Key.None
            ? range
            : range with { NestedTableId = item.NestedTableId, PickUniqueFromNestedTable = item.PickUniqueFromNestedTable };
    }
}
