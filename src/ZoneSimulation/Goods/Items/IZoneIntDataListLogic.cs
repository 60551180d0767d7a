namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Checks several amounts at once. canDeductMethod checks a single item; its two flags are useHardCurrency and throwException.
/// </summary>
public interface IZoneIntDataListLogic
{
    void Add(List<ZoneIntData> zoneIntData, Action<ZoneIntData> addMethod);
    ItemListDeductionInfo CanDeduct(
        IReadOnlyList<ZoneIntData> amount,
        bool useHardCurrency,
        bool throwException,
        Func<ZoneIntData, bool, bool, ItemDeductionInfo> canDeductMethod);
    bool HasEnough(List<ZoneIntData> amount, Func<ZoneIntData, bool, bool, ItemDeductionInfo> canDeductMethod);
}
