/*
 * Keeps the converted messages of the guild's two channels, one for chat and one for
 * contributions, in a single store by id. A state chart waits in turn for the guild's info, the
 * socket, the chat and a channel, then registers this service for callbacks and requests the
 * history. Incoming messages are converted and stored first and published afterwards, so that
 * handlers can read them from the store. Losing a channel empties the store and publishes a reset.
 */
using Pallmere.Backend.Chat;
using static Pallmere.Game.Social.GuildChatEvents;

namespace Pallmere.Game.Social;

public sealed class GuildChatServiceState : IServiceData
{
    /// <summary>
    /// Filled when the chart enters its connected state and emptied when it leaves, so
    /// IsGuildChatConnected follows from its count.
    /// </summary>
    public List<string> ConnectedChannelNames { get; } = [];

    /// <summary>All messages by their ids.</summary>
    public Dictionary<string, BaseChatMessage> GuildChatMessages { get; } = [];

    public IStateChart Statemachine { get; set; } = null!;
}

/// <inheritdoc cref="IGuildChatService"/>
public sealed class GuildChatService : BaseService<GuildChatServiceState>, IGuildChatService, IChatChannelCallbacks
{
    public const int DefaultHistorySize = 50;
    public const string GuildChannelPrefix = "guild-";
    /// <summary>
    /// The other prefix is also the beginning of this one: with a guild id of 42 the names are
    /// guild-42 and guild-messages-42. To tell the channels apart, compare whole names, as
    /// HasUnseenChatMessages does.
    /// </summary>
    public const string GuildMessagesChannelPrefix = "guild-messages-";

    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IStompSocketService StompSocketService = null!;
    [Install] public IChatServiceWrapper ChatService = null!;

    public bool IsGuildChatConnected => State.ConnectedChannelNames.Count > 0;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    private int PlayerId => InfoService.Server.PlayerInfo.PlayerId;

    /// <summary>Returns whether the message belongs to the channel of contributions, and to its tab.</summary>
    public static bool IsGuildMessage(BaseChatMessage message) => message is TeamRankingContributionChatMessage;

    public string GetChatChannelName() => GuildChannelPrefix + Guild.GuildId;

    public string GetMessagesChannelName() => GuildMessagesChannelPrefix + Guild.GuildId;

    /// <summary>
    /// The name only selects the channel whose messages are read into the store first. The result
    /// holds the messages of both channels, and the caller has to separate them with
    /// IsGuildMessage. It is the dictionary's live collection, so nothing may be added to the store
    /// while it is being enumerated. For an unknown channel it holds what was stored before.
    /// </summary>
    public IReadOnlyCollection<BaseChatMessage> GetGuildMessages(string channelName)
    {
        if (ChatService.TryGetChannel(channelName, out _))
        {
            ChatService.SafeTryGetChannelMessages(channelName, out var messages);
            ConvertAndStoreMessages(messages);
        }

        return State.GuildChatMessages.Values;
    }

    public BaseChatMessage? GetGuildChatMessage(IChatMessage chatMessage) => State.GuildChatMessages.GetValueOrDefault(chatMessage.Uuid);

    /// <summary>
    /// Compares the UserId, which the chat server sets, and not the player's id, which the sender
    /// writes. Contributions don't count as lines.
    /// </summary>
    public int CountOwnLines() => State.GuildChatMessages.Values.Count(line => line is TextChatMessage && line.UserId == PlayerId);

    /// <summary>
    /// The player's own messages never count as unseen, and an unknown channel has none. With a
    /// LastSeen of 1000, a message created at 1000 is seen and one at 1001 isn't. A negative
    /// LastSeen is treated as 0.
    /// </summary>
    public bool HasUnseenChatMessages(string channelName)
    {
        var isMessagesChannel = channelName == GetMessagesChannelName();
        return ChatService.TryGetChannel(channelName, out var channel) && State.GuildChatMessages.Values.Any(message =>
            message.Player.PlayerId != PlayerId && IsGuildMessage(message) == isMessagesChannel
            && message.CreatedAt > Math.Max(0, channel.LastSeen));
    }

    public void ChatMarkMessagesAsRead(string channelName)
    {
        // If a channel, the socket or the chat connection is missing, the call ends without an
        // event, so listeners only hear of a mark that was passed on to the client.
        if (!IsGuildChatConnected || StompSocketService is not { IsConnectedToSocketServer: true, StompService.IsConnected: true }
            || !ChatService.TryGetChannel(channelName, out _))
        {
            return;
        }

        ChatService.MarkAsRead(channelName);
        MessageHub.Publish(new ChatMarkMessagesAsReadMessage());
    }

    /// <summary>
    /// Nothing is stored here. The player's own line enters the store like any other when the
    /// server sends it back, and CountOwnLines relies on that to tell which lines have arrived.
    /// </summary>
    public void SendMessage(string channelName, string message)
    {
        var player = new ChatPlayerInfo(PlayerId, InfoService.Player.Customization.CharacterName);
        ChatService.Send(
            channelName, ChatMessageHandler.Write(new TextChatMessage(message) { Player = player }), automaticallyMarkAsRead: false);
    }

    public void OnMessageReceived(IChatMessage message)
    {
        // Has to come before the event, because the view looks up the converted message by its id
        // as soon as it hears of it.
        ConvertAndStoreMessages([message]);
        MessageHub.Publish(new ChatMessageReceivedMessage(message));
    }

    public void OnHistoryUpdated(IReadOnlyList<IChatMessage> messages)
    {
        ConvertAndStoreMessages(messages);
        MessageHub.Publish(new ChatHistoryReceivedMessage(messages));
    }

    public void OnMessageUpdated(IChatMessage message) => MessageHub.Publish(new ChatMessageUpdatedMessage(message));

    public void OnChannelUpdated(IChatChannel channel) => MessageHub.Publish(new ChatChannelUpdatedMessage(channel));

    public void OnUserUpdated(IChatUser user) => MessageHub.Publish(new ChatUserUpdatedMessage(user));

    public void OnUserJoined(IChatUser user) => MessageHub.Publish(new ChatUserJoinedMessage(user.Id));

    public void OnUserLeft(IChatUser user) => MessageHub.Publish(new ChatUserLeftMessage(user.Id));

    protected override void StartService()
    {
        // The connection chart runs inside one outer state, so StopServiceEvent ends it from
        // wherever it happens to be.
        State.Statemachine =
            StateChartFactory.Create(editor => editor.StateUntil("GuildChatService", StopServiceEvent).Nest(SetupConnectionChart));
        State.Statemachine.Start();
        MessageHub.Subscribe<ChatChannelLeftEvent>(ForgetMessages, this);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        State.Statemachine.Trigger(StopServiceEvent);
    }

    /// <summary>
    /// Removes the messages of a lost channel. It can be lost while the socket is disconnected and this service isn't listening to it.
    /// </summary>
    private void ForgetMessages(ChatChannelLeftEvent left)
    {
        // Both channels share the store, so the messages of the remaining one go too.
        // GetGuildMessages reads them again from the client as long as it knows that channel.
        State.GuildChatMessages.Clear();
        MessageHub.Publish(new ChatResetMessage());
    }

    private void SetupConnectionChart(IStateChartEditor editor)
    {
        var guildChoice = editor.Choice("GuildInfoChoice");
        var waitForGuild = editor.State("waitForGuildInfoReady");
        var socketChoice = editor.Choice("InitialStateChoice");
        var waitForSocket = editor.State("WaitingForSocketConnection");
        var chatChoice = editor.Choice("ChatConnectionChoice");
        var waitForChat = editor.State("WaitingForChatConnection");
        var channelChoice = editor.Choice("GuildChannelConnectedChoice");
        var withoutChannel = editor.State("ChatConnected");
        var connected = editor.State("GuildChatConnected");

        editor.Initial().Transition().Target(guildChoice);
        guildChoice.Transition().Condition(() => Guild.HasGuildInfo).Target(socketChoice);
        guildChoice.Transition().Target(waitForGuild);
        waitForGuild.On<GuildInfoReadyEvent>().Target(socketChoice);

        socketChoice.Transition().Condition(() => StompSocketService.IsConnectedToSocketServer).Target(chatChoice);
        socketChoice.Transition().Target(waitForSocket);
        waitForSocket.On<StompConnectedEvent>().Target(chatChoice);

        chatChoice.Transition().Condition(() => ChatService.IsConnected).Target(channelChoice);
        chatChoice.Transition().Target(waitForChat);
        waitForChat.On<ChatConnectedEvent>().Target(channelChoice);
        // Goes back to the choice, so the chat is only asked for once the socket is there again.
        waitForChat.On<StompDisconnectedEvent>().Target(socketChoice);

        // One known channel is enough to connect. While the other is missing, its join event
        // brings the chart back here to include it.
        channelChoice.Transition().Condition(() => Guild.IsInGuild() && KnownChannels().Any()).Target(connected);
        channelChoice.Transition().Target(withoutChannel);
        withoutChannel.On<ChatChannelJoinedEvent>().Target(channelChoice);
        withoutChannel.On<GuildUpdatedEvent>().Target(channelChoice);
        withoutChannel.On<StompDisconnectedEvent>().Target(socketChoice);

        // The order matters: registering fills the list of names that RequestHistory walks
        // through, and the callbacks must be in place before the history can arrive.
        connected.Entry(RegisterConnectedChannels);
        connected.Entry(RequestHistory);
        connected.Exit(UnregisterConnectedChannels);
        // The two channels are joined one after the other.
        connected.On<ChatChannelJoinedEvent>().Target(channelChoice);
        // Leaving the state unregisters both channels, even if only one was lost. The chart then
        // waits for a join or an update of the guild.
        connected.On<ChatChannelLeftEvent>().Target(withoutChannel);
        connected.On<StompDisconnectedEvent>().Target(waitForSocket);
    }

    private IEnumerable<string> KnownChannels() =>
        new[] { GetChatChannelName(), GetMessagesChannelName() }.Where(name => ChatService.TryGetChannel(name, out _));

    private void RegisterConnectedChannels()
    {
        State.ConnectedChannelNames.AddRange(KnownChannels());
        State.ConnectedChannelNames.ForEach(name => ChatService.RegisterChannelCallback(name, this));
    }

    private void RequestHistory() =>
        State.ConnectedChannelNames.ForEach(name => ChatService.RequestChannelHistory(name, DefaultHistorySize));

    /// <summary>
    /// The list must be emptied, because entering the state again appends to it. When the second
    /// channel joins, one name would otherwise become three, with the first registered twice.
    /// </summary>
    private void UnregisterConnectedChannels()
    {
        State.ConnectedChannelNames.ForEach(ChatService.UnregisterChannelCallback);
        State.ConnectedChannelNames.Clear();
    }

    private void ConvertAndStoreMessages(IEnumerable<IChatMessage> messages)
    {
        // The filter runs lazily, message by message, so it also sees what this loop has just
        // added. If a batch holds the same id twice, the second one is skipped, whereas a filter
        // evaluated beforehand would let Add throw. A known id is never overwritten.
        foreach (var message in messages.Where(message => !State.GuildChatMessages.ContainsKey(message.Uuid)))
        {
            // A message that can't be parsed leaves no entry, so it is tried again whenever it is
            // delivered or read again.
            if (ChatMessageHandler.ParseChatMessageToGuildChatMessage(message) is { } parsed)
                State.GuildChatMessages.Add(message.Uuid, parsed);
        }
    }
}
