/*
 * Describes the storage that all stages share, split into a provider for queries and a logic
 * interface that adds changes. The checks without a throwException argument belong to the
 * provider; ZoneStorageLogic runs them with false.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStorageDataProvider
{
    int GetAmount(Key zoneType);
    /// <summary>
    /// Gives Key.None for an item that has no storage record, so compare the result before using it
    /// as a building.
    /// </summary>
    Key GetStorageForItem(Key item);
    ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency);
    ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, bool useHardCurrency);
    ItemListDeductionInfo CanDeduct(IReadOnlyList<ZoneIntData> zoneIntData, bool useHardCurrency);
    bool HasEnough(List<ZoneIntData> zoneIntData);
    /// <summary>
    /// Leaves out goods whose amount is zero, unlike GetAllStorageItems.
    /// </summary>
    List<ZoneIntData> GetContent(Key storage);

    /// <summary>All entries, including empty ones.</summary>
    IReadOnlyList<ZoneIntData> GetAllStorageItems();

    /// <summary>Converts a batch to the good and the amount that it consists of. Returns false if the item isn't a batch.</summary>
    bool TryResolveBatchToSingleStorageItem(ref Key zoneType, ref int amount);

    /// <summary>
    /// For callers that need only the type of the good; the multiplied amount is dropped.
    /// </summary>
    bool TryResolveBatchToSingleStorageItem(ref Key zoneType);
}

public interface IZoneStorageLogic : IZoneStorageDataProvider
{
    void Deduct(Key zoneType, int amount, bool useHardCurrency);
    void Deduct(ZoneIntData amount, bool useHardCurrency);
    void Deduct(List<ZoneIntData> amounts, bool useHardCurrency);
    void Add(Key zoneType, int amount);
    void Add(ZoneIntData amount);
    ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency, bool throwException);
    ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, bool useHardCurrency, bool throwException);
    ItemListDeductionInfo CanDeduct(List<ZoneIntData> zoneIntData, bool useHardCurrency, bool throwException);
    bool IsStorageItem(Key zoneType);
}
