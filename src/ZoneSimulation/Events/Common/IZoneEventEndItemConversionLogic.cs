/*
 * Separates the forecast of an item conversion, which only calculates the resulting list, from
 * ConvertItems, which deducts the owned items and grants the results.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventEndItemConversionInfo
{
    List<ZoneIntData> GetItemConversionResultForOwnedAndUnclaimedItems(
        List<ZoneIntData> unclaimedItems, List<ZoneEventEndItemConversionConfig>? conversionConfig, DateTime executionTime);
}

public interface IZoneEventEndItemConversionLogic : IZoneEventEndItemConversionInfo
{
    void ConvertItems(List<ZoneEventEndItemConversionConfig>? conversionConfig, DateTime executionTime);
}
