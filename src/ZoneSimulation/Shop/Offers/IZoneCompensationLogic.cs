/*
 * Separates reading a compensation from adding and claiming it. GetCompensation refuses when no
 * unclaimed record exists, so HasCompensation should be asked first. GetCompensationFor converts a
 * single removed resource.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCompensationInfo
{
    bool HasCompensation(CompensationEnum compensationId);
    List<ZoneIntData> GetCompensation(CompensationEnum compensationId);
    ZoneIntData? GetCompensationFor(CompensationEnum compensationId, Key resource, int amount);
}

public interface IZoneCompensationLogic : IZoneCompensationInfo
{
    void AddCompensation(CompensationEnum compensationId, List<ZoneIntData> removedResources, List<ZoneIntData> compensations);
    void ClaimCompensation(CompensationEnum compensationId);
}
