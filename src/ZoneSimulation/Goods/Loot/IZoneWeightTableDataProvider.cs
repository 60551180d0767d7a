/*
 * Declares how a weight table's config becomes the ranges for rolling.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneWeightTableDataProvider
{
    ZoneWeightTableLogic.WeightRangeList CreateAvailableWeightRanges(ZoneWeightTableConfig tableConfig);
}
