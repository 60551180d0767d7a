/*
 * Separates looking at random loot from rolling it, so that code which needs just previews and
 * tables can depend on the smaller interface.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneRandomLootInfo
{
    /// <summary>
    /// Must announce what the next RetrieveRandomLoot returns, because obstacles check this find
    /// before they grant that one. Null means there is no find.
    /// </summary>
    ZoneLootInfo? PeekNextLoot(Key item);
    ZoneWeightTableConfig? GetLootTable(string lootTableId);
    Dictionary<Key, LootRange> GetCombinedLootPreview(Key item);
    Dictionary<Key, LootRange> GetFixedLootPreview(Key item);
    Dictionary<Key, LootRange> GetRandomLootPreview(Key item);
    LootRange GetMaxPossibleRandomDropAmount(Key item);
}

/// <summary>Rolls loot without granting it. Callers grant it in the order in which the dictionaries got their keys.</summary>
public interface IZoneRandomLootLogic : IZoneRandomLootInfo
{
    ZoneLootInfo? RetrieveRandomLoot(Key item);
    ZoneLootInfo? RetrieveRandomLoot(string lootTableId);
    IReadOnlyDictionary<Key, int> CollectLootWithSeed(EntityId entityId, ulong randomSeed);
    IReadOnlyDictionary<Key, int> CollectLootWithSeed(Key lootZoneKey, ZoneRandomNumberGenerator random);
    /// <summary>
    /// Adds the rolled loot to the rewards and also returns it, so callers must not add it again.
    /// </summary>
    ZoneIntData GetLootFromFlatLootTable(
        ZoneRandomNumberGenerator random, ZoneWeightTableLogic.WeightRangeList ranges, Dictionary<Key, int> rewards);
    void RetrieveRandomLoot(
        ZoneWeightTableConfig lootTable,
        int rollCount,
        bool pickUnique,
        ZoneRandomNumberGenerator random,
        Dictionary<Key, int> rewards);
    Key GetShuffleBagLoot(IShuffleBagDelegate shuffleBagDelegate);
}
