/*
 * Keeps a separate list of counters for each stage and changes it through two private methods, one
 * for adding and one for deducting. The public overloads fetch the stage's writable list and pass
 * it on, so a batch of changes looks the list up once. Checks and deductions go through the shared
 * IntDataLogic, which also handles hard currency. An emptied counter is removed from the list, and
 * a changed one is announced after the list has been updated.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Goods that stay on the stage on which they were found.</summary>
public sealed class ZoneStageInventoryLogic(IZoneLocator locator, IZoneDictionaryListWriteAccess<ZoneIntData, EntityId> inventoryStates)
    : ZoneLogic(locator), IZoneStageInventoryLogic
{
    /// <summary>
    /// A stage without a list reads as empty, so callers needn't check for null, and reading
    /// doesn't ask for a writable list.
    /// </summary>
    public IReadOnlyList<ZoneIntData> GetContent(EntityId stageId) => inventoryStates.GetList(stageId) ?? [];

    public int GetAmount(Key zoneType, EntityId stageId) =>
        GetContent(stageId).ReadOnlyFind(item => item.ZoneType == zoneType).Value;

    public ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, EntityId stageId, bool useHardCurrency, bool throwException)
    {
        // The type comes from the request and not from a stored entry, since the stage may have no
        // entry for this good.
        var counter = new ZoneIntData(zoneIntData.ZoneType, GetAmount(zoneIntData.ZoneType, stageId));
        return Locator.IntDataLogic.CanDeduct(counter, zoneIntData.Value, useHardCurrency, throwException);
    }

    /// <summary>
    /// The list logic calls back for each item without knowing about stages, so the lambda captures
    /// stageId and leads to the single-item check above.
    /// </summary>
    public ItemListDeductionInfo CanDeduct(
        IReadOnlyList<ZoneIntData> zoneIntData, EntityId stageId, bool useHardCurrency, bool throwException) =>
        Locator.IntDataListLogic.CanDeduct(
            zoneIntData,
            useHardCurrency,
            throwException,
            (item, withHardCurrency, throws) => CanDeduct(item, stageId, withHardCurrency, throws));

    public void Add(ZoneIntData amount, EntityId stageId) => Add(amount, inventoryStates.GetWritableList(stageId));

    public void Add(List<ZoneIntData> amounts, EntityId stageId)
    {
        var inventory = inventoryStates.GetWritableList(stageId);
        // Amounts are applied and announced one at a time, so a type that occurs twice
        // accumulates: the second entry starts from the first one's result.
        foreach (var amount in amounts)
            Add(amount, inventory);
    }

    public void Deduct(ZoneIntData amount, EntityId stageId, bool useHardCurrency) =>
        Deduct(amount, inventoryStates.GetWritableList(stageId), useHardCurrency);

    public void Deduct(List<ZoneIntData> amounts, EntityId stageId, bool useHardCurrency)
    {
        var inventory = inventoryStates.GetWritableList(stageId);
        foreach (var amount in amounts)
            Deduct(amount, inventory, useHardCurrency);
    }

    private void Add(ZoneIntData added, List<ZoneIntData> inventory)
    {
        var type = added.ZoneType;
        // Zero is refused as well, so an accepted call really raises the amount.
        if (added.Value <= 0)
            throw Refusal($"Trying to add negative amount {added.Value} of {NameOf(type)}");

        var position = inventory.FindIndex(item => item.ZoneType == type);
        var previous = position < 0 ? 0 : inventory[position].Value;
        // Comparing with the remaining room keeps the test itself from overflowing. Since
        // added.Value is positive here, the subtraction can't wrap: when adding 10, a previous
        // amount above 2147483637 is refused.
        if (previous > int.MaxValue - added.Value)
            throw Refusal($"int overflow when adding {added.Value} of {NameOf(type)} to stage inventory");

        var counter = new ZoneIntData(type, previous + added.Value);
        if (position < 0)
            inventory.Add(counter);
        else
            inventory[position] = counter;

        PublishChange(counter, previous);
    }

    private void Deduct(ZoneIntData deducted, List<ZoneIntData> inventory, bool useHardCurrency)
    {
        var type = deducted.ZoneType;
        if (deducted.Value <= 0)
            throw Refusal($"Trying to deduct negative amount {deducted.Value} of {NameOf(type)}");

        var position = inventory.FindIndex(item => item.ZoneType == type);
        var previous = position < 0 ? new ZoneIntData(type, 0) : inventory[position];
        // Runs even when the stage has no entry, with a counter of 0, so that IntDataLogic can
        // decide about the shortage and about hard currency.
        var counter = Locator.IntDataLogic.Deduct(previous, deducted.Value, useHardCurrency);
        // Nothing was stored, so there is no entry to write back and no change to announce.
        if (position < 0)
            return;

        // Dropping a used-up entry keeps empty counters out of GetContent. The message still goes
        // out with the new value, so listeners learn that the good is gone.
        if (counter.Value <= 0)
            inventory.RemoveAt(position);
        else
            inventory[position] = counter;

        PublishChange(counter, previous.Value);
    }

    /// <summary>
    /// The message has no field for the stage; Key.StageInventory in place of a building marks
    /// where the change happened.
    /// </summary>
    private void PublishChange(ZoneIntData counter, int previous) =>
        Publish(new ZoneStorageChangedEvent(Key.StageInventory, counter.ZoneType, counter.Value, previous));
}
