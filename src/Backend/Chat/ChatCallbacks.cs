namespace Pallmere.Backend.Chat;

/// <summary>Told of the chat's connection and errors. Listeners only implement the methods they need.</summary>
public interface IChatServiceCallbacks
{
    void OnChatConnected(IReadOnlyList<string> channels) { }
    void OnPlayerUpdated(IChatUser player) { }
    void OnChannelJoined(string channel) { }
    void OnChannelLeft(string channel) { }
}

/// <summary>Told of the events in one channel. Listeners only implement the methods they need, and get copies of all lists.</summary>
public interface IChatChannelCallbacks
{
    void OnUserLeft(IChatUser user) { }
    void OnUserJoined(IChatUser user) { }
    void OnUserListUpdated(IReadOnlyList<IChatUser> users) { }
    void OnWhoCommandReceived(IReadOnlyList<IChatUser> users) { }
    void OnMessageReceived(IChatMessage message) { }
    void OnMessageUpdated(IChatMessage message) { }
    void OnHistoryUpdated(IReadOnlyList<IChatMessage> messages) { }
    void OnChannelUpdated(IChatChannel channel) { }
    void OnUserUpdated(IChatUser user) { }
    void OnChannelDisposed(string channelName) { }
}
