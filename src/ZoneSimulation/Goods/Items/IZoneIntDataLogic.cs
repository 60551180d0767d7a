namespace Modules.ZoneSimulation.Logic;

/// <summary>Adds to and takes from a single amount. Hard currency can pay for what is missing.</summary>
public interface IZoneIntDataLogic
{
    void Deduct(IZoneListWriteAccess<ZoneIntData, Key> data, Key key, int amount, bool useHardCurrency);
    ZoneIntData Deduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency);
    ZoneIntData Deduct(Func<ZoneIntData> getter, Action<ZoneIntData> setter, int amount, bool useHardCurrency);
    ZoneIntData Add(ZoneIntData zoneIntData, int amount);
    ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency, bool throwException);
}
