/*
 * Translates between the maze event's own design and record and the shared types used by the base
 * class. Standing, Shop and Stars are views on the one State struct: a getter builds the shared
 * value from it, and a setter writes back a copy in which just the fields of that view differ.
 * State itself reads and replaces ActiveMazeEvent in _data, so nothing is cached here. A field
 * added to such a view must be mapped in both directions, or its value is lost on writing back.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Provides the maze event's design and record to the rules of all map events.</summary>
public sealed partial class ZoneMazeEventLogic
{
    public override Key EventType => Key.MazeEvent;

    public override GameFeatureFlags EventFeatureFlag => GameFeatureFlags.MAZE_EVENT;

    public override IZoneListReadAccess<ZoneMazeEventConfig, EntityId> GdConfigAccess => Design.MazeEvents;

    /// <summary>
    /// Daily has no bracket size in the config and shares that of Normal. The table is built anew
    /// on each read, from the config active at that time.
    /// </summary>
    protected override RankingTable Rankings => new RankingTable("maze events bracket")
        .With(EventRankingType.Normal, Config.RankingBracketSize, Ranges(Config.RankingRewardRanges))
        .With(EventRankingType.Global, Config.GlobalRankingBracketSize, Ranges(Config.GlobalRankingRewardRanges))
        .With(EventRankingType.Daily, Config.RankingBracketSize, Ranges(Config.DailyRankingRewardRanges))
        .With(EventRankingType.Team, Config.TeamRankingBracketSize, Ranges(Config.TeamRankingRewardRanges));

    protected override MilestoneTrack StarMeter =>
        new(Entries(Config.StarMeterMilestoneConfig.NormalRewards), Entries(Config.StarMeterMilestoneConfig.InfiniteRewards));

    protected override EventStanding Standing
    {
        // These arguments go by position and several are plain int, so a swap would compile
        // unnoticed; the setter's names show which field pairs with which.
        get => new(
            State.FinishedStageAmount,
            State.EventEndRank,
            State.EventEndGlobalRank,
            State.EventEndTeamRank,
            State.DailyRankingFinishedStageAmount,
            State.DailyRankingDay,
            State.DailyRank,
            State.ShowRankingNotification);
        set => State = State with
        {
            FinishedStageAmount = value.Score,
            EventEndRank = value.Rank,
            EventEndGlobalRank = value.GlobalRank,
            EventEndTeamRank = value.TeamRank,
            DailyRankingFinishedStageAmount = value.DailyScore,
            DailyRankingDay = value.DailyDay,
            DailyRank = value.DailyRank,
            ShowRankingNotification = value.ShowNotification,
        };
    }

    private protected override MapShopState Shop
    {
        get => new(
            State.CurrentShopOfferIndexes,
            State.CurrentPurchasedShopOffers,
            State.CurrentShopOfferInitTime,
            State.ShopOfferIndex,
            State.PurchasedSpecialOffers,
            State.LastSeenShopIndex);
        set => State = State with
        {
            CurrentShopOfferIndexes = value.OfferIndexes,
            CurrentPurchasedShopOffers = value.Purchased,
            CurrentShopOfferInitTime = value.CycleStart,
            ShopOfferIndex = value.Cycle,
            PurchasedSpecialOffers = value.PurchasedDays,
            LastSeenShopIndex = value.LastSeenCycle,
        };
    }

    /// <summary>
    /// ContinuousRewardIndex travels as Number and MilestoneId as Id.
    /// </summary>
    private protected override StarMeterState Stars
    {
        get => new(State.StarMeterTotalProgress,
            State.ZoneUnclaimedStarMeterMilestones.Select(x => (x.ContinuousRewardIndex, x.MilestoneId)));
        set => State = State with
        {
            StarMeterTotalProgress = value.Total,
            ZoneUnclaimedStarMeterMilestones =
                value.Unclaimed.Select(x => new ZoneMazeEventUnclaimedMilestone { ContinuousRewardIndex = x.Number, MilestoneId = x.Id }),
        };
    }

    /// <summary>
    /// The state is a struct, so the getter hands out a copy; a change takes effect only when a
    /// whole value is assigned, hence the pattern State = State with.
    /// </summary>
    private ZoneMazeEventState State { get => _data.ActiveMazeEvent; set => _data.ActiveMazeEvent = value; }

    private ZoneMazeEventConfig Config => GetActiveEventConfig();

    /// <summary>
    /// Works on the config passed in, not on Config, so it can also describe an event that is not
    /// the active one.
    /// </summary>
    private protected override MapEventRules RulesOf(ZoneMazeEventConfig config) => new(
        config.EventCurrency,
        config.InitialEventCurrency,
        config.PassEventId,
        config.MazeStageEntryQuest,
        config.TutorialUrl,
        config.EndEventItemConversions,
        config.ShopOffers,
        config.ShopSpecialOffers,
        config.ShopOffersAmount,
        config.ShopOfferResetIntervalSeconds,
        config.ShopGoal);

    private static List<(int, List<ZoneIntData>)> Ranges(List<ZoneMazeEventRankingRewardRangeConfig>? ranges) =>
        ranges.Select(range => (range.PlayerAmount, range.Rewards));

    /// <summary>
    /// Icon is left out here; the shared entry gets just the id, the requirement and the rewards.
    /// </summary>
    private static List<ZoneMilestoneEntryConfig> Entries(List<ZoneMazeEventStarMeterMilestoneEntryConfig>? entries) =>
        entries.Select(
            x => new ZoneMilestoneEntryConfig { EntityId = x.EntityId, ProgressRequirement = x.ProgressRequirement, Rewards = x.Rewards });
}
