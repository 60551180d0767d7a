/*
 * Lets callers read the soft currency, check whether an amount can be deducted, and add or deduct
 * it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneSoftCurrencyDataProvider
{
    int GetAmount();
    ItemDeductionInfo GetDeductionInfo(int amount, bool useHardCurrency);
}

public interface IZoneSoftCurrencyLogic : IZoneSoftCurrencyDataProvider
{
    void Deduct(int amount, bool useHardCurrency);
    void Add(int amount);
    ItemDeductionInfo CanDeduct(int amount, bool useHardCurrency, bool throwException);
}
