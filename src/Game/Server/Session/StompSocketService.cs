/*
 * Connects the STOMP client to the server and reports its connection events on the message hub.
 * StartService builds the socket, then the client on top of it, and registers this service for the
 * client's callbacks. Connections and disconnections pass through Report, which keeps the shared
 * flag in step with the published messages.
 */
namespace Pallmere.Game.Server;

/// <summary>Publishes the events of the socket as messages. The network's chart decides when to connect.</summary>
public sealed class StompSocketService : BaseService<StompSocketServiceState>, IStompSocketService, IStompSocketServiceConnectionCallbacks
{
    private const int RetryCount = 3;
    private const string StompHeartBeat = "10000,10000";
    private const string StompHeaderAcceptedVersion = "1.2";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ICoroutineService RoutineProvider = null!;

    /// <summary>
    /// This is null until StartService has run, so services that register callbacks here, such as
    /// PallmereSocketPushService, must start later.
    /// </summary>
    public ICoreStompSocketService StompService => State.CoreStompSocketService;

    public bool IsConnectedToSocketServer => State.IsConnectedToSocketServer;

    public void ConnectToWebSocket(string? socketUrl, string? socketToken, float connectionRetryIntervalSecs)
    {
        if (StompService.IsConnected || string.IsNullOrEmpty(socketToken) || string.IsNullOrEmpty(socketUrl))
            return;

        // The interval arrives in seconds and is passed on in whole milliseconds: 2.5 becomes
        // 2500.
        StompService.Connect(
            new Uri(socketUrl, UriKind.Absolute),
            new()
            {
                ConnectionRetryAttempts = RetryCount,
                ConnectionRetryIntervalInMilliseconds = (int)(connectionRetryIntervalSecs * 1000),
            },
            [
                new(StompHeaders.Passcode, socketToken),
                new(StompHeaders.AcceptVersion, StompHeaderAcceptedVersion),
                new(StompHeaders.HeartBeat, StompHeartBeat),
            ]);
    }

    public void DisconnectFromWebSocket()
    {
        // When Disconnect returns false, the disconnection is reported from here, so that
        // listeners still receive an event.
        if (!StompService.Disconnect())
            OnDisconnected(wasClean: true);
    }

    public void OnConnected() => Report(isConnected: true, new StompConnectedEvent());

    public void OnDisconnected(bool wasClean) => Report(isConnected: false, new StompDisconnectedEvent(wasClean));

    public void OnConnectionRetriesFailed() => MessageHub.Publish(new StompDisconnectedEvent(WasClean: false));

    public void OnConnectionRefused() => MessageHub.Publish(new StompRefusedEvent());

    protected override void StartService()
    {
        State.Socket = new ReconnectingWebSocket(RoutineProvider);
        State.CoreStompSocketService = new CoreStompSocketService(State.Socket, RoutineProvider);
        State.CoreStompSocketService.RegisterConnectionCallbacks(this);
    }

    protected override void StopService()
    {
        // This service is unregistered before the socket closes, so that the closing isn't
        // published as a disconnection while the services stop.
        State.CoreStompSocketService.UnregisterConnectionCallbacks(this);

        // A socket that is still connecting would otherwise send its first message when the services have already stopped.
        State.Socket.UnregisterCallbacks(State.CoreStompSocketService);
        State.Socket.Close();
    }

    private void Report<T>(bool isConnected, T message)
        where T : IMessage
    {
        // The old value is compared before it is overwritten, and the new one is stored before
        // anything is published, so handlers that read IsConnectedToSocketServer see the new
        // state. A second disconnection in a row publishes StompDisconnectedEvent again, but no
        // change event.
        var hasChanged = State.IsConnectedToSocketServer != isConnected;
        State.IsConnectedToSocketServer = isConnected;
        MessageHub.Publish(message);
        if (hasChanged)
            MessageHub.Publish(new SocketServerConnectionStateChangedEvent(isConnected));
    }
}
