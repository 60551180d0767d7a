namespace Modules.ZoneSimulation.Logic;

public interface IZonePricingDataProvider
{
    bool HasPricingFeature(ZoneTypeNames.Key zoneType);
    ZonePriceInfo GetPrice(ZoneTypeNames.Key zoneType);
    ZonePriceInfo GetPrice(ZoneTypeNames.Key zoneType, int orderIndex);
}

public interface IZonePricingLogic : IZonePricingDataProvider
{
    bool IsIncrementalPrice(ZoneTypeNames.Key zoneType);
}
