/*
 * Works out how much of a request the owned amount covers and what hard currency must pay. The
 * Deduct overloads share the one that takes a ZoneIntData, which checks, pays the shortfall and
 * returns the reduced amount as a new value; the others also write it back.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneIntDataLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneIntDataLogic
{
    public ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency, bool throwException)
    {
        var type = zoneIntData.ZoneType;
        var current = zoneIntData.Value;
        // With 30 owned and 50 requested, 20 are missing, 30 are deducted and 0 are left. Hard
        // currency is priced for the 20 only.
        var missing = Math.Max(amount - current, 0);
        if (missing > 0 && !useHardCurrency && throwException)
            throw Refusal($"Not enough {NameOf(type)}, current Amount: {current}, requested: {amount}");

        return new ItemDeductionInfo
        {
            ZoneType = type,
            DeductionAmount = amount - missing,
            RequestedAmount = amount,
            CurrentAmount = current,
            AmountLeft = Math.Max(current - amount, 0),
            MissingAmount = missing,
            HasEnough = missing == 0,
            HardCurrencyInfo = missing > 0 && useHardCurrency
                ? Locator.HardCurrencyLogic.CanPayWithHardCurrency(new ZoneIntData(type, missing))
                : default,
        };
    }

    public ZoneIntData Deduct(ZoneIntData zoneIntData, int amount, bool useHardCurrency)
    {
        var info = CanDeduct(zoneIntData, amount, useHardCurrency, throwException: true);
        // CanDeduct has already thrown if hard currency was not allowed, so a shortfall that gets
        // here is paid with it.
        if (!info.HasEnough)
            Locator.HardCurrencyLogic.Deduct(info.HardCurrencyInfo.NeededAmount);

        // Takes only the part that the player owned, so that a shortfall doesn't push the amount
        // below zero.
        return Add(zoneIntData, -info.DeductionAmount);
    }

    public ZoneIntData Deduct(Func<ZoneIntData> getter, Action<ZoneIntData> setter, int amount, bool useHardCurrency)
    {
        var left = Deduct(getter(), amount, useHardCurrency);
        setter(left);
        return left;
    }

    public void Deduct(IZoneListWriteAccess<ZoneIntData, Key> data, Key key, int amount, bool useHardCurrency)
    {
        // A missing entry counts as 0: hard currency pays for the whole amount, and no entry is
        // created.
        if (data.TryGet(key, out var counter))
            data.Set(Deduct(counter, amount, useHardCurrency));
        else if (amount > 0 && !useHardCurrency)
            throw Refusal($"Trying to deduct a non-existing zoneType {NameOf(key)}");
        else if (amount > 0)
            Deduct(new ZoneIntData(key, 0), amount, useHardCurrency);
    }

    public ZoneIntData Add(ZoneIntData zoneIntData, int amount) => new(zoneIntData.ZoneType, zoneIntData.Value + amount);
}
