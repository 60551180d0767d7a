namespace Pallmere.Backend.Chat;

/// <summary>A listener implements what it cares about.</summary>
public interface IChatServiceCallbacks
{
    void OnChatConnected(IReadOnlyList<string> channels) { }
    void OnPlayerUpdated(IChatUser player) { }
    void OnChannelJoined(string channel) { }
    void OnChannelLeft(string channel) { }
}

/// <summary>For one channel. A listener implements what it cares about; the lists are its own copies.</summary>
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
