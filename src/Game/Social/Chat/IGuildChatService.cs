using Pallmere.Backend.Chat;

namespace Pallmere.Game.Social;

/// <summary>Manages the messages of the guild's two channels: one for conversations, and one for contributions to rankings.</summary>
public interface IGuildChatService : IBaseService
{
    /// <summary>Whether at least one of the two channels is connected.</summary>
    bool IsGuildChatConnected { get; }

    string GetChatChannelName();

    string GetMessagesChannelName();

    /// <summary>Reads the history of the channel, and returns the messages of both channels.</summary>
    IReadOnlyCollection<BaseChatMessage> GetGuildMessages(string channelName);

    /// <summary>Returns the message, or null if the line couldn't be read.</summary>
    BaseChatMessage? GetGuildChatMessage(IChatMessage chatMessage);

    /// <summary>Returns how many messages the player has written that the server has sent back.</summary>
    int CountOwnLines();

    /// <summary>Returns whether there are unread messages. The player's own messages don't count.</summary>
    bool HasUnseenChatMessages(string channelName);

    void ChatMarkMessagesAsRead(string channelName);

    /// <summary>Sends a message. It is added to the list when the server sends it back.</summary>
    void SendMessage(string channelName, string message);
}
