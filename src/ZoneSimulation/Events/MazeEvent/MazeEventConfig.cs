/*
 * Describes one maze event as design data: its stages, shop, ranking rewards and star meter.
 * ZoneMazeEventLogic reads it through Design.MazeEvents and turns its lists into the shared types
 * of the map event rules; the player's progress is kept apart in ZoneMazeEventState.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMazeEventConfig : IEntityConfig
{
    public readonly EntityId KeyId => EventId;

    public EntityId EventId;
    /// <summary>
    /// Played in list order from index 0; with an empty list the lookup of the first stage throws.
    /// </summary>
    [ForeignKey(Context = IdContext.Stage)] public List<EntityId> StageList;
    /// <summary>
    /// Index at which the series resumes after the last stage: with 5 stages and 2 here, the order
    /// is 0 1 2 3 4 2 3 4. A value below 0, or not below the stage count, makes it restart at 0.
    /// </summary>
    public int StageCyclingIndexOffset;
    [ForeignKey(Context = IdContext.EventPassEvent)] public EntityId PassEventId;
    [ForeignKey(Context = IdContext.Quest)] public EntityId MazeStageEntryQuest;
    [FilterByArcheType(ZoneArchetype.CurrencyType)] public Key EventCurrency;
    public int InitialEventCurrency;
    public string TutorialUrl;
    public List<ZoneMazeEventShopOfferConfig> ShopOffers;
    public int ShopOfferResetIntervalSeconds;
    public int ShopOffersAmount;
    public List<ZoneMazeEventShopOfferConfig> ShopSpecialOffers;
    public Key ShopGoal;
    public int RankingBracketSize;
    public List<ZoneMazeEventRankingRewardRangeConfig> RankingRewardRanges;
    public int GlobalRankingBracketSize;
    public int TeamRankingBracketSize;
    public List<ZoneMazeEventRankingRewardRangeConfig> GlobalRankingRewardRanges;
    public List<ZoneMazeEventRankingRewardRangeConfig> DailyRankingRewardRanges;
    public List<ZoneMazeEventRankingRewardRangeConfig> TeamRankingRewardRanges;
    public List<ZoneEventEndItemConversionConfig> EndEventItemConversions;
    /// <summary>
    /// The rating takes the last entry that is met, so the values must ascend: with 1, 3, 5, four
    /// finished tasks give 2 stars.
    /// </summary>
    public List<int> TasksRequiredForStarRating;
    public ZoneMazeEventStarMeterMilestoneConfig StarMeterMilestoneConfig;
}

[JsonRecord]
public struct ZoneMazeEventShopOfferConfig
{
    public List<ZoneIntData> Offer;
    public int EventCurrencyCosts;
}

[JsonRecord]
public struct ZoneMazeEventRankingRewardRangeConfig
{
    public int PlayerAmount;
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct ZoneMazeEventStarMeterMilestoneConfig : IEntitySubConfigProvider
{
    public List<ZoneMazeEventStarMeterMilestoneEntryConfig> NormalRewards;
    public List<ZoneMazeEventStarMeterMilestoneEntryConfig> InfiniteRewards;
    /// <summary>
    /// Ids of entries in NormalRewards; an id that is not found there is ignored.
    /// </summary>
    public List<EntityId> SpecialMilestoneRewards;
}

[JsonRecord]
public struct ZoneMazeEventStarMeterMilestoneEntryConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public int ProgressRequirement;
    public List<ZoneIntData> Rewards;
    public Key Icon;
}
