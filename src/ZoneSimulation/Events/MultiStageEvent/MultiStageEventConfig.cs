/*
 * Holds the design values of multi-stage events, looked up by event id. The event logic reads them
 * when an event is joined, played and finished.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMultiStageEventConfig : IEntityConfig
{
    public readonly EntityId KeyId => EventId;

    public EntityId EventId;
    public List<ZoneEventEndItemConversionConfig> EndEventItemConversions;
    public List<ZoneEventRankingRewardRangeConfig> RankingRewardRanges;
    public List<ZoneEventRankingRewardRangeConfig> GlobalRankingRewardRanges;
    /// <summary>
    /// Applied to invested energy and to invested hard currency alike.
    /// </summary>
    public RankingPointsConversionRate EnergyRankingPointConversionRate;
    public RankingPointsConversionRate HardCurrencyRankingPointConversionRate;
    public int RankingBracketSize;
    public int GlobalRankingBracketSize;
    /// <summary>
    /// The first entry becomes the active stage on joining, so the list must not be empty.
    /// Investments in other stages earn no points.
    /// </summary>
    public List<EntityId> Stages;
    public EntityId EventTaskBoardMilestoneRewardsId;
    public Key CollectableZoneType;
    public List<ZoneIntData> EventTaskBoardMainRewards;
    public List<ZoneIntData> EventQuestMainRewards;
    public string ShopOfferId;
    public List<EntityId> BuildingStagesScreenCloseShopOpenTriggers;
    public Key ShopOfferResource;
}

[JsonRecord]
public struct RankingPointsConversionRate
{
    public int BatchSize;
    public int ConversionRate;
}
