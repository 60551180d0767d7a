/*
 * Connects `ZoneEventRankingLogic`, which holds this handler under `Key.RiftFeature`, with the
 * season methods of the rift logic, so that a rift season takes part in rankings like an event.
 */
namespace Modules.ZoneSimulation.Logic;

internal sealed class RiftSeasonRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneRiftLogic Rifts => Locator.RiftLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // Before the season has ended, or with the feature off, the places are dropped without an
        // error. The daily rank isn't passed on, because the season state has fields for end
        // places only.
        if (Rifts.IsRiftsFeatureEnabled() && Rifts.HasActiveSeasonEnded(Now))
            Rifts.SetFinalRiftSeasonEndRanking(end.EventId, end.EventStartTime, end.Rank, end.GlobalRank, end.TeamRank, day);
    }

    public void SetEndRanking(EndRanking end) =>
        Rifts.SetRiftSeasonEndRanking(end.EventId, end.EventStartTime, end.Rank, end.GlobalRank, end.TeamRank);

    public bool IsMissingEventEndNormalRanking() => Rifts.IsMissingSeasonEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Rifts.SetDummyFinalRankingForActiveEvent();
}
