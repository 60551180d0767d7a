/*
 * Hands the normal and global end places to the multi-stage event logic. Team and daily places are
 * dropped, because that event stores none.
 */
namespace Modules.ZoneSimulation.Logic;

internal sealed class MultiStageEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneMultiStageEventLogic Event => Locator.MultiStageEventLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        var schedule = Locator.EventLogic;
        // Skips quietly what SetFinalEventRanking would answer with an exception. Calling
        // SetEndRanking directly has no such guard.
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
        // Only the event's ranking points match. Other items return false with an empty list.
        rankingTypes = zoneType == Key.MultiStageEventRankingPoints ? [EventRankingType.Normal] : [];
        return rankingTypes.Count > 0;
    }
}
