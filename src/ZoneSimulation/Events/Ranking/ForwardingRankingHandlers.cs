/*
 * Connects the ranking logic to tile events, market challenges, multi-stage events and rift
 * seasons. Each handler keeps no state and passes the places to its event's logic, dropping values
 * that the event has no use for. Members that a handler leaves out fall back to the defaults of
 * IEventRankingHandler, which can be called only through the interface.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

// Handlers for kinds of events that check the places themselves. They only hold back a final ranking that the event would refuse.

internal sealed class TileEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    /// <summary>
    /// Looked up on each use, so the constructor doesn't touch the tile event logic.
    /// </summary>
    private IZoneTileEventLogic Event => Locator.TileEventLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // Without an ended event, the places are dropped silently. The daily place goes along in
        // the same call, so the event handles both.
        if (Event.HasActiveEvent() && Event.IsTileEventFeatureFlagEnabled() && Locator.EventLogic.IsActiveEventOver(Key.TileEvent, Now))
            Event.SetFinalTileEventRanking(end.EventId, end.Rank, end.GlobalRank, end.TeamRank, day, dailyRank);
    }

    public void SetDailyRanking(EntityId eventId, int day, int rank) => Event.SetTileEventDailyRanking(eventId, day, rank);

    public void SetEndRanking(EndRanking end) => Event.SetTileEventEndRanking(end.EventId, end.Rank, end.GlobalRank, end.TeamRank);

    public bool IsMissingEventLastDailyRanking(DateTime executionTime) => Event.IsMissingEventLastDailyRanking(executionTime);

    public bool IsMissingEventDailyRanking(DateTime executionTime) => Event.IsMissingEventDailyRanking(executionTime);

    public bool IsMissingEventEndNormalRanking() => Event.IsMissingEventEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Event.SetDummyFinalRankingForActiveEvent();

    public bool ShouldShowInTeamContribution() => true;
}

internal sealed class MarketChallengeEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneMarketChallengeLogic Challenge => Locator.MarketChallengeLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // Doesn't ask whether the challenge is over. Only the normal rank is passed on, as the
        // challenge takes no global, team or daily place.
        if (Challenge.IsFeatureFlagEnabled() && Challenge.HasActiveEvent())
            Challenge.SetFinalEventRanking(end.Rank);
    }

    public void SetEndRanking(EndRanking end) => Challenge.SetEventEndRanking(end.Rank);

    public bool IsMissingEventEndNormalRanking() => Challenge.IsMissingEventEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Challenge.SetDummyFinalRankingForActiveEvent();
}

internal sealed class MultiStageEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneMultiStageEventLogic Event => Locator.MultiStageEventLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        var schedule = Locator.EventLogic;
        // Tested here because SetFinalEventRanking throws in these cases. A differing event id
        // isn't caught here and is still refused there.
        if (Event.IsEventFeatureFlagEnabled() && schedule.HasActiveEvent(Key.MultiStageEvent)
            && schedule.IsActiveEventOver(Key.MultiStageEvent, Now))
        {
            SetEndRanking(end);
        }
    }

    public void SetEndRanking(EndRanking end) => Event.SetFinalEventRanking(end.EventId, end.Rank, end.GlobalRank);

    public bool IsMissingEventEndNormalRanking() => Event.IsMissingEventEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Event.SetDummyFinalRankingForActiveEvent();

    public bool TryGetRankingTypesForZoneType(Key zoneType, out List<EventRankingType> rankingTypes)
    {
        // Multi-stage ranking points give a list with Normal and true. Any other item gives an
        // empty list, never null, and false.
        rankingTypes = zoneType == Key.MultiStageEventRankingPoints ? [EventRankingType.Normal] : [];
        return rankingTypes.Count > 0;
    }
}

internal sealed class RiftSeasonRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneRiftLogic Rifts => Locator.RiftLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // Asks for an ended season instead of an ended event. The day is passed on, but the daily
        // rank isn't.
        if (Rifts.IsRiftsFeatureEnabled() && Rifts.HasActiveSeasonEnded(Now))
            Rifts.SetFinalRiftSeasonEndRanking(end.EventId, end.EventStartTime, end.Rank, end.GlobalRank, end.TeamRank, day);
    }

    /// <summary>
    /// The start time accompanies the id here, unlike for the other events. No check comes first,
    /// so the rift logic has to judge the call.
    /// </summary>
    public void SetEndRanking(EndRanking end) =>
        Rifts.SetRiftSeasonEndRanking(end.EventId, end.EventStartTime, end.Rank, end.GlobalRank, end.TeamRank);

    public bool IsMissingEventEndNormalRanking() => Rifts.IsMissingSeasonEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Rifts.SetDummyFinalRankingForActiveEvent();
}
