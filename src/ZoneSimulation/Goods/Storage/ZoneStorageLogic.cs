/*
 * Manages one list of counters, in which each good has its own entry, and announces changes to it.
 * Adding, deducting and checking first turn a batch into its single good, then look up the counter
 * and leave the arithmetic to IntDataLogic. The design tables decide which building a good belongs
 * to, so the building isn't stored with the amount. Unlike a stage inventory, reads must expect
 * entries with an amount of zero.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The player's goods, which all stages share. Batches are stored as single goods.</summary>
public sealed class ZoneStorageLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneIntData, Key> itemsInStorage)
    : ZoneLogic(locator), IZoneStorageLogic
{
    public int GetAmount(Key zoneType) => GetCounter(zoneType).Value;

    /// <summary>
    /// The building is resolved from the design for each entry with a positive amount; empty
    /// entries are skipped before that lookup.
    /// </summary>
    public List<ZoneIntData> GetContent(Key storage) =>
        itemsInStorage.GetList().Where(item => item.Value > 0 && GetStorageForItem(item.ZoneType) == storage);

    public IReadOnlyList<ZoneIntData> GetAllStorageItems() => itemsInStorage.GetList();

    /// <summary>
    /// A design record may name Key.StageInventory as its building. Such a good counts as kept on a
    /// stage, not in this storage.
    /// </summary>
    public bool IsStorageItem(Key zoneType) =>
        GetStorageForItem(zoneType) is not (Key.None or Key.StageInventory);

    public Key GetStorageForItem(Key item)
    {
        var single = item;
        var isBatch = TryResolveBatchToSingleStorageItem(ref single);
        // The building comes from the record of the single good, even if the batch has a record of
        // its own.
        if (Design.StorageItem.TryGet(single, out var config))
            return config.StorageBuilding;

        // An ordinary item without a record is simply not storable, but a batch that leads to such
        // an item is a design error and is refused.
        return isBatch
            ? throw Refusal($"Single Item {NameOf(single)} is not a storage item. Got it from batch item {NameOf(item)}.")
            : Key.None;
    }

    public bool TryResolveBatchToSingleStorageItem(ref Key zoneType)
    {
        // Only the type matters to this overload, and 0 stays 0 under any multiplier.
        var amount = 0;
        return TryResolveBatchToSingleStorageItem(ref zoneType, ref amount);
    }

    public bool TryResolveBatchToSingleStorageItem(ref Key zoneType, ref int amount)
    {
        // Both arguments stay untouched for an item that isn't a batch, which is why callers can
        // ignore the result and carry on with them.
        if (!Design.StorageItemBatches.TryGet(zoneType, out var batch))
            return false;

        // Tests the batch's own key, so it must run before zoneType is replaced: the batch needs a
        // storage record as well as a batch record.
        if (!Design.StorageItem.Contains(zoneType))
            throw Refusal($"Batches are only supported for StorageItems. {NameOf(zoneType)} is not supported.");

        zoneType = batch.SingleItemType;
        amount *= batch.BatchMultiplier;
        return true;
    }

    public ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency) =>
        CanDeduct(zoneType, amount, useHardCurrency, throwException: false);

    public ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, bool useHardCurrency) =>
        CanDeduct(zoneIntData, useHardCurrency, throwException: false);

    public ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, bool useHardCurrency, bool throwException) =>
        CanDeduct(zoneIntData.ZoneType, zoneIntData.Value, useHardCurrency, throwException);

    public ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency, bool throwException)
    {
        // Converts first, so the check compares single goods with single goods. For 3 batches of
        // 10, it asks for 30.
        TryResolveBatchToSingleStorageItem(ref zoneType, ref amount);
        return Locator.IntDataLogic.CanDeduct(GetCounter(zoneType), amount, useHardCurrency, throwException);
    }

    /// <summary>
    /// The method group binds to the overload that takes one ZoneIntData and two flags, so each
    /// item of the list gets the same batch conversion as a single check.
    /// </summary>
    public ItemListDeductionInfo CanDeduct(IReadOnlyList<ZoneIntData> zoneIntData, bool useHardCurrency) =>
        Locator.IntDataListLogic.CanDeduct(zoneIntData, useHardCurrency, throwException: false, CanDeduct);

    public ItemListDeductionInfo CanDeduct(List<ZoneIntData> zoneIntData, bool useHardCurrency, bool throwException) =>
        Locator.IntDataListLogic.CanDeduct(zoneIntData, useHardCurrency, throwException, CanDeduct);

    public bool HasEnough(List<ZoneIntData> zoneIntData) => Locator.IntDataListLogic.HasEnough(zoneIntData, CanDeduct);

    public void Add(ZoneIntData amount) => Add(amount.ZoneType, amount.Value);

    public void Add(Key zoneType, int amount)
    {
        // Comes before the check of the type, so adding nothing is accepted even for Key.None and
        // announces nothing.
        if (amount == 0)
            return;

        if (zoneType == Key.None)
            throw Refusal($"Adding {amount} of ItemType '{NameOf(zoneType)}' is invalid.");

        TryResolveBatchToSingleStorageItem(ref zoneType, ref amount);
        var counter = Locator.IntDataLogic.Add(GetCounter(zoneType), amount);
        // GetCounter returns a zero counter for a good without an entry, so the first addition
        // must insert where later ones replace.
        if (itemsInStorage.Contains(zoneType))
            itemsInStorage.Set(counter);
        else
            itemsInStorage.Add(counter);

        // Here zoneType and amount are already those of the single good. With 20 stored, 3 batches
        // of 10 are announced as new 50, old 20.
        Publish(new ZoneStorageChangedEvent(GetStorageForItem(zoneType), zoneType, counter.Value, counter.Value - amount));
    }

    public void Deduct(List<ZoneIntData> amounts, bool useHardCurrency)
    {
        foreach (var amount in amounts)
            Deduct(amount, useHardCurrency);
    }

    public void Deduct(ZoneIntData amount, bool useHardCurrency) => Deduct(amount.ZoneType, amount.Value, useHardCurrency);

    /// <summary>Removes goods. The old amount in the published message includes goods that were bought with hard currency.</summary>
    public void Deduct(Key zoneType, int amount, bool useHardCurrency)
    {
        TryResolveBatchToSingleStorageItem(ref zoneType, ref amount);
        // Must run before the deduction, which changes the counter. Hard currency is switched off
        // so that the result shows how much the stored goods alone can cover.
        var stored = Locator.IntDataLogic.CanDeduct(GetCounter(zoneType), amount, useHardCurrency: false, throwException: false);
        Locator.IntDataLogic.Deduct(itemsInStorage, zoneType, amount, useHardCurrency);

        // True only if stored goods cover at least part of the request. With 4 stored and 10
        // requested, 6 are missing and a message goes out; with none stored, all 10 are missing
        // and it doesn't. A request for 0 announces nothing either.
        if (stored.MissingAmount < stored.RequestedAmount)
        {
            var left = GetAmount(zoneType);
            Publish(new ZoneStorageChangedEvent(GetStorageForItem(zoneType), zoneType, left, left + amount));
        }
    }

    /// <summary>
    /// A missing entry reads as zero without being created, and the counter still carries its type,
    /// which Add needs to insert it.
    /// </summary>
    private ZoneIntData GetCounter(Key type) =>
        itemsInStorage.TryGet(type, out var counter) ? counter : new ZoneIntData(type, 0);
}
