namespace Pallmere.Backend.Network;

[LoggerTag]
public enum NetworkLoggerEnum
{
    Network_Http = 0,
    Network_ReconnectingWebsocket = 1,
    Network_NetWebsocket = 2,
    Network_CoreSocketStomp = 3,
    Network_SocketStomp = 4,
    Network_SocketStompPromises = 5,
}
