/*
 * Looks up the packages of an item in the design and sells one by its index, which must be valid
 * in both StackSize and HcCost.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Sells packages of one item for hard currency.</summary>
public sealed class ZoneItemShopLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneItemShopLogic
{
    public ZoneSpecialOfferShopConfig GetPackages(Key type) => Design.SpecialShopOffers.Get(type);

    public void BuyPackage(int packageIndex, Key type)
    {
        var packages = GetPackages(type);
        var amount = packages.StackSize[packageIndex];
        var price = packages.HcCost[packageIndex];
        // Checked before the price is taken, so the player does not pay for an item that can't be
        // granted.
        Locator.ItemLogic.EnsureGrantable([new ZoneIntData(type, amount)]);

        Locator.HardCurrencyLogic.Deduct(price);
        Locator.ItemLogic.Add(type, amount, ItemCollectContext.Shop);
    }
}
