/*
 * Runs a STOMP session over one websocket. Connect checks the headers and opens the socket;
 * SendMessage then numbers each frame, keeps its promises under that number and queues it, and a
 * coroutine writes the queue to the socket one game frame later. Two heartbeat watchers and one
 * answer limit run beside this as coroutines, and StopTimers ends all three. A handshake frame
 * that can't be sent or an answer that is overdue leads to GiveUp, which reports the error and
 * closes the socket. State decides what is allowed: ordinary frames need Connected, and Disconnect
 * refuses from Disconnecting on.
 */
namespace Pallmere.Backend.Network;

/// <summary>
/// The STOMP client. It connects when its socket opens, asks for a receipt for every frame, and forwards frames to their plug-in's
/// listener.
/// </summary>
public sealed partial class CoreStompSocketService : ICoreStompSocketService, IWebsocketCallbacks
{
    public const string Queue = "/queue/";
    private const string ConnectCommand = "CONNECT";
    private const string DisconnectCommand = "DISCONNECT";

    // The seconds to wait for an answer when connecting and disconnecting. A server that has vanished doesn't answer, and the operating
    // system may take an hour to notice.
    private const float LongestGreeting = 10;
    private const float LongestGoodbye = 3;

    private readonly IWebsocket _socket;
    private readonly ICoroutineService _routines;
    private readonly StompHeartBeats _incoming;
    private readonly StompHeartBeats _outgoing;
    private readonly Listeners<IStompSocketServiceConnectionCallbacks> _listeners = new();
    private readonly Dictionary<string, IStompSocketServiceMessageCallback> _plugins = [];
    /// <summary>
    /// Keyed by the receipt number that SendMessage wrote into the frame.
    /// </summary>
    private readonly Dictionary<string, StompMessagePromises> _unanswered = [];
    /// <summary>
    /// A coroutine is started when the count goes from 0 to 1, so whoever empties the queue must
    /// take all of its frames.
    /// </summary>
    private readonly Queue<(IStompMessage Frame, StompMessagePromises Promises)> _unsent = new();
    private OrderedDictionary<string, string> _connectHeaders = [];
    private Routine? _limit;
    private int _nextReceipt;
    private string? _resumeId;

    public CoreStompSocketService(IWebsocket socket, ICoroutineService routineService)
    {
        _socket = socket;
        _routines = routineService;
        // Has nothing to do when a heartbeat is due; it only raises the timeout if Acknowledge
        // doesn't restart it before the margin ends.
        _incoming = new StompHeartBeats(routineService, onHeartBeat: null, RaiseHeartBeatTimeout);
        _outgoing = new StompHeartBeats(routineService, SendHeartBeat, RaiseHeartBeatTimeout);
        socket.RegisterCallbacks(this);
    }

    public StompSocketServiceState State { get; private set; }

    public bool IsConnected => State == StompSocketServiceState.Connected;

    public long HeartBeatOutgoingIntervalInMilliseconds => _outgoing.IntervalInMilliseconds;

    public long HeartBeatIncomingIntervalInMilliseconds => _incoming.IntervalInMilliseconds;

    /// <summary>The margin in milliseconds.</summary>
    public int HeartBeatConnectionLostTimeoutMargin
    {
        get => _incoming.ConnectionLostTimeoutMargin;
        // Both directions get the same margin, so reading it from one watcher is enough. With an
        // interval of 10000 and a margin of 5000, the connection counts as lost after 15 seconds
        // without an acknowledgement.
        set => _incoming.ConnectionLostTimeoutMargin = _outgoing.ConnectionLostTimeoutMargin = value;
    }

    public void RegisterConnectionCallbacks(IStompSocketServiceConnectionCallbacks callbacks) => _listeners.Add(callbacks);

    public void UnregisterConnectionCallbacks(IStompSocketServiceConnectionCallbacks callbacks) => _listeners.Remove(callbacks);

    public bool RegisterPluginMessageCallback(string plugin, IStompSocketServiceMessageCallback serviceCallbacks) =>
        _plugins.TryAdd(plugin, serviceCallbacks);

    public bool UnregisterPluginMessageCallback(string plugin) => _plugins.Remove(plugin);

    public bool Connect(Uri uri, SocketConfiguration? socketConfiguration, IEnumerable<KeyValuePair<string, string>>? stompHeaders)
    {
        // Missing headers, duplicate names and a missing required header all throw before the
        // socket is touched, so a failed check leaves the current state as it was.
        var headers = new OrderedDictionary<string, string>(stompHeaders ?? throw new ArgumentException("Stomp Headers is not set!"));
        foreach (var required in (string[])[StompHeaders.Passcode, StompHeaders.AcceptVersion])
        {
            if (!headers.ContainsKey(required))
                throw new ArgumentException($"Header: {required} is not set!");
        }

        if (!_socket.Open(uri, socketConfiguration ?? new SocketConfiguration()))
            return false;

        // TryAdd keeps values the caller has set. The default "0,0" turns heartbeats off in both
        // directions, and it ensures that SetupHeartBeats finds the header.
        headers.TryAdd(StompHeaders.Host, uri.Host);
        headers.TryAdd(StompHeaders.HeartBeat, "0,0");
        _connectHeaders = headers;
        State = StompSocketServiceState.Opening;
        return true;
    }

    /// <summary>Ends the connection. If it is open, the server closes the socket when it has read the last frame.</summary>
    public bool Disconnect()
    {
        // Between two attempts the state is closed, but the socket is still waiting to open again.
        if (!_socket.IsOpened)
            _socket.Close();

        // Relies on the order of the enum: Disconnecting, Closing and Closed are 5, 7 and 8, and
        // there is nothing left to end in these states.
        if (State >= StompSocketServiceState.Disconnecting)
            return false;

        // Heartbeats must not time out during the goodbye, and the limit of an unfinished
        // connection attempt has to go before a new one replaces it.
        StopTimers();
        State = StompSocketServiceState.Disconnecting;
        if (_socket.IsOpened)
        {
            SendOrGiveUp(new StompMessage(DisconnectCommand), "disconnect");
            ExpectAnswerWithin(LongestGoodbye);
        }
        else
        {
            // Without an open socket there is nobody to say goodbye to, so the closing is handled
            // directly.
            OnWebsocketClosed(wasClean: false);
        }

        return true;
    }

    public IStompMessagePromises SubscribeToQueue()
    {
        var frame = new StompMessage("SUBSCRIBE") { Headers = { [StompHeaders.Id] = "sub-0", [StompHeaders.Destination] = Queue } };
        // Without an id from an earlier connection the header is left out, and the subscription
        // asks for no resumption.
        if (_resumeId != null)
            frame.SetHeader(StompHeaders.ResumeFrom, _resumeId);

        return SendMessage(frame);
    }

    public IStompMessagePromises SendMessage(IStompMessage message)
    {
        var promises = new StompMessagePromises();
        // The two handshake commands are exempt because they are sent while the state isn't
        // Connected. Any other frame gets no receipt here; the listeners learn of it through
        // OnError, and its promises aren't raised.
        if (!IsConnected && message.Command is not (ConnectCommand or DisconnectCommand))
        {
            ReportError("not connected error", "trying to send message while socket not connected");
            return promises;
        }

        var receipt = _nextReceipt++.ToString(CultureInfo.InvariantCulture);
        // Replaces a receipt the caller may have set, since answers can only be matched by a
        // number from this counter.
        message.SetHeader(StompHeaders.Receipt, receipt);
        _unanswered[receipt] = promises;
        _unsent.Enqueue((message, promises));
        // Three messages sent in the same game frame start one coroutine, which sends them all in
        // order.
        if (_unsent.Count == 1)
            _routines.StartCoroutine(SendInNextFrame());

        return promises;
    }

    private IEnumerator SendInNextFrame()
    {
        yield return null;

        // The queue is copied and emptied before anything is sent. A callback that sends another
        // message then finds an empty queue and starts a new coroutine, instead of changing the
        // collection in the middle of the loop.
        var frames = _unsent.ToArray();
        _unsent.Clear();
        foreach (var (frame, promises) in frames)
        {
            if (frame.ToWireText() is { } text)
                _socket.SendMessage(text, promises.RaiseSent);
            else
                promises.RaiseSent(false);
        }
    }

    private void SendOrGiveUp(StompMessage frame, string name) => SendMessage(frame).OnSent(wasSent =>
    {
        if (!wasSent)
        {
            GiveUp(
                $"Could not send {frame.Command}",
                $"The socket layer wasn't able to send the {name} message or there was an internal exception raised. Please try again.");
        }
    });

    /// <summary>
    /// StopTimers only knows the routine stored last, so an earlier limit must be stopped before
    /// this is called, as Disconnect does.
    /// </summary>
    private void ExpectAnswerWithin(float seconds) => _limit = _routines.StartCoroutine(GiveUpAfter(seconds));

    private IEnumerator GiveUpAfter(float seconds)
    {
        var end = Time.SinceStart + seconds;
        yield return new WaitWhile(() => Time.SinceStart < end);
        GiveUp("No answer", $"The server has said nothing for {seconds} seconds.");
    }

    private void GiveUp(string? description, string details)
    {
        // The timers stop first, so that none of them can report a second failure for the same
        // connection. Listeners are told before the state changes, unlike in
        // RaiseHeartBeatTimeout, where they already see Closing.
        StopTimers();
        ReportError(description, details);
        State = StompSocketServiceState.Closing;
        _socket.Close();
    }

    private void ReportError(
        string? description, string details, StompSocketServiceErrorLevel level = StompSocketServiceErrorLevel.Stomp) =>
        _listeners.Tell(listener => listener.OnError(description, details, level));

    private void SetupHeartBeats(StompMessage connected)
    {
        // Each direction pairs what one side sends with what the other wants, and the longer
        // interval wins. If the client says "5000,10000" and the server "8000,4000", heartbeats go
        // out every 5000 ms and are expected every 10000 ms. A server without the header counts as
        // 0,0, which starts neither watcher.
        var client = StompHeartBeats.ParseHeartBeats(_connectHeaders[StompHeaders.HeartBeat]);
        var server = StompHeartBeats.ParseHeartBeats(connected[StompHeaders.HeartBeat]);
        _outgoing.Initialize(client.Sends, server.Wants);
        _incoming.Initialize(server.Sends, client.Wants);
    }

    /// <summary>
    /// The socket's callback restarts the outgoing watch. If it doesn't come within the margin, the
    /// connection counts as lost.
    /// </summary>
    private void SendHeartBeat() => _socket.SendMessage("\n", _ => _outgoing.Acknowledge());

    private void RaiseHeartBeatTimeout()
    {
        StopTimers();
        State = StompSocketServiceState.Closing;
        _listeners.Tell(listener => listener.OnHeartbeatTimeout());
        _socket.Close();
    }

    private void StopTimers()
    {
        _incoming.Stop();
        _outgoing.Stop();
        if (_limit != null)
            _routines.StopCoroutine(_limit);

        _limit = null;
    }
}
