/*
 * Holds the balancing values for rifts that the rift logic reads as `Config`, and the tables for
 * themes and mission starters. The tables are looked up by type, which `KeyId` exposes as the key.
 * Points are set for each difficulty and each task, and rewards for ranges of places.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneRiftGlobalConfig
{
    public int AvailableRiftSlotCount;
    public int RiftSlotCooldownDurationSeconds;
    public int MaxRiftNpc;
    public List<int> AdditionalRiftEnergyForNpcLevel;
    public int EasyRiftMissionRiftPoints;
    public int MediumRiftMissionRiftPoints;
    public int HardRiftMissionRiftPoints;
    /// <summary>
    /// The points for one task: with a value of 5, three finished tasks give 15.
    /// </summary>
    public int TaskRiftPoints;
    public List<ZoneEventEndItemConversionConfig> RiftStageEndItemConversion;
    public int RiftPointsPerTreasureStage;
    [ForeignKey(Context = IdContext.Stage)] public EntityId TreasureStageId;

    /// <summary>The cooldown in seconds for each level, beginning with level 1.</summary>
    public List<int> NpcCooldownPerLevel;

    public int CollectableDropModifierPercent;
    public List<ZoneEventRankingRewardRangeConfig> RankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> GlobalRankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> TeamRankingRewardRanges;
    [ForeignKey(Context = IdContext.Stage)] public EntityId EventContainerId;

    /// <summary>The start in ticks.</summary>
    public long FirstSeasonStartingTime;

    public int SeasonDurationInDays;
    public int RankingBracketSize;
    public int GlobalRankingBracketSize;
    public int TeamRankingBracketSize;
}

[JsonRecord]
public struct ZoneRiftThemeConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    /// <summary>
    /// Handed to the procedural stage when it is loaded for a slot with this theme.
    /// </summary>
    [FilterByArcheType(ZoneArchetype.WeatherConditionType)] public Key Weather;
    public AssetVariation ThemeAssetVariation;
    public List<Key> CommonRewards;
}

[JsonRecord]
public struct ZoneRiftMissionStarterConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    /// <summary>
    /// The position in the active rift's list of missions, counted from 0. It must be smaller than
    /// the number of missions, or starting the mission throws.
    /// </summary>
    public int MissionIndex;
}

/// <summary>
/// A new value needs a case in `PointsOf`. Without one, `GetRiftPointsFromMission` throws, while
/// the estimate for a slot that isn't active counts the mission as 0.
/// </summary>
public enum ZoneRiftMissionDifficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
