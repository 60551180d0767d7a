namespace Pallmere.Game.Server;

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
