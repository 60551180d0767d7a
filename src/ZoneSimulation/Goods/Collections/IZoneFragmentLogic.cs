namespace Modules.ZoneSimulation.Logic;

public interface IZoneFragmentInfo
{
    int GetAmount(ZoneTypeNames.Key key);
    ZoneIntData GetRequiredFragmentsForBuilding(ZoneTypeNames.Key buildingKey);
    int GetFragmentAmountForBuilding(ZoneTypeNames.Key buildingKey);
    ItemDeductionInfo CanDeduct(ZoneTypeNames.Key key, int amount);
}

public interface IZoneFragmentLogic : IZoneFragmentInfo
{
    void Deduct(ZoneTypeNames.Key key, int amount);
    void Add(ZoneTypeNames.Key key, int amount);
}
