namespace Pallmere.Game.Server;

internal sealed class EventRankingHandle<T>(ServerModelContext context, Func<T> invent)
    : ServerOperationHandle<GetEventRankingRequest, T>(context, RankedEventKind.RefreshInterval)
{
    protected override T CreateDummyData() => invent();
}
