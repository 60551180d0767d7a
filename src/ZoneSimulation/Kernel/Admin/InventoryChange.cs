/*
 * Turns a signed amount into a grant or a deduction: 5 adds 5, while -3 deducts 3.
 */
namespace Modules.ZoneSimulation.Actions.Admin;

internal static class InventoryChange
{
    public static void Apply(IZoneLocator locator, ZoneIntData item)
    {
        // Zero goes to the deduction, with an amount of 0.
        if (item.Value > 0)
            locator.ItemLogic.Add(item.ZoneType, item.Value, ItemCollectContext.AdminChange);
        else
            locator.ItemLogic.Deduct(item.ZoneType, -item.Value, false);
    }
}
