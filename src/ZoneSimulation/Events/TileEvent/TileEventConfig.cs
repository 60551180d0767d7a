/*
 * Holds the design data of a tile event: what its boards are built from, what is hidden on them,
 * and the tools, shops and rankings around them. TileStageGenerator reads the slices, missions,
 * rewards and spawn ranges to build a stage, and TileBoard reads the tile lists and visuals to
 * describe single tiles. The order of several lists is part of the result, because both pick
 * entries by a seeded random index.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneTileEventConfig : IEntityConfig
{
    /// <summary>The number of slices in a stage.</summary>
    public const int SlicesPerStage = 4;

    public readonly EntityId KeyId => EventId;

    public EntityId EventId;
    public AssetVariation AssetVariation;
    [FilterByArcheType(ZoneArchetype.CurrencyType)] public Key EventCurrency;
    public int InitialEventCurrency;
    /// <summary>
    /// Drawn with repetition, so one slice can occur several times in a stage. All slices drawn
    /// together must have the same height, or generating the stage throws.
    /// </summary>
    [ForeignKey(Context = IdContext.TileEventSlice)] public List<EntityId> Slices;
    /// <summary>
    /// Rewards are placed in list order from one random sequence, so reordering them changes the
    /// boards. Null means no rewards.
    /// </summary>
    public List<ZoneTileEventTileRewardConfig> TileRewards;
    public List<ZoneTileEventTileToolConfig> Tools;
    public List<ZoneTileEventMissionConfig> Missions;
    public int MissionFreeSlotsAmount;
    public int MissionPremiumSlotsAmount;
    /// <summary>
    /// Null means that no missions are hidden.
    /// </summary>
    public List<ZoneTileEventSpawnRangeDefinition> MissionsSpawnRanges;
    /// <summary>
    /// May be missing only as long as no tile of this type is described; otherwise TileBoard
    /// throws.
    /// </summary>
    public List<ZoneTileEventTileConfig> NormalObstacleTiles;
    public List<ZoneTileEventTileConfig> DifficultObstacleTiles;
    public List<ZoneTileEventTileConfig> TaskObstacleTiles;
    public List<ZoneTileEventTileConfig> HardBlockerTiles;
    public List<ZoneTileEventTileConfig> MapEndTiles;
    public List<ZoneMazeEventShopOfferConfig> ShopOffers;
    public int ShopOfferResetIntervalSeconds;
    public int ShopOffersAmount;
    public List<ZoneMazeEventShopOfferConfig> ShopSpecialOffers;
    public Key ShopGoal;
    public List<ZoneTileEventShopOffer> TileEventShopOffers;
    public int RankingBracketSize;
    public List<ZoneTileEventRankingRewardRangeConfig> RankingRewardRanges;
    public int GlobalRankingBracketSize;
    public int TeamRankingBracketSize;
    public List<ZoneTileEventRankingRewardRangeConfig> GlobalRankingRewardRanges;
    public List<ZoneTileEventRankingRewardRangeConfig> DailyRankingRewardRanges;
    public List<ZoneTileEventRankingRewardRangeConfig> TeamRankingRewardRanges;
    public List<ZoneEventEndItemConversionConfig> EndEventItemConversions;
    [ForeignKey(Context = IdContext.EventPassEvent)] public EntityId PassEventId;
    [ForeignKey(Context = IdContext.Quest)] public EntityId EventEntryQuest;
    public string TutorialUrl;
    public ZoneTileEventStarMeterMilestoneConfig StarMeterMilestoneConfig;
}

[JsonRecord]
public struct ZoneTileEventMissionConfig : IEntitySubConfig
{
    /// <summary>
    /// Forwards to EntityId, so both names stand for one stored id.
    /// </summary>
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public Key MissionVisual;
    public int ObjectiveSpawnChanceInPercent;
    public List<ZoneIntData> MissionObjectives;
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct ZoneTileEventTileConfig
{
    public Key TileVisual;
    public int EnergyCost;
    public bool CanHaveRewards;
}

[JsonRecord]
public struct ZoneTileEventTileRewardConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public Key RewardVisual;
    public List<ZoneIntData> Rewards;
    public List<ZoneTileEventSpawnRangeDefinition> SpawnRanges;
}

[JsonRecord]
public struct ZoneTileEventSpawnRangeDefinition
{
    /// <summary>
    /// A share of the board's width, with both ends included. On a board 20 wide, 25 to 50 covers
    /// columns 5 to 10.
    /// </summary>
    public int RangeStartPercentage;
    public int RangeEndPercentage;
    /// <summary>
    /// Zero or less spawns nothing.
    /// </summary>
    public int RangeSpawnAmount;
}

[JsonRecord]
public struct ZoneTileEventTileToolConfig
{
    public Key ToolKey;
    public ZoneTileEvenToolDestructionType DestructionType;
    public bool CanBePlacedOnNonEmptyTiles;
    /// <summary>
    /// Compared with a tile's type at the start, even if the tile has been emptied since.
    /// </summary>
    public List<ZoneTileEventTileType> TileTypeTargets;
}

/// <summary>
/// A new value also needs a pattern in TileBoard.GetAffectedTiles, which throws for values it
/// doesn't know.
/// </summary>
public enum ZoneTileEvenToolDestructionType : byte
{
    SingleCell = 0,
    ExpandingColumn = 1,
    SurroundingCells = 2,
}

[JsonRecord]
public struct ZoneTileEventShopOffer
{
    public List<ZoneIntData> Offer;
    public ZoneIntData Cost;
}

[JsonRecord]
public struct ZoneTileEventRankingRewardRangeConfig
{
    public int PlayerAmount;
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct ZoneTileEventStarMeterMilestoneConfig : IEntitySubConfigProvider
{
    public List<ZoneMilestoneEntryConfig> NormalRewards;
    public List<ZoneMilestoneEntryConfig> InfiniteRewards;
    public List<ZoneIntData> FinishedStageStarsReward;
}
