/*
 * Price queries by type, for the next purchase or for a given zero-based position in the order of
 * purchases.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZonePricingDataProvider
{
    bool HasPricingFeature(Key zoneType);
    ZonePriceInfo GetPrice(Key zoneType);
    ZonePriceInfo GetPrice(Key zoneType, int orderIndex);
}

public interface IZonePricingLogic : IZonePricingDataProvider
{
    bool IsIncrementalPrice(Key zoneType);
}
