/*
 * Translates the general ranking calls of `ZoneEventRankingLogic` into those of the tile event
 * logic, which is looked up through the locator at each call and holds the state.
 */
namespace Modules.ZoneSimulation.Logic;

// Handlers for kinds of events that check the places themselves. They only hold back a final ranking that the event would refuse.

internal sealed class TileEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneTileEventLogic Event => Locator.TileEventLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // If one of these conditions fails, the places are ignored and the caller isn't told.
        if (Event.HasActiveEvent() && Event.IsTileEventFeatureFlagEnabled() && Locator.EventLogic.IsActiveEventOver(Key.TileEvent, Now))
            Event.SetFinalTileEventRanking(end.EventId, end.Rank, end.GlobalRank, end.TeamRank, day, dailyRank);
    }

    public void SetDailyRanking(EntityId eventId, int day, int rank) => Event.SetTileEventDailyRanking(eventId, day, rank);

    /// <summary>
    /// There is no check here as in `SetFinalRanking`, so an exception from the event reaches the
    /// caller. The start time in `end` isn't passed on.
    /// </summary>
    public void SetEndRanking(EndRanking end) => Event.SetTileEventEndRanking(end.EventId, end.Rank, end.GlobalRank, end.TeamRank);

    public bool IsMissingEventLastDailyRanking(DateTime executionTime) => Event.IsMissingEventLastDailyRanking(executionTime);

    public bool IsMissingEventDailyRanking(DateTime executionTime) => Event.IsMissingEventDailyRanking(executionTime);

    public bool IsMissingEventEndNormalRanking() => Event.IsMissingEventEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Event.SetDummyFinalRankingForActiveEvent();

    /// <summary>
    /// Makes `DoesSupportTeamRanking` answer true for tile events.
    /// </summary>
    public bool ShouldShowInTeamContribution() => true;
}
