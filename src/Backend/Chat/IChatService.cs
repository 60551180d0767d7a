namespace Pallmere.Backend.Chat;

public interface IChatService : IDisposable
{
    /// <summary>Whether the socket is connected and the chat server has greeted.</summary>
    bool IsConnected { get; }

    IChatUser GetPlayer();
    void SetCallbacks(IChatServiceCallbacks serviceCallbacks);
    void UnsetCallbacks();

    /// <summary>Sets the only listener of a channel, in place of an earlier one.</summary>
    void RegisterChannelCallback(string channelName, IChatChannelCallbacks callbacks);

    void UnregisterChannelCallback(string channelName);
    List<string> GetAllChannels();
    bool TryGetChannel(string channelName, [NotNullWhen(true)] out IChatChannel? channel);
    bool TryGetUser(long userId, [NotNullWhen(true)] out IChatUser? user);
    bool SafeTryGetChannelMessages(string channelName, out IReadOnlyList<IChatMessage> messages);
    bool SafeTryGetChannelUsers(string channelName, out IReadOnlyList<IChatUser> users);
    IStompMessagePromises Send(string channelName, string message, bool automaticMarkAsRead);
    IStompMessagePromises Send(
        string channelName, string message, IReadOnlyDictionary<string, string>? customGameData, bool automaticMarkAsRead);
    IStompMessagePromises MarkAsRead(string channelName);
    IStompMessagePromises RequestChannelHistory(string channelName, int maxMessages, bool onlyUsersInHistory);
    IStompMessagePromises RequestUserMetadata(string channelName, long userId);

    /// <summary>Subscribes to the player's messages. This is needed each time the socket has connected.</summary>
    IStompMessagePromises Subscribe(long playerId);
}
