namespace Modules.ZoneSimulation.Logic;

public interface IZoneItemShopInfo
{
    ZoneSpecialOfferShopConfig GetPackages(ZoneTypeNames.Key type);
}

public interface IZoneItemShopLogic : IZoneItemShopInfo
{
    void BuyPackage(int packageIndex, ZoneTypeNames.Key type);
}
