namespace Pallmere.Backend.Network;

public enum StompSocketServiceState
{
    None = 0,
    Opening = 1,
    Openend = 2,
    Connecting = 3,
    Connected = 4,
    Disconnecting = 5,
    Closing = 7,
    Closed = 8,
}

public enum StompSocketServiceErrorLevel
{
    None = 0,
    Socket = 1,
    Stomp = 2,
    Service = 3,
}

public enum ResumeFailReason
{
    Unknown = 0,
    FeatureNotEnabled = 1,
    InvalidUuid = 2,
    CacheMiss = 3,
}

public interface ICoreStompSocketService
{
    bool IsConnected { get; }

    /// <returns>False when the socket is open already.</returns>
    bool Connect(Uri uri, SocketConfiguration? socketConfiguration, IEnumerable<KeyValuePair<string, string>>? stompHeaders);

    /// <returns>False when there is no connection left to end.</returns>
    bool Disconnect();

    /// <summary>Sends a message. It leaves in the next frame of the game, so the caller has time to subscribe to its promises.</summary>
    IStompMessagePromises SendMessage(IStompMessage message);

    /// <returns>False when the plugin has a listener already, which it keeps.</returns>
    bool RegisterPluginMessageCallback(string plugin, IStompSocketServiceMessageCallback serviceCallbacks);

    bool UnregisterPluginMessageCallback(string plugin);

    /// <summary>
    /// Subscribes to the messages of all plug-ins, beginning where the last connection ended. This is needed once for each connection.
    /// </summary>
    IStompMessagePromises SubscribeToQueue();
}

/// <summary>Told about the connection. Listeners only implement the methods they need.</summary>
public interface IStompSocketServiceConnectionCallbacks
{
    void OnConnected() { }
    void OnDisconnected(bool wasClean) { }
    void OnResumeSuccess() { }
    void OnResumeFail(ResumeFailReason reason) { }
    void OnError(string? shortDescription, string detailedInformation, StompSocketServiceErrorLevel level) { }
    void OnHeartbeatTimeout() { }
    void OnConnectionRetryAttempt(int retryAttemptNumber) { }
    void OnConnectionRetriesFailed() { }

    /// <summary>Called when the server refuses the headers, for example the passcode. The connection ends after this.</summary>
    void OnConnectionRefused() { }
}

public interface IStompSocketServiceMessageCallback
{
    void OnStompFrameReceived(IStompMessage message);
}
