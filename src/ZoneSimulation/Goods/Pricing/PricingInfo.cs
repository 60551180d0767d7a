/*
 * One price, which can consist of several goods to pay together.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZonePriceInfo
{
    public List<ZoneIntData> Costs;
}
