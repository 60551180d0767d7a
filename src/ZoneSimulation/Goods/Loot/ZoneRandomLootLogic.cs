using SharpShuffleBag;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Rolls loot that the caller grants. Single finds use the zone's random numbers; everything else uses a generator of the caller, so that a
/// chest always has the same contents. The number of draws must never change, because it would change all later results.
/// </summary>
public sealed partial class ZoneRandomLootLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneShuffleBagState, Key> shuffleBags)
    : ZoneLogic(locator), IZoneRandomLootLogic
{
    public ZoneWeightTableConfig? GetLootTable(string? lootTableId)
    {
        if (string.IsNullOrEmpty(lootTableId))
            return null;

        var table = Design.WeightTables.Get(lootTableId);
        return table with { ItemsConfig = table.ItemsConfig ?? [] };
    }

    public ZoneLootInfo? PeekNextLoot(Key item)
    {
        using (Locator.RandomLogic.Peek())
            return RetrieveRandomLoot(item);
    }

    public ZoneLootInfo? RetrieveRandomLoot(Key item) => RetrieveRandomLoot(FindLootTable(item));

    /// <summary>Rolls one find. A nested table gives a single find, whatever the amount in its row is.</summary>
    public ZoneLootInfo? RetrieveRandomLoot(string? lootTableId)
    {
        if (GetLootTable(lootTableId) is not { } table)
            return null;

        var ranges = CreateRanges(table);
        var found = ranges.Find(Locator.RandomLogic.Roll(0, ranges.TotalWeight));
        return found.Key == Key.None
            ? RetrieveRandomLoot(found.NestedTableId)
            : new ZoneLootInfo { Key = found.Key, Amount = found.Amount };
    }

    public void RetrieveRandomLoot(
        ZoneWeightTableConfig lootTable, int rollCount, bool pickUnique, ZoneRandomNumberGenerator random, Dictionary<Key, int> rewards)
    {
        var ranges = CreateRanges(lootTable);
        for (var i = 0; i < rollCount && ranges.TotalWeight > 0; i++)
        {
            var found = ranges.Find(random.Next(0, ranges.TotalWeight), takeOut: pickUnique);
            if (found.Key != Key.None)
                rewards.AddResource(found.Key, found.Amount);
            else if (GetLootTable(found.NestedTableId) is { } nested)
                RetrieveRandomLoot(nested, found.Amount, found.PickUniqueFromNestedTable, random, rewards);
        }
    }

    public ZoneIntData GetLootFromFlatLootTable(
        ZoneRandomNumberGenerator random, ZoneWeightTableLogic.WeightRangeList ranges, Dictionary<Key, int> rewards)
    {
        if (ranges.TotalWeight == 0)
            return default;

        var found = ranges.Find(random.Next(0, ranges.TotalWeight));
        if (found.Key == Key.None)
            return default;

        rewards.AddResource(found.Key, found.Amount);
        return new ZoneIntData(found.Key, found.Amount);
    }

    /// <summary>
    /// Draws from a shuffle bag. Only its state at the start of the cycle is stored, so the earlier draws of the cycle are repeated each
    /// time.
    /// </summary>
    public Key GetShuffleBagLoot(IShuffleBagDelegate shuffleBagDelegate)
    {
        var id = shuffleBagDelegate.ShuffleBagId;
        var state = shuffleBags.TryGet(id)
            ?? new ZoneShuffleBagState { Id = id, RandomState = RngHelper.GetStateFromSeed((ulong)Now.Ticks) };

        var random = new ZoneRandomNumberGenerator();
        random.SetInternalState(state.RandomState);
        var bag = new ShuffleBag<Key>(shuffleBagDelegate.ShuffleBagEntries) { RandomSource = random };
        for (var i = 0; i < state.Cursor; i++)
            bag.Next(markUsed: false);

        var loot = bag.Next(markUsed: false);
        state.Cursor = bag.Cursor;
        if (bag.Cursor == 0)
            state.RandomState = random.GetInternalState();

        shuffleBags.AddOrSet(id, state);
        return loot;
    }

    private ZoneWeightTableLogic.WeightRangeList CreateRanges(ZoneWeightTableConfig table) =>
        Locator.WeightTableDataProvider.CreateAvailableWeightRanges(table);

    private string? FindLootTable(Key item) => ZoneKeyLookUp.GetArchetype(item) switch
    {
        ZoneArchetype.ResourceFactoryCollectableType
            or ZoneArchetype.MultiCollectable
            or ZoneArchetype.Collectable
            or ZoneArchetype.TreasureChest
            or ZoneArchetype.TotemPole => Design.CollectableLoot.TryGet(item)?.LootTableId,
        ZoneArchetype.Animals => Design.Animal.Get(item).LootTable,
        _ => null,
    };
}
