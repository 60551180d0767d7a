/*
 * Pairs a time in seconds with production and construction skip costs.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[ListConfig]
public struct ZoneSkipTimeConfig
{
    public int TimeInSec;
    public int ProductionSkipCost;
    public int ConstructionSkipCost;
}
