/*
 * Describes one chest event as a JSON record: its currencies, building, prizes, chests and ranking
 * rewards. ZoneChestEventConfig is the root, found by zone type through KeyId, and it nests lists
 * of the two smaller records for chests and login rewards. The lists have no initial value, so a
 * default instance holds null in them instead of empty lists.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneChestEventConfig : IZoneKeyConfig
{
    /// <summary>
    /// The event is identified by its stage container, not by PassEventId, which refers to an event
    /// pass.
    /// </summary>
    public readonly EntityId EventId => ContainerId;

    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    [ForeignKey(Context = IdContext.Stage)] public EntityId ContainerId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId EndlessQuestContainerId;
    [ForeignKey(Context = IdContext.EventPassEvent)] public EntityId PassEventId;
    [FilterByArcheType(ZoneArchetype.CurrencyType)] public Key EventCurrency;
    public int InitialEventCurrency;
    public Key UpgradableEventBuilding;
    public ZoneLocationState UpgradableEventBuildingLocation;
    [FilterByArcheType(ZoneArchetype.ChestEventProgress)] public Key EventProgressCurrency;
    public int GrandPrizeProgressCost;
    public List<ZoneIntData> FirstGrandPrizes;
    public List<ZoneIntData> InfiniteGrandPrizes;
    public List<ZoneIntData> DailyPrizesRewards;
    public List<DailyLoginRewardConfig> DailyLoginRewards;
    public List<ZoneChestConfig> GoldChests;
    public List<ZoneChestConfig> SilverChests;
    public List<ZoneChestConfig> BronzeChests;
    public string TutorialUrl;
    public List<ZoneEventEndItemConversionConfig> EndEventItemConversions;
    public int RankingBracketSize;
    public int GlobalRankingBracketSize;
    public int TeamRankingBracketSize;
    public List<ZoneEventRankingRewardRangeConfig> RankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> GlobalRankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> DailyRankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> TeamRankingRewardRanges;
}

/// <summary>
/// Gold, silver and bronze chests share this shape. An entry doesn't state its tier, which follows
/// only from the list that holds it.
/// </summary>
[JsonRecord]
public struct ZoneChestConfig
{
    public int ProgressValue;
    public int Costs;
    public List<ZoneWeightedReward> Rewards;

    /// <summary>The chance in percent.</summary>
    public int DailyPrizeChance;

    public string TrackingEventName;
}

/// <summary>
/// Wraps a list so that one entry of DailyLoginRewards can grant several rewards at once.
/// </summary>
[JsonRecord]
public struct DailyLoginRewardConfig
{
    public List<ZoneIntData> Rewards;
}
