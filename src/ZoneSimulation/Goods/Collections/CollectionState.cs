/*
 * Stores the amount that belongs to one fragment key.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneFragmentState
{
    public Key Key;
    public int Amount;
}
