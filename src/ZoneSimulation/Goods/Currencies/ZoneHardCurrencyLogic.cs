/*
 * Checks, adds and spends hard currency, with the balance kept in ICurrencyDataResolver. The
 * CanPayWithHardCurrency overloads turn their input into one price, and CheckHasEnough compares it
 * with the balance. Each payment hands that result, made with throwException true, to Pay, which
 * writes the balance, publishes the change and informs the event and piggy bank logic.
 * ChangeHardCurrency goes round all of this and only moves the balance.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The player's hard currency and what is paid with it. The other part contains the prices.</summary>
public sealed partial class ZoneHardCurrencyLogic(IZoneLocator locator, ICurrencyDataResolver currencies)
    : ZoneLogic(locator), IZoneHardCurrencyLogic
{
    public bool IsPremiumDisabled => currencies.PremiumDisabled;

    public int GetAmount() => currencies.HardCurrency;

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(Key zoneType, int amount) =>
        CanPayWithHardCurrency(zoneType, amount, throwException: false);

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(ZoneIntData amount) =>
        CanPayWithHardCurrency(amount, throwException: false);

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(List<ZoneIntData> amounts) =>
        CanPayWithHardCurrency(amounts, throwException: false);

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(Key zoneType, int amount, bool throwException) =>
        CanPayWithHardCurrency(new ZoneIntData(zoneType, amount), throwException);

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(ZoneIntData amount, bool throwException) =>
        CheckHasEnough(ConvertToHardCurrency(amount, isQuestConversion: false), throwException);

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(
        Key timeType, ProcessId processId, DateTime executionTime, bool throwException)
    {
        // The cast drops fractions of a second, so 59.9 seconds are priced as 59.
        var remaining = Locator.ProcessLogic.GetTimeUntilProcessFinished(processId, executionTime);
        return CanPayWithHardCurrency(timeType, (int)remaining.TotalSeconds, throwException);
    }

    public ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(List<ZoneIntData> amounts, bool throwException)
    {
        var sum = 0;
        foreach (var item in amounts)
        {
            // Types outside the conversion table go on to ConvertToHardCurrency, which prices or
            // refuses them. The result returned here has CanBeConverted and HasEnough false,
            // whatever throwException says.
            if (Design.HardCurrencyConversion.Contains(item.ZoneType) && !CanBeConvertedToHardCurrency(item.ZoneType, false))
            {
                return new ItemDeductionPayWithHardCurrencyInfo
                {
                    InconvertibleResource = item.ZoneType,
                    MissingBuilding = Locator.ProductionLogic.GetMissingProductionBuildingFor(item.ZoneType),
                };
            }

            // The sum is formed as a long, so a total beyond the int range shows up as a value
            // that the cast would change.
            var total = (long)sum + ConvertToHardCurrency(item, isQuestConversion: false);
            if (total == (int)total)
                sum = (int)total;
            else if (throwException)
                throw Refusal("int overflow on hc conversion price for list of items");
        }

        if (sum < 0 && throwException)
            throw new InvalidOperationException($"Invalid hc price {sum} for list of items");

        return CheckHasEnough(sum, throwException);
    }

    public void Add(int amount)
    {
        currencies.HardCurrency += amount;
        PublishChange(amount);
    }

    public void ChangeHardCurrency(int amount) => currencies.HardCurrency += amount;

    public void Deduct(int amount) => Pay(CheckHasEnough(amount, throwException: true));

    public void PayWithHardCurrency(Key timeType, ProcessId processId) =>
        Pay(CanPayWithHardCurrency(timeType, processId, Now, throwException: true));

    public void PayWithHardCurrency(Key zoneType, int amount) =>
        Pay(CanPayWithHardCurrency(zoneType, amount, throwException: true));

    public void PayWithHardCurrency(ZoneIntData amount) => Pay(CanPayWithHardCurrency(amount, throwException: true));

    public void PayWithHardCurrency(List<ZoneIntData> amounts)
    {
        // A shortage is refused inside this call, but an item without a price only shows in
        // CanBeConverted. Paying that result unchecked would set the balance to 0, its default
        // AmountLeft.
        var info = CanPayWithHardCurrency(amounts, throwException: true);
        if (!info.CanBeConverted)
            throw Inconvertible(info.InconvertibleResource);

        Pay(info);
    }

    private ItemDeductionPayWithHardCurrencyInfo CheckHasEnough(int amount, bool throwException)
    {
        var current = currencies.HardCurrency;
        // With a balance of 30 and a price of 50, 20 are missing, 30 could be deducted and 0 are
        // left. With a balance of 80, nothing is missing and 30 are left.
        var missing = Math.Max(amount - current, 0);
        if (missing > 0 && throwException)
            throw Refusal($"Not enough HardCurrency, current Amount: {current}, requested: {amount}");

        return new ItemDeductionPayWithHardCurrencyInfo
        {
            UseHardCurrency = true,
            NeededAmount = amount,
            DeductionAmount = amount - missing,
            CurrentAmount = current,
            AmountLeft = Math.Max(current - amount, 0),
            MissingAmount = missing,
            HasEnough = missing == 0,
            CanBeConverted = true,
        };
    }

    private void Pay(ItemDeductionPayWithHardCurrencyInfo info)
    {
        // The balance is overwritten rather than reduced, so the info must stem from the current
        // balance, with no change in between. Callers have a shortage refused first, so
        // DeductionAmount is the full price here.
        currencies.HardCurrency = info.AmountLeft;
        PublishChange(-info.DeductionAmount);

        Locator.MultiStageEventLogic.OnHardCurrencyInvested(info.DeductionAmount);
        Locator.DiamondPiggyBankLogic.IncreasePiggyBankInvestment(info.DeductionAmount);
    }

    private void PublishChange(int delta)
    {
        // Read after the change, as the earlier balance is worked out from it: 70 now and a delta
        // of -30 give 100 before.
        var balance = currencies.HardCurrency;
        Publish(new ZoneCurrencyChangedEvent(new ZoneIntData(Key.HardCurrency, balance), delta, balance - delta));
        Publish(new ZoneHardCurrencyChangedEvent(
            balance, delta, Locator.GetCurrentFeatureMainType(), Locator.GetCurrentFeatureSubType(), Now));
    }
}
