/*
 * Looks up the handler for a kind of event in one table and passes the call on to it. Calls about
 * a single event go through `HandlerOf`; for a key without a handler, questions are answered with
 * false and places are dropped. Gained points and dummy rankings are offered to the whole table
 * instead. No places are kept here, since the handlers hand them to the logic of their event.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Forwards the server's places to the kind of event that they belong to. Kinds without rankings ignore them.</summary>
public sealed partial class ZoneEventRankingLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneEventRankingLogic
{
    /// <summary>
    /// The order of the entries is the order in which points are published and dummy rankings set.
    /// The maze and chest logic are read from the locator while this object is built, so the
    /// locator must be able to supply them by then.
    /// </summary>
    private readonly OrderedDictionary<Key, IEventRankingHandler> _eventRankingHandlers = new()
    {
        [Key.TileEvent] = new TileEventRankingHandler(locator),
        [Key.MarketChallengeEvent] = new MarketChallengeEventRankingHandler(locator),
        [Key.MazeEvent] =
            new EventRankingHandler<ZoneMazeEventConfig, ZoneMazeEventEndRankingDeterminedEvent, ZoneMazeEventDailyRankingDeterminedEvent>(
                locator, locator.MazeEventLogic),
        [Key.ChestEvent] = new EventRankingHandler<ZoneChestEventConfig, ZoneChestEventEndRankingDeterminedEvent,
                ZoneChestEventDailyRankingDeterminedEvent>(
                locator, locator.ChestEventLogic),
        [Key.MultiStageEvent] = new MultiStageEventRankingHandler(locator),
        [Key.RiftFeature] = new RiftSeasonRankingHandler(locator),
    };

    /// <summary>
    /// The comparison with true turns the null of a missing handler into false.
    /// </summary>
    public bool IsMissingEventLastDailyRanking(Key eventType, DateTime executionTime) =>
        HandlerOf(eventType)?.IsMissingEventLastDailyRanking(executionTime) == true;

    public bool IsMissingEventDailyRanking(Key eventType, DateTime executionTime) =>
        HandlerOf(eventType)?.IsMissingEventDailyRanking(executionTime) == true;

    public bool IsMissingEventEndRanking(Key eventType) => HandlerOf(eventType)?.IsMissingEventEndNormalRanking() == true;

    public bool DoesSupportTeamRanking(Key eventType) => HandlerOf(eventType)?.ShouldShowInTeamContribution() == true;

    public void SetDailyRanking(EntityId eventId, int day, int rank, Key inGameEventType) =>
        HandlerOf(inGameEventType)?.SetDailyRanking(eventId, day, rank);

    /// <summary>
    /// The start time travels along for handlers that need it: the one for rifts passes it on, the
    /// one for tile events doesn't.
    /// </summary>
    public void SetEventEndRanking(EntityId eventId, long? eventStartTime, int rank, int globalRank, int teamRank, Key inGameEventType) =>
        HandlerOf(inGameEventType)?.SetEndRanking(new(eventId, eventStartTime, rank, globalRank, teamRank));

    public void SetFinalEventRanking(
        EntityId eventId, long? eventStartTime, int rank, int globalRank, int teamRank, int day, int dailyRank, Key inGameEventType) =>
        HandlerOf(inGameEventType)?.SetFinalRanking(new(eventId, eventStartTime, rank, globalRank, teamRank), day, dailyRank);

    /// <summary>Only publishes the points, because the server counts them.</summary>
    public void AddRankingPoints(ZoneIntData rankingPoints)
    {
        if (rankingPoints.Value == 0)
            return;

        // One gain can count for several events. If tile and maze events are both active and both
        // accept the type, 5 points are published twice, as 5 for each event and not as a split
        // amount.
        foreach (var (eventType, handler) in _eventRankingHandlers)
        {
            if (handler.TryGetRankingTypesForZoneType(rankingPoints.ZoneType, out var types)
                && Locator.EventLogic.HasActiveEvent(eventType))
            {
                Publish(new ZoneEventRankingPointsGainedEvent(rankingPoints.Value, eventType, types));
            }
        }
    }

    public void SetDummyFinalRankingForActiveEvents()
    {
        // Handlers are called whether or not their event is active, so the logic behind them has
        // to cope with that, as `ZoneRankedEventLogic` does by returning early.
        foreach (var handler in _eventRankingHandlers.Values)
            handler.SetDummyFinalRankingForActiveEvent();
    }

    private IEventRankingHandler? HandlerOf(Key eventType) => _eventRankingHandlers.GetValueOrDefault(eventType);
}
