/*
 * Separates the market's price and permission queries from Sell, the call that changes the
 * player's goods.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMarketDataProvider
{
    bool CanSell(ZoneIntData items);
    ZoneIntData GetItemsSellingPrice(ZoneIntData items);
    int GetMarketOccurence(Key type);
}

public interface IZoneMarketLogic : IZoneMarketDataProvider
{
    void Sell(ZoneIntData items);
}
