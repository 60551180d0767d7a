/*
 * Declares queries and changes for building restrictions. Build mode asks IsRestricted only for
 * buildings that must be paid for, not for rewards or stored ones.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneRestrictionDataProvider
{
    bool HasRestrictionFeature(Key zoneType);
    bool IsRestricted(Key zoneType);
    int? GetRestrictedCount(Key zoneType);
    int? GetNextAvailabilityLevel(Key zoneType);
}

public interface IZoneRestrictionLogic : IZoneRestrictionDataProvider
{
    void IncreaseRestrictionAmount(ZoneIntData unlock);
    void DecreaseRestrictionAmount(ZoneIntData value);
    int GetRestrictionIncrease(Key zoneType);
}
