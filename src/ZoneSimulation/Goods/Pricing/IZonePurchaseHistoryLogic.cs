namespace Modules.ZoneSimulation.Logic;

public interface IZonePurchaseHistoryDataProvider
{
    int GetPurchaseCount(ZoneTypeNames.Key zoneType);
}

public interface IZonePurchaseHistoryLogic : IZonePurchaseHistoryDataProvider
{
    void IncrementCounter(ZoneTypeNames.Key zoneType);
    void DecrementCounter(ZoneTypeNames.Key zoneType);
}
