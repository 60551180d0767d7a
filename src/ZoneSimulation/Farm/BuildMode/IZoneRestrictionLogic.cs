namespace Modules.ZoneSimulation.Logic;

public interface IZoneRestrictionDataProvider
{
    bool HasRestrictionFeature(ZoneTypeNames.Key zoneType);
    bool IsRestricted(ZoneTypeNames.Key zoneType);
    int? GetRestrictedCount(ZoneTypeNames.Key zoneType);
    int? GetNextAvailabilityLevel(ZoneTypeNames.Key zoneType);
}

public interface IZoneRestrictionLogic : IZoneRestrictionDataProvider
{
    void IncreaseRestrictionAmount(ZoneIntData unlock);
    void DecreaseRestrictionAmount(ZoneIntData value);
    int GetRestrictionIncrease(ZoneTypeNames.Key zoneType);
}
