namespace Pallmere.Game.Server;

public sealed record CollectPendingActionsRequest() : ServerRequest("/pallmere/pendingActions/collect");

/// <summary>The server has actions for the player. No two of these are equal, so each push counts.</summary>
public sealed class PendingActionQueueUpdated
{
    public string? ClassName { get; init; }
}

/// <summary>Collects what the server has decided on its own, such as a confirmed purchase, whenever it says that there is some.</summary>
internal sealed class PendingActionHandle(ServerModelContext context)
    : ServerStateHandle<PendingActionQueueUpdated>(context, TimeSpan.FromMinutes(1))
{
    protected override IServerRequest CreateServerRequest() => new CollectPendingActionsRequest();

    protected override PendingActionQueueUpdated CreateDummyData() => new();

    // The actions stay on the server until the next collection, so a failure needn't end the game.
    protected override void OnServerUpdateReceived() => Context.RequestService.Request(CreateServerRequest(), null, code =>
        CoreLogger.Warning(
            PallmereClientLoggerCategory.PallmereClient_Network, $"Failed to collect pending actions from the server: {code}"));
}
