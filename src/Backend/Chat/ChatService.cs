/*
 * Joins the socket, the director and the receiver into the chat's public interface. Outgoing calls
 * build a frame in Request and give it to the socket; incoming frames reach OnStompFrameReceived,
 * pass through the receiver and change the director's state, from which the getters read.
 * Subscribe must come before any request, because it sets the player id used as the destination.
 * The service counts as connected only after the server's greeting has arrived as well.
 */
namespace Pallmere.Backend.Chat;

/// <summary>
/// The chat's client. It sends requests as STOMP frames; answers and other players' messages arrive through the listeners.
/// </summary>
public sealed class ChatService : IChatService, IStompSocketServiceMessageCallback
{
    private const string ChatPlugin = "chat";
    private const string RequestPlugin = "chat/rpc";
    /// <summary>
    /// Request compares against this name too, to decide about the correlation header.
    /// </summary>
    private const string SendMethod = "send";

    private readonly ICoreStompSocketService _socket;
    /// <summary>
    /// The director holds this same dictionary, so a listener that is registered or removed later
    /// takes effect at once.
    /// </summary>
    private readonly Dictionary<string, IChatChannelCallbacks> _channelListeners = [];
    private readonly ChatDirector _director;
    private readonly StompChatMessageReceiver _receiver;

    public ChatService(ICoreStompSocketService socketService, ChatConfiguration configuration)
    {
        _socket = socketService;
        _director = new ChatDirector(_channelListeners, configuration);
        // The receiver needs the service itself to request the data of unknown senders.
        _receiver = new StompChatMessageReceiver(this, _director);
    }

    public bool IsConnected => _socket.IsConnected && _receiver.WasConnectedReceived;

    /// <summary>
    /// The player and both callbacks are set up before the queue is subscribed to, so that the
    /// first frames already find their handler.
    /// </summary>
    public IStompMessagePromises Subscribe(long playerId)
    {
        _director.RegisterPlayer(playerId);
        _socket.RegisterPluginMessageCallback(ChatPlugin, this);
        _socket.RegisterPluginMessageCallback(RequestPlugin, this);
        return _socket.SubscribeToQueue();
    }

    /// <summary>Removes users and channels but keeps the listeners, so that a new subscription starts the service again.</summary>
    public void Dispose()
    {
        // Resetting the receiver also makes IsConnected false until the next greeting, even if the
        // socket stays connected.
        _receiver.Reset();
        _director.Clear();
        _socket.UnregisterPluginMessageCallback(ChatPlugin);
        _socket.UnregisterPluginMessageCallback(RequestPlugin);
    }

    public void SetCallbacks(IChatServiceCallbacks serviceCallbacks) => _receiver.Callbacks = serviceCallbacks;

    public void UnsetCallbacks() => _receiver.Callbacks = null;

    public void RegisterChannelCallback(string channelName, IChatChannelCallbacks callbacks) => _channelListeners[channelName] = callbacks;

    public void UnregisterChannelCallback(string channelName) => _channelListeners.Remove(channelName);

    public IChatUser GetPlayer()
    {
        // A call that comes too early is logged but still gets the player object, whose name and
        // metadata may not be filled in yet.
        if (!IsConnected)
            CoreLogger.Error(ChatLoggerEnum.CoreChat_Chat, "You cannot retrieve the Player before Initialization");

        return _director.Player;
    }

    public List<string> GetAllChannels() => _director.GetAllChannelsNames();

    public bool TryGetChannel(string channelName, [NotNullWhen(true)] out IChatChannel? channel) =>
        (channel = _director.FindChannel(channelName)) != null;

    public bool TryGetUser(long userId, [NotNullWhen(true)] out IChatUser? user) => (user = _director.FindUser(userId)) != null;

    /// <summary>
    /// An unknown channel gives false and an empty list, never null.
    /// </summary>
    public bool SafeTryGetChannelMessages(string channelName, out IReadOnlyList<IChatMessage> messages)
    {
        messages = _director.FindChannel(channelName)?.Messages ?? [];
        return TryGetChannel(channelName, out _);
    }

    public bool SafeTryGetChannelUsers(string channelName, out IReadOnlyList<IChatUser> users)
    {
        users = _director.FindChannel(channelName)?.Users ?? [];
        return TryGetChannel(channelName, out _);
    }

    public IStompMessagePromises Send(string channelName, string message, bool automaticMarkAsRead) =>
        Send(channelName, message, customGameData: null, automaticMarkAsRead);

    public IStompMessagePromises Send(
        string channelName, string message, IReadOnlyDictionary<string, string>? customGameData, bool automaticMarkAsRead)
    {
        // The command is matched without regard to case or outer spaces, so " /WHO " counts. It
        // isn't sent as a message, marks nothing as read, and its answer arrives through
        // OnWhoCommandReceived.
        if (message.Trim().Equals("/who", StringComparison.OrdinalIgnoreCase))
            return Request(ChatPlugin, "who", channelName, new { });

        // The game's data travel as JSON text inside the JSON payload, which ChatPayload parses
        // again on receipt. Null is sent as an empty object.
        var customData = new { customJsonDataString = JObject.FromObject(customGameData ?? new Dictionary<string, string>()).ToString() };
        var promises = Request(ChatPlugin, SendMethod, channelName, new { message, customData });
        // The channel is marked as read only once the sending has succeeded.
        return automaticMarkAsRead ? promises.OnSuccess(_ => MarkAsRead(channelName)) : promises;
    }

    public IStompMessagePromises MarkAsRead(string channelName)
    {
        // The local time is set without waiting for the server, and a channel not yet known is
        // created by this.
        _director.UpdateChannelLastSeen(channelName);
        return Request("chat/markasread", "update", channelName, new { });
    }

    public IStompMessagePromises RequestChannelHistory(string channelName, int maxMessages, bool onlyUsersInHistory) =>
        Request(RequestPlugin, "get-history", channelName, new { maxMessages, maxAge = 0, onlyUsersInHistory });

    public IStompMessagePromises RequestUserMetadata(string channelName, long userId) =>
        Request(RequestPlugin, "get-user-metadata", channelName, new { channel = channelName, userId });

    /// <summary>
    /// Damaged JSON and unreadable numbers are logged and end only this frame, so they don't reach
    /// the socket's code. Other exceptions pass through. Frames with another command or an empty
    /// body are ignored.
    /// </summary>
    public void OnStompFrameReceived(IStompMessage message)
    {
        try
        {
            if (message is { Command: "MESSAGE", Body.Length: > 0 })
                _receiver.ParseMessage(message);
        }
        catch (Exception damage) when (damage is JsonException or FormatException or OverflowException)
        {
            CoreLogger.Warning(ChatLoggerEnum.CoreChat_Chat, $"Skipped a chat frame: {damage.Message}");
        }
    }

    /// <summary>
    /// Plugin and method choose the server's action, while the topic names the channel. The
    /// destination is the player's own queue, not the channel's.
    /// </summary>
    private IStompMessagePromises Request(string plugin, string method, string channel, object payload)
    {
        var frame = new StompMessage("SEND", JsonConvert.SerializeObject(payload));
        frame.SetHeader(
            StompHeaders.Destination, CoreStompSocketService.Queue + _director.Player.Id.ToString(CultureInfo.InvariantCulture));
        frame.SetHeader(StompHeaders.Topic, channel);
        frame.SetHeader(StompHeaders.Plugin, plugin);
        frame.SetHeader(StompHeaders.Method, method);
        // The length counts bytes and not characters: "é" is one character but two bytes in UTF-8.
        frame.SetHeader(StompHeaders.ContentLength, $"{Encoding.UTF8.GetByteCount(frame.Body)}");
        if (method != SendMethod)
            frame.SetHeader(StompHeaders.Correlation, "1");

        return _socket.SendMessage(frame);
    }
}
