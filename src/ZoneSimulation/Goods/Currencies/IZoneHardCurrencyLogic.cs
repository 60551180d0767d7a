/*
 * Separates questions about the player's hard currency from the operations that spend or add it.
 * Each PayWithHardCurrency has a CanPayWithHardCurrency counterpart that works out the price and
 * what would be left, without changing the balance.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneHardCurrencyDataProvider
{
    bool IsPremiumDisabled { get; }
    int GetAmount();
    /// <summary>
    /// The overloads without throwException report a shortage in the result instead of refusing.
    /// </summary>
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(Key zoneType, int amount);
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(ZoneIntData amount);
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(List<ZoneIntData> amounts);

    /// <summary>The price in hard currency.</summary>
    int ConvertToHardCurrency(ZoneIntData amount, bool isQuestConversion);

    bool CanBeConvertedToHardCurrency(Key type, bool isQuestConversion);
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(
        Key timeType, ProcessId processId, DateTime executionTime, bool throwException);
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(Key zoneType, int amount, bool throwException);
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(ZoneIntData amount, bool throwException);
    /// <summary>
    /// An item that can't be converted comes back with CanBeConverted false, even if throwException
    /// is true, so check it before paying.
    /// </summary>
    ItemDeductionPayWithHardCurrencyInfo CanPayWithHardCurrency(List<ZoneIntData> amounts, bool throwException);
}

public interface IZoneHardCurrencyLogic : IZoneHardCurrencyDataProvider
{
    void Deduct(int amount);
    void Add(int amount);

    /// <summary>Pays for skipping the rest of a running process.</summary>
    void PayWithHardCurrency(Key timeType, ProcessId processId);

    void PayWithHardCurrency(Key zoneType, int amount);
    void PayWithHardCurrency(ZoneIntData amount);
    void PayWithHardCurrency(List<ZoneIntData> amounts);

    /// <summary>Adds a positive or negative amount without checks or messages.</summary>
    void ChangeHardCurrency(int amount);
}
