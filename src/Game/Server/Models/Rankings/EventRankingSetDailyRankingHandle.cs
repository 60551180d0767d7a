namespace Pallmere.Game.Server;

/// <summary>Tells the server that a day has ended.</summary>
internal sealed class EventRankingSetDailyRankingHandle(ServerModelContext context, RankedEventKind kind, InventedRankings invented)
    : ServerOperationHandle<SetEventRankingDailyRankingRequest, EventRankingSetDailyRankingResponse>(context, kind.ReportInterval)
{
    protected override EventRankingSetDailyRankingResponse CreateDummyData() => new(Request.EventId);

    protected override IMultiplayerAction CreateDummyResponseAction(EventRankingSetDailyRankingResponse answer) =>
        new ZoneSetDailyEventRankingAction
        {
            EventId = answer.EventId,
            Rank = invented.GetFinalPlace(EventRankingType.Daily),
            Day = Request.Day,
            InGameEventType = kind.EventType,
        };
}
