/*
 * Decides whether a place may be stored, then writes it through the event's logic and publishes
 * the event's own message type. SetFinalRanking takes the end and daily places together and skips
 * what isn't missing, while the separate setters throw if called too early. A place that is
 * already stored is kept.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Checks the server's places for an event that only stores them.</summary>
internal sealed class EventRankingHandler<TEventConfig, TEndRankingDeterminedEvent, TDailyRankingDeterminedEvent>(
    IZoneLocator locator, IZoneRankedEventLogic<TEventConfig> logic) : ZoneLogic(locator), IEventRankingHandler
    where TEndRankingDeterminedEvent : struct, IMessage
    where TDailyRankingDeterminedEvent : struct, IMessage
{
    public bool ShouldShowInTeamContribution() => true;

    public bool IsMissingEventDailyRanking(DateTime executionTime) =>
        logic.IsParticipatingOnRanking(EventRankingType.Daily) && logic.DailyRankingDay < logic.GetDayOfActiveEvent(executionTime);

    /// <summary>
    /// Compares the event's length with the first undecided day: for 7 days, a DailyRankingDay of 6
    /// means that a ranking is missing, and 7 means that none is.
    /// </summary>
    public bool IsMissingEventLastDailyRanking(DateTime executionTime) =>
        logic.HasActiveEvent()
        && logic.IsActiveEventOver(executionTime)
        && logic.IsParticipatingOnRanking(EventRankingType.Daily)
        && logic.GetActiveEvent().Duration.TotalDays > logic.DailyRankingDay;

    public bool IsMissingEventEndNormalRanking() =>
        logic.IsParticipatingOnRanking(EventRankingType.Normal)
            && logic.GetEventRanking(EventRankingType.Normal) == RankingTable.NotDetermined;

    public void SetDummyFinalRankingForActiveEvent() => logic.SetDummyFinalRankingForActiveEvent();

    public void SetDailyRanking(EntityId eventId, int day, int rank)
    {
        EnsureJoined();
        var today = logic.GetDayOfActiveEvent(Now);
        // A day can be ranked only when it has passed. If today is 3, day 2 is accepted, and day 3
        // only if it is the last day and the event is over.
        if (day >= today && !(logic.IsActiveEventOver(Now) && day == logic.GetLastDayOfEvent()))
            throw Refusal("Cannot request daily ranking for days in the future");

        RankingTable.EnsureRank(rank, logic.GetRankingBracketSize(EventRankingType.Daily));
        // Ignores days that are already decided, and keeps a daily place that is still stored.
        if (day < logic.DailyRankingDay || logic.GetEventRanking(EventRankingType.Daily) != RankingTable.NotDetermined)
            return;

        logic.SetDailyRankState(rank, today, progress: 0);
        Publish(new TDailyRankingDeterminedEvent());
    }

    public void SetEndRanking(EndRanking end)
    {
        EnsureJoined();
        if (!logic.IsActiveEventOver(Now))
            throw Refusal("Cannot finish event before it is over");

        RankingTable.EnsureEndRanks(end.Rank, end.GlobalRank, logic.GetRankingBracketSize);
        if (logic.GetEventRanking(EventRankingType.Normal) >= 0)
            return;

        logic.SetEventEndRanks(end.Rank, end.GlobalRank, end.TeamRank);
        Publish(new TEndRankingDeterminedEvent());
    }

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        if (!logic.HasActiveEvent() || !logic.IsEventFeatureFlagEnabled() || !logic.IsActiveEventOver(Now))
            return;

        // The end places are checked before the daily ranking is stored, so a bad end place throws
        // while nothing has changed. A negative end rank is skipped.
        var takesEnd = end.Rank >= 0 && IsMissingEventEndNormalRanking();
        if (takesEnd)
            RankingTable.EnsureEndRanks(end.Rank, end.GlobalRank, logic.GetRankingBracketSize);
        if (dailyRank >= 0 && (IsMissingEventDailyRanking(Now) || IsMissingEventLastDailyRanking(Now)))
            SetDailyRanking(end.EventId, day, dailyRank);
        if (takesEnd)
            SetEndRanking(end);
    }

    private void EnsureJoined()
    {
        if (!logic.HasActiveEvent())
            throw Refusal("You are not participating on an Event");
    }
}
