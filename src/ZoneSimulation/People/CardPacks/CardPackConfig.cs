/*
 * Describes the design data of card packs: the characters' cards, the packs, the rarities, the
 * featured offers and the pity rules. Most tables are found by KeyId, and they refer to each other
 * by key, such as a pack to its two pity configs.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneNpcGachaConfig : IZoneKeyConfig
{
    public readonly Key KeyId => NpcType;

    public Key NpcType;
    [FilterByArcheType(ZoneArchetype.NpcGachaShard)] public Key ShardType;
    [FilterByArcheType(ZoneArchetype.NpcGachaShardRarity)] public Key RarityType;
    public List<ZoneLevelDefinition> LevelDefinitions;
    [FilterByArcheType(ZoneArchetype.RiftThemeType)] public Key Theme;
}

[JsonRecord]
public struct ZoneNpcGachaPackConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public ZoneIntData Price;
    /// <summary>
    /// Rarity and shard have separate pity rules, so one pack can point to two ZonePityConfig
    /// entries.
    /// </summary>
    [FilterByArcheType(ZoneArchetype.PityType)] public Key RarityPityType;
    [FilterByArcheType(ZoneArchetype.PityType)] public Key ShardPityType;
}

[JsonRecord]
public struct ZoneNpcGachaShardRarityConfig : IZoneKeyConfig
{
    public readonly Key KeyId => RarityType;

    public Key RarityType;
    public int FilmConversionValue;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneFeaturedGachaPacksConfig
{
    public int PremiumPrice;
    public List<FeaturedPacksConfig> FeaturedPacks;
}

[JsonRecord]
public struct FeaturedPacksConfig
{
    public List<Key> FeaturedPacks;

    /// <summary>The start in ticks.</summary>
    public long OfferStartingTime;

    /// <summary>
    /// Whole days, while the start is in ticks. A .NET tick is 100 nanoseconds, so one day is
    /// 864,000,000,000 ticks.
    /// </summary>
    public int OfferDurationInDays;
}

[JsonRecord]
public struct ZonePityConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<ZonePitySetting> Pittys;
}

[JsonRecord]
public struct ZonePitySetting
{
    /// <summary>
    /// The first reward type identifies the setting, so the list needs at least one entry, and
    /// putting another type first changes the key.
    /// </summary>
    public readonly Key KeyId => RewardTypes[0];

    public List<Key> RewardTypes;

    /// <summary>The rate in percent.</summary>
    public int SoftPityRate;

    public int SoftPityThreshold;
    public int SoftPityFactor;
    public int HardPityThreshold;
}
