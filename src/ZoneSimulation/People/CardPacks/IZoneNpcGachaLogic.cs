/*
 * Defines the handling of packs and shards. Queries are in the info interface, and the logic
 * interface adds opening packs, changing amounts and recording what the player has seen. Opening
 * relies on the pity counters that are kept for rarities and shards.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaInfo
{
    bool IsFeatureEnabled();
    ZoneIntData GetNpcShards(Key shardKey);
    ZoneIntData GetNpcShardsByNpcType(Key npcKey);
    ZoneIntData GetNpcPacks(Key packKey);
    IReadOnlyList<ZoneIntData> GetAllNpcGachaPacksInStorage();
    Key GetShardType(Key npcKey);
    Key GetNpcForShardType(Key shardKey);
    Dictionary<EntityId, List<Key>> GetShardUnlocksInStages();
    /// <summary>
    /// Gives the rarity as a number, which unlike a key can be compared;
    /// ConvertNormalizedGachaRarity goes the other way.
    /// </summary>
    int GetNormalizedGachaRarity(Key rarityKey);
    int GetNormalizedShardOrGachaRarity(Key shardOrRarityKey);
    Key ConvertNormalizedGachaRarity(int normalizedRarity);
    Key GetNpcRarity(Key npcKey);
    Key GetShardRarity(Key shardType);
    ZoneIntData GetShardToFilmConversion(Key npcType, int amount);
    List<ZoneWeightTableItemConfig> GetPossibleShardRewards(Key rarityType);
    bool IsDailyFreePackAvailable(DateTime executionTime);
    DateTime GetNextDailyFreePack();
    bool IsNewGachaPackAvailableForOpening(DateTime executionTime, out int availablePacks);
    List<ZoneIntData> FindAvailablePacks(DateTime executionTime);
    /// <summary>
    /// Returns nothing, so the added rewards reach the caller through ranges.
    /// </summary>
    void AddMissingPityRewardsForRarity(
        ZonePityConfig shardPityConfig, Key rarityType, ZoneWeightTableLogic.WeightRangeList ranges);
    bool HasUnseenFeaturedGachaPackOffer(DateTime currentFeaturedGachaPackOfferStartTime);
}

public interface IZoneNpcGachaLogic : IZoneNpcGachaInfo
{
    /// <summary>Opens a pack. Its cards depend only on randomSeed; the zone's own random numbers aren't used.</summary>
    void OpenNpcGachaPack(Key packType, ulong randomSeed);

    void AddShards(Key key, int amount);
    void AddPacks(Key zoneType, int amount);
    void DeductShards(Key key, int amount);
    void DeductPacks(Key zoneType, int amount);
    void MarkPacksAsSeen();
    void IncreaseRarityPityCounters(Key packType);
    /// <summary>
    /// Needs the rarity, so it can only be called once the rarity of the card is decided.
    /// </summary>
    void IncreaseShardPityCounters(Key packType, Key rarity);
    void MarkCurrentFeaturedGachaPackOfferSeen();
}
