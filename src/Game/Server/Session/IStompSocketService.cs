namespace Pallmere.Game.Server;

/// <summary>The one socket over which pushes and chat arrive.</summary>
public interface IStompSocketService : IBaseService
{
    ICoreStompSocketService StompService { get; }

    bool IsConnectedToSocketServer { get; }

    /// <summary>Does nothing while connected, or without an address or a token.</summary>
    void ConnectToWebSocket(string? socketUrl, string? socketToken, float connectionRetryIntervalSecs);

    /// <summary>Always ends in a <see cref="StompDisconnectedEvent"/>.</summary>
    void DisconnectFromWebSocket();
}

public readonly record struct StompConnectedEvent : IMessage;

public readonly record struct StompDisconnectedEvent(bool WasClean) : IMessage;

/// <summary>The server doesn't know the token.</summary>
public readonly record struct StompRefusedEvent : IMessage;

public readonly record struct SocketServerConnectionStateChangedEvent(bool IsConnected) : IMessage;
