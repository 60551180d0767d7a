/*
 * Adds, deducts and checks soft currency, leaving the arithmetic to IntDataLogic and the storage
 * to ICurrencyDataResolver. Add and Deduct publish their event after the new balance has been
 * written.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneSoftCurrencyLogic(IZoneLocator locator, ICurrencyDataResolver currencies)
    : ZoneLogic(locator), IZoneSoftCurrencyLogic
{
    /// <summary>
    /// Built anew on each access, so the events below carry the balance after the change.
    /// </summary>
    private ZoneIntData Balance => new(Key.SoftCurrency, currencies.SoftCurrency);

    public int GetAmount() => currencies.SoftCurrency;

    public ItemDeductionInfo GetDeductionInfo(int amount, bool useHardCurrency) =>
        CanDeduct(amount, useHardCurrency, throwException: false);

    public ItemDeductionInfo CanDeduct(int amount, bool useHardCurrency, bool throwException) =>
        Locator.IntDataLogic.CanDeduct(Balance, amount, useHardCurrency, throwException);

    public void Add(int amount)
    {
        var previous = currencies.SoftCurrency;
        currencies.SoftCurrency = Locator.IntDataLogic.Add(Balance, amount).Value;
        Publish(new ZoneCurrencyChangedEvent(Balance, amount, previous));
    }

    /// <summary>Removes an amount. The published amount is positive, in contrast to that of payments in hard currency.</summary>
    public void Deduct(int amount, bool useHardCurrency)
    {
        var previous = currencies.SoftCurrency;
        // IntDataLogic changes the balance through the second delegate, so the previous amount has
        // to be saved before this call.
        Locator.IntDataLogic.Deduct(() => Balance, balance => currencies.SoftCurrency = balance.Value, amount, useHardCurrency);
        Publish(new ZoneCurrencyChangedEvent(Balance, amount, previous));
    }
}
