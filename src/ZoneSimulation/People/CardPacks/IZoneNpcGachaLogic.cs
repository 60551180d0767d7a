namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaInfo
{
    bool IsFeatureEnabled();
    ZoneIntData GetNpcShards(ZoneTypeNames.Key shardKey);
    ZoneIntData GetNpcShardsByNpcType(ZoneTypeNames.Key npcKey);
    ZoneIntData GetNpcPacks(ZoneTypeNames.Key packKey);
    IReadOnlyList<ZoneIntData> GetAllNpcGachaPacksInStorage();
    ZoneTypeNames.Key GetShardType(ZoneTypeNames.Key npcKey);
    ZoneTypeNames.Key GetNpcForShardType(ZoneTypeNames.Key shardKey);
    Dictionary<EntityId, List<ZoneTypeNames.Key>> GetShardUnlocksInStages();
    int GetNormalizedGachaRarity(ZoneTypeNames.Key rarityKey);
    int GetNormalizedShardOrGachaRarity(ZoneTypeNames.Key shardOrRarityKey);
    ZoneTypeNames.Key ConvertNormalizedGachaRarity(int normalizedRarity);
    ZoneTypeNames.Key GetNpcRarity(ZoneTypeNames.Key npcKey);
    ZoneTypeNames.Key GetShardRarity(ZoneTypeNames.Key shardType);
    ZoneIntData GetShardToFilmConversion(ZoneTypeNames.Key npcType, int amount);
    List<ZoneWeightTableItemConfig> GetPossibleShardRewards(ZoneTypeNames.Key rarityType);
    bool IsDailyFreePackAvailable(DateTime executionTime);
    DateTime GetNextDailyFreePack();
    bool IsNewGachaPackAvailableForOpening(DateTime executionTime, out int availablePacks);
    List<ZoneIntData> FindAvailablePacks(DateTime executionTime);
    void AddMissingPityRewardsForRarity(
        ZonePityConfig shardPityConfig, ZoneTypeNames.Key rarityType, ZoneWeightTableLogic.WeightRangeList ranges);
    bool HasUnseenFeaturedGachaPackOffer(DateTime currentFeaturedGachaPackOfferStartTime);
}

public interface IZoneNpcGachaLogic : IZoneNpcGachaInfo
{
    /// <summary>The cards are drawn from randomSeed alone; the zone's own stream does not move.</summary>
    void OpenNpcGachaPack(ZoneTypeNames.Key packType, ulong randomSeed);

    void AddShards(ZoneTypeNames.Key key, int amount);
    void AddPacks(ZoneTypeNames.Key zoneType, int amount);
    void DeductShards(ZoneTypeNames.Key key, int amount);
    void DeductPacks(ZoneTypeNames.Key zoneType, int amount);
    void MarkPacksAsSeen();
    void IncreaseRarityPityCounters(ZoneTypeNames.Key packType);
    void IncreaseShardPityCounters(ZoneTypeNames.Key packType, ZoneTypeNames.Key rarity);
    void MarkCurrentFeaturedGachaPackOfferSeen();
}
