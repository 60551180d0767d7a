namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneShuffleBagState
{
    public ZoneTypeNames.Key Id;
    public ZoneRandomNumberGenerator.ZoneRandomState RandomState;
    public int Cursor;
}
