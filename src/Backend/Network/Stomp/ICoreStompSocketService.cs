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

    /// <summary>The frame leaves in the next frame of the game, so its promises can still be subscribed to.</summary>
    IStompMessagePromises SendMessage(IStompMessage message);

    /// <returns>False when the plugin has a listener already, which it keeps.</returns>
    bool RegisterPluginMessageCallback(string plugin, IStompSocketServiceMessageCallback serviceCallbacks);

    bool UnregisterPluginMessageCallback(string plugin);

    /// <summary>Once for each connection; it brings the frames of all plugins, from where the last connection left off.</summary>
    IStompMessagePromises SubscribeToQueue();
}

/// <summary>A listener implements what it cares about.</summary>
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

    /// <summary>The server doesn't take the headers, such as the passcode. It comes before the end of the connection.</summary>
    void OnConnectionRefused() { }
}

public interface IStompSocketServiceMessageCallback
{
    void OnStompFrameReceived(IStompMessage message);
}
