namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZonePurchaseHistoryState
{
    public ZoneTypeNames.Key ZoneType;
    public int Count;
}
