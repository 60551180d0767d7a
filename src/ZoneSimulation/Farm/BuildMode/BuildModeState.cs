namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneBuildingInventoryState
{
    public ZoneTypeNames.Key BuildingType;
    public int InventoryAmount;
    public int GiftedAmount;
    public int BuildingLevel;
}

[JsonRecord]
public struct ZoneRestrictionState
{
    public ZoneTypeNames.Key ZoneType;
    public int Increase;
}
