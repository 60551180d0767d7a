namespace Modules.ZoneSimulation.Logic;

public interface IZoneRandomLootInfo
{
    ZoneLootInfo? PeekNextLoot(ZoneTypeNames.Key item);
    ZoneWeightTableConfig? GetLootTable(string lootTableId);
    Dictionary<ZoneTypeNames.Key, LootRange> GetCombinedLootPreview(ZoneTypeNames.Key item);
    Dictionary<ZoneTypeNames.Key, LootRange> GetFixedLootPreview(ZoneTypeNames.Key item);
    Dictionary<ZoneTypeNames.Key, LootRange> GetRandomLootPreview(ZoneTypeNames.Key item);
    LootRange GetMaxPossibleRandomDropAmount(ZoneTypeNames.Key item);
}

/// <summary>Loot is only rolled here; the caller grants it, in the order in which the dictionaries got their keys.</summary>
public interface IZoneRandomLootLogic : IZoneRandomLootInfo
{
    ZoneLootInfo? RetrieveRandomLoot(ZoneTypeNames.Key item);
    ZoneLootInfo? RetrieveRandomLoot(string lootTableId);
    IReadOnlyDictionary<ZoneTypeNames.Key, int> CollectLootWithSeed(EntityId entityId, ulong randomSeed);
    IReadOnlyDictionary<ZoneTypeNames.Key, int> CollectLootWithSeed(ZoneTypeNames.Key lootZoneKey, ZoneRandomNumberGenerator random);
    ZoneIntData GetLootFromFlatLootTable(
        ZoneRandomNumberGenerator random, ZoneWeightTableLogic.WeightRangeList ranges, Dictionary<ZoneTypeNames.Key, int> rewards);
    void RetrieveRandomLoot(
        ZoneWeightTableConfig lootTable,
        int rollCount,
        bool pickUnique,
        ZoneRandomNumberGenerator random,
        Dictionary<ZoneTypeNames.Key, int> rewards);
    ZoneTypeNames.Key GetShuffleBagLoot(IShuffleBagDelegate shuffleBagDelegate);
}
