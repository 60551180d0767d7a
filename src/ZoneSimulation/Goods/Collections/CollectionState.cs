namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneFragmentState
{
    public ZoneTypeNames.Key Key;
    public int Amount;
}
