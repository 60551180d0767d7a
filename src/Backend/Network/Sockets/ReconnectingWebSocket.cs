namespace Pallmere.Backend.Network;

/// <summary>
/// A socket for texts that tries again when it can't be opened. If an open connection is lost, its user decides whether to open it again.
/// </summary>
public sealed class ReconnectingWebSocket(ICoroutineService routines) : IWebsocket
{
    private const int NormalClosure = 1000;

    private readonly Listeners<IWebsocketCallbacks> _listeners = new();
    private (Uri Uri, SocketConfiguration Config) _target;
    private WebsocketConnection? _connection;
    private SocketStates _state;
    private Routine? _retry;
    private int _retryAttempt;

    public bool IsOpened => _state == SocketStates.Openend && _connection is { IsOpen: true };

    public SocketStates State => _connection == null ? SocketStates.Closed : _state;

    public float ConnectionRetryIntervalInSeconds => (_target.Config?.ConnectionRetryIntervalInMilliseconds ?? 0) * 0.001f;

    public void RegisterCallbacks(IWebsocketCallbacks callbacks) => _listeners.Add(callbacks);

    public void UnregisterCallbacks(IWebsocketCallbacks callbacks) => _listeners.Remove(callbacks);

    /// <summary>
    /// Opens the socket. While it waits for the next attempt, only the address changes, so that repeated calls don't shorten the pause.
    /// </summary>
    public bool Open(Uri uri, SocketConfiguration config)
    {
        if (_connection is { IsOpen: true })
            return false;

        _target = (uri, config);
        if (_retry == null)
        {
            _retryAttempt = 0;
            Connect();
        }

        return true;
    }

    public bool Close()
    {
        StopRetry();
        if (_connection is { IsOpen: true })
        {
            _state = SocketStates.Closing;
            _connection.Close();
            return true;
        }

        // A socket that is closing already will still report its end.
        if (_state != SocketStates.Closing)
            Drop();

        return false;
    }

    public void SendMessage(string message, Action<bool>? messageSentCallback)
    {
        if (!IsOpened)
            return;

        if (string.IsNullOrEmpty(message))
        {
            const string complaint = "Message body cannot be empty";
            CoreLogger.Error(NetworkLoggerEnum.Network_ReconnectingWebsocket, complaint);
            ReportError(complaint);
            return;
        }

        _connection!.Send(message);
        messageSentCallback?.Invoke(true);
    }

    private void Connect()
    {
        Drop();
        _state = SocketStates.Opening;
        _connection = new WebsocketConnection { Opened = OnOpened, Received = OnReceived, Failed = OnOpeningFailed, Closed = OnClosed };
        _connection.Open(_target.Uri, _target.Config);
    }

    private void Drop()
    {
        _connection?.Dispose();
        _connection = null;
        _state = SocketStates.Closed;
    }

    private void OnOpened()
    {
        _retryAttempt = 0;
        _state = SocketStates.Openend;
        _listeners.Tell(listener => listener.OnWebsocketOpened());
    }

    private void OnReceived(string text)
    {
        if (_state == SocketStates.Openend)
            _listeners.Tell(listener => listener.OnWebsocketMessageReceived(text));
    }

    private void OnClosed(int code)
    {
        Drop();
        _listeners.Tell(listener => listener.OnWebsocketClosed(wasClean: code is 0 or NormalClosure or WebsocketConnection.NoStatus));
    }

    private void OnOpeningFailed(string error)
    {
        // The next attempt is scheduled before listeners are told of the failure, because they may call Open or Close.
        var failed = _connection;
        var attempts = _target.Config.ConnectionRetryAttempts;
        _state = SocketStates.Closed;
        var willRetry = ++_retryAttempt <= attempts;
        if (willRetry)
            _retry = routines.StartCoroutine(RunDelayedReconnectAttempt());

        ReportError(error);
        if (willRetry || attempts < 1 || _connection != failed)
            return;

        Close();
        _listeners.Tell(listener => listener.OnWebsocketConnectionRetriesFailed());
    }

    private void ReportError(string error)
    {
        var status = $"Error Status:{_connection!.Status}";
        _listeners.Tell(listener => listener.OnWebsocketError(status, error));
    }

    private IEnumerator RunDelayedReconnectAttempt()
    {
        yield return ConnectionRetryIntervalInSeconds > 0 ? new WaitForRealSeconds(ConnectionRetryIntervalInSeconds) : null;

        _retry = null;
        Connect();
        _listeners.Tell(listener => listener.OnWebsocketConnectionRetryAttempt(_retryAttempt));
    }

    private void StopRetry()
    {
        if (_retry != null)
            routines.StopCoroutine(_retry);

        _retry = null;
    }
}
