/*
 * Defines the records for stored and gifted buildings, counted per type and level, and for a
 * type's restriction increase.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneBuildingInventoryState
{
    public Key BuildingType;
    public int InventoryAmount;
    public int GiftedAmount;
    public int BuildingLevel;
}

[JsonRecord]
public struct ZoneRestrictionState
{
    public Key ZoneType;
    public int Increase;
}
