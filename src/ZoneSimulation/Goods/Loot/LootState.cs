/*
 * Keeps a shuffle bag's random state and its cursor.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneShuffleBagState
{
    public Key Id;
    public ZoneRandomNumberGenerator.ZoneRandomState RandomState;
    public int Cursor;
}
