/*
 * Wraps a cost list in a class, so a reference to it can be null.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public class CostsList
{
    public List<ZoneIntData> Costs;
}
