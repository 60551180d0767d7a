/*
 * Counts the items added to a category since it was last viewed.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneNewUnlocksGroupState
{
    public ZoneTypeNames.Group Group;
    public int Amount;
}
