/*
 * Decides when daily and end ranks are still missing and records them once they are supplied. The
 * setters check event, time and rank range, then ignore a result that is already set, so a
 * repeated call changes nothing. SetFinalTileEventRanking combines both setters for an event that
 * is over.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneTileEventLogic
{
    public int GetEventEndRanking(EventRankingType rankingType) =>
        rankingType == EventRankingType.Daily ? throw new ArgumentOutOfRangeException(nameof(rankingType)) : GetEventRanking(rankingType);

    public int GetDailyRankingDay() => State.DailyRankingDay;

    public int GetDailyRankingFinishedStageAmount() => State.DailyRankingFinishedStageAmount;

    public int GetDailyRankingRewardRanking() => State.DailyRank;

    /// <summary>
    /// A day without a finished stage needs no rank. With 3 stages recorded for day 2, this turns
    /// true on day 3.
    /// </summary>
    public bool IsMissingEventDailyRanking(DateTime executionTime) =>
        State.DailyRankingFinishedStageAmount > 0 && State.DailyRankingDay < GetDayOfActiveEvent(executionTime);

    /// <summary>Whether the ranking of the last day is missing. No later day follows in which it would be decided.</summary>
    public bool IsMissingEventLastDailyRanking(DateTime executionTime) =>
        HasActiveEvent() && IsActiveEventOver(executionTime) && State.DailyRankingFinishedStageAmount > 0;

    public bool IsMissingEventEndRanking() => State is { FinishedStageAmount: > 0, EventEndRank: RankingTable.NotDetermined };

    public void SetTileEventDailyRanking(EntityId eventId, int day, int rank)
    {
        EnsureJoined();
        EnsureActive(eventId);
        var today = GetDayOfActiveEvent(Now);
        // A day can be ranked only once it has passed. After the event has ended this check is
        // lifted, so that the last day can be ranked too.
        if (day >= today && !IsActiveEventOver(Now))
            throw Refusal("Cannot request daily ranking for days in the future");

        // Comes before the early return, so an invalid rank is refused even when the result would
        // be ignored.
        RankingTable.EnsureRank(rank, Config.RankingBracketSize);
        if (day < State.DailyRankingDay || State.DailyRank != RankingTable.NotDetermined)
            return;

        // Stores the rank under today, not under the day passed in, and starts again with a
        // progress of 0.
        SetDailyRankState(rank, today, progress: 0);
        Publish(new ZoneTileEventDailyRankingDeterminedEvent());
    }

    public void SetTileEventEndRanking(EntityId eventId, int rank, int globalRank, int teamRank)
    {
        EnsureEndRanks(eventId, rank, globalRank);
        // A rank of 0 or more counts as already decided and is not overwritten.
        if (State.EventEndRank >= 0)
            return;

        SetEventEndRanks(rank, globalRank, teamRank);
        Publish(new ZoneTileEventEndRankingDeterminedEvent());
    }

    public void SetFinalTileEventRanking(EntityId eventId, int rank, int globalRank, int teamRank, int day, int dailyRank)
    {
        EnsureJoinedAndEnabled("Cannot finish TileEvent");
        if (!IsActiveEventOver(Now))
            throw Refusal("Cannot set final event ranking before it is over");

        // A negative rank means that there is no result for that part, which is then skipped.
        var takesEnd = rank >= 0 && IsMissingEventEndRanking();
        // Checked before the daily rank is written, so that a bad end rank cannot leave the final
        // ranking half stored.
        if (takesEnd)
            EnsureEndRanks(eventId, rank, globalRank);
        if (dailyRank >= 0 && IsMissingEventLastDailyRanking(Now))
            SetTileEventDailyRanking(eventId, day, dailyRank);
        if (takesEnd)
            SetTileEventEndRanking(eventId, rank, globalRank, teamRank);
    }

    private void EnsureActive(EntityId eventId)
    {
        if (eventId != State.ActiveEvent)
            throw Refusal($"User has a different active event {NameOf(State.ActiveEvent)} - expected {NameOf(eventId)}");
    }

    private void EnsureEndRanks(EntityId eventId, int rank, int globalRank)
    {
        EnsureJoined();
        if (!IsActiveEventOver(Now))
            throw Refusal(NotOverYet);

        EnsureActive(eventId);
        RankingTable.EnsureEndRanks(rank, globalRank, GetRankingBracketSize);
    }
}
