/*
 * Works out, without making the rolls, what an item can give. The combined preview starts from the
 * fixed loot and adds the ranges of the random loot, while a separate path counts how many finds
 * the rolls give. Both random paths load the table with GetLootTable, take the roll settings from
 * GetRolls and follow nested tables recursively, so tables must not nest in a circle.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>What players are told about a chest before they open it. Weights and locked items are ignored.</summary>
public sealed partial class ZoneRandomLootLogic
{
    public Dictionary<Key, LootRange> GetCombinedLootPreview(Key item)
    {
        var preview = GetFixedLootPreview(item);
        foreach (var (type, range) in GetRandomLootPreview(item))
            AddRange(preview, type, range);

        return preview;
    }

    /// <summary>
    /// Fixed loot is certain, so minimum and maximum are equal. Rows with the same resource add up:
    /// 2 and 3 of it are shown as 5 to 5.
    /// </summary>
    public Dictionary<Key, LootRange> GetFixedLootPreview(Key item)
    {
        var preview = new Dictionary<Key, LootRange>();
        foreach (var loot in Design.CollectableLoot.Get(item).Loot ?? [])
            AddRange(preview, loot.Resource, new LootRange { MinAmount = loot.DefaultValue, MaxAmount = loot.DefaultValue });

        return preview;
    }

    /// <summary>
    /// Leaves MinAmount at 0, since the rolls may land on other rows. Without a loot table the
    /// preview is empty.
    /// </summary>
    public Dictionary<Key, LootRange> GetRandomLootPreview(Key item)
    {
        if (GetLootTable(Design.CollectableLoot.Get(item).LootTableId) is not { } table)
            return [];

        var rolls = GetRolls(item);
        return GetLargestAmounts(table, rolls.RewardRollCount, rolls.PickUniqueFromLootTable)
            .ToDictionary(loot => loot.Key, loot => new LootRange { MaxAmount = loot.Value });
    }

    /// <summary>
    /// Gives a range and not just the maximum; it is 0 to 0 if the item has no loot table.
    /// </summary>
    public LootRange GetMaxPossibleRandomDropAmount(Key item)
    {
        if (GetLootTable(Design.CollectableLoot.Get(item).LootTableId) is not { } table)
            return default;

        var rolls = GetRolls(item);
        return CountDrops(table, rolls.RewardRollCount, rolls.PickUniqueFromLootTable);
    }

    private static void AddRange(Dictionary<Key, LootRange> preview, Key type, LootRange range)
    {
        var present = preview.GetValueOrDefault(type);
        preview[type] = new LootRange
        {
            MinAmount = present.MinAmount + range.MinAmount,
            MaxAmount = present.MaxAmount + range.MaxAmount,
        };
    }

    /// <summary>
    /// Keeps the largest amount per type, then multiplies it by the rolls if rows can repeat. Rows
    /// of 5 and 8 of one type give 8, and three rolls that may repeat give 24.
    /// </summary>
    private Dictionary<Key, int> GetLargestAmounts(ZoneWeightTableConfig table, int rollCount, bool unique)
    {
        var largest = new Dictionary<Key, int>();
        foreach (var item in table.ItemsConfig)
        {
            if (item.Key != Key.None)
            {
                KeepLarger(largest, item.Key, item.Amount);
            }
            else if (GetLootTable(item.NestedTableId) is { } nested)
            {
                // In a row with a nested table, Amount is the number of rolls on that table and
                // not an amount of goods.
                foreach (var (type, amount) in GetLargestAmounts(nested, item.Amount, item.PickUniqueFromNestedTable))
                    KeepLarger(largest, type, amount);
            }
        }

        return unique || rollCount < 2 ? largest : largest.ToDictionary(loot => loot.Key, loot => loot.Value * rollCount);
    }

    private static void KeepLarger(Dictionary<Key, int> largest, Key type, int amount) =>
        largest[type] = largest.TryGetValue(type, out var present) ? Math.Max(present, amount) : amount;

    /// <summary>
    /// Counts how many finds the rolls give, and not the amount of each. Items next to nested tables are only counted if all finds must be
    /// different.
    /// </summary>
    private LootRange CountDrops(ZoneWeightTableConfig table, int rollCount, bool unique)
    {
        var items = table.ItemsConfig.FindAll(item => item.Key != Key.None).Count;
        var nested = CountNestedDrops(table);
        // Two rolls on nested tables that give 1 and 3 finds yield 2 to 6. The check of Count is
        // needed, because Min and Max throw on an empty list.
        if (nested.Count > 0 && !unique)
            return new LootRange { MinAmount = rollCount * nested.Min(x => x.MinAmount), MaxAmount = rollCount * nested.Max(x => x.MaxAmount) };

        // Nested tables use up rolls first: four rolls with one nested table and two items leave
        // Clamp(3, 0, 2) = 2 for the items.
        var itemRolls = unique ? Math.Clamp(rollCount - nested.Count, 0, items) : rollCount;
        return new LootRange
        {
            MinAmount = nested.Select(x => x.MinAmount).Order().Take(rollCount).Sum() + itemRolls,
            MaxAmount = nested.Select(x => x.MaxAmount).OrderDescending().Take(rollCount).Sum() + itemRolls,
        };
    }

    private List<LootRange> CountNestedDrops(ZoneWeightTableConfig table)
    {
        var drops = new List<LootRange>();
        foreach (var item in table.ItemsConfig)
        {
            if (item.Key == Key.None && GetLootTable(item.NestedTableId) is { } nested)
                drops.Add(CountDrops(nested, item.Amount, item.PickUniqueFromNestedTable));
        }

        return drops;
    }
}
