namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneNpcGachaConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => NpcType;

    public ZoneTypeNames.Key NpcType;
    [FilterByArcheType(ZoneArchetype.NpcGachaShard)] public ZoneTypeNames.Key ShardType;
    [FilterByArcheType(ZoneArchetype.NpcGachaShardRarity)] public ZoneTypeNames.Key RarityType;
    public List<ZoneLevelDefinition> LevelDefinitions;
    [FilterByArcheType(ZoneArchetype.RiftThemeType)] public ZoneTypeNames.Key Theme;
}

[JsonRecord]
public struct ZoneNpcGachaPackConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneIntData Price;
    [FilterByArcheType(ZoneArchetype.PityType)] public ZoneTypeNames.Key RarityPityType;
    [FilterByArcheType(ZoneArchetype.PityType)] public ZoneTypeNames.Key ShardPityType;
}

[JsonRecord]
public struct ZoneNpcGachaShardRarityConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => RarityType;

    public ZoneTypeNames.Key RarityType;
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
    public List<ZoneTypeNames.Key> FeaturedPacks;

    /// <summary>In ticks.</summary>
    public long OfferStartingTime;

    public int OfferDurationInDays;
}

[JsonRecord]
public struct ZonePityConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public List<ZonePitySetting> Pittys;
}

[JsonRecord]
public struct ZonePitySetting
{
    public readonly ZoneTypeNames.Key KeyId => RewardTypes[0];

    public List<ZoneTypeNames.Key> RewardTypes;

    /// <summary>In percent.</summary>
    public int SoftPityRate;

    public int SoftPityThreshold;
    public int SoftPityFactor;
    public int HardPityThreshold;
}
