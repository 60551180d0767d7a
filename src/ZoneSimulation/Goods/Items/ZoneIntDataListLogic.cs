/*
 * Checks several amounts with a single-item check that the caller supplies, so it needs no
 * knowledge of where items are stored. CanDeduct gathers the shortfalls and asks the hard currency
 * logic for one price, while HasEnough leaves hard currency out.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneIntDataListLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneIntDataListLogic
{
    public void Add(List<ZoneIntData> zoneIntData, Action<ZoneIntData> addMethod) => zoneIntData.ForEach(addMethod);

    /// <summary>
    /// Checks several items. Each is checked without hard currency, so that a single price can be computed for everything that is missing.
    /// </summary>
    public ItemListDeductionInfo CanDeduct(
        IReadOnlyList<ZoneIntData> amount,
        bool useHardCurrency,
        bool throwException,
        Func<ZoneIntData, bool, bool, ItemDeductionInfo> canDeductMethod)
    {
        var infos = amount.Select(item => canDeductMethod(item, false, throwException));
        var missing = infos.FindAll(info => !info.HasEnough).Select(info => new ZoneIntData(info.ZoneType, info.MissingAmount));
        // An empty list also ends here and counts as payable, with a default price.
        if (missing.Count == 0)
            return new ItemListDeductionInfo { Infos = infos, HasEnough = true };

        var price = Locator.HardCurrencyLogic.CanPayWithHardCurrency(missing, throwException);
        // The price is returned even if hard currency is not allowed; HasEnough is then false.
        return new ItemListDeductionInfo { Infos = infos, HasEnough = useHardCurrency && price.HasEnough, HardCurrencyInfo = price };
    }

    public bool HasEnough(List<ZoneIntData> amount, Func<ZoneIntData, bool, bool, ItemDeductionInfo> canDeductMethod) =>
        amount.TrueForAll(item => canDeductMethod(item, false, false).HasEnough);
}
