/*
 * Turns parsed chat payloads into changes of users, channels and messages, and then calls the
 * listener that is registered for the channel, if there is one. The receiver picks the handler for
 * each frame, and the service reads the resulting state for its callers. A channel comes into
 * being when a handler first names it and stays until RemoveChannel or Clear. Members belong to
 * their channel, while _users finds a user by id across channels.
 */
namespace Pallmere.Backend.Chat;

/// <summary>
/// Keeps the client's copy of the chat's state. It reads the server's messages and tells each channel's listener what has changed.
/// </summary>
internal sealed class ChatDirector(IReadOnlyDictionary<string, IChatChannelCallbacks> listeners, ChatConfiguration configuration)
{
    private readonly ChatUserVO _player = new();
    /// <summary>
    /// Holds the object made last for each id. Leaving a channel doesn't remove the entry; Clear
    /// does.
    /// </summary>
    private readonly Dictionary<long, ChatUserVO> _users = [];
    private readonly OrderedDictionary<string, ChatChannel> _channels = [];

    public IChatUser Player => _player;

    public IChatUser? FindUser(long userId) => _users.GetValueOrDefault(userId);

    public ChatChannel? FindChannel(string channelName) => _channels.GetValueOrDefault(channelName);

    public List<string> GetAllChannelsNames() => [.. _channels.Keys];

    /// <summary>
    /// Must run before the first request, because the service writes this id into the destination
    /// of its frames. The player's object is reused, so references to it stay valid after a new
    /// subscription.
    /// </summary>
    public void RegisterPlayer(long userId)
    {
        _player.Id = userId;
        _player.Status = UserStatus.Online;
        _users[userId] = _player;
    }

    public void Clear()
    {
        _users.Clear();
        _channels.Clear();
    }

    /// <summary>
    /// A millisecond has 10,000 ticks, so 15,000,000 ticks after the epoch give 1500, and any
    /// remainder is dropped.
    /// </summary>
    public void UpdateChannelLastSeen(string channelName) =>
        Channel(channelName).LastSeen = (Time.UtcNow - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    public void RemoveChannel(string channelName)
    {
        // The listener is told first, so it can still look the channel up during the call.
        Listener(channelName)?.OnChannelDisposed(channelName);
        _channels.Remove(channelName);
    }

    /// <returns>The channels that the player was put out of while the socket was down.</returns>
    public List<string> HandleConnectedResponse(ChatPayload payload)
    {
        _player.Name = payload["userMetadata"].PublicName;
        _player.Metadata = payload["userMetadata"].Json;
        foreach (var (name, entry) in payload.Properties("channels"))
        {
            var channel = Channel(name);
            channel.Metadata = entry["metadata"].Json;
            channel.LastSeen = 0;
            channel.AddUser(_player);
        }

        // These are the held channels that the greeting doesn't list: with a and b held and b and
        // c greeted, the result is a. It is a separate list, so the caller can remove channels
        // while going through the names.
        return [.. _channels.Keys.Except(payload.Properties("channels").Select(entry => entry.Name))];
    }

    public void HandleUpdateUserResponse(ChatPayload payload) => _player.Metadata = payload["metadata"].Json;

    public void HandleGetHistoryResponse(string channelName, ChatPayload payload)
    {
        var channel = Channel(channelName);
        channel.LastSeen = payload.Number("lastSeen", missing: -1);
        // Users are entered before the messages, so the member list is up to date when
        // OnHistoryUpdated runs.
        foreach (var user in payload.Items("users"))
            AddOrUpdateUserInChannel(channel, user, out _);

        TellMembers(channel);
        // Messages already held are updated in place. The listener gets the whole answer even if
        // the channel keeps less: with a limit of 2 and three new messages, it gets three.
        var messages = payload.Items("messages")
            .ConvertAll(message =>
                AddOrUpdateMessage(channel, message.ToMessage(message.Text("uuid"), message.Text("text"), missingTime: -1)));
        Listener(channelName)?.OnHistoryUpdated(messages);
    }

    public void HandleSendMessageResponse(string channelName, ChatMessageVO message)
    {
        Channel(channelName).AddMessage(message);
        Listener(channelName)?.OnMessageReceived(message);
    }

    public void HandleUpdateMessageResponse(string channelName, ChatPayload payload)
    {
        var uuid = payload.RequiredText("uuid");
        var text = payload.RequiredText("message");
        // An edit is passed over silently if the message is no longer held or the text is the
        // same.
        if (Channel(channelName).FindMessage(uuid) is not { } message || message.Text == text)
            return;

        message.Text = text;
        Listener(channelName)?.OnMessageUpdated(message);
    }

    public void HandleUserJoinedResponse(string channelName, ChatPayload payload)
    {
        var channel = Channel(channelName);
        foreach (var record in payload.Items("users"))
        {
            // A member who joins again is only marked as online, without a call of OnUserJoined.
            if (AddOrUpdateUserInChannel(channel, record, out var user))
                Listener(channelName)?.OnUserJoined(user);

            channel.MarkUserAsOnline(user);
        }

        TellMembers(channel);
    }

    /// <summary>
    /// Enters a user whose data was requested and returns the user, so that the receiver can
    /// release the messages waiting for that sender.
    /// </summary>
    public IChatUser HandleGetUserMetadataResponse(string channelName, ChatPayload payload)
    {
        var channel = Channel(channelName);
        var isNew = AddOrUpdateUserInChannel(channel, payload, out var user);
        channel.MarkUserAsOnline(user);
        if (isNew)
            TellMembers(channel);

        return user;
    }

    /// <returns>Whether the player is among those who left.</returns>
    public bool HandleUserLeftResponse(string channelName, ChatPayload payload)
    {
        var channel = Channel(channelName);
        var ids = payload.Numbers("userIds");
        // Ids of non-members are skipped. The lookup runs as the loop advances, so for the ids 7
        // and 7 the second finds nobody and OnUserLeft is called once.
        foreach (var user in ids.Select(channel.FindUser).OfType<ChatUserVO>())
        {
            channel.RemoveUser(user);
            Listener(channelName)?.OnUserLeft(user);
        }

        TellMembers(channel);
        // This goes by the ids in the payload, so it doesn't depend on whether the player was held
        // as a member.
        return ids.Contains(_player.Id);
    }

    public void HandleUpdateOtherUserResponse(string channelName, ChatPayload payload)
    {
        if (Channel(channelName).FindUser(payload.Number("user")) is not { } user)
            return;

        user.Name = payload["metadata"].PublicName;
        user.Metadata = payload["metadata"].Json;
        Listener(channelName)?.OnUserUpdated(user);
    }

    public void HandleWhoCommandResponse(string channelName, ChatPayload payload)
    {
        var channel = Channel(channelName);
        // The answer replaces the online list as a whole: those who were online and aren't named
        // end up offline, and ids of non-members are ignored.
        channel.ResetOnlineUsersList();
        foreach (var user in payload.Numbers("userIds").Select(channel.FindUser).OfType<ChatUserVO>())
            channel.MarkUserAsOnline(user);

        // An empty result still changes the statuses but isn't reported to the listener.
        if (channel.OnlineUsers is [_, ..] online)
            Listener(channelName)?.OnWhoCommandReceived(online);
    }

    public void HandleUpdateChannelResponse(string channelName, ChatPayload payload) =>
        UpdateChannel(Channel(channelName), payload["metadata"].Json);

    public void HandleJoinedChannelResponse(string channelName, ChatPayload payload)
    {
        var metadata = payload["channelMetadata"].Json;
        // A channel that is new here takes its metadata without OnChannelUpdated; the receiver
        // announces it through OnChannelJoined instead.
        if (FindChannel(channelName) is { } known)
            UpdateChannel(known, metadata);
        else
            Channel(channelName).Metadata = metadata;
    }

    /// <summary>
    /// Compares the JSON as text, so the order of properties counts: {"a":1,"b":2} differs from
    /// {"b":2,"a":1}.
    /// </summary>
    private static bool Differ(JToken one, JToken other) => one.ToString() != other.ToString();

    private void UpdateChannel(ChatChannel channel, JToken metadata)
    {
        if (!Differ(channel.Metadata, metadata))
            return;

        channel.Metadata = metadata;
        Listener(channel.Name)?.OnChannelUpdated(channel);
    }

    /// <returns>Whether the user is new to the channel.</returns>
    private bool AddOrUpdateUserInChannel(ChatChannel channel, ChatPayload record, out ChatUserVO user)
    {
        var id = record.Number("id");
        var metadata = record["metadata"];
        // Membership is looked up in this channel and not in _users, so a user first met in a
        // second channel gets a second object there.
        if (channel.FindUser(id) is not { } member)
        {
            _users[id] = user = new ChatUserVO { Id = id, Name = metadata.PublicName, Metadata = metadata.Json };
            channel.AddUser(user);
            return true;
        }

        user = member;
        if (Differ(user.Metadata, metadata.Json))
        {
            user.Metadata = metadata.Json;
            Listener(channel.Name)?.OnUserUpdated(user);
        }

        return false;
    }

    private ChatMessageVO AddOrUpdateMessage(ChatChannel channel, ChatMessageVO message)
    {
        if (channel.FindMessage(message.Uuid) is not { } held)
        {
            channel.AddMessage(message);
            return message;
        }

        // Loading an unchanged message again doesn't call OnMessageUpdated.
        if (held.Text != message.Text || held.LastEdited != message.LastEdited || Differ(held.Metadata, message.Metadata))
        {
            held.Text = message.Text;
            held.LastEdited = message.LastEdited;
            held.Metadata = message.Metadata;
            Listener(channel.Name)?.OnMessageUpdated(held);
        }

        // Returning the held object instead of the new one keeps a single object for each stored
        // message.
        return held;
    }

    private void TellMembers(ChatChannel channel) => Listener(channel.Name)?.OnUserListUpdated(channel.Users);

    private IChatChannelCallbacks? Listener(string channelName) => listeners.GetValueOrDefault(channelName);

    /// <summary>Returns the channel, which is created when it is first named.</summary>
    private ChatChannel Channel(string name) =>
        FindChannel(name) ?? (_channels[name] = new ChatChannel(name, configuration.MaxAmountOfMessagesStoredInternally));
}
