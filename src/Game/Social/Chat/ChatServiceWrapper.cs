/*
 * Connects the chat client to the message hub, so that other services need neither the client's
 * callbacks nor its lifetime. StartService creates the client and listens to the socket. When the
 * socket connects, the client subscribes the account of the session, and its answer arrives in
 * OnChatConnected, which sets the flag and publishes the channels. Joined and left channels are
 * published likewise, while the remaining methods pass their calls on to the client.
 */
using System.Diagnostics.CodeAnalysis;
using Pallmere.Backend.Chat;

namespace Pallmere.Game.Social;

/// <summary>The only chat client of the game. It subscribes the player whenever the socket connects.</summary>
public interface IChatServiceWrapper : IBaseService
{
    bool IsConnected { get; }

    void RegisterChannelCallback(string channelName, IChatChannelCallbacks callbacks);

    void UnregisterChannelCallback(string channelName);

    void RequestChannelHistory(string channelName, int maxMessages);

    void MarkAsRead(string channelName);

    void Send(string channelName, string message, bool automaticallyMarkAsRead);

    void SafeTryGetChannelMessages(string channelName, out IReadOnlyList<IChatMessage> chatMessages);

    bool TryGetChannel(string channelName, [NotNullWhen(true)] out IChatChannel? chatChannel);
}

/// <param name="Channels">The channels in which the player is a member.</param>
public readonly record struct ChatConnectedEvent(IReadOnlyList<string> Channels) : IMessage;

public readonly record struct ChatChannelJoinedEvent(string Channel) : IMessage;

public readonly record struct ChatChannelLeftEvent(string Channel) : IMessage;

/// <summary>
/// The client is null until StartService has run, so calls that are passed on to it need a started
/// service.
/// </summary>
public sealed class ChatServiceState : IServiceData
{
    public ChatService ChatService { get; set; } = null!;

    public bool IsConnected { get; set; }
}

/// <inheritdoc cref="IChatServiceWrapper"/>
public sealed class ChatServiceWrapper : BaseService<ChatServiceState>, IChatServiceWrapper, IChatServiceCallbacks
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IStompSocketService StompSocketService = null!;
    [Install] public INetworkService NetworkService = null!;

    public bool IsConnected => State.IsConnected;

    private ChatService Chat => State.ChatService;

    public void RegisterChannelCallback(string channelName, IChatChannelCallbacks callbacks) =>
        Chat.RegisterChannelCallback(channelName, callbacks);

    public void UnregisterChannelCallback(string channelName) => Chat.UnregisterChannelCallback(channelName);

    public void RequestChannelHistory(string channelName, int maxMessages) =>
        Chat.RequestChannelHistory(channelName, maxMessages, onlyUsersInHistory: false);

    public void MarkAsRead(string channelName) => Chat.MarkAsRead(channelName);

    public void Send(string channelName, string message, bool automaticallyMarkAsRead) =>
        Chat.Send(channelName, message, automaticallyMarkAsRead);

    public void SafeTryGetChannelMessages(string channelName, out IReadOnlyList<IChatMessage> chatMessages) =>
        Chat.SafeTryGetChannelMessages(channelName, out chatMessages);

    public bool TryGetChannel(string channelName, [NotNullWhen(true)] out IChatChannel? chatChannel) =>
        Chat.TryGetChannel(channelName, out chatChannel);

    /// <summary>
    /// The flag is set before the event goes out, so a handler that reads IsConnected already finds
    /// it true.
    /// </summary>
    public void OnChatConnected(IReadOnlyList<string> channels)
    {
        State.IsConnected = true;
        MessageHub.Publish(new ChatConnectedEvent(channels));
    }

    public void OnChannelJoined(string channel) => MessageHub.Publish(new ChatChannelJoinedEvent(channel));

    /// <summary>
    /// GuildChatService reacts to this by emptying its store of messages.
    /// </summary>
    public void OnChannelLeft(string channel) => MessageHub.Publish(new ChatChannelLeftEvent(channel));

    protected override void StartService()
    {
        var state = State;
        state.ChatService = new ChatService(StompSocketService.StompService, configuration: default);
        state.ChatService.SetCallbacks(this);
        // A lost socket only resets the flag. The client itself is kept, and subscribes again at
        // the next StompConnectedEvent.
        MessageHub.Subscribe<StompDisconnectedEvent>(_ => state.IsConnected = false, this);
        MessageHub.Subscribe<StompConnectedEvent>(OnStompConnected, this);
    }

    /// <summary>
    /// Both subscriptions were made with this service as their owner, so one call removes them.
    /// </summary>
    protected override void StopService()
    {
        Chat.Dispose();
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>
    /// An open socket alone doesn't make the chat connected: IsConnected turns true only in
    /// OnChatConnected. Without a session nothing is subscribed, and the next attempt comes with
    /// the next StompConnectedEvent.
    /// </summary>
    private void OnStompConnected(StompConnectedEvent connected)
    {
        if (NetworkService.SessionInfo is { } session)
            Chat.Subscribe(session.AccountId);
    }
}
