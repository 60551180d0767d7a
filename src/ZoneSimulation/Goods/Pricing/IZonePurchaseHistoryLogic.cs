/*
 * Counts purchases per type; reading is kept apart from the calls that change the counter.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZonePurchaseHistoryDataProvider
{
    int GetPurchaseCount(Key zoneType);
}

public interface IZonePurchaseHistoryLogic : IZonePurchaseHistoryDataProvider
{
    void IncrementCounter(Key zoneType);
    void DecrementCounter(Key zoneType);
}
