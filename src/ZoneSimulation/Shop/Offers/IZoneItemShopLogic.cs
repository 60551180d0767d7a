/*
 * Separates looking up the packages of an item from buying one by its index.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneItemShopInfo
{
    ZoneSpecialOfferShopConfig GetPackages(Key type);
}

public interface IZoneItemShopLogic : IZoneItemShopInfo
{
    void BuyPackage(int packageIndex, Key type);
}
