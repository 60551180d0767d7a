/*
 * Sets the costs of skipping production and construction against a time in seconds.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneSkipTimeConfig
{
    public int TimeInSec;
    public int ProductionSkipCost;
    public int ConstructionSkipCost;
}
