/*
 * How many of a type were bought, one record per type.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZonePurchaseHistoryState
{
    public Key ZoneType;
    public int Count;
}
