/*
 * Maps the tile event's own State and Config to the shapes that the base class works with.
 * Standing, Shop and Stars build a snapshot when read and copy it back into State when assigned,
 * so changing a snapshot has no effect until it is assigned. Rankings, StarMeter and RulesOf do
 * the same for the design, in one direction. State itself lives in the data resolver, and Config
 * is looked up from the active event.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Provides the tile event's design and record to the rules of all map events.</summary>
public sealed partial class ZoneTileEventLogic
{
    public override Key EventType => Key.TileEvent;

    public override GameFeatureFlags EventFeatureFlag => GameFeatureFlags.TILE_EVENT;

    public override IZoneListReadAccess<ZoneTileEventConfig, EntityId> GdConfigAccess => Design.TileEvents;

    /// <summary>
    /// Built anew from Config on each read, so it needs a joined event. Daily shares the bracket
    /// size of Normal but has reward ranges of its own.
    /// </summary>
    protected override RankingTable Rankings => new RankingTable("tile events bracket")
        .With(EventRankingType.Normal, Config.RankingBracketSize, Ranges(Config.RankingRewardRanges))
        .With(EventRankingType.Global, Config.GlobalRankingBracketSize, Ranges(Config.GlobalRankingRewardRanges))
        .With(EventRankingType.Daily, Config.RankingBracketSize, Ranges(Config.DailyRankingRewardRanges))
        .With(EventRankingType.Team, Config.TeamRankingBracketSize, Ranges(Config.TeamRankingRewardRanges));

    /// <summary>
    /// Missing reward lists become empty ones, so an event may leave out either the one-time or the
    /// repeating milestones.
    /// </summary>
    protected override MilestoneTrack StarMeter =>
        new(Config.StarMeterMilestoneConfig.NormalRewards ?? [], Config.StarMeterMilestoneConfig.InfiniteRewards ?? []);

    protected override EventStanding Standing
    {
        // The arguments are positional and several are plain numbers. Swapping two of them may
        // still compile, but would mix up ranks and scores.
        get => new(
            State.FinishedStageAmount,
            State.EventEndRank,
            State.EventEndGlobalRank,
            State.EventEndTeamRank,
            State.DailyRankingFinishedStageAmount,
            State.DailyRankingDay,
            State.DailyRank,
            State.ShowRankingNotification);
        // Replaces only the fields listed, and the rest of the record is carried over. A field
        // added to the getter must be added here too, or its changes are lost.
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
        // Must stay the mirror of the getter: Cycle belongs to ShopOfferIndex, and LastSeenCycle
        // to LastSeenShopIndex.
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

    private protected override StarMeterState Stars
    {
        // The tuple holds the number first and the id second, and the setter turns them back into
        // ContinuousRewardIndex and MilestoneId.
        get => new(State.StarMeterTotalProgress, State.UnclaimedStarMeterMilestones.Select(x => (x.ContinuousRewardIndex, x.MilestoneId)));
        set => State = State with
        {
            StarMeterTotalProgress = value.Total,
            UnclaimedStarMeterMilestones =
                value.Unclaimed.Select(x => new ZoneTileEventUnclaimedMilestone { ContinuousRewardIndex = x.Number, MilestoneId = x.Id }),
        };
    }

    /// <summary>
    /// Assigning stores the new record in the resolver at once. Read State again after calling a
    /// method that may replace it, since an older reference misses the change.
    /// </summary>
    private ZoneTileEventState State { get => _data.ActiveTileEvent; set => _data.ActiveTileEvent = value; }

    private ZoneTileEventConfig Config => GetActiveEventConfig();

    /// <summary>
    /// Reads only its argument, not Config, so it also works for a config whose event is not
    /// active.
    /// </summary>
    private protected override MapEventRules RulesOf(ZoneTileEventConfig config) => new(
        config.EventCurrency,
        config.InitialEventCurrency,
        config.PassEventId,
        config.EventEntryQuest,
        config.TutorialUrl,
        config.EndEventItemConversions,
        config.ShopOffers,
        config.ShopSpecialOffers,
        config.ShopOffersAmount,
        config.ShopOfferResetIntervalSeconds,
        config.ShopGoal);

    private static List<(int, List<ZoneIntData>)> Ranges(List<ZoneTileEventRankingRewardRangeConfig>? ranges) =>
        ranges.Select(range => (range.PlayerAmount, range.Rewards));
}
