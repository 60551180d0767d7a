namespace Modules.ZoneSimulation.Logic;

/// <summary>Arithmetic on one counter; what it lacks may be paid in hard currency.</summary>
public interface IZoneIntDataLogic
{
    void Deduct(IZoneListWriteAccess<ZoneIntData, Key> data, Key key, int amount, bool useHardCurrency);
    ZoneIntData Deduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency);
    ZoneIntData Deduct(Func<ZoneIntData> getter, Action<ZoneIntData> setter, int amount, bool useHardCurrency);
    ZoneIntData Add(ZoneIntData zoneIntData, int amount);
    ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency, bool throwException);
}
