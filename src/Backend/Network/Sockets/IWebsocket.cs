namespace Pallmere.Backend.Network;

public enum SocketStates
{
    None = 0,
    Opening = 1,
    Openend = 2,
    Closing = 3,
    Closed = 4,
}

public interface IWebsocket
{
    bool IsOpened { get; }

    /// <returns>False when it is open already.</returns>
    bool Open(Uri uri, SocketConfiguration config);

    void RegisterCallbacks(IWebsocketCallbacks callbacks);

    /// <summary>Sends a message. If the socket isn't open, nothing is sent and the callback isn't called.</summary>
    void SendMessage(string message, Action<bool>? messageSentCallback);

    /// <returns>Whether an open connection has begun to close.</returns>
    bool Close();
}

public interface IWebsocketCallbacks
{
    void OnWebsocketOpened();
    void OnWebsocketClosed(bool wasClean);
    void OnWebsocketError(string exception, string errorMessage);
    void OnWebsocketConnectionRetryAttempt(int retryAttemptNumber);
    void OnWebsocketConnectionRetriesFailed();
    void OnWebsocketMessageReceived(string message);
}
