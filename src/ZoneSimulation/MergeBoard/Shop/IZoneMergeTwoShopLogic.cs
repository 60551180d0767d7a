/*
 * Separates price queries, which take the time from the caller, from the purchase, which takes
 * only the entry.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoShopInfo
{
    int GetPrice(EntityId entityId, DateTime executionTime);
    bool ShouldResetDailyPurchases(DateTime executionTime, DateTime lastPurchaseTime);
}

public interface IZoneMergeTwoShopLogic : IZoneMergeTwoShopInfo
{
    void PurchaseShopItem(EntityId entityId);
}
