namespace Pallmere.Game.Server;

/// <summary>Tells the server that the event has ended.</summary>
internal sealed class EventRankingSetEndRankingHandle(ServerModelContext context, RankedEventKind kind, InventedRankings invented)
    : ServerOperationHandle<SetEventRankingEndRankingRequest, EventRankingSetEndRankingResponse>(context, kind.ReportInterval)
{
    protected override EventRankingSetEndRankingResponse CreateDummyData() => new(Request.EventId);

    // Without a server, no screen shows a ranking of guilds, so none may give a prize.
    protected override IMultiplayerAction CreateDummyResponseAction(EventRankingSetEndRankingResponse answer) =>
        new ZoneSetEventRankingEndAction
        {
            EventId = answer.EventId,
            EventStartTime = Request.EventStartTime,
            Rank = invented.GetFinalPlace(EventRankingType.Normal),
            GlobalRank = invented.GetFinalPlace(EventRankingType.Global),
            TeamRank = RankingTable.OutsideBracket,
            InGameEventType = kind.EventType,
        };
}
