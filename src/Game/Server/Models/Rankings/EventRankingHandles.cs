namespace Pallmere.Game.Server;

internal sealed class EventRankingHandle<T>(ServerModelContext context, Func<T> invent)
    : ServerOperationHandle<GetEventRankingRequest, T>(context, RankedEventKind.RefreshInterval)
{
    protected override T CreateDummyData() => invent();
}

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

/// <summary>Tells the server that the event has ended.</summary>
internal sealed class EventRankingSetEndRankingHandle(ServerModelContext context, RankedEventKind kind, InventedRankings invented)
    : ServerOperationHandle<SetEventRankingEndRankingRequest, EventRankingSetEndRankingResponse>(context, kind.ReportInterval)
{
    private const int OutsideTheBracket = -2;

    protected override EventRankingSetEndRankingResponse CreateDummyData() => new(Request.EventId);

    protected override IMultiplayerAction CreateDummyResponseAction(EventRankingSetEndRankingResponse answer) =>
        new ZoneSetEventRankingEndAction
        {
            EventId = answer.EventId,
            EventStartTime = Request.EventStartTime,
            Rank = invented.GetFinalPlace(EventRankingType.Normal),
            GlobalRank = invented.GetFinalPlace(EventRankingType.Global),
            TeamRank = Context.InfoService.Server.GuildInfo.IsInGuild()
                ? invented.GetFinalPlace(EventRankingType.Team)
                : OutsideTheBracket,
            InGameEventType = kind.EventType,
        };
}
