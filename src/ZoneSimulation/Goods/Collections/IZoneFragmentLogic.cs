/*
 * Splits access to building fragments into a read side, for amounts and checks, and a write side
 * that changes them.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneFragmentInfo
{
    int GetAmount(Key key);
    ZoneIntData GetRequiredFragmentsForBuilding(Key buildingKey);
    int GetFragmentAmountForBuilding(Key buildingKey);
    ItemDeductionInfo CanDeduct(Key key, int amount);
}

public interface IZoneFragmentLogic : IZoneFragmentInfo
{
    void Deduct(Key key, int amount);
    void Add(Key key, int amount);
}
