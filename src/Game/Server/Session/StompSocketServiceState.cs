/*
 * Holds the connection objects and the connection flag of StompSocketService.
 */
namespace Pallmere.Game.Server;

public sealed class StompSocketServiceState : IServiceData
{
    public ReconnectingWebSocket Socket = null!;
    public CoreStompSocketService CoreStompSocketService = null!;
    public bool IsConnectedToSocketServer;
}
