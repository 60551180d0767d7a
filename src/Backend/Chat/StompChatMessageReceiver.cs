/*
 * Picks the handler for each chat frame by its method header, lets the director change the state,
 * and then tells the service's listener about connection, player and channel changes. Answers to
 * requests are unwrapped first, while pushed messages are read as they are. A message whose sender
 * isn't a member of its channel is held back in _waitingForSender; the service requests the
 * sender's data, and the answer releases the message.
 */
namespace Pallmere.Backend.Chat;

/// <summary>
/// Passes the chat's frames to the director. A message from an unknown user waits until the server has sent the user's name.
/// </summary>
internal sealed class StompChatMessageReceiver(IChatService service, ChatDirector director)
{
    private readonly List<(string Channel, ChatMessageVO Message)> _waitingForSender = [];

    public IChatServiceCallbacks? Callbacks { get; set; }

    public bool WasConnectedReceived { get; private set; }

    /// <summary>
    /// Messages still waiting are dropped, because the answers they wait for belong to the old
    /// subscription.
    /// </summary>
    public void Reset()
    {
        _waitingForSender.Clear();
        WasConnectedReceived = false;
    }

    public void ParseMessage(IStompMessage frame)
    {
        // The order of the checks matters: the greeting is handled before the topic is required,
        // since it concerns no single channel. A method that neither table knows is ignored
        // without a warning.
        if (frame[StompHeaders.Method] is not { } method)
            CoreLogger.Warning(ChatLoggerEnum.CoreChat_Chat, $"ParseMessageCommand. No method header found in {frame}");
        else if (method == "connected")
            OnConnected(ChatPayload.Parse(frame.Body));
        else if (frame[StompHeaders.Topic] is not { } channel)
            CoreLogger.Warning(ChatLoggerEnum.CoreChat_Chat, $"Channel Name not found when processing incoming message: {frame}");
        else if (FindAnswerHandler(method) is { } handleAnswer)
            handleAnswer(channel, ChatPayload.ParseAnswer(frame.Body));
        else
            FindPushHandler(method, frame[StompHeaders.Uuid] ?? "")?.Invoke(channel, ChatPayload.Parse(frame.Body));
    }

    private Action<string, ChatPayload>? FindAnswerHandler(string method) => method switch
    {
        "get-history" => director.HandleGetHistoryResponse,
        "get-user-metadata" => (channel, payload) => ReleaseMessagesOf(director.HandleGetUserMetadataResponse(channel, payload)),
        "who" => director.HandleWhoCommandResponse,
        _ => null,
    };

    /// <summary>
    /// A sent message has its uuid in a frame header and not in the body, so it is passed in
    /// separately. An edit carries its uuid in the body.
    /// </summary>
    private Action<string, ChatPayload>? FindPushHandler(string method, string uuid) => method switch
    {
        "send" => (channel, payload) =>
            ProcessIncomingMessage(channel, payload.ToMessage(uuid, payload.RequiredText("message"), missingTime: 0)),
        "update" => director.HandleUpdateMessageResponse,
        "joined-channel" => OnJoinedChannel,
        "user-joined" => director.HandleUserJoinedResponse,
        "user-left" => OnUserLeft,
        "update-channel-metadata" => director.HandleUpdateChannelResponse,
        "update-other-user-metadata" => director.HandleUpdateOtherUserResponse,
        "update-user-metadata" => (_, payload) => OnPlayerUpdated(payload),
        _ => null,
    };

    private void OnConnected(ChatPayload payload)
    {
        // Set before the callbacks run, so that a listener which asks the service for IsConnected
        // during them isn't told that the greeting is missing.
        WasConnectedReceived = true;
        // Lost channels are removed first, so the names given to OnChatConnected no longer include
        // them.
        director.HandleConnectedResponse(payload).ForEach(Leave);
        Callbacks?.OnChatConnected(director.GetAllChannelsNames());
        Callbacks?.OnPlayerUpdated(director.Player);
    }

    private void OnPlayerUpdated(ChatPayload payload)
    {
        director.HandleUpdateUserResponse(payload);
        Callbacks?.OnPlayerUpdated(director.Player);
    }

    private void OnJoinedChannel(string channel, ChatPayload payload)
    {
        director.HandleJoinedChannelResponse(channel, payload);
        Callbacks?.OnChannelJoined(channel);
    }

    private void OnUserLeft(string channel, ChatPayload payload)
    {
        // When others leave, the channel stays; when the player is among them, it is removed as a
        // whole.
        if (director.HandleUserLeftResponse(channel, payload))
            Leave(channel);
    }

    private void Leave(string channel)
    {
        // The channel's own listener hears of the removal first, then the service's listener,
        // which no longer finds the channel.
        director.RemoveChannel(channel);
        Callbacks?.OnChannelLeft(channel);
    }

    private void ProcessIncomingMessage(string channel, ChatMessageVO message)
    {
        if (director.FindChannel(channel)?.FindUser(message.UserId) != null)
        {
            director.HandleSendMessageResponse(channel, message);
            return;
        }

        // Each waiting message sends a request of its own. After two messages from one unknown
        // sender, the first answer releases both and the second finds none left.
        service.RequestUserMetadata(channel, message.UserId);
        _waitingForSender.Add((channel, message));
    }

    /// <summary>Hands out the messages that waited for this sender's name, beginning with the newest.</summary>
    private void ReleaseMessagesOf(IChatUser sender)
    {
        // Messages are matched by sender alone, so one answer also releases those waiting in other
        // channels.
        var released = _waitingForSender.FindAll(waiting => waiting.Message.UserId == sender.Id);
        // They leave the waiting list before any listener is called, so a later answer can't hand
        // them out again.
        _waitingForSender.RemoveAll(released.Contains);
        for (var i = released.Count - 1; i >= 0; i--)
            director.HandleSendMessageResponse(released[i].Channel, released[i].Message);
    }
}
