namespace Pallmere.Game.Server;

/// <summary>Manages the socket through which the server sends its messages and the chat.</summary>
public interface IStompSocketService : IBaseService
{
    ICoreStompSocketService StompService { get; }

    bool IsConnectedToSocketServer { get; }

    /// <summary>Connects. It does nothing if the socket is connected or if the address or the token is missing.</summary>
    void ConnectToWebSocket(string? socketUrl, string? socketToken, float connectionRetryIntervalSecs);

    /// <summary>Disconnects. Afterwards a <see cref="StompDisconnectedEvent"/> is always published.</summary>
    void DisconnectFromWebSocket();
}

public readonly record struct StompConnectedEvent : IMessage;

public readonly record struct StompDisconnectedEvent(bool WasClean) : IMessage;

/// <summary>Published when the server doesn't accept the token.</summary>
public readonly record struct StompRefusedEvent : IMessage;

public readonly record struct SocketServerConnectionStateChangedEvent(bool IsConnected) : IMessage;
