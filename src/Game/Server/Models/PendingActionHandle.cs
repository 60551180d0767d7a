namespace Pallmere.Game.Server;

public sealed record CollectPendingActionsRequest() : ServerRequest("/pallmere/pendingActions/collect");

/// <summary>
/// Collects actions that the game knows to be there, such as a gift or a purchase. The server gives them only once, so if the answer is
/// lost, they are missing until the farm is loaded again.
/// </summary>
public sealed record CollectAwaitedActionsRequest() : ChangeRequest("/pallmere/pendingActions/collect");

/// <summary>Sent when the server has actions for the player. Two of these messages are never equal, so that each of them counts.</summary>
public sealed class PendingActionQueueUpdated
{
    public string? ClassName { get; init; }
}

/// <summary>
/// Requests the actions that the server has created itself, for example for a confirmed purchase, whenever it reports that there are any.
/// </summary>
internal sealed class PendingActionHandle(ServerModelContext context)
    : ServerStateHandle<PendingActionQueueUpdated>(context, TimeSpan.FromMinutes(1))
{
    protected override IServerRequest CreateServerRequest() => new CollectAwaitedActionsRequest();

    protected override PendingActionQueueUpdated CreateDummyData() => new();

    // The actions stay on the server until the next request, so a failure doesn't have to end the game.
    protected override void OnServerUpdateReceived() => Context.RequestService.Request(CreateServerRequest(), null, code =>
        CoreLogger.Warning(
            PallmereClientLoggerCategory.PallmereClient_Network, $"Failed to collect pending actions from the server: {code}"));
}
